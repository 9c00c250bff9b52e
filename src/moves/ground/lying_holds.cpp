#include "core/game_state.h"
#include "moves/ground/hold_changes.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// 426 Triangle Hold: on his back, his legs locked round the man's neck and arm.
void GroundMove::TriangleHold() {
    VictimOver();
    g.Front(RightArm | RightLeg | LeftFoot);
    v.Front(RightArm).Back(LeftArm);

    if (During(0, 3)) {
        GrapplerSameWay();
        Poses(180, 54).Tween(3);
    }
    if (At(3)) g.StepSound(1).Sound(sFall, 0.15);
    if (During(3, 5)) g.Raise(35);  // from his knees, the legs swinging through to the front
    if (During(4, 8)) {
        Poses(588, 590).Tween(3);
        GoOnHolding(*this, HoldEnd::OnBack, HoldEnd::LiesOnBack);
    }
    if (During(9, 99)) JumpTo(100);

    if (From(101)) Hold(0.25, 2, 1, {.wrench = {589, 591}, .rest = {588, 590}});
    Approach(-60, 5);
    if (From(101)) TurnsInto(*this, {{1, Anim::GroundArmBar}});
}

/// 427 Arm Bar: both legs across the man's chest, his arm stretched between them.
void GroundMove::ArmBar() {
    VictimOver();
    g.Front(RightArm | RightLeg);

    if (During(0, 3)) {
        GrapplerSameWay();
        Poses(597, 596).Tween(cameFrom == Anim::ArmBar ? 4 : 2).Approach(-60);
    }
    if (At(3)) g.StepSound(1).Sound(sFall, 0.2);
    if (During(4, 8)) {
        Poses(594, 595).Tween(3);
        GoOnHolding(*this, HoldEnd::OnBack, HoldEnd::LiesOnBack);
    }
    if (During(9, 99)) JumpTo(100);

    if (From(101)) Hold(0.25, 3, 1, {.wrench = {593, 592}, .rest = {594, 595}});
    Approach(-0.6 * v->pScale, 5);
    if (From(101)) TurnsInto(*this, {{1, Anim::BowAndArrow}, {2, Anim::TriangleHold, 4}});
}

/// 428 Front Face Lock: he sits, the kneeling man's head under his arm.
void GroundMove::FrontFaceLock() {
    GrapplerFaces();
    VictimOver();
    g.Front(RightArm | RightLeg);
    v.Front(RightArm);

    if (During(0, 6)) Poses(UpTo(2) ? 251 : 722, 723).Tween(4).Apply(-1, HoldEnd::OnBack, HoldEnd::Kneels);
    if (During(7, 99)) JumpTo(100);

    if (From(101)) Hold(0.2, 2, 1, {.wrench = {724, 725}, .rest = {722, 723}});
    Approach(15);
    if (From(101) && Chance(3, 20)) Counter(1, Anim::MountedPunches + game.random.Below(2), 6).Counter(0, Anim::Slingshot, 0).Counter(0, Anim::Spear, 0);
}

/// 429 Lying Headlock: beside the man on the mat, an arm round his head.
void GroundMove::LyingHeadlock() {
    VictimLine().VictimOver();
    g.Front(RightArm);
    v.Back(LeftArm);

    if (During(0, 6)) Poses(UpTo(3) ? 8 : 778, 779).Tween(3).Apply(-1, HoldEnd::OnBack, HoldEnd::OnBack);
    if (At(3)) {
        GrapplerFaces();
        v.Snap(RightThigh, 779);
        g.StepSound(0.5).Sound(sFall, 0.15);
    }
    if (During(7, 99)) JumpTo(100);

    if (From(101)) Hold(0.25, 1, -1, {.wrench = {780, 781}, .rest = {778, 779}});
    if (From(2)) Approach(-0.7 * v->pScale);
    if (From(101)) {
        TurnsInto(*this, {{3, Anim::AnacondaVice, onTheSpot}});
        if (Chance(1, 20)) Counter(1, Anim::SmallPackage, 10).Counter(1, Anim::SittingNeckbreaker + game.random.Below(2), 3);
    }
}
