/*
 * Leaves both the game and the body as they are.
 */
#include "bodies/ropes.h"

void PassRopes(GameState&, PlayerRecord&) {}
