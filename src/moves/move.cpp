/*
 * Carries out the words in which a move is written, each acting on the grappler, the victim or
 * both in the current frame. The constructor takes down slot, state and tick once, and later words
 * compare the live records with these to notice a lost victim or a move that has been replaced.
 * Chances and effects are handed on to the grapple rules, holds and pins, which work on the same
 * records. A move therefore takes its chances before it calls GoOnAs, which steps back if the
 * state has changed.
 */
#include "moves/move.h"

#include "arena/smashes.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "moves/grapple_rules.h"
#include "moves/holds.h"
#include "moves/move_pins.h"
#include "moves/throw_outs.h"

Move::Move(GameState& game, PlayerRecord& grappler)
    : game(game), victim(grappler.pGrappling), anim(grappler.pAnim), cameFrom(grappler.pOldAnim), t(grappler.pAnimTim), g(game, grappler),
      v(game, victim > 0 ? game.players[victim] : StandIn(grappler)) {}

PlayerRecord& Move::StandIn(const PlayerRecord& grappler) {
    PlayerRecord& body = nobody.emplace();
    body.pX = grappler.pX;
    body.pY = grappler.pY;
    body.pDir = -grappler.pDir;
    return body;
}

// No random number is drawn unless he holds the victim. Chance(1, 4) succeeds for one of the four
// values 0 to 3.
bool Move::Chance(int times, int outOf) { return Holding() && game.random.Below(outOf) < times; }

void Move::Loop(int first, int last) {
    constexpr int forcedEnd = 9000;
    // Loop(10, 30) sends tick 31 back to 10. From 9000 on the tick is let through, so a move set
    // that far ahead can leave its loop. A reversed move isn't sent back either, as JumpTo then
    // does nothing.
    if (t > last && t < forcedEnd) JumpTo(first);
}

// ---- Both bodies ----

Move& Move::Poses(int grappler, int victim) { return g.Pose(grappler), v.Pose(victim), *this; }
Move& Move::Tween(int grappler, int victim) { return g.Tween(grappler), v.Tween(victim), *this; }
Move& Move::FaceToFace() { return v->pDir = -g->pDir, *this; }
Move& Move::SameWay() { return v->pDir = g->pDir, *this; }

Move& Move::GrapplerFaces() {
    if (victim > 0) g->pDir = -v->pDir;
    return *this;
}
Move& Move::GrapplerSameWay() {
    if (victim > 0) g->pDir = v->pDir;
    return *this;
}

// Measured the way the grappler faces: at 200 and facing -1, 30 px puts the victim at 170.
Move& Move::Place(double px, int frames) { return v.EaseTo(g->pX + g->pDir * px, frames), *this; }
Move& Move::Approach(double px, int frames) {
    if (victim > 0) g.EaseTo(v->pX + v->pDir * px, frames);
    return *this;
}

Move& Move::OneLine() { return v->pY = g->pY, *this; }
Move& Move::VictimLine() {
    if (victim > 0) g->pY = v->pY;
    return *this;
}
Move& Move::VictimOver() { return v->pOverrideZ = g->pZ + 1, *this; }
Move& Move::VictimUnder() { return v->pOverrideZ = g->pZ - 1, *this; }
// With a share of 0.5, a grappler of 110 lifts a victim of 100 by 60.5, and the other way round by
// about 45.5.
double Move::Lift(double share) const { return share * g->pScale * g->pScale / v->pScale; }

Move& Move::Partner(int pose, double px) {
    if (!Helped()) return *this;
    MoveBody partner(game, game.players[g->pGrappleAssist]);
    // He takes the grappler's own transition, so both reach their poses together.
    partner.Pose(pose).Tween(g->pTransition).IgnoreItems();
    partner->pDir = g->pDir;
    partner->pY = g->pY - 1;
    partner->pOverrideZ = g->pZ - 2;  // behind the victim too, who may hang between them
    partner.EaseTo(g->pX + g->pDir * px);
    return *this;
}

void Move::PartnerFalls(int state) {
    if (!Helped()) return;
    MoveBody partner(game, game.players[g->pGrappleAssist]);
    partner.Nearer(-1).Bounce(5).Stagger(0).Becomes(state);
    partner->pHurtTim = 3;
    // Clearing the partner also makes this happen once: on later frames Helped is false.
    g->pGrappleAssist = 0;
}

// ---- Chances ----

Move& Move::Reversal(int risk) { return RiskReversal(game, *g, risk), *this; }
Move& Move::Botch(int stat, int risk) { return BreakMove(game, *g, stat, risk), *this; }
Move& Move::Counter(int risk, int move, int tick) { return RiskCounter(game, *g, risk, move, tick), *this; }
Move& Move::RearCounters() { return RiskRearCounters(game, *g), *this; }
Move& Move::BackMoves() { return RiskBackMoves(game, *g), *this; }
Move& Move::BuriedHeadCounters() { return RiskBuriedHeadCounters(game, *g), *this; }
Move& Move::LowHeadMoves() { return RiskLowHeadMoves(game, *g), *this; }
Move& Move::LeapCounters(int dir) { return RiskLeapCounters(game, *g, *v, dir), *this; }
Move& Move::Steer(int way) { return DirectMove(game, *g, way), *this; }
// Forward and Backward are relative to the grappler, while the throw-out takes a direction of the
// world: Forward while facing -1 becomes -1.
Move& Move::ThrowOut(int way, int fall) { return MoveThrowOuts(game, *g, way * g->pDir, fall), *this; }
Move& Move::Impact(int style, int level, int weapon) {
    // The victim is brought down first, so that the impact finds him on the mat.
    v.HitMat();
    return MoveImpact(game, *g, style, level, weapon), *this;
}
Move& Move::Chain(int hold, int tick, int chance) { return SeamlessHold(game, *g, hold, tick, chance), *this; }

Move& Move::Smash(Limbs::Set limb, int landing) {
    if (victim > 0) FindSmashes(game, *v, Limbs::First(limb), landing);
    return *this;
}

// ---- Holds and pins ----

Move& Move::Apply(int stretched, int grapplerEnds, int victimEnds) {
    v->pStretched = stretched;
    v->pStretchTim = 0;
    g->pReleaseAnim = grapplerEnds;
    v->pReleaseAnim = victimEnds;
    return *this;
}

Move& Move::Hold(double travel, int power, int tapper, HoldPoses poses) {
    // The ending comes from pReleaseAnim, so Apply must have set it before the first Hold.
    if (victim == 0) return g.Becomes(g->pReleaseAnim), *this;
    HoldEffects(game, *g, *v, {travel, power, tapper});
    VictimLine();
    const PosePair& shown = v->pStretched < 0 ? poses.wrench : poses.rest;
    return Poses(shown.grappler, shown.victim);
}

Move& Move::Escape(int risk) {
    if (Holding()) ReleaseHold(game, *g, *v, risk);
    return *this;
}

bool Move::Pin(int grapplerEnds, int victimEnds, bool guaranteed) {
    if (Holding()) ApplyMovePin(game, *g, *v, guaranteed);
    g->pReleaseAnim = grapplerEnds;
    v->pReleaseAnim = victimEnds;
    // ReleasePin is asked only while somebody is pinned, and after both release states are
    // written, so that they are in place should the pin end in this very frame.
    return g->pPinning > 0 && ReleasePin(game, *g, *v) == PinEnd::None;
}

// ---- The end ----

void Move::GoOnAs(int move, int tick) {
    if (g->pAnim == anim) g.Becomes(move, tick);
}

void Move::GoOnAs(std::span<const HandOver> ends) {
    for (const HandOver& end : ends) {
        // The first entry for this move is taken and the rest are ignored. If none fits, the move
        // simply goes on.
        if (end.from != anim || g->pAnim != anim) continue;
        if (end.turn == Turn::Round) g.TurnRound();
        if (end.turn == Turn::LikeVictim) GrapplerSameWay();
        if (end.turn == Turn::Steer) Steer(+1);
        // He slides after the turn, so the step follows his new direction: facing 1, Round with a
        // step of 20 moves him 20 px left.
        g.Slide(end.step).Becomes(end.to, end.tick);
        return;
    }
}

void Move::Release() { g->pGrappling = v->pGrappler = 0; }
