#include "arena/smashes.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

namespace {

/// Both are carried along, the way the grappler faces.
void Drift(Move& m, double px) {
    m.g.Slide(px);
    m.v->pX += px * m.g->pDir;
}

/// Each to his side of the place between them, so far ahead of it.
void FromTheMiddle(Move& m, double px) {
    if (m.victim == 0) return;
    const double middle = (m.g->pX + m.v->pX) / 2;
    m.g.EaseTo(middle + px * m.g->pDir);
    m.v.EaseTo(middle + px * m.v->pDir);
}

void BothRise(Move& m, double px) {
    m.g.Raise(px);
    m.v.Raise(px);
}

/// Both come down, and either may meet a thing.
void BothSmash(Move& m, Limbs::Set limb, int landing) {
    m.Smash(limb, landing);
    FindSmashes(m.game, *m.g, Limbs::First(Limbs::Hips), 0);
}

/// From the lock-up or a caught blow he turns his back; who counters stands so already.
bool TurnsHisBack(const Move& m) { return !m.Reversing() && (m.cameFrom == Anim::LockUp || m.cameFrom == Anim::CatchStrike); }

/// Back to back the head is further off than with a man on his heels: the near arm is stretched.
void ReachBack(Move& m) { m.g.Bend(Limbs::RightBicep, -115).Bend(Limbs::RightForearm, 114); }

int EitherNeckbreaker(GameState& game) { return Rnd(game, Anim::SittingNeckbreaker, Anim::FallingNeckbreaker); }

}  // namespace

/// 368 Sitting Neckbreaker: back to back, the head pulled over his shoulder, he drops to his seat.
void StandingMove::SittingNeckbreaker() {
    OneLine().VictimUnder();
    g.IgnoreItems();
    v.IgnoreItems();
    StartAt(1);
    v.Front(Head);
    if (UpTo(13)) g.Back(LeftArm);

    if (At(1) && TurnsHisBack(*this)) g.TurnRound();
    if (During(0, 8)) {  // hooks the head
        Poses(416, 234).Tween(cameFrom == Anim::LockUp ? 2 : 3).FaceToFace().Approach(-50);
        ReachBack(*this);
        if (At(1)) g.Snap(Body, 416);
        if (cameFrom == Anim::ChokeFacebuster) g.Snap(RightBicep | LeftBicep, 416);
    }
    if (During(0, 5)) g.Bend(RightFoot, -60);
    if (At(2)) g.StepSound();
    if (During(6, 9)) BothRise(*this, At(7, 8) ? 30 : 15);
    if (At(8)) {
        Counter(2, Anim::Backslide, 4).Counter(0, Anim::CrucifixPowerbomb, 21).Counter(1, EitherNeckbreaker(game), 0);
        Reversal(1).Botch(Stat::Skill, 1);
    }

    if (During(9, 13)) {  // the drop
        Drift(*this, 1);
        Poses(418, 922).Tween(3).FaceToFace().Place(-35);
        BothSmash(*this, Hips, 0);
    }
    if (At(10)) Impact(Blow::Bent, 7, 2);
    if (At(13)) {
        g.Bounce(10);
        v.Bounce(10);
    }
    if (During(14, 18)) Poses(421, 923).Tween(3).FaceToFace().Place(-35);
    if (At(18)) {
        g.Nearer(1).SettleFlat();
        v.Nearer(-1).Sound(sFall, 0.25).Stagger(0);
        if (Holding()) v.Becomes(Anim::SlidingBackFall, 9);
        Release();
    }
}

/// 369 Falling Neckbreaker: back to back, the head over his shoulder, he leaps and both come down flat.
void StandingMove::FallingNeckbreaker() {
    OneLine();
    g.IgnoreItems();
    v.IgnoreItems();
    StartAt(2);
    if (UpTo(12)) {
        VictimUnder();
        g.Back(LeftArm);
        v.Front(Head);
        Drift(*this, 1);
    }

    if (At(2) && TurnsHisBack(*this)) g.TurnRound();
    if (During(0, 5)) {  // hooks the head
        Poses(416, 234).Tween(cameFrom == Anim::LockUp ? 2 : 3).FaceToFace();
        FromTheMiddle(*this, 25);
        ReachBack(*this);
    }
    if (At(2)) g.Snap(Body, 416).StepSound();
    if (At(5)) {
        Counter(1, Anim::Backslide, 4).Counter(0, Anim::CrucifixPowerbomb, 21).Counter(1, EitherNeckbreaker(game), 0);
        Reversal(1).Botch(Stat::Skill, 1);
    }
    if (During(5, 8)) BothRise(*this, At(6, 7) ? 30 : 15);

    if (During(6, 8)) {  // the leap
        Poses(424, 922).Tween(2, 3).FaceToFace();
        FromTheMiddle(*this, 40);
        v.Bend(Hips, -10);
    }
    if (During(9, 12)) {  // flat, head to head
        Poses(422, 924).Tween(2, 3).FaceToFace();
        FromTheMiddle(*this, 52);
    }
    if (During(6, 12)) BothSmash(*this, Hips, 0);
    if (At(9)) Impact(Blow::Bent, 6, 2);
    if (At(13)) {
        g.Nearer(1).Bounce(10);
        v.Nearer(-1).Bounce(10).Stagger(0);
        if (Holding()) v.Becomes(game.random.Below(2) == 0 ? Anim::SlidingBackFall : Anim::PlainBackFall);
        Release();
    }
    if (During(13, 17)) g.Pose(421).Tween(3).Slide(1);  // he lets go
    if (At(17)) g.SettleFlat();
}

/// 370 Falling Clothesline: flies past him, an arm round the neck, and takes him down. 371 steps through and goes on as the neckbreaker.
void StandingMove::FallingClothesline() {
    OneLine();
    g.IgnoreItems();
    v.IgnoreItems();
    StartAt(1);
    if (UpTo(6) || Is(Anim::StepThroughNeckbreaker)) {
        VictimOver();
        g.Front(RightArm);
        v.Back(LeftArm);
    }

    if (During(0, 3)) {  // the arm across the throat
        Poses(925, 926).Tween(2).GrapplerFaces().Approach(25);
        g.Raise(0.1 * v->pScale);
    }
    if (At(3)) {
        if (!Reversing()) g.Sound(sSwing, 0.5);
        Reversal(1).Counter(2, Anim::BellyToBellySuplex, 7);
    }
    if (During(4, 12)) Drift(*this, 2);
    if (During(4, 6)) {  // past him
        Poses(927, 928).Tween(2).GrapplerFaces().Approach(-10);
        g.Raise(0.15 * v->pScale);
    }
    if (Is(Anim::StepThroughNeckbreaker) && At(5)) return GoOnAs(Anim::FallingNeckbreaker, 6);
    if (At(6)) Botch(Stat::Agility, 1).Counter(0, Rnd(game, Anim::ReverseShoulderBreaker, Anim::CrucifixPowerbomb), 10);

    if (During(7, 11)) {  // both on their backs
        Poses(929, 930).Tween(3).GrapplerFaces().Approach(-30);
        BothSmash(*this, Hips, 0);
    }
    if (At(9)) Impact(Blow::OnHead, 5, 2);
    if (At(11)) Chain(Anim::LyingHeadlock, 4, 0);
    if (At(12)) {
        const int way = Rnd(game, Anim::BackFall, Anim::SlidingBackFall);
        g.Nearer(-1).Bounce(10).Stagger(30 * g->pDir).Becomes(Anim::SlidingBackFall, 9);
        v.Nearer(1).Bounce(10).Stagger((way == Anim::SlidingBackFall ? 20 : -20) * v->pDir);
        if (Holding()) v.Becomes(way);
        Release();
    }
}

/// 375 Jumping Facebuster: the head in both hands, he leaps and sits down; the face meets the mat before him.
void StandingMove::JumpingFacebuster() {
    OneLine().VictimUnder();
    g.IgnoreItems().Back(LeftArm | LeftLeg);
    v.IgnoreItems();
    StartAt(1);
    RunInAt(2);

    if (During(0, 5)) {  // takes the head
        Poses(285, 943).Tween(3).FaceToFace();
        FromTheMiddle(*this, -45);
    }
    if (At(3)) g.StepSound();
    if (At(5)) BuriedHeadCounters();
    if (From(6) && cameFrom == Anim::LockUp) Drift(*this, -4);
    if (At(6)) {
        g.Sound(sSwing, 0.25);
        Reversal(2).Botch(Stat::Agility, 2);
    }
    if (During(6, 11)) BothRise(*this, At(8, 9) ? 45 : At(7, 10) ? 30 : 15);

    if (During(6, 8)) {  // the leap
        Poses(944, 945).Tween(2).FaceToFace();
        FromTheMiddle(*this, -25);
    }
    if (During(9, 11)) {  // falls back
        Poses(946, 947).Tween(2).FaceToFace();
        FromTheMiddle(*this, -43);
    }
    if (During(12, 15)) {  // the face on the mat
        Poses(948, 949).Tween(2).FaceToFace();
        FromTheMiddle(*this, -45);
    }
    if (During(9, 15)) BothSmash(*this, Head, -1);
    if (At(13)) Impact(Blow::OnHead, 8, 2);
    if (At(15)) {
        g.Nearer(1).Bounce(10).SettleFlat(5).Stagger(-10 * g->pDir);
        v.Nearer(-1).Bounce(10).Stagger(Rnd(game, -20, 20));
        if (Holding()) v.FallFront();
        Release();
    }
}
