#include "bodies/taunts.h"

void ShowTaunt(GameState&, PlayerRecord&) {}
void HoldProp(GameState&, PlayerRecord&) {}
int LibTaunt(int) { return 0; }
void TriggerTaunt(GameState&, PlayerRecord&) {}
