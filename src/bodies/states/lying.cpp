#include "bodies/states/lying.h"

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/selling.h"
#include "bodies/states/crawling.h"
#include "bodies/states/kip_up.h"
#include "bodies/states/rising.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/move_ids.h"

namespace {

/// The two sides on which a man can lie. A roll goes from one to the other.
struct Side {
    int curled, curledOver;  ///< the pose from which he soon rolls over, and what it becomes
    int turns;               ///< the pose in which he turns
    int rollsFrom, slides;   ///< first tick of a roll, last tick of the slide
    int other;
};
constexpr Side onBack{864, 863, 56, 10, 5, Anim::FaceDown}, faceDown{863, 864, 58, 5, 10, Anim::OnBack};

void ShowLying(GameState& game, PlayerRecord& body) {
    if (body.pAnimTim == 1 || body.pSell == 0) {
        body.pSell = GetSellAnim(game, body, 1);
        body.pLeftSell = body.pRightSell = 0;
    }
    ShowPose(body, body.pSell, body.pAnim == Anim::OnBack && body.pOldAnim == Anim::JumpingFacebuster ? 5 : 3);
    if (body.pLeftSell != 0) SetLimbs(body.pLimbFrame, Limbs::LeftArm, body.pLeftSell);
    if (body.pRightSell != 0) SetLimbs(body.pLimbFrame, Limbs::RightArm, body.pRightSell);
}

void RollOver(GameState& game, PlayerRecord& body, const Side& side) {
    const bool curled = body.pSell == side.curled;
    TurnOnFloor(game, body, side.turns);
    ChangeAnim(body, side.other);
    body.pStagger = body.pX;  // he has long come to rest, perhaps elsewhere since
    if (!curled) return;
    body.pSell = side.curledOver;
    body.pAnimTim = 2;  // his pose is chosen
}

bool WantsToRollOver(GameState& game, const PlayerRecord& body, const Side& side) {
    const bool held = body.pGrappler > 0;
    if (held) return body.pAnim == Anim::FaceDown;  // holds take him on his back
    return body.pAnimTim >= side.rollsFrom && game.random.OneIn(body.pSell == side.curled ? 100 : 300);
}

void Lie(GameState& game, PlayerRecord& body, const Side& side) {
    body.pAnimTim = std::max(body.pAnimTim, 1);
    ShowLying(game, body);
    if (body.pAnimTim <= side.slides) body.pX += (body.pStagger - body.pX) / 10;
    if (WantsToRollOver(game, body, side)) RollOver(game, body, side);
}

bool MayRise(const PlayerRecord& body, const Side& side) { return body.pGrappler == 0 && body.pAnimTim >= (body.pSell == side.curled ? 10 : 5); }
bool IsFit(const GameState& game, const PlayerRecord& body) { return body.pDT < game.optLieTim && WantsToRise(game, body); }

/// By the ropes he pulls himself up, however tired he is.
void RiseByRopes(const GameState& game, PlayerRecord& body) {
    if (!HoldsSideRope(body)) return;
    body.pDT = std::min(body.pDT, game.optLieTim - 1);
    ChangeAnim(body, Anim::PushUp);
}

/// An agile man who is hardly hurt may jump to his feet.
bool KipsUp(GameState& game, const PlayerRecord& body) {
    return body.pDT < game.optCrawlTim / 2.0 && Rnd(game, -125, Whole(body.pStat[Stat::Agility])) > 65;
}

void LieOnBack(GameState& game, PlayerRecord& body) {
    Lie(game, body, onBack);
    if (body.pAnim != Anim::OnBack || !MayRise(body, onBack)) return;
    RiseByRopes(game, body);
    if (IsFit(game, body)) ChangeAnim(body, KipsUp(game, body) ? Anim::KipUp : Anim::PushUp);
    if (body.pAnim == Anim::PushUp) TurnOnFloor(game, body, onBack.turns);
}

void LieFaceDown(GameState& game, PlayerRecord& body) {
    Lie(game, body, faceDown);
    if (body.pAnim != Anim::FaceDown || !MayRise(body, faceDown)) return;
    if (IsFit(game, body)) ChangeAnim(body, Anim::PushUp);
    RiseByRopes(game, body);
}

struct Step {
    int state;
    void (*run)(GameState&, PlayerRecord&);
};
/// In ascending order: a change to a state further down goes on in the same frame.
constexpr Step steps[] = {{Anim::OnBack, LieOnBack}, {Anim::FaceDown, LieFaceDown}, {Anim::PushUp, PushUp}, {Anim::AllFours, RestOnAllFours}, {Anim::Crawl, Crawl},
                          {Anim::Rise, RiseToKnee}, {Anim::Groggy, RestOnKnee}, {Anim::StandUp, StandUp}, {Anim::TurnOnAllFours, TurnOnAllFours}, {Anim::KipUp, KipUp}};

}  // namespace

void LieAndRise(GameState& game, PlayerRecord& body) {
    for (const Step& step : steps)
        if (step.state == body.pAnim) step.run(game, body);
}
