#include "promos/turns.h"

/// Nobody changes sides until there are careers.
void RiskTurn(GameState&, int, int) {}
