#include "arena/items.h"

#include "arena/arena_state.h"

void LoadItems(GameState&) {}
void ItemCycle(GameState&) {}
void WobbleItem(ItemRecord& item) {
    item.iAnim = ItemAnim::Wobble;
    item.iAnimTim = 0;
}
void StirItem(ItemRecord& item) {
    if (item.iAnim == ItemAnim::Idle) WobbleItem(item);
}

void BreakItem(GameState&, ItemRecord&, double) {}
void IgniteItem(GameState&, ItemRecord&) {}
void PushItem(const GameState&, ItemRecord&, double, double) {}
void BindSeat(GameState&, PlayerRecord&, int) {}
void StackItem(GameState&, int, double, double) {}
bool ItemInsideRing(const GameState&, const ItemRecord&) { return false; }
int ItemConflict(const GameState&, int, double, double) { return 0; }
int NearestItem(const GameState&, const PlayerRecord&, double, double, int) { return 0; }
