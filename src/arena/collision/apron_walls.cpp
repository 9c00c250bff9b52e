/*
 * Holds a body on the strip of apron where it stands and turns steady pushing into a way off it:
 * back into the ring, down to the floor, or onto the cage. HoldOnApron chooses the side by the
 * platform. Each side compares the new position with the old one to see a push, adds 2 to a
 * friction counter, and acts once that passes 5, so from 0 the third push counts. Only then is the
 * body pinned to its line again, which is why the push must be read first.
 */
#include "arena/collision/collision_steps.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/officials/legal_men.h"

namespace {

/// Where falling from the apron eliminates, the legal man does not step down.
bool MustStayUp(const GameState& game, const PlayerRecord& body) {
    return game.matchState > 0 && game.matchCountOuts == CountOuts::Elimination && LegalMan(game, body);
}

// The platform number tells DescribeWall which wall's limits apply, so it has to name the wall he
// climbs.
void ClimbWall(PlayerRecord& body, int wall) {
    body.pPlatform = wall;
    ChangeAnim(body, Anim::ClimbCage);
}

// ---- Beside the ring ----

/// Outward: -1 on the left apron, 1 on the right one.
void PushAside(GameState& game, PlayerRecord& body, int outward) {
    if (!WalksAbout(body) || body.pFrictionX <= 5) return;
    // Positive means he wants outward. On the left apron at 450 with a target of 400 this is -1 *
    // (400 - 450) = 50, so he leaves; a target of 500 gives -50 and takes him in. Within 30 either
    // way nothing happens.
    const double way = outward * (body.pTX - body.pX);
    if (way < -30 && RingBlock(game, body) == Block::Free) {
        body.pDir = -outward;
        ChangeAnim(body, Anim::ReturnAtSide);
    } else if (way > 30 && !MustStayUp(game, body)) {
        // A climber faces outward because DescribeWall uses his direction as the sign of the way
        // over the top. Without a cage he faces the ring as he steps down.
        body.pDir = game.arenaCage > 0 ? outward : -outward;
        if (game.arenaCage > 0) ClimbWall(body, outward < 0 ? Platform::CageLeftInside : Platform::CageRightInside);
        else ChangeAnim(body, Anim::DismountSideApron);
    }
}

void HoldBeside(GameState& game, PlayerRecord& body, int outward) {
    // The height is limited first, since the footing line and the depth below are worked out from
    // it.
    Keep(body.pY, BackRopes(game), FrontRopes(game), body.pFrictionY);
    if (body.pX != body.pOldX) {
        body.pFrictionX += 2;
        PushAside(game, body, outward);
    }
    body.pX = outward < 0 ? LeftFootingX(game, body.pY) : RightFootingX(game, body.pY);
    body.pOverrideZ = SideApronZ(game, body.pY);
}

// ---- Behind and before it ----

int KeepBetween(PlayerRecord& body, double left, double right) {
    // Both are noted before Keep, which may bring him back inside the limits. In the default ring
    // the back runs from 510 to 890, so 900 reports the right.
    const bool atLeft = body.pX < left, atRight = body.pX > right;
    Keep(body.pX, left, right, body.pFrictionX);
    return atLeft ? Crash::LeftOfRing : atRight ? Crash::RightOfRing : Crash::None;
}

// There is no way down to the floor here: he goes in, climbs the cage, or stays.
void PushAtBack(GameState& game, PlayerRecord& body) {
    body.pFrictionY += 2;
    if (!WalksAbout(body) || body.pFrictionY <= 5) return;
    const double feet = TargetFeet(game, body);
    if (feet > BackRopes(game) && RingBlock(game, body) == Block::Free) ChangeAnim(body, Anim::ReturnAtBack);
    else if (feet < body.pY - 10 && game.arenaCage > 0) ClimbWall(body, Platform::CageBackInside);
}

int HoldBehind(GameState& game, PlayerRecord& body) {
    if (body.pY != body.pOldY && PushesOn(game, body)) PushAtBack(game, body);
    body.pY = BackApronY(game);
    return KeepBetween(body, game.ringDimX[Ring::BackLeft], game.ringDimX[Ring::BackRight]);
}

/// He is after a man who climbs the cage from inside: he mostly waits below.
bool WaitsForClimber(GameState& game, const PlayerRecord& body) {
    const int platform = game.players[body.pFoc].pPlatform;
    const bool climbs = Platform::CageInside.Has(platform);
    // One draw in eleven lets him climb after all.
    return body.pControl == Control::Computer && body.pAgenda == Agenda::Pursue && climbs && Rnd(game, 0, 10) != 0;
}

bool StepsDown(const GameState& game, const PlayerRecord& body) {
    const double feet = TargetFeet(game, body);
    // With touch control a target more than 125 below the ring's centre is enough, even short of
    // the front edge.
    return feet > FrontEdge(game) || (body.pControl == Control::Touch && feet > game.ringY + 125);
}

void PushAtFront(GameState& game, PlayerRecord& body) {
    if (!WalksAbout(body) || body.pFrictionY <= 5) return;
    const double feet = TargetFeet(game, body);
    if (feet < FrontRopes(game) && RingBlock(game, body) == Block::Free) return ChangeAnim(body, Anim::ReturnAtFront);
    // Returning to the ring is tested above this, so the legal man can still go in; only the ways
    // down and onto the cage are barred.
    if (MustStayUp(game, body)) return;
    if (game.arenaCage == 0 && StepsDown(game, body)) ChangeAnim(body, Anim::DismountFrontApron);
    if (game.arenaCage == 0 || feet <= game.ringY + 100) return;
    if (!WaitsForClimber(game, body)) ClimbWall(body, Platform::CageFrontInside);
    // Cleared even if he waits, so he must push anew before the next draw.
    body.pFrictionY = 0;
}

int HoldBefore(GameState& game, PlayerRecord& body) {
    if (body.pY != body.pOldY && PushesOn(game, body)) {
        body.pFrictionY += 2;
        PushAtFront(game, body);
    }
    body.pY = FrontApronY(game);
    // Two past the depth of the front ropes; a climber on the front wall inside gets three.
    body.pOverrideZ = game.ropes[4].ropeZ + 2;
    return KeepBetween(body, game.ringDimX[Ring::FrontLeft], game.ringDimX[Ring::FrontRight]);
}

}  // namespace

int HoldOnApron(GameState& game, PlayerRecord& body) {
    if (body.pPlatform == Platform::BackApron) return HoldBehind(game, body);
    if (body.pPlatform == Platform::FrontApron) return HoldBefore(game, body);
    // Every platform but the left apron is taken for the right one here, so only aprons may be
    // passed in.
    HoldBeside(game, body, body.pPlatform == Platform::LeftApron ? -1 : 1);
    return Crash::None;
}
