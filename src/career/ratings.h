#pragma once

struct GameState;

/// How the people like a match that counts: a score for each who works in it, shown as stars over the ring.
void InitialRatings(GameState&);
void MonitorEntertainment(GameState&);  ///< a frame of the match, from the entrances until the screen is left
void ToggleRatingsDisplay(GameState&, int display);  ///< 0 hidden, 1 stars, 2 stars and score
int GetMatchRating(int score);                       ///< 1..10, half a star each

bool IsTooHardcore(const GameState&);
