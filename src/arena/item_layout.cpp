/*
 * Furnishes the hall before a match and adds or clears pieces later. LoadItems gives each slot a
 * kind, then a place, settles it there and makes its sprite, one slot after the other, because the
 * check for a free corner reads the pieces already placed. Stacking waits for a second pass, when
 * the whole layout stands. The slot number doubles as the piece's id, and the low ones have fixed
 * tasks beside a ring.
 */
#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "bodies/figure/rendering.h"
#include "career/dates.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

constexpr int firstSteps = 1, commentaryDesk = 2, commentatorsChair = 3, coffinOfMemorial = 4;  // slots beside a ring
constexpr int memorialApron = 9;

namespace Selection { enum : int { Mix = -1, Random = 0 }; }

// ---- Which kind ----

int DrawKind(GameState& game, int slot) {
    // Desks and coffins turn into tables, and so does the tree out of season. So a table answers
    // to three of the numbers drawn at Christmas and to four at other times.
    const int kind = Rnd(game, 1, itemKinds.last);
    if (IsChristmas(game) && slot == 3) return ItemType::ChristmasTree;
    const bool unfit = kind == ItemType::Desk || kind == ItemType::Coffin || (kind == ItemType::ChristmasTree && !IsChristmas(game));
    return unfit ? int(ItemType::Table) : kind;
}

int ChooseFromMix(GameState& game) {
    constexpr int mix[] = {ItemType::Table, ItemType::Table, ItemType::Ladder, ItemType::FoldingChair};
    // The table is listed twice, so it comes up in half of the draws.
    return mix[Rnd(game, 0, 3)];
}

/// Beside a ring the first ones have their own task, whatever was chosen.
int ChooseKind(GameState& game, int slot) {
    // Each later rule overwrites the earlier one: the random kind, then the chosen one or the mix,
    // then the task of the slot. A selection above 0 is itself the number of a kind.
    int kind = DrawKind(game, slot);
    if (game.itemSelection > Selection::Random) kind = game.itemSelection;
    if (game.itemSelection == Selection::Mix) kind = ChooseFromMix(game);
    if (game.arenaRing > 0) {
        if (slot == firstSteps) kind = ItemType::Steps;
        if (slot == commentaryDesk) kind = ItemType::Desk;
        // A draw between two kinds works only while their numbers are neighbours in itemKinds.
        if (slot == commentatorsChair) kind = Rnd(game, ItemType::FoldingChair, ItemType::OfficeChair);
    }
    return game.arenaApron == memorialApron && slot == coffinOfMemorial ? int(ItemType::Coffin) : kind;
}

// ---- Where it stands ----

void StandAt(ItemRecord& item, double x, double y, int dir = 0) {
    item.iX = x;
    item.iY = y;
    if (dir != 0) item.iDir = dir;
}

void StandBetween(GameState& game, ItemRecord& item, int left, int right, int back, int front) {
    const int y = Rnd(game, back, front), x = Rnd(game, left, right);
    StandAt(item, x, y);
}

void StandByChance(GameState& game, ItemRecord& item) {
    const auto &x = game.ringDimX, &y = game.ringDimY;
    // Inside forces area 0, the canvas. In a draw from 0 to 4 both 3 and 4 end in the default, so
    // the strip before the ring is twice as likely as any other area.
    const int roll = game.itemLayout == Layout::Inside ? 0 : Rnd(game, game.itemLayout == Layout::Outside ? 2 : 0, 4);
    switch (roll) {
        case 0: return StandBetween(game, item, x[Ring::BackLeft], x[Ring::BackRight], y[Ring::BackRight], y[Ring::FrontRight]);
        case 1: return StandBetween(game, item, 0, x[Ring::ApronBackLeft], y[Ring::BackRight], game.arenaHeight);
        case 2: return StandBetween(game, item, x[Ring::ApronBackRight], game.arenaWidth, y[Ring::BackRight], game.arenaHeight);
        default: return StandBetween(game, item, 0, game.arenaWidth, y[Ring::ApronFrontRight], game.arenaHeight);
    }
}

void TakeOwnPlace(GameState& game, ItemRecord& item) {
    const int front = FrontEdge(game), besideEntrance = game.arenaWidth - 85;
    const int leftCorner = game.ringDimX[Ring::ApronFrontLeft] + 5, rightCorner = game.ringDimX[Ring::ApronFrontRight] - 5;
    // The first steps own the left front corner. Further steps get the right one if nothing stands
    // within 10 of it, and otherwise keep the place they drew.
    if (item.id == firstSteps) StandAt(item, leftCorner, front, 1);
    else if (item.iType == ItemType::Steps && ItemConflict(game, item.id, rightCorner, front) == 0) StandAt(item, rightCorner, front, -1);
    if (item.id == commentaryDesk) StandAt(item, besideEntrance, game.enterY + 35, 1);
    if (item.id == commentatorsChair) StandAt(item, besideEntrance, game.enterY + 20, -1);
    if (item.id == coffinOfMemorial && game.arenaApron == memorialApron) StandAt(item, game.ringX + Rnd(game, -100, 100), front);
}

void ChoosePlace(GameState& game, ItemRecord& item) {
    // Only a first direction: TakeOwnPlace may turn the piece again, and StandAt leaves it alone
    // when given 0.
    item.iDir = game.random.OneIn(2) || item.iType == ItemType::Desk ? 1 : -1;
    if (game.arenaRing > 0) {
        StandByChance(game, item);
        TakeOwnPlace(game, item);
    } else {
        StandBetween(game, item, 0, game.arenaWidth, game.enterY + 15, game.arenaHeight);
    }
}

void Settle(ItemRecord& item) {
    item.iOldX = item.iX;
    // iGround keeps the floor line, so a piece lifted onto another by its iY still knows where on
    // the floor it belongs.
    item.iGround = item.iZ = item.iOldY = item.iY;
}

// ---- How it looks ----

void Paint(GameState& game, ItemRecord& item) {
    constexpr Colour chairs[] = {{0.5, 0.5, 0.5}, {0.7, 0.85, 1}, {0.9, 1, 0.8}, {1, 0.85, 0.7}, {}, {}, {}};
    if (item.iType == ItemType::FoldingChair) item.iSprite->Tint(RndArray(game, chairs, 0));
    if (item.iType == ItemType::GlassPane) item.iSprite->alpha = 0.4;
}

void Draw(GameState& game, ItemRecord& item) {
    // The sprite must exist before Paint and LogEntity touch it. iLogID is kept so that
    // RemoveItems can find the entity again.
    item.iSprite = Clip(game, KindOf(item).iFile);
    Paint(game, item);
    item.iLogID = LogEntity(game, &*item.iSprite, Whole(item.iZ * 1000));
    if (item.iSprite->HasPart("Flame")) item.iSprite->Child("Flame").visible = game.matchInferno > 0;
}

/// What is not steps may lie on something else from the start.
void StackByChance(GameState& game, ItemRecord& item) {
    if (item.id <= commentatorsChair || item.iType == ItemType::Steps) return;
    StackItem(game, item.id, item.iX, item.iGround);
    if (item.iStacked == 0) return;
    const ItemRecord& below = game.items[item.iStacked];
    // Only iY rises, by the height of the piece below: on a table 50 high that stands at 400, it
    // becomes 350.
    item.iY = below.iY - KindOf(below).iHeight;
}

/// Everybody has one for each piece, before the first fall.
void ListStings(GameState& game) {
    // Ids start at 1, so the list needs one entry more than there are pieces. Assigning also
    // clears the old values.
    for (PlayerRecord& body : game.players) body.pItemSting.assign(game.no_items + 1, 0);
}

}  // namespace

void LoadItems(GameState& game) {
    game.items.SetCount(game.no_items);
    for (int slot = 1; slot <= game.no_items; ++slot) game.items.Renew(slot);
    for (ItemRecord& item : game.items) {
        item.iType = ChooseKind(game, item.id);
        ChoosePlace(game, item);
        Settle(item);
        Draw(game, item);
    }
    for (ItemRecord& item : game.items) StackByChance(game, item);
    ListStings(game);
    ItemCycle(game);
}

ItemRecord& AddItem(GameState& game, int type, double x, double y) {
    // Counts from the list, not from no_items, so the first piece after RemoveItems is number 1
    // again.
    game.no_items = game.items.Count() + 1;
    game.items.SetCount(game.no_items);
    ItemRecord& item = game.items[game.no_items];
    item.iType = type;
    StandAt(item, x, y);
    Settle(item);
    Draw(game, item);
    ListStings(game);
    return item;
}

void RemoveItems(GameState& game) {
    // The entities point at sprites the items hold, so these pointers go before the items do.
    for (const ItemRecord& item : game.items)
        if (item.iSprite) game.unsortedEntities[item.iLogID].sprite = nullptr;
    for (WeaponRecord& weapon : game.weapons) weapon.weapStacked = 0;
    game.items.SetCount(0);
}
