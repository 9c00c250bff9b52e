#include "moves/standing_moves.h"

void StandingMove::ArmBar() { NotYet(); }
void StandingMove::HammerLock() { NotYet(); }
void StandingMove::Snapmare() { NotYet(); }
