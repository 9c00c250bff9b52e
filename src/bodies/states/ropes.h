#pragma once

struct GameState;
struct PlayerRecord;

/// Through the ropes.

void PassRopes(GameState&, PlayerRecord&);  ///< states 20 to 25: out onto an apron, or back in

int AwayFromRing(const GameState&, const PlayerRecord&);  ///< the way outward on his half: -1 left, 1 right
