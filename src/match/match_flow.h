#pragma once

struct GameState;
struct PlayerRecord;

void ManageMatch(GameState&);                     ///< a frame of clock, entrances, bell and end
void ManageEntrance(GameState&, PlayerRecord&);  ///< a frame of his way to the ring
