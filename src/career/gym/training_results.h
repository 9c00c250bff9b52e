#pragma once

struct GameState;

/// What a drill leaves behind, and what the trainer says of it.
void TrainingScripts(GameState&);                              ///< a frame of his speech in the gym
void TrainingEffects(GameState&, int character);               ///< of the drill that just ended
void TrainingSideEffects(GameState&, int character, int stat); ///< of a stat that rose; the caller holds the limits
void ChangeWeight(GameState&, int character, int weightChange, int bodyPart);  ///< bodyPart 0 all, 1 the upper body, 2 the arms
