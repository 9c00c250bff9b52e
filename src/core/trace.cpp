/*
 * Appends a copy of each line to game.traces, dropping the oldest first once a hundred are held.
 */
#include "core/trace.h"

#include "core/game_state.h"

void Trace(GameState& game, std::string_view line) {
    constexpr std::size_t kept = 100;
    if (game.traces.size() >= kept) game.traces.erase(game.traces.begin());
    game.traces.emplace_back(line);
}
