#include "moves/standing_moves.h"

void StandingMove::SittingNeckbreaker() { NotYet(); }
void StandingMove::FallingNeckbreaker() { NotYet(); }
void StandingMove::FallingClothesline() { NotYet(); }
void StandingMove::JumpingFacebuster() { NotYet(); }
