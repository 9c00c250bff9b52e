/*
 * Moves a person's shown values towards their new ones a step per call, with eStatFoc as the place
 * in the list and eStatChange as the pause after a movement. StartCarryingOver must come first,
 * then CarryOver is called until IsCarriedOver. A movement sets the entry to held, and the next
 * value has its turn once that entry is 0 again.
 */
#include "news/carrying_over.h"

#include "characters/stats.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

constexpr int contract = 0, done = Stat::Happiness + 1, held = 5;

/// One step of a shown value; true when it moved.
bool Pursue(int& live, int target, int transition, int least) {
    if (live == target) return false;
    live = PursueInt(live, target, transition, least);
    return true;
}

bool PursueHealth(CharacterRecord& person) {
    int whole = Whole(person.charHealth);
    if (!Pursue(whole, Whole(person.charNewHealth), 20, 1)) return false;
    person.charHealth = whole;
    return true;
}

void CarryContract(GameState& game, CharacterRecord& person) {
    // The three are worked out before they are combined, since a chain of || would leave salary
    // and weeks waiting while health still moves.
    const bool health = PursueHealth(person), salary = Pursue(person.charSalary, person.charNewSalary, 5, 10);
    const bool weeks = Pursue(person.charContract, person.charNewContract, 10, 1);
    if (health || salary || weeks) game.eStatChange[contract] = held;
    if (game.eStatChange[contract] == 0) game.eStatFoc += 1;
}

}  // namespace

void StartCarryingOver(GameState& game) {
    game.eStatFoc = contract;
    game.eStatChange = {};
}

void CarryOver(GameState& game, int character) {
    if (character <= 0) game.eStatFoc = done;  // a story about nobody changes nobody
    CharacterRecord& person = game.characters[character];
    if (game.eStatFoc == contract) CarryContract(game, person);
    // Stats that already match are passed over within the same call.
    while (game.eStatFoc > contract && game.eStatFoc < done) {
        const int stat = game.eStatFoc;
        if (Pursue(person.charStat[stat], person.charNewStat[stat], 10, 1)) game.eStatChange[stat] = held;
        if (game.eStatChange[stat] > 0) return;
        game.eStatFoc += 1;
    }
}

bool IsCarriedOver(const GameState& game) { return game.eStatFoc >= done; }
bool HasJustChanged(const GameState& game) { return !IsCarriedOver(game) && game.eStatChange[game.eStatFoc] == held; }
