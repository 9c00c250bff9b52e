#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// 362 Burning Hammer: face up across the shoulders, then both fall back and he comes down on his head behind the grappler.
void StandingMove::BurningHammer() {
    OneLine();
    g.IgnoreItems();
    v.IgnoreItems();
    if (RanIn() && During(7, 19)) JumpTo(20);

    if (During(0, 4)) {  // ducks in from behind
        Poses(163, 234).Tween(3).SameWay().Place(55).VictimUnder();
        g.Front(RightForearm | RightHand | Head).Back(LeftArm);
        v.Front(RightArm).Back(LeftArm);
    }
    if (At(4, 14)) g.StepSound();
    if (At(4)) Counter(1, Anim::Headlock, 3).Counter(1, Anim::Bulldog, 4).Counter(1, Anim::HeadlockTakedown, 4);
    if (During(5, 13) || During(18, 19)) {  // across the shoulders
        Poses(164, 884).Tween(3).SameWay().Place(5);
        g.Bend(RightForearm, -15).Bend(LeftBicep, -20);
        v.Raise(Lift(0.6));
    }
    if (During(14, 17)) {  // hitched up
        Poses(167, 884).Tween(3).SameWay().Place(10);
        g.Bend(Body, -10).Bend(RightForearm, -15).Bend(LeftBicep, -20);
        v.Raise(Lift(0.35)).Bend(Head, -20).Bend(RightBicep | LeftBicep, 20).Bend(Thighs, 20);
    }
    if (From(5)) {
        VictimUnder();
        g.Back(RightArm);
        v.Front(RightArm | RightLeg);
    }
    if (At(17)) {
        Reversal(3).Botch(Stat::Strength, 3);
        Counter(1, Rnd(game, Anim::ReverseHurricanranna, Anim::VictoryRoll), 8);
    }
    if (At(18)) Steer(-1);
    if (At(19)) g.Sound(sSwing, 0.25);

    if (During(20, 23)) {  // falls back with him
        Poses(886, 885).Tween(3).SameWay().Place(-50);
        v.Raise(Lift(0.5));
    }
    if (At(20, 21)) {
        g.Raise(30);
        v.Raise(30);
    }
    if (At(23)) ThrowOut(Backward, Anim::FlipBackward);
    if (During(23, 29)) Smash(Head, 0);
    if (During(24, 28)) Poses(887, 888).Tween(3).SameWay().Place(-50);  // on his head
    if (At(25)) Impact(Blow::OnHead, 10, 2);
    if (At(29)) {
        g.Nearer(1);
        v.Nearer(-1).Bounce(10).Stagger(-50 * g->pDir);
        if (Holding()) v.Becomes(Anim::BackFall, 5);
        Release();
    }
    if (During(29, 32)) g.Pose(84).Tween(3).Nearer(1);
    if (At(30)) g.Lower(10).Bounce(5);
    if (At(33)) g.Stagger(0).Becomes(Anim::OnBack);
}

/// Lifts of a man who stands bent over, his head buried: he is swung up and laid over a shoulder, face up.
/// 363 Gutwrench Suplex throws him at once, 364 Reverse Shoulder Breaker and 365 Dominator from the shoulder;
/// 366 Crucifix Powerbomb and 374 stretch him up by the wrists, 372 hands him over from the shoulder.
void StandingMove::Gutwrench() {
    OneLine().VictimOver();
    g.IgnoreItems().Front(RightArm);
    v.IgnoreItems().Front(RightArm).Back(LeftArm);
    StartAt(2);
    if (During(16, 20) && !Is(Anim::GutwrenchSuplex, Anim::ReverseShoulderBreaker)) JumpTo(21);

    if (During(0, 5)) {  // the head buried, the arms round the waist
        Poses(889, 890).Tween(3).FaceToFace().Place(30);
        v.Front(RightLeg);
    }
    if (At(5)) {
        g.StepSound();
        BuriedHeadCounters();
    }
    if (During(6, 9)) {  // heaved up
        Poses(891, 892).Tween(3).FaceToFace().Place(5);
        v.Raise(0.55 * g->pScale);
    }
    if (At(9)) Botch(Stat::Skill, 1).Reversal(1).Counter(0, Anim::Hurricanranna, 8);

    if (Is(Anim::GutwrenchSuplex)) {  // thrown over as he turns
        if (At(10)) {
            g.TurnRound();
            Steer(+1);
            g.Snap(RightHand | LeftBicep, 893);
        }
        if (During(10, 13)) {
            Poses(893, 894).Tween(3).SameWay().Place(35, 2);
            v.Raise(0.5 * g->pScale);
        }
        if (At(13)) Counter(0, Anim::FallingFacebuster, 6);
        if (During(14, 18)) Poses(895, 896).Tween(3).SameWay().Place(65).Smash(Hips, 1);
        if (At(14)) ThrowOut(Forward, Anim::DropBackward);
        if (At(16)) Impact(Blow::OnBack, 6, 2);
        if (At(18)) {
            g.Lower(10).Bounce(5);
            v.Lower(20).Bounce(10);
        }
        if (At(19)) {
            g.Nearer(-1).Stagger(0).Becomes(Anim::AllFours);
            v.Nearer(1).Stagger(30 * g->pDir);
            if (Holding()) v.FallBack();
            Release();
        }
        return;
    }

    if (At(10)) Steer(+1);
    if (During(10, 20)) {  // on the shoulder
        Poses(897, 898).Tween(3).FaceToFace().Place(-10);
        v.Raise(0.55 * g->pScale);
    }
    if (At(15)) {
        g.StepSound();
        Botch(Stat::Skill, 1).Reversal(1).Counter(1, Anim::Hurricanranna, 14);
    }
    if (At(21)) {
        Counter(0, Anim::Backslide, 4).Counter(0, Rnd(game, Anim::SittingNeckbreaker, Anim::FallingNeckbreaker), 0);
        Counter(1, Anim::FallingClothesline, 4);
    }

    if (Is(Anim::ShoulderNeckbreaker) && At(21)) return GoOnAs(Anim::FallingNeckbreaker, 6);
    if (Is(Anim::ReverseShoulderBreaker)) return ShoulderOnKnee();
    if (Is(Anim::Dominator)) return Dominate();
    Crucify();
}

/// 364 Reverse Shoulder Breaker: the shoulder is driven on a knee.
void StandingMove::ShoulderOnKnee() {
    if (At(21)) g.Sound(sSwing, 0.25);
    if (During(21, 28)) {
        Poses(899, 900).Tween(3).FaceToFace().Place(25);
        v.Raise(0.15 * g->pScale);
    }
    if (At(23)) Impact(Blow::Bent, 7, 2);
    if (During(23, 33)) Smash(Head, 0);
    if (At(24)) {
        g.Lower(10).Bounce(5);
        v.Lower(20).Bounce(10);
    }
    if (During(29, 33)) Poses(901, 902).Tween(3).FaceToFace().Place(65);  // he rolls off
    if (At(30)) v.Sound(sFall, 0.25);
    if (At(33)) {
        g.Nearer(-1).Stagger(0).Becomes(Anim::Groggy);
        v.Nearer(1).Stagger(0);
        if (Holding()) v.Becomes(Anim::AllFours, 3);
        Release();
    }
}

/// 365 Dominator: thrown off the shoulder on his face.
void StandingMove::Dominate() {
    if (At(21)) g.Sound(sSwing, 0.25);
    if (During(21, 24)) {
        Poses(903, 904).Tween(3).FaceToFace().Place(30);
        v.Raise(0.35 * g->pScale);
    }
    if (During(25, 29)) Poses(905, 224).Tween(3).FaceToFace().Place(70).Smash(Hips, -1);
    if (At(25)) ThrowOut(Forward, Anim::DropForward);
    if (At(27)) Impact(Blow::OnBack, 7, 2);
    if (At(28)) v.Bounce(10);
    if (At(29)) {
        g.Nearer(-1).Becomes(Anim::Stance, -3);
        v.Nearer(1).Stagger(30 * g->pDir);
        if (Holding()) v.FallFront();
        Release();
    }
}

/// 366 Crucifix Powerbomb: held up by the wrists like a cross, then down on his back; its pin is the backslide's.
/// 374 lets him down as the sitting powerbomb does.
void StandingMove::Crucify() {
    if (During(21, 26)) {  // the hands take his wrists
        Poses(906, 907).Tween(3).FaceToFace().Place(-30);
        g.Front(Head);
        v.Raise(0.35 * g->pScale);
    }
    if (At(26)) Counter(1, Anim::Backslide, 4).Counter(1, Rnd(game, Anim::SittingNeckbreaker, Anim::FallingNeckbreaker), 0);
    if (At(27)) Steer(+1);
    if (At(28)) Botch(Stat::Strength, 2);
    if (During(27, 35)) {  // the cross
        Poses(908, 909).Tween(3).FaceToFace().Place(0);
        v.Raise(0.75 * g->pScale);
    }
    if (At(29)) Pop(game, g->id, Crowd::Loud, 0);
    if (Is(Anim::CrucifixSittingPowerbomb) && At(32)) return GoOnAs(Anim::SittingPowerbomb, 24);
    if (At(35)) Counter(1, Anim::Hurricanranna, 14);

    if (During(36, 39)) {  // thrown down
        Poses(910, 911).Tween(3).FaceToFace().Place(55);
        v.Raise(0.35 * g->pScale);
    }
    if (At(38)) ThrowOut(Forward, Anim::DropBackward);
    if (During(38, 44)) Smash(Head, 1);
    if (During(40, 44)) {
        g.Slide(5);
        v->pX += 5 * g->pDir;
        Poses(912, 913).Tween(3).FaceToFace().Place(60);
    }
    if (At(42)) Impact(Blow::OnBack, 8, 2);
    if (From(44)) {
        if (Pin(Anim::AllFours, Anim::BackFall)) return GoOnAs(Anim::Backslide, 20);
        if (g->pAnim != anim) return;
        g.Nearer(-1).Becomes(Anim::AllFours, -3);
        v.Nearer(1).Lower(20).Bounce(12).Stagger(50 * g->pDir);
        if (Holding()) game.random.Below(2) == 0 ? v.Becomes(Anim::BackFall, 2) : v.Becomes(Anim::PlainBackFall);
        Release();
    }
}
