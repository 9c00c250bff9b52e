/*
 * Leaves both the game and the body as they are.
 */
#include "bodies/perches.h"

void ClimbAndPerch(GameState&, PlayerRecord&) {}
