#pragma once

struct GameState;
struct PlayerRecord;

void ReachOut(GameState&, PlayerRecord&);       ///< state 200: he lunges for an opponent
double SpaceBehind(const GameState&, const PlayerRecord&, int ahead);  ///< from the ropes behind his back to him; plenty outside the ring
/// Blows and grabs are drawn for two who stand so far apart. Who stands nearer is drawn that much further back; the rules keep his place.
void StandOff(const GameState&, PlayerRecord&, const PlayerRecord& target, int ahead, double apart);
