#include "moves/standing_moves.h"

void StandingMove::Leap() { NotYet(); }
void StandingMove::NorthernLightsSuplex() { NotYet(); }
void StandingMove::BellyToBellySuplex() { NotYet(); }
void StandingMove::FishermansSuplex() { NotYet(); }
void StandingMove::CollarBoneSlam() { NotYet(); }
