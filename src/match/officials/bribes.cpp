#include "match/officials/bribes.h"

#include "core/game_state.h"

bool IsBought(const GameState& game, const PlayerRecord& body) {
    constexpr int bribeOpponent = 239;
    const int tonight = game.gamDate;
    return game.gamMode == Career::Wrestler && game.matchState > 0 && game.gamPromo[tonight] == bribeOpponent && game.gamPromoVariable[tonight] > 0 &&
           body.pChar == game.gamOpponent[tonight];
}
