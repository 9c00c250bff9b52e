/*
 * Clears the booked cast of people who cannot stay and draws others for the empty places. FillCast
 * does the first for all slots before it draws, and needs the numbers of people and, for a booker,
 * fed to be set.
 */
#include "career/booking/booking_steps.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/scene_cast.h"
#include "match/setup/preview_steps.h"

namespace {

bool HasLeft(const GameState& game, int character) {
    const CharacterRecord& person = game.characters[character];
    return game.gamMode == Career::Booker && (person.charFed != game.fed || person.charVacant > 0);
}

/// Nobody is called back from his retirement, or from further away.
bool IsFree(const GameState& game, int character) {
    const CharacterRecord& person = game.characters[character];
    const bool isAway = game.gamMode == Career::Booker && (person.charVacant > 0 || person.charFed <= Fed::Legends);
    return character > 0 && !isAway && FindInCast(game, character) == 0;
}

/// Wrestlers wrestle and referees judge, as long as such are found.
bool Suits(const GameState& game, int character, int slot) {
    return game.characters[character].charRole == (slot <= game.no_wrestlers ? Role::Wrestler : Role::Referee);
}

/// The booker's own people first.
int DrawNewcomer(GameState& game, int slot) {
    // Tries 1 to 75 want the right role, later ones take any. A booker's tries up to 99 draw from
    // his own fed, if it has members; the others draw from everybody.
    constexpr int suitableTries = 75, ownTries = 99;
    for (int tries = 1; tries <= mostTries; ++tries) {
        const bool own = game.gamMode == Career::Booker && tries <= ownTries && game.feds[game.fed].fedSize > 0;
        const int drawn = own ? DrawMember(game, game.fed) : Rnd(game, 1, game.no_chars);
        if (IsFree(game, drawn) && (tries > suitableTries || Suits(game, drawn, slot))) return drawn;
    }
    for (const CharacterRecord& person : game.characters)
        if (IsFree(game, person.id)) return person.id;
    // The last resort, so that no place stays empty.
    return 1;
}

}  // namespace

void FillCast(GameState& game) {
    game.matchCast.resize(std::max(game.matchCast.size(), static_cast<std::size_t>(game.no_plays) + 1));
    // Somebody booked twice keeps only the slot that FindInCast gives for him.
    for (int slot = 1; slot <= game.no_plays; ++slot)
        if (HasLeft(game, game.matchCast[slot]) || FindInCast(game, game.matchCast[slot]) != slot) game.matchCast[slot] = 0;
    // Each newcomer is entered at once, so the next draw already finds him taken.
    for (int slot = 1; slot <= game.no_plays; ++slot)
        if (game.matchCast[slot] == 0) game.matchCast[slot] = DrawNewcomer(game, slot);
}
