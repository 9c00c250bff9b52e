#pragma once

struct GameState;

/// How the people like a match that counts.
void InitialRatings(GameState&);
void MonitorEntertainment(GameState&);
void ToggleRatingsDisplay(GameState&, int display);  ///< 0 hidden, 1 stars, 2 stars and score
int GetMatchRating(int score);                       ///< 1..10, half a star each

/// What the people in the ring feel of how the match goes.
struct MatchMood {
    int closeness = 1, chemistry = 1;  ///< 0 there is none
    int boredAfter = 99;               ///< minutes that the audience stands it
    bool tooHardcore = false;
    int stars = 5;                     ///< 1 to 10
};
MatchMood FeelMatch(const GameState&);
