#include "arena/items.h"

void BindSeat(GameState&, PlayerRecord&, int) {}
void StackItem(GameState&, int, double, double) {}
