/*
 * Carries out what an event means beyond the news: absence, longer healing, a change of stats
 * after a turn, or mourning. TakeConsequences picks by event and ignores those it does not know.
 */
#include "career/career.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"
#include "meetings/wishes.h"
#include "news/deaths.h"
#include "news/match_stories.h"
#include "news/tales.h"

namespace {

void Turn(const GameState& game, CharacterRecord& person) {
    constexpr int aboveHouse = 5;
    auto& stats = person.charNewStat;
    const int way = person.charHeel == Alignment::Heel ? -1 : 1;
    // Only a rise is capped. In a house with a popularity of 70 he climbs from 74 to 75 and then
    // stays, while a heel always loses one.
    const bool mayGrow = stats[Stat::Popularity] < game.feds[person.charFed].fedPop + aboveHouse;
    if (way < 0 || mayGrow) stats[Stat::Popularity] += way;
    stats[Stat::Attitude] += way;
    stats[Stat::Happiness] += way;
}

/// Whoever owns the house asks its booker whether the show goes on. After the last match there is nothing left to call off.
void CallBooker(GameState& game) {
    game.fed = PlayersHouse(game);
    const int owner = game.feds[game.fed].fedOwner;
    const bool mayAsk = owner > 0 && owner != game.gamChar && game.characters[owner].charFed > Fed::Legends;
    // The owner must exist, be somebody other than the player and not be gone. game.fed has
    // already been set to the player's house by then, even if nobody asks.
    if (!mayAsk || game.gamSegments >= game.no_segments) return;
    Wish(game, BookersTopic::ShowAfterDeath, owner);
    game.negSetting = MeetingPlace::Office;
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
