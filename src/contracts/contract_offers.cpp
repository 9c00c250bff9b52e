#include "contracts/contract_offers.h"

#include "core/game_state.h"
#include "meetings/meetings.h"

/// Until houses make offers, the week's talks go on at once.
void FindContractOffers(GameState& game) {
    game.gamMeetings += 1;
    FindMeetings(game);
}
