/*
 * Takes a man from the floor to his feet in stages, each of which plays its pose for some ticks
 * and then hands over with ChangeAnim. PushUp leads to all fours, RiseToKnee to the groggy rest,
 * and StandUp to the stance. On the knee pDT decides: while it lasts he normally stays down, and a
 * relapse fills it again.
 */
#include "bodies/states/rising.h"

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/figure/rendering.h"
#include "bodies/selling.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/legal_men.h"
#include "moves/move_ids.h"
#include "ui/controls/player_input.h"

namespace {

constexpr int nearer = 5000;  // shift in depth

/// The crowd cheers a man who beats the count.
void BeatCount(GameState& game, const PlayerRecord& body) {
    if (game.matchState > 0 && game.matchKOs == KnockOuts::TenCount && LegalMan(game, body) && body.pOutCount > 5) Pop(game, body.id, Crowd::Mixed, 1);
}

}  // namespace

bool WantsToRise(const GameState& game, const PlayerRecord& body) {
    return body.pControl == Control::Computer || game.matchState < 0 || DirPressed(game, body) || ActionPressed(game, body);
}

bool HoldsSideRope(const PlayerRecord& body) { return body.pRopes == 1 || body.pRopes == 2; }

bool Relapses(GameState& game, const PlayerRecord& body) {
    // Without pDT left there is no relapse. At health 1000 the chance is one in 200 per call, at 0
    // one in 100.
    if (body.pDT <= 0 || !game.random.OneIn(100 + Whole(body.pHealth / 10))) return false;
    PainSound(game, body, 0.5);
    return true;
}

void ShuffleOnFloor(GameState& game, const PlayerRecord& body) { StepSound(game, body, game.random.Real() / 4); }

void TurnOnFloor(GameState& game, PlayerRecord& body, int pose) {
    ShuffleOnFloor(game, body);
    body.pAnimFrame = pose;
    RollOnto(game, body, pose);
}

void PushUp(GameState& game, PlayerRecord& body) {
    constexpr int onAllFours = 79;
    body.pAnimTim = std::max(body.pAnimTim, 4);
    // The last argument shrinks from 8 at tick 4 to 1 at tick 11, when he changes to all fours.
    ShowPose(body, onAllFours, 12 - body.pAnimTim);
    SetLimbs(body.pLimbZ, Limbs::RightArm, nearer);
    if (body.pAnimTim < 11) return;
    ShuffleOnFloor(game, body);
    ChangeAnim(body, Anim::AllFours);
}

void RiseToKnee(GameState& game, PlayerRecord& body) {
    ShowPose(body, HoldRopes(game, body), 5);
    if (body.pAnimTim <= 1)
        for (int limb : {Slot::LeftThigh, Slot::LeftFoot}) SharpTransition(game, body, limb, body.pAnimFrame);
    if (body.pAnimTim == 1) GetSellSet(game, body);
    if (body.pAnimTim < 5) return;
    ShuffleOnFloor(game, body);
    // Raises pHP to at least 100 and leaves a higher value as it is; at 0 he would count as
    // falling.
    body.pHP = std::max(body.pHP, 100.0);
    ChangeAnim(body, Anim::Groggy);
}

void RestOnKnee(GameState& game, PlayerRecord& body) {
    ShowPose(body, HoldRopes(game, body), 4);
    if (body.pOldAnim == Anim::FlyingCrossbody) SetLimbs(body.pLimbZ, Limbs::RightArm, nearer);
    if (body.pAnimTim < 5) return;
    if (Relapses(game, body)) {
        game.entScore += body.pPop;
        body.pDT = game.optCrawlTim + game.random.Below(100);
    }
    // A relapse just above sets pDT to at least optCrawlTim, so he sinks back in the same tick
    // unless he has hold of a rope.
    if (body.pDT >= game.optCrawlTim && body.pRopes == 0) ChangeAnim(body, Anim::SinkOnHands);
    if (body.pDT <= 0 && WantsToRise(game, body)) {
        ChangeAnim(body, Anim::StandUp);
        BeatCount(game, body);
    }
    // Once in 200 ticks he gets up with pDT still running, and pays with 25 to 124 of pDizzy.
    if (body.pDT > 0 && game.random.OneIn(200)) {  // too soon
        ChangeAnim(body, Anim::StandUp);
        body.pDizzy = 25 + game.random.Below(100);
    }
}

void StandUp(GameState& game, PlayerRecord& body) {
    ShowPose(body, upright, 4);
    if (Relapses(game, body)) body.pHP = 0;  // he falls again
    if (body.pAnimTim < 5) return;
    ShuffleOnFloor(game, body);
    ChangeAnim(body, Anim::Stance);
}
