#include "moves/standing_moves.h"

void StandingMove::PressSlam() { NotYet(); }
