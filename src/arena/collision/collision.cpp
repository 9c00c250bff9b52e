/*
 * Runs one frame of collision for a body. EnforceBlocks picks the steps that fit the platform he
 * was on; each may put him back, raise his friction or change his animation. Some answer an
 * obstacle, which RunInto turns into a crash if he was running. Friction links the frames: Resist
 * adds to it on contact, CountFriction lets it fade, and the steps act once it passes their
 * limits.
 */
#include "arena/collision/collision.h"

#include <cmath>

#include "arena/collision/collision_steps.h"
#include "arena/collision/furniture_collision.h"
#include "arena/items.h"
#include "arena/ring_shake.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

namespace {

// ---- A full-speed run ends at a wall ----

void HurtByCrash(GameState& game, PlayerRecord& body) {
    ProduceSound(game, body, sHighImpact[3 + game.random.Below(2)], 1);
    ProduceSound(game, body, sThud, 1);
    PainSound(game, body, 1);
    Pop(game, body.id, Crowd::Mixed, 1);
    body.pHealth -= 100;
    body.pHP = 0;
    body.pHeat -= 50;
}

/// He falls back, or over the furniture.
void AimFall(GameState& game, PlayerRecord& body, bool furniture) {
    const bool over = furniture && game.random.OneIn(2);
    // Set before he may turn round, so it goes by the way he was running: from pX 300 with pDir 1
    // he aims at 200, or at 400 over the furniture.
    body.pStagger = body.pX + (over ? 100 : -100) * body.pDir;
    if (game.random.OneIn(2)) body.pDir = -body.pDir;
}

void ShakeSideOfRing(GameState& game, PlayerRecord& body, int side) {
    ShakeRing(game, Rnd(game, -2, 2));
    if (game.arenaCage == 0) return;
    ShakeCage(game, side, 10, 10, 1);
    Pop(game, body.id, Crowd::Loud, 0);
    // Comes on top of the 100 from HurtByCrash, so the cage costs him 200 in all.
    body.pHealth -= 100;
}

void RunInto(GameState& game, PlayerRecord& body, int obstacle) {
    if (obstacle == Crash::None || body.pAnim != Anim::Walk || body.pRun <= 1) return;
    HurtByCrash(game, body);
    AimFall(game, body, obstacle > 0);
    if (obstacle > 0 && game.items[obstacle].iAnim == 0) WobbleItem(game.items[obstacle]);
    // LeftOfRing is -1 and RightOfRing -2, so the change of sign hands on side 1 or 2.
    if (obstacle == Crash::LeftOfRing || obstacle == Crash::RightOfRing) ShakeSideOfRing(game, body, -obstacle);
}

// ---- The end of his frame ----

/// Whom a hold had in a wall is pushed out of it far when it ends.
void ShowPush(PlayerRecord& body, double fromX, double fromY) {
    constexpr double far = 20;
    const bool wasThere = std::hypot(fromX - body.pSeenX, fromY - body.pSeenY) <= far;
    if (body.pAnim != Anim::Held && wasThere && std::hypot(body.pX - fromX, body.pY - fromY) > far) StaySeenAt(body, fromX, fromY);
}

void CountFriction(PlayerRecord& body) {
    const bool onTheWay = body.pAnim == Anim::Walk || body.pAnim == Anim::Crawl;
    // pOldX and pOldY still hold the last frame's place here; EnforceBlocks overwrites them only
    // afterwards.
    const bool moved = Whole(body.pX) != Whole(body.pOldX) || Whole(body.pY) != Whole(body.pOldY);
    CountDown(body.pFrictionX);
    CountDown(body.pFrictionY);
    if (onTheWay && !moved) body.pNowhere += 1;
    else CountDown(body.pNowhere);
}

}  // namespace

void EnforceBlocks(GameState& game, PlayerRecord& body) {
    const double wantedX = body.pX, wantedY = body.pY;
    const int platform = body.pPlatform;  // each step goes by where he was, even when an earlier one has moved him
    const bool held = body.pExcusedWorld == 0;
    int obstacle = Crash::None;
    if (platform == Platform::Floor && held && body.pSink == 0 && body.pActive >= Active::Arrived) obstacle = HoldOnFloor(game, body);
    if (Platform::Aprons.Has(platform) && held) obstacle = HoldOnApron(game, body);
    // Comes after the floor step, so the friction added there in this frame already counts for the
    // corner.
    FindCorner(game, body, platform);
    if (Platform::Cage.Has(platform) && held) HoldOnCage(game, body);
    if (Platform::Posts.Has(platform) && held && body.pOverrideZ == 0) body.pOverrideZ = body.pPlatformZ;
    if (platform > Platform::Items) RideFurniture(game, body);
    // Whoever has just stepped off a piece in RideFurniture is not tested here, since platform
    // still names that piece; the floor takes him from the next frame.
    if (platform == Platform::Floor && game.no_items > 0 && body.pExcusedItems == 0 && body.pSink == 0)  // else he would hang over it
        if (const int furniture = MeetFurniture(game, body)) obstacle = furniture;
    ShowPush(body, wantedX, wantedY);
    RunInto(game, body, obstacle);
    CountFriction(body);
    body.pOldX = body.pX;
    body.pOldY = body.pY;
    // An excuse lasts one frame; whoever needs it longer has to set it again.
    body.pExcusedWorld = body.pExcusedItems = 0;
}

// ---- What the steps ask ----

bool WalksAbout(const PlayerRecord& body) { return body.pAnim == Anim::Walk || body.pAnim == Anim::Carry; }
bool PushesOn(const GameState& game, const PlayerRecord& body) {
    return body.pControl != Control::Touch || game.touches[1].cTouch > 0 || game.touches[2].cTouch > 0;
}
void Resist(double& place, double held, double& friction) {
    place = held;
    friction += 2;
}
void Keep(double& place, double least, double most, double& friction) {
    if (place < least) Resist(place, least, friction);
    if (place > most) Resist(place, most, friction);
}
