/*
 * Keeps a body on top of the furniture he stands on, and gets him off it. RideFurniture carries
 * him along with the piece, then asks the top's sides, the ring's sides and the push in depth for
 * an Exit, where a later answer replaces an earlier one. With an Exit, StepOff chooses the landing
 * and starts the way down; without one, FallWithIt looks whether the piece has broken under him.
 * The friction that Resist and the tests here add decides when pushing becomes leaving.
 */
#include <cmath>

#include "arena/collision/collision_steps.h"
#include "arena/collision/furniture_collision.h"
#include "arena/items.h"
#include "arena/platforms.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/legal_men.h"
#include "moves/impacts.h"

namespace {

// Each push adds 2, so from 0 it takes at least three to get past this.
constexpr int enoughFriction = 5;
constexpr int inFront = 15;  ///< of a piece he lands

/// Where he wants to leave the top. The last edge that he pushes against decides.
enum class Exit { None, Left, Right, Back, Front };

bool IsCarriedAbout(const GameState& game, const PlayerRecord& body) {
    constexpr int carryingMove = 216;
    return body.pGrappler > 0 && game.players[body.pGrappler].pAnim == carryingMove;
}

// ---- The edges of the top ----

/// A top that stands out of the arena ends before it: whoever sinks down there can still go everywhere.
Exit HoldBetweenSides(const GameState& game, PlayerRecord& body, const ItemRecord& item) {
    const int width = KindOf(item).iWidth;
    const double left = item.iX - width, right = item.iX + width;
    // He is held 10 inside the top and 10 inside the arena: a piece at iX 30 with iWidth 50
    // reaches from -20 to 80, but he only gets from 10 to 70.
    const double leftEdge = std::max(left + 10, 10.0), rightEdge = std::min(right - 10, game.arenaWidth - 10.0);
    const bool walks = body.pAnim == Anim::Walk;
    Exit exit = Exit::None;
    if (body.pX < leftEdge) {
        Resist(body.pX, leftEdge, body.pFrictionX);
        // To leave he has to aim 20 past the piece's real side, not just past the edge that holds
        // him.
        if (walks && body.pTX < left - 20 && body.pFrictionX > enoughFriction) exit = Exit::Left;
    }
    if (body.pX > rightEdge) {
        Resist(body.pX, rightEdge, body.pFrictionX);
        if (walks && body.pTX > right + 20 && body.pFrictionX > enoughFriction) exit = Exit::Right;
    }
    return exit;
}

Exit PushInDepth(const GameState& game, PlayerRecord& body) {
    constexpr int farEnough = 25;
    if (body.pY == body.pOldY || body.pAnim != Anim::Walk) return Exit::None;
    const double way = TargetFeet(game, body) - body.pY;
    if (std::abs(way) <= farEnough) return Exit::None;
    // There is no Resist here, as StandOnTop settles pY afterwards; only the friction is counted.
    body.pFrictionY += 2;
    if (body.pFrictionY <= enoughFriction) return Exit::None;
    return way < 0 ? Exit::Back : Exit::Front;
}

// ---- The ring's sides, which a top can cross ----

void HoldOnCanvas(const GameState& game, PlayerRecord& body) {
    const auto& x = game.ringDimX;
    if (body.pOldX < x[Ring::ApronBackRight] && body.pX >= x[Ring::BackRight]) body.pX = std::min<double>(body.pX, RightRopeX(game, body.pGround));
    if (body.pOldX > x[Ring::ApronBackLeft] && body.pX <= x[Ring::ApronBackLeft]) body.pX = std::max<double>(body.pX, LeftRopeX(game, body.pGround));
}

// Like HoldOnCanvas it moves him without adding friction; HoldBySidesOfRing sees from the changed
// pX that he was held and counts the friction itself.
void HoldBesideRing(const GameState& game, PlayerRecord& body) {
    const auto& x = game.ringDimX;
    if (body.pOldX < x[Ring::FrontLeft] && body.pX >= x[Ring::ApronFrontLeft]) body.pX = std::min<double>(body.pX, LeftEdgeX(game, body.pGround));
    if (body.pOldX > x[Ring::FrontRight] && body.pX <= x[Ring::ApronFrontRight]) body.pX = std::max<double>(body.pX, RightEdgeX(game, body.pGround));
}

/// The computer's wrestler who fights just now is up there for that.
bool WillDive(const GameState& game, const PlayerRecord& body) {
    return game.matchState > 0 && body.pControl == Control::Computer && LegalMan(game, body) && !PlaysAlong(game, body);
}

/// Whoever pushes on against them steps straight off, and goes on from the floor.
Exit HoldBySidesOfRing(const GameState& game, PlayerRecord& body, const ItemRecord& item) {
    if (item.iGround >= FrontEdge(game)) return Exit::None;
    const bool onCanvas = ItemInsideRing(game, item);
    const double wanted = body.pX;
    if (onCanvas) HoldOnCanvas(game, body);
    else HoldBesideRing(game, body);
    if (body.pX == wanted || WillDive(game, body) || body.pAnim != Anim::Walk || std::abs(body.pTX - body.pX) <= 20) return Exit::None;
    body.pFrictionX += 2;
    if (body.pFrictionX <= enoughFriction) return Exit::None;
    // ChooseLanding starts from pTX, so without this he would aim for a landing across the line
    // that has just held him.
    body.pTX = body.pX;
    // Stepping off at the front lands 15 before iGround: with the ropes at 500 and iGround 490
    // that would be 505, outside them, so he goes off at the back.
    return onCanvas && item.iGround + inFront > FrontRopes(game) ? Exit::Back : Exit::Front;
}

// ---- On the top ----

void StandOnTop(PlayerRecord& body, const ItemRecord& item) {
    body.pPlatformY = item.iY - KindOf(item).iHeight;
    // He sinks by 10 a frame until he is on the top: with the top at 255, a pY of 200 becomes 210,
    // and 250 becomes 260, which the next line cuts to 255.
    if (body.pY < body.pPlatformY) body.pY += 10;
    body.pY = std::min(body.pY, body.pPlatformY);
    if (body.pAnim != Anim::Held) body.pPlatformZ = body.pOverrideZ = item.iZ + 2;
}

// ---- Off it ----

struct Place { double x, y; };

Place ChooseLanding(const GameState& game, const PlayerRecord& body, const ItemRecord& item, Exit exit) {
    const double left = item.iX - KindOf(item).iWidth - 20, right = item.iX + KindOf(item).iWidth + 20;
    const double back = item.iGround - KindOf(item).iDepth - 5, front = item.iGround + inFront;
    const bool toSide = exit == Exit::Left || exit == Exit::Right;
    Place place{std::clamp(body.pTX, left, right), std::clamp(toSide ? body.pGround : TargetFeet(game, body), back, front)};
    if (exit == Exit::Left) place.x = left;
    if (exit == Exit::Right) place.x = right;
    if (exit == Exit::Back) place.y = back;
    if (exit == Exit::Front) place.y = front;
    // With the piece at iX 400 and iWidth 50, a man at 380 who aims for 450 would cross its
    // middle, so he comes down at 380.
    const bool acrossMiddle = (body.pX < item.iX && item.iX < place.x) || (body.pX > item.iX && item.iX > place.x);
    if (!toSide && acrossMiddle) place.x = body.pX;  // he steps straight off
    return {std::clamp<double>(place.x, 0, game.arenaWidth), std::min<double>(place.y, game.arenaHeight)};
}

bool StepsIntoRing(const GameState& game, const PlayerRecord& body, const ItemRecord& item) {
    const int front = FrontEdge(game);
    const bool justBefore = item.iGround >= front && item.iGround < front + 25;
    const bool atApron = body.pX >= game.ringDimX[Ring::ApronFrontLeft] && body.pX <= game.ringDimX[Ring::ApronFrontRight] && body.pY > FrontRopes(game) - 50;
    return justBefore && atApron && RingBlock(game, body) == Block::Free && game.arenaCage == 0;
}

void StepOff(GameState& game, PlayerRecord& body, ItemRecord& item, Exit exit) {
    const Place place = ChooseLanding(game, body, item, exit);
    // With iGround 300 and iDepth 30 a landing at the back is 265, which is less than 270, so the
    // ground line passed on is 299; otherwise it is 301.
    const bool behind = place.y < item.iGround - KindOf(item).iDepth;
    if (exit == Exit::Back && StepsIntoRing(game, body, item)) {
        FaceTarget(body, game.ringX);
        ChangeAnim(body, Anim::StepOntoApron);
    } else {
        DismountPlatform(body, Platform::Floor, {Whole(place.x), Whole(place.y), Whole(item.iGround) + (behind ? -1 : 1)});
    }
    ProduceSound(game, body, sItem, game.random.Real());
    WobbleItem(item);
}

// ---- It gives way ----

/// Answers what he stands on now.
ItemRecord& FallWithIt(GameState& game, PlayerRecord& body, ItemRecord& item) {
    if (item.iBroken == 0) return item;
    // On a stack he only drops to the piece below, as long as that one is whole.
    if (item.iStacked > 0 && game.items[item.iStacked].iBroken == 0) {
        ItemRecord& below = game.items[item.iStacked];
        body.pPlatform = Platform::Items + below.id;
        StirItem(below);
        return below;
    }
    if (game.random.OneIn(2) && CollapseViable(game, body)) {
        LoseFooting(game, body);
        return item;
    }
    // While pSink is set, EnforceBlocks leaves out the floor's walls and the other furniture for
    // him.
    body.pSink = 1;
    body.pPlatform = Platform::Floor;
    body.pGround = item.iGround;
    return item;
}

}  // namespace

void LoseFooting(GameState& game, PlayerRecord& body) {
    // Runs before ChangeAnim, so it still finds him in the animation that he had on the piece.
    ImpactChecks(game, 0, body);
    ChangeAnim(body, Anim::Stance);
    body.pHP = 0;
}

void RideFurniture(GameState& game, PlayerRecord& body) {
    if (body.pAnim == Anim::MountPlatform || body.pAnim == Anim::Perched) return;
    // Needs pPlatform above Items; what lies over it is the index of his piece.
    ItemRecord& item = game.items[body.pPlatform - Platform::Items];
    // The travel comes before the edge tests, so that they judge the place to which the piece has
    // carried him.
    body.pX += item.iTravelX;
    Exit exit = IsCarriedAbout(game, body) ? Exit::None : HoldBetweenSides(game, body, item);
    if (const Exit byRing = HoldBySidesOfRing(game, body, item); byRing != Exit::None) exit = byRing;
    if (const Exit inDepth = PushInDepth(game, body); inDepth != Exit::None) exit = inDepth;
    StandOnTop(body, item);
    if (body.pRun > 1) body.pHP = 0;
    if (exit != Exit::None) return StepOff(game, body, item, exit);
    const ItemRecord& under = FallWithIt(game, body, item);
    // Goes by the piece that is under him now, which FallWithIt may have changed. While somebody
    // carries it, a draw of 0 or 1 out of 50 brings him down, tried anew each frame.
    if (under.iCarrier > 0 && game.random.Below(50) <= 1 && CollapseViable(game, body)) LoseFooting(game, body);
}
