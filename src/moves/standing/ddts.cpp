#include "core/game_state.h"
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
        const int way = game.random.Rounded(3);
        g.Nearer(-1).SettleFlat();
        v.Nearer(1);
        if (way <= 1) v.Stagger(v->pDir * (drifts ? 75 : 50)).Becomes(55, 5);
        if (way == 2) v.Lower(20).Stagger(v->pDir * -30).Becomes(54);
        if (way == 3) v.Stagger(v->pDir * -75).Becomes(53);
        Release();
    }
}

void StandingMove::TornadoDDT() { NotYet(); }
void StandingMove::Bulldog() { NotYet(); }
