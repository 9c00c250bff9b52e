/*
 * Plays throws, holds and leaps that start behind or beside the victim, one tick per call. The
 * methods read the current tick and move id, set poses and heights for g and v, and offer the
 * victim a way out before the blow lands. After the blow the two are separated, pinned, or passed
 * on to another move id that plays the rest. Within one tick the order of lines matters, because a
 * chain, counter or jump can change which move g is in before the ending is reached.
 */
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// From behind, his head bent back under the arm: 350 Dragon Sleeper holds it, 351 Reverse Suplex throws him over,
/// 352 Reverse DDT drops with it, 353 High Reverse DDT lifts him first.
void StandingMove::ReverseGrapple() {
    // High Reverse DDT sets both flags, so it runs the lift in ticks 9 to 17 and then the drop
    // from 18. Reverse DDT has only drops, Reverse Suplex only lifts, and the Dragon Sleeper
    // neither.
    const bool drops = Is(Anim::ReverseDDT, Anim::HighReverseDDT), lifts = Is(Anim::ReverseSuplex, Anim::HighReverseDDT);
    OneLine().VictimOver();
    v.IgnoreItems();
    // Without the lift, Reverse DDT has no poses of its own between 9 and 17, so it goes straight
    // from the bend to the drop at 18.
    if (Is(Anim::ReverseDDT) && During(9, 17)) JumpTo(18);
    if (During(3, 13) || (Is(Anim::DragonSleeper) && From(3))) {
        g.Front(RightBicep);
        v.Back(LeftArm);
    }

    if (During(0, 3)) Poses(29, 830).Tween(3).SameWay().Place(30);   // catches him
    if (During(4, 8)) Poses(827, 828).Tween(3).SameWay().Place(15);  // bends him back
    if (At(4)) g.StepSound();

    // This branch returns on every path, so the Dragon Sleeper never reaches the lift, the drop or
    // the throw below.
    if (Is(Anim::DragonSleeper)) {
        // The hold is applied once the bend is done, and the jump to 100 skips the waiting ticks.
        // While Reversing() is true the move stays in this window and the hold does not begin.
        if (During(9, 99) && !Reversing()) {
            Apply(-1, Anim::Stance, Anim::CollapseBack);
            return JumpTo(100);
        }
        if (From(101)) {
            // The distance follows the victim's size: a pScale of 100 gives -15.
            Hold(0.25, 2, -1, {.wrench = {829, 830}, .rest = {827, 828}}).Approach(-0.15 * v->pScale);
            // Only g's move id changes here and nothing is released, so the grip carries over to
            // the ground. The same test guards the counters below, which are therefore skipped in
            // the tick he goes down.
            if (g->pAnim == anim && Chance(3, 2000)) {  // goes down with him, the hold stays on
                g.StepSound(0.5);
                g->pAnim = Anim::GroundDragonSleeper;
            }
            if (g->pAnim == anim && Chance(3, 20)) RearCounters();
        }
        return;
    }

    if (lifts) {
        if (During(9, 13)) Poses(829, 830).Tween(3).SameWay().Place(15);
        // The first way out comes at 13, the last tick before the lift. High Reverse DDT gives a
        // second one at 18, while Reverse DDT has only that later one, having jumped past this
        // tick.
        if (At(13)) Reversal(2).RearCounters();
        if (During(14, 17)) {  // lifts him by head and waist
            Poses(831, 832).Tween(3).Place(10);
            v.Raise(0.6 * g->pScale).Front(Head);
            g.Front(RightBicep | RightForearm);
        }
        if (At(17)) Botch(Stat::Strength, 2);
    }
    if (drops) {
        if (During(18, 23)) Travel(-3);
        if (During(18, 20)) Poses(829, 830).Tween(2).SameWay().Place(15);
        if (At(18)) g.Sound(sSwing, 0.25);
        if (At(18)) Reversal(1).RearCounters().Botch(Stat::Skill, 1);
        if (From(21)) Poses(837, 838).Tween(2).Place(20);  // on the back of his head
        if (From(18)) g.Front(RightBicep);
        // The search for things to smash starts a tick before the impact at 21 and runs on for two
        // ticks after it.
        if (During(20, 23)) Smash(Head, 0);
        if (At(21)) Impact(Blow::OnHead, 7, 2);
        if (At(24)) {
            g.Bounce(5);
            v.Bounce(10).Lower(20);
            // Chain can put g into the ground hold. The next block tests pAnim again in the same
            // tick, so that the normal ending does not break up a chain that succeeded.
            Chain(Anim::GroundDragonSleeper, 3, 1);
        }
        if (At(24) && g->pAnim == anim) {
            g.Nearer(-1).Stagger(0).Becomes(Anim::OnBack);
            // The victim is sent falling only if he is still held, so this has to be asked before
            // Release().
            if (Holding()) v.Nearer(1).Stagger(-10 * v->pDir).FallBack();
            Release();
        }
        return;
    }

    // Only Reverse Suplex gets this far. The victim's height is a share of the grappler's pScale:
    // with 100 he goes from 60 in the lift to 95 here, then to 40 as both fall.
    if (During(18, 22)) {  // upside down over his head
        Poses(833, 834).Tween(3).Place(-25);
        v.Raise(0.95 * g->pScale);
    }
    if (At(22)) Steer(-1);
    if (From(18)) g.Front(RightForearm | RightHand);
    if (From(23)) Travel(-3);
    if (During(23, 26)) {  // both fall back
        Poses(835, 832).Tween(3).Place(-80);
        v.Raise(0.4 * g->pScale).Bend(Hips, -105);
    }
    if (At(25)) ThrowOut(Backward, Anim::DropForward);
    if (During(26, 30)) Smash(Head, -1);
    if (During(27, 30)) {
        Poses(836, 56).Tween(3).Place(-g->pScale);
        v.Bend(Head, -40);
    }
    if (At(28)) Impact(Blow::OnHead, 7, 2);
    if (At(31)) {
        g.Nearer(-1).Bounce(5).Stagger(0).Becomes(Anim::OnBack);
        v.Nearer(1).Bounce(10).Lower(20).Stagger(-40 * v->pDir).FallFront();
        Release();
    }
}

/// 354 Side Slam: lifted on the hip and slammed beside him. 355 Side Backbreaker ends over the knee.
void StandingMove::SideSlam() {
    OneLine().VictimOver();
    v.IgnoreItems().Front(RightArm).Back(LeftArm);
    g.Front(RightArm);

    if (During(0, 3)) Poses(839, 235).Tween(3).GrapplerSameWay().Place(-35);  // his back to him, an arm round his chest
    if (At(3)) RearCounters();
    if (At(4)) g.StepSound(0.5);
    if (During(4, 8)) {  // onto the hip
        Poses(840, 841).Tween(3).GrapplerSameWay().Place(-15);
        v.Raise(0.25 * g->pScale);
    }
    if (At(8)) Reversal(1);
    if (At(9)) g.Sound(sSwing, 0.25);
    if (During(9, 16) && Is(Anim::SideSlam)) Travel(-2);
    if (During(9, 12)) {  // jumps with him
        Poses(842, 843).Tween(3).GrapplerSameWay().Place(-15);
        g.Raise(20);
        // Both get the same 20 for the jump, so the victim stays a fifth of the grappler's pScale
        // above him. With a pScale of 100 he rises from 25 on the hip to 40, and the grappler to
        // 20.
        v.Raise(20 + 0.2 * g->pScale);
    }
    if (At(12)) Botch(Stat::Strength, 2);
    // The Side Backbreaker leaves here after sharing the lift, the reversal and the botch, so
    // everything below belongs to the Side Slam alone.
    if (From(12) && Is(Anim::SideBackbreaker)) return GoOnAs(Anim::Backbreaker, 99);

    if (From(13)) Poses(844, 845).Tween(3).GrapplerSameWay().Place(-15);  // the slam
    if (During(13, 16)) Smash(Hips, 1);
    if (At(14)) Impact(Blow::OnBack, 6, 2);
    if (At(16)) {
        g.Bounce(5);
        v.Bounce(10);
    }
    // The pin is tried on each tick from 18. While Pin() returns true the two stay together, and
    // the first false parts them and ends the hold.
    if (From(18) && !Pin(Anim::FlatOnBack, Anim::PlainBackFall)) {
        g->pHurtTim = 4;
        g.Nearer(-1).Stagger(-10 * g->pDir).Becomes(Anim::FlatOnBack);
        v.Nearer(1).Stagger(-20 * v->pDir).FallBack();
        Release();
    }
}

/// From behind onto his shoulders: 356 Reverse Hurricanranna throws him over backward, 357 Victory Roll rolls him up,
/// 358 Leapfrog Bulldog takes his head down.
void StandingMove::ReverseLeap() {
    RunInAt(2);
    // A run-up replaces the approach of ticks 0 to 3, so the move opens with the spring at 4.
    if (g->pRunUp > 0) StartAt(4);
    if (Is(Anim::VictoryRoll) && At(8)) JumpTo(9);
    if (Is(Anim::LeapfrogBulldog) && During(8, 9)) JumpTo(11);
    OneLine().VictimUnder();
    v.IgnoreItems();
    g.Back(LeftArm | LeftLeg);

    if (During(0, 3)) Poses(513, 514).Tween(2).SameWay().Approach(-35);  // hands on his shoulders
    if (During(4, 7)) {                                                  // springs up
        Poses(515, 516).Tween(3).SameWay().Approach(-30);
        // While he rides on the victim his height is a share of the victim's pScale. Once he
        // throws, the victim's height is a share of his, as at 18 to 21 and in the Victory Roll.
        g.Raise(0.55 * v->pScale);
    }
    if (At(4)) g.Bend(RightBicep | LeftBicep, 45).Bend(RightForearm | LeftForearm, -45);
    if (At(6)) Reversal(1);
    if (At(7)) Botch(Stat::Agility, 1);
    if (During(8, 13)) {  // sits on them
        Poses(846, 847).Tween(3).SameWay().Approach(-10);
        g.Raise(0.75 * v->pScale);
    }
    if (During(8, 17) || Is(Anim::VictoryRoll)) v.Front(RightArm);
    if (At(10)) g.StepSound(1);
    if (At(12) && Is(Anim::ReverseHurricanranna)) Steer(-1);
    if (At(13)) LeapCounters(-1).Counter(0, Anim::BurningHammer, 5);
    // The counters at 13 are offered first, then the bulldog's own move takes over from its tick
    // 4. The second agility botch at 17 is thus left to the other two moves.
    if (From(13) && Is(Anim::LeapfrogBulldog)) return GoOnAs(Anim::Bulldog, 4);
    if (At(17)) Botch(Stat::Agility, 1);

    if (Is(Anim::ReverseHurricanranna)) {
        if (During(14, 26)) Travel(-5);
        if (During(14, 17)) {  // swings down backward
            Poses(517, 848).Approach(-40);
            g.Raise(0.45 * v->pScale);
        }
        if (During(18, 21)) {  // flings him over
            Poses(519, 849).Place(-20);
            // With a grappler pScale of 100 the victim is at 50 in ticks 18 and 19 and at 25 in 20
            // and 21, so he comes down in two steps before the impact at 22.
            v.Raise((UpTo(19) ? 0.5 : 0.25) * g->pScale);
        }
        if (At(20)) ThrowOut(Backward, Anim::FlipBackward);
        if (During(20, 26)) Smash(Head, -1);
        if (During(22, 26)) Poses(521, 850).Place(-50);
        if (At(22)) Impact(Blow::OnHead, 8, 2);
        if (At(26)) {
            g.Bounce(5);
            v.Bounce(10);
            Chain(Anim::CamelClutch, 4, 0);
        }
        if (At(27)) {
            g.Nearer(1).Stagger(0).Becomes(Anim::AllFours);
            v.Nearer(-1).Stagger(-50 * v->pDir).FallFront();
            Release();
        }
    }
    if (Is(Anim::VictoryRoll)) {
        if (During(14, 17)) {  // rolls down before him
            Poses(851, 852).Approach(45);
            g.Raise(0.45 * v->pScale);
        }
        if (At(15))
            Counter(1, Anim::BodySlam, 8)
                .Counter(1, Anim::Powerslam, 5)
                .Counter(0, Anim::Tombstone, 15)
                .Counter(0, Anim::ShoulderBreaker, 15)
                .Counter(0, Anim::InvertedPiledriver, 15);
        if (During(18, 25)) g.Slide(5);
        if (During(18, 21)) {  // and takes him over
            Poses(853, 853).Place(-15);
            v.Raise(0.8 * g->pScale).Bend(Hips, -90);
        }
        if (At(19)) Counter(1, Anim::HoldHead, 0);
        if (During(20, 26)) Smash(Head, 0);
        if (From(22)) {  // rolled up
            Poses(854, 855).Tween(From(30) ? 4 : 3).Place(60).Approach(-60);
            if (UpTo(23)) v.Raise(0.25 * g->pScale);
        }
        if (At(22)) Impact(Blow::RollUp, 5, 1);
        if (During(30, 40) || During(50, 60)) {  // they struggle
            // The feet turn one way in 30 to 40 and the other way in 50 to 60, with a rest
            // between: the right foot gets 25 and then -25, the left the opposite.
            const int side = UpTo(40) ? 1 : -1;
            g.Bend(Head, -40);
            v.Bend(RightFoot, 25 * side).Bend(LeftFoot, -25 * side);
        }
        if (At(26)) {
            g.Bounce(10);
            v.Bounce(10);
        }
        if (From(27)) {
            if (!Pin(Anim::FlatOnBack, Anim::PlainBackFall, true)) {
                g->pHurtTim = 4;
                g.Nearer(1).Stagger(20 * g->pDir).Becomes(Anim::FlatOnBack);
                v.Nearer(-1).Stagger(40 * v->pDir).FallBack();
                // Returning here keeps the counter and the loop below from running on after the
                // two have parted.
                return Release();
            }
            if (At(27) || Chance(11, 100)) Counter(1, Anim::VictoryRoll, 18);
        }
        // Both struggles lie within 30 to 70, while the impact at 22, the bounce at 26 and the
        // sure counter at 27 lie before it and are not repeated during the pin.
        Loop(30, 70);
    }
}
