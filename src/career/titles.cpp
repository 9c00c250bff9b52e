/*
 * Finds out who holds which belt by comparing a character with the champions stored in his own
 * federation. HouseOf comes first in these checks and yields null for anyone without a house that
 * counts. TitleHolder builds on HoldsTitle, and the wording on TitleHolder.
 */
#include "career/titles.h"

#include "career/career.h"
#include "core/game_state.h"

namespace {

/// Nobody, and who works nowhere, holds nothing.
const FederationRecord* HouseOf(const GameState& game, int character) {
    // Raising the index to 0 keeps the lookup valid for negative characters; the test below then
    // rejects them.
    const int fed = game.characters[std::max(character, 0)].charFed;
    return character > 0 && fed > Fed::Legends ? &game.feds[fed] : nullptr;
}

}  // namespace

bool HoldsTitle(const GameState& game, int character, int belt) {
    const FederationRecord* house = HouseOf(game, character);
    if (!house) return false;
    const auto& champions = house->fedChamp;
    // The tag title has two seats and either will do. Other belts use their number directly as the
    // champion index.
    return belt == Belt::Tag ? champions[Title::TagOne] == character || champions[Title::TagTwo] == character : champions[belt] == character;
}

int TitleHolder(const GameState& game, int character) {
    // The order decides who has several: world before inter before tag.
    for (int belt : {Belt::World, Belt::Inter, Belt::Tag})
        if (HoldsTitle(game, character, belt)) return belt;
    return Belt::None;
}

bool HoldsTitle(const GameState& game, int character) { return TitleHolder(game, character) != Belt::None; }

std::string DescribeTitle(const GameState& game, int character) {
    const int belt = TitleHolder(game, character);
    if (belt == Belt::None) return {};
    // A belt was found, so HouseOf cannot be null here.
    return belt == Belt::Tag ? "Tag " : HouseOf(game, character)->fedBeltName[belt] + " ";
}

std::string DescribeRound(const GameState& game, int segment) {
    const auto& belts = game.feds[PlayersHouse(game)].fedBeltName;
    return (segment == 2 ? "Tag" : belts[segment == 1 ? Title::Inter : Title::World]) + " Championship round";
}

int TitleMatch(const GameState& game, int character, int opponent) {
    const FederationRecord* house = HouseOf(game, character);
    if (!house || house != HouseOf(game, opponent)) return Belt::None;
    const auto isHeld = [&](int belt) { return HoldsTitle(game, character, belt) || HoldsTitle(game, opponent, belt); };
    // A team match puts only the tag title at stake, and only with exactly four wrestlers. A
    // singles match never does.
    if (game.matchTeams > 0) return game.no_wrestlers == 4 && isHeld(Belt::Tag) ? Belt::Tag : Belt::None;
    return isHeld(Belt::World) ? Belt::World : isHeld(Belt::Inter) ? Belt::Inter : Belt::None;
}
