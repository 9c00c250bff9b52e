#pragma once
struct GameState;

void GenerateArena(GameState&);  ///< draws a new look for the place of the next match
