/*
 * Plays one frame of the lock-up, in which two bodies push each other about until a move comes of
 * it. The walk counter picks the poses, then the grappler steps toward his target and the victim
 * is fitted to him. TriggerMoves comes last, when both bodies are already posed and placed for
 * this frame.
 */
#include <cmath>

#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "moves/move_choice.h"
#include "moves/standing_moves.h"

namespace {

constexpr int rightFootAhead = 34, leftFootAhead = 35, drives = 36, givesWay = 37;  // poses

/// They push to and fro: a round takes 21 frames.
PosePair Struggle(int frame) {
    if (frame <= 5) return {drives, givesWay};
    if (frame <= 10) return {leftFootAhead, rightFootAhead};
    if (frame <= 15) return {givesWay, drives};
    return {rightFootAhead, leftFootAhead};
}

bool Step(double& place, double target, double px) {
    // Within 1 px he has arrived. Without this margin a 2 px step would swing about the target for
    // ever: from 1.5 px away he lands 0.5 px beyond and rests.
    if (std::abs(target - place) <= 1) return false;
    place += std::copysign(px, target - place);
    return true;
}

void LiftFoot(MoveBody& body) {
    using enum Limbs::Set;
    if (body->pAnimFrame == rightFootAhead) body.Bend(RightFoot, 45).Bend(RightThigh, -25);
    if (body->pAnimFrame == leftFootAhead) body.Bend(LeftFoot, 45).Bend(LeftThigh, -25);
}

}  // namespace

/// 201: collar and elbow. Each frame may turn it into a move.
void StandingMove::LockUp() {
    constexpr int round = 21;
    const double apart = (g->pScale + v->pScale) / 4;
    if (victim == 0) return (void)g.Becomes(Anim::Stance);
    // The count runs from 1 to 21, so the last of the four poses lasts six frames and the others
    // five.
    if (++g->pWalkTim > round) g->pWalkTim = 1;
    const PosePair poses = Struggle(g->pWalkTim);
    Poses(poses.grappler, poses.victim).Tween(5);

    // Both steps are taken before either result is looked at; joined by || in one expression, the
    // second would be skipped whenever the first moved.
    const bool moved = Step(g->pX, g->pTX, 2), nearer = Step(g->pY, g->pTY + game.optOffsetY, 1);
    if (moved || nearer) {
        LiftFoot(g);
        LiftFoot(v);
        if (g->pWalkTim % 10 == 0 && game.optSound > 0) g.StepSound(game.random.Real() / 4);
    }

    if (v->pDir == g->pDir) SwingRound(*v, Hips | Body | Head | RightLeg | LeftLeg);  // grabbed from behind
    Place(apart, 3);
    // Half the gap in depth closes each frame: 8 px, then 4, then 2.
    if (v->pPlatform <= Platform::FrontApron || v->pPlatform == g->pPlatform) v->pY += (g->pY - v->pY) / 2;
    if (v->pFrictionX > 0) Approach(apart, 3);  // he stands against something: the grappler gives way
    if (v->pFrictionY > 0) VictimLine();

    if (g->pPlatform == Platform::Floor || g->pPlatform > Platform::Items) v->pOverrideZ = g->pZ + 2;
    // The bends are opposite: scales of 110 for the grappler and 100 for the victim give +10 and
    // -10.
    v.Back(LeftArm, acrossBodies).Bend(Body, v->pScale - g->pScale);
    g.Front(RightArm, acrossBodies).Bend(Body, g->pScale - v->pScale);
    TriggerMoves(game, *g, *v);
}
