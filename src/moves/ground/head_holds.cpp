/*
 * Holds on head, neck and back, taken from behind, beside or above the man on the mat. They share
 * one course: the opening ticks bring the men into their poses, a jump to 100 closes that part,
 * and Hold works from tick 101 with one pair of poses to wrench and one to rest. In each pair the
 * grappler's pose comes first, and the resting pair is the one the opening ends in, so the change
 * does not show. From 101 several of them may also pass into a related hold through TurnsInto or
 * be countered by chance.
 */
#include "core/game_state.h"
#include "moves/ground/hold_changes.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

constexpr int reachesRound = 137;  // pose of arms that come from behind
constexpr int dropsOnSeat = 35;    // px: from his knees, the legs swinging through to the front

/// 413 Anaconda Vice: head to head, both arms round neck and arm.
void GroundMove::AnacondaVice() {
    VictimOver();
    g.Front(LeftForearm).Front(RightBicep | RightForearm, 4000);
    v.Front(Head);

    if (During(0, 6)) Poses(116, 114).Tween(3).Apply(-1, HoldEnd::OnBack, HoldEnd::OnBack);
    if (UpTo(3)) g.LowerPose(10);
    if (At(3)) {
        GrapplerFaces();
        v.Snap(RightThigh, 114);
        g.StepSound(0.5).Sound(sFall, 0.15);
    }
    if (During(3, 5)) g.Raise(dropsOnSeat);
    if (During(7, 99)) JumpTo(100);

    if (From(101)) Hold(0.25, 3, -1, {.wrench = {117, 115}, .rest = {116, 114}});
    if (From(2)) Approach(-0.7 * v->pScale);
    if (From(101)) {
        TurnsInto(*this, {{4, Anim::LyingHeadlock, onTheSpot}});
        if (Chance(1, 20)) Counter(1, Anim::SmallPackage, 10).Counter(1, Anim::SittingNeckbreaker + game.random.Below(2), 3);
    }
}

/// 414 Sleeper Hold: close behind the sitting man, a forearm across his throat.
void GroundMove::SleeperHold() {
    VictimOver();
    g.Front(LeftForearm | LeftHand).Front(RightArm, 3000).Back(LeftLeg);

    if (During(0, 6)) Poses(295, 298).Tween(4).SameWay().Apply(-1, HoldEnd::GetsUp, HoldEnd::OnBack);
    // Coming from the dragon sleeper his arms are elsewhere, so for the first ticks they are posed
    // as if reaching from behind, and only then close on the throat.
    if (UpTo(2) && cameFrom == Anim::GroundDragonSleeper) g.UpperPose(reachesRound);
    if (At(2)) g.StepSound(0.5);
    if (During(7, 99)) JumpTo(100);

    if (From(101)) Hold(0.25, 1, -1, {.wrench = {297, 296}, .rest = {295, 298}});
    Approach(-25);
    if (From(101)) {
        TurnsInto(*this, {{3, Anim::SleeperHold, 3}, {2, Anim::GroundDragonSleeper}, {2, Anim::ChinLock}});
        // TurnsInto may have changed his move just now, so pAnim is read afresh: the victim's step
        // sounds only on a change to SleeperHold.
        if (g->pAnim == Anim::SleeperHold) v.StepSound(0.5);
        if (Chance(3, 20)) Counter(0, Anim::SittingFacebuster, 0).Counter(1, Anim::Snapmare, 6).Counter(1, Anim::ArmDrag, 5);
    }
}

/// 417 Crossface Clutch: the man turned on his face, both hands pull his head back.
void GroundMove::CrossfaceClutch() {
    VictimOver();
    g.Front(RightArm);
    if (From(4)) v.Back(LeftArm);

    if (During(0, 3)) Poses(180, 58).Tween(3);
    if (At(3)) {
        // The roll falls on tick 3, the last of the opening poses, because those from tick 4 on
        // are for a man lying on his face.
        RollOver(*this);
        g.StepSound(0.5).Sound(sFall, 0.2);
    }
    if (During(4, 10)) {
        GrapplerSameWay();
        // The change from a headlock is given a longer tween, 5 instead of 3.
        Poses(338, 337).Tween(cameFrom == Anim::Headlock ? 5 : 3).Apply(-1, HoldEnd::OnBack, HoldEnd::LiesFaceDown);
    }
    if (During(3, 5)) g.Raise(dropsOnSeat);
    if (During(11, 99)) JumpTo(100);

    if (From(101)) Hold(0.3, 3, -1, {.wrench = {336, 339}, .rest = {338, 337}});
    if (From(4)) Approach(50);
    if (From(101)) {
        TurnsInto(*this, {{4, Anim::Headlock, 2}});
        if (g->pAnim == Anim::Headlock) v.StepSound(0.5);
        if (Chance(3, 20)) Counter(1, Anim::BackSuplex, 4);
    }
}

/// 418 Camel Clutch: sits on the man's back and pulls his chin up.
void GroundMove::CamelClutch() {
    if (During(0, 3)) {  // turns him on his face
        VictimOver();
        g.Front(RightArm);
        Poses(180, 58).Tween(3);
        if (At(3)) RollOver(*this);
        Approach(15, 10);
        Place(-15, 10);
    }
    if (At(3)) g.StepSound(0.5).Sound(sFall, 0.2);
    if (During(4, 10)) {
        GrapplerSameWay();
        Poses(340, 341).Tween(3).Apply(-1, HoldEnd::GetsUp, HoldEnd::FaceDown);
        // Set after Poses, so it wins: from a backbreaker he keeps pose 180 up to tick 7 and only
        // then goes into 340.
        if (UpTo(7) && cameFrom == Anim::Backbreaker) g.Pose(180);
        if (UpTo(7) && cameFrom == Anim::ReverseHurricanranna) Place(-15, v->pTransition + 1);
    }
    if (From(4)) {
        // Until tick 3 the victim is put over him for the turning; once he sits on the man's back
        // the order must be the other way round.
        VictimUnder();
        g.Back(LeftArm | LeftLeg);
    }
    if (During(11, 99)) JumpTo(100);

    if (From(101)) Hold(0.3, 2, -1, {.wrench = {342, 343}, .rest = {340, 341}});
    if (From(4)) Approach(15);
    if (From(101) && Chance(3, 20)) Counter(1, Anim::BackSuplex, 4).Counter(1, Anim::HeadlockTakedown, 4).Counter(1, Anim::ArmDrag, 5);
}

/// 421 Surfboard: a knee in the man's back, both his arms pulled behind him.
void GroundMove::Surfboard() {
    VictimOver();
    g.Front(RightArm);
    if (From(4)) v.Back(Feet);

    if (During(0, 3)) {
        if (UpTo(2)) FaceToFace();
        Poses(180, 58).Tween(2);
    }
    if (At(3)) {
        RollOver(*this);
        g.StepSound(0.5).Sound(sFall, 0.2);
    }
    if (During(4, 8)) Poses(570, 571).Tween(3).Apply(-1, HoldEnd::GetsUp, HoldEnd::FaceDown);
    if (During(9, 99)) JumpTo(100);

    if (From(101)) Hold(0.1, 3, 1, {.wrench = {568, 569}, .rest = {570, 571}});
    // The sign changes at tick 3, the tick on which the man is rolled over: with a scale of 100 it
    // is 35 before and -35 after.
    Approach((UpTo(2) ? 0.35 : -0.35) * v->pScale, 5);
}

/// 430 Dragon Sleeper: the sitting man's head bent back under an armpit.
void GroundMove::DragonSleeper() {
    VictimOver();
    g.Front(RightBicep);
    v.Back(LeftArm);

    if (During(0, 6)) Poses(815, 816).Tween(3, 4).SameWay().Place(30).Apply(-1, HoldEnd::GetsUp, HoldEnd::OnBack);
    if (UpTo(2)) g.UpperPose(reachesRound);
    if (At(2)) g.StepSound(0.5);
    if (During(7, 99)) JumpTo(100);

    if (From(101)) {
        // While he takes hold the distance is a fixed 30; from here it follows the victim's scale.
        // The two are equal in size at a scale of 100, so only a larger or smaller man is shifted.
        Hold(0.25, 2, -1, {.wrench = {817, 818}, .rest = {815, 816}}).Approach(-0.3 * v->pScale);
        TurnsInto(*this, {{3, Anim::DragonSleeper, onTheSpot}, {2, Anim::GroundSleeperHold}, {2, Anim::ChinLock, onTheSpot}});
        if (g->pAnim == Anim::DragonSleeper) g.StepSound(0.5);
        if (Chance(3, 20)) Counter(0, Anim::SittingFacebuster, 0).Counter(1, Anim::Snapmare, 3).Counter(1, Anim::ArmDrag, 5);
    }
}

/// 431 Chin Lock: a knee in the sitting man's back, both hands under his chin.
void GroundMove::ChinLock() {
    VictimOver();
    g.Front(RightArm);

    if (During(0, 6)) Poses(819, 820).Tween(3).SameWay().Place(55).Apply(-1, HoldEnd::GetsUp, HoldEnd::OnBack);
    if (UpTo(2) && cameFrom == Anim::GroundDragonSleeper) g.UpperPose(reachesRound);
    if (At(2)) g.StepSound(0.5);
    if (During(7, 99)) JumpTo(100);

    if (From(101)) {
        // As in the dragon sleeper, a fixed distance gives way to a share of the scale: 55 at
        // first, then 0.55 of it.
        Hold(0.25, 1, -1, {.wrench = {821, 822}, .rest = {819, 820}}).Approach(-0.55 * v->pScale);
        TurnsInto(*this, {{1, Anim::SleeperHold, 3}, {2, Anim::GroundSleeperHold}, {2, Anim::GroundDragonSleeper, -1}});
        if (g->pAnim == Anim::SleeperHold) v.StepSound(0.5);
        if (Chance(3, 20)) Counter(0, Anim::SittingFacebuster, 0).Counter(1, Anim::Snapmare, 6).Counter(1, Anim::ArmDrag, 5);
    }
}

/// 432 Bow & Arrow: bent backward over the knees by chin and ankle.
void GroundMove::BowAndArrow() {
    SameWay().VictimOver();
    g.Front(RightArm).Back(LeftArm, 4000);
    v.Back(LeftArm);

    if (During(0, 2)) Poses(8, 822).Tween(3);
    if (At(3)) g.StepSound(1);
    if (During(3, 8)) Poses(823, 824).Tween(4).Apply(-1, HoldEnd::Stands, HoldEnd::OnBack);
    if (During(9, 99)) JumpTo(100);

    if (From(101)) Hold(0.25, 2, -1, {.wrench = {825, 826}, .rest = {823, 824}});
    // Kept from the first tick on, unlike the holds that wait for tick 101: half the victim's
    // scale, so -50 for a scale of 100.
    Approach(-0.5 * v->pScale);
    if (From(101)) {
        // Below(2) adds 0 or 1, so this entry offers ArmBar or the move numbered next to it. That
        // is why the check that follows must ask for two moves before the victim's step is
        // sounded.
        TurnsInto(*this, {{1, Anim::ArmBar + game.random.Below(2)}, {2, Anim::GroundArmBar}});
        if (g->pAnim == Anim::ArmBar || g->pAnim == Anim::HammerLock) v.StepSound(0.5);
        if (Chance(3, 20)) Counter(1, Anim::Snapmare, 6).Counter(1, Anim::ArmDrag, 5);
    }
}
