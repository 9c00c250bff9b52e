#pragma once

struct GameState;

void ManageMatch(GameState&);  ///< a frame of clock, entrances, bell and end
