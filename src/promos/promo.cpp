#include "promos/promo.h"

void TriggerPromo(GameState&, int) {}
