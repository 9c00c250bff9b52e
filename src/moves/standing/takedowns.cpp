#include "core/sound.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// 338 Spear: the shoulder driven into the belly, at a run.
void StandingMove::Spear() {
    OneLine().VictimUnder();
    g.IgnoreItems().Back(LeftArm | LeftLeg);
    v.IgnoreItems().Front(RightArm | RightLeg);

    if (UpTo(10)) {
        g.Slide(5);
        v.Slide(5);
    }
    if (During(0, 4)) Poses(761, 762).Tween(3).FaceToFace().Place(0.5 * g->pScale);   // folds him over the shoulder
    if (During(5, 8)) Poses(763, 764).Tween(3).FaceToFace().Place(0.5 * g->pScale);   // drives him down
    if (During(9, 13)) Poses(79, 58).Tween(3).FaceToFace().Place(0.3 * g->pScale);    // over him on hands and knees
    if (At(2)) g.StepSound(1);
    if (At(4)) Reversal(1).LowHeadMoves().Counter(1, Anim::DDT, 5).Botch(Stat::Strength, 1);
    if (During(5, 8)) Smash(Hips, 1);
    if (At(6)) Impact(Blow::OnBack, 4, 2);
    if (At(8)) {
        Counter(2, Anim::FrontFaceLock, 4).Counter(2, Anim::RollThrough, 0);
        g.Lower(10).Bounce(5);
        v.Lower(20).Bounce(10);
    }
    if (At(13)) Chain(Anim::MountedPunches, 6, 0);
    if (At(14)) {
        g.Nearer(1).Stagger(0).Becomes(Anim::AllFours);
        if (Holding()) v.Nearer(-1).Stagger(0).Becomes(Anim::OnBack);
        Release();
    }
}

/// 339 Grab Legs: dives for the knees, takes both feet up and keeps them.
void StandingMove::GrabLegs() {
    OneLine().VictimOver();

    if (UpTo(2)) Poses(765, 766).Tween(2).FaceToFace().Place(50);         // the dive
    if (During(3, 6)) Poses(772, 773).Tween(3).FaceToFace().Place(50);    // pulls the legs up
    if (From(7)) Poses(106, 107).Tween(3).FaceToFace().Place(50);         // stands with a foot in each hand
    if (At(7)) g.Snap(LeftBicep, 106);
    if (UpTo(6)) {
        g.Front(RightArm).Back(LeftArm);
        v.Back(LeftArm, 4000).Back(LeftLeg);
    } else {
        g.Front(RightArm, acrossBodies).Back(LeftBicep | LeftForearm, acrossBodies);
        v.Back(LeftLeg, acrossBodies);
    }
    if (At(4)) Impact(Blow::OnBack, 2, 1);
    if (At(6)) v.Lower(20).Bounce(10);
    if (At(7)) Counter(1, Anim::FrontFaceLock, 4);
    if (At(10)) GoOnAs(Anim::HoldLegs, 3);
}

/// 340 Dragon Screw: spins down under the caught foot and wrings him off the other.
void StandingMove::DragonScrew() {
    constexpr int holdsLeg = 61;
    OneLine();
    v.IgnoreItems();

    if (At(7, 10)) g.TurnRound();
    if (During(0, 3)) Poses(653, 119).Tween(2).FaceToFace().Place(50);      // the foot in both hands
    if (During(4, 6)) Poses(768, 119).Tween(2).FaceToFace().Place(50);      // folds over it
    if (During(7, 9)) Poses(767, 770).Tween(2).FaceToFace().Place(-60);     // spins, his back to him
    if (During(10, 12)) Poses(771, 769).Tween(2).FaceToFace().Place(60);    // through the spin
    if (During(13, 15)) Poses(8, 61).Tween(2).FaceToFace().Place(60);       // stoops over him
    if (During(11, 12)) g.Pose(8).Tween(3);
    if (During(12, 13)) v.Pose(62);
    if (At(7)) v.Snap(LeftLeg, 770);
    if (At(10)) {
        g.Snap(Hips | RightLeg | LeftLeg, 771);
        v.Snap(Hips | LeftLeg, 769);
    }

    if (During(4, 6)) {
        VictimUnder();
        g.Back(LeftArm);
    } else {
        VictimOver();
        g.Front(RightArm);
    }
    if (During(7, 9)) {
        g.Back(LeftArm);
        v.Back(LeftArm);
    }

    if (At(6)) Reversal(1);
    if (At(7)) {
        g.Sound(sSwing, 0.5);
        if (Holding()) PainSound(game, *v, 0.5);
    }
    if (At(8)) Botch(Stat::Skill, 1);
    if (During(10, 15)) Smash(Hips, 0);
    if (At(13)) Impact(Blow::OnBack, 5, 2);
    if (At(15)) {
        v.Lower(20).Bounce(10);
        Chain(Anim::HoldLegs, 0, 0);
    }
    if (At(16)) {
        g.Nearer(-1).Becomes(Anim::Groggy);
        if (Holding()) {
            v.Nearer(1).Stagger(0).Becomes(Anim::OnBack, 2);
            v->pSell = holdsLeg;
        }
        Release();
    }
}

/// 341 Headlock Takedown: over the hip, and down with the head still under the arm.
void StandingMove::HeadlockTakedown() {
    OneLine();
    v.IgnoreItems();

    if (UpTo(3)) Poses(463, 464).Tween(3).GrapplerSameWay().Place(-45);  // the headlock, his back to him
    if (UpTo(1)) g.Pose(29).Bend(RightBicep, 20).Snap(Body | RightBicep, 29);
    if (During(4, 6)) Poses(774, 775).Tween(2).GrapplerSameWay().Place(0);  // over the hip
    if (During(7, 9)) Poses(776, 777).Tween(2).SameWay().Place(30);         // down together
    if (At(10)) g.TurnRound().Snap(Hips, 778);
    if (During(10, 13)) Poses(778, 779).Tween(3).FaceToFace().Place(-70);  // lies with the headlock on
    if (During(4, 13)) {
        VictimOver();
        g.Front(RightArm);
        v.Back(LeftArm);
    }

    if (At(3)) g.StepSound(0.5);
    if (At(3)) BackMoves();
    if (At(5)) Reversal(1);
    if (At(6)) Botch(Stat::Skill, 1);
    if (During(9, 13)) Smash(Head, 1);
    if (At(10)) Impact(Blow::OnBack, 5, 2);
    if (At(13)) {
        g.Lower(10).Bounce(5);
        v.Lower(20).Bounce(10);
        Chain(Anim::LyingHeadlock, 4, 0);
    }
    if (At(13) && g->pAnim == anim) {
        g.Nearer(1).Becomes(Anim::AllFours).TurnRound().Pose(56).Snap(Body | RightArm, 56);  // the near arm would swing through the mat
        TakeAngles(g, Hips, 56);
        if (Holding()) v.Nearer(-1).Stagger(30 * v->pDir).FallBack();
        Release();
    }
}

/// 342 Back Body Drop: stoops before him and throws him high over his back.
void StandingMove::BackBodyDrop() {
    OneLine().VictimUnder();
    g.Front(RightArm);
    v.IgnoreItems().Front(RightArm);
    StartAt(1);

    if (UpTo(5)) Poses(524, 525).Tween(3).FaceToFace().Place(50);  // his head under the other's belly
    if (During(6, 9)) {                                            // straightens up
        Poses(782, 783).Tween(3).FaceToFace().Place(-25);
        v.Raise(1.3 * g->pScale);
    }
    if (During(10, 13)) {  // he falls behind his back
        Poses(784, 785).Tween(3);
        v.Raise(0.8 * g->pScale).Slide(15);
    }
    if (At(14)) g.TurnRound();
    if (During(14, 17)) {
        Poses(1, 534).Tween(3);
        v.Slide(10);
    }

    if (At(4)) g.StepSound();
    if (At(5)) LowHeadMoves();
    if (At(6)) {
        g.Sound(sSwing, 0.5);
        if (Holding()) PainSound(game, *v, 0.5);
        Reversal(1);
    }
    if (At(7)) {
        Counter(1, Anim::TornadoDDT, 8).Counter(0, Anim::Hurricanranna, 14).Counter(0, Anim::Plancha, 14);
        Counter(1, Anim::PellgravePress, 1).Counter(1, Anim::SunsetFlip, 11).Botch(Stat::Skill, 1);
    }
    if (At(9)) ThrowOut(Backward, Anim::FlipForward);
    if (At(13)) ThrowOut(Backward, Anim::DropBackward);
    if (From(14)) Smash(Hips, 1);
    if (At(15)) Impact(Blow::OnBack, 6, 0);
    if (At(17)) v.Bounce(10);
    if (At(18)) {
        g.Becomes(Anim::Stance);
        if (Holding()) v.Stagger(40 * v->pDir).FallBack();
        Release();
    }
}
