#include "moves/standing_moves.h"

void GroundMove::Reach() { NotYet(); }
void GroundMove::Position() { NotYet(); }
void GroundMove::HoldAtHead() { NotYet(); }
void GroundMove::HoldAtLegs() { NotYet(); }
void GroundMove::LetGoStanding() { NotYet(); }
void GroundMove::LetGoGettingUp() { NotYet(); }
void GroundMove::DragUp() { NotYet(); }
