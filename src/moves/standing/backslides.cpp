#include "core/helpers.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// 367 Backslide: back to back, elbows hooked, and over his back onto the shoulders. Also the pin of a crucifix powerbomb.
void StandingMove::Backslide() {
    constexpr int inFront = 4000;
    OneLine().VictimOver();
    v.IgnoreItems().Front(RightArm).Back(LeftArm);
    g.Front(RightBicep, From(16) ? inFront : 2000).Front(RightForearm | RightHand, UpTo(3) ? 2000 : inFront);

    if (UpTo(3)) Poses(29, 29).Tween(3);  // turns his back to him
    if (At(1) && !Reversing() && (cameFrom == Anim::LockUp || cameFrom == Anim::CatchStrike)) GrapplerSameWay();
    if (During(1, 3)) FaceToFace().Place(-40);
    if (At(4, 8)) g.StepSound(0.5);
    if (During(4, 7)) Poses(914, 914).Tween(3).FaceToFace().Place(-25);  // hooks his elbows
    if (At(7)) Counter(1, Rnd(game, Anim::SittingNeckbreaker, Anim::FallingNeckbreaker), 0).Counter(0, Anim::CrucifixPowerbomb, 21);
    if (During(8, 11)) Poses(915, 916).Tween(3).FaceToFace().Place(-10);  // pulls him onto his back
    if (At(11)) Reversal(1).Botch(Stat::Skill, 1).Counter(5, Anim::Backslide, 4);
    if (During(12, 15)) {  // and over it
        Poses(917, 918).Tween(3).FaceToFace().Place(15);
        g.Front(Head);
    }
    if (During(12, 19)) Smash(Head, 0);
    if (At(18)) {
        Impact(Blow::RollUp, 4, 1);
        v.Bounce(5).Lower(10);
    }
    if (From(16)) {  // presses his arms down
        Poses(919, During(24, 29) ? 921 : 920).Tween(3).FaceToFace();
        if (cameFrom == Anim::CrucifixPowerbomb || v->pFrictionX > 0) Approach(40);
        else Place(40);
    }
    Loop(18, 28);
    if (From(20) && !Pin(Anim::AllFours, Anim::BackFall, true)) {
        g.Nearer(-1).Stagger(0).Becomes(Anim::AllFours);
        v.Nearer(1).Stagger(-30 * v->pDir).Becomes(Anim::BackFall);
        Release();
    }
}

/// 379 Seated Roll-Up: sits down behind him and rolls him up over his lap.
void StandingMove::SeatedRollUp() {
    StartAt(1);
    OneLine().VictimUnder();
    g.IgnoreItems().Back(LeftArm | LeftLeg);
    v.IgnoreItems().Front(RightArm);

    if (During(0, 4)) Poses(285, 286).Tween(3).SameWay().Place(25);  // arms round his waist
    if (At(4)) RearCounters();
    if (During(5, 8)) {  // sits down with him
        Poses(984, 985).Tween(3).SameWay().Place(0);
        v.Raise(0.25 * g->pScale);
    }
    if (At(6)) g.Sound(sFall, 0.5);
    if (At(6)) Botch(Stat::Skill, 1);
    if (At(7)) Reversal(1);
    if (During(9, 12)) Poses(986, 987).Tween(3).SameWay().Place(-20);  // rolls him over his head
    if (During(9, 13)) Smash(Hips, 0);
    if (At(12)) Impact(Blow::RollUp, 4, 1);
    if (From(13)) {  // leans on his legs
        const bool struggling = During(17, 27) || During(37, 47);
        Poses(struggling ? 990 : 988, struggling ? 991 : 989).Tween(From(20) ? 4 : 3).SameWay().Approach(-15);
    }
    if (During(13, 14)) g.Raise(30);  // the feet come under him
    if (At(16)) {
        g.Bounce(5);
        v.Bounce(5);
    }
    if (From(20)) {
        if (!Pin(Anim::Groggy, Anim::BackFall, true)) {
            g->pHurtTim = 3;
            g.Nearer(1).Stagger(0).Becomes(Anim::Groggy);
            v.Nearer(-1).Stagger(-50 * g->pDir).Becomes(Anim::BackFall, 4);
            return Release();
        }
        if (At(20) || Chance(11, 100)) Counter(2, Anim::SeatedRollUp, 5);
    }
    Loop(36, 56);
}
