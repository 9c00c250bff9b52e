/*
 * Falls, staggers and collapses change neither game nor body here.
 */
#include "bodies/falls.h"

void Fall(GameState&, PlayerRecord&) {}
void Stagger(GameState&, PlayerRecord&) {}
void Collapse(GameState&, PlayerRecord&) {}
