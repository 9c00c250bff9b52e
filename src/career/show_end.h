#pragma once

struct GameState;

/// What a show leaves behind.
int EndShow(GameState&);          ///< notes the night and moves the house's popularity; answers the stars, 1..10
void PrepareContest(GameState&);  ///< the next round against the guests of an inter-promotional night
