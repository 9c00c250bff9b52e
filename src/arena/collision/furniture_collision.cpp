/*
 * Decides what happens when a body on the floor walks into furniture. MeetFurniture compares his
 * old and new place with the Footprint of each piece, lets Stop put him back, and notes a piece
 * that he keeps pushing against. GetPast then has him pick it up, turn away or climb it.
 * IsFurnitureBetween applies the same footprint and the same StandsInWay to a way not yet walked.
 */
#include "arena/collision/furniture_collision.h"

#include <algorithm>
#include <cmath>

#include "arena/collision/collision_steps.h"
#include "arena/items.h"
#include "arena/platforms.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

/// The floor that a piece takes up.
struct Footprint {
    // iWidth counts to either side and the front reaches 10 before iGround: iX 400, iWidth 50,
    // iGround 300 and iDepth 30 give 350 to 450 across and 270 to 310 in depth.
    double left, right, back, front;
    explicit Footprint(const ItemRecord& item)
        : left(item.iX - KindOf(item).iWidth), right(item.iX + KindOf(item).iWidth), back(item.iGround - KindOf(item).iDepth), front(item.iGround + 10) {}
    bool HasX(double x) const { return Within(x, left, right); }
    bool HasY(double y) const { return Within(y, back, front); }
    bool Has(double x, double y) const { return HasX(x) && HasY(y); }
};

bool StandsInWay(const GameState& game, const PlayerRecord& body, const ItemRecord& item) {
    const bool solid = item.iBroken == 0 && item.iStacked == 0 && item.iCarrier == 0 && body.pSeat != item.id;
    return solid && (!InsideRing(game, body) || BetweenFrontPosts(game, item.iX));
}

// ---- He wants to get on ----

/// Whoever is held goes where a player pushes him, and the two get on together.
PlayerRecord& LeaderOf(GameState& game, PlayerRecord& body) {
    PlayerRecord& holder = game.players[body.pGrappler];
    return body.pAnim == Anim::Held && holder.pAnim == Anim::LockUp && holder.pControl != Control::Computer ? holder : body;
}

// x and y are where he wanted to be, before Stop put him back. The friction is his own but the
// target is the leader's, so a held man goes by his holder's aim.
bool PushesAgainst(const PlayerRecord& body, const PlayerRecord& leader, const ItemRecord& item, const Footprint& foot, int x, int y) {
    const int enough = body.pControl == Control::Computer && body.pGrappling > 0 ? 0 : 10;
    const int edge = leader.pControl == Control::Computer ? 0 : 1;  // a player who just touches it would push for ever
    if (body.pFrictionX > enough && ((x > foot.left - edge && leader.pTX > foot.left) || (x < foot.right + edge && leader.pTX < foot.right))) return true;
    return body.pFrictionY > enough && ((y > item.iGround && leader.pTY < item.iGround) || (y < item.iGround && leader.pTY > item.iGround - KindOf(item).iDepth));
}

/// The ring's edge stands between them.
bool EdgeIsBetween(const GameState& game, const PlayerRecord& body, const ItemRecord& item, int x) {
    const int front = FrontEdge(game), left = game.ringDimX[Ring::FrontLeft], right = game.ringDimX[Ring::FrontRight];
    if (item.iGround >= front) return false;
    const bool beforeApron = Within(body.pX, game.ringDimX[Ring::ApronFrontLeft], game.ringDimX[Ring::ApronFrontRight]) && body.pY >= front;
    // With the left post at 200, a man at 205 and a piece at 180 have it between them.
    return beforeApron || (x >= left && item.iX < left) || (x <= right && item.iX > right);
}

// ---- It stops him ----

int Stop(GameState& game, PlayerRecord& body, const ItemRecord& item, const Footprint& foot, int oldX, int oldY) {
    int obstacle = Crash::None;
    // MeetFurniture skips a piece he already stood in, so at most one of the two cases holds. A
    // step in depth is undone in Y, a step sideways in X, and only the latter can answer a crash.
    if (foot.HasX(oldX)) Resist(body.pY, body.pOldY, body.pFrictionY);
    if (foot.HasY(oldY)) {
        Resist(body.pX, body.pOldX, body.pFrictionX);
        obstacle = game.random.OneIn(2) ? item.id : int(Crash::Wall);
    }
    return obstacle;
}

void PickUpWhatStopsHim(PlayerRecord& body, const ItemRecord& item) {
    if (body.pControl == Control::Touch && body.pAnim == Anim::Walk && body.pPickUp > 0 && body.pCarrying == 0) body.pPickUp = item.id;
}

// ---- What he does about it ----

bool PicksItUp(GameState& game, const PlayerRecord& body, const ItemRecord& item) {
    if (body.pControl != Control::Computer || body.pAnim != Anim::Walk || body.pCarrying != 0 || PlaysAlong(game, body)) return false;
    // The draw runs up to 2, or up to 4 while matchState is 0; steps make that 20 or 40, so he
    // takes them far less often.
    const int chance = 2 * (game.matchState == 0 ? 2 : 1) * (item.iType == ItemType::Steps ? 10 : 1);
    return Rnd(game, 0, chance) == 0;
}

bool TurnsAway(GameState& game, const PlayerRecord& body, const ItemRecord& item) {
    const bool follows = game.players[body.pFoc].pPlatform == Platform::Items + item.id;
    return body.pControl == Control::Computer && body.pGrappling == 0 && !follows && ((PlaysAlong(game, body) && ItemInsideRing(game, item)) || Rnd(game, 0, 2) == 1);
}

void GetPast(GameState& game, PlayerRecord& body, const ItemRecord& item) {
    if (PicksItUp(game, body, item)) {
        body.pPickUp = item.id;
        body.pAgenda = Agenda::FetchItem;
    } else if (TurnsAway(game, body, item)) {
        WanderOn(body);
    } else {
        // Leaves before the line below, so mounting does not clear his friction here.
        return MountPlatform(game, body, Platform::Items + item.id, {Whole(item.iX), Whole(item.iY - KindOf(item).iHeight), Whole(item.iGround) + 2});
    }
    body.pFrictionX = body.pFrictionY = 0;
}

}  // namespace

int MeetFurniture(GameState& game, PlayerRecord& body) {
    const int x = Whole(body.pX), y = Whole(body.pY), oldX = Whole(body.pOldX), oldY = Whole(body.pOldY);
    PlayerRecord& leader = LeaderOf(game, body);
    const bool walks = leader.pAnim == Anim::Walk || leader.pAnim == Anim::LockUp;
    int obstacle = Crash::None, mount = 0;
    for (const ItemRecord& item : game.items) {
        const Footprint foot(item);
        // Whoever was inside already is let go, so that he can walk out again.
        if (!StandsInWay(game, body, item) || foot.Has(oldX, oldY) || !foot.Has(x, y)) continue;
        if (const int crash = Stop(game, body, item, foot, oldX, oldY)) obstacle = crash;
        if (walks && PushesAgainst(body, leader, item, foot, x, y)) mount = EdgeIsBetween(game, body, item, x) ? 0 : item.id;
        PickUpWhatStopsHim(body, item);
    }
    // Waits for the end of the loop, so GetPast runs at most once, for the last piece that set
    // mount. 0 stands for none, and an id has to be its index in items.
    if (mount > 0) GetPast(game, leader, game.items[mount]);
    return obstacle;
}

bool IsFurnitureBetween(const GameState& game, const PlayerRecord& body, double x) {
    for (const ItemRecord& item : game.items) {
        const Footprint foot(item);
        // On the way from 100 to 300 a footprint from 180 to 240 counts, as 240 lies past 100 and
        // 180 short of 300.
        const bool between = foot.right > std::min(body.pX, x) && foot.left < std::max(body.pX, x) && foot.HasY(body.pY);
        if (between && StandsInWay(game, body, item) && !foot.HasX(body.pX)) return true;
    }
    return false;
}
