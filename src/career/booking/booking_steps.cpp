/*
 * Shared lookups and draws for the booking choices. The small functions turn a date or a character
 * into a show, an opponent or a house, with 0 for nobody. TakeWhoIsLeft goes through all
 * characters instead of one roster and picks at random among those who disturb least.
 */
#include "career/booking/booking_steps.h"

#include "career/career.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "match/scene_cast.h"

namespace {

bool MayTake(const GameState& game, const Vacancy& vacancy, const CharacterRecord& person) {
    const bool isPlayer = Wrestles(game) && person.id == game.gamChar;
    if (isPlayer || person.id == vacancy.beside || person.id == vacancy.busy || person.charVacant > 0 || person.charFed <= Fed::Legends) return false;
    if (vacancy.staysInHouse && person.charFed != vacancy.house) return false;
    // Being in the cast already matters only for a place in that cast.
    return !vacancy.joinsCast || FindInCast(game, person.id) == 0;
}

/// The hurt are worse than those who do another job, and these than guests.
int Disturbance(const Vacancy& vacancy, const CharacterRecord& person) {
    // True both for a wrestler asked to referee and for a referee asked to wrestle.
    const bool doesAnotherJob = vacancy.referee != (person.charRole == Role::Referee);
    // The weights rank the reasons without ties: a healthy guest from another job costs 2 + 1 = 3,
    // still less than a hurt man of the house at 4.
    return 4 * (person.charInjured > Injury::None) + 2 * doesAnotherJob + (person.charFed != vacancy.house);
}

}  // namespace

int ShowOf(const GameState& game, int date) { return date > 0 ? game.gamSchedule[date] : int(Show::None); }
int BookedOpponent(const GameState& game, int date) { return date > 0 ? std::max(game.gamOpponent[date], 0) : 0; }
// A negative federation is raised to 0, so the result can serve as an index.
int RosterOf(const GameState& game, int character) { return std::max(character > 0 ? game.characters[character].charFed : game.fed, 0); }

int ReportFound(GameState& game, int tries, const char* whom, int character) {
    Trace(game, std::to_string(tries) + " iterations to find " + whom);
    return character;
}

int DrawMember(GameState& game, int fed) {
    const FederationRecord& house = game.feds[fed];
    return house.fedSize > 0 ? house.fedRoster[Rnd(game, 1, house.fedSize)] : 0;
}

bool IsOpenToAll(const GameState& game, int date) {
    const int show = ShowOf(game, date);
    return (Wrestles(game) && show >= Show::InterPromotional && show <= Show::Memorial) || (Books(game) && show == Show::InterPromotional);
}

bool IsStandingBy(const GameState& game, int character, int tries) {
    constexpr int triesWithRested = 49;
    const CharacterRecord& person = game.characters[character];
    if (game.gamMode > Career::None && person.charVacant > 0) return false;
    // Unless the player books, health and work don't matter. When he does, somebody who has worked
    // tonight is accepted from try 50, but somebody hurt never is.
    return !Books(game) || (person.charInjured == Injury::None && (person.charWorked <= 0 || tries > triesWithRested));
}

int TakeWhoIsLeft(GameState& game, const Vacancy& vacancy) {
    int found = 0, equals = 0, least = 0;
    for (const CharacterRecord& person : game.characters) {
        if (!MayTake(game, vacancy, person)) continue;
        const int disturbance = Disturbance(vacancy, person);
        // A better candidate restarts the count of equals.
        if (found == 0 || disturbance < least) equals = 0, least = disturbance;
        // The first of a rank is taken, the second replaces him one time in two, the third one
        // time in three, so three equals end with a third each and no list is needed.
        if (disturbance == least && game.random.OneIn(++equals)) found = person.id;
    }
    return found;
}
