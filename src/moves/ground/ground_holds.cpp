/*
 * Two holds on the mat, each led by its tick: the first ticks bring the men into place, a jump to
 * 100 ends them, and Hold works from 101 on. The resting poses are those the set-up ends in, so
 * nothing jerks when the hold begins. Counters are drawn by chance during the hold.
 */
#include "core/game_state.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

constexpr int getsUpFromHold = 405, landsFlat = 68;

/// 412 Sharpshooter: crosses the victim's legs, turns him over and sits back.
void GroundMove::Sharpshooter() {
    StartAt(3);

    if (During(3, 6)) {  // takes the legs
        Poses(109, 108).Tween(2).Approach(25);
        if (UpTo(4)) g.Bend(LeftThigh, -75).Bend(LeftFoot, 85);
        g->pOverrideZ = v->pZ + 1;
        g.Back(LeftArm).Front(RightArm);
        v.Front(RightLeg);
    }
    if (At(5)) g.StepSound(1).Sound(sFall, 0.15);

    if (At(7)) {  // and turns him over
        v.TurnRound().Snap(Hips | Thighs, 110);
        GrapplerFaces();
    }
    if (During(7, 12)) Poses(111, 110).Tween(4).Apply(-1, getsUpFromHold, Anim::FaceDown);
    if (During(7, 10)) v.Bend(Feet, 45);
    if (During(13, 99)) return JumpTo(100);

    if (From(101)) Hold(0.3, 3, 1, {.wrench = {112, 113}, .rest = {111, 110}});
    if (From(7)) {
        VictimLine().Approach(0).VictimOver();
        g.Front(RightArm);
    }
    if (From(101) && Chance(3, 20)) Counter(1, Anim::Hurricanranna, 18);
}

/// 429 Lying Headlock: beside the man on the mat, an arm round his head.
void GroundMove::LyingHeadlock() {
    VictimLine().VictimOver();
    g.Front(RightArm);
    v.Back(LeftArm);
    if (During(0, 6)) Poses(UpTo(3) ? 8 : 778, 779).Tween(3).Apply(-1, landsFlat, landsFlat);
    if (At(3)) {
        GrapplerFaces();
        v.Snap(RightThigh, 779);
        g.StepSound(0.5).Sound(sFall, 0.15);
    }
    if (During(7, 99)) return JumpTo(100);

    if (From(101)) Hold(0.25, 1, -1, {.wrench = {780, 781}, .rest = {778, 779}});
    // Measured by the victim's scale, so that he stays level with the head of a longer or shorter
    // man: -70 for a scale of 100.
    if (From(2)) Approach(-0.7 * v->pScale);
    // Passing t on lands him beyond the vice's own set-up, which ends at 100, so the hold goes
    // straight on.
    if (From(101) && Chance(3, 2000)) return GoOnAs(Anim::AnacondaVice, t);
    if (From(101) && Chance(1, 20)) Counter(1, Anim::SmallPackage, 10).Counter(1, Anim::SittingNeckbreaker + game.random.Below(2), 3);
}
