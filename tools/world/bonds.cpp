/*
 * Fills empty relationship slots with enemies, friends and managers, house by house, and then
 * carries some of them over into the private slots. Each house is ranked by popularity once, and
 * the later steps work on pointers into game.characters, so what one step writes the next one
 * sees. Slots that are already filled stay as they are. TellTruth has to come last, since it reads
 * the friends and enemies made before it.
 */
#include "bonds.h"

#include <algorithm>
#include <functional>
#include <vector>

#include "core/game_state.h"

namespace {

using People = std::vector<CharacterRecord*>;

/// The wrestlers of a house, the most popular first.
People WrestlersOf(GameState& game, int fed) {
    People wrestlers;
    for (CharacterRecord& person : game.characters)
        if (person.charFed == fed && person.charRole == Role::Wrestler) wrestlers.push_back(&person);
    // The sort is stable, so people of equal popularity keep their order in game.characters and
    // the pairing does not depend on the sort's whims.
    std::ranges::stable_sort(wrestlers, std::greater<int>(), [](const CharacterRecord* person) { return person->charStat[Stat::Popularity]; });
    return wrestlers;
}

// Looks at all stored ties whatever their kind, which keeps enemies made in the first pass from
// becoming friends in the second.
bool Knows(const CharacterRecord& person, int other) { return std::ranges::find(person.charRelationship.values, other) != std::end(person.charRelationship.values); }

/// Pairs neighbours in popularity who suit each other and still have that place free.
void PairUp(const People& people, int slot, auto suits, Random& chance) {
    for (std::size_t one = 0; one < people.size(); ++one) {
        // A draw is spent only on someone whose place is free, so swapping the two tests would
        // shift all later draws.
        if (people[one]->charRelationship[slot] > 0 || chance.OneIn(3)) continue;
        for (std::size_t other = one + 1; other < people.size(); ++other) {
            CharacterRecord &first = *people[one], &second = *people[other];
            if (second.charRelationship[slot] > 0 || Knows(first, second.id) || Knows(second, first.id) || !suits(first, second)) continue;
            first.charRelationship[slot] = second.id;
            // Both sides are written at once; when the outer loop reaches the second person, the
            // filled slot makes it pass on.
            second.charRelationship[slot] = first.id;
            break;
        }
    }
}

/// A manager without clients takes two from the middle of the house.
void FindClients(GameState& game, const People& wrestlers, const CharacterRecord& manager) {
    // One client anywhere in the game is enough, even in another house.
    if (std::ranges::any_of(game.characters, [&](const CharacterRecord& person) { return person.charRelationship[Relation::Manager] == manager.id; })) return;
    int wanted = 2;
    // Nine wrestlers start at place 3, two at place 0. Fewer than two clients may be found if the
    // list runs out.
    for (std::size_t place = wrestlers.size() / 3; place < wrestlers.size() && wanted > 0; ++place) {
        CharacterRecord& person = *wrestlers[place];
        if (person.charHeel != manager.charHeel || person.charRelationship[Relation::Manager] > 0) continue;
        person.charRelationship[Relation::Manager] = manager.id;
        wanted -= 1;
    }
}

/// Behind the curtain, friends are friends, and half of the feuds are meant.
void TellTruth(GameState& game, Random& chance) {
    for (CharacterRecord& person : game.characters) {
        auto& ties = person.charRelationship;
        if (ties[Relation::RealFriend] == 0) ties[Relation::RealFriend] = ties[Relation::Friend];
        const int enemy = ties[Relation::Enemy];
        // Asking for the higher number settles a mutual feud once, at its lower side, and also
        // leaves out 0, which means no enemy.
        if (enemy > person.id && ties[Relation::RealEnemy] == 0 && game.characters[enemy].charRelationship[Relation::RealEnemy] == 0 && chance.OneIn(2)) {
            ties[Relation::RealEnemy] = enemy;
            game.characters[enemy].charRelationship[Relation::RealEnemy] = person.id;
        }
    }
}

}  // namespace

void FindBonds(GameState& game) {
    // The fixed seed gives the same bonds for the same cast.
    Random chance(350);
    for (int fed = 1; fed <= game.no_feds; ++fed) {
        const People wrestlers = WrestlersOf(game, fed);
        PairUp(wrestlers, Relation::Enemy, [](const auto& one, const auto& other) { return one.charHeel != other.charHeel && one.charGender == other.charGender; }, chance);
        PairUp(wrestlers, Relation::Friend, [](const auto& one, const auto& other) { return one.charHeel == other.charHeel; }, chance);
        for (const CharacterRecord& manager : game.characters)
            if (manager.charFed == fed && manager.charRole == Role::Manager && manager.id != game.feds[fed].fedBooker) FindClients(game, wrestlers, manager);
    }
    TellTruth(game, chance);
}
