/*
 * Plays the reaction to a blow. On his feet, a body drifts toward pStagger and bends until it
 * recovers at tick 100, unless a grappler holds it, in which case it is pulled to him and the
 * recovery is skipped. On the floor, it bounces once and then returns to plain lying.
 */
#include "bodies/states/staggers.h"

#include <cmath>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

constexpr int recovers = 100;  // tick from which he stands up straight

/// The harder the push, the further he bends with it.
void Reel(PlayerRecord& body) {
    constexpr int knockedOn = 100;
    // The bend is half the way still to go, so it fades as he drifts: 40 away gives 20, and one
    // tick later 35 gives 17.5.
    const double bend = std::abs(body.pStagger - body.pX) / 2;
    ShowPose(body, body.pSell, 3);
    if (body.pSell == reelsFromHead) {
        body.pLimbOffsetA[Slot::Body] = body.pLimbOffsetA[Slot::LeftBicep] = -bend;
        body.pLimbOffsetA[Slot::Head] = 10 + bend;
    }
    if (body.pSell == knockedOn) {
        body.pLimbOffsetA[Slot::Body] = body.pLimbOffsetA[Slot::Head] = body.pLimbOffsetA[Slot::LeftBicep] = bend;
        body.pLimbOffsetA[Slot::RightBicep] = -bend;
    }
}

bool ShakesItOff(GameState& game, const PlayerRecord& body) {
    constexpr int atTheLatest = 6;
    if (body.pAnimTim >= atTheLatest || body.pSpecial > 0) return true;
    // Toughness 80 leaves 40 chances, of which two free him. At the hardest level a human has 50,
    // and a computer player facing a human has 30.
    int chances = Whole(120 - body.pStat[Stat::Toughness]);
    if (game.optLevel == Level::ExtremelyHard) {
        if (body.pControl > 0) chances = Whole(chances * 1.25);
        else if (body.pFoc > 0 && game.players[body.pFoc].pControl > 0) chances = Whole(chances * 0.75);
    }
    return game.random.Below(chances) <= 1;
}

/// Caught, he is drawn in front of the man who holds him. Only that one's move lets him go.
void BeDrawnTo(PlayerRecord& body, const PlayerRecord& holder) {
    constexpr int caught = 37;
    // Two men of scale 100 stand 50 apart, and a fifth of the remaining way is closed each tick.
    const double reach = (body.pScale + holder.pScale) / 4;
    body.pX += (holder.pX + holder.pDir * reach - body.pX) / 5;
    if (body.pPlatform <= Platform::FrontApron) body.pY += (holder.pY - body.pY) / 3;
    if (body.pAnimTim >= 3) ShowPose(body, caught, 5);
}

void Straighten(PlayerRecord& body) {
    ShowPose(body, upright, 3);
    // At tick 100 he only begins to straighten. The stance follows on a later tick.
    if (body.pAnimTim > recovers) ChangeAnim(body, Anim::Stance);
}

}  // namespace

void Stagger(GameState& game, PlayerRecord& body) {
    if (body.pAnimTim <= 5) Reel(body);
    body.pX += (body.pStagger - body.pX) / 8;
    if (body.pGrappler > 0) return BeDrawnTo(body, game.players[body.pGrappler]);
    // Jumps ahead to the recovery instead of changing state, so that he is seen straightening up
    // first.
    if (body.pAnimTim > body.pHurtTim && body.pAnimTim < recovers && ShakesItOff(game, body)) body.pAnimTim = recovers;
    if (body.pAnimTim >= recovers) Straighten(body);
}

void WritheOnFloor(GameState&, PlayerRecord& body) {
    constexpr int hitOnBack = 84, hitFaceDown = 85;
    const bool liesOnBack = body.pAnim == Anim::FlatOnBack;
    ShowPose(body, liesOnBack ? hitOnBack : hitFaceDown, body.pHurtTim);
    if (body.pAnimTim == 1) body.pOffsetY += 10;
    if (body.pAnimTim == 2) BounceUp(body, 5);
    if (body.pAnimTim <= body.pHurtTim) return;
    ChangeAnim(body, liesOnBack ? Anim::OnBack : Anim::FaceDown);
    // The drift target becomes his own place, so no push is left over for later.
    body.pStagger = body.pX;
    body.pSell = 0;
}
