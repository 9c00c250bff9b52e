#include "match/match_descriptions.h"

#include "core/game_state.h"
#include "match/match_words.h"

std::string DescribeMatch(const GameState& game) { return textMatch[static_cast<std::size_t>(std::clamp(game.matchPreset, 0, 25))]; }

std::string DescribeGimmick(const GameState& game) {
    const bool named = game.matchGimmick > 0 && game.matchGimmick < static_cast<int>(textGimmick.size());
    return named ? textGimmick[static_cast<std::size_t>(game.matchGimmick)] : "";
}

std::string DescribeRules(const GameState&, int) { return {}; }
