#pragma once

struct GameState;
struct PlayerRecord;

/// Walking, running and the rebound off the ropes.

void Walk(GameState&, PlayerRecord&);  ///< state 10
void ReboundOffRope(GameState&, PlayerRecord&);  ///< state 11
