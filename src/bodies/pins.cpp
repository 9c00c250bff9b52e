/*
 * Each of these steps leaves game and body unchanged.
 */
#include "bodies/pins.h"

void HoldPin(GameState&, PlayerRecord&) {}
void Officiate(GameState&, PlayerRecord&) {}
void WearProp(GameState&, PlayerRecord&) {}
