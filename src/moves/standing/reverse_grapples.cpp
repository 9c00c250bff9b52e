#include "moves/standing_moves.h"

void StandingMove::ReverseGrapple() { NotYet(); }
void StandingMove::SideSlam() { NotYet(); }
void StandingMove::ReverseLeap() { NotYet(); }
void StandingMove::Spinebuster() { NotYet(); }
