#include "arena/items.h"

#include "arena/arena_state.h"

void LoadItems(GameState&) {}
void ItemCycle(GameState&) {}
void WobbleItem(ItemRecord& item) {
    item.iAnim = 1;
    item.iAnimTim = 0;
}

void BindSeat(GameState&, PlayerRecord&, int) {}
void StackItem(GameState&, int, double, double) {}
