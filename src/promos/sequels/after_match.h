#pragma once
struct GameState;

void PostMatchAngles(GameState&);  ///< what may follow a match that counts
