#pragma once

struct GameState;
struct PlayerRecord;

void CountToTen(GameState&, PlayerRecord&);  ///< states 112, 113: the referee counts men who are down or outside
