/*
 * Hurts a body that strikes the cage or barbed wire ropes. SmashWalls sorts out animations that do
 * not count, then asks each barrier in the arena separately. Both find the side with FindWall,
 * make their noise, share Suffer and finally spend the flag of that side. Cage and wire keep
 * separate flags, so one contact can hurt twice.
 */
#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "arena/smash_steps.h"
#include "bodies/anim.h"
#include "bodies/injuries.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "moves/hits.h"

namespace {

// The values index the cage and rope stings, which are armed as 0, 1, 1, 1, 1, so their order must
// match those lists and None has no armed flag.
enum Side { None, Left, Right, Back, Front };

/// How near a wall counts: px outward of the side ropes, and beyond the front ones.
struct Thickness { int sides, front; };

bool Between(double value, double least, double most) { return value > least && value < most; }

/// Several walls can meet in a corner. The last one counts.
Side FindWall(const GameState& game, const PlayerRecord& body, const Contact& contact, const ListFrom1<int, 4>& stings, Thickness wall) {
    const auto &x = game.ringDimX, &y = game.ringDimY;
    Side side = None;
    const auto meet = [&](Side which, bool touches) {
        if (touches && stings[which] > 0) side = which;
    };
    // The half of the ring in which the body is decides between left and right, so the two can't
    // both match.
    const bool beside = Between(contact.ground, y[Ring::BackRight] - 20, y[Ring::ApronFrontRight]), left = body.pX < game.ringX;
    const int leftRope = LeftRopeX(game, contact.ground), rightRope = RightRopeX(game, contact.ground);
    // With the rope at x 300 and a thickness of 90, x must lie between 210 and 310, both ends
    // excluded.
    meet(Left, beside && left && Between(body.pX, leftRope - wall.sides, leftRope + 10));
    meet(Right, beside && !left && Between(body.pX, rightRope - 10, rightRope + wall.sides));
    // The back has no outer limit: everything behind the rope line counts, whereas the front stops
    // at wall.front.
    meet(Back, Between(body.pX, x[Ring::ApronBackLeft], x[Ring::ApronBackRight]) && contact.ground < y[Ring::BackRight] + 10);
    meet(Front, Between(body.pX, x[Ring::ApronFrontLeft], x[Ring::ApronFrontRight]) && Between(contact.ground, y[Ring::FrontRight] - 10, wall.front));
    return side;
}

void Suffer(GameState& game, PlayerRecord& body) {
    constexpr int pain = 100, thrill = 50;
    body.pHealth -= pain;
    body.pDT += AddDT(game, pain);  // also of a man who lies
    game.entScore += thrill;
    game.entHardcore += thrill;
    PainSound(game, body, 1);
    Pop(game, 0, Crowd::Mixed, 1);
    RiskInjury(game, body.id, 0, 0);
    RiskHeadDamage(game, body.id, 0);
}

void MeetCage(GameState& game, PlayerRecord& body, const Contact& contact) {
    // The 90 is a distance from the side ropes, but the second value is a y on the floor, so it is
    // built from the front edge.
    const Side side = FindWall(game, body, contact, body.pCageSting, {90, FrontEdge(game) + 5});
    if (side == None) return;
    ProduceSound(game, body, sCageSmash, 1);
    ShakeCage(game, side, 10, 10, 1);
    Suffer(game, body);
    body.pCageSting[side] = 0;
}

void MeetBarbedWire(GameState& game, PlayerRecord& body, const Contact& contact) {
    const Side side = FindWall(game, body, contact, body.pRopeSting, {20, FrontRopes(game) + 20});
    if (side == None) return;
    ProduceSound(game, body, sCageSmash, 0.5);
    if (side == Left || side == Right) WobbleRope(game, side, 1);
    Suffer(game, body);
    body.pRopeSting[side] = 0;
}

}  // namespace

void SmashWalls(GameState& game, PlayerRecord& body, const Contact& contact) {
    // The comparison depends on the order of the Anim values: Dive and whatever is numbered after
    // it is turned away.
    if (body.pAnim >= Anim::Dive || Anim::HeightFall.Has(body.pAnim)) return;
    if (game.arenaCage > 0) MeetCage(game, body, contact);
    if (game.arenaRopes == Ropes::BarbedWire) MeetBarbedWire(game, body, contact);
}
