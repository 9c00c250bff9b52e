#include "haggling.h"

#include <algorithm>

#include "career/career.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/choices.h"

namespace {

/// His own house keeps him; another one has to pay better, unless he still goes to school.
bool IsGoodForMe(const GameState& game) {
    const CharacterRecord& player = game.characters[game.gamChar];
    const int pay = game.negSalary + game.negPayOff / std::max(game.negContract, 1);
    return player.charFed == game.fed || player.charFed == Fed::School || pay > player.charSalary;
}

/// What he names by name he gets.
void GrantClause(GameState& game) {
    constexpr int firstWish = 31, lastWish = 36;  // three that he wants, three that he deserves
    if (game.negVerdict >= firstWish && game.negVerdict <= lastWish) game.negClause[(game.negVerdict - firstWish) % 3 + 1] = 1;
}

bool NeedsPeople(const GameState& game) {
    constexpr int enough = 30;
    const bool isMine = game.characters[game.negChar].charFed == game.fed;
    return isMine || game.feds[game.fed].fedSize < enough;
}

}  // namespace

bool Haggler::TakesUpPen(GameState& game) {
    if (game.negStage == TalkStage::Signing) return true;
    if (!Books(game)) return IsGoodForMe(game);
    constexpr int patience = 6;
    refusals = game.negVerdict > 0 ? refusals + 1 : 0;
    GrantClause(game);
    const auto& clause = game.negClause;
    const int worth = ContractFilter(CalculateWorth(game, game.negChar), game.negContract);
    const int fair = ClauseFilter(game, game.negChar, worth, clause[1], clause[2], clause[3], game.fed);
    game.negSalary = Whole(RoundOff(fair * (0.65 + 0.12 * refusals), 100));
    game.negChanged = 1;
    return refusals < patience && NeedsPeople(game) && game.gamBank > game.negPayOff + 10 * game.negSalary;
}
