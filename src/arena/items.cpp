#include "arena/items.h"

void LoadItems(GameState&) {}
void ItemCycle(GameState&) {}
void BindSeat(GameState&, PlayerRecord&, int) {}
void StackItem(GameState&, int, double, double) {}
