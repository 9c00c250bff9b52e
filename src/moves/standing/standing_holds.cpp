#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// 267 Headlock: held at the hip, until the hold ends, a counter takes it or both go to the ground.
void StandingMove::Headlock() {
    VictimUnder();
    v.Front(Head | RightForearm | RightHand);
    g.Front(RightForearm | RightHand);

    if (During(0, 5)) {  // the grip
        const bool reaching = t <= 1;
        GrapplerSameWay();
        Poses(reaching ? 29 : 461, 462).Tween(cameFrom == Anim::CrossfaceClutch ? 5 : 3).Place(-45);
        if (reaching) g.Bend(RightBicep, 20).Snap(Body | RightBicep, 29);
        Apply(1, Anim::Stance, Anim::Stance);
    }
    if (At(2)) g.StepSound(0.5);
    if (During(6, 99)) return JumpTo(110);

    if (From(101)) {  // the hold
        Hold(0.2, 1, -1, {.wrench = {461, 462}, .rest = {463, 464}}).Approach(45);
        if (Chance(2, 1000)) {
            g.Sound(sFall, 0.25);
            GoOnAs(Anim::CrossfaceClutch, 4);
        }
        if (Chance(6, 100)) BackMoves().Counter(1, Anim::IrishWhip, 0);
    }
}

/// 269 Abdominal Stretch: a leg hooked from behind, the trunk bent over the hip.
void StandingMove::AbdominalStretch() {
    VictimUnder();
    g.Back(RightFoot | LeftThigh | LeftArm);

    if (During(0, 2)) Poses(137, 234).Tween(3).SameWay().Place(30);  // steps in behind him
    if (During(3, 8)) {                                              // the grip
        Poses(470, 471).Tween(3).SameWay().Place(10);
        Apply(-1, Anim::Stance, Anim::Stance);
    }
    if (At(3)) g.StepSound(0.5);
    if (During(9, 99)) return JumpTo(100);

    if (From(101)) {  // the hold
        Hold(0.2, 2, -1, {.wrench = {472, 473}, .rest = {470, 471}}).Approach(-10);
        if (Chance(6, 100)) RearCounters();
    }
}

/// 270 Bear Hug: squeezed round the back, his feet hardly on the mat.
void StandingMove::BearHug() {
    VictimUnder();
    g.Back(LeftLeg | LeftArm);
    v.Back(LeftArm).Front(RightArm);

    if (During(0, 5)) {  // the grip
        const double taller = g->pScale - v->pScale;
        Poses(476, 477).Tween(3).FaceToFace().Place(20 + taller);
        v.Raise(taller);
        Apply(-1, Anim::Stance, Anim::Stance);
    }
    if (At(2)) g.StepSound(0.5);
    if (During(6, 99)) return JumpTo(100);

    if (From(101)) {  // the hold
        Hold(0.2, 2, -1, {.wrench = {474, 475}, .rest = {476, 477}}).Approach(20);
        if (Chance(6, 100)) {
            Counter(1, Anim::BellyToBellySuplex, 4).Counter(0, Anim::CodeBreaker, 8).Counter(1, Anim::PellgravePress, 1);
            Counter(1, Anim::BackBodyDrop, 1).Counter(1, Anim::FallingClothesline, 1).Counter(1, Anim::FlyingCrossbody, 0);
        }
    }
}
