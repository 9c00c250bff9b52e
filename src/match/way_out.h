#pragma once
struct GameState;

void KeepPreparedMatch(GameState&);    ///< as it was set up, before the match itself changes anything
void RestorePreparedMatch(GameState&); ///< an exhibition can be played again: a countdown counts down anew
void RestAfterSkip(GameState&);        ///< presses that skip something follow each other: none of them leaves the match
bool AsksToLeave(const GameState&);    ///< by the key, while the match is under way
void ChooseNextScreen(GameState&);     ///< where the player goes once the match is left
