#include "bodies/body_moves.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// The leap onto a standing man's shoulders. 281 Hurricanranna finishes here, 343 Plancha in its own function,
/// the others hand over from up there.
void StandingMove::Leap() {
    static constexpr HandOver ends[] = {
        {Anim::LeapingPancake, Turn::Keep, Anim::UnderhookFacebuster, 13},
        {Anim::LeapingDDT, Turn::Keep, Anim::TornadoDDT, 7},
        {Anim::LeapingBulldog, Turn::Keep, Anim::Bulldog, 4},
    };
    OneLine();
    v.IgnoreItems();
    SpringUp();
    if (During(8, 13)) {  // sits on the shoulders
        GrapplerFaces().Poses(385, 384).Tween(3).Approach(0);
        g.Raise(0.75 * v->pScale).Bend(LeftBicep, -15);
    }
    if (UpTo(13) || Is(Anim::Hurricanranna)) {
        VictimUnder();
        g.Back(LeftLeg | LeftArm);
        if (UpTo(21)) v.Front(RightArm);
    }
    if (At(6)) Reversal(1);
    if (At(7)) Botch(Stat::Agility, 1);
    if (At(10)) g.StepSound(1);
    if (At(12) && Is(Anim::Hurricanranna)) Steer(-1);
    if (At(13)) LeapCounters(+1);
    if (At(13)) GoOnAs(ends);

    if (!Is(Anim::Hurricanranna)) return;
    if (During(14, 26)) {
        g.Slide(-5);
        v->pX -= 5 * g->pDir;
    }
    if (During(14, 17)) {  // Hurricanranna: swings down backward, the head between his legs
        GrapplerFaces().Poses(517, 518).Tween(3).Approach(40);
        g.Raise(0.4 * v->pScale);
    }
    if (At(17)) Counter(1, Anim::ElevatedCrab, 0).Counter(1, Anim::Slingshot, 0).Botch(Stat::Agility, 1);
    if (During(18, 21)) {  // flings him over
        Poses(519, 520).Tween(3).FaceToFace().Place(-20, v->pTransition + 1);
        if (UpTo(20)) v.Raise(0.2 * g->pScale);
    }
    if (At(20)) ThrowOut(Backward, Anim::FlipForward);
    if (During(20, 25)) Smash(Hips, 1);
    if (During(22, 26)) {  // and lands on him
        Poses(521, t < 26 ? 522 : 176).Tween(3).FaceToFace().Place(-45);
        if (UpTo(23)) v.Raise(0.3 * g->pScale);
    }
    if (At(22)) Impact(Blow::OnHead, 8, 2);
    if (At(26)) {
        g.Bounce(5);
        v.Bounce(10);
        Counter(1, Anim::RollThrough, 0);
    }
    if (From(27)) {
        if (!Pin(Anim::AllFours, Anim::SlidingBackFall)) {
            g.Nearer(1).Stagger(0).Becomes(Anim::AllFours);
            if (Holding()) v.Nearer(-1).Stagger((At(27) ? 60 : 30) * v->pDir).FallBack();
            return Release();
        }
        if (At(27) || Chance(11, 100)) Counter(1, Anim::SunsetFlip, 15);
    }
}

/// 285 Northern Lights Suplex: the head under his arm, over the top and into a bridge.
void StandingMove::NorthernLightsSuplex() {
    OneLine().VictimUnder();
    v.IgnoreItems().Front(RightArm);
    g.Front(RightArm).Back(LeftLeg);
    RunInAt(3);

    if (During(0, 5)) Poses(524, 525).Tween(3).FaceToFace().Place(50);  // the waistlock
    if (At(4)) g.StepSound();
    if (At(5)) LowHeadMoves();
    if (During(6, 9)) {  // the lift
        Poses(526, 527).Tween(3).FaceToFace().Place(-10);
        v.Raise(0.85 * g->pScale);
    }
    if (At(9)) Reversal(2).Botch(Stat::Skill, 2).Steer(-1);
    if (During(10, 15)) Poses(528, 529).Tween(4).FaceToFace().Place(-65, 3);  // the bridge
    if (At(10)) v.Raise(20);
    if (At(10)) ThrowOut(Backward, Anim::FlipForward);
    if (During(10, 15)) Smash(Hips, 1);
    if (At(11)) Impact(Blow::OnBack, 6, 2);
    if (At(15)) {
        g.Bounce(5);
        v.Bounce(10);
    }
    if (From(16)) {
        v.Pose(176);
        if (!Pin(Anim::FlatOnBack, Anim::FlatOnBack)) {
            g.Nearer(1).SettleFlat().Stagger(-10 * g->pDir);
            if (Holding()) v.Nearer(-1).Stagger(At(16) ? 30 * v->pDir : 0).FallBack();
            return Release();
        }
        if (At(16) || Chance(11, 100)) Counter(1, Anim::SmallPackage, 10).Counter(1, Anim::LyingHeadlock, 4).Counter(1, Anim::AnacondaVice, 4);
    }
}

/// 286 Belly-To-Belly Suplex: hugged round the chest and thrown overhead.
void StandingMove::BellyToBellySuplex() {
    OneLine().VictimUnder();
    v.IgnoreItems().Front(RightArm);
    g.Front(RightArm).Back(LeftLeg);
    StartAt(2);
    RunInAt(4);

    if (During(10, 21)) {  // he flies over the grappler
        g.Slide(-1);
        v.Slide(UpTo(17) ? 15 : 10);
    }
    if (During(0, 6)) Poses(530, 531).Tween(3).FaceToFace().Place(30, 2);  // the grip
    if (At(5)) Counter(0, Anim::CollarBoneSlam, 6);
    if (At(5)) g.StepSound();
    if (During(7, 9)) Poses(474, 475).Tween(3).FaceToFace().Place(20);  // lifted off his feet
    if (At(9)) Counter(1, Anim::PellgravePress, 5).Counter(1, Anim::FallingClothesline, 2).Reversal(2).Botch(Stat::Strength, 2);
    if (During(10, 13)) {  // the throw
        Poses(532, 533).FaceToFace();
        v.Raise(0.8 * g->pScale);
    }
    if (During(14, 17)) {
        Poses(535, 534);
        v.Raise(0.5 * g->pScale).Front(Head);
    }
    if (At(13)) ThrowOut(Backward, Anim::FlipForward);
    if (At(15)) ThrowOut(Backward, Anim::DropBackward);
    if (During(14, 21)) Smash(Hips, 1);
    if (During(18, 21)) Poses(84, 84).v.Front(Head);  // both on their backs
    if (At(19)) Impact(Blow::OnBack, 7, 0);
    if (At(21)) {
        g.Bounce(5);
        v.Bounce(10);
    }
    if (At(22)) {
        g.Stagger(0).Becomes(Anim::OnBack);
        v.Stagger(40 * v->pDir);
        if (Holding()) v.FallBack();
        Release();
    }
}

/// 293 Fisherman's Suplex: a knee hooked, over into a bridge. 316 Cradle DDT drops the lifted man as a DDT.
void StandingMove::FishermansSuplex() {
    OneLine().VictimUnder();
    v.IgnoreItems();
    g.Back(LeftLeg | LeftArm);
    if (UpTo(9)) {  // the head comes out under his arm
        g.Front(RightBicep | RightForearm);
        v.Front(Head);
    }
    RunInAt(3);

    if (During(0, 5)) Poses(537, 538).Tween(3).FaceToFace().Place(55);  // hooks head and knee
    if (At(5)) g.StepSound();
    if (At(5)) Counter(1, Anim::NorthernLightsSuplex, 1);
    if (During(6, 9)) {  // the lift
        Poses(539, 540).Tween(3).FaceToFace().Place(25);
        v.Raise(0.8 * g->pScale);
    }
    if (At(9)) Reversal(2).Botch(Stat::Skill, 2);
    if (At(9) && Is(Anim::CradleDDT)) return GoOnAs(Anim::DDT, 6);
    if (During(10, 13)) {  // over the top
        Poses(541, 542).Tween(3).FaceToFace().Place(-70);
        v.Raise(0.5 * g->pScale);
    }
    if (At(13)) ThrowOut(Backward, Anim::DropBackward);
    if (From(14)) Poses(543, 544).Tween(3).FaceToFace().Place(-90);  // the bridge
    if (During(14, 17)) Smash(Hips, 1);
    if (At(16)) Impact(Blow::OnBack, 6, 2);
    if (At(17)) {
        g.Bounce(5);
        v.Bounce(10);
    }
    if (From(19)) {
        if (During(30, 40)) v.Tween(5).Bend(RightFoot, -20).Bend(LeftThigh, -45);
        if (!Pin(Anim::FlatOnBack, Anim::FlatOnBack)) {
            g.Nearer(1).SettleFlat();
            if (Holding()) v.Nearer(-1).Stagger(At(19) ? 30 * v->pDir : 0).FallBack();
            return Release();
        }
        if (At(19) || Chance(11, 100)) Counter(1, Anim::SmallPackage, 10).Counter(1, Anim::LyingHeadlock, 4).Counter(1, Anim::AnacondaVice, 4);
    }
    Loop(20, 40);
}

/// 294 Collar Bone Slam: an arm across the chest, lifted on it and driven down on his back.
void StandingMove::CollarBoneSlam() {
    const double taller = g->pScale - v->pScale;
    OneLine().VictimOver();
    v.IgnoreItems();
    RunInAt(7);
    if (UpTo(7) || From(16)) g.Front(RightArm);
    if (During(17, 24)) {
        g.Slide(5);
        v->pX += 5 * g->pDir;
    }

    if (During(0, 2)) Poses(513, 514).Tween(3).FaceToFace().Place(50);
    if (During(3, 7)) Poses(554, 555).Tween(3).FaceToFace().Place(30);  // steps in beside him
    if (At(5, 10)) g.StepSound();
    if (At(8)) Steer(+1);
    if (During(8, 11)) {  // the arm across his chest
        Poses(558, 559).Tween(3).FaceToFace().Place(-15, 2);
        g.Front(LeftForearm | LeftHand);
    }
    if (At(11)) Counter(1, Anim::DDT, 6).Reversal(3);
    if (During(12, 15)) {  // the lift
        Poses(556, 557).Tween(3).FaceToFace().Place(-30);
        v.Raise(taller);
    }
    if (At(14)) Botch(Stat::Strength, 3);
    if (During(16, 19)) {  // the swing
        Poses(560, 561).Tween(3).FaceToFace().Place(10, 2);
        v.Raise(taller);
    }
    if (At(15, 16)) {
        g.Raise(20);
        v.Raise(20);
    }
    if (During(20, 24)) Poses(562, 563).Tween(3).FaceToFace().Place(10).Smash(Hips, 1);  // the slam
    if (At(22)) Impact(Blow::OnBack, 10, 2);
    if (At(24)) {
        g.Bounce(5);
        v.Bounce(10);
    }
    if (At(25)) {
        g.Nearer(-1).Becomes(Anim::AllFours, catchesBreath);
        v.Nearer(1).Stagger(20 * g->pDir);
        if (Holding()) v.FallBack();
        Release();
    }
}
