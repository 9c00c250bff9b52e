#pragma once

struct GameState;
struct PlayerRecord;

void Walk(GameState&, PlayerRecord&);  ///< state 10: he walks or runs toward his target
