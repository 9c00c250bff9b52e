#include "arena/ring_shake.h"

void ShakeRing(GameState&, int) {}
void ManageRingBounce(GameState&) {}
void RopeCycle(GameState&) {}
void ShakeCage(GameState&, int, int, int, int) {}
void CageCycle(GameState&) {}
