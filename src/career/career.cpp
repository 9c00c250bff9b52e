/*
 * Tells from gamMode what is being played; an exhibition also needs gamCard at 0, so a card
 * without a career is none.
 */
#include "career/career.h"

#include "core/game_state.h"

bool Wrestles(const GameState& game) { return game.gamMode == Career::Wrestler; }
bool Books(const GameState& game) { return game.gamMode == Career::Booker; }
bool IsExhibition(const GameState& game) { return game.gamMode == Career::None && game.gamCard == 0; }
int PlayersHouse(const GameState& game) { return game.characters[game.gamChar].House(); }
