#pragma once

struct GameState;
struct PlayerRecord;

/// Pins, the counts of the referee, belts and props that are worn.

void HoldPin(GameState&, PlayerRecord&);  ///< states 100 to 103
void Officiate(GameState&, PlayerRecord&);  ///< states 109 to 115
void WearProp(GameState&, PlayerRecord&);  ///< states 130 and 131
