/*
 * Decides whether a throw carries the victim over the ropes, into the ring or off a table, and
 * lets a grappler swing his man round before a move. MoveThrowOuts sets a landing x, then passes
 * the victim through four checks that may write pLandY. Zero there means that nobody flies; a
 * value above zero breaks the hold and starts the fall. DirectMove changes only facing and
 * position and leaves the hold as it is.
 */
#include "moves/throw_outs.h"

#include <cmath>

#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "arena/stings.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/match_clock.h"
#include "moves/grapple_rules.h"
#include "moves/move_ids.h"
#include "promos/happenings.h"

namespace {

constexpr int left = 1, right = 2;  // ropes

bool Between(double x, double from, double to) { return x > from && x < to; }
int Scatter(GameState& game) { return Whole(game.random.Real() * 100 - 50); }

/// Late in a match that is won by throwing people out, a tired man is no match for the ropes.
bool IsTooTiredToStay(GameState& game, const PlayerRecord& victim) {
    const bool throwsDecide = game.matchCountOuts == CountOuts::Elimination && game.matchTimeLim > 0 && game.matchTeams >= Teams::Individuals;
    // Lateness serves as the chance itself: 0.3 lets about three throws in ten through.
    return throwsDecide && victim.pControl == Control::Computer && game.random.Real() < Lateness(game);
}

/// Half of the throws stay in the ring, unless nothing holds the man back.
bool MayFly(GameState& game, const PlayerRecord& grappler) {
    const bool bareRing = grappler.pPlatform == Platform::Floor && game.arenaRopes == 0;
    // A side apron or a bare ring makes it certain. Tiredness only adds a second roll: a Lateness
    // of 0.5 lifts the half to three quarters.
    return game.random.OneIn(2) || Platform::SideAprons.Has(grappler.pPlatform) || bareRing || IsTooTiredToStay(game, game.players[grappler.pGrappling]);
}

// ---- Out of the ring ----

void OverRopes(GameState& game, const PlayerRecord& grappler, PlayerRecord& victim) {
    constexpr int atRopes = 10;
    if (!InsideRing(game, grappler) || game.arenaCage != 0) return;
    const int half = HalfRing(game, victim.pGround);
    for (int side : {left, right}) {
        const int out = side == left ? -1 : 1;
        // Both are distances from the ring's middle towards this side, so one test serves left and
        // right. With the middle at 500 and half 310, a man at 195 who lands at -5 gives 305 and
        // 505 on the left: at the ropes, and over them.
        const double from = (victim.pX - game.ringX) * out, to = (victim.pLandX - game.ringX) * out;
        if (from <= half - atRopes || to <= half) continue;
        victim.pLandY = victim.pGround + game.random.Below(80);
        WobbleRope(game, side, 1);
    }
    // Comes after the sides and replaces their landing, so a man at the front ropes falls before
    // the ring even from a corner.
    if (victim.pGround > FrontRopes(game) - atRopes) victim.pLandY = FrontEdge(game) + game.random.Below(50);
}

// ---- Into the ring ----

void OverSide(GameState& game, const PlayerRecord& grappler, PlayerRecord& victim) {
    constexpr int atEdge = 10;
    const bool outside = !InsideRing(game, grappler) && game.arenaCage == 0;
    const bool beside = victim.pGround < FrontEdge(game) &&
                        Between(victim.pX, game.ringDimX[Ring::ApronFrontLeft] - atEdge, game.ringDimX[Ring::ApronFrontRight] + atEdge);
    if (!(outside || Platform::SideAprons.Has(grappler.pPlatform)) || !beside) return;
    const int side = victim.pX < game.ringX ? left : right, in = side == left ? 1 : -1;
    const int edge = side == left ? LeftEdgeX(game, victim.pGround) : RightEdgeX(game, victim.pGround);
    // `in` points to the middle, so a negative distance lies outside the edge. With the left edge
    // at 100, a man at 95 gives -5 and is near enough, and a landing at 295 gives 195, inside.
    const bool near = (victim.pX - edge) * in > -atEdge || grappler.pPlatform == (side == left ? Platform::LeftApron : Platform::RightApron);
    if (near && (victim.pLandX - edge) * in > 0) {
        victim.pLandY = victim.pGround - Scatter(game);
        WobbleRope(game, side, 1);
    }
    // Zero is left alone, as raising it to the back ropes would turn a plain throw into a flight.
    if (victim.pLandY > 0) victim.pLandY = std::clamp<double>(victim.pLandY, BackRopes(game), FrontRopes(game));
}

void OverFront(GameState& game, const PlayerRecord& grappler, PlayerRecord& victim) {
    if (grappler.pAnim == Anim::Drag) return;
    const auto overFront = [&](double x) { return Between(x, game.ringDimX[Ring::FrontLeft], game.ringDimX[Ring::FrontRight]); };
    // A grappler who stands on an item reaches over the front from 20 pixels away, one on the
    // floor from 5.
    const int near = grappler.pPlatform > Platform::Items ? 20 : 5;
    const bool before = victim.pGround >= FrontEdge(game) && victim.pGround < FrontEdge(game) + near && overFront(victim.pX) && overFront(victim.pLandX);
    if (game.random.OneIn(2) && game.arenaCage == 0 && before) victim.pLandY = FrontRopes(game) - game.random.Below(30);
    if (grappler.pPlatform == Platform::FrontApron && overFront(victim.pLandX)) victim.pLandY = FrontRopes(game) - game.random.Below(50);
    if (grappler.pPlatform == Platform::BackApron && Between(victim.pLandX, game.ringDimX[Ring::BackLeft], game.ringDimX[Ring::BackRight]))
        victim.pLandY = BackRopes(game) + game.random.Below(50);
}

// ---- Off a table ----

/// Who was inside the ropes stays inside, who was before the ring stays before it.
void KeepOnSide(GameState& game, PlayerRecord& victim) {
    const bool overRing = BetweenFrontPosts(game, victim.pX);
    // Between the front posts the front ropes divide inside from outside. Elsewhere he counts as
    // inside if his landing x is over the ring and he stands behind the front edge.
    const bool inside = overRing ? victim.pGround <= FrontRopes(game)
                                 : OverRing(game, victim.pLandX) && victim.pGround < FrontEdge(game);
    if (inside && victim.pLandY > FrontRopes(game)) victim.pLandY = FrontRopes(game) - game.random.Below(50);
    const bool before = BeforeRing(game, victim.pX) && victim.pGround >= FrontEdge(game);
    if (before && victim.pLandY < FrontEdge(game)) victim.pLandY = FrontEdge(game) + game.random.Below(50);
}

void OffItem(GameState& game, const PlayerRecord& grappler, PlayerRecord& victim) {
    // Acts only while pLandY is still 0, so it must run after the checks for ropes and edges and
    // never replaces their landing.
    if (!game.random.OneIn(2) || grappler.pPlatform <= Platform::Items || victim.pLandY != 0 || game.arenaCage != 0) return;
    victim.pLandY = victim.pGround + Scatter(game);
    if (victim.pLandY < BackRopes(game)) victim.pLandY = BackRopes(game) + game.random.Below(50);
    KeepOnSide(game, victim);
    // Platforms above Platform::Items carry the item's number: Items + 3 means entry 3 of the
    // victim's pItemSting.
    SetSting(victim.pItemSting, grappler.pPlatform - Platform::Items, -1);
}

void Fly(GameState& game, PlayerRecord& grappler, PlayerRecord& victim, int fall) {
    ChangeAnim(victim, fall);
    victim.pPlatform = Platform::Floor;
    // Both ends of the hold are cut together, or one man would still count the other as his
    // partner.
    grappler.pGrappling = victim.pGrappler = 0;
    Tell(game, {Event::ThrowsOut, grappler.id, victim.id});
}

}  // namespace

void MoveThrowOuts(GameState& game, PlayerRecord& grappler, int dir, int fall) {
    constexpr int flight = 200;
    if (!RulesApply(game, grappler) || !MayFly(game, grappler)) return;
    PlayerRecord& victim = game.players[grappler.pGrappling];
    victim.pLandX = victim.pX + dir * flight;
    // Clears the landing of an earlier throw, which would otherwise block OffItem and set off Fly.
    victim.pLandY = 0;
    OverRopes(game, grappler, victim);
    OverSide(game, grappler, victim);
    OverFront(game, grappler, victim);
    OffItem(game, grappler, victim);
    if (victim.pLandY > 0) Fly(game, grappler, victim, fall);
}

void DirectMove(GameState& game, PlayerRecord& grappler, int dir) {
    if (!RulesApply(game, grappler) || grappler.pGrappleAssist > 0) return;
    PlayerRecord& victim = game.players[grappler.pGrappling];
    const bool elimination = game.matchCountOuts == CountOuts::Elimination;
    const bool steers = Rnd(game, 0, 3) == 0 || grappler.pControl > 0 || elimination;
    if (victim.pReverse > 0 || !steers) return;
    double target = grappler.pTX;
    // In an elimination match the computer heads for the side of the ring he is already on,
    // whoever his target is.
    if (grappler.pControl == Control::Computer && elimination && game.matchState > 0) target = grappler.pX + (grappler.pX < game.ringX ? -100 : 100);
    const int before = grappler.pDir;
    // A move that throws backwards needs his back to the target, so the target is mirrored: from x
    // 300, one at 400 becomes 200.
    FaceTarget(grappler, dir > 0 ? target : 2 * grappler.pX - target);
    if (grappler.pDir == before) return;
    ProduceSound(game, grappler, sSwing, 0.25);
    // Taken before the flip, since both values change below. With x 340, pLimbX 5 and pDir -1 the
    // hips lie at -5, and StaySeenAt gets 330.
    const double hips = victim.pLimbX[Slot::Hips] * victim.pDir, x = victim.pX;
    victim.pDir = -victim.pDir;
    // Mirrored about the grappler, which keeps their distance: a man at 340 held from 300 moves to
    // 260.
    victim.pX = 2 * grappler.pX - victim.pX;
    StaySeenAt(victim, x + 2 * hips, victim.pY);  // he swings round with him
}
