/*
 * Plays four throws tick by tick: each call draws the pose pair for the current window, sets the
 * distance between the men and lifts the one who is off the ground. The early ticks take the hold
 * and offer the counters, reversals and botches, all before the impact. Smash runs in a window
 * that opens before the impact and outlasts it. The last tick gives both men their next animation,
 * and Release follows.
 */
#include "bodies/body_moves.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// 377 Arm Drag: an arm over the shoulder, and he flies over it.
void StandingMove::ArmDrag() {
    StartAt(1);
    RunInAt(2);
    OneLine().VictimUnder();
    v.IgnoreItems().Front(RightArm);

    if (During(0, 4)) Poses(963, 235).Tween(3).GrapplerFaces().Place(45);  // hooks the arm
    if (At(4)) g.StepSound();
    if (During(5, 8)) {  // back to him, he rolls onto it
        Poses(964, 965).Tween(3).GrapplerSameWay().Place(-20);
        // The lift is a share of the grappler's pScale, as it is his back that bears the victim.
        // At a pScale of 100 this is 40, and 20 once the swing starts.
        v.Raise(0.4 * g->pScale);
        g.Front(RightForearm | RightHand);
    }
    if (At(5)) BackMoves();
    if (At(8)) Reversal(1).Botch(Stat::Skill, 1);
    if (During(9, 12)) {  // swings him over
        Poses(966, 967).Tween(3).GrapplerSameWay().Place(75);
        v.Raise(0.2 * g->pScale);
    }
    if (During(11, 17)) Smash(Head, 1);
    if (During(13, 17)) Poses(80, 968).Tween(3).GrapplerSameWay().Place(120);  // and lets go
    if (At(14)) Impact(Blow::OnBack, 5, 2);
    if (At(16)) {
        v.Bounce(5).Lower(10);
        Chain(Anim::GroundArmBar, 0, 0);
    }
    if (At(17)) {
        g.Nearer(1).Becomes(Anim::AllFours, catchesBreath);
        // Holding() has to be asked before Release() below; a victim no longer held is left as he
        // is.
        if (Holding()) v.Nearer(-1).Stagger(20 * g->pDir).FallBack();
        Release();
    }
}

/// 378 Flying Crossbody: level across his chest, and both go down.
void StandingMove::FlyingCrossbody() {
    constexpr int liesAcross = 177, shouldersDown = 176;
    StartAt(1);
    VictimLine().VictimOver();
    g.IgnoreItems().Front(RightArm | LeftArm);
    v.IgnoreItems().Back(LeftArm);

    if (During(0, 4)) {  // flies in
        Poses(975, 976).Tween(3).FaceToFace().Approach(25);
        // Here the grappler is the one in the air, so his lift is taken from the victim's pScale.
        g.Raise(0.3 * v->pScale);
    }
    if (At(4))
        Counter(1, Anim::PressSlam, 9)
            .Counter(1, Anim::Backbreaker, 9)
            .Counter(1, Anim::Powerslam, 5)
            .Counter(1, Anim::ShoulderBreaker, 5)
            .Botch(Stat::Strength, 1);
    if (During(4, 8)) Smash(Head, 0);
    if (From(5)) g.Front(Head);
    if (During(5, 8)) {  // lands on him
        Poses(178, 412).Tween(3).FaceToFace().Approach(-10);
        v.Lower(5);
    }
    if (At(6)) Impact(Blow::OnBack, 5, 1);
    if (At(8)) {
        g.Bounce(10);
        v.Bounce(10);
    }
    if (During(9, 11)) Poses(liesAcross, shouldersDown).Tween(3).FaceToFace().Approach(-10);
    if (At(11)) {
        if (Pin(Anim::Groggy, Anim::FlatOnBack)) {  // goes on as any pin
            // Ticks 9 to 11 draw these same two poses and pSell takes them into the pin; the
            // shared constants keep both places in step.
            g->pSell = liesAcross;
            v->pSell = shouldersDown;
            g.Becomes(Anim::Pinning, 3);
            v.Becomes(Anim::Pinned);
        } else {
            g.Nearer(-1).Stagger(0).Becomes(Anim::Groggy, catchesBreath);
            v.Nearer(1).Stagger(0).Becomes(Anim::PlainBackFall);
        }
        Release();
    }
}

/// 380 Monkey Flip: both feet against his belly, and he is thrown over.
void StandingMove::MonkeyFlip() {
    StartAt(2);
    OneLine().VictimUnder();
    g.Back(LeftArm | LeftLeg);
    v.IgnoreItems().Front(RightArm | RightLeg);

    if (During(0, 4)) Poses(718, 719).Tween(3).FaceToFace().Approach(50);  // jumps at him
    if (At(4)) Reversal(1).Botch(Stat::Skill, 3);
    if (At(4)) g.StepSound(0.5);
    if (During(5, 8)) Poses(992, 993).Tween(3).FaceToFace().Place(15);  // sits back, pulls him along
    if (At(6)) g.Sound(sFall, 0.25);
    // Rnd draws an id from the whole span between the two names, so the numbering of the moves
    // decides what can come up here.
    if (At(8)) Counter(1, Rnd(game, Anim::MountedPunches, Anim::ChokeHold), 6).Counter(0, Anim::Slingshot, 0).Counter(0, Anim::Spear, 0);
    if (At(9)) {
        g.Sound(sSwing, 0.5);
        Pop(game, g->id, Crowd::Mixed, 0);
    }
    if (During(9, 12)) {  // and over
        Poses(994, 995).Tween(3).FaceToFace().Place(-35);
        v.Raise(0.7 * g->pScale);
    }
    if (At(12)) ThrowOut(Backward, Anim::FlipForward);
    if (During(13, 16)) {
        // Tick 13 keeps the grappler in 994, his pose from the window before, while the victim
        // already goes over to 534; 991 follows from 14.
        Poses(At(13) ? 994 : 991, 534).Tween(3);
        v.Raise(0.5 * g->pScale).Bend(Hips, -30).Slide(16);
    }
    if (At(15)) ThrowOut(Backward, Anim::DropBackward);
    if (During(13, 20)) Smash(Hips, 1);
    if (During(17, 20)) {
        Poses(985, 84).Tween(3);
        // With 16 a tick over ticks 13 to 16 and 10 a tick here, his slide adds up to 64 + 40 =
        // 104.
        v.Slide(10);
    }
    if (At(18)) Impact(Blow::OnBack, 6, 0);
    if (At(20)) {
        g.Nearer(-1).Stagger(0).Becomes(Anim::OnBack);
        v.Nearer(1).Bounce(10).Stagger(40 * v->pDir).FallBack();
        Release();
    }
}

/// 381 Russian Legsweep: side by side, an arm over his neck, a leg behind his, and both fall back.
void StandingMove::RussianLegsweep() {
    StartAt(2);
    RunInAt(3);
    OneLine().VictimOver();
    g.IgnoreItems().Front(LeftForearm | LeftHand).Back(LeftLeg);
    v.IgnoreItems().Front(Head).Back(LeftLeg);
    if (From(4)) g.Front(RightForearm | RightHand);

    // The same pair is drawn twice: to take the hold, and again at 11 to 13 to come back from the
    // wind-up before the sweep.
    if (During(0, 5) || During(11, 13)) Poses(1008, 1009).Tween(UpTo(5) ? 2 : 3).GrapplerSameWay().Approach(30);  // beside him
    if (At(5)) g.StepSound(0.5);
    if (During(6, 10)) Poses(1010, 1011).Tween(3).GrapplerSameWay().Approach(30);  // winds up
    if (At(10)) Reversal(1).BackMoves();
    if (At(11)) g.Sound(sSwing, 0.5);
    if (During(14, 16)) Poses(1012, 1013).Tween(2).GrapplerSameWay().Approach(10);  // sweeps his legs
    if (At(16)) Botch(Stat::Skill, 1);
    if (During(16, 21)) Smash(Hips, 0);
    if (During(17, 21)) {
        Poses(1014, 1015).Tween(3);
        g.Slide(-5);
        v.Slide(-5);
        GrapplerSameWay().Approach(-10);
    }
    if (At(18)) Impact(Blow::Bent, 6, 1);
    if (At(20)) {
        g.Bounce(5).Lower(10);
        v.Bounce(5).Lower(10);
    }
    if (At(21)) {
        g.Nearer(-3).Stagger(-40 * g->pDir).Becomes(Anim::BackFall);
        v.Nearer(2).Stagger(-20 * v->pDir).FallBack();
        Release();
    }
}
