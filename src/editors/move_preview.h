#pragma once

struct GameState;

/// Moves that the editor's figures show over and over.

bool ShowsThrows(const GameState&);    ///< the list of moves that two do together
double FigureFloor(const GameState&);  ///< where they stand; two who show a throw stand higher up

void PlayMove(GameState&, int state);  ///< a frame of what the page wants to see: a stance, a walk, or a move above 200
bool TakesTwo(int state);

void FollowFigures(GameState&);        ///< the picture goes with whoever is held high or runs ahead
double ShakeOfStage(const GameState&); ///< in px, when somebody has landed
