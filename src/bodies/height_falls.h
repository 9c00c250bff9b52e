#pragma once

struct GameState;
struct PlayerRecord;

/// Falls from a height and out of the ring.

void FallFromHeight(GameState&, PlayerRecord&);  ///< states 80 to 83
void FallOutOfRing(GameState&, PlayerRecord&);  ///< state 84
