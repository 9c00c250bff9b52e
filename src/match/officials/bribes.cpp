/*
 * Matches a body against the bribe promo and the opponent booked for tonight, in a wrestler's
 * career while matchState is above 0.
 */
#include "match/officials/bribes.h"

#include "core/game_state.h"
#include "promos/speech_ids.h"

bool IsBought(const GameState& game, const PlayerRecord& body) {
    const int tonight = game.gamDate;
    return game.gamMode == Career::Wrestler && game.matchState > 0 && game.gamPromo[tonight] == SpeechId::BribeOpponent && game.gamPromoVariable[tonight] > 0 &&
           body.pChar == game.gamOpponent[tonight];
}
