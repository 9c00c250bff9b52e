#pragma once

struct GameState;
struct PlayerRecord;

/// Standing, posing and tagging.

void Stand(GameState&, PlayerRecord&);           ///< state 0
void PoseForSpecial(GameState&, PlayerRecord&);  ///< state 1: a special begins
void Tag(GameState&, PlayerRecord&);             ///< states 2 and 3: out and in
