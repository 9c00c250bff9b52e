/*
 * Draws whether the player's coming date gets a certain opponent or a boast. RiskGloat reads the
 * opponent already entered for gamNextDate, so a rematch must be booked before it can count.
 */
#include "promos/rematches.h"

#include "career/booking/booking.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/speech_ids.h"

void RiskMatch(GameState& game, int character, int opponent, int date, int risk) {
    const bool canMeet = character > 0 && opponent > 0 && character != opponent && game.characters[character].charFed == game.characters[opponent].charFed;
    if (game.gamMode != Career::Wrestler || !canMeet || date <= 0 || Rnd(game, 0, risk) != 0) return;
    if (character != game.gamChar && opponent != game.gamChar) return;
    BookOpponent(game, date, character == game.gamChar ? opponent : character);
    BookDate(game, date);
}

void RiskGloat(GameState& game, int opponent, bool byPlayer) {
    const int date = game.gamNextDate;
    if (date <= 0 || opponent <= 0 || game.gamOpponent[date] != opponent) return;
    // A draw of 0 means yes. A player with charHeel 1 draws from 0 to 1, as the opponent does;
    // with 0 he draws from 0 to 2.
    const int risk = byPlayer ? 2 - game.characters[game.gamChar].charHeel : 1;
    if (Rnd(game, 0, risk) != 0) return;
    game.gamPromo[date] = Rnd(game, SpeechId::CentreOfAttention, SpeechId::SetupAllAlong);
    game.gamPromoPerspective[date] = byPlayer ? 1 : -1;
}
