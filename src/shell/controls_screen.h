#pragma once
struct GameState;

void SetUpControls(GameState&);
void ControlsScreen(GameState&);  ///< one frame
