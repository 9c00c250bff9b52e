/*
 * Scores the segments of a show, averaging them with the last one added twice, and turns the
 * result into a rating.
 */
#include "career/show_card.h"

#include "core/game_state.h"
#include "core/helpers.h"

void ResetCard(GameState& game) { Reset<PlayedSegments>(game); }

int GetShowScore(const GameState& game) {
    const int segments = std::clamp(game.no_segments, 1, game.segScore.last);
    int sum = game.segScore[segments];
    for (int segment = 1; segment <= segments; ++segment) sum += game.segScore[segment];
    return sum / (segments + 1);
}

// For example, 3000 gives 12 - 7 = 5.
int GetShowRating(int score) { return std::clamp(score / 250 - 7, 1, 10); }
