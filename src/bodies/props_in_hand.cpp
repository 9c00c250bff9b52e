#include "bodies/props_in_hand.h"

void HandleProps(GameState&, PlayerRecord&) {}
