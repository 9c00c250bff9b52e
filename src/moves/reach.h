#pragma once

struct GameState;
struct PlayerRecord;

void ReachOut(GameState&, PlayerRecord&);       ///< state 200: he lunges for an opponent
void TriggerMoves(GameState&, PlayerRecord& grappler, PlayerRecord& victim);  ///< what a frame of the lock-up leads to
void TriggerGroundMoves(GameState&, PlayerRecord& actor, PlayerRecord& victim, int bodyPart);  ///< the same over a man on the ground: by the head 1, by the legs 2
