#include "promos/lessons/training_card.h"

#include "core/game_state.h"

/// The matches come with the lessons.
void ReadCard(GameState& game, int, int) { game.no_segments = 12; }
