/*
 * Plays the suplexes and two moves from behind tick by tick: the methods compare the tick t with
 * fixed numbers and set poses, limb order, sounds, counters and landings for that moment.
 * SuplexLift carries a whole family from the facelock to the upside-down stall and brings its
 * variants to tick 100, whatever the length of their stall. There the table sends some of them
 * into another move, while SuplexFinish and BrainbusterFinish play the others on from 100.
 * GermanSuplex and SleeperHold keep tick counts of their own and use none of this.
 */
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// The suplex grip, lift and stall. 218-220 finish as a suplex, the others hand the hanging victim over at tick 100.
void StandingMove::SuplexLift() {
    // A row holds the move being played, the turn at the hand-over, the move that takes over and
    // the tick where it is entered. The Suplex Slam enters the Body Slam at 13, straight after
    // that move's lift (ticks 6 to 12), since the victim already hangs in the air. The last number
    // must therefore follow any change to the ticks of the move it points into. The moves finished
    // by SuplexFinish and BrainbusterFinish have no row.
    static constexpr HandOver ends[] = {
        {Anim::SuplexSlam, Turn::Round, Anim::BodySlam, 13},
        {Anim::SuplexPiledriver, Turn::Keep, Anim::Piledriver, 14},
        {Anim::SuplexPowerbomb, Turn::Keep, Anim::Powerbomb, 21},
        {Anim::SuplexSittingPowerbomb, Turn::Keep, Anim::SittingPowerbomb, 24},
        {Anim::SuplexShoulderDrop, Turn::Keep, Anim::SamoanDrop, 19},
        {Anim::SuplexFacebuster, Turn::Round, Anim::FallingFacebuster, 6},
        {Anim::SuplexPowerslam, Turn::Steer, Anim::Powerslam, 6},
        {Anim::SuplexGTS, Turn::Keep, Anim::ShoulderKneeStrike, 19},
        {Anim::SuplexF5, Turn::Steer, Anim::ShoulderFaceDrop, 23},
        {Anim::SuplexPressSlam, Turn::Round, Anim::PressSlam, 27},
        {Anim::SuplexDDT, Turn::Keep, Anim::DDT, 6},
        {Anim::SuplexSnapmare, Turn::LikeVictim, Anim::Snapmare, 6},
        {Anim::SuplexTombstone, Turn::LikeVictim, Anim::Tombstone, 19},
        {Anim::SuplexTakedown, Turn::Keep, Anim::HeadlockTakedown, 4},
    };
    OneLine();
    g.IgnoreItems();
    v.IgnoreItems();
    RunInAt(7);

    if (During(0, 4)) Poses(259, 260).Tween(3).FaceToFace().Place(60).Partner(344, 40);  // the facelock
    if (At(5, 10, 15)) g.StepSound();
    if (During(5, 10)) Poses(261, 262).Tween(3).Place(60).Partner(345, 40);  // the grip
    if (At(10)) BuriedHeadCounters();
    if (During(11, 13)) {  // the lift
        Poses(268, 269).Tween(2).Place(50).Partner(346, 40);
        v.Raise(55);
    }
    if (At(12)) Reversal(1).Botch(Stat::Skill, 1);
    if (UpTo(13)) {
        VictimUnder();
        g.Back(LeftArm | LeftLeg).Front(RightBicep | RightForearm);
        v.Front(Head);
    }
    if (At(14)) Counter(1, Anim::Hurricanranna, 8);
    // The start of this range is the length of the stall: the Snap Suplex jumps at 14, the Suplex
    // and Brainbuster at 18, the others at 30. The crowd's pop at 20 and the folded legs from 21
    // therefore belong to the long stall. The range runs up to 99 so that a tick past the start
    // still jumps.
    if (During(Is(Anim::SnapSuplex) ? 14 : Is(Anim::Suplex, Anim::Brainbuster) ? 18 : 30, 99)) JumpTo(100);

    if (At(16, 21, 26)) Steer(-1);
    if (During(14, 99)) {  // the stall, upside down
        Poses(263, 264).Tween(2, t > 20 ? 4 : 2).FaceToFace().Place(-5).Partner(347, 40);
        // The height is the grappler's own pScale, not a fixed number as in the lift, so a bigger
        // man holds him higher.
        v.Raise(g->pScale);
    }
    if (During(21, 99)) v.Bend(Thighs, 35).Bend(Feet, 70);
    if (At(20)) Pop(game, g->id, Crowd::Mixed, 1);
    // The limb order lasts as long as the poses that need it. The brainbusters keep it to 103, as
    // BrainbusterFinish sets its own from 104; the suplexes keep it to 108, their last tick; the
    // rest need it only to 100, where the next move takes over.
    if (During(14, Is(Anim::Brainbuster, Anim::StallingBrainbuster)           ? 103
                   : Is(Anim::Suplex, Anim::StallingSuplex, Anim::SnapSuplex) ? 108
                                                                              : 100)) {
        VictimUnder();
        g.Front(RightBicep | RightForearm | LeftForearm | LeftHand, 4000).Back(RightHand | LeftBicep);
        v.Front(Head | RightForearm | RightHand);
    }
    if (At(100) && Is(Anim::SnapSuplex)) Steer(-1);
    if (At(100))
        Counter(1, Anim::TornadoDDT, 8).Counter(0, Anim::FallingFacebuster, 6).Counter(1, Anim::SunsetFlip, 11);
    // A counter taken just above already shows in his pAnim, so this test must come after the
    // Counter calls on the same tick.
    if (At(100) && v->pAnim == Anim::FallingFacebuster) v.TurnRound();
    if (At(100)) GoOnAs(ends);
}

/// 218 Suplex, 219 Stalling Suplex, 220 Snap Suplex: over the top and down on his back.
void StandingMove::SuplexFinish() {
    const bool snap = Is(Anim::SnapSuplex);
    if (During(100, 103)) {  // over the top
        Poses(265, 264).Tween(3, snap ? 2 : 3).FaceToFace().Place(-0.6 * g->pScale).Partner(348, 30);
        v.Raise(0.8 * g->pScale).Bend(Hips, 30);
        // The same fold as in the stall from tick 21 on. The Suplex and Snap Suplex jump before
        // that tick and get it here, while the Stalling Suplex has had it and now straightens his
        // legs.
        if (!Is(Anim::StallingSuplex)) v.Bend(Thighs, 35).Bend(Feet, 70);
    }
    if (During(100, 101)) v.Bend(Body, snap ? 40 : 10);
    // The target is worked out afresh from his own pX on each tick, so it stays 20 behind him and
    // he keeps moving instead of easing to a stop. At pX 300, facing +1, it is 280.
    if (During(100, 108)) g.EaseTo(g->pX - g->pDir * 20, 3);
    if (At(101) && !snap) ThrowOut(Backward, Anim::DropBackward);
    if (At(105)) ThrowOut(Backward, Anim::DropBackward);
    if (During(102, 107)) Smash(Hips, 1);
    // He lands a full pScale behind the grappler, further than the 0.6 of the way over; at pScale
    // 100 that is -60, then -100.
    if (During(104, 108)) Poses(266, 267).Tween(3).Place(-g->pScale).Partner(349, 10);  // the landing
    if (At(106)) Impact(Blow::OnBack, g->pGrappleAssist ? 8 : 6, 2);
    if (At(107)) Chain(Anim::LyingHeadlock, 4, 1);
    if (At(108)) {
        g.Nearer(1).Bounce(5);
        v.Nearer(-1).Bounce(10).Lower(20).Stagger(-g->pDir * 20).FallBack();
        g->pHurtTim = 3;
        g.Becomes(Anim::FlatOnBack);
        PartnerFalls(Anim::FlatOnBack);
        Release();
    }
}

/// 221 Brainbuster, 222 Stalling Brainbuster: straight down on his head.
void StandingMove::BrainbusterFinish() {
    if (During(100, 103)) {
        Poses(265, 264).Tween(3).FaceToFace().Place(-0.4 * g->pScale);
        g.EaseTo(g->pX - g->pDir * 20, 3).Bend(RightBicep, 15);
        v.Raise(g->pScale);
    }
    if (At(101, 105)) ThrowOut(Backward, Anim::DropBackward);
    if (During(104, 109)) Smash(Head, 1);
    if (During(104, 108)) Poses(270, 271).Tween(3).Place(-0.65 * g->pScale);
    if (At(106)) Impact(Blow::OnHead, 8, 2);
    if (At(108)) {
        g.Bounce(5);
        v.Bounce(10);
    }
    if (During(109, 112)) Poses(84, 55).Tween(3).Place(-0.85 * g->pScale);
    // Takes over from the order SuplexLift holds until 103, so the two ranges must go on meeting
    // without a gap.
    if (During(104, 112)) {
        VictimUnder();
        g.Back(LeftBicep).Front(LeftForearm | LeftHand);
    }
    if (At(112)) {
        g.Nearer(1).Stagger(0).Becomes(Anim::OnBack);
        v.Nearer(-1).Stagger(v->pDir * 25).Becomes(Anim::SlidingBackFall);
        Release();
    }
}

/// 223 German Suplex: from behind, over his own head, and held there in a bridge.
void StandingMove::GermanSuplex() {
    OneLine().VictimOver();
    g.IgnoreItems().Front(RightArm);
    v.IgnoreItems().Front(RightArm).Back(LeftArm);
    // No step below is written for a tick before 3, so the move has to begin there.
    StartAt(3);
    RunInAt(9);

    if (During(3, 5)) Poses(281, 282).Tween(3).SameWay().Place(35);  // the arms go round the waist
    if (During(6, 8)) Poses(283, 284).Tween(3).SameWay().Place(25);  // locked
    if (During(9, 12)) Poses(285, 286).Tween(3).SameWay().Place(25);  // sinks under him
    if (At(5)) g.StepSound();
    if (At(8)) RearCounters();
    if (At(12)) Counter(1, Anim::Bulldog, 4);

    if (During(13, 16)) {  // the lift
        Poses(287, 288).Tween(3).SameWay();
        // The slide comes before Place, so that the gap is set from where the grappler has moved
        // to, not from where he stood.
        g.Slide(-3).Raise(20);
        Place(5);
        v.Raise(20 + 0.35 * g->pScale);
    }
    if (At(15)) Reversal(2).Botch(Stat::Skill, 2).Counter(0, Anim::FallingFacebuster, 6);

    if (From(17)) {  // the bridge
        Poses(289, 290).Tween(3).SameWay();
        if (UpTo(20)) g.Slide(-5);
        Place(-60);
        g.Front(Head, 3000);
        if (UpTo(18)) g.Borrow(RightArm | LeftArm, 287);  // the hands stay locked round him
    }
    if (At(18)) Impact(Blow::OnBack, 8, 2);  // before the lift, which would keep him in the air
    if (During(17, 18)) v.Raise(0.3 * g->pScale);
    if (During(17, 19)) v.Bend(Thighs, -80).Bend(Feet, 80);
    // Adds 0 or 1 at random, which relies on the move id after DropBackward being a fitting fall
    // as well.
    if (At(17)) ThrowOut(Backward, Anim::DropBackward + Rnd(game, 0, 1));
    if (During(17, 20)) Smash(Head, 1);
    if (At(20)) {
        g.Bounce(5);
        v.Bounce(10);
    }

    // The two kicks split the ticks that Loop repeats below: right leg 30 to 40, left leg 41 to
    // 50.
    if (During(30, 40)) v.Tween(5).Bend(RightThigh, 30).Bend(RightFoot, 90);  // pinned, he kicks
    if (During(41, 50)) v.Tween(5).Bend(LeftThigh, 30).Bend(LeftFoot, 90);
    if (From(22)) {
        const bool pinned = Pin(Anim::FlatOnBack, Anim::BackFall);
        // The roll-up is tried once, at 22, and before the failed pin is dealt with, so it can
        // come either way: 3 in 20 when pinned, 1 in 20 when not.
        if (At(22) && Chance(pinned ? 3 : 1, 20)) return GoOnAs(Anim::SeatedRollUp, 9);
        if (!pinned) {
            g.Nearer(-1).SettleFlat(3);
            if (Holding()) v.Nearer(1).Stagger(-100 * g->pDir).Becomes(Anim::BackFall, 4);
            return Release();
        }
    }
    // From 22 on this is reached only while the pin holds, since a failed one has returned above.
    Loop(30, 50);
}

/// 224 Sleeper Hold: an arm across the throat from behind, until he fades, turns it or both sink down.
void StandingMove::SleeperHold() {
    VictimOver();
    g.Front(RightArm, 3000);
    if (From(5)) g.Front(LeftForearm | LeftHand);

    if (During(0, 2)) Poses(137, 234).Tween(3).SameWay().Place(30);  // steps in behind him
    if (During(3, 8)) {                                              // the grip
        const bool fromGround = cameFrom == Anim::GroundSleeperHold || cameFrom == Anim::GroundDragonSleeper || cameFrom == Anim::ChinLock;
        Poses(291, 292).Tween(fromGround ? 4 : 3).SameWay().Place(25);
        Apply(1, Anim::Stance, Anim::Stance);
    }
    if (At(3)) g.StepSound(0.5);
    if (During(9, 99)) return JumpTo(100);

    if (From(101)) {  // the hold
        Hold(0.2, 1, -1, {.wrench = {293, 294}, .rest = {291, 292}}).Approach(-25);
        // Drawn anew on each tick of the hold: 0 or 1 takes both down into the ground sleeper, 2
        // into the chin lock, anything else changes nothing. With no hold left it is set to 1000,
        // which matches neither test.
        const int sinks = Holding() ? Rnd(game, 0, 1000) : 1000;
        if (sinks <= 1) {
            g.Sound(sFall, 0.25);
            GoOnAs(Anim::GroundSleeperHold, 0);
        }
        if (sinks == 2) GoOnAs(Anim::ChinLock, 0);
        if (Chance(6, 100)) RearCounters();
    }
}
