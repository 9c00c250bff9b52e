/*
 * Turns the numbers that a record keeps for its moves into move ids, and puts a running move into
 * a slot that needs one. RemapMoves translates the grapples first and then, for older records,
 * reorders their slots. A valid id passes through unchanged, so translating again does no harm,
 * but reordering twice would scramble the slots: ask for it once per record.
 */
#include "characters/move_layout.h"

#include "characters/character_record.h"
#include "characters/move_pools.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/move_ids.h"
#include "moves/move_names.h"

namespace {

/// The numbers that name moves of a kind. One below `places` is a place in the kind's pool, counted from `firstPlace`.
struct Kind { int places, firstPlace, firstId, lastId; };
constexpr Kind grapples{200, 0, 200, 399}, groundMoves{200, 0, 400, 499}, strikes{1000, 1, 1000, 1399};

int EntryOf(std::span<const int> pool, int place) {
    const bool inside = place >= 0 && place < static_cast<int>(pool.size());
    return pool[inside ? place : 0];
}

/// A number that no move of the kind has becomes the pool's first.
int IdOf(std::span<const int> pool, int value, const Kind& kind) {
    // Strikes count from 1: a stored 3 is index 2, while 0 gives index -1 and so the first entry.
    if (value < kind.places) return EntryOf(pool, std::max(value, 0) - kind.firstPlace);
    // An id only has to name a move within the kind's range; it need not stand in this pool.
    return value < kind.firstId || value > kind.lastId || MoveName(value).empty() ? pool.front() : value;
}

/// Where each slot's move stood in the older order; 0 stays.
constexpr int olderSlot[] = {0, 2, 3, 1, 4, 16, 6, 8, 5, 10, 12, 9, 11, 0, 0, 0, 0};

int SlowRunnersMove(GameState& game) {
    constexpr int moves[] = {Anim::SkullCrusher, Anim::Spear, Anim::Spear, Anim::PellgravePress, Anim::PellgravePress, Anim::Spinebuster, Anim::FlyingCrossbody};
    return moves[Rnd(game, 0, 6)];
}

}  // namespace

bool HasOlderSlots(const CharacterRecord& person) { return person.charMove[MoveSlot::Whip] == Anim::IrishWhip || person.charMove[MoveSlot::Whip] == 0; }

void RemapMoves(CharacterRecord& person, bool olderSlots) {
    for (int slot = 1; slot <= 16; ++slot) person.charMove[slot] = IdOf(LibMove(), person.charMove[slot], grapples);
    if (olderSlots) {
        // The copy is needed because slots are overwritten in turn: slot 3 takes the old slot 1,
        // which by then holds the old slot 2.
        const auto before = person.charMove;
        for (int slot = 1; slot <= 16; ++slot)
            if (olderSlot[slot] > 0) person.charMove[slot] = before[olderSlot[slot]];
    }
    for (int end : {1, 2})
        for (int slot = 1; slot <= 4; ++slot)
            person.charGroundMove[end][slot] = IdOf(LibGroundMove(end), person.charGroundMove[end][slot], groundMoves);
    for (int slot = 0; slot <= 5; ++slot) person.charAttack[slot] = IdOf(LibAttack(slot), person.charAttack[slot], strikes);
    for (int slot = 1; slot <= 5; ++slot) person.charCrush[slot] = IdOf(LibCrush(slot), person.charCrush[slot], strikes);
}

void InsertRunningMove(GameState& game, CharacterRecord& person, int slot) {
    if (FindInArray(LibRunMove(), person.charMove[slot])) return;
    person.charMove[slot] = RndArray(game, LibRunMove(), 0);
    // Up to 70 agility a second draw replaces the first, from a list in which Spear and
    // PellgravePress have two chances in seven each.
    if (person.charStat[Stat::Agility] <= 70) person.charMove[slot] = SlowRunnersMove(game);
}
