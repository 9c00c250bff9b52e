#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// 324 Tombstone: scooped up head down against the chest. Others begin as it does: 244 and 330 hand over on the way,
/// 329 Shoulder Breaker and 331 Inverted Piledriver end as 324 until their own ends are written.
void StandingMove::Tombstone() {
    constexpr int catchesBreath = -5;
    OneLine();
    v.IgnoreItems();
    if (RanIn() && During(5, 14)) JumpTo(15);

    if (During(0, 4)) {  // the scoop
        Poses(49, 29).Tween(3, 4).FaceToFace().Place(40).VictimUnder();
        if (!Reversing()) g.Slide(1);
        g.Back(RightForearm);
        v.Bend(RightThigh, 10).Front(RightLeg);
    }
    if (At(5)) g.StepSound();
    if (At(10, 19)) Steer(+1);
    if (During(5, 8)) {  // tipped over
        Poses(397, 398).Tween(3).SameWay().Place(-10);
        g.Borrow(t <= 6 ? LeftArm : RightArm, 137);
        v.Raise(Lift(0.1)).Back(LeftArm | LeftLeg);
    }
    if (During(5, 28)) {
        VictimOver();
        g.Front(RightForearm | LeftForearm);
    }
    if (During(9, 14)) {  // upside down
        Poses(700, 701).Tween(3).SameWay().Place(-5);
        v.Raise(Lift(0.55) + g->pScale - v->pScale);
    }
    if (At(14)) Reversal(1).Counter(1, Anim::VictoryRoll, 14);
    if (From(14) && Is(Anim::TombstoneSnapmare)) return GoOnAs(Anim::Snapmare, 6);
    if (During(15, 18)) {  // sinks
        Poses(707, 701).Tween(3).SameWay().Place(0);
        v.Raise(Lift(0.25) + g->pScale - v->pScale);
    }
    if (During(19, 22)) {  // hops
        Poses(705, 706).Tween(3).SameWay().Place(-5);
        v.Raise(Lift(0.6) + g->pScale - v->pScale);
    }
    if (During(19, 25)) g.Slide(3);
    if (During(19, 23)) {
        const double hop = During(20, 21) ? 40 : 20;
        g.Raise(hop);
        v.Raise(hop);
    }
    if (At(20)) Botch(Stat::Strength, 2);
    if (At(20) && Is(Anim::ShoulderPowerslam)) return GoOnAs(Anim::Powerslam, 5);
    if (At(21)) Counter(0, Rnd(game, Anim::SittingFacebuster, Anim::FallingFacebuster), 6);

    if (During(23, 28)) {  // and sits down, the head between his knees
        Poses(702, 703).Tween(3).SameWay().Place(15);
        g.Front(RightLeg);
    }
    if (During(23, 33)) Smash(Head, 0);
    if (At(25)) Impact(Blow::OnHead, 8, 2);
    if (At(27)) {
        g.Lower(20).Bounce(10);
        v.Lower(20).Bounce(10);
    }
    if (During(29, 33)) {  // he topples over
        Poses(78, 704).Tween(3).SameWay().Place(60).VictimOver();
        g.Front(RightArm | RightLeg);
    }
    if (At(30)) v.Sound(sFall, 0.25);
    if (At(34)) {
        g.Nearer(1).Becomes(Anim::AllFours, catchesBreath);
        if (Holding()) v.Nearer(-1).Stagger(10 * v->pDir).Becomes(Anim::OnBack, catchesBreath);
        Release();
    }
}

void StandingMove::Backbreaker() { NotYet(); }
