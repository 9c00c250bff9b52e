#pragma once

struct GameState;
struct PlayerRecord;

/// Up, over and along the cage.

void ClimbCage(GameState&, PlayerRecord&);  ///< states 35 to 37
void CheckCageFall(GameState&, PlayerRecord&);  ///< a climber may lose his hold
