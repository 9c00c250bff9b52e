#include "moves/standing_moves.h"

void StandingMove::TestOfStrength() { NotYet(); }
void StandingMove::BurningHammer() { NotYet(); }
void StandingMove::Gutwrench() { NotYet(); }
