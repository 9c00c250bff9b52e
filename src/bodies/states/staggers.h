#pragma once

struct GameState;
struct PlayerRecord;

/// What a blow does to a body that it does not fell.

void Stagger(GameState&, PlayerRecord&);      ///< state 60: on his feet
void WritheOnFloor(GameState&, PlayerRecord&);  ///< states 68 and 69: on his back, face down
