/*
 * Takes the victim onto the shoulder and finishes the move in one of several ways. ShoulderCarry
 * plays the shared reach, lift and shift, then at tick 19 either passes the pair to another move
 * through its table or lets one of the finishing methods go on from 20. Those methods are called
 * on every tick and do nothing until their own windows open, so they must not use ticks below 20.
 * They free the victim when he has landed and may then play on with the grappler alone.
 */
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// The shoulder carry: the others hand the carried victim over at tick 19.
void StandingMove::ShoulderCarry() {
    // Each row names a carry, how the pair is turned, the move that takes over and the tick at
    // which it starts: Shoulder Press goes on as Press Slam at 21. Carries without a row, such as
    // Shoulder Boulder, play on in the methods below.
    static constexpr HandOver ends[] = {
        {Anim::ShoulderFacebuster, Turn::Round, Anim::FallingFacebuster, 3, 30},
        {Anim::ShoulderPress, Turn::Round, Anim::PressSlam, 21},
        {Anim::ShoulderSuplex, Turn::Keep, Anim::Suplex, 100},
        {Anim::ShoulderBulldog, Turn::Keep, Anim::Bulldog, 4},
        {Anim::ShoulderNorthernLights, Turn::Keep, Anim::NorthernLightsSuplex, 6},
        {Anim::ShoulderBellyToBelly, Turn::Keep, Anim::BellyToBellySuplex, 10},
        {Anim::ShoulderChokeSlam, Turn::Keep, Anim::ChokeSlam, 8},
        {Anim::ShoulderRockBottom, Turn::Keep, Anim::CollarBoneSlam, 12},
        {Anim::ShoulderSnapmare, Turn::LikeVictim, Anim::Snapmare, 6},
        {Anim::ShoulderTombstone, Turn::LikeVictim, Anim::Tombstone, 19},
    };
    OneLine();
    g.IgnoreItems();
    v.IgnoreItems();

    // After a run the Samoan Drop goes from 7 straight to the fall at 20. It thereby skips the
    // shift, the reversal and strength botch at 17 and the counters at 19.
    if (Is(Anim::SamoanDrop) && RanIn() && During(7, 19)) JumpTo(20);
    if (During(0, 4)) Poses(163, 165).Tween(3).FaceToFace().Place(50);  // the reach
    if (During(5, 13) || During(18, 19)) {                              // on the shoulder
        Poses(164, 166).Tween(3).FaceToFace().Place(10);
        v.Raise(Lift(0.5));
    }
    if (During(14, 17)) {  // the shift
        Poses(167, 166).Tween(3).Place(20);
        v.Raise(Lift(0.25)).Bend(Hips, -10).Bend(Head, 40).Bend(Thighs, -30).Bend(RightBicep, -20);
    }
    // This is the last tick on which the victim is drawn under the grappler by the shared code.
    // The knee strike stops at 23 because StrikeWithKnee draws him over from 24, and the Samoan
    // Drop goes on to 32, when he is released.
    const int last = Is(Anim::ShoulderBoulder)                         ? 29
                     : Is(Anim::ShoulderKneeStrike, Anim::ShoulderDDT) ? 23
                     : Is(Anim::SamoanDrop)                            ? 32
                                                                       : 19;
    if (UpTo(last)) {
        VictimUnder();
        v.Front(Head | RightLeg | RightArm);
    }
    if (At(4, 14)) g.StepSound();
    if (At(4)) LowHeadMoves();
    if (At(17)) Reversal(2).Botch(Stat::Strength, 2);
    // These counters have to stand before the hand-over, which happens in the same tick and is the
    // last chance for them in the moves of the table.
    if (At(19))
        Counter(1, Anim::TornadoDDT, 8)
            .Counter(0, Anim::Hurricanranna, 8)
            .Counter(1, Anim::PellgravePress, 1)
            .Counter(1, Anim::SunsetFlip, 11);
    if (At(19)) GoOnAs(ends);
    if (At(20)) Steer(Is(Anim::ShoulderKneeStrike) ? +1 : -1);

    if (Is(Anim::ShoulderBoulder)) ThrowOffShoulder();
    if (Is(Anim::ShoulderFaceDrop)) DropOnFace();
    // The knee strike needs both methods: DropBefore brings him down in 20 to 23, and
    // StrikeWithKnee takes over at 24. The DDT uses only the first.
    if (Is(Anim::ShoulderKneeStrike, Anim::ShoulderDDT)) DropBefore();
    if (Is(Anim::ShoulderKneeStrike)) StrikeWithKnee();
    if (Is(Anim::SamoanDrop)) SamoanDrop();
}

/// Shoulder Boulder: thrown off the shoulder.
void StandingMove::ThrowOffShoulder() {
    // The turn comes before the poses of the same tick, which already set the two facing the same
    // way.
    if (At(20)) g.TurnRound();
    if (During(20, 23)) {
        Poses(168, 169).Tween(2).SameWay().Place(20);
        v.Raise(Lift(0.8));
    }
    if (During(24, 26)) g.Pose(52).Tween(3);
    if (During(27, 32)) g.Pose(8).Tween(4);
    if (During(24, 28)) {
        v.Pose(53).Tween(3).Raise(20);
        Place(110);
    }
    if (At(25)) ThrowOut(Forward, Anim::DropBackward);
    if (During(25, 30)) Smash(Hips, 1);
    if (During(29, 32)) v.Pose(54).Tween(2).Slide(5);
    if (During(30, 31)) v.Bend(Thighs, -70).Bend(Feet, 90);  // his knees jerk up
    if (At(29)) Impact(Blow::OnBack, 10, 1);
    if (At(32)) v.Bounce(12);
    if (At(33)) {
        v.Stagger(g->pDir * 20).FallBack();
        Release();
    }
    // The victim was released at 33, so from here on only the grappler is moved, until he is back
    // in his stance at 37.
    if (During(33, 36)) g.Pose(1).Tween(3);
    if (At(37)) g.Becomes(Anim::Stance);
}

/// Shoulder Face Drop: spun off and dropped on his face.
void StandingMove::DropOnFace() {
    if (At(20)) g.TurnRound();
    if (During(20, 22)) {
        Poses(168, 169).Tween(3).SameWay().Place(20);
        v.Raise(Lift(0.85));
    }
    if (During(23, 25)) {
        Poses(168, 169).Tween(2).FaceToFace().Place(65);
        v.Raise(Lift(0.75));
    }
    // The shared code stopped drawing the victim under at 19, so it is taken up again here for the
    // drop.
    if (From(23)) {
        VictimUnder();
        g.Back(LeftArm);
    }
    if (At(24)) ThrowOut(Forward, Anim::DropForward);
    if (During(25, 31)) Smash(Hips, -1);
    if (During(26, 29)) {
        Poses(170, 87).Tween(3).Place(65);
        v.Bend(Hips, 50).Lower(15);
    }
    if (During(26, 33)) v.Front(Head);  // it comes down at his feet
    if (At(30)) Impact(Blow::OnHead, 10, 1);
    if (During(30, 33)) {
        Poses(171, 57).Tween(3, 2).Place(75);
        g.Slide(1);
    }
    if (During(30, 31)) g.Bend(Head, -60);
    if (At(34)) {
        g.Nearer(1);
        // The stagger goes either way at random: a Real() of 0.5 gives 0, and 0.9 gives 20.
        v.Nearer(-1).Bounce(10).Stagger(Whole(game.random.Real() * 50 - 25)).FallFront();
        Release();
    }
    if (During(34, 37)) g.Pose(54).Tween(3);
    if (At(38)) g.Stagger(0).Becomes(Anim::OnBack);
}

/// Shoulder Knee Strike and Shoulder DDT: he comes down before the grappler.
void StandingMove::DropBefore() {
    if (During(20, 23)) {
        Poses(168, 165).Tween(2, 3).FaceToFace().Place(50);
        v.Raise(Lift(0.65)).Bend(Hips, -5);
    }
    // The poses of 23 are set first, then the DDT's own move takes over at its tick 6, so the
    // shared descent ends here.
    if (Is(Anim::ShoulderDDT) && At(23)) GoOnAs(Anim::DDT, 6);
}

/// Shoulder Knee Strike: the knee meets him on the way.
void StandingMove::StrikeWithKnee() {
    if (During(24, 26)) {
        Poses(173, 166).Tween(2).Place(60);
        v.Bend(Hips, -30);
    }
    if (From(24)) {
        VictimOver();
        g.Front(RightArm | RightLeg);
    }
    if (At(25)) Impact(Blow::High, 10, 1);
    // The victim starts to collapse at 27, but the hold is not released until 32, when the
    // grappler returns to his stance.
    if (At(27)) {
        v->pSellA = -30;
        v.Becomes(Rnd(game, 0, 3) <= 1 ? Anim::CollapseOnHands : Anim::CollapseBack);
    }
    if (During(29, 31)) g.Pose(1);
    if (At(32)) {
        g.Becomes(Anim::Stance);
        Release();
    }
}

/// Samoan Drop: both fall backward.
void StandingMove::SamoanDrop() {
    if (During(20, 28)) g.Slide(-5);
    if (During(20, 23)) {
        Poses(174, 166).Tween(3).FaceToFace().Place(-55);
        g.Raise(45);
        // Both are raised by the same 45, so the jump does not change how high he lies on the
        // shoulder.
        v.Raise(45 + Lift(0.4)).Bend(Hips, 70);
    }
    if (At(23)) ThrowOut(Backward, Anim::FlipForward);
    if (During(24, 28)) {
        Poses(175, 166).Place(-70);
        v.Lower(55).Bend(Hips, 150);
    }
    if (During(26, 29)) Smash(Hips, 1);
    if (At(27)) Impact(Blow::OnBack, 7, 2);
    if (At(29)) {
        g.Bounce(10);
        v.Bounce(10);
    }
    if (During(29, 31)) v.Pose(54).Tween(2).Slide(3);
    // The follow-up hold is tried one tick before the release at 32, while the grappler still has
    // him.
    if (At(31)) Chain(Anim::LyingHeadlock, 4, 1);
    if (At(32)) {
        g.Nearer(1);
        v.Nearer(-1).Stagger(-g->pDir * 20).FallBack();
        Release();
    }
    if (During(29, 32)) g.Pose(84).Tween(3);
    // The victim is free by now. The grappler rolls over alone, takes pose 56, the same number as
    // given here, and gets up from it.
    if (At(33)) RollOnto(game, *g, 56);
    if (During(33, 34)) g.Pose(56).Tween(2);
    if (At(35)) g.Stagger(0).Becomes(Anim::PushUp);
}
