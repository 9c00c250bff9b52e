/*
 * Blows against a man on his back, and the choke that the mounted ones alternate with. A fist or
 * foot is raised from tick 100 and comes down from tick 200; then the tick drops back to a low one
 * and the round begins again. Raises and Deals decide when each half starts, and Hurt settles
 * score, health and heat. MountedPunches and ChokeHold hand the same two men to each other, and
 * RollThrough ends in one of them. Between rounds pSell keeps the victim's pose and pOldAnim marks
 * that the first blow has been dealt.
 */
#include "arena/weapons.h"
#include "bodies/body_moves.h"
#include "bodies/injuries.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/ground/hold_changes.h"
#include "moves/hits.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

namespace {

constexpr int strikes = 99;                                 // pStretched: no hold, yet others may interfere
constexpr int flat = 54, holdsHead = 59, doubledUp = 864;  // poses of a man on his back

// ---- Each blow is raised and dealt when the player wants it, the computer's when chance wants it ----

bool ByChance(const GameState& game, const PlayerRecord& body) { return body.pControl == Control::Computer || game.screen == Screen::Editor; }
// Whoever does not play by buttons is read from the touches, so callers must sort out the computer
// first, as Raises and Deals do through ByChance.
bool PressesAttack(const GameState& game, const PlayerRecord& body) {
    return body.pControl == Control::Buttons ? body.pAttack > 0 : game.touches[1].cTouch > 0 || game.touches[2].cTouch > 0;
}
// A press raises the blow and letting go deals it, so a player can hold the fist up as long as he
// likes. By chance each half has one chance in ten a tick.
bool Raises(GameState& game, const PlayerRecord& body) { return ByChance(game, body) ? game.random.OneIn(10) : PressesAttack(game, body); }
bool Deals(GameState& game, const PlayerRecord& body) { return ByChance(game, body) ? game.random.OneIn(10) : !PressesAttack(game, body); }

int PainOf(const PlayerRecord& striker) { return Whole(striker.pStat[Stat::Strength] / 2); }

// The same pain is added to the score and taken from the victim's health: a strength of 80 gives
// 40. Heat only changes hands, so the sum for the two men stays as it was.
void Hurt(GameState& game, PlayerRecord& striker, PlayerRecord& victim, int heat) {
    const int pain = PainOf(striker);
    game.entScore += pain;
    victim.pHealth -= pain;
    striker.pHeat += heat;
    victim.pHeat -= heat;
}

void Punch(GameState& game, PlayerRecord& striker, PlayerRecord& victim) {
    ProduceSound(game, victim, sHighImpact[1 + game.random.Below(2)], striker.pStat[Stat::Strength] / 100);
    PainSound(game, victim, 0.5);
    Pop(game, striker.id, Crowd::Loud, 0);
    Hurt(game, striker, victim, 10);
    RiskHeadDamage(game, victim.id, 0);
    WeaponImpact(game, striker, victim, 1, 2);
}

void HitGroin(GameState& game, PlayerRecord& striker, PlayerRecord& victim) {
    ProduceSound(game, victim, sLowImpact[3 + game.random.Below(2)], striker.pStat[Stat::Strength] / 100);
    ProduceSound(game, victim, sBend, 0.5);
    PainSound(game, victim, 1);
    Pop(game, striker.id, Crowd::Loud, 1);
    Hurt(game, striker, victim, 25);
    victim.pDT = GetDT(game, victim, 100);
}

/// Out from under a man who sits on him.
void MountCounters(Move& move) {
    struct Counter { int times, risk, move, tick; };
    static constexpr Counter counters[] = {{3, 5, Anim::RollThrough, 0}, {2, 1, Anim::FrontFaceLock, 0}, {2, 1, Anim::SunsetFlip, 15}, {2, 1, Anim::MonkeyFlip, 5}};
    if (!move.Holding()) return;
    // The weights are 3, 2, 2 and 2 out of 20, so one call tries at most one counter, and a roll
    // of 9 or more tries none. A roll of 4 becomes 1 after the first entry and -1 after the
    // second, which picks FrontFaceLock.
    int roll = move.game.random.Below(20);
    for (const Counter& counter : counters) {
        roll -= counter.times;
        if (roll < 0) return (void)move.Counter(counter.risk, counter.move, counter.tick);
    }
}

}  // namespace

/// 424 Mounted Punches: astride the man's belly, a fist at a time. Who stops punching begins to choke.
void GroundMove::MountedPunches() {
    constexpr int setsUp = 6, hesitates = 15, firstFalls = 105;
    const bool mounted = cameFrom == Anim::ChokeHold, preview = game.screen == Screen::Editor;
    if (victim == 0) return (void)g.Becomes(Anim::Groggy);
    VictimLine().Approach(0, 5).VictimUnder();
    v.Front(RightArm);
    g.Back(LeftArm | LeftLeg);

    if (UpTo(99)) {  // sits down on him
        // Set only at the start. After a punch the tick returns to 10, so the pose picked at the
        // end of that punch is kept.
        if (UpTo(5)) v->pSell = flat;
        Poses(180, v->pSell).Tween(3);
        if (UpTo(2)) GrapplerSameWay();
        else GrapplerFaces(), g.Pose(584).Borrow(RightHand, 582);
        v->pStretched = strikes;
        g->pReleaseAnim = HoldEnd::GetsUp;
        v->pReleaseAnim = HoldEnd::OnBack;
    }
    if (At(3)) g.StepSound(1).Sound(sFall, 0.15);
    if (During(setsUp, 99)) {
        // The first punch needs no wish: it is raised at tick 6 and falls from tick 105. After
        // that he has from tick 10 to tick 15 to raise the next before he goes over to the choke.
        if (!mounted || Raises(game, *g)) {
            JumpTo(100);
        } else if (From(hesitates) && !preview) {
            // The choke is entered at 100, past its own settling ticks, so pStretched is changed
            // from strikes here.
            v->pStretched = -1;
            return GoOnAs(Anim::ChokeHold, 100);
        }
    }

    if (During(100, 199)) {  // the fist is raised
        Poses(579, 580).Tween(3);
        if (mounted ? Deals(game, *g) : From(firstFalls)) JumpTo(200);
    }
    if (At(200)) g.Sound(sSwing, 0.2);
    if (During(200, 201)) Poses(581, 580).Tween(2);
    if (During(202, 204)) Poses(582, At(202) ? 580 : 583).Tween(2);
    if (At(202)) Punch(game, *g, *v);
    if (At(205)) {
        // This mark opens the escape and the counters below, which a man still sitting down for
        // his first punch does not face.
        g->pOldAnim = Anim::ChokeHold;
        JumpTo(10);
        v->pSell = game.random.OneIn(2) ? holdsHead : flat;
    }
    if (From(10) && g->pOldAnim == Anim::ChokeHold && !preview) {
        Escape(2);
        MountCounters(*this);
    }
}

/// 425 Choke Hold: astride, both hands round his throat.
void GroundMove::ChokeHold() {
    VictimUnder();
    g.Back(LeftArm | LeftLeg);
    v.Front(RightArm | Head);

    if (UpTo(2)) GrapplerSameWay();
    else GrapplerFaces();
    if (During(0, 5)) Poses(UpTo(2) ? 180 : 584, flat).Tween(3);
    if (At(3)) g.StepSound(1).Sound(sFall, 0.15);
    if (During(6, 10)) {
        Poses(584, 585).Tween(3);
        GoOnHolding(*this, HoldEnd::GetsUp, HoldEnd::OnBack);
    }
    if (During(11, 99)) JumpTo(100);

    if (From(101)) Hold(0.25, 1, 1, {.wrench = {586, 587}, .rest = {584, 585}});
    Approach(0, 5);
    if (From(101) && Holding() && game.screen != Screen::Editor) {
        // A computer must have come from the punches to go back to them, and then does so with one
        // chance in five a tick; a player with buttons may start them from any choke.
        const bool mayPunch = cameFrom == Anim::MountedPunches || g->pControl == Control::Buttons;
        if (mayPunch && (g->pControl == Control::Computer ? game.random.OneIn(5) : PressesAttack(game, *g))) {
            GoOnAs(Anim::MountedPunches, 100);
            // Entry at 100 passes over the ticks that would set this pose, so it is given here.
            v->pSell = holdsHead;
        }
    }
    if (From(101)) MountCounters(*this);
}

/// 434 Groin Stomp: an ankle in each hand, and a heel between the legs.
void GroundMove::GroinStomp() {
    constexpr int setsUp = 5, firstFalls = 105, holdsLegs = 109, legsHeld = 108, struck = 862;
    const bool stomps = Is(Anim::GroinStomp), first = cameFrom != anim;
    if (victim == 0) return (void)g.Becomes(Anim::Stance);
    OneLine().VictimOver();
    g.Front(RightArm).Back(LeftArm);

    if (UpTo(99)) {  // takes the legs
        // After a stomp the tick returns to 5, and the gap from 5 to 9 leaves him in the struck
        // pose for a moment before his legs are held as before.
        if (UpTo(4) || From(10)) {
            g->pSell = holdsLegs;
            v->pSell = legsHeld;
        }
        Poses(g->pSell, v->pSell).Tween(3).FaceToFace().Place(25);
        v->pStretched = strikes;
        g->pReleaseAnim = HoldEnd::Stands;
        v->pReleaseAnim = HoldEnd::OnBack;
        if (From(setsUp) && (first || Raises(game, *g))) JumpTo(100);
    }
    if (During(100, 199)) {  // the foot is raised
        Poses(stomps ? 860 : 865, legsHeld).Tween(2);
        // The foot stays up until tick 103 at least. The first one falls at 105 even if the player
        // still presses.
        if (From(103) && (Deals(game, *g) || (first && From(firstFalls)))) JumpTo(200);
    }
    if (From(200)) {
        g.Pose(stomps ? 861 : 866).Tween(2);
        if (From(201)) v.Pose(v->pSell = struck).Tween(2);
    }
    if (stomps && (UpTo(6) || g->pAnimFrame == 860 || g->pAnimFrame == 861)) v.Back(LeftArm | LeftLeg);
    if (At(201)) {
        v.Borrow(RightArm | LeftArm, legsHeld);
        HitGroin(game, *g, *v);
    }
    if (At(204)) {
        JumpTo(5);
        g->pOldAnim = anim;
        if (game.random.OneIn(6)) {  // enough
            g.Becomes(Anim::Stance, catchesBreath);
            v.Stagger(0).Becomes(Anim::OnBack, 2);
            v->pSell = doubledUp;
            g->pLeftSell = g->pRightSell = v->pStretched = 0;
            // Leaving here keeps Escape from running on a pair that has just been parted.
            return Release();
        }
    }
    if (From(5) && game.screen != Screen::Editor) Escape(2);
}

/// 435 Groin Kick: the same with a swing of the foot.
void GroundMove::GroinKick() { GroinStomp(); }

/// 438: the man underneath rolls backward with the other's head and comes up astride him.
void GroundMove::RollThrough() {
    StartAt(5);
    if (At(10)) v.TurnRound();
    GrapplerFaces();
    VictimLine().VictimUnder();

    if (At(5)) {
        Poses(722, 723).Tween(4).Approach(15);
        g.Front(RightArm | RightLeg);
        v.Front(RightArm);
    } else {
        g.Back(LeftArm | LeftLeg);
        v.Front(UpTo(10) ? RightForearm | RightHand : RightArm | Head);
    }
    if (At(6)) g.Sound(sFall, 0.5);
    if (During(6, 9)) Poses(1269, 1270).Tween(4).Approach(20);
    if (At(10)) Poses(1271, 1272).Tween(1).Approach(-20);
    if (From(11)) {  // astride
        Poses(584, 585).Tween(3);
        v.EaseTo(g->pX, 5);
        Approach(0, 5);
    }
    if (At(11)) {
        g.Bounce(5);
        v.Bounce(5);
    }
    // Both entries come before the new move has settled: 3 lies ahead of the punches' set-up at 6,
    // and 9 is still within the choke's ticks 6 to 10, where GoOnHolding runs.
    if (From(14)) game.random.OneIn(2) ? GoOnAs(Anim::MountedPunches, 3) : GoOnAs(Anim::ChokeHold, 9);
}
