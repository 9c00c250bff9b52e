/*
 * Gives four training functions empty bodies, so calling them changes nothing.
 */
#include "career/training_results.h"

void TrainingScripts(GameState&) {}
void TrainingEffects(GameState&, int) {}
void TrainingSideEffects(GameState&, int, int) {}
void ChangeWeight(GameState&, int, int, int) {}
