/*
 * Lifts a victim by the thighs and, depending on the move id, either drives him down from above or
 * drops him on a knee. The two moves share the grip, the rise, the ways out and the leap up to
 * tick 12, with their landings branching off from 11. Each branch then has its own impact, bounce
 * and release, so a change to a shared tick affects both.
 */
#include "bodies/body_moves.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// His head is low: 359 Spinebuster lifts him by the thighs and lands on top of him, 360 Inverted Atomic Drop on a knee.
void StandingMove::Spinebuster() {
    // The flag also shifts the drawing windows below, as the knee version lets go of the body
    // earlier: the arms are layered up to 15 instead of 18 or 22.
    const bool knee = Is(Anim::InvertedAtomicDrop);
    RunInAt(3);
    if (g->pRunUp > 0) StartAt(6);
    // With a run behind him he skips the end of the rise, and with it the reversal at 9. The
    // counters at 10 are still offered.
    if (RanIn() && During(8, 9)) JumpTo(10);
    OneLine().VictimOver();
    v.IgnoreItems().Back(LeftLeg);
    if (UpTo(knee ? 15 : 18)) v.Back(LeftArm).Front(RightArm);
    if (UpTo(knee ? 15 : 22)) g.Front(RightArm);
    if (During(6, knee ? 15 : 14)) g.Front(LeftForearm | LeftHand);

    if (During(0, 5)) {  // low, arms round his thighs
        Poses(869, 525).Tween(3).FaceToFace().Place(50);
        g.Front(Head);
        v.Bend(RightBicep, -25).Bend(LeftBicep, -20);
    }
    if (At(4)) g.StepSound();
    if (At(5)) LowHeadMoves();
    if (During(6, 10)) {  // rises with him
        Poses(867, 868).Tween(3).FaceToFace().Place(10);
        v.Raise(0.15 * g->pScale);
    }
    if (At(8) && knee) Botch(Stat::Skill, 1);
    if (At(9)) Reversal(2);
    if (At(10))
        Counter(2, Anim::TornadoDDT, 8)
            .Counter(0, Anim::CodeBreaker, 4)
            .Counter(1, Anim::PellgravePress, 1)
            .Counter(0, Anim::SunsetFlip, 8)
            .Steer(+1);
    if (During(11, 12)) {  // both leap
        g.Raise(knee ? 50 : 40);
        v.Raise(knee ? 50 : 40);
    }

    if (!knee) {
        if (During(11, 14)) {
            Travel(2);
            Poses(872, 873).Tween(3).FaceToFace().Place(30);
        }
        if (At(12)) Botch(Stat::Strength, 1);
        if (During(14, 18)) Smash(Head, 1);
        if (During(15, 18)) {  // on top of him
            // Travel rises from 2 to 5 as they come down, so the pair covers more ground in the
            // fall than in the leap.
            Travel(5);
            Poses(870, 871).Tween(3).FaceToFace().Approach(15);
            v.Front(RightLeg);
        }
        if (At(16)) Impact(Blow::OnBack, 6, 2);
        if (At(18)) {
            g.Bounce(5);
            v.Bounce(10).Lower(20);
            Counter(1, Anim::FrontFaceLock, 0).Counter(1, Anim::RollThrough, 0);
        }
        if (During(19, 22)) Poses(78, 874).Tween(3);
        // The leg hold is tried on the last tick before the release at 23.
        if (At(22)) Chain(Anim::HoldLegs, 0, 1);
        if (At(23)) {
            g.Nearer(-1).Stagger(0).Becomes(Anim::Groggy, catchesBreath);
            v.Nearer(1).Stagger(0).Becomes(Anim::OnBack);
            Release();
        }
    }
    if (knee) {
        constexpr int doubledUp = 864;
        if (During(11, 15)) {  // down on the knee
            Travel(3);
            Poses(876, 877).Tween(3).FaceToFace().Place(25);
        }
        if (At(13)) Impact(Blow::OnBack, 6, 2);
        if (During(13, 25)) Smash(Hips, 0);
        if (At(15)) {
            g.Bounce(5);
            v.Bounce(10).Lower(20);
        }
        // Nine ticks at -2 take him 18 away while the grappler stays on his knee.
        if (During(16, 24)) v.Slide(-2);  // he hops away
        if (During(16, 19)) Poses(10, 878);
        if (During(20, 23)) v.Pose(879);
        if (At(22)) v.Sound(sFall, 0.5);
        if (During(24, 27)) v.Pose(doubledUp).Tween(3);
        if (At(27)) {
            g.Nearer(-1).Stagger(0).Becomes(Anim::Groggy);
            // The pose he ends in is also stored as pSell before he goes to OnBack, so both use
            // the one constant and must change together.
            v->pSell = doubledUp;
            v.Nearer(1).Stagger(0).Becomes(Anim::OnBack, 2);
            Release();
        }
    }
}
