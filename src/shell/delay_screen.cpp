#include "shell/delay_screen.h"

#include "career/progress.h"
#include "characters/people_store.h"
#include "characters/universe.h"
#include "characters/world_files.h"
#include "core/game_state.h"
#include "core/screen_flow.h"
#include "shell/data_files.h"
#include "shell/logo.h"
#include "ui/texts.h"

namespace {

bool Generates(const GameState& game) { return game.universeRequest == Request::GenerateUniverse; }
bool Rebuilds(const GameState& game) { return game.universeRequest < 0; }

const char* Caption(const GameState& game) {
    return Generates(game) ? "Generating Characters" : Rebuilds(game) ? "Restoring Characters" : "Saving Progress";
}

bool IsDone(const GameState& game) {
    if (!Rebuilds(game)) return game.gotim > 10;
    return game.gotim > 6 && game.loadedDefaultChars > 0 && game.loadedDefaultRosters > 0;
}

void FinishUniverse(GameState& game) {
    if (Generates(game)) GenerateUniverse(game);
    game.universeRequest = 0;
    game.screen = Screen::RosterSelect;
    game.screenAgenda = Request::NewCareer;
}

void SaveAll(GameState& game) {
    if (game.screen == Screen::Calendar && game.gamMode == Career::Wrestler) BookDate(game, game.gamDate);
    SaveDeviceChars(game, 0);
    SaveDeviceRosters(game);
    SaveProgress(game);
}

}  // namespace

void SetUpDelay(GameState& game) {
    StartScreen(game);
    game.screenPage = 0;
    ShowMenuBackground(game, game.gamMode);
    ShowLogo(game, game.gamMode == Career::Booker ? Logo::Booking : Logo::Wrestling);
    LoadTextFields(game, 1);
}

void DelayScreen(GameState& game) {
    if (ShowFileProblem(game)) return;
    ResetText(game);
    WriteVersion(game, 0);
    DisplayText(game, 1, Caption(game), 300 * game.resX, 350 * game.resY, {.size = 30, .centred = true});
    if (Rebuilds(game) && game.gotim == 0) LoadDefaultChars(game);
    game.gotim += 1;
    if (!IsDone(game)) return;
    if (Rebuilds(game)) FinishUniverse(game);
    if (game.optRestore > 0) SaveAll(game);
    game.gamSaved = 1;
    LeaveScreen(game);
}
