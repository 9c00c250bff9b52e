#pragma once

struct GameState;
struct PlayerRecord;

/// Two bodies in a pin. The pinner's state places both.

void HoldPin(GameState&, PlayerRecord&);       ///< state 100
void BePinned(GameState&, PlayerRecord&);      ///< state 101
void GetOffPinned(GameState&, PlayerRecord&);  ///< state 102: the pinner when it is over
void RollFree(GameState&, PlayerRecord&);      ///< state 103: the pinned man
