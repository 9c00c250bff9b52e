/*
 * Joins and parts pairs of people by writing the slots in each one's charRelationship. The
 * functions that change a pair ask MayChange first and then write both sides; the backstage friend
 * and enemy slots lie two places after the shown ones. In a wrestler's career AlignTies then
 * copies one layer over the other for both people. The Find functions accept a link from either
 * side, because a slot holds one person and a new tie can leave the former one's own link
 * standing.
 */
#include "characters/relationships.h"

#include "core/game_state.h"

namespace {

bool MayChange(const GameState& game, int character, int v) {
    return game.gamMode > Career::None && character > 0 && v > 0 && character != v;
}

// Empties the slot only if it holds v, so a tie to somebody else survives.
void Cut(GameState& game, int character, int slot, int v) {
    int& link = game.characters[character].charRelationship[slot];
    if (link == v) link = 0;
}

// Whoever was in the slot is replaced, and v leaves the opposite slot, so he is not friend and
// enemy in the same layer.
void Tie(GameState& game, int character, int v, int slot, int opposite) {
    game.characters[character].charRelationship[slot] = v;
    Cut(game, character, opposite, v);
}

void AlignTies(GameState& game, int character, int v, int real) {
    if (game.gamMode != Career::Wrestler) return;
    ConsistentRelationships(game, character, real);
    ConsistentRelationships(game, v, real);
}

/// Whichever of two slots is empty takes the other's.
void FillGap(int& shown, int& real) {
    // Two filled slots that differ stay as they are.
    if (shown > 0 && real == 0) real = shown;
    if (real > 0 && shown == 0) shown = real;
}

bool Links(const GameState& game, int from, int to, int first, int last) {
    for (int slot = first; slot <= last; ++slot)
        if (game.characters[from].charRelationship[slot] == to) return true;
    return false;
}

bool LinksEitherWay(const GameState& game, int character, int v, int first, int last) {
    return character > 0 && v > 0 && (Links(game, character, v, first, last) || Links(game, v, character, first, last));
}

}  // namespace

void ResetRelationship(GameState& game, int character, int v) {
    if (!MayChange(game, character, v)) return;
    for (int slot = Relation::Manager; slot <= Relation::RealEnemy; ++slot) {
        Cut(game, character, slot, v);
        Cut(game, v, slot, character);
    }
}

void FormTeam(GameState& game, int character, int v) {
    if (!MayChange(game, character, v)) return;
    // Must come first: it ends any feud between the two, shown or real, and would otherwise wipe
    // out the new partnership.
    ResetRelationship(game, character, v);
    for (const auto& [one, other] : {std::pair{character, v}, {v, character}}) {
        auto& ties = game.characters[one].charRelationship;
        ties[Relation::Partner] = other;
        // A friend from outside the team keeps his place.
        if (ties[Relation::Friend] == 0) ties[Relation::Friend] = other;
    }
}

void BecomeFriends(GameState& game, int character, int v, int real) {
    if (!MayChange(game, character, v)) return;
    // With real 1 this is Friend + 2, the backstage slot; the hostile slot of the same layer
    // follows directly.
    const int friendly = Relation::Friend + 2 * real;
    Tie(game, character, v, friendly, friendly + 1);
    Tie(game, v, character, friendly, friendly + 1);
    AlignTies(game, character, v, real);
}

void BecomeEnemies(GameState& game, int character, int v, int real) {
    if (!MayChange(game, character, v)) return;
    const int hostile = Relation::Enemy + 2 * real;
    Tie(game, character, v, hostile, hostile - 1);
    Tie(game, v, character, hostile, hostile - 1);
    if (real == 0)  // a feud before the audience ends what they did together
        for (int slot : {Relation::Manager, Relation::Partner}) {
            Cut(game, character, slot, v);
            Cut(game, v, slot, character);
        }
    AlignTies(game, character, v, real);
}

void ConsistentRelationships(GameState& game, int character, int real) {
    auto& ties = game.characters[character].charRelationship;
    for (int shown : {int(Relation::Friend), int(Relation::Enemy)}) {
        int &storyline = ties[shown], &backstage = ties[shown + 2];
        // An empty slot is copied too, so a tie missing from the leading layer vanishes from the
        // other.
        if (real == 0) backstage = storyline;
        else if (real > 0) storyline = backstage;
        else FillGap(storyline, backstage);
    }
}

bool FindFriendship(const GameState& game, int character, int v, int real) {
    // Before the audience a manager or partner counts as a friend; backstage only the real friend
    // slot does.
    return real > 0 ? LinksEitherWay(game, character, v, Relation::RealFriend, Relation::RealFriend)
                    : LinksEitherWay(game, character, v, Relation::Manager, Relation::Friend);
}

bool FindRivalry(const GameState& game, int character, int v, int real) {
    const int hostile = real > 0 ? Relation::RealEnemy : Relation::Enemy;
    return LinksEitherWay(game, character, v, hostile, hostile);
}

// Clears this person's side only; the other's record is not touched.
void PartFromOtherHouses(const GameState& game, CharacterRecord& person) {
    for (int slot : {Relation::Manager, Relation::Partner}) {
        int& tie = person.charRelationship[slot];
        if (tie > 0 && game.characters[tie].charFed != person.charFed) tie = 0;
    }
}
