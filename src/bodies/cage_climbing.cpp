/*
 * Gives two cage steps empty bodies, so calling them changes nothing.
 */
#include "bodies/cage_climbing.h"

void ClimbCage(GameState&, PlayerRecord&) {}
void CheckCageFall(GameState&, PlayerRecord&) {}
