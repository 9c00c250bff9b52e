#include "career/titles.h"

#include "core/game_state.h"

int TitleHolder(const GameState& game, int character) {
    const int fed = game.characters[character].charFed;
    if (character == 0 || fed <= 0) return Belt::None;
    const auto& champions = game.feds[fed].fedChamp;
    if (champions[Title::World] == character) return Belt::World;
    if (champions[Title::Inter] == character) return Belt::Inter;
    return champions[Title::TagOne] == character || champions[Title::TagTwo] == character ? Belt::Tag : Belt::None;
}

std::string DescribeTitle(const GameState&, int) { return {}; }
int TitleMatch(const GameState&, int, int) { return Belt::None; }
