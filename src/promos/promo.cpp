#include "promos/promo.h"

void LoadSpeechBubble(GameState&) {}
void ManagePromos(GameState&) {}
void TriggerPromo(GameState&, int) {}
