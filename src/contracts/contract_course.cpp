#include "contracts/contract_course.h"

#include "career/career.h"
#include "contracts/opening_terms.h"
#include "core/game_state.h"
#include "meetings/meeting_cast.h"
#include "meetings/meeting_topics.h"
#include "promos/choices.h"

namespace {

/// A manager has a word with his man before he sees the form, unless he is the one who offers it.
bool HasAdvice(const GameState& game) {
    return !Books(game) && game.negTopic != ContractTopic::ManagersAdvice && BringsManager(game);
}

void AskManager(GameState& game) {
    game.negReason = game.negTopic;
    game.negTopic = game.matchPromo = ContractTopic::ManagersAdvice;
    NextStage(game, TalkStage::Speech);
}

/// After the advice the talk is about what it was about.
void OpenForm(GameState& game) {
    if (HasAdvice(game)) return AskManager(game);
    if (!Books(game) && game.negTopic == ContractTopic::ManagersAdvice) game.negTopic = game.matchPromo = game.negReason;
    NextStage(game, TalkStage::ContractForm);
}

}  // namespace

void GoOnWithContract(GameState& game) {
    const bool agreed = game.negVerdict <= 0;
    switch (game.negStage) {
        case TalkStage::Speech: return OpenForm(game);
        case TalkStage::Reply: return agreed ? NextStage(game, TalkStage::Signing) : PushLuck(game, 1);
        default: game.go = agreed ? Deal::Made : Deal::None;
    }
}
