#pragma once

struct GameState;

void LoadPauseMenu(GameState&);
void RemovePauseMenu(GameState&);
void TogglePause(GameState&);  ///< when the player asks for it
void RunPauseMenu(GameState&);
