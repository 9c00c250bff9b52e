#pragma once

struct GameState;
struct PlayerRecord;

void ReboundOffRope(GameState&, PlayerRecord&);  ///< state 11: a side rope throws a runner back
