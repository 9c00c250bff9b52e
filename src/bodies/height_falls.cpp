/*
 * Defines two calls that leave the game and the body unchanged.
 */
#include "bodies/height_falls.h"

void FallFromHeight(GameState&, PlayerRecord&) {}
void FallOutOfRing(GameState&, PlayerRecord&) {}
