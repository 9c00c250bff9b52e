#include "moves/standing_moves.h"

void StandingMove::ChokeLift() { NotYet(); }
void StandingMove::FullNelson() { NotYet(); }
void StandingMove::NelsonSlam() { NotYet(); }
void StandingMove::CobraClutch() { NotYet(); }
void StandingMove::TigerSuplex() { NotYet(); }
void StandingMove::Underhook() { NotYet(); }
