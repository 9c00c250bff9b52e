#include "moves/flights/flight.h"

#include <cmath>

#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/injuries.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/hits.h"

namespace {

/// The floor line under him moves from where he took off to where he lands.
void FollowFloor(PlayerRecord& body) {
    const double gap = body.pLandY - body.pGround;
    body.pGround = std::abs(gap) < 5 ? body.pLandY : body.pGround + gap / 5;
}

/// From high up he could fly out of the hall.
void StayInHall(const GameState& game, PlayerRecord& body) { body.pX = std::clamp<double>(body.pX, 0, game.arenaWidth); }

void Move(PlayerRecord& body) {
    constexpr int gravity = 4;
    if (body.pY < body.pGround) body.pGravity += gravity;
    body.pY += body.pGravity;
}

// ---- The landing ----

void PayForMiss(GameState& game, PlayerRecord& body) {
    const bool fell = Anim::HeightFall.Has(body.pAnim), ontoHead = Range(Anim::FlipBackward, Anim::DropForward).Has(body.pAnim);
    const int pain = fell && !InsideRing(game, body) ? 750 : 250;
    PainSound(game, body, 1);
    Pop(game, body.id, Crowd::Mixed, 1);
    body.pHealth -= pain;
    body.pDT += GetDT(game, body, pain);
    body.pHP = 0;
    body.pHeat -= 50;
    game.entScore += pain / 2;
    RiskInjury(game, body.id, 0, 0);
    if (ontoHead) RiskHeadDamage(game, body.id, 1);
}

void Land(GameState& game, PlayerRecord& body) {
    constexpr int hard = 16;
    ProduceSound(game, body, sHardFall, 1);
    if (InsideRing(game, body)) ShakeRing(game, 5);
    if (std::abs(body.pFlight) > 2) body.pFlight /= 2;
    BounceUp(body, hard);
    body.pAnimTim = tickOfLanding;
    body.pBreatheSpeed = 10 + game.random.Below(10);
    body.pA = 0;
    body.pLeftSell = body.pRightSell = 0;
    RiskInjury(game, body.id, 0, -1);
    DropWeapon(game, body, 100);
    if (body.pSting > 0) PayForMiss(game, body);
}

/// An apron is too narrow to lie on: he bounces off, and not on the spot.
void BounceOff(const GameState& game, PlayerRecord& body) {
    constexpr double upward = -10, away = 5;
    body.pGravity = upward;
    if (body.pGround == body.pLandY && std::abs(body.pFlight) < away) body.pFlight = std::copysign(away, body.pFlight != 0 ? body.pFlight : body.pX - game.ringX);
}

/// Level with the floor he comes down even when nothing pulls him: the floor may have moved up to him.
void TouchFloor(GameState& game, PlayerRecord& body) {
    if (body.pGravity < 0 || body.pY < body.pGround) return;
    body.pY = body.pGround;
    const bool turnsOver = body.pAnim == Anim::FlipBackward || body.pAnim == Anim::FlipForward;
    if (!OpenSpace(game, Whole(body.pX), Whole(body.pGround))) BounceOff(game, body);
    else if (!turnsOver || body.pAnimTim > 10) Land(game, body);
}

/// Over the front apron he is seen before it.
void ChooseDepth(const GameState& game, PlayerRecord& body) {
    const bool overApron = BeforeRing(game, body.pX);
    body.pOverrideZ = body.pGround;
    if (overApron && body.pLandY > FrontRopes(game)) body.pOverrideZ = std::max<double>(body.pOverrideZ, FrontEdge(game));
}

}  // namespace

void ChooseSideOfRopes(const GameState& game, PlayerRecord& body) {
    constexpr int stillInRing = 30;
    const double ropes = FrontRopes(game), edge = FrontEdge(game);
    if (!OverRing(game, body.pX) || !OverRing(game, body.pLandX) || body.pLandY <= ropes || body.pLandY >= edge) return;
    body.pLandY = body.pLandY < ropes + stillInRing ? ropes : edge;
}

void FlightPhysics(GameState& game, PlayerRecord& body) {
    constexpr int longEnoughToSee = 10;
    body.pX += body.pFlight;
    if (body.pAnimTim >= tickOfLanding) return;
    if (game.screen == Screen::Editor) {
        if (body.pAnimTim > longEnoughToSee) body.pAnimTim = tickOfLanding;
        return;
    }
    body.pExcusedWorld = body.pExcusedItems = 1;
    body.pA += body.pSpinner;
    StayInHall(game, body);
    ChooseSideOfRopes(game, body);
    FollowFloor(body);
    Move(body);
    TouchFloor(game, body);
    ChooseDepth(game, body);
}
