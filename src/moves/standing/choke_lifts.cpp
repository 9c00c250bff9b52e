#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

namespace {

/// Lifted by the neck or the arms a smaller man hangs higher, a larger one lower.
double Hoist(const Move& move, double share) { return share * move.g->pScale + move.g->pScale - move.v->pScale; }

/// Both travel along the grappler's way.
void StepBoth(Move& move, double px) {
    move.g.Slide(px);
    move.v->pX += move.g->pDir * px;
}

/// Folded on his shoulders he kicks, one leg after the other, for as long as he is pinned.
void KickInBridge(Move& move) {
    move.Loop(30, 50);
    if (move.During(30, 40)) move.v.Tween(5).Bend(Limbs::RightThigh, 30).Bend(Limbs::RightFoot, 90);
    if (move.During(41, 50)) move.v.Tween(5).Bend(Limbs::LeftThigh, 30).Bend(Limbs::LeftFoot, 90);
}

/// The bridge is held while it pins; now and then the grappler rolls on with him.
void PinInBridge(Move& move, int first, double landsBehind) {
    if (!move.From(first)) return;
    const bool pinned = move.Pin(Anim::FlatOnBack, Anim::BackFall);
    if (move.At(first) && move.Chance(move.g->pPinning > 0 ? 3 : 1, 20)) return move.GoOnAs(Anim::SeatedRollUp, 9);
    if (pinned || move.g->pAnim != move.anim) return;
    move.g.Nearer(-1).SettleFlat();
    if (move.Holding()) move.v.Nearer(1).Stagger(-move.g->pDir * landsBehind).Becomes(Anim::BackFall, 4);
    move.Release();
}

}  // namespace

/// 295 Choke Slam: up by the throat and down on his back. The others hand the choked man over at tick 12.
void StandingMove::ChokeLift() {
    static constexpr HandOver ends[] = {
        {Anim::ChokeSpikeSlam, Turn::Keep, Anim::CollarBoneSlam, 15},
        {Anim::ChokePowerbomb, Turn::Keep, Anim::Powerbomb, 17},
        {Anim::ChokeDDT, Turn::Keep, Anim::DDT, 6},
        {Anim::ChokeShoulderDrop, Turn::Keep, Anim::SamoanDrop, 14},
        {Anim::ChokeNorthernLights, Turn::Keep, Anim::NorthernLightsSuplex, 5},
        {Anim::ChokePress, Turn::Round, Anim::PressSlam, 19},
        {Anim::ChokePowerslam, Turn::Round, Anim::Powerslam, 6},
        {Anim::ChokeFacebuster, Turn::Round, Anim::SittingFacebuster, 3},
        {Anim::ChokeBackbreaker, Turn::Keep, Anim::Backbreaker, 100},
    };
    constexpr int flat = 53;
    OneLine().VictimOver();
    g.Front(RightArm);
    v.IgnoreItems().Front(RightArm | Head).Back(LeftArm);
    RunInAt(5);

    if (At(10)) Botch(Stat::Strength, 2).Steer(+1);
    if (During(0, 3)) Poses(599, 600).Tween(3).FaceToFace().Place(50);  // reaches for the throat
    if (During(4, 7)) Poses(601, 602).Tween(2).FaceToFace().Place(35);  // and has it
    if (At(4, 8)) g.StepSound();
    if (At(7)) Reversal(2);
    if (During(8, 12)) {  // choked and raised
        Poses(603, 604).Tween(3).FaceToFace().Place(0.15 * g->pScale);
        v.Raise(Hoist(*this, 0.35));
    }
    if (At(12)) {
        Counter(1, Anim::TornadoDDT, 8).Counter(0, Anim::Hurricanranna, 14).Counter(1, Anim::Plancha, 14);
        Counter(1, Anim::PellgravePress, 1).Counter(0, Anim::SunsetFlip, 8).Counter(1, Anim::FallingClothesline, 0);
        GoOnAs(ends);
    }

    if (During(13, 16)) {  // tipped onto his back
        Poses(605, 606).Tween(3).FaceToFace().Place(15);
        v.Raise(Hoist(*this, 0));
        v->pSell = flat;
    }
    if (During(17, 21)) {  // and slammed
        Poses(607, v->pSell).Tween(3).FaceToFace();
        v->pX += 5 * g->pDir;
        if (v->pSell == flat) v.Lower(25);
    }
    if (At(14)) ThrowOut(Forward, Anim::DropBackward);
    if (At(17)) ThrowOut(Forward, Anim::FlipBackward);
    if (During(14, 20)) Smash(Hips, 1);
    if (At(19)) Impact(Blow::OnBack, 8, 2);
    if (At(20)) Chain(Anim::ChokeHold, 6, 1);
    if (At(21) || g->pAnim == Anim::ChokeHold) {
        g.Bounce(5);
        v.Bounce(10);
    }
    if (At(22)) {
        g.Nearer(-1).Becomes(game.random.OneIn(2) ? Anim::Stance : Anim::Groggy, -5);
        v.Nearer(1).Stagger(20 * g->pDir).FallBack();
        Release();
    }
}

/// 307 Full Nelson Suplex: over his own head into a bridge. 309 Skull Crusher: leaps forward and drives the face into the mat.
void StandingMove::NelsonSlam() {
    const bool suplex = Is(Anim::FullNelsonSuplex);
    OneLine().VictimOver();
    v.IgnoreItems();
    if (!suplex && g->pRunUp > 0) StartAt(13);
    if (UpTo(7)) {
        g.Front(RightForearm | RightHand);
        v.Front(Head).Back(LeftArm);
    } else {
        g.Front(RightArm);
        v.Front(RightArm);
    }

    if (During(0, 2)) Poses(137, 234).Tween(3).SameWay().Place(30);   // steps in behind
    if (During(3, 7)) Poses(609, 610).Tween(3).SameWay().Place(20);   // locks the nelson
    if (During(8, 12)) Poses(613, 614).Tween(3).SameWay().Place(25);  // and sinks for the lift
    if (At(3, 8, 12)) g.StepSound();
    if (At(7)) RearCounters();

    if (suplex) {
        if (During(19, 23)) StepBoth(*this, -5);
        if (During(13, 16)) {  // off his feet
            Poses(615, 616).Tween(3).SameWay().Place(10);
            v.Raise(Hoist(*this, 0.2));
        }
        if (During(17, 19)) {  // over the head
            Poses(619, 620).Tween(3).SameWay().Place(-25);
            v.Raise(Hoist(*this, 0.3));
        }
        if (From(20)) {  // the bridge
            Poses(617, 618).Tween(3).SameWay().Place(-50);
            g.Front(Head, 3000);
            KickInBridge(*this);
        }
        if (At(15)) Reversal(2).Botch(Stat::Skill, 2);
        if (At(16)) Counter(1, Anim::Bulldog, 4).Counter(0, Anim::FallingFacebuster, 6);
        if (At(19)) ThrowOut(Backward, Anim::DropBackward + game.random.Below(2));
        if (During(19, 23)) Smash(Head, 0);
        if (At(22)) Impact(Blow::OnHead, 8, 2);
        if (At(23)) {
            g.Bounce(5);
            v.Bounce(10);
        }
        return PinInBridge(*this, 24, 75);
    }

    if (During(13, 25)) StepBoth(*this, 5);
    if (During(13, 16)) Poses(625, 626).Tween(3).SameWay().Place(20);  // leaps forward with him
    if (During(17, 20)) Poses(627, 628).Tween(3).SameWay().Place(15);  // over his back
    if (During(21, 25)) Poses(629, 630).Tween(3).SameWay().Place(15);  // the face meets the mat
    if (During(13, 20)) v.Raise(Hoist(*this, 0));
    if (During(15, 18)) {
        const int hop = During(16, 17) ? 40 : 20;
        g.Raise(hop);
        v.Raise(hop);
    }
    if (At(15)) Reversal(3).Botch(Stat::Skill, 3);
    if (During(17, 25)) Smash(Head, -1);
    if (At(22)) Impact(Blow::OnHead, 8, 2);
    if (At(25)) {
        g.Nearer(-1).Bounce(5).Becomes(Anim::AllFours, catchesBreath);
        v.Nearer(1).Bounce(10).Stagger(20 * g->pDir).FallFront();
        Release();
    }
}

/// 310 Tiger Suplex: both arms trapped behind his back, then over into a bridge.
void StandingMove::TigerSuplex() {
    OneLine().VictimOver();
    v.IgnoreItems();
    if (From(3)) g.Front(RightBicep | RightForearm);

    if (During(15, 20)) StepBoth(*this, -5);
    if (During(0, 2)) Poses(137, 29).Tween(3).SameWay().Place(35);   // steps in behind
    if (During(3, 7)) Poses(631, 632).Tween(3).SameWay().Place(35);  // traps the arms
    if (During(8, 11)) {                                             // tips him back
        Poses(633, 634).Tween(3).SameWay().Place(20);
        v.Raise(Hoist(*this, 0.3));
    }
    if (During(12, 15)) {  // over the top
        Poses(635, 636).Tween(3).SameWay().Place(-45);
        v.Raise(Hoist(*this, 0.35));
    }
    if (From(16)) {  // the bridge
        Poses(637, 638).Tween(3).SameWay().Place(-65);
        g.Front(Head, 3000);
        KickInBridge(*this);
    }
    if (At(3, 8)) g.StepSound();
    if (At(7)) RearCounters();
    if (At(10)) Reversal(2).Botch(Stat::Skill, 2);
    if (At(11)) Counter(1, Anim::Bulldog, 4).Counter(0, Anim::FallingFacebuster, 6);
    if (At(15)) ThrowOut(Backward, Anim::DropBackward + game.random.Below(2));
    if (During(16, 20)) Smash(Head, 1);
    if (At(17)) Impact(Blow::OnBack, 8, 2);
    if (At(20)) {
        g.Bounce(5);
        v.Bounce(10);
    }
    PinInBridge(*this, 20, 50);
}

/// 311 Underhook Suplex: lifted by both arms, turned round and thrown ahead. The others hand the hanging man over.
void StandingMove::Underhook() {
    static constexpr HandOver hanging[] = {
        {Anim::UnderhookPowerbomb, Turn::Keep, Anim::SittingPowerbomb, 23},
        {Anim::UnderhookPiledriver, Turn::Keep, Anim::Piledriver, 13},
        {Anim::UnderhookPancake, Turn::Keep, Anim::UnderhookFacebuster, 17},
    };
    OneLine().VictimOver();
    v.IgnoreItems();

    if (During(0, 2)) Poses(137, 235).Tween(3).FaceToFace().Place(50);   // reaches over him
    if (During(3, 7)) Poses(426, 427).Tween(3).FaceToFace().Place(50);   // hooks both arms
    if (During(8, 10)) Poses(428, 429).Tween(3).FaceToFace().Place(50);  // and levers them up
    if (At(3, 8)) g.StepSound();
    if (At(7)) Counter(1, Anim::NorthernLightsSuplex, 1).Counter(1, Anim::SamoanDrop, 1);
    if (At(10)) Reversal(2).Botch(Stat::Skill, 2);
    if (At(13)) Steer(-1);
    if (At(16)) Counter(1, Anim::Hurricanranna, 13);
    if (At(16) && Is(Anim::UnderhookSuplex) && g->pAnim == anim) JumpTo(100);
    if (During(11, 99)) {  // upside down before his chest
        Poses(639, 640).Tween(3).FaceToFace().Place(0, 4);
        v.Raise(Hoist(*this, 0.9));
    }
    if (At(11) && Is(Anim::UnderhookDDT)) GoOnAs(Anim::DDT, 5);
    if (At(16)) GoOnAs(hanging);

    if (At(100)) g.TurnRound();
    if (During(100, 103)) {  // turns and leans into the throw
        StepBoth(*this, 5);
        Poses(641, 636).Tween(3).SameWay().Place(55);
        g.Front(Head, 3000);
        v.Raise(Hoist(*this, 0.9));
    }
    if (During(104, 108)) Poses(643, 642).Tween(3).SameWay().Place(95);  // flat on his back ahead
    if (From(3)) g.Front(RightBicep | RightForearm);
    if (From(100)) g.Front(RightHand);
    if (At(103)) ThrowOut(Forward, Anim::DropBackward);
    if (During(104, 108)) Smash(Hips, 1);
    if (At(106)) Impact(Blow::OnBack, 7, 2);
    if (At(107)) Chain(Anim::GroundArmBar, 0, 1);
    if (At(108)) {
        g.Bounce(5);
        v.Bounce(10).Lower(20);
    }
    if (At(109)) {
        g.Nearer(1).Becomes(Anim::AllFours, catchesBreath);
        v.Nearer(-1).Stagger(30 * g->pDir).FallBack();
        if (v->pAnim == Anim::PlainBackFall) v->pAnim = Anim::OnBack;
        Release();
    }
}
