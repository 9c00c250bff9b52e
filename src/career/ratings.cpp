#include "career/ratings.h"

void InitialRatings(GameState&) {}
void MonitorEntertainment(GameState&) {}
void ToggleRatingsDisplay(GameState&, int) {}
int GetMatchRating(int) { return 1; }
MatchMood FeelMatch(const GameState&) { return {}; }
