#include "contracts/contract_screen.h"

#include "adverts/occasions.h"
#include "career/career.h"
#include "contracts/contract_deal.h"
#include "contracts/contract_form.h"
#include "contracts/contract_verdict.h"
#include "contracts/opening_terms.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "meetings/meeting_scene.h"
#include "promos/choices.h"
#include "ui/controls/controllers.h"
#include "ui/navigation.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

bool ShowsForm(const GameState& game) { return game.negStage == TalkStage::ContractForm || game.negStage == TalkStage::Signing; }

/// As long as nothing is signed he may get up and go, but not by the press that turned the last page.
void MayWalkOut(GameState& game) {
    if (!ShowsForm(game)) {
        game.menuArrow[0]->alpha = std::max(game.menuArrow[0]->alpha - 0.1, 0.0);
        return;
    }
    if (!HasReadForm(game) || game.negSignTim > 0 || !GoesBack(game)) return;
    ForgetPresses(game);
    game.menuArrow[0]->alpha = 0;
    NextStage(game, TalkStage::ClosingWords);
    game.negVerdict = Verdict::WalkedOut;
}

/// Somebody whom the booker has asked in this week already hears how he begins, and stops him.
void CutShort(GameState& game) {
    constexpr int enoughForToday = 1;
    const bool again = Books(game) && game.characters[game.negChar].gamNegotiated > 0;
    if (!again || game.negStage != TalkStage::Speech || game.promoPage == 1 || game.promoTim < 0) return;
    NextStage(game, TalkStage::Reply);
    game.negVerdict = enoughForToday;
}

}  // namespace

void SetUpNegotiations(GameState& game) {
    StartScreen(game);
    ContractContext(game);
    PrepareMeeting(game);
    PrepareContract(game);
    ShowBackArrow(game);
    game.menuArrow[0]->alpha = 0;
    LayOutForm(game);
    AdvertiseInTalk(game);
}

void ContractScreen(GameState& game) {
    ResetText(game);
    QuietMusic(game);
    NavigateMenu(game);
    MayWalkOut(game);
    RunForm(game);
    CutShort(game);
    RunMeeting(game);
    if (game.go == 0) return;
    CloseDeal(game);
    if (game.screen < Screen::Match) ChangeMusicVol(game, game.optMusicVol / 100.0);
    LeaveScreen(game);
}
