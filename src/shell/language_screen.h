#pragma once
struct GameState;

void SetUpLanguage(GameState&);
void LanguageScreen(GameState&);  ///< one frame
