/*
 * Plays the poses and the ending of a leap from lists, one tick per call. ShowLeap puts on the
 * entry due at this tick, and PlayAftermath does the same before it applies the end, so the ending
 * has the last word on state.
 */
#include "moves/leaps.h"

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "moves/move_body.h"

namespace {

// The last entry that has begun wins, so entries must stand in order of time: with starts at 0, 6
// and 12, tick 8 shows the second. Pose 0 marks an empty place.
const LeapPose* FindPose(const LeapPoses& poses, int tick) {
    const LeapPose* shown = nullptr;
    for (const LeapPose& pose : poses)
        if (pose.pose > 0 && tick >= pose.from) shown = &pose;
    return shown;
}

/// He lies on his front, but differently.
void FallInstead(MoveBody& body, const LeapEnd& end) {
    if (body->pAnim != Anim::PlainFrontFall || end.state == 0) return;
    body->pAnim = end.state;
    body->pAnimTim = end.stateTick;
    if (end.hurt > 0) body->pHurtTim = end.hurt;
}

void End(MoveBody& body, const LeapEnd& end) {
    // Slides 10 and flies 3, facing -1 with a flight of -4, give -10 - 12 = 22 px to the left.
    body.Stagger(end.slides * body->pDir + end.flies * body->pFlight);
    if (end.how == LeapEnd::FallsBack) return (void)body.FallBack();
    if (end.how == LeapEnd::FallsOnFront) return FallInstead(body.FallFront(), end);
    body.Becomes(end.state, end.stateTick);
    if (end.hurt > 0) body->pHurtTim = end.hurt;
}

}  // namespace

void ShowLeap(MoveBody& body, const LeapPoses& poses, int tick) {
    const LeapPose* shown = FindPose(poses, tick);
    if (!shown) return;
    body.Pose(shown->pose).Raise(shown->up);
    body.Bend(Limbs::Hips, shown->bend.hips).Bend(Limbs::Body, shown->bend.body).Bend(Limbs::Head, shown->bend.head);
    if (shown->tween > 0) body.Tween(shown->tween);
    // Only on the first tick, since a second TurnRound would face him back again.
    if (shown->rolls != Limbs::Nothing && tick == shown->from) body.Snap(shown->rolls, shown->pose).TurnRound();
}

void PlayAftermath(MoveBody& body, const Aftermath& after, int tick) {
    ShowLeap(body, after.poses, tick);
    if (tick >= after.end.tick) End(body, after.end);
}
