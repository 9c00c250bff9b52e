/*
 * Plays lifts that end on the head, on a knee or across it, a frame at a time: each step acts in
 * its own span of ticks, so a function reads from top to bottom as a timeline. Related animations
 * share the early phases and part at fixed ticks, by another pose or by going on as another
 * animation. Ticks at which one animation enters another must agree on both sides, so shift them
 * together.
 */
#include "bodies/body_moves.h"
#include "bodies/figure/pose_table.h"
#include "core/helpers.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

namespace {
// Put in front after VictimOver(), so that the holding arms are still seen across the victim.
constexpr auto forearms = Limbs::RightForearm | Limbs::RightHand | Limbs::LeftForearm | Limbs::LeftHand;
}  // namespace

// Writes angles only, past any tween: a pose angle of 30 and an offset of 5 give 35 in this very
// frame.
void StandingMove::TakeAngles(MoveBody& body, Limbs::Set limbs, int pose) {
    Limbs::Each(limbs, [&](int limb) { body->pLimbA[limb] = PoseOf(game, pose)[limb].A + body->pLimbOffsetA[limb]; });
}

/// 324 Tombstone: scooped up head down against the chest, dropped on the head.
/// 329 Shoulder Breaker and 331 Inverted Piledriver land in their own way, 244 and 330 hand him over before.
void StandingMove::Tombstone() {
    // Corrects the lift for unequal men: scales 100 and 90 make the first hold 55 + 10 = 65, a
    // victim of 110 makes it 45.
    const double larger = g->pScale - v->pScale;
    const bool breaker = Is(Anim::ShoulderBreaker), inverted = Is(Anim::InvertedPiledriver);
    OneLine();
    v.IgnoreItems();
    // Who ran in skips the upside-down hold, and with it the reversal and the counter of tick 14.
    if (RanIn() && During(5, 14)) JumpTo(15);

    if (During(0, 4)) {  // the scoop
        Poses(49, 29).Tween(3, 4).FaceToFace().Place(40).VictimUnder();
        if (!Reversing()) g.Slide(1);
        g.Back(RightForearm | RightHand);
        v.Bend(RightThigh, 10).Front(RightLeg);
    }
    if (At(5)) g.StepSound();
    if (At(10, 19)) Steer(+1);
    if (During(5, 8)) {  // tipped over
        Poses(397, 398).Tween(3).SameWay().Place(-10);
        g.Borrow(t <= 6 ? LeftArm : RightArm, 137);
        v.Raise(0.1 * g->pScale).Back(LeftArm | LeftLeg);
    }
    // The breaker needs tick 29 too: it sets no poses in that frame, while the tombstone's topple
    // calls VictimOver() itself.
    if (During(5, breaker ? 29 : 28)) {
        VictimOver();
        g.Front(forearms);
    }
    if (During(9, 14)) {  // upside down
        Poses(700, 701).Tween(3).SameWay().Place(-5);
        v.Raise(0.55 * g->pScale + larger);
    }
    if (At(14)) Reversal(1).Counter(1, Anim::VictoryRoll, 14);
    // From and not At, since a man who ran in never sees tick 14.
    if (From(14) && Is(Anim::TombstoneSnapmare) && !Reversing()) return GoOnAs(Anim::Snapmare, 6);
    if (During(15, 18)) {  // sinks
        Poses(707, 701).Tween(3).SameWay().Place(0);
        v.Raise(0.25 * g->pScale + larger);
    }
    if (During(19, 22)) {  // hops
        Poses(705, 706).Tween(3).SameWay().Place(-5);
        v.Raise(0.6 * g->pScale + larger);
    }
    if (During(19, 21) && breaker) g.Borrow(LeftLeg, 715);
    if (During(19, 25)) Travel(3);
    if (During(19, 23)) {
        // Both rise by the same px, so the hold keeps its shape: 20, 40, 40, 20, 20 over ticks 19
        // to 23.
        const double hop = During(20, 21) ? 40 : 20;
        g.Raise(hop);
        v.Raise(hop);
    }
    if (At(20)) Botch(Stat::Strength, 2);
    if (At(20) && Is(Anim::ShoulderPowerslam)) return GoOnAs(Anim::Powerslam, 5);
    if (At(21)) Counter(0, Rnd(game, Anim::SittingFacebuster, Anim::FallingFacebuster), 6);

    // Has to stand before the sitting down, which would otherwise pose the breaker as well.
    if (breaker) return BreakShoulder();
    if (During(23, 28)) {  // and sits down, the head between his knees
        Poses(inverted ? 711 : 702, 703).Tween(3).SameWay().Place(15);
        g.Front(RightLeg);
        if (inverted) v.Lower(5);
    }
    if (During(23, 33)) Smash(Head, 0);
    if (At(25)) Impact(Blow::OnHead, 8, 2);
    if (At(27)) {
        g.Bounce(10);
        v.Lower(20).Bounce(10);
    }
    if (During(29, 33)) {  // he topples over
        Poses(inverted ? 714 : 78, 704).Tween(3).SameWay().Place(60).VictimOver();
        g.Front(inverted ? RightLeg : RightArm | RightLeg);
        if (inverted) g.Slide(-2);
    }
    if (At(30)) v.Sound(sFall, 0.25);
    if (At(33) && inverted) Chain(Anim::TriangleHold, 4, 0);
    if (At(34)) {
        g.Nearer(1).Stagger(0).Becomes(inverted ? Anim::OnBack : Anim::AllFours, catchesBreath);
        if (Holding()) v.Nearer(-1).Stagger(10 * v->pDir).Becomes(Anim::OnBack, catchesBreath);
        Release();
    }
}

/// 329 Shoulder Breaker: the shoulder meets his knee. He topples as from a tombstone.
void StandingMove::BreakShoulder() {
    if (During(23, 28)) {
        Poses(709, 710).Tween(3).SameWay().Place(10);
        v.Raise(0.2 * g->pScale);
        Smash(Head, 0);
    }
    if (At(25)) Impact(Blow::OnHead, 6, 2);
    if (At(26)) {
        g.Bounce(10);
        v.Lower(20).Bounce(10);
    }
    // Tick 28 lies just before the shared topple of 29 to 33.
    if (At(29)) GoOnAs(Anim::Tombstone, 28);
}

/// 332 Backbreaker, from above the head: the press lift goes on here at tick 96, other lifts at 99 or 100.
void StandingMove::Backbreaker() {
    constexpr int pressed = 96, holdsBack = 74;
    if (t < pressed) return;
    OneLine().VictimOver();
    v.IgnoreItems();

    if (During(96, 99)) {  // overhead, face up
        Poses(715, 716).Tween(3).SameWay().Place(-15);
        g.Front(forearms);
        v.Raise(0.5 * g->pScale + g->pScale - v->pScale).Back(LeftArm | LeftLeg);
    }
    // A lift that comes in at tick 100 is past this test.
    if (At(99)) Botch(Stat::Strength, 1);
    if (During(96, 102)) Travel(3);
    if (During(100, 105)) {  // across the knee
        if (At(100) && cameFrom == Anim::SideBackbreaker) {
            GrapplerFaces();
            TakeAngles(g, Hips | Body, 712);
        }
        // Equal directions mean that FaceToFace() below has not turned him yet, so the jump in
        // angle is not repeated after the turn.
        if (v->pDir == g->pDir) TakeAngles(v, Hips | Body, 176);  // flipped over at once, or he would sweep through the turn
        Poses(712, 713).Tween(3).FaceToFace().Place(20);
        g.Front(RightArm);
        v.Front(RightArm);
    }
    if (At(103, 109)) {
        g.Bounce(5);
        v.Lower(10).Bounce(5);
    }
    if (During(102, 109)) Smash(Hips, 0);
    if (At(102)) Impact(Blow::Bent, 6, 2);
    if (During(106, 110)) {  // rolls off
        // The same trick for the turn back: it must come before SameWay().
        if (v->pDir != g->pDir) TakeAngles(v, Hips | Body | Head | RightLeg | LeftLeg, 225);
        Poses(8, t <= 107 ? 225 : 56).Tween(3).SameWay().Place(25);
    }
    if (At(107)) v.Sound(sFall, 0.25);
    if (At(110)) Chain(Anim::CamelClutch, 4, 1);
    if (At(111)) {
        g.Nearer(-1).Becomes(Anim::Groggy, catchesBreath);
        if (Holding()) {
            v.Nearer(1).Stagger(5 * v->pDir).Becomes(Anim::FaceDown, 2);
            v->pSell = holdsBack;
        }
        Release();
    }
}
