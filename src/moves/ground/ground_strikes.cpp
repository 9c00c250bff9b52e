#include "moves/standing_moves.h"

void GroundMove::MountedPunches() { NotYet(); }
void GroundMove::ChokeHold() { NotYet(); }
void GroundMove::Slingshot() { NotYet(); }
void GroundMove::GroinStomp() { NotYet(); }
void GroundMove::GroinKick() { NotYet(); }
void GroundMove::HeadSnap() { NotYet(); }
void GroundMove::RollThrough() { NotYet(); }
