#include "moves/standing_moves.h"

void StandingMove::CodeBreaker() { NotYet(); }
void StandingMove::Spear() { NotYet(); }
void StandingMove::GrabLegs() { NotYet(); }
void StandingMove::DragonScrew() { NotYet(); }
void StandingMove::HeadlockTakedown() { NotYet(); }
void StandingMove::BackBodyDrop() { NotYet(); }
void StandingMove::Plancha() { NotYet(); }
void StandingMove::PellgravePress() { NotYet(); }
void StandingMove::SunsetFlip() { NotYet(); }
