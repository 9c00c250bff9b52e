/*
 * Finds an opponent by repeated draws: a candidate is drawn, may decline for reasons that partly
 * hang on chance, and then has to pass MayMeet. The searcher, date, task and house are settled
 * once and handed through the steps. On the first try a guest champion may take the drawn
 * candidate's place; he skips the declining but not MayMeet. Chance is rolled anew on each try, so
 * somebody turned away once can still be taken later. When the tries run out, TakeWhoIsLeft
 * decides.
 */
#include <string>

#include "career/booking/booking.h"
#include "career/booking/booking_steps.h"
#include "career/career.h"
#include "career/records.h"
#include "career/titles.h"
#include "characters/relationships.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "match/scene_cast.h"

namespace {

// Bounds the search, since a small or unwilling roster might never yield anybody who passes.
constexpr int enoughTries = 100;

/// Somebody looks for an opponent.
struct Search {
    int character, date, task, house;
};

bool IsMain(const Search& search) { return search.task == BookingTask::MainOpponent; }
bool IsRosterOf(const GameState& game, const Search& search, int other) { return game.characters[other].charFed == search.house; }

/// The house that has challenged for that week, 0 none.
int GuestHouse(const GameState& game, int date) {
    // gamOpponent holds a house as its negative: -3 gives house 3, while a booked character such
    // as 57 gives max(-57, 0), so 0.
    return ShowOf(game, date) == Show::InterPromotional ? std::max(-game.gamOpponent[date], 0) : 0;
}

// ---- Who might come ----

/// Enemies find each other more often than others do.
int DrawColleague(GameState& game, const Search& search) {
    int candidate = DrawMember(game, search.house);
    const int other = DrawMember(game, search.house);
    // The second draw counts only when he names the searcher as his enemy, so a one-sided grudge
    // is enough.
    if (other > 0 && search.character > 0 && game.characters[other].charRelationship[Relation::Enemy] == search.character) candidate = other;
    const int enemy = search.character > 0 ? game.characters[search.character].charRelationship[Relation::Enemy] : 0;
    // The tie says nothing about the house, so the searcher's own enemy has to be on the same
    // roster to be chosen here.
    return Rnd(game, 0, 10) <= 1 && enemy > 0 && IsRosterOf(game, search, enemy) ? enemy : candidate;
}

int DrawCandidate(GameState& game, const Search& search) {
    const int colleague = DrawColleague(game, search);
    if (!IsOpenToAll(game, search.date)) return colleague;
    // Even in an open show, the lesser places in a match without teams go to a colleague on a coin
    // toss.
    if (!IsMain(search) && game.matchTeams <= 0 && !game.random.OneIn(2)) return colleague;
    const int guests = GuestHouse(game, search.date);
    // With a guest house the draw is narrowed to its members. Otherwise any character number may
    // come up, and his house and fitness are left to the later checks.
    return guests > 0 ? DrawMember(game, guests) : Rnd(game, 1, game.no_chars);
}

// ---- Who declines ----

/// Good and bad fight each other; friends of the same kind seldom do.
bool ThinksAlike(GameState& game, const Search& search, int candidate) {
    // Being alike counts only for the main opponent, and only in a match of two or in teams. A
    // rivalry overrides it.
    const bool matters = IsMain(search) && (game.no_wrestlers == 2 || game.matchTeams > 0);
    const bool alike = game.characters[candidate].charHeel == game.characters[search.character].charHeel;
    return matters && alike && !FindRivalry(game, search.character, candidate, 0) && Rnd(game, 0, 2) <= 1;
}

bool IsUnfit(GameState& game, const Search& search, int candidate) {
    if (game.gamMode == Career::None || !IsMain(search)) return false;
    const CharacterRecord& person = game.characters[candidate];
    // Poor health turns him away only on some rolls, injury or vacancy on each.
    return (person.charHealth < 50 && Rnd(game, 0, 2) <= 1) || person.charInjured > Injury::None || person.charVacant > 0;
}

bool DoesAnotherJob(GameState& game, int candidate) {
    const int role = game.characters[candidate].charRole;
    return role == Role::Referee || (role == Role::Manager && game.random.OneIn(2));
}

/// A world champion looks down on those who are less known than he and his house.
bool LooksDownOn(GameState& game, const Search& search, int champion) {
    const auto fame = [&](int character) { return game.characters[character].charStat[Stat::Popularity]; };
    // Both comparisons must hold. With a champion at 80 and a house at 70, a searcher at 75 is
    // good enough, while one at 65 can be refused.
    return game.random.OneIn(2) && TitleHolder(game, champion) == Belt::World && fame(search.character) < fame(champion) &&
           fame(search.character) < game.feds[search.house].fedPop;
}

/// Champions of the house choose whom they meet, unless it is an enemy.
bool IsShielded(GameState& game, const Search& search, int candidate) {
    if (game.gamMode == Career::None || TitleHolder(game, candidate) == Belt::None || !IsRosterOf(game, search, candidate)) return false;
    // For any place but the main one a champion of the house is out at once, enemy or not.
    if (!IsMain(search)) return true;
    const bool byPlayer = Wrestles(game) && search.character == game.gamChar, areEnemies = FindRivalry(game, search.character, candidate, 0);
    if (!areEnemies && LooksDownOn(game, search, candidate)) return true;
    if (!areEnemies && byPlayer && game.random.OneIn(2) && LastResult(game) < 1) return true;
    // Rivalry does not help here: a player who holds a title himself is refused by the other
    // champions of this house.
    return byPlayer && TitleHolder(game, search.character) != Belt::None;
}

bool Declines(GameState& game, const Search& search, int candidate) {
    // The test for 0 has to stay first, because the others use the candidate as an index.
    return candidate <= 0 || ThinksAlike(game, search, candidate) || IsUnfit(game, search, candidate) || DoesAnotherJob(game, candidate) ||
           IsShielded(game, search, candidate);
}

/// Between two houses champions meet champions: the guests' holder of the greatest title that both sides hold.
int FindGuestChampion(const GameState& game, const Search& search) {
    const int guests = game.gamMode > Career::None ? GuestHouse(game, search.date) : 0;
    if (guests == 0) return 0;
    // The order of the list is the rank of the titles. If the searcher holds Inter and Tag but the
    // guests' Inter place is empty, the loop goes on to Tag and returns their TagOne holder.
    for (const auto& [belt, title] : {std::pair<int, int>{Belt::World, Title::World}, {Belt::Inter, Title::Inter}, {Belt::Tag, Title::TagOne}})
        if (HoldsTitle(game, search.character, belt) && game.feds[guests].fedChamp[title] > 0) return game.feds[guests].fedChamp[title];
    return 0;
}

/// What nobody gets round.
bool MayMeet(GameState& game, const Search& search, int candidate, int tries) {
    const CharacterRecord& person = game.characters[candidate];
    // This roll also reaches the guest champion, who never went through IsUnfit.
    if (!IsStandingBy(game, candidate, tries) || (Books(game) && person.charHealth < 50 && game.random.OneIn(2))) return false;
    const bool isPartner = Wrestles(game) && search.character > 0 && game.characters[search.character].charRelationship[Relation::Partner] == candidate;
    const bool isPlayer = Wrestles(game) && candidate == game.gamChar;
    if (isPartner || isPlayer || candidate == search.character || person.charFed <= Fed::Legends) return false;
    // The others must not be in the cast yet, or one person would fill two places.
    return IsMain(search) || FindInCast(game, candidate) == 0;
}

int Report(GameState& game, int tries, int opponent) {
    Trace(game, std::to_string(tries) + " iterations to find opponent " + std::to_string(opponent));
    return opponent;
}

}  // namespace

int AssignOpponent(GameState& game, int character, int date, int task) {
    const Search search{character, date, task, RosterOf(game, character)};
    for (int tries = 1; tries <= enoughTries; ++tries) {
        int candidate = DrawCandidate(game, search);
        bool agrees = !Declines(game, search, candidate);
        // Asked on the first try only: if MayMeet turns the champion down, the later tries go back
        // to ordinary draws.
        if (const int champion = tries == 1 ? FindGuestChampion(game, search) : 0) candidate = champion, agrees = true;
        if (agrees && MayMeet(game, search, candidate, tries)) return Report(game, tries, candidate);
    }
    // A count of 100 in the trace can therefore mean this fallback as well as a find on the last
    // try.
    return Report(game, enoughTries, TakeWhoIsLeft(game, {.house = search.house, .beside = character, .joinsCast = !IsMain(search)}));
}
