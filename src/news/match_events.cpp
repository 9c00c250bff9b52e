/*
 * Applies an event to the person it happened to and, after a death, to the booker's next meeting.
 * TakeConsequences chooses the step; Turn changes charNewStat, and Die mourns before CallBooker
 * fills in who will talk and about what.
 */
#include "career/career.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "news/deaths.h"
#include "news/stories.h"
#include "news/tales.h"

namespace {

void Turn(const GameState& game, CharacterRecord& person) {
    constexpr int aboveHouse = 5;
    auto& stats = person.charNewStat;
    const int way = person.charHeel == Alignment::Heel ? -1 : 1;
    // Popularity grows only below the house's own plus 5: with 60 there, 64 becomes 65 and 65
    // stays. Attitude and happiness move regardless.
    const bool mayGrow = stats[Stat::Popularity] < game.feds[person.charFed].fedPop + aboveHouse;
    if (way < 0 || mayGrow) stats[Stat::Popularity] += way;
    stats[Stat::Attitude] += way;
    stats[Stat::Happiness] += way;
}

/// Whoever owns the house asks its booker whether the show goes on.
void CallBooker(GameState& game) {
    constexpr int showAfterDeath = 24;
    // Must come first, as the next line finds the owner through game.fed.
    game.fed = PlayersHouse(game);
    game.negChar = game.feds[game.fed].fedOwner;
    game.negTopic = showAfterDeath;
}

void Die(GameState& game, const CharacterRecord& person) {
    Mourn(game, person.id);
    if (Books(game)) CallBooker(game);
}

}  // namespace

void TakeConsequences(GameState& game, CharacterRecord& person, int event) {
    switch (event) {
        case Tale::GoesHome: person.charVacant = 1; break;
        case Tale::WalksOut: person.charVacant = Rnd(game, 1, 2); break;
        case Tale::Turns: Turn(game, person); break;
        case Tale::Stitches: case Tale::BadlyInjured: case Tale::Injured: person.charInjuryTime += 1; break;
        case Tale::Dies: Die(game, person); break;
        default: break;
    }
}
