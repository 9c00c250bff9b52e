/*
 * Starts the falls of a body and picks the state that carries each one on. TriggerFall chooses
 * between a drop from a height and a collapse on the spot, then parts him from partners and seat
 * and gives him time down and fresh balance. FindFallOuts sends a man at the ropes through to an
 * apron, and the two Sell functions vary a plain fall. Most choices rest on pStagger, the place he
 * is driven to, compared with pX and the way he faces.
 */
#include "bodies/falling.h"

#include <cmath>

#include "arena/ring_geometry.h"
#include "arena/stings.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/hits.h"

namespace {

bool DrivenBack(const PlayerRecord& body) { return body.pDir > 0 ? body.pStagger < body.pX : body.pStagger > body.pX; }

// ---- From a height ----

bool FallsFromHeight(GameState& game, const PlayerRecord& body) {
    // A broken item and a post always bring him down. The floor, the back apron and a caged apron
    // never do, and elsewhere it is an even chance. Platforms above Items carry the number of the
    // item on top, so Items + 3 is item 3.
    const int platform = body.pPlatform;
    if (platform > Platform::Items && game.items[platform - Platform::Items].iBroken > 0) return true;
    if (platform >= Platform::BackRightPost && platform < Platform::Items) return true;
    const bool apron = Platform::Aprons.Has(platform);
    if (platform == Platform::Floor || platform == Platform::BackApron || (apron && game.arenaCage > 0)) return false;
    return game.random.OneIn(2);
}

/// The cage keeps a falling man on the side on which he fell.
void KeepOnSideOfCage(GameState& game, PlayerRecord& body) {
    if (game.arenaCage <= 0) return;
    const int platform = body.pPlatform;
    if (InsideRing(game, body)) {
        // Inside the cage he is aimed at the middle of the ring, which keeps the landing clear of
        // both sides.
        body.pLandX = game.ringX;
    } else if (body.pGround < FrontEdge(game)) {
        const double land = body.pLandX;
        // Outside and behind the front edge, a landing under the ring is moved out to the nearer
        // side: left of the middle to 100, right of it to the width of the arena.
        if (land > game.ringDimX[Ring::ApronBackLeft] && land < game.ringX) body.pLandX = 100;
        if (land > game.ringX && land < game.ringDimX[Ring::ApronBackRight]) body.pLandX = game.arenaWidth;
        if (platform == Platform::CageLeftOutside) body.pLandX = 100;
        if (platform == Platform::CageRightOutside) body.pLandX = game.arenaWidth;
    }
    if (platform == Platform::CageFrontInside && game.matchCountOuts == CountOuts::Victory) body.pLandY = FrontRopes(game) - game.random.Below(50);
}

// The landing place is settled before the turn, because the turn depends on it. Side aprons
// override both at the end.
void FallDown(GameState& game, PlayerRecord& body) {
    body.pLandX = body.pStagger;
    body.pLandY = 0;
    KeepOnSideOfCage(game, body);
    // Of twelve rolls three drop him backward, two flip him backward, six drop him forward and one
    // flips him forward. The test below for a backward fall relies on the backward states having
    // the lower numbers.
    const int roll = game.random.Below(12), state = roll < 3 ? Anim::DropBackward : roll < 5 ? Anim::FlipBackward : roll < 11 ? Anim::DropForward : Anim::FlipForward;
    ChangeAnim(body, state);
    const bool turnsBack = state <= Anim::FlipBackward;
    const int toLanding = body.pLandX > body.pX ? 1 : -1;
    // Three times in four he falls the way his state suggests, with his back to the landing when
    // he goes backward; otherwise he keeps his direction.
    if (!game.random.OneIn(4)) body.pDir = turnsBack ? -toLanding : toLanding;
    if (body.pPlatform == Platform::LeftApron) {
        body.pDir = turnsBack ? 1 : -1;
        body.pLandX = 0;
    } else if (body.pPlatform == Platform::RightApron) {
        body.pDir = turnsBack ? -1 : 1;
        body.pLandX = game.arenaWidth;
    }
}

// ---- On the spot ----

int ChooseCollapse(GameState& game, PlayerRecord& body) {
    // A man who has just come up from a knee or a pin does not crumple; he gets another draw
    // without that state.
    const bool justRose = Anim::OnOneKnee.Has(body.pAnim) || Anim::OnOneKnee.Has(body.pOldAnim) || body.pOldAnim == Anim::Pinning;
    int state = Rnd(game, Anim::Crumple, Anim::CollapseOnHands);
    if (state == Anim::Crumple && justRose) state = Rnd(game, Anim::CollapseBack, Anim::CollapseOnHands);
    const bool ahead = DrivenAhead(body);
    if (ahead && state == Anim::CollapseBack) state = Anim::CollapseForward;
    if (!ahead && state == Anim::CollapseForward) state = Anim::CollapseBack;
    // A push that reaches further than a random 100 to 200 px throws him off his feet instead,
    // with 10 to 25 for the flight.
    if (std::abs(body.pStagger - body.pX) > Rnd(game, 100, 200)) {
        state = ahead ? Anim::FlyForward : Anim::FlyBack;
        body.pFlight = Rnd(game, 10, 25);
    }
    const bool onSideApron = Platform::SideAprons.Has(body.pPlatform);
    // The side aprons have the last word, so that he crumples in place there however hard he was
    // driven.
    return onSideApron ? int(Anim::Crumple) : state;
}

void CollapseOnSpot(GameState& game, PlayerRecord& body) {
    ChangeAnim(body, ChooseCollapse(game, body));
    if (body.pAnim == Anim::Crumple && game.random.OneIn(2)) body.pDir = body.pStagger > body.pX ? 1 : -1;
    // The sign tells ahead from back and is taken after the possible turn above, since turning
    // changes which of the two the push is.
    body.pSellA = DrivenAhead(body) ? Rnd(game, 10, 50) : Rnd(game, -50, -10);
}

// ---- What he leaves ----

void SetFree(PlayerRecord& other) {
    ChangeAnim(other, Anim::Stance);
    other.pAnimTim = catchesBreath;
    other.pGrappling = other.pGrappler = 0;
}

// Both sides of a hold are cleared, or a partner would go on gripping a man who is down. The seat
// loses its rider too.
void BreakUp(GameState& game, PlayerRecord& body) {
    if (body.pGrappling > 0) SetFree(game.players[body.pGrappling]);
    if (body.pGrappler > 0) SetFree(game.players[body.pGrappler]);
    body.pGrappling = body.pGrappler = 0;
    if (body.pSeat > 0) game.items[body.pSeat].iRider = 0;
    body.pSeat = 0;
}

}  // namespace

void FallThrough(PlayerRecord& body, int apron) {
    ChangeAnim(body, Anim::FallOut);
    body.pPlatform = apron;
    // From a side apron he ends up facing the ring.
    if (Platform::SideAprons.Has(apron)) body.pDir = apron == Platform::LeftApron ? 1 : -1;
}

void TriggerFall(GameState& game, PlayerRecord& body) {
    if (FallsFromHeight(game, body)) FallDown(game, body);
    else CollapseOnSpot(game, body);
    BreakUp(game, body);
    // Time down that he already has is kept; a new one is drawn when there is none.
    if (body.pDT <= 0) body.pDT = GetDT(game, body, 100);
    // Balance is refilled to the cap that KeepHealthInBounds uses, at least 100, so that the same
    // loss does not start a second fall.
    body.pHP = std::max(body.pHealth / 10, 100.0);
    body.pBreatheSpeed = 10 + game.random.Below(10);
    ResetStings(game, body);
}

void FindFallOuts(GameState& game, PlayerRecord& body) {
    if (!InsideRing(game, body) || body.pPlatform != Platform::Floor) return;
    const int half = HalfRing(game, body.pGround);
    // A coin decides which pair of ropes is looked at, so a man in a corner has a chance of either
    // and one at a single rope falls through in about half the calls.
    if (game.random.OneIn(2)) {
        // Both his place and his push must agree: with the edge at 300, a man at 304 driven to 290
        // goes through, while one driven to 320 stays in.
        if (body.pX < game.ringX - half + 5 && body.pStagger < game.ringX - half) return FallThrough(body, Platform::LeftApron);
        if (body.pX > game.ringX + half - 5 && body.pStagger > game.ringX + half) return FallThrough(body, Platform::RightApron);
        return;
    }
    if (body.pY < BackRopes(game) + 5) FallThrough(body, Platform::BackApron);
    else if (body.pY > FrontRopes(game) - 5) FallThrough(body, Platform::FrontApron);
}

void SellBackFall(GameState& game, PlayerRecord& body) {
    int state = Anim::PlainBackFall;
    // The two tests subtract to 1, 0 or -1, which picks a neighbour of the plain fall. The order
    // of the state numbers therefore matters here and in SellFrontFall.
    if (game.random.OneIn(4)) state += DrivenAhead(body) - DrivenBack(body);
    ChangeAnim(body, state);
}

void SellFrontFall(GameState& game, PlayerRecord& body) {
    int state = Anim::PlainFrontFall;
    if (game.random.OneIn(4)) state += DrivenAhead(body) - DrivenBack(body);
    if (state == Anim::ForwardRoll && game.random.OneIn(4)) {
        state = Anim::FrontFall;
        // The goal is mirrored about him: at 400 and driven to 460, he is now driven to 340.
        body.pStagger = 2 * body.pX - body.pStagger;
    }
    ChangeAnim(body, state);
}
