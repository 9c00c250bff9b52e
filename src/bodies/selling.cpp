/*
 * Picks and shows the poses of a hurt body. GetSellAnim turns a roll, or a fixed entry for an
 * injury, into a pose for the current state. GetSellSet uses it to store a pose for the whole
 * upper body, or else one for each arm, with a time to hold them. ShowPain counts that time down
 * every frame, lets an injury override the choice and writes the result into the pose overrides of
 * the frame. HoldRopes separately chooses how he kneels.
 */
#include "bodies/selling.h"

#include <cmath>

#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

// Poses. A hand goes where it hurts.
constexpr int clutchHead = 154, clutchRibs = 97, blinded = 237;
constexpr int driftsFromHead = 100, driftsFromBody = 101;

int OneOf(GameState& game, int one, int other) { return game.random.OneIn(2) ? one : other; }

/// Poses by the roll that shows them; beyond the last there is none.
constexpr int onBackSells[] = {54, 54, 58, 58, 59, 61, 62, 63, 65, 66, 67, 60, 864};
// The last index, here 11, must match the number GetSellAnim hands to LyingRoll, or a guarantee of
// 1 would miss poses or give none.
constexpr int faceDownSells[] = {57, 56, 56, 56, 68, 72, 73, 74, 75, 71, 70, 863};
constexpr int risingSells[] = {97, 97, 92, 96, 95, 94, 93, 153};

template <std::size_t count>
int PoseOfRoll(const int (&poses)[count], int roll) {
    return roll < static_cast<int>(count) ? poses[roll] : 0;
}

// An injury picks its entry whatever the guarantee: a hurt head takes entry 4, which is 59 on the
// back and 68 face down. Otherwise guarantee 10 on the back rolls up to 120, and whatever exceeds
// 12 shows nothing.
int LyingRoll(GameState& game, const PlayerRecord& body, int poses, int guarantee) {
    switch (body.pInjured) {
        case Injury::Head: return 4;
        case Injury::Ribs: return 2;
        case Injury::Arm: return OneOf(game, 9, 10);
        case Injury::Leg: return OneOf(game, 5, 6);
        default: return Rnd(game, 0, poses * guarantee);
    }
}

// Entry 7 is 153, entry 1 is 97, and 5 and 6 are 94 and 93. A hurt leg has no entry here and is
// left to chance.
int RisingRoll(GameState& game, const PlayerRecord& body, int guarantee) {
    switch (body.pInjured) {
        case Injury::Head: return 7;
        case Injury::Ribs: return 1;
        case Injury::Arm: return OneOf(game, 5, 6);
        default: return Rnd(game, 0, 7 * guarantee);
    }
}

// ---- What shows ----

void ClearSells(PlayerRecord& body) { body.pSell = body.pLeftSell = body.pRightSell = 0; }

// The head comes before the crutch check because it takes only the left arm, which a crutch leaves
// free.
void FavourInjury(GameState& game, PlayerRecord& body, bool crutch) {
    if (body.pInjured == Injury::Head) {
        ClearSells(body);
        body.pLeftSell = clutchHead;
    }
    if (crutch) return;
    if (body.pInjured == Injury::Ribs) {
        ClearSells(body);
        body.pSell = clutchRibs;
    }
    if (body.pInjured == Injury::Arm) {
        // An arm already held is kept; a new draw each frame would make him switch between 93 and
        // 94.
        const bool holdsArm = body.pSell == 93 || body.pSell == 94;
        const int arm = holdsArm ? body.pSell : OneOf(game, 93, 94);
        ClearSells(body);
        body.pSell = arm;
    }
}

// A pose for the whole upper body shrinks to the left arm, so that the right one stays on the
// crutch.
void KeepCrutchFree(PlayerRecord& body) {
    if (body.pSell > 0 && body.pLeftSell == 0) body.pLeftSell = body.pSell;
    body.pSell = body.pRightSell = 0;
}

// Later lines win: the arms replace parts of the upper pose, and 96 on the right arm has the last
// word on limb order.
void ShowSells(PlayerRecord& body, bool crutch) {
    if (body.pSell > 0) body.pUpperFrame = body.pImitateZ = body.pSell;
    if (body.pRightSell > 0) SetLimbs(body.pLimbFrame, Limbs::RightArm, body.pRightSell);
    if (body.pLeftSell > 0) {
        SetLimbs(body.pLimbFrame, Limbs::LeftArm, body.pLeftSell);
        if (!crutch) body.pImitateZ = body.pLeftSell;
    }
    if (body.pRightSell == 96) body.pImitateZ = 96;
}

}  // namespace

int GetSellAnim(GameState& game, const PlayerRecord& body, int guarantee) {
    if (body.pAnim == Anim::Stagger) {
        const bool hitOnBody = guarantee == 2;
        if (DrivenAhead(body)) return hitOnBody ? driftsFromBody : driftsFromHead;
        return hitOnBody ? reelsFromBody : reelsFromHead;
    }
    if (body.pAnim == Anim::OnBack) return PoseOfRoll(onBackSells, LyingRoll(game, body, 12, guarantee));
    if (body.pAnim == Anim::FaceDown) return PoseOfRoll(faceDownSells, LyingRoll(game, body, 11, guarantee));
    if (!Range(Anim::Rise, Anim::StandUp).Has(body.pAnim)) return 0;
    const int pose = PoseOfRoll(risingSells, RisingRoll(game, body, guarantee));
    // Blindness wins over the roll, even one that gave no pose, but only while he rises.
    if (body.pBlind > 0) return blinded;
    return pose == 153 ? OneOf(game, 153, clutchHead) : pose;
}

void GetSellSet(GameState& game, PlayerRecord& body) {
    constexpr int hardlyEver = 10;
    ClearSells(body);
    body.pSell = GetSellAnim(game, body, hardlyEver);
    body.pSellTim = 25 + game.random.Real() * 50;
    // A pose for the whole upper body rules out separate arms, so those are drawn only when there
    // is none.
    if (body.pSell > 0) return;
    body.pRightSell = GetSellAnim(game, body, hardlyEver);
    body.pLeftSell = GetSellAnim(game, body, hardlyEver);
    if (Rnd(game, 0, 10) == 0 || body.pInjured == Injury::Head) body.pLeftSell = clutchHead;
    const auto needsBothArms = [](int pose) { return pose == 93 || pose == 94; };
    // One arm alone can't show a pose that needs both, so it is dropped.
    if (needsBothArms(body.pLeftSell)) body.pLeftSell = 0;
    if (needsBothArms(body.pRightSell) || body.pRightSell == 153 || body.pRightSell == clutchHead) body.pRightSell = 0;
}

void ShowPain(GameState& game, PlayerRecord& body) {
    body.pSellTim -= 1;
    if (body.pSpecial > 0) body.pSellTim = 0;
    else if (body.pInjured >= Injury::Head && body.pInjured <= Injury::Arm) body.pSellTim = 1;
    const bool rises = Anim::OnOneKnee.Has(body.pAnim);
    // Somebody on one knee may show pain even where no taunt would fit.
    if (body.pSellTim <= 0 || (TauntViable(body) == TauntFit::None && !rises)) return;
    const bool crutch = HoldsCrutch(game, body);
    if (body.pTaunt <= 0) FavourInjury(game, body, crutch);
    if (crutch) KeepCrutchFree(body);
    ShowSells(body, crutch);
}

int HoldRopes(const GameState& game, const PlayerRecord& body) {
    constexpr int ropesBeforeHim = 931, ropesBehindHim = 932;
    const int platform = body.pPlatform;
    const bool canHold = game.arenaRing > 0 && game.arenaRopes != 0 && body.pRopes > 0 && platform != Platform::LeftApron && platform != Platform::RightApron;
    // Ropes 3 and 4, back and front, are within his grasp only from the apron on that side.
    if (!canHold || (body.pRopes == 3 && platform != Platform::BackApron) || (body.pRopes == 4 && platform != Platform::FrontApron)) return onOneKnee;
    // Facing right, he has the ropes ahead if he is right of the ring's centre; facing left, if he
    // is left of it.
    const bool ropesAhead = body.pDir > 0 ? body.pX > game.ringX : body.pX < game.ringX;
    return ropesAhead ? ropesBeforeHim : ropesBehindHim;
}
