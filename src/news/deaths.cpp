/*
 * Buries a character, sets his new health to 0, notes him as eFatality and removes him as
 * opponent.
 */
#include "news/deaths.h"

#include "career/records.h"
#include "characters/transfers.h"
#include "core/game_state.h"

void Mourn(GameState& game, int character) {
    BuryChar(game, character);
    game.characters[character].charNewHealth = 0;
    game.eFatality = character;
    RemoveOpponent(game, character);
}
