#include "moves/standing_moves.h"

void StandingMove::ArmDrag() { NotYet(); }
void StandingMove::FlyingCrossbody() { NotYet(); }
void StandingMove::MonkeyFlip() { NotYet(); }
void StandingMove::RussianLegsweep() { NotYet(); }
