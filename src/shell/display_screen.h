#pragma once
struct GameState;

void SetUpDisplay(GameState&);
void DisplayScreen(GameState&);  ///< one frame
