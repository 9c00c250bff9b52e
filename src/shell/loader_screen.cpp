/*
 * Drives a meter from a frame counter and holds it short of full until the data files have
 * arrived. SetUpLoader places the pictures with the meter at zero width. LoaderScreen then runs
 * once a frame and calls Leave, which makes an exhibition and starts the music before it hands
 * over to the title.
 */
#include "shell/loader_screen.h"

#include <utility>

#include "core/game_state.h"
#include "core/lifecycle.h"
#include "core/sound.h"
#include "match/exhibition.h"
#include "shell/data_files.h"
#include "shell/scenes.h"
#include "ui/screen_flow.h"

namespace {

void Leave(GameState& game) {
    GenerateExhibition(game);  // while the screen is still the loader: one on one, without a gimmick
    game.optLanguage = Language::English;
    game.screen = Screen::Title;
    PlayTheme(game, 1, 0, game.optMusicVol / 100.0);
    if (std::exchange(game.screenPaused, 0) > 0) DeactivateDevice(game);  // silent until the player is back
    LeaveScreen(game);
}

}  // namespace

void ShowLoader(GameState& game) { EnterScene(game, loaderScene); }

void SetUpLoader(GameState& game) {
    game.screen = Screen::Loader;
    StartScreen(game);
    game.gBackground = PlacePicture(game, "IntroBG", 0, 0);
    game.gLoadFrame = PlacePicture(game, "LoadFrame", 296, 335);
    game.gLoadMeter = PlacePicture(game, "LoadMeter", 200, 335);
    game.gLoadMeter->scaleX = 0;
}

void LoaderScreen(GameState& game) {
    if (ShowFileProblem(game)) return;
    const int step = game.optDevice == Device::SecondDesktop ? 2 : 4;  // percent a frame
    game.gotim += 1;
    // Without loaded frames the meter waits at 90. With a step of 4 it is full at gotim 25, and
    // the screen is left at 26 at the earliest.
    const double progress = std::min<double>(game.loadedFrames > 0 ? 100 : 90, game.gotim * step);
    game.gLoadMeter->scaleX = progress / 100 * game.resX;
    if (game.gotim > 100 / step && progress >= 100) Leave(game);
}
