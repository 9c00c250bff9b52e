/*
 * Looks for a partner in the character's own house, for a match or for outside it. Each try draws
 * a colleague who may decline; on the early tries somebody tied to the character can replace him
 * and is taken as willing. Whoever remains must still pass MayJoin, fellow champions and friends
 * included. If no try succeeds, TakeWhoIsLeft picks, and is told to stay in the house when the
 * partner joins no cast.
 */
#include "career/booking/booking.h"
#include "career/booking/booking_steps.h"
#include "career/career.h"
#include "career/titles.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/scene_cast.h"

namespace {

constexpr int enoughTries = 100;

/// Somebody looks for a partner.
struct Search {
    int character, task, house;
};

// Character 0 has no ties, so callers may pass an unset one without a test of their own.
int TieOf(const GameState& game, int character, int relation) { return character > 0 ? game.characters[character].charRelationship[relation] : 0; }
bool JoinsCast(const Search& search) { return search.task != BookingTask::OutsideMatches; }

/// In a match of two teams whoever has a partner of his own rather stays with him.
bool KeepsToHisOwn(GameState& game, const Search& search, int candidate) {
    const int his = TieOf(game, candidate, Relation::Partner);
    // Say 12 names 30 as his partner and 7 is searching: 12 counts as taken, unless 7 names 12 as
    // partner, which goes before the tie to 30.
    const bool isTaken = his > 0 && his != search.character && TieOf(game, search.character, Relation::Partner) != candidate;
    return search.task == BookingTask::Teammate && game.no_wrestlers == 4 && isTaken && Rnd(game, 0, 2) <= 1;
}

bool Declines(GameState& game, const Search& search, int candidate) {
    if (candidate <= 0) return true;
    const CharacterRecord& person = game.characters[candidate];
    if (person.charHeel != game.characters[search.character].charHeel && Rnd(game, 0, 4) <= 3) return true;
    if (person.charRole == Role::Referee || (person.charRole == Role::Manager && game.random.OneIn(2))) return true;
    return KeepsToHisOwn(game, search, candidate);
}

int FellowChampion(const GameState& game, const Search& search) {
    if (!HoldsTitle(game, search.character, Belt::Tag)) return 0;
    const auto& champions = game.feds[search.house].fedChamp;
    // The other half of the pair: if the searcher stands at TagOne, whoever is at TagTwo,
    // otherwise whoever is at TagOne. A 0 there makes DrawCompanion turn to his partner instead.
    return champions[champions[Title::TagOne] == search.character ? Title::TagTwo : Title::TagOne];
}

/// First his partner is asked, then now and then his manager or a friend; 0 leaves it to chance.
int DrawCompanion(GameState& game, const Search& search, int tries) {
    constexpr int lastAmongFriends = 5;
    if (tries == 1) {
        const int champion = FellowChampion(game, search);
        return champion > 0 ? champion : TieOf(game, search.character, Relation::Partner);
    }
    // Tries 2 to 5 are for the manager and the friend; from 6 on the drawn colleague stands.
    if (tries > lastAmongFriends) return 0;
    const int manager = TieOf(game, search.character, Relation::Manager), companion = TieOf(game, search.character, Relation::Friend);
    const int found = manager > 0 && Rnd(game, 0, 2) == 0 ? manager : 0;
    const bool isColleague = companion > 0 && game.characters[companion].charFed == search.house;
    // The friend goes before the manager when both come up. Only the friend's house is checked
    // here; the manager's is left to MayJoin.
    return isColleague && game.random.OneIn(2) ? companion : found;
}

/// What nobody gets round.
bool MayJoin(const GameState& game, const Search& search, int candidate, int tries) {
    // A tag champion joins only somebody who holds that title too.
    if (HoldsTitle(game, candidate, Belt::Tag) && !HoldsTitle(game, search.character, Belt::Tag)) return false;
    if (!IsStandingBy(game, candidate, tries)) return false;
    const bool isPlayer = Wrestles(game) && candidate == game.gamChar;
    // The player's partner is kept free for him while somebody else searches.
    const bool waitsForPlayer = Wrestles(game) && search.character != game.gamChar && candidate == TieOf(game, game.gamChar, Relation::Partner);
    if (isPlayer || waitsForPlayer || candidate == search.character) return false;
    // A searcher whose house is Fed::Legends or lower fails here on each try, and the fallback
    // decides.
    if (game.characters[candidate].charFed != search.house || search.house <= Fed::Legends) return false;
    return !JoinsCast(search) || FindInCast(game, candidate) == 0;
}

}  // namespace

int AssignPartner(GameState& game, int character, int task) {
    const Search search{character, task, RosterOf(game, character)};
    for (int tries = 1; tries <= enoughTries; ++tries) {
        int candidate = DrawMember(game, search.house);
        bool agrees = !Declines(game, search, candidate);
        // When nobody is named here, the colleague drawn above and his own answer remain in force.
        if (const int companion = DrawCompanion(game, search, tries)) candidate = companion, agrees = true;
        if (agrees && MayJoin(game, search, candidate, tries)) return ReportFound(game, tries, "partner", candidate);
    }
    const bool joins = JoinsCast(search);
    return ReportFound(game, enoughTries, "partner", TakeWhoIsLeft(game, {.house = search.house, .beside = character, .joinsCast = joins, .staysInHouse = !joins}));
}
