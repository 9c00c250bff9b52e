/*
 * Lays out, burns, breaks and clears furniture for a script, and waits for a piece to reach a
 * state. Pieces go by their number in the game's items, from 1 up, which TakeItem checks before a
 * command touches one.
 */
#include <iomanip>

#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "commands.h"

namespace {

int KindNamed(const std::string& name) {
    for (int kind = 1; kind <= itemKinds.last; ++kind)
        if (name == itemKinds[kind].iName) return kind;
    throw Failure("no furniture has that name");
}

ItemRecord& TakeItem(Drive& drive, Words& words) {
    int number = 0;
    if (!(words >> number) || number < 1 || number > drive.Game().items.Count()) throw Failure("there is no such piece");
    return drive.Game().items[number];
}

int Value(const ItemRecord& item, const std::string& what) {
    if (what == "broken") return item.iBroken;
    if (what == "carrier") return item.iCarrier;
    if (what == "rider") return item.iRider;
    if (what == "on") return item.iStacked;
    // Reduced to 1 or 0, so that a script can await fire without knowing how strong it is.
    if (what == "burning") return item.iFire > 0;
    throw Failure("this cannot be awaited");
}

/// At a place, on top of what stands there: item "Table" 600 480
void LayOutItem(Drive& drive, Words& words) {
    std::string name;
    double x = 0, y = 0;
    if (!(words >> std::quoted(name) >> x >> y)) throw Failure("it lacks a name or a place");
    GameState& game = drive.Game();
    const ItemRecord& item = AddItem(game, KindNamed(name), x, y);
    StackItem(game, item.id, x, y);
}

/// None is left: clear
void ClearItems(Drive& drive, Words&) {
    // People let go first, since a number left here would name a piece that is gone; 0 is none, as
    // pieces count from 1.
    for (PlayerRecord& body : drive.Game().players) body.pCarrying = body.pSeat = 0;
    RemoveItems(drive.Game());
    drive.Game().no_items = 0;
}

/// burn 1
void LightItem(Drive& drive, Words& words) { IgniteItem(drive.Game(), TakeItem(drive, words)); }

/// smash 1
void SmashItem(Drive& drive, Words& words) { BreakItem(drive.Game(), TakeItem(drive, words), 1); }

/// A field of it gets a value: await 1 broken 1 60
void AwaitItem(Drive& drive, Words& words) {
    // Keeps the number instead of the record, which is looked up anew after each frame.
    const int number = TakeItem(drive, words).id;
    std::string what;
    int wanted = 0, frames = 0;
    if (!(words >> what >> wanted >> frames)) throw Failure("it lacks a field, a value or a number of frames");
    for (int i = 0; i < frames && Value(drive.Game().items[number], what) != wanted; ++i) drive.Frame();
    // Checked again because the loop also ends when its frames run out; a value that comes with
    // the last frame still counts.
    if (Value(drive.Game().items[number], what) != wanted) throw Failure("it does not come");
}

}  // namespace

const Commands furnitureCommands{{"item", LayOutItem}, {"clear", ClearItems}, {"burn", LightItem}, {"smash", SmashItem}, {"await", AwaitItem}};
