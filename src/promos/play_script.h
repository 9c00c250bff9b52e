#pragma once

struct GameState;

/// Plays the scenes that are written as scripts, a page at a time.

bool IsWritten(const GameState&, int promo);  ///< it has a scene on this screen
void PlayScript(GameState&);                  ///< a frame of the scene that is on
void ChangeWords(GameState&, int scene);      ///< whoever comes with the same again has new words for it
/// Whatever the page still has to do happens now, since the player is quicker. False when all pages have turned already.
bool FinishPage(GameState&);
