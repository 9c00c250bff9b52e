#include "moves/standing_moves.h"

void StandingMove::BurningHammer() { NotYet(); }
void StandingMove::Gutwrench() { NotYet(); }
