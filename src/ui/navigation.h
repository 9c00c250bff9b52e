#pragma once
struct GameState;

void NavigateMenu(GameState&);  ///< at the start of a frame while a controller is in use: moves the focus
