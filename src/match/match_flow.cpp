#include "match/match_flow.h"

void ManageMatch(GameState&) {}
void ManageEntrance(GameState&, PlayerRecord&) {}
