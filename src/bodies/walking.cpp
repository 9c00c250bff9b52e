/*
 * Both movement steps leave the game and the player record unchanged.
 */
#include "bodies/walking.h"

void Walk(GameState&, PlayerRecord&) {}
void ReboundOffRope(GameState&, PlayerRecord&) {}
