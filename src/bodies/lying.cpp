/*
 * Leaves both the game and the body as they are.
 */
#include "bodies/lying.h"

void LieAndRise(GameState&, PlayerRecord&) {}
