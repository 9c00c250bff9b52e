/*
 * Shows a captioned pause in which the career is saved or the universe is rebuilt first. A
 * universeRequest below 0 asks for the rebuild, and gotim counts the frames until IsDone lets the
 * work be finished. The screen is then left, unless the save fails: in that case AskWhatToDo puts
 * up two buttons, and their presence makes AsksWhatToDo take over the following frames until the
 * player decides.
 */
#include "shell/delay_screen.h"

#include "career/booking/booking.h"
#include "career/progress.h"
#include "characters/universe.h"
#include "characters/world_files.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "shell/data_files.h"
#include "shell/logo.h"
#include "ui/menus.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

bool Generates(const GameState& game) { return game.universeRequest == Request::GenerateUniverse; }
bool Rebuilds(const GameState& game) { return game.universeRequest < 0; }

const char* Caption(const GameState& game) {
    return Generates(game) ? "Generating Characters" : Rebuilds(game) ? "Restoring Characters" : "Saving Progress";
}

bool IsDone(const GameState& game) {
    if (!Rebuilds(game)) return game.gotim > 10;
    // A rebuild needs more than time: the default characters and rosters must both have arrived,
    // however many frames that takes.
    return game.gotim > 6 && game.loadedDefaultChars > 0 && game.loadedDefaultRosters > 0;
}

void FinishUniverse(GameState& game) {
    if (Generates(game)) GenerateUniverse(game);
    game.eFatality = 0;  // whoever was still to be mourned is somebody else now
    game.universeRequest = 0;
    game.screen = Screen::RosterSelect;
    game.screenAgenda = Request::NewCareer;
}

/// The wrestler's week is booked before it is saved.
bool SaveAll(GameState& game) {
    if (game.screen == Screen::Calendar && game.gamMode == Career::Wrestler) BookDate(game, game.gamDate);
    return SaveGame(game);
}

// ---- When it fails ----

constexpr int reasonFields = 5;
constexpr BoxRow waysOut[] = {{BoxType::Button, 300, 235, "Try Again"}, {BoxType::Button, 300, 285, "Go On Without Saving"}};

/// The week goes on only when the player says so.
bool AsksWhatToDo(GameState& game) {
    if (game.menuBoxes.Count() == 0) return false;
    StartMenuFrame(game);
    const int chosen = PressedBox(game);
    if (chosen > 0) ProduceSound(game, sProceed);
    // A retry that fails stops here and the page is drawn again. A retry that succeeds falls to
    // the next branch, which it shares with the second button, and leaves the screen.
    if (chosen == 1 && !SaveAll(game)) game.keytim = 10;
    else if (chosen > 0) {
        LoadMenuBoxes(game, {});
        game.gamSaved = 1;
        LeaveScreen(game);
        return true;
    }
    const auto write = [&](int field, std::string_view text, double y, int size) {
        DisplayText(game, game.menuTextCount + field, text, 300 * game.resX, y * game.resY, {.size = size, .centred = true});
    };
    write(1, "Your progress could not be saved", 70, 26);
    write(2, "Is the disk full, or is the game open twice?", 100, 16);
    DisplayLines(game, game.menuTextCount + 3, game.notice, 300 * game.resX, 130 * game.resY, 18 * game.resY, {.size = 14, .centred = true, .room = 560 * game.resX});
    EndMenuFrame(game);
    return true;
}

void AskWhatToDo(GameState& game) {
    game.gLogo = {};  // the words need its place
    LoadMenuBoxes(game, waysOut);
    LoadTextFields(game, game.menuTextCount + 2 + reasonFields);
    StartPage(game);
    game.foc = 1;
}

}  // namespace

void SetUpDelay(GameState& game) {
    StartScreen(game);
    game.screenPage = 0;
    ShowMenuBackground(game, game.gamMode);
    HangLamps(game);
    ShowLogo(game, game.gamMode == Career::Booker ? Logo::Booking : Logo::Wrestling);
    LoadTextFields(game, 1);
}

void DelayScreen(GameState& game) {
    if (ShowFileProblem(game) || AsksWhatToDo(game)) return;
    ResetText(game);
    WriteVersion(game, 0);
    DisplayText(game, 1, Caption(game), 300 * game.resX, 350 * game.resY, {.size = 30, .centred = true});
    // Asked for in the first frame only, before gotim is raised, so that the load is not started
    // again while it is awaited.
    if (Rebuilds(game) && game.gotim == 0) LoadDefaultChars(game);
    game.gotim += 1;
    if (!IsDone(game)) return;
    if (Rebuilds(game)) FinishUniverse(game);
    // Comes after FinishUniverse, so that a rebuilt universe is what gets saved. With optRestore
    // at 0 nothing is written and the screen is simply left.
    if (game.optRestore > 0 && !SaveAll(game)) return AskWhatToDo(game);
    game.gamSaved = 1;
    LeaveScreen(game);
}

void SaveAtOnce(GameState& game) {
    // During a rebuild the characters and rosters may be only partly loaded, so nothing is saved
    // then.
    if (!Rebuilds(game)) SaveAll(game);
}
