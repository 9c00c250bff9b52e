#pragma once

struct GameState;
struct PlayerRecord;

/// What the choices from a lock-up and on the ground have in common.

void StartMove(GameState&, PlayerRecord& grappler, PlayerRecord& victim, int move);  ///< the hold becomes a move
void StrikeAtOnce(PlayerRecord&, int attack, const PlayerRecord& victim);            ///< out of a hold, his wind-up already behind him

/// Where a finger swiped from his body: of so many compass points, 1 above, then forward and round; 0 nowhere. The swipe is used up.
int TakeSwipe(GameState&, const PlayerRecord&, int points);
