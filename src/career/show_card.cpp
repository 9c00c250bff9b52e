#include "career/show_card.h"

#include "core/game_state.h"
#include "core/helpers.h"

void ResetCard(GameState& game) { Reset<PlayedSegments>(game); }

int GetShowScore(const GameState&) { return 0; }
int GetShowRating(int) { return 1; }
