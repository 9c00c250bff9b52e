#include "match/fouls.h"

/// Nobody looks until there is somebody to judge fouls.
void RiskDQ(GameState&, PlayerRecord&, const PlayerRecord&) {}
