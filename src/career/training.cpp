/*
 * Defines TrainingAnims with an empty body, so calling it changes nothing.
 */
#include "career/training.h"

void TrainingAnims(GameState&, PlayerRecord&) {}
