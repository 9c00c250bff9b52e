#include <iomanip>

#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "drive.h"

namespace {

int KindNamed(const std::string& name) {
    for (int kind = ItemType::Table; kind <= ItemType::Wheelchair; ++kind)
        if (name == itemKinds[kind].iName) return kind;
    throw Failure("no furniture has that name");
}

ItemRecord& TakeItem(Drive& drive, std::istringstream& words) {
    int number = 0;
    if (!(words >> number) || number < 1 || number > drive.Game().items.Count()) throw Failure("there is no such piece");
    return drive.Game().items[number];
}

int Value(const ItemRecord& item, const std::string& what) {
    if (what == "broken") return item.iBroken;
    if (what == "carrier") return item.iCarrier;
    if (what == "rider") return item.iRider;
    if (what == "on") return item.iStacked;
    if (what == "burning") return item.iFire > 0;
    throw Failure("this cannot be awaited");
}

}  // namespace

void LayOutItem(Drive& drive, std::istringstream& words) {
    std::string name;
    double x = 0, y = 0;
    if (!(words >> std::quoted(name) >> x >> y)) throw Failure("it lacks a name or a place");
    GameState& game = drive.Game();
    const ItemRecord& item = AddItem(game, KindNamed(name), x, y);
    StackItem(game, item.id, x, y);
}

void ClearItems(Drive& drive, std::istringstream&) {
    for (PlayerRecord& body : drive.Game().players) body.pCarrying = body.pSeat = 0;
    RemoveItems(drive.Game());
    drive.Game().no_items = 0;
}

void LightItem(Drive& drive, std::istringstream& words) { IgniteItem(drive.Game(), TakeItem(drive, words)); }

void SmashItem(Drive& drive, std::istringstream& words) { BreakItem(drive.Game(), TakeItem(drive, words), 1); }

void AwaitItem(Drive& drive, std::istringstream& words) {
    const int number = TakeItem(drive, words).id;
    std::string what;
    int wanted = 0, frames = 0;
    if (!(words >> what >> wanted >> frames)) throw Failure("it lacks a field, a value or a number of frames");
    for (int i = 0; i < frames && Value(drive.Game().items[number], what) != wanted; ++i) drive.Frame();
    if (Value(drive.Game().items[number], what) != wanted) throw Failure("it does not come");
}
