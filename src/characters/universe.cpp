/*
 * Fills a world with made-up people and gives each house its staff, booker, teams and champions. A
 * negative charOldFed marks those whom the game made up, and the steps in SettleHouses use it to
 * leave given people in their roles. Each step builds on the one before: hiring takes wrestlers
 * out of the ring, the booker comes from the managers, teams form among those who still wrestle,
 * and titles depend on who has a partner. GenerateUniverse removes the mark at the end, when worth
 * and contracts are set.
 */
#include "characters/universe.h"

#include <algorithm>
#include <functional>
#include <vector>

#include "characters/generation.h"
#include "characters/names.h"
#include "characters/transfers.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"

namespace {

constexpr int wantedOfEach = 2, wantedTeams = 4;  // managers, referees; the teams are those of a house with tag titles

using People = std::vector<CharacterRecord*>;

bool HasTitles(int fed) { return fed != Fed::School && fed != Fed::Hollywood; }
bool HasTagTitles(int fed) { return HasTitles(fed) && fed != Fed::IronWill; }

/// Whom the game made up has worked nowhere yet.
void MarkAsNew(CharacterRecord& person) { person.charOldFed = -1; }
bool IsNew(const CharacterRecord& person) { return person.charOldFed < 0; }

bool WorksIn(const GameState& game, int character, int fed) { return character > 0 && game.characters[character].charFed == fed; }
bool WrestlesIn(const GameState& game, int character, int fed) { return WorksIn(game, character, fed) && game.characters[character].charRole == Role::Wrestler; }

// Goes by charFed, not by the roster, and in the order of game.characters. The pointers lead into
// that container, and the list does not follow later changes of role.
People MembersOf(GameState& game, int fed, int role) {
    People members;
    for (CharacterRecord& person : game.characters)
        if (person.charFed == fed && person.charRole == role) members.push_back(&person);
    return members;
}

void MakeUp(GameState& game, CharacterRecord& person) {
    GenerateCharacter(game, person.id);
    MarkAsNew(person);
    GiveOwnName(game, person.id);
}

/// People who belong nowhere are dealt out, one role after the other, so that each house gets its share of all.
void DealOut(GameState& game) {
    int dealt = 0;
    // The count runs on from role to role. With three houses and four managers these go to 1, 2, 3
    // and 1, and the first referee goes to 2, so the extra people do not pile up in the first
    // house.
    for (int role : {int(Role::Manager), int(Role::Referee), int(Role::Wrestler)})
        for (const CharacterRecord& person : game.characters)
            if (person.charRole == role) JoinRoster(game, person.id, 1 + dealt++ % game.no_feds);
}

/// The oldest of those whom the game made up leave the ring and look after the others.
void Hire(GameState& game, int fed, int role) {
    People wrestlers = MembersOf(game, fed, Role::Wrestler);
    // Given people are never made managers or referees here, even if places stay open.
    std::erase_if(wrestlers, [](const CharacterRecord* person) { return !IsNew(*person); });
    std::ranges::stable_sort(wrestlers, std::greater<int>(), &CharacterRecord::charAge);
    std::size_t next = 0;
    // Whoever already has the role counts: with one manager there, only one wrestler changes over.
    // It ends early when no new wrestlers are left.
    for (std::size_t there = MembersOf(game, fed, role).size(); there < wantedOfEach && next < wrestlers.size(); ++there) wrestlers[next++]->charRole = role;
}

void ChooseBooker(GameState& game, FederationRecord& fed) {
    const int booker = fed.fedBooker;
    // A given person may be booker in any role; one whom the game made up must be a manager.
    const bool suits = WorksIn(game, booker, fed.id) && (game.characters[booker].charRole == Role::Manager || !IsNew(game.characters[booker]));
    const People managers = MembersOf(game, fed.id, Role::Manager);
    if (!suits && !managers.empty()) fed.fedBooker = fed.fedOwner = managers.front()->id;
}

/// The women first, then the men, the most popular of each in front.
People Ranking(GameState& game, int fed) {
    People wrestlers = MembersOf(game, fed, Role::Wrestler);
    std::ranges::stable_sort(wrestlers, [](const CharacterRecord* one, const CharacterRecord* other) {
        // Comparing pairs settles gender first and popularity only within it. The sort is stable,
        // so equals keep their order.
        return std::pair(one->charGender, one->charStat[Stat::Popularity]) > std::pair(other->charGender, other->charStat[Stat::Popularity]);
    });
    return wrestlers;
}

// A partner who has left the house or no longer wrestles does not count, so FormTeams may replace
// him.
bool HasPartner(const GameState& game, const CharacterRecord& person) { return WrestlesIn(game, person.charRelationship[Relation::Partner], person.charFed); }

/// Neighbours in popularity who stand on the same side; women also across it, since they are few.
void FormTeams(GameState& game, int fed) {
    const People wrestlers = Ranking(game, fed);
    // Both halves of a team are counted, hence the division.
    int teams = static_cast<int>(std::ranges::count_if(wrestlers, [&](const CharacterRecord* person) { return HasPartner(game, *person); })) / 2;
    for (std::size_t one = 0; one < wrestlers.size(); ++one)
        for (std::size_t two = one + 1; two < wrestlers.size(); ++two) {
            CharacterRecord &first = *wrestlers[one], &second = *wrestlers[two];
            const bool women = first.charGender == Gender::Female;
            // Ends the search for this person, also right after a team was formed, since he then
            // has a partner. Women's teams come first and count toward the four: after three of
            // them only one team of men is added.
            if (HasPartner(game, first) || (!women && teams >= wantedTeams)) break;
            // Skips only this candidate; the next in popularity is tried.
            if (HasPartner(game, second) || first.charGender != second.charGender || (!women && first.charHeel != second.charHeel)) continue;
            first.charRelationship[Relation::Partner] = second.id;
            second.charRelationship[Relation::Partner] = first.id;
            teams += 1;
        }
}

bool IsChampion(const FederationRecord& fed, int character) { return std::ranges::find(fed.fedChamp.values, character) != std::end(fed.fedChamp.values); }

/// Titles whose holder does not wrestle here go to the most popular who hold none; the tag titles to a team.
void CrownChampions(GameState& game, FederationRecord& fed) {
    People wrestlers = MembersOf(game, fed.id, Role::Wrestler);
    std::ranges::stable_sort(wrestlers, std::greater<int>(), [](const CharacterRecord* person) { return person->charStat[Stat::Popularity]; });
    const auto best = [&](bool inTeam) {
        const auto found = std::ranges::find_if(wrestlers, [&](const CharacterRecord* person) {
            // A team qualifies only if neither half holds a title, and whoever has a partner here
            // is passed over for the single titles.
            return !IsChampion(fed, person->id) && HasPartner(game, *person) == inTeam && !(inTeam && IsChampion(fed, person->charRelationship[Relation::Partner]));
        });
        return found == wrestlers.end() ? 0 : (*found)->id;
    };
    for (int title : {int(Title::World), int(Title::Inter), int(Title::Cup)})
        if (!WrestlesIn(game, fed.fedChamp[title], fed.id)) fed.fedChamp[title] = best(false);
    const int holder = fed.fedChamp[Title::TagOne];
    // Both holders must still be a team: the first wrestles here and his partner is the one named
    // as the second.
    const bool isTeam = WrestlesIn(game, holder, fed.id) && HasPartner(game, game.characters[holder]) && game.characters[holder].charRelationship[Relation::Partner] == fed.fedChamp[Title::TagTwo];
    if (!HasTagTitles(fed.id) || isTeam) return;
    // Cleared before the search, because a remaining half of the old team would count as a
    // champion and could not win with a new partner.
    fed.fedChamp[Title::TagOne] = fed.fedChamp[Title::TagTwo] = 0;
    if (const int champion = best(true)) {
        fed.fedChamp[Title::TagOne] = champion;
        fed.fedChamp[Title::TagTwo] = game.characters[champion].charRelationship[Relation::Partner];
    }
}

}  // namespace

// Makes people from number first up to the end. Meanwhile no_chars counts only those before them,
// and the full number is restored at the end. Their charFed of -1 means that they belong nowhere
// yet.
void MakeUpPeople(GameState& game, int first) {
    const int everybody = game.no_chars;
    game.no_chars = first - 1;
    for (int id = first; id <= everybody; ++id) {
        game.characters[id].charFed = -1;
        MakeUp(game, game.characters[id]);
    }
    game.no_chars = everybody;
}

void SettleHouses(GameState& game) {
    // True only if nobody at all has a house; a single person with one is enough to keep the
    // others from being dealt out.
    const bool homeless = std::ranges::none_of(game.characters, [](const CharacterRecord& person) { return person.charFed >= 0; });
    if (homeless) DealOut(game);
    // A world in which everybody is given and housed keeps its bookers, teams and champions
    // untouched.
    if (!homeless && std::ranges::none_of(game.characters, IsNew)) return;
    for (FederationRecord& fed : game.feds) {
        for (int role : {int(Role::Manager), int(Role::Referee)}) Hire(game, fed.id, role);
        ChooseBooker(game, fed);
        if (HasTagTitles(fed.id)) FormTeams(game, fed.id);
        if (HasTitles(fed.id)) CrownChampions(game, fed);
    }
}

void GenerateUniverse(GameState& game) {
    for (CharacterRecord& person : game.characters) MakeUp(game, person);
    for (FederationRecord& fed : game.feds) fed.fedChamp = {};
    SettleHouses(game);
    for (CharacterRecord& person : game.characters) {  // office and titles have their price
        // Has to wait until the houses are settled: it removes the mark of the new, without which
        // Hire would find nobody to take.
        person.charOldFed = person.charFed;
        person.charWorth = CalculateWorth(game, person.id);
        if (person.charFed > Fed::Legends) GenerateContract(game, person.id);
    }
}
