#pragma once

struct GameState;
struct PlayerRecord;

/// Where a thrown man flies, and which way he is thrown.

void MoveThrowOuts(GameState&, PlayerRecord& grappler, int dir, int fall);  ///< over the ropes or off a table, if he is near enough; `fall` as in HeightFall
void DirectMove(GameState&, PlayerRecord& grappler, int dir);  ///< he turns to where he wants to throw, or with -1 his back to it
