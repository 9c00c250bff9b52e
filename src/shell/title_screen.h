#pragma once
struct GameState;

void SetUpTitles(GameState&);
void TitleScreen(GameState&);  ///< one frame
