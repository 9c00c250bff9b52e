/*
 * Starts climbs, steps down and moves around the cage, and decides when somebody slips. Nobody is
 * moved here to his new place: the functions note the platform and the point to reach, then start
 * the animation for it. pGround is the floor line beneath the body, while pPlatformX and
 * pPlatformY say where he holds on.
 */
#include "arena/platforms.h"

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

namespace {

constexpr int step = 50;  // the floor beside the cage lies so far in front of the apron

bool IsSideInside(int platform) { return platform == Platform::CageLeftInside || platform == Platform::CageRightInside; }

void Climb(PlayerRecord& body, int newPlatform, PlatformPoint point) {
    body.pOldPlatform = body.pPlatform;
    body.pPlatform = newPlatform;
    body.pPlatformX = point.x;
    body.pPlatformY = point.y;
    body.pPlatformZ = point.z;
    body.pGround = body.pY;
    ChangeAnim(body, Anim::MountPlatform);
}

void HoldOnto(PlayerRecord& body, int dir, int x, double y) {
    body.pDir = dir;
    body.pPlatformX = x;
    body.pPlatformY = y;
}

void FindFooting(const GameState& game, PlayerRecord& body) {
    const double ground = body.pGround;
    switch (body.pPlatform) {
        case Platform::CageLeftOutside: return HoldOnto(body, 1, LeftEdgeX(game, ground), ground - 80);
        case Platform::CageLeftInside: return HoldOnto(body, -1, LeftFootingX(game, ground), ground - 30);
        case Platform::CageRightInside: return HoldOnto(body, 1, RightFootingX(game, ground), ground - 30);
        case Platform::CageRightOutside: return HoldOnto(body, -1, RightEdgeX(game, ground), ground - 80);
        case Platform::CageFrontOutside: body.pGround = FrontEdge(game); [[fallthrough]];
        case Platform::CageFrontInside: body.pPlatformX = body.pX, body.pPlatformY = game.ringY + 50;
    }
}

}  // namespace

void MountPlatform(GameState& game, PlayerRecord& body, int newPlatform, PlatformPoint point) {
    Climb(body, newPlatform, point);
    if (body.pGrappling <= 0) return;
    PlayerRecord& man = game.players[body.pGrappling];
    Climb(man, newPlatform, point);
    // Both keep their distance around the point: at 100 and 140 with a point at 300, they aim for
    // 280 and 320.
    const double half = (man.pX - body.pX) / 2;
    body.pPlatformX -= half;
    man.pPlatformX += half;
}

void DismountPlatform(PlayerRecord& body, int newPlatform, PlatformPoint point) {
    body.pOldPlatform = body.pPlatform;
    body.pPlatform = newPlatform;
    body.pPlatformX = point.x;
    // Unlike in a climb, y becomes the floor line here and not a height on the platform.
    body.pGround = point.y;
    body.pPlatformZ = point.z;
    ChangeAnim(body, Anim::DismountPlatform);
}

bool IsSideOutside(int platform) { return platform == Platform::CageLeftOutside || platform == Platform::CageRightOutside; }

void DismountCage(GameState& game, PlayerRecord& body, int newPlatform) {
    const double backY = BackRopes(game), frontY = FrontRopes(game);
    // Reads the platform he leaves, so the shift must come before pPlatform changes.
    if (IsSideOutside(body.pPlatform) && IsSideInside(newPlatform)) body.pGround -= step;
    if (IsSideInside(body.pPlatform) && IsSideOutside(newPlatform)) body.pGround += step;
    body.pPlatform = newPlatform;
    ChangeAnim(body, Anim::MoveOnCage);
    // Before FindFooting, which derives his hold from this line. That hold may still lie behind
    // the back ropes, so it is clamped again afterwards.
    if (Platform::CageInside.Has(newPlatform)) body.pGround = std::clamp(body.pGround, backY, frontY);
    FindFooting(game, body);
    if (Platform::CageInside.Has(newPlatform)) body.pPlatformY = std::clamp(body.pPlatformY, backY, frontY);
}

void RiskSlip(GameState& game, PlayerRecord& body) {
    if (body.id == 0) return;
    const bool walks = body.pAnim == Anim::Walk;
    const int chance = Whole(body.pStat[Stat::Skill] * 2) * (walks ? 5 : 1), draw = game.random.Below(chance);
    // Two draws make him slip: with skill 80 that is 2 in 160, or 2 in 800 while he walks.
    if (draw > 1 || body.pSpecial > 0) return;
    PainSound(game, body, 0.5);
    body.pHP = 0;
    body.pHeat -= 25;
    body.pStagger = walks ? body.pX + body.pDir * 50 : body.pX + Rnd(game, -50, 50);
    // The lower of the two turns him round, so half of the falls from standing do.
    if (!walks && draw == 0) body.pDir = -body.pDir;
}
