/*
 * Keeps the flags that say whether a contact can still hurt, 1 for armed and 0 for spent, in lists
 * one longer than the count because slots start at 1.
 */
#include "arena/stings.h"

#include "core/game_state.h"

void ResetItemStings(const GameState& game, PlayerRecord& body) {
    body.pSting = 1;
    body.pItemSting.assign(game.items.Count() + 1, 1);
    body.pWeapSting.assign(game.weapons.Count() + 1, 1);
    if (game.arenaCage > 0) body.pCageSting = {{0, 1, 1, 1, 1}};
    if (game.arenaRopes == Ropes::BarbedWire) body.pRopeSting = {{0, 1, 1, 1, 1}};
}

void ResetStings(const GameState& game, PlayerRecord& body) {
    ResetItemStings(game, body);
    body.pMultiSting.assign(game.players.Count() + 1, 1);
}

// A number past the end of the list counts as spent.
bool CanSting(const std::vector<int>& stings, int id) { return id < static_cast<int>(stings.size()) && stings[id] > 0; }

void SetSting(std::vector<int>& stings, int id, int sting) {
    if (id < static_cast<int>(stings.size())) stings[id] = sting;
}
