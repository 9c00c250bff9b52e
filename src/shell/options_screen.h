#pragma once
struct GameState;

void SetUpOptions(GameState&);
void OptionsScreen(GameState&);  ///< one frame
