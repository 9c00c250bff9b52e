#include "arena/collision.h"

void EnforceBlocks(GameState&, PlayerRecord&) {}
