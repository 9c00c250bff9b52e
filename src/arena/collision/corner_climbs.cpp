/*
 * Sends a walking man who keeps pressing into a corner of the ring up its post. FindCorner first
 * asks MayClimb, which reads the friction that earlier steps have built up, then tries the back
 * posts and after them the front ones. Each pair asks ReachesPost for the left side and then the
 * right, and MountPost hands the chosen place to MountPlatform.
 */
#include "arena/collision/collision_steps.h"
#include "arena/platforms.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"

namespace {

/// A run-up takes him up in half the time.
bool PressesIntoCorner(const PlayerRecord& body, int platform) {
    // The limits halve from 2 to 1 and from 5 to 2.5. One Resist adds 2, so on the floor a single
    // contact on both axes is enough after a run-up, but not without one.
    const double ease = body.pRunUp > 0 ? 2 : 1;
    const bool floor = platform == Platform::Floor && body.pFrictionX > 2 / ease && body.pFrictionY > 2 / ease;
    const bool alongSide = platform <= Platform::RightApron && body.pFrictionY > 5 / ease;
    return floor || alongSide || (platform >= Platform::BackApron && body.pFrictionX > 5 / ease);
}

bool MayClimb(const GameState& game, const PlayerRecord& body, int platform) {
    const bool walks = body.pAnim == Anim::Walk && body.pRun <= 1 && platform <= Platform::FrontApron;
    return walks && game.arenaRopes != Ropes::None && InsideRing(game, body) && PressesIntoCorner(body, platform);
}

/// From the apron of its own side he comes along it, from elsewhere he presses outward. Side: -1 left, 1 right.
bool ReachesPost(const GameState& game, const PlayerRecord& body, int platform, int side, int ropeCorner, int apronCorner) {
    const int ownApron = side < 0 ? Platform::LeftApron : Platform::RightApron, corner = game.ringDimX[ropeCorner];
    // Here the target only has to lie inward of the apron's corner: on the left side with that
    // corner at 180, pTX 190 passes and 170 does not.
    if (platform == ownApron) return side * (game.ringDimX[apronCorner] - body.pTX) > 0;
    return side * (body.pTX - corner) > 0 && side * (body.pX - corner) >= 0;
}

// He goes 25 outward from the corner and up towards smaller Y: a right corner at 500, 300 with up
// 70 gives 525, 230.
void MountPost(GameState& game, PlayerRecord& body, int post, int corner, int side, int up, int depth) {
    MountPlatform(game, body, post, {game.ringDimX[corner] + side * 25, game.ringDimY[corner] - up, depth});
}

void FindBackPost(GameState& game, PlayerRecord& body, int platform) {
    const int line = BackRopes(game);
    const double feet = TargetFeet(game, body);
    const bool near = OverRing(game, body.pX) && body.pY <= line;
    // The target must lie more than 10 beyond the ropes; for a man on the back apron, one on the
    // line or before it will do as well.
    if (!near || !(feet < line - 10 || (platform == Platform::BackApron && feet >= line))) return;
    if (ReachesPost(game, body, platform, -1, Ring::BackLeft, Ring::ApronBackLeft)) MountPost(game, body, Platform::BackLeftPost, Ring::BackLeft, -1, 70, line - 1);
    else if (ReachesPost(game, body, platform, 1, Ring::BackRight, Ring::ApronBackRight))
        MountPost(game, body, Platform::BackRightPost, Ring::BackRight, 1, 70, line - 1);
}

void FindFrontPost(GameState& game, PlayerRecord& body, int platform) {
    const int line = FrontRopes(game), depth = static_cast<int>(game.ropes[4].ropeZ) + 1;
    const double feet = TargetFeet(game, body);
    const bool near = BeforeRing(game, body.pX) && body.pY >= line;
    if (!near || !(feet > line + 10 || (platform == Platform::FrontApron && feet <= line))) return;
    if (ReachesPost(game, body, platform, -1, Ring::FrontLeft, Ring::ApronFrontLeft)) MountPost(game, body, Platform::FrontLeftPost, Ring::FrontLeft, -1, 65, depth);
    else if (ReachesPost(game, body, platform, 1, Ring::FrontRight, Ring::ApronFrontRight))
        MountPost(game, body, Platform::FrontRightPost, Ring::FrontRight, 1, 65, depth);
}

}  // namespace

void FindCorner(GameState& game, PlayerRecord& body, int platform) {
    if (!MayClimb(game, body, platform)) return;
    FindBackPost(game, body, platform);
    FindFrontPost(game, body, platform);
}
