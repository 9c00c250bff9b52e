#include "career/weekly_tick.h"

void AdvanceDate(GameState&) {}
