#pragma once

struct GameState;
struct PlayerRecord;

/// What the referee's body does with his office.

void WatchFall(GameState&, PlayerRecord&);      ///< states 109, 110: looks at a hold, kneels beside a man who is down
void SlapMat(GameState&, PlayerRecord&);        ///< state 111: counts a pin
void DeclareResult(GameState&, PlayerRecord&);  ///< states 114, 115
