#pragma once
struct GameState;

void KeepPreparedMatch(GameState&);    ///< as it was set up, before the match itself changes anything
void RestorePreparedMatch(GameState&); ///< an exhibition can be played again: a countdown counts down anew
void ChooseNextScreen(GameState&);     ///< where the player goes once the match is left
