#pragma once
struct GameState;

void LoadProgress(GameState&);  ///< the saved career
void CheckProgress(GameState&); ///< once the people are there: what cannot be right is corrected, or the career set aside
void SaveProgress(GameState&);
