#include "arena/arena_look.h"

void GenerateArena(GameState&) {}
