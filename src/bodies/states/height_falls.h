#pragma once

struct GameState;
struct PlayerRecord;

/// Falls through the air: from a post, the cage, an apron or a table, or out through the ropes.

void FallFromHeight(GameState&, PlayerRecord&);  ///< states 80 to 83
void FallOutOfRing(GameState&, PlayerRecord&);   ///< state 84
