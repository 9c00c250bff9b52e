#include "match/match_end.h"

#include "core/game_state.h"

void EndMatch(GameState& game, int winner) {
    game.matchState = -1;
    game.matchWinner = winner;
}
