#include "commands.h"
#include "ui/screen_flow.h"

namespace {

/// As somebody would come there with that purpose: open 11 2
void Open(Drive& drive, Words& words) {
    drive.Game().screen = Take<int>(words, "a screen");
    if (int agenda = 0; words >> agenda) drive.Game().screenAgenda = agenda;
    LeaveScreen(drive.Game());
}

const MenuBoxRecord& BoxNamed(Drive& drive, const std::string& title) {
    for (const MenuBoxRecord& box : drive.Game().menuBoxes)
        if (box.menuTitle == title && box.menuActive >= 0) return box;
    throw Failure("no box has that title");
}

/// side: -1 the left half, 1 the right half, 0 the middle.
void PressBox(Drive& drive, Words& words, int side) {
    const MenuBoxRecord& box = BoxNamed(drive, TakeTitle(words));
    TapAt(drive, box.menuX + side * 60 * drive.Game().resX, box.menuY);
}

void Press(Drive& drive, Words& words) { PressBox(drive, words, 0); }
void Next(Drive& drive, Words& words) { PressBox(drive, words, 1); }
void Back(Drive& drive, Words& words) { PressBox(drive, words, -1); }

/// By whatever the player holds.
void TurnPage(Drive& drive) {
    const GameState& game = drive.Game();
    if (game.optGamepad > 0) MovePad(drive, "south", 1, 1);
    else TapAt(drive, 300 * game.resX, 200 * game.resY);
}

/// For at most so many frames, until every page of this screen is read: read 900
void Read(Drive& drive, Words& words) {
    const GameState& game = drive.Game();
    const int screen = game.screen, frames = Take<int>(words, "a number of frames");
    for (int i = 0; i < frames && game.screen == screen; i += 2) {
        AwaitInput(drive);
        TurnPage(drive);
    }
    if (game.screen == screen) throw Failure("it does not end");
}

/// Past all that is told on the way to a screen: reach 20 900
void Reach(Drive& drive, Words& words) {
    const GameState& game = drive.Game();
    const int wanted = Take<int>(words, "a screen"), frames = Take<int>(words, "a number of frames");
    for (int i = 0; i < frames && game.screen != wanted; i += 2) {
        AwaitInput(drive);
        if (game.screen != wanted) TurnPage(drive);
    }
    if (game.screen != wanted) throw Failure("it does not come");
}

}  // namespace

const Commands screenCommands{{"open", Open}, {"press", Press}, {"next", Next}, {"back", Back}, {"read", Read}, {"reach", Reach}};
