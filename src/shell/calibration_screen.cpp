#include "shell/calibration_screen.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "ui/controls/calibration.h"
#include "ui/screen_flow.h"

namespace {

constexpr int patience = 20 * 15;  // frames without an input

/// Each control that was taken starts the wait anew.
void WatchSteps(GameState& game) {
    if (game.foc != game.oldFoc) game.gotim = 0;
    game.oldFoc = game.foc;
}

}  // namespace

void SetUpCalibration(GameState& game) {
    StartScreen(game);
    OpenCalibration(game);
    game.oldFoc = game.foc;
    game.gControlDiagram = Clip(game, "Calibrator");
    game.gControlDiagram->scaleX = game.resX;
    game.gControlDiagram->scaleY = game.resY;
    game.gControlDiagram->SetText("ControllerName", "'" + game.pads[1].padDeviceName + "'");
    ShowBackArrow(game);
}

void CalibrationScreen(GameState& game) {
    WatchSteps(game);
    game.cExit = 0;  // the controller's own way back is only one more button here
    game.gControlDiagram->frame = game.foc;
    if (game.foc == CalibrationDone) {
        FinishCalibration(game);
        game.go = 1;
    } else if (GoesBack(game) || game.gotim > patience) {
        game.go = -1;
    }
    CountDown(game.keytim);
    game.gotim += 1;
    if (game.go == 0) return;
    game.screen = Screen::Controls;
    LeaveScreen(game);
}
