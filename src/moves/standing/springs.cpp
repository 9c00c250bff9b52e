#include "arena/smashes.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/move_ids.h"
#include "moves/move_pins.h"
#include "moves/standing_moves.h"

// Moves in which the grappler springs at the victim or over him.

/// The crouch and the jump with which all leaps begin, up to tick 7.
void StandingMove::SpringUp() {
    RunInAt(2);
    if (g->pRunUp > 0) StartAt(4);
    if (UpTo(3)) Poses(513, 514).Tween(2).GrapplerFaces().Approach(50);
    if (During(4, 7)) {
        Poses(515, 516).Tween(3).GrapplerFaces().Approach(35);
        g.Raise(0.55 * v->pScale);
    }
    if (At(4)) g.Bend(RightBicep | LeftBicep, 45).Bend(RightForearm | LeftForearm, -45);  // the arms thrown up
}

/// 337 Code Breaker: both knees to the jaw, and down on his own back.
void StandingMove::CodeBreaker() {
    OneLine().VictimUnder();
    g.Back(LeftArm | LeftLeg);
    v.IgnoreItems().Front(RightArm);
    SpringUp();
    if (At(5)) Reversal(2);

    if (During(8, 12)) {  // the knees at the chin
        Poses(718, 719).Tween(3).GrapplerFaces().Approach(50);
        g.Raise(0.15 * v->pScale);
    }
    if (During(13, 17)) Poses(720, 721).Tween(3).FaceToFace().Place(40);  // on his back, the jaw on the knees
    if (At(11)) {
        Counter(1, Anim::BellyToBellySuplex, 7).Counter(2, Anim::Powerbomb, 20).Counter(1, Anim::Spear, 0).Counter(1, Anim::PellgravePress, 5);
        Counter(0, Rnd(game, Anim::Spinebuster, Anim::InvertedAtomicDrop), 6);
    }
    if (At(12)) Botch(Stat::Skill, 3).Counter(1, Anim::Slingshot, 5);
    if (During(13, 17)) {
        FindSmashes(game, *g, Slot::Hips, 0);
        Smash(Head, 0);
    }
    if (At(14)) Impact(Blow::OnHead, 8, 2);
    if (At(16)) {
        g.Lower(10).Bounce(5);
        v.Lower(20).Bounce(10);
    }
    if (At(17) && v->pOldAnim < Anim::Dive) Chain(Anim::FrontFaceLock, 4, 1);
    if (At(18)) {
        g.Nearer(1).SettleFlat();
        if (Holding()) {
            v->pSellA = -30;
            v.Nearer(-1).Stagger(-v->pDir * game.random.Below(50)).Becomes(game.random.OneIn(2) ? Anim::CollapseOnHands : Anim::CollapseBack);
        }
        Release();
    }
}

/// 343 Plancha, from the shoulders on which the leap has brought him: rides him down into a pin.
void StandingMove::Plancha() {
    VictimUnder();
    g.Back(LeftArm | LeftLeg);
    if (From(18)) v.Front(RightArm);

    if (During(14, 17)) {  // tips forward
        Poses(786, 787).Tween(3).GrapplerFaces().Approach(-10);
        g.Raise(0.45 * v->pScale);
    }
    if (During(18, 21)) Poses(788, 789).Tween(3).GrapplerFaces().Approach(-20);  // chest down across him
    if (During(14, 21)) Travel(5);
    if (From(22)) v.Pose(176);

    if (At(17)) Botch(Stat::Agility, 1);
    if (During(17, 21)) Smash(Hips, 1);
    if (At(19)) Impact(Blow::OnBack, 5, 2);
    if (At(21)) {
        g.Bounce(10);
        v.Bounce(10);
        Counter(1, Anim::RollThrough, 0);
    }
    if (From(22) && g->pAnim == anim) {
        if (!Pin(Anim::Groggy, Anim::PlainBackFall)) {
            g.Nearer(1).Stagger(0).Becomes(Anim::Groggy);
            if (Holding()) v.Nearer(-1).Stagger((At(22) ? -20 : 20) * v->pDir).Becomes(Anim::PlainBackFall);
            return Release();
        }
        if (At(22) || Chance(11, 100)) Counter(1, Anim::SunsetFlip, 15);
    }
}

/// 344 Pellgrave Press: springs onto his chest and sits him down.
void StandingMove::PellgravePress() {
    OneLine().VictimUnder();
    g.Front(RightArm).Back(LeftArm | LeftLeg);
    v.IgnoreItems().Front(RightArm);
    if (g->pRunUp > 0) StartAt(3);

    if (UpTo(4)) {  // the legs round him
        Poses(791, 790).Tween(3).GrapplerFaces().Approach(15);
        g.Raise(0.35 * v->pScale);
    }
    if (During(5, 8)) {  // rides him down
        Poses(792, 787).Tween(3).GrapplerFaces().Approach(10);
        g.Raise(0.1 * v->pScale);
    }
    if (During(9, 12)) Poses(793, 789).Tween(3).GrapplerFaces().Approach(-10);  // astride his chest
    if (From(5)) Travel(5);

    if (At(4)) Counter(1, Anim::BellyToBellySuplex, 7);
    if (At(5)) Reversal(1);
    if (At(6)) Botch(Stat::Agility, 1);
    if (During(8, 12)) Smash(Hips, 1);
    if (At(10)) Impact(Blow::OnBack, 5, 2);
    if (At(12)) {
        g.Bounce(5);
        v.Bounce(5);
        Counter(2, Anim::FrontFaceLock, 0).Counter(2, Anim::RollThrough, 0).Chain(Anim::MountedPunches, 6, 0);
    }
    if (At(13)) {
        g->pReleaseAnim = Anim::AllFours;
        v->pReleaseAnim = Anim::PlainBackFall;
        g.Nearer(1).Stagger(0).Becomes(Anim::AllFours);
        if (Holding()) v.Nearer(-1).Stagger(0).Becomes(Anim::PlainBackFall);
        Release();
    }
}

/// 345 Sunset Flip: over his head, and pulls him down backward into a pin. 346 Sunset Piledriver catches his head on the way.
void StandingMove::SunsetFlip() {
    OneLine();
    v.IgnoreItems();
    SpringUp();
    if (At(5)) Reversal(2);

    if (During(8, 10)) {  // over the head
        Poses(452, 453).Tween(2).FaceToFace().Approach(10);
        g.Raise(0.65 * v->pScale);
    }
    if (During(11, 14)) {  // dives down behind him
        Poses(794, 790).Tween(3).GrapplerFaces().Approach(-40);
        g.Raise(0.45 * v->pScale);
    }
    if (During(15, 18)) Poses(795, 787).Tween(3).GrapplerFaces().Place(-15);  // he topples over backward
    if (UpTo(7) || During(11, 14)) {
        VictimUnder();
        g.Back(LeftArm | LeftLeg);
        if (UpTo(7)) v.Front(RightArm);
    } else VictimOver();
    if (During(8, 10)) g.Front(RightBicep | RightForearm);
    if (During(15, 18)) {
        g.Front(RightLeg | RightForearm | RightHand);
        v.Front(RightArm).Back(LeftArm | LeftLeg);
        FindSmashes(game, *g, Slot::Hips, 0);
    }

    if (At(10)) LeapCounters(+1).Botch(Stat::Agility, 1);
    if (At(14)) Botch(Stat::Agility, 1);
    if (At(18)) {
        Counter(1, Rnd(game, Anim::MountedPunches, Anim::ChokeHold), 3).Counter(1, Anim::Hurricanranna, 22).Counter(1, Anim::Plancha, 17);
        const bool turned = v->pAnim == Anim::Hurricanranna || v->pAnim == Anim::Plancha;
        if (turned) ApplyMovePin(game, *v, *g, true);  // he sits on him at once
    }
    if (At(18) && Is(Anim::SunsetPiledriver)) return GoOnAs(Anim::Piledriver, 19);

    if (During(18, 23)) Smash(Hips, 0);
    if (At(20)) Impact(Blow::RollUp, 5, 1);
    if (From(19)) {  // folded up before him
        Poses(393, 394).Tween(3).FaceToFace();
        if (v->pFrictionX > 0) Approach(25);  // something stops him: the other gives way
        else Place(25);
        g.Front(RightLeg).Front(RightArm, 4000);
        v.Front(RightArm);
    }
    if (At(22)) {
        g.Bounce(5);
        v.Bounce(5);
    }
    if (At(23)) {
        if (Holding()) ApplyMovePin(game, *g, *v, true);
        GoOnAs(Anim::SittingPowerbomb, 32);
    }
}
