#include "moves/standing_moves.h"

void StandingMove::Powerslam() { NotYet(); }
void StandingMove::SittingFacebuster() { NotYet(); }
void StandingMove::FallingFacebuster() { NotYet(); }
void StandingMove::BackSuplex() { NotYet(); }
