#pragma once

struct GameState;
struct PlayerRecord;

void TriggerMoves(GameState&, PlayerRecord& grappler, PlayerRecord& victim);  ///< what a frame of the lock-up leads to
void TriggerGroundMoves(GameState&, PlayerRecord& actor, PlayerRecord& victim, int bodyPart);  ///< the same over a man on the ground: by the head 1, by the legs 2

// ---- What both choices have in common ----

void StartMove(GameState&, PlayerRecord& grappler, PlayerRecord& victim, int move);  ///< the hold becomes a move
void StrikeAtOnce(PlayerRecord&, int attack, const PlayerRecord& victim);            ///< out of a hold, his wind-up already behind him

/// Where a finger swiped from his body: of so many compass points, 1 above, then forward and round; 0 nowhere. The swipe is used up.
int TakeSwipe(GameState&, const PlayerRecord&, int points);
