#include "promos/happenings.h"

/// Nobody waits for anything yet: lessons and angles are still to be written.
void Tell(GameState&, const Happening&) {}
