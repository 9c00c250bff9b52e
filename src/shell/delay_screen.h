#pragma once
struct GameState;

/// A pause that saves the career on the way to the calendar, or rebuilds the universe that the title screen asked for.
void SetUpDelay(GameState&);
void DelayScreen(GameState&);
void SaveAtOnce(GameState&);  ///< the player leaves the program before the pause is over
