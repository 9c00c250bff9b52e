#pragma once

struct GameState;

void LoadRing(GameState&);  ///< matting, canvas, apron, ropes and, in a match, the cage
