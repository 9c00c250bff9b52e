#include "arena/smashes.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

namespace {

/// Leaping, both rise and sink again in four ticks.
double FacebusterHop(int tick) { return tick == 1 || tick == 2 ? 30 : tick == 0 || tick == 3 ? 15 : 0; }

void SmashGrappler(GameState& game, PlayerRecord& grappler) { FindSmashes(game, grappler, Limbs::First(Limbs::Hips), 0); }

}  // namespace

/// 229 Powerslam: scooped onto the shoulder, carried at a run and slammed on his back. Who is lifted already enters at tick 5 or 6.
void StandingMove::Powerslam() {
    constexpr int attackInTheAir = 1300;
    OneLine();
    g.IgnoreItems();
    v.IgnoreItems();
    RunInAt(2);

    if (During(0, 4)) {  // the scoop
        Poses(49, 29).Tween(RanIn() ? 2 : 3).FaceToFace().Place(40).VictimUnder();
        if (!Reversing()) g.Slide(1);
        g.Back(RightForearm | RightHand);
        v.Bend(RightThigh, 10).Front(RightLeg);
    }
    if (At(2)) g.StepSound();
    if (At(4)) LowHeadMoves();

    if (At(5) && v->pOldAnim < attackInTheAir) g.TurnRound().Slide(-10).Sound(sSwing, 0.5);
    if (At(5)) g.Sound(sSwing, 0.25);
    if (During(5, 16)) {  // runs with him
        g.Slide(5);
        v->pX += 5 * g->pDir;
    }
    if (During(5, 8)) {  // on the shoulder
        Poses(409, 410).Tween(2).SameWay().Place(0).VictimUnder();
        v.Raise(0.45 * g->pScale).Front(RightLeg | RightArm);
        g.Back(RightForearm | RightHand | LeftForearm | LeftHand);
    }
    if (At(7)) Reversal(1).Botch(Stat::Strength, 1);
    if (At(8)) Counter(0, Anim::Hurricanranna, 14).Counter(0, Anim::VictoryRoll, 14);
    if (During(9, 11)) {  // swung round before him
        Poses(413, 414).Tween(2).SameWay().Place(40);
        v.Raise(0.1 * g->pScale);
    }
    if (During(12, 16)) Poses(411, 412).Tween(2).SameWay().Place(20);  // chest on chest
    if (At(12)) g.Bend(RightFoot, 70);  // the knee comes down first
    if (During(9, 16)) {
        VictimOver();
        v.Back(LeftLeg | LeftArm);
    }
    if (During(11, 16)) Smash(Hips, 1);
    if (At(12)) Impact(Blow::OnBack, 6, 2);
    if (At(16)) {
        g.Nearer(-1).Bounce(10).Becomes(Anim::Groggy, catchesBreath);
        v.Nearer(1).Bounce(10).Stagger(30 * g->pDir);
        if (Holding()) v.FallBack();
        Release();
    }
}

/// 230 Sitting Facebuster: the head hooked over his shoulder, he drops to his seat.
void StandingMove::SittingFacebuster() {
    OneLine();
    g.IgnoreItems();
    v.IgnoreItems();
    StartAt(1);
    if (At(1) && !Reversing() && g->pDir != v->pDir) g.TurnRound();

    if (UpTo(10)) {
        VictimUnder();
        g.Slide(5).Back(LeftArm);
        v->pX += 5 * g->pDir;
        v.Front(Head);
    }
    if (During(0, 5)) Poses(416, 417).Tween(cameFrom == Anim::LockUp ? 2 : 3).SameWay().Place(-40);  // hooks the head
    if (At(1)) g.Snap(Body, 416);
    if (UpTo(5) && cameFrom == Anim::ChokeFacebuster) g.Snap(RightBicep | LeftBicep, 416);  // the choking arm is up there already
    if (During(3, 6)) {
        g.Raise(FacebusterHop(t - 3));
        v.Raise(FacebusterHop(t - 3));
    }
    if (At(2)) g.StepSound();
    if (At(5)) BackMoves().Reversal(3).Botch(Stat::Skill, 3);
    if (During(6, 10)) {  // the jaw meets the shoulder
        Poses(418, 419).Tween(3).SameWay().Place(-40).Smash(Hips, 0);
        SmashGrappler(game, *g);
    }
    if (At(7)) g.HitMat();  // the jolt goes through his shoulder
    if (At(7)) Impact(Blow::OnHead, 10, 2);
    if (At(10)) {
        g.Nearer(1);
        v.Nearer(-1);
        v->pSellA = -30;
        if (Holding()) v.Becomes(Rnd(game, 0, 3) <= 1 ? Anim::CollapseOnHands : Anim::CollapseBack);
        Release();
    }
    if (At(11)) g.Bounce(10);
    if (During(11, 15)) g.Pose(421).Tween(3).Slide(1);  // he lies back alone
    if (At(15)) g.SettleFlat();
}

/// 231 Falling Facebuster: the head hooked over his shoulder, he leaps and both come down flat.
void StandingMove::FallingFacebuster() {
    OneLine();
    g.IgnoreItems();
    v.IgnoreItems();
    StartAt(2);
    if (At(2) && !Reversing() && g->pDir != v->pDir) g.TurnRound();

    const auto apart = [&](double px) {  // each to his side of the place between them
        const double middle = (g->pX + v->pX) / 2;
        SameWay();
        g.EaseTo(middle + px * g->pDir);
        v.EaseTo(middle - px * g->pDir);
    };
    if (UpTo(12)) {
        VictimUnder();
        g.Slide(5).Back(LeftArm);
        v->pX += 5 * g->pDir;
        v.Front(Head);
    }
    if (During(0, 5)) {  // hooks the head
        Poses(416, 417).Tween(cameFrom == Anim::LockUp ? 2 : 3);
        apart(20);
    }
    if (At(2)) g.Snap(Body, 416).StepSound();
    if (During(5, 8)) {
        g.Raise(FacebusterHop(t - 5));
        v.Raise(FacebusterHop(t - 5));
    }
    if (At(5)) BackMoves().Reversal(3).Botch(Stat::Skill, 3);
    if (During(6, 8)) {  // the leap; who lay on his shoulder has further to turn
        Poses(424, 425).Tween(2, cameFrom == Anim::BackSuplexFacebuster ? 2 : 3);
        apart(42);
    }
    if (During(9, 12)) {  // face down on the mat
        Poses(422, 423).Tween(2, 3);
        apart(50);
    }
    if (During(6, 12)) {
        Smash(Hips, 0);
        SmashGrappler(game, *g);
    }
    if (At(9)) Impact(Blow::OnHead, 10, 2);
    if (At(13)) {
        g.Nearer(1).Bounce(10);
        v.Nearer(-1).Bounce(10).Stagger(Whole(game.random.Real() * 50 - 25));
        if (Holding()) v.FallFront();
        Release();
    }
    if (During(13, 17)) g.Pose(421).Tween(3).Slide(1);  // he lies back alone
    if (At(17)) g.SettleFlat();
}

/// The waistlock from behind and the lift. 262 Back Suplex and 266 Atomic Drop finish here, the others hand the lifted man over.
void StandingMove::BackSuplex() {
    static constexpr HandOver ends[] = {
        {Anim::BackSuplexPowerbomb, Turn::Round, Anim::Powerbomb, 21},
        {Anim::BackSuplexFacebuster, Turn::Keep, Anim::FallingFacebuster, 6},
    };
    OneLine();
    g.IgnoreItems();
    v.IgnoreItems();
    RunInAt(4);

    if (During(0, 3)) Poses(281, 282).Tween(2).SameWay().Place(35);          // arms round the waist
    if (During(4, 8)) Poses(433, 434).Tween(3).SameWay().Place(0);           // the head under his arm
    if (During(9, Is(Anim::AtomicDrop) ? 14 : 13)) {                         // on the shoulder
        Poses(435, 436).Tween(2).SameWay().Place(-10);
        v.Raise(0.35 * g->pScale + std::max(0.0, g->pScale - v->pScale));
    }
    if (UpTo(14) || Is(Anim::BackSuplex)) {
        VictimOver();
        g.Front(RightForearm | RightHand);
        v.Front(RightArm).Back(LeftArm);
    }
    if (At(5)) g.StepSound();
    if (At(8)) RearCounters();
    if (From(11) && Is(Anim::GermanBackSuplex)) GoOnAs(Anim::GermanSuplex, 13);
    if (At(11)) Reversal(1).Botch(Stat::Skill, 1);
    if (At(13)) {
        Steer(Is(Anim::AtomicDrop) ? +1 : -1);
        Counter(1, Anim::Bulldog, 4).Counter(0, Anim::FallingFacebuster, 6).Counter(0, Anim::Hurricanranna, 14);
        Counter(0, Anim::ReverseHurricanranna, 8).Counter(0, Anim::VictoryRoll, 8);
        if (v->pAnim == Anim::Hurricanranna) g.TurnRound();
        GoOnAs(ends);
    }

    if (Is(Anim::AtomicDrop)) {  // Atomic Drop: set down hard on a knee
        if (At(15)) v.Raise(40)->pX += 10 * g->pDir;
        if (At(16)) v.Raise(20)->pX += 5 * g->pDir;
        if (During(15, 18)) {
            Poses(458, 459).Tween(2).SameWay().Place(25).VictimOver();
            g.Front(RightArm);
            v.Front(RightArm).Back(LeftLeg);
        }
        if (At(16)) Impact(Blow::High, 6, 2);
        if (At(18)) {
            g.Bounce(5);
            v.Bounce(5);
        }
        if (During(19, 22)) Poses(10, 460).Tween(3).SameWay().Place(65);  // he staggers off
        if (At(23)) {
            g.Nearer(-1).Becomes(Anim::Groggy);
            v.Nearer(1).Stagger(50 * v->pDir);
            v->pHP = 0;
            if (Holding()) v.Becomes(Anim::Stance);
            Release();
        }
    }

    if (!Is(Anim::BackSuplex)) return;
    if (During(14, 17)) {  // Back Suplex: both fall backward
        const double hop = At(15, 16) ? 60 : 30;
        Poses(437, 438).Tween(3).SameWay().Place(-25);
        g.Raise(hop);
        v.Raise(hop + 0.1 * g->pScale);
    }
    if (From(14)) g.Front(Head);
    if (At(16)) ThrowOut(Backward, Anim::DropBackward + game.random.Below(2));
    if (From(18)) Poses(From(25) ? 441 : 439, 440).Tween(3).SameWay().Place(-35);  // on their backs
    if (During(15, 21)) Smash(Hips, 1);
    if (At(19)) Impact(Blow::OnBack, 6, 2);
    if (At(22)) {
        g.Bounce(10);
        v.Lower(20).Bounce(10);
    }
    if (From(23)) {  // and pins him
        if (During(30, 40)) v.Tween(5).Bend(RightFoot, -30).Bend(LeftFoot, 20);
        if (During(41, 50)) v.Tween(5).Bend(RightFoot, 30).Bend(LeftFoot, -20);
        v.Bend(Head, During(46, 55) ? 30 : -15);
        const bool pinned = Pin(Anim::FlatOnBack, Anim::BackFall);
        if (At(23) && Holding() && Rnd(game, 0, 10) <= (pinned ? 1 : 0)) return GoOnAs(Anim::SeatedRollUp, 9);
        if (!pinned && g->pAnim == anim) {
            g.Nearer(-1).SettleFlat();
            if (Holding()) v.Nearer(1).Stagger(-30 * v->pDir).FallBack();
            return Release();
        }
    }
    Loop(30, 50);
}
