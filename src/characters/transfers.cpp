/*
 * Moves people between federations and answers questions about their members. Membership is
 * recorded twice, in the person's charFed and in the federation's fedRoster with fedSize, and
 * MoveChar changes both through LeaveRoster and JoinRoster. It then settles what hangs on
 * membership: contract, titles, managers and partners, and the player's own schedule and mission.
 * The sums and counts go through the roster, while FindBestChar goes by charFed, so the two
 * records must agree.
 */
#include "characters/transfers.h"

#include <algorithm>
#include <span>

#include "arena/arena_look.h"
#include "career/missions.h"
#include "career/records.h"
#include "career/schedule.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"

namespace {

// Members stand at places 1 to fedSize; place 0 is not one of them. The span is a view and must
// not be kept while the roster changes.
std::span<const int> Members(const FederationRecord& fed) { return std::span(fed.fedRoster).subspan(1, fed.fedSize); }

bool Competes(int fed) { return fed >= 1 && fed != Fed::School && fed != Fed::Hollywood; }

void LeaveRoster(FederationRecord& fed, int character) {
    const auto place = std::find(fed.fedRoster.begin() + 1, fed.fedRoster.end(), character);
    if (place == fed.fedRoster.end()) return;
    // Erasing keeps the order of arrival, on which FindSpareChar relies.
    fed.fedRoster.erase(place);
    fed.fedSize -= 1;
}

void GiveUpTitles(FederationRecord& fed, int character) {
    for (int title = Title::World; title <= Title::TagTwo; ++title)
        if (fed.fedChamp[title] == character) fed.fedChamp[title] = 0;
}

// Cuts his own ties and those of everybody who names him in the same slot. Friends and enemies
// stay across a move.
void PartFromManagersAndPartners(GameState& game, int character) {
    for (int slot : {Relation::Manager, Relation::Partner}) {
        game.characters[character].charRelationship[slot] = 0;
        for (CharacterRecord& other : game.characters)
            if (other.charRelationship[slot] == character) other.charRelationship[slot] = 0;
    }
}

/// A mission belongs to the house that gave it, unless it was to leave the school.
bool TakesMissionAlong(const GameState& game, int newFed) {
    return game.gamMode == Career::Wrestler && game.gamMission == WrestlersMission::LeaveSchool && newFed > Fed::Legends;
}

// The mission is tested before it is cleared, since the test reads it.
void FollowPlayer(GameState& game, int newFed) {
    ResetSchedule(game, game.screen == Screen::News ? game.gamDate + 1 : game.gamDate);
    if (!TakesMissionAlong(game, newFed)) game.gamMission = 0;
    game.fed = newFed;
    GenerateArena(game, newFed);
}

int ScoreOf(const GameState& game, const CharacterRecord& person, int category) {
    constexpr int salary = 9;
    if (category == 0) return StatAverage(game, person.id, 0);
    return category == salary ? person.charSalary : person.charStat[category];
}

template <class Better>
int ExtremeFed(const GameState& game, int limit, Better better) {
    int found = 0, best = limit;
    // Only a strictly better popularity replaces the find, so of equals the lowest number wins.
    // One that merely equals the limit is not found, and 0 means none.
    for (int fed = 1; fed <= game.no_feds; ++fed)
        if (Competes(fed) && better(game.feds[fed].fedPop, best)) best = game.feds[found = fed].fedPop;
    return found;
}

template <class Value>
int SumOver(const GameState& game, int fed, Value value) {
    int sum = 0;
    for (int member : Members(game.feds[fed])) sum += value(game.characters[member]);
    return sum;
}

/// Whoever came last to the fullest federation.
int FindSpareChar(const GameState& game) {
    const FederationRecord* fullest = &game.feds[1];
    for (int fed = 2; fed <= game.no_feds; ++fed)
        if (game.feds[fed].fedSize > fullest->fedSize) fullest = &game.feds[fed];
    const auto members = Members(*fullest);
    // Searches from the latest arrival backward and passes over the player, who is not to be moved
    // by chance.
    const auto spare = std::find_if(members.rbegin(), members.rend(), [&](int member) { return member != game.gamChar; });
    return spare == members.rend() ? 0 : *spare;
}

}  // namespace

void JoinRoster(GameState& game, int character, int fed) {
    FederationRecord& home = game.feds[fed];
    // Drops anything beyond the counted members and creates place 0 in an empty roster: with
    // fedSize 0 the newcomer lands at place 1.
    home.fedRoster.resize(home.fedSize + 1);
    home.fedRoster.push_back(character);
    home.fedSize += 1;
    game.characters[character].charFed = fed;
}

// All refusals come before the first change, so a false result leaves everything as it was. Only
// Legends may be emptied.
bool MoveChar(GameState& game, int character, int newFed) {
    CharacterRecord& person = game.characters[character];
    const int oldFed = person.charFed;
    if (character == 0 || oldFed < 0 || oldFed == newFed) return false;
    FederationRecord& old = game.feds[oldFed];
    if (oldFed != Fed::Legends && old.fedSize <= 1) return false;

    person.charOldFed = oldFed;
    LeaveRoster(old, character);
    JoinRoster(game, character, newFed);
    if (newFed > Fed::Legends) GenerateContract(game, character);
    GiveUpTitles(old, character);
    PartFromManagersAndPartners(game, character);
    if (character == game.gamChar) FollowPlayer(game, newFed);
    if (newFed == Fed::Legends) CallOffMission(game, character);
    // Read after the move. When the player himself goes, this is already his new federation and
    // differs from oldFed, so nobody is removed as an opponent; when a colleague leaves him, that
    // colleague is.
    const int playersFed = game.characters[game.gamChar].charFed;
    if (game.gamActive == Career::Wrestler && oldFed == playersFed && newFed != playersFed) RemoveOpponent(game, character);
    return true;
}

void BuryChar(GameState& game, int character) {
    const int home = game.characters[character].charFed;
    // The replacement has to arrive first, because MoveChar refuses to take the last member away.
    if (home > Fed::Legends && game.feds[home].fedSize == 1) MoveChar(game, FindSpareChar(game), home);
    MoveChar(game, character, Fed::Legends);
}

int FindBooker(const GameState& game, int fed) {
    const int booker = game.feds[fed].fedBooker;
    return game.characters[booker].charFed == fed ? booker : 0;
}

int FindTopFed(const GameState& game) { return ExtremeFed(game, 0, std::greater<int>{}); }
int FindWorstFed(const GameState& game) { return ExtremeFed(game, 100, std::less<int>{}); }

int FindBestChar(const GameState& game, int promotion, int category) {
    int found = 0, best = -1;
    if (category < 0 || category > 9) return 0;
    for (const CharacterRecord& person : game.characters) {
        // Promotion 0 means all that compete. A negative one finds nobody, although people who
        // belong nowhere have a negative charFed.
        const bool member = promotion == 0 ? Competes(person.charFed) : person.charFed == promotion;
        if (!member || promotion < 0 || person.charRole != Role::Wrestler) continue;
        const int score = ScoreOf(game, person, category);
        // Of equal scores the first one met stays.
        if (score > best) best = score, found = person.id;
    }
    return found;
}

// Counts every role and drops the fraction: three members with 200 in all give 66. An empty
// federation gives 0.
int FedAverage(const GameState& game, int fed, int stat) {
    const int size = game.feds[fed].fedSize;
    return size > 0 ? SumOver(game, fed, [=](const CharacterRecord& member) { return member.charStat[stat]; }) / size : 0;
}

// Gives a number of people, not a proportion.
int CountRatio(const GameState& game, int fed, int allegiance) {
    return SumOver(game, fed, [=](const CharacterRecord& member) { return member.charHeel == allegiance && member.charRole != Role::Referee ? 1 : 0; });
}

int CountGender(const GameState& game, int fed, int gender) {
    return SumOver(game, fed, [=](const CharacterRecord& member) { return member.charGender == gender ? 1 : 0; });
}

int CountWages(const GameState& game, int fed) {
    return SumOver(game, fed, [](const CharacterRecord& member) { return member.charSalary; });
}
