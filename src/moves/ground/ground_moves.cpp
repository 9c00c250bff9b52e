#include "moves/standing_moves.h"

/// What nobody has written yet on the ground.
void GroundMove::Rest() { NotYet(); }
