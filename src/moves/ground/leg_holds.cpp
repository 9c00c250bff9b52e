#include "bodies/body_moves.h"
#include "moves/ground/hold_changes.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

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
    if (During(7, 12)) Poses(111, 110).Tween(4).Apply(-1, HoldEnd::GetsUp, HoldEnd::LiesFaceDown);
    if (During(7, 10)) v.Bend(Feet, 45);
    if (During(13, 99)) JumpTo(100);

    if (From(101)) Hold(0.3, 3, 1, {.wrench = {112, 113}, .rest = {111, 110}});
    if (From(7)) {
        VictimLine().Approach(0).VictimOver();
        g.Front(RightArm);
    }
    if (From(101) && Chance(3, 20)) Counter(1, Anim::Hurricanranna, 18);
}

/// 415 Elevated Crab: he stands and pulls both legs up to his chest.
void GroundMove::ElevatedCrab() {
    VictimOver();
    g.Front(RightArm);
    v.Back(LeftLeg);

    if (During(0, 6)) Poses(328, 329).Tween(4).FaceToFace().Place(25).Apply(-1, HoldEnd::GetsUp, HoldEnd::Kneels);
    if (UpTo(3)) v.Raise(95);  // head over heels from his back onto his chest
    if (At(2)) g.StepSound(1).Sound(sFall, 0.15);
    if (During(7, 99)) JumpTo(100);

    if (From(101)) {
        Hold(0.25, 3, 1, {.wrench = {330, 331}, .rest = {328, 329}}).Approach(25);
        TurnsInto(*this, {{2, Anim::BostonCrab, onTheSpot}, {2, Anim::HalfCrab, onTheSpot}});
        if (Chance(3, 20)) Counter(1, Anim::Hurricanranna, 18);
    }
}

/// 416 Figure 4 Leglock: the legs taken and crossed, both lie with them entangled.
void GroundMove::Figure4Leglock() {
    StartAt(1);

    if (During(1, 4)) {  // takes the legs
        GrapplerFaces();
        Poses(109, 108).Tween(2).Approach(25);
        if (UpTo(2)) g.Bend(LeftThigh, -75).Bend(LeftFoot, 85);
        g->pOverrideZ = v->pZ + 1;
        g.Back(LeftArm).Front(RightArm);
        v.Front(RightLeg);
    }
    if (At(2)) g.StepSound(1).Sound(sFall, 0.15);
    if (During(5, 7)) {  // bends one round his own and drops
        Poses(364, 332).Tween(2, 4);
        v.Bend(RightLeg | LeftThigh, -45);
    }
    if (At(5)) g.StepSound(1).Sound(sFall, 0.2);
    if (During(8, 13)) Poses(332, 333).Tween(3).Apply(-1, HoldEnd::OnBack, HoldEnd::LiesOnBack);
    if (From(5)) {
        VictimOver();
        v.Back(LeftLeg | LeftArm).Front(RightArm);
        g.Front(RightArm | RightLeg);
    }
    if (During(14, 99)) JumpTo(100);

    if (From(101)) Hold(0.25, 3, 1, {.wrench = {334, 335}, .rest = {332, 333}});
    if (From(5)) Approach(50, 5);
    if (From(101) && Chance(3, 20)) Counter(1, Anim::Figure4Leglock, 0).Counter(0, Anim::Slingshot, 5);
}

/// 419 Leg Stretch: one leg under his foot, the other pulled away.
void GroundMove::LegStretch() {
    VictimOver();
    g.Front(RightArm | RightLeg);

    if (During(0, 5)) Poses(367, 368).Tween(3).FaceToFace().Place(40).Apply(-1, HoldEnd::Stands, HoldEnd::OnBack);
    if (During(6, 99)) return JumpTo(110);

    if (From(101)) Hold(0.2, 1, 1, {.wrench = {367, 368}, .rest = {365, 366}}).Approach(0.4 * v->pScale);
}

/// 420 Ankle Lock: the man turned on his face, one foot twisted.
void GroundMove::AnkleLock() {
    VictimOver();
    g.Front(RightArm | (From(4) ? LeftForearm | LeftHand : Nothing));

    if (During(0, 3)) {
        if (UpTo(2)) FaceToFace();
        Poses(180, 58).Tween(2);
        if (At(3)) RollOver(*this);
        Approach(UpTo(2) ? 50 : -50);
    }
    if (At(3)) g.StepSound(0.5).Sound(sFall, 0.2);
    if (During(4, 8)) Poses(564, 565).Tween(3).Apply(-1, HoldEnd::GetsUp, HoldEnd::FaceDown);
    if (During(9, 99)) JumpTo(100);

    if (From(101)) Hold(0.3, 3, 1, {.wrench = {566, 567}, .rest = {564, 565}});
    if (From(4)) Approach(-0.5 * v->pScale);
    if (From(101)) {
        TurnsInto(*this, {{2, Anim::Surfboard, 4}});
        if (Chance(3, 20)) Counter(1, Anim::HeadlockTakedown, 4);
    }
}

/// 422 Boston Crab: both legs under his arms he steps over the man and sits down on him.
void GroundMove::BostonCrab() {
    VictimOver();
    g.Front(RightArm | RightLeg);

    if (During(0, 3)) Poses(572, 573).Tween(3).FaceToFace().Place(25);
    if (At(4)) {
        const double x = g->pX;
        g.TurnRound().Slide(-25).StepSound(1).Sound(sFall, 0.15);
        StaySeenAt(*g, x, g->pY);
        Poses(572, 574).Tween(1).FaceToFace().Place(25);
        v.Snap(Hips, 574);
    }
    if (During(5, 12)) Poses(575, 576).Tween(5).Apply(-1, HoldEnd::GetsUp, HoldEnd::LiesFaceDown);
    if (During(13, 99)) JumpTo(100);

    if (From(101)) Hold(0.3, 2, 1, {.wrench = {577, 578}, .rest = {575, 576}});
    if (From(5)) Approach(20);
    if (From(101)) {
        TurnsInto(*this, {{2, Anim::ElevatedCrab, onTheSpot}, {2, Is(Anim::HalfCrab) ? Anim::BostonCrab : Anim::HalfCrab, onTheSpot}});
        if (Chance(3, 20)) Counter(1, Anim::Hurricanranna, 18);
    }
}

/// 423 Half Crab: the same, with one leg left free. It lies on the mat and kicks while the other is wrenched.
void GroundMove::HalfCrab() {
    constexpr int turned = 5, faceDown = 56, wrenched = 578;
    BostonCrab();
    if (!Holding() || UpTo(turned - 1)) return;
    v.Borrow(LeftLeg, faceDown);
    if (v->pAnimFrame == wrenched) v.Bend(LeftFoot, 30);
}
