#include "match/labels.h"

void DisplayLabels(GameState&, PlayerRecord&) {}
