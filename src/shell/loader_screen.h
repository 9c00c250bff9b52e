#pragma once
struct GameState;

void ShowLoader(GameState&);  ///< the first screen of every run
void SetUpLoader(GameState&);
void LoaderScreen(GameState&);  ///< fills its meter while the data files come in
