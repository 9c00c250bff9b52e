#pragma once

struct GameState;
struct PlayerRecord;

/// Up the cage's walls, over their top and down the other side.

void ClimbCage(GameState&, PlayerRecord&);      ///< state 35
void CrossCage(GameState&, PlayerRecord&);      ///< state 36: at the top
void MoveOnCage(GameState&, PlayerRecord&);     ///< state 37: from the top onto a wall
void CheckCageFall(GameState&, PlayerRecord&);  ///< a climber may lose his hold
