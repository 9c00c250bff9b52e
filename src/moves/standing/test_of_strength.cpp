#include "moves/standing_moves.h"

void StandingMove::TestOfStrength() { NotYet(); }
