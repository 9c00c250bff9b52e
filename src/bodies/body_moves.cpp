/*
 * Small changes and questions about a single body that states and commands share. Most of them
 * write a few fields of the record and leave it to the frame's later work to act on them.
 * ChangeAnim and ShowPoses belong together: the first sets the tick back, the second picks a pose
 * by that tick.
 */
#include "bodies/body_moves.h"

#include "bodies/anim.h"
#include "core/game_state.h"
#include "core/helpers.h"

void ChangeAnim(PlayerRecord& body, int anim) {
    // Must come before pAnim is overwritten. Changing to the state he is already in starts it
    // afresh and makes both fields equal.
    body.pOldAnim = body.pAnim;
    body.pAnim = anim;
    body.pAnimTim = 0;
}

void ShowPose(PlayerRecord& body, int pose, int easing) {
    body.pAnimFrame = pose;
    body.pTransition = easing;
}

// The steps have to be listed by rising tick, since the last one reached wins. With steps at 0, 10
// and 25, tick 12 shows the second. Before the first step the pose stays as it was.
void ShowPoses(PlayerRecord& body, std::initializer_list<PoseStep> steps) {
    const PoseStep* shown = nullptr;
    for (const PoseStep& step : steps)
        if (body.pAnimTim >= step.tick) shown = &step;
    if (shown) ShowPose(body, shown->pose, shown->easing);
}

void BounceUp(PlayerRecord& body, int height) {
    body.pBounceTarget = height;
    body.pBounceState = 1;
}

// Half the target is added or taken away per frame. From rest, a target of 8 gives 4, 8, 4, 0, and
// then the next bounce begins with a target of 4.
void BounceOn(PlayerRecord& body) {
    if (body.pBounceTarget <= 0) return;
    if (body.pBounceState > 0) {
        body.pBounce += body.pBounceTarget / 2;
        if (body.pBounce >= body.pBounceTarget) body.pBounceState = -1;
    } else {
        body.pBounce -= body.pBounceTarget / 2;
        if (body.pBounce <= 0) {
            body.pBounceState = 1;
            body.pBounceTarget /= 2;
        }
    }
    // Ends the halving, which would otherwise go on with ever smaller bounces. A target of 0 also
    // makes later calls return at once.
    if (body.pBounceTarget < 0.25) body.pBounceTarget = body.pBounce = 0;
}

// Call it when pX and pY already hold the new place. Set from 100 to 130, he gets a lag of -30,
// added to what is left of an earlier one.
void StaySeenAt(PlayerRecord& body, double x, double y) {
    body.pLagX += x - body.pX;
    body.pLagY += y - body.pY;
}

void FaceTarget(PlayerRecord& body, double targetX) {
    const int target = Whole(targetX);
    if (target < body.pX - 1) body.pDir = -1;
    if (target > body.pX + 1) body.pDir = 1;
}

// Both comparisons are strict, so a target level with him is not faced, whichever way he looks.
bool Facing(const PlayerRecord& body, double targetX) {
    const int target = Whole(targetX);
    return body.pDir > 0 ? target > body.pX : target < body.pX;
}

void StepToLine(PlayerRecord& body, double line) {
    if (std::abs(line - body.pY) >= 1) body.pY += line < body.pY ? -1 : 1;
}

void WanderOn(PlayerRecord& body) {
    constexpr int wantsAnotherPlace = -1;
    body.pAgenda = Agenda::Wander;
    body.pOldAgenda = wantsAnotherPlace;
}

bool StandsOrWalks(const PlayerRecord& body) { return body.pAnim == Anim::Stance || body.pAnim == Anim::Walk; }

bool IsForcedRun(const PlayerRecord& body) { return body.pRun > 1; }

bool IsDazed(const PlayerRecord& body) { return body.pDizzy > 0 || body.pBlind > 0; }

// pStagger is a place along x, not a distance.
bool DrivenAhead(const PlayerRecord& body) { return body.pDir > 0 ? body.pStagger > body.pX : body.pStagger < body.pX; }

// pY includes optOffsetY and pTY does not. Compare the two only through one of these conversions,
// or the result is off by the offset.
double OwnTY(const GameState& game, const PlayerRecord& body) { return body.pY - game.optOffsetY; }
double TargetFeet(const GameState& game, const PlayerRecord& body) { return body.pTY + game.optOffsetY; }
