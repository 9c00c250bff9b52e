/*
 * Moves career characters between hero and villain and gives them eyes to match. The second
 * function uses the first to part two who stand on the same side, and turns just one of them.
 */
#include "promos/turns.h"

#include "core/game_state.h"
#include "core/helpers.h"

void SwitchAllegiance(GameState& game, int character, int newAllegiance) {
    if (game.gamMode == Career::None || character <= 0 || newAllegiance > Alignment::Heel) return;
    CharacterRecord& person = game.characters[character];
    const bool turnsHeel = newAllegiance < 0 ? person.charHeel == Alignment::Face : newAllegiance == Alignment::Heel;
    person.charHeel = turnsHeel ? Alignment::Heel : Alignment::Face;
    person.charEyes = turnsHeel ? int(Demeanour::Angry) : Rnd(game, Demeanour::Neutral, Demeanour::Docile);
}

// The order of the arguments decides who turns: of two villains the second becomes a hero, of two
// heroes the first becomes a villain. The player's own wrestler is spared only as the first.
void RiskTurn(GameState& game, int character, int other) {
    const bool isPlayer = game.gamMode == Career::Wrestler && character == game.gamChar;
    if (character <= 0 || other <= 0 || character == other || isPlayer) return;
    const int side = game.characters[character].charHeel;
    if (side != game.characters[other].charHeel) return;
    if (side == Alignment::Heel) SwitchAllegiance(game, other, Alignment::Face);
    else SwitchAllegiance(game, character, Alignment::Heel);
}
