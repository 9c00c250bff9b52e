/*
 * Prices the signed terms and passes them to the judge who answers for the other side. AddUp
 * stores what the contract pays and the most it is worth; it has to run first, since both judges
 * read negPayment and negMax from the shared state.
 */
#include "contracts/contract_verdict.h"

#include "career/career.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"
#include "core/trace.h"
#include "meetings/meeting_topics.h"

namespace {

/// What his old house gets for him is not his.
void AddUp(GameState& game, int character) {
    const auto& clause = game.negClause;
    game.negContractWorth = ContractFilter(game.negWorth, game.negContract);
    game.negClauseWorth = ClauseFilter(game, character, game.negContractWorth, clause[1], clause[2], clause[3], game.fed);
    // 500 a week for 24 weeks and 4000 at once, of which 1000 is buy-out, count as 15000 when the
    // player books.
    game.negPayment = game.negSalary * game.negContract + game.negPayOff - (Books(game) ? game.negBuyOut : 0);
    game.negMax = game.negClauseWorth * game.negContract;
    Trace(game, "negWorth=" + std::to_string(game.negWorth) + " Contract Worth=" + std::to_string(game.negContractWorth) +
                    " Clause Worth=" + std::to_string(game.negClauseWorth));
}

}  // namespace

bool IsApproach(const GameState& game) { return Books(game) && (game.negTopic == ContractTopic::Approach || game.negTopic == ContractTopic::ApproachThroughFriend); }

void GetContractVerdict(GameState& game, int character) {
    game.negVerdict = Verdict::Yes;
    AddUp(game, character);
    game.negVerdict = Books(game) ? JudgeAsWrestler(game) : JudgeAsHouse(game);
}
