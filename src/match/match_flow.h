#pragma once

struct GameState;
struct PlayerRecord;

void ManageMatch(GameState&);  ///< a frame of clock, entrances, bell and end
bool BellWaitsFor(const GameState&, const PlayerRecord&);  ///< he is to fight, and isn't in the ring
