#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// 264 DDT: a front facelock, then both fall back and the victim's head meets the mat.
void StandingMove::DDT() {
    const bool drifts = RanIn() || cameFrom == Anim::TornadoDDT;
    OneLine().VictimOver();
    g.IgnoreItems().Front(RightBicep | RightForearm);
    v.IgnoreItems();
    RunInAt(5);
    if (drifts) g.Slide(-5);

    if (During(0, 5)) Poses(446, 447).Tween(3).FaceToFace().Place(45);  // the facelock
    if (At(4)) g.StepSound();
    if (At(5)) BuriedHeadCounters();
    if (During(6, 9)) {  // the drop
        Poses(448, 449).Tween(3).FaceToFace().Place(15);
        v.Raise(0.35 * g->pScale);
    }
    if (During(6, 8) && cameFrom == Anim::TornadoDDT) g.Bend(Thighs, -30).Bend(Feet, 70);  // drawn up, as he has just swung round
    if (At(7)) Reversal(2);
    if (At(7, 8)) {
        g.Raise(30);
        v.Raise(30);
    }
    if (At(9)) Botch(Stat::Skill, 1);
    if (During(7, 13)) Smash(Head, 0);
    if (During(10, 14)) Poses(450, 451).Tween(3).FaceToFace().Place(-20);  // on his head
    if (At(11)) Impact(Blow::OnHead, 7, 2);
    if (At(13)) {
        g.Bounce(10);
        v.Lower(20).Bounce(10);
    }
    if (At(14)) Chain(Anim::FrontFaceLock, 4, 1);
    if (At(15)) {
        const int way = Rnd(game, 0, 3);
        g.Nearer(-1).SettleFlat();
        v.Nearer(1);
        if (way <= 1) v.Stagger(v->pDir * (drifts ? 75 : 50)).Becomes(Anim::ForwardRoll, 5);
        if (way == 2) v.Lower(20).Stagger(v->pDir * -30).Becomes(Anim::PlainFrontFall);
        if (way == 3) v.Stagger(v->pDir * -75).Becomes(Anim::FrontFall);
        Release();
    }
}

/// 265 Tornado DDT: leaps at the head and swings round him. The finish is the DDT's.
void StandingMove::TornadoDDT() {
    const bool fromLockUp = cameFrom == Anim::LockUp, swings = fromLockUp || game.screen == Screen::Editor;
    OneLine().VictimOver();
    g.IgnoreItems().Front(RightBicep | RightForearm);
    v.IgnoreItems();
    if (RanIn() || g->pRunUp > 0) StartAt(6);
    if (fromLockUp && (From(8) || RanIn())) g.Slide(UpTo(12) ? 5 : -5);

    if (During(0, 3)) Poses(446, 447).Tween(3).FaceToFace().Place(45);     // the facelock
    if (During(4, 7)) Poses(454, 455).Tween(3, 2).FaceToFace().Place(45);  // springs up
    if (At(3)) g.StepSound();
    if (At(6) && fromLockUp) Reversal(2);
    if (During(8, 10)) {  // hangs on the neck
        Poses(452, 453).Tween(2).FaceToFace();
        if (RanIn()) Place(10);
        else Approach(10);
        g.Raise(0.55 * v->pScale);
    }
    if (At(9) && fromLockUp) Botch(Stat::Agility, 2);
    if (At(10)) LeapCounters(+1);
    if (!swings && From(11)) return GoOnAs(Anim::DDT, 5);
    if (At(13) && fromLockUp) {
        SwingRound(*g, Hips | Body | Head | RightLeg | LeftLeg);
        SwingRound(*v, Hips | Body | Head | RightArm | LeftArm);
        g.Slide(-5);
        v->pX += 5 * g->pDir;
    }
    if (During(11, 13)) {  // swings round him
        Poses(456, 457).Tween(2).FaceToFace().Place(10);
        g.Raise(0.3 * v->pScale).Front(RightForearm, 0);
    }
    if (During(12, 13) && fromLockUp) {  // halfway, on the far side of him
        Poses(1347, 1348);
        g.Front(RightForearm);
    }
    if (From(14)) Poses(446, 447).GoOnAs(Anim::DDT, 5);  // the facelock again
}

/// 268 Bulldog: a side headlock at a run, then he leaps and drives the face into the mat.
void StandingMove::Bulldog() {
    const bool leapfrogged = cameFrom == Anim::LeapfrogBulldog;
    VictimUnder();
    v.Front(Head | RightForearm | RightHand);
    g.Front(RightForearm | RightHand);
    if (From(4) || RanIn()) (From(9) || leapfrogged ? v : g).Slide(5);

    if (During(0, 3)) {  // the headlock
        const bool reaching = t <= 1;
        GrapplerSameWay().Poses(reaching ? 29 : 461, 462).Tween(2).Place(-45);
        if (reaching) g.Bend(RightBicep, 20).Snap(Body | RightBicep, 29);
    }
    if (At(3)) g.StepSound();
    if (At(3)) BackMoves();
    if (During(4, 8)) {  // runs and leaps
        GrapplerSameWay().Poses(466, 467).Tween(cameFrom == Anim::LeapingBulldog ? 2 : 3);
        if (leapfrogged) Approach(35);
        else Place(-35);
        g.Raise(0.35 * v->pScale);
    }
    if (During(4, 6) && cameFrom > 0 && cameFrom != Anim::LockUp && !leapfrogged) g.Borrow(RightArm, 137);
    if (At(5)) Reversal(1);
    if (At(8)) Botch(Stat::Skill, 1);
    if (During(7, 12)) Smash(Head, -1);
    if (During(9, 14)) GrapplerSameWay().Poses(468, 469).Tween(3).Approach(60);  // face down
    if (At(11)) Impact(Blow::OnHead, 7, 2);
    if (At(12)) {
        g.Bounce(10);
        v.Bounce(10);
    }
    if (At(13)) Chain(Anim::CrossfaceClutch, 4, 1);
    if (At(14)) {
        g.Nearer(-1).Stagger(40 * g->pDir).Becomes(Anim::SlidingBackFall, 6);
        v.Nearer(1).Stagger(Whole(game.random.Real() * 50 - 25));
        if (Holding()) v.FallFront();
        if (v->pAnim == Anim::PlainFrontFall) v.Stagger(20 * v->pDir).Becomes(Anim::FaceDown);
        Release();
    }
}
