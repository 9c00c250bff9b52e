#pragma once

struct GameState;

/// How the people like a match that counts. Until they are asked, it has no rating.
inline void InitialRatings(GameState&) {}
inline void MonitorEntertainment(GameState&) {}
inline void ToggleRatingsDisplay(GameState&, int /*display*/) {}  ///< 0 hidden, 1 stars, 2 stars and score
