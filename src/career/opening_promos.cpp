/*
 * Gives AssignPromo an empty body, so calling it changes nothing.
 */
#include "career/opening_promos.h"

void AssignPromo(GameState&) {}
