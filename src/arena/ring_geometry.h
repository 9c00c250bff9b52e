#pragma once

struct GameState;
struct PlayerRecord;

/// The ring's outline and what lies in it. The back edge is short and high, the front edge long and low.

void MeasureRing(GameState&);
bool InsideRing(const GameState&, const PlayerRecord&);  ///< by his floor line; aprons and posts belong to the ring
bool InsideRingXY(const GameState&, int checkX, int checkY);
