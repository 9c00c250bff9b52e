#pragma once
struct GameState;

void FindGestures(GameState&);  ///< once a frame of a match: what the fingers draw
