#include "arena/arena_building.h"

void LoadArena(GameState&) {}
void RemoveArena(GameState&) {}
