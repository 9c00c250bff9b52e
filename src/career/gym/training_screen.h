#pragma once
struct GameState;

/// The gym, where a stat is worth ten seconds of sweat.
void SetUpTraining(GameState&);
void TrainingScreen(GameState&);
void TearDownTraining(GameState&);
