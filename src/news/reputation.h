#pragma once

struct GameState;

/// What the people think of a match that is over. a and b are slots.
int FindUnderdog(const GameState&, int a, int b);  ///< one of the two, or 0
int FindSquash(const GameState&);                  ///< 1 when the loser never had a chance
/// On popularity and happiness, as the news will tell them: 1 a win, -1 a loss, -5 running away.
void WinEffects(GameState&, int character, int win);
