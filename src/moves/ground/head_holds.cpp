#include "moves/standing_moves.h"

void GroundMove::AnacondaVice() { NotYet(); }
void GroundMove::SleeperHold() { NotYet(); }
void GroundMove::CrossfaceClutch() { NotYet(); }
void GroundMove::CamelClutch() { NotYet(); }
void GroundMove::Surfboard() { NotYet(); }
void GroundMove::DragonSleeper() { NotYet(); }
void GroundMove::ChinLock() { NotYet(); }
void GroundMove::BowAndArrow() { NotYet(); }
