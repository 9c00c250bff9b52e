/*
 * Rules for furniture while a match runs: how far a push carries it, what may lie on what, who can
 * reach it, and how it breaks, burns or wobbles. Others call these functions, which mostly set
 * fields of the ItemRecord: an animation with its timer, a push target with its timer, a carrier.
 * iStacked holds the id of the piece below, and 0 means the floor. Many answers depend on which
 * side of the ropes a piece stands, which ItemInsideRing decides.
 */
#include "arena/items.h"

#include <cmath>

#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

namespace {

// ---- How far it can be pushed ----

/// Ropes hold what stands on the canvas.
void HoldInRing(const GameState& game, ItemRecord& item) {
    // Only the ropes on its own half can stop it sideways. The target is trimmed, not the piece
    // itself.
    if (item.iX < game.ringX) item.iPushX = std::max<double>(item.iPushX, game.ringDimX[Ring::FrontLeft]);
    if (item.iX > game.ringX) item.iPushX = std::min<double>(item.iPushX, game.ringDimX[Ring::FrontRight]);
    item.iPushY = std::clamp<double>(item.iPushY, BackRopes(game), FrontRopes(game));
}

/// Nothing slides under the ring, nor out of the hall.
void HoldOutOfRing(const GameState& game, ItemRecord& item) {
    const int front = FrontEdge(game);
    if (Within(item.iX, game.ringDimX[Ring::ApronFrontLeft], game.ringDimX[Ring::ApronFrontRight])) item.iPushY = std::max<double>(item.iPushY, front);
    // Beside the ring it may not be pushed in under the apron from its side: with the left edge at
    // 200, a target of 260 becomes 200. Before the ring it may slide freely from side to side.
    if (item.iGround < front) {
        if (item.iX < game.ringX) item.iPushX = std::min<double>(item.iPushX, game.ringDimX[Ring::ApronBackLeft]);
        if (item.iX > game.ringX) item.iPushX = std::max<double>(item.iPushX, game.ringDimX[Ring::ApronBackRight]);
    }
    item.iPushX = std::clamp<double>(item.iPushX, 0, game.arenaWidth);
    item.iPushY = std::clamp<double>(item.iPushY, game.enterY + 15, game.arenaHeight);
}

void ItemPushLimits(const GameState& game, ItemRecord& item) {
    // What counts is where it stands now, not where the push would take it, so no push carries it
    // through the ropes.
    if (ItemInsideRing(game, item)) HoldInRing(game, item);
    else HoldOutOfRing(game, item);
}

// ---- Stacks ----

bool IsUnder(const ItemRecord& item, const ItemRecord& below, double x, double ground) {
    const double reachX = 1.5 * KindOf(below).iWidth, reachY = 1.5 * KindOf(below).iDepth;
    return Within(x, below.iX - reachX, below.iX + reachX) && item.iGround >= below.iGround - reachY && ground <= below.iGround + 20;
}

bool StandsBeforeApron(const GameState& game, const ItemRecord& item) {
    const bool before = BeforeRing(game, item.iX);
    return before && item.iGround >= FrontEdge(game);
}
bool StandsBesideApron(const GameState& game, const ItemRecord& item) {
    const bool beside = item.iX < game.ringDimX[Ring::ApronFrontLeft] || item.iX > game.ringDimX[Ring::ApronFrontRight];
    return beside && item.iGround < FrontEdge(game);
}
// One before the apron and one beside it may be close and still have the corner of the ring
// between them, so neither is laid on the other.
bool CornerIsBetween(const GameState& game, const ItemRecord& a, const ItemRecord& b) {
    return (StandsBeforeApron(game, a) && StandsBesideApron(game, b)) || (StandsBeforeApron(game, b) && StandsBesideApron(game, a));
}

/// Nothing stands on a ladder or a tree.
bool IsTooTall(const ItemRecord& item) { return KindOf(item).iHeight > 100; }

bool Bears(const GameState& game, const ItemRecord& below, const ItemRecord& item) {
    // Both must be on the canvas or both off it, or a piece would lie across the ropes.
    const bool sameSideOfRopes = InsideRingXY(game, Whole(item.iX), Whole(item.iGround)) == ItemInsideRing(game, below);
    // Only a piece on the floor bears another, so a pile is always joined at its lowest piece.
    return below.iStacked == 0 && below.iBroken == 0 && !IsTooTall(below) && sameSideOfRopes && !CornerIsBetween(game, item, below);
}

/// He slides the new one in below what stands there already.
void PutOn(GameState& game, ItemRecord& item, const ItemRecord& below) {
    // If 2 lies on 1 and 3 is put on 1, then 3 lies on 1 and 2 on 3. A broken or tall newcomer
    // takes nothing onto itself, and the others stay on the lowest piece.
    item.iStacked = below.id;
    if (game.gotim != 0) ProduceSound(game, sItem, item.iX, item.iY, game.random.Real() / 2);
    if (item.iBroken > 0 || IsTooTall(item)) return;
    for (ItemRecord& other : game.items)
        if (other.id != item.id && other.iStacked == below.id) other.iStacked = item.id;
}

// ---- What he can reach ----

bool IsOnHisSideOfRopes(const GameState& game, const PlayerRecord& body, const ItemRecord& item) {
    // Before the front edge no ropes are in the way, so both he in the ring and he on the floor
    // may have it.
    if (item.iGround >= FrontEdge(game)) return true;
    return BetweenFrontPosts(game, item.iX) == InsideRing(game, body);
}

bool IsInReach(const PlayerRecord& body, const ItemRecord& item, double x, double y, int offset) {
    const ItemKind& kind = KindOf(item);
    const bool byTouch = body.pControl == Control::Touch && item.iBroken == 0;  // a finger points at any part of it
    // With an offset of 10 a table is reached within 85 to either side and from 15 behind its
    // line, or 55 by touch, to 10 before it.
    const double reachX = WidthOf(item) + offset, reachY = (byTouch ? kind.iHeight : kind.iDepth) + offset / 2.0;
    return item.iX - reachX < x && x < item.iX + reachX && item.iGround - reachY < y && y < item.iGround + offset;
}

}  // namespace

// ---- What others do to it ----

void WobbleItem(ItemRecord& item) {
    item.iAnim = ItemAnim::Wobble;
    item.iAnimTim = 0;
}

void StirItem(ItemRecord& item) {
    if (item.iAnim == ItemAnim::Idle) WobbleItem(item);
}

void SoundItem(GameState& game, const ItemRecord& item, double volume) { ProduceSound(game, KindOf(item).iSound, item.iX, item.iY, volume); }

void BreakItem(GameState& game, ItemRecord& item, double volume) {
    SoundItem(game, item, volume);
    item.iAnim = ItemAnim::Break;
    item.iAnimTim = 0;
    // From now on it bears nothing, and WidthOf counts a ladder double.
    item.iBroken = 1;
}

void RattleItem(GameState& game, ItemRecord& item) {
    SoundItem(game, item, 0.25 + game.random.Real() / 2);
    item.iAnim = ItemAnim::Rattle;
    item.iAnimTim = 0;
}

void IgniteItem(GameState& game, ItemRecord& item) {
    // The last test guards the Child call below, which needs that part.
    if (item.iFire > 0 || KindOf(item).iFlammable == Flammable::Never || !item.iSprite->HasPart("Flame")) return;
    ProduceSound(game, sIgnite, item.iX, item.iY, 1);
    item.iFire = Rnd(game, 50, 500);
    item.iSprite->Child("Flame").visible = true;
    StirItem(item);
}

void PushItem(const GameState& game, ItemRecord& item, double toX, double toY) {
    item.iPushX = toX;
    item.iPushY = toY;
    item.iPushTim = 5;
    // The limits trim the target, so it has to be set first.
    ItemPushLimits(game, item);
}

void KnockOutOfHands(GameState& game, ItemRecord& item) {
    // The link is kept at both ends, so both are cleared together.
    if (item.iCarrier > 0) game.players[item.iCarrier].pCarrying = 0;
    item.iCarrier = 0;
}

void StackItem(GameState& game, int id, double x, double ground) {
    ItemRecord& item = game.items[id];
    for (const ItemRecord& below : game.items) {
        // Ends the search after the first fit in order of number, not the nearest. A piece that is
        // stacked already stays as it is.
        if (item.iStacked > 0) return;
        if (below.id != id && IsUnder(item, below, x, ground) && Bears(game, below, item)) PutOn(game, item, below);
    }
}

void BindSeat(GameState& game, PlayerRecord& body, int id) {
    ItemRecord& seat = game.items[id];
    // The push target moves along too, so that no earlier push draws the seat away from him.
    seat.iX = seat.iPushX = body.pX;
    seat.iY = seat.iGround = seat.iPushY = body.pY;
    seat.iDir = body.pDir;
    seat.iTargetAngle = 0;
}

// ---- Questions ----

bool ItemInsideRing(const GameState& game, const ItemRecord& item) {
    const bool canvas = item.iGround < FrontEdge(game) && BetweenFrontPosts(game, item.iX);
    return game.arenaRing > 0 && item.id > 0 && canvas;
}

int ItemConflict(const GameState& game, int item, double x, double ground) {
    int there = 0;
    for (const ItemRecord& other : game.items)
        if (other.id != item && std::abs(other.iX - x) <= 10 && std::abs(other.iGround - ground) <= 10) there = other.id;
    return there;
}

int NearestItem(const GameState& game, const PlayerRecord& body, double x, double y, int offset) {
    // With his hands full or from a platform beyond the front apron he reaches nothing.
    if (game.no_items == 0 || body.pPlatform > Platform::FrontApron || body.pCarrying > 0) return 0;
    int nearest = 0;
    double least = 0;
    for (const ItemRecord& item : game.items) {
        const bool free = item.iCarrier == 0 && item.iStacked == 0;
        if (!free || !IsInReach(body, item, x, y, offset) || !IsOnHisSideOfRopes(game, body, item)) continue;
        const double way = std::abs(item.iX - x) + std::abs(item.iY - y);
        // The first candidate is taken whatever its distance, since least means nothing before. On
        // a tie the lower number stays.
        if (nearest != 0 && way >= least) continue;
        nearest = item.id;
        least = way;
    }
    return nearest;
}
