#include "career/finances.h"

void CalculateFinances(GameState&) {}
