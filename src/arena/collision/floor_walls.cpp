/*
 * Stops a body on the floor platform, whether on the canvas or around the ring, at the ropes, the
 * ring's edges and the sides of the arena. HoldOnFloor runs the steps in a fixed order: each works
 * on the place that the one before has left, and a later obstacle replaces an earlier one. The
 * steps compare his old place with the new one, put him back through Resist and read the friction:
 * past 5, a walker whose target lies beyond leaves the ring or mounts it. LeaveScene comes last
 * and takes out eliminated men who have got far enough away.
 */
#include "arena/collision/collision_steps.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/legal_men.h"

namespace {

/// A wall stops who crosses it now. Who is already past it was put there.
bool CrossesUp(double before, double now, double line) { return before >= line && now < line; }
// Standing on the line counts as not yet past it: Resist leaves him on 300 and his next step to
// 302 is caught again, while a step from 305 to 307 is let go.
bool CrossesDown(double before, double now, double line) { return before <= line && now > line; }

// Goes by the old place, so a step that also carries him sideways past a post is still stopped.
bool StartsInRopes(const GameState& game, const PlayerRecord& body) {
    return BetweenFrontPosts(game, body.pOldX);
}

// ---- From inside, against the ropes ----

void MeetBackRopes(GameState& game, PlayerRecord& body) {
    const int line = BackRopes(game);
    if (!CrossesUp(body.pOldY, body.pY, line) || !StartsInRopes(game, body)) return;
    Resist(body.pY, line, body.pFrictionY);
    // Each contact adds 2, so from 0 it takes at least three of them to get past 5.
    const bool leaves = WalksAbout(body) && TargetFeet(game, body) < line - 10 && body.pFrictionY > 5 && PushesOn(game, body);
    // FindTags is asked last, when everything else speaks for leaving; an answer other than 0
    // keeps him in the ring.
    if (leaves && FindTags(game, body, 0, -15) == 0) ChangeAnim(body, Anim::LeaveAtBack);
}

void MeetFrontRopes(GameState& game, PlayerRecord& body) {
    const int line = FrontRopes(game);
    // A pGround at or beyond the front edge puts him in front of the ring, where these ropes do
    // not hold him.
    if (!CrossesDown(body.pOldY, body.pY, line) || body.pGround >= FrontEdge(game) || !StartsInRopes(game, body)) return;
    Resist(body.pY, line, body.pFrictionY);
    const bool leaves = WalksAbout(body) && TargetFeet(game, body) > line + 10 && body.pFrictionY > 5 && PushesOn(game, body);
    if (leaves && FindTags(game, body, 0, 15) == 0) ChangeAnim(body, Anim::LeaveAtFront);
}

/// Side: -1 left, 1 right. A runner is thrown back; without ropes he falls over the edge.
int PushSideRopes(GameState& game, PlayerRecord& body, int side, int ropes) {
    if (!WalksAbout(body)) return Crash::None;
    if (body.pAnim == Anim::Walk && body.pRun > 0) {
        // RunInto acts on this only above pRun 1; at 1 he just stays on the line.
        if (game.arenaRopes == Ropes::None) return side < 0 ? Crash::LeftOfRing : Crash::RightOfRing;
        ChangeAnim(body, Anim::Rebound);
    } else if (body.pRun == 0 && side * (body.pTX - ropes) > 20 && body.pFrictionX > 5 && FindTags(game, body, side * 35, 0) == 0) {
        body.pDir = side;
        ChangeAnim(body, Anim::LeaveAtSide);
    }
    return Crash::None;
}

int MeetSideRopes(GameState& game, PlayerRecord& body) {
    const int back = BackRopes(game), front = FrontRopes(game);
    if (!Within(body.pGround, back, front) || !Within(body.pOldY, back, front) || !StartsInRopes(game, body)) return Crash::None;
    // Both sides are asked for at his pGround, so the line that holds him goes by his depth.
    const int left = LeftRopeX(game, body.pGround), right = RightRopeX(game, body.pGround);
    if (body.pX <= game.ringDimX[Ring::BackLeft] && body.pX < left) {
        Resist(body.pX, left, body.pFrictionX);
        return PushSideRopes(game, body, -1, left);
    }
    if (body.pX >= game.ringDimX[Ring::BackRight] && body.pX > right) {
        Resist(body.pX, right, body.pFrictionX);
        return PushSideRopes(game, body, 1, right);
    }
    return Crash::None;
}

// ---- From the floor, against the ring ----

void MeetFrontEdge(GameState& game, PlayerRecord& body) {
    const int edge = FrontEdge(game);
    const bool before = Within(body.pX, game.ringDimX[Ring::ApronFrontLeft], game.ringDimX[Ring::ApronFrontRight]);
    if (!CrossesUp(body.pOldY, body.pY, edge) || !before || body.pAnim == Anim::DismountPlatform) return;
    Resist(body.pY, edge, body.pFrictionY);
    const bool atTheRopes = BetweenFrontPosts(game, body.pX);
    if (TargetFeet(game, body) >= FrontApronY(game) || !atTheRopes || body.pFrictionY <= 5 || !WalksAbout(body) || RingBlock(game, body) >= Block::OutOfRing) return;
    // With a cage he counts as on its outside at once, so EnforceBlocks no longer takes him for a
    // man on the floor in the next frame.
    if (game.arenaCage > 0) body.pPlatform = Platform::CageFrontOutside;
    ChangeAnim(body, game.arenaCage > 0 ? Anim::ClimbCage : Anim::MountFrontApron);
}

/// A runner with little run-up jumps straight at the apron; whoever is faster hits it.
bool LeapsAtApron(const GameState& game, const PlayerRecord& body) {
    const bool beside = body.pY > BackRopes(game) + 30 && body.pY < FrontEdge(game) - 30;
    return body.pRun > 1 && body.pRunUp < 3 && beside && game.arenaCage == 0;
}

/// Side: -1 the ring's left side, which he meets from its left, 1 the right one.
int MeetSideEdge(GameState& game, PlayerRecord& body, int side) {
    const int edge = side < 0 ? LeftEdgeX(game, body.pGround) : RightEdgeX(game, body.pGround);
    if (side * (body.pX - edge) >= 0) return Crash::None;
    Resist(body.pX, edge, body.pFrictionX);
    const bool leaps = LeapsAtApron(game, body);
    // Resist has just added 2, so with these 5 he has at least 7: enough to mount at the first
    // contact, where others need three.
    if (leaps) body.pFrictionX += 5;
    const int obstacle = leaps ? Crash::None : side < 0 ? Crash::LeftOfRing : Crash::RightOfRing;
    // On the left side with the edge at 100, his target has to lie beyond 120.
    const bool aimsIn = side * (edge - body.pTX) > 20 && body.pTY < FrontEdge(game) - 20;
    if (!WalksAbout(body) || !aimsIn || body.pFrictionX <= 5 || RingBlock(game, body) >= Block::OutOfRing) return obstacle;
    body.pDir = -side;
    if (game.arenaCage > 0) body.pPlatform = side < 0 ? Platform::CageLeftOutside : Platform::CageRightOutside;
    ChangeAnim(body, game.arenaCage > 0 ? Anim::ClimbCage : Anim::MountSideApron);
    return obstacle;
}

int MeetSideEdges(GameState& game, PlayerRecord& body) {
    const int front = FrontEdge(game);
    if (body.pGround >= front || body.pOldY >= front) return Crash::None;
    if (body.pOldX < game.ringDimX[Ring::FrontLeft] && body.pX >= game.ringDimX[Ring::ApronFrontLeft]) return MeetSideEdge(game, body, -1);
    if (body.pOldX > game.ringDimX[Ring::FrontRight] && body.pX <= game.ringDimX[Ring::ApronFrontRight]) return MeetSideEdge(game, body, 1);
    return Crash::None;
}

// ---- The sides of the arena ----

bool WalksOut(const GameState& game, const PlayerRecord& body) {
    const bool mayLeave = game.gamMode != Career::Booker || game.matchState < 0;
    // Friction above 10 takes at least six contacts from 0, so a short brush against the wall does
    // not end the scene.
    return body.pControl > 0 && body.pActive > Active::Arrived && std::abs(body.pX - game.enterX) < 50 && body.pFrictionY > 10 && game.arenaEntrance > 0 && mayLeave;
}

void MeetBackWall(GameState& game, PlayerRecord& body) {
    const bool behindRing = OverRing(game, body.pX);
    const int line = behindRing ? BackRopes(game) : game.enterY + 15;
    const bool landedBeyond = body.pOldY < line && body.pY < body.pOldY && body.pActive > Active::Arrived;  // a fall has put him there: he can only come back
    if (landedBeyond) Resist(body.pY, body.pOldY, body.pFrictionY);
    // Where the line is that of the back ropes, MeetBackRopes may have put him on it already; then
    // he no longer crosses it and is not resisted twice.
    if (!CrossesUp(body.pOldY, body.pY, line)) return;
    Resist(body.pY, line, body.pFrictionY);
    if (behindRing || !WalksOut(game, body)) return;
    ProduceSound(game, sBack);
    game.go = 1;
}

/// He is out of the match, or has nobody left to second.
bool MayGoHome(const GameState& game, const PlayerRecord& body) {
    return body.pEliminated > 0 || (body.pRole == Role::Manager && body.pClient > 0 && game.players[body.pClient].pEliminated > 0);
}

int MeetArenaSides(GameState& game, PlayerRecord& body) {
    // Whoever has pControl above 0 is kept in at any time, even once he is eliminated.
    const bool stays = body.pControl > 0 || (game.matchState >= 0 && body.pActive > 0 && !MayGoHome(game, body));
    if (!stays) return Crash::None;
    // Whom a throw has put further out can only come back.
    const double frontWall = std::max<double>(body.pOldY, game.arenaHeight);
    if (body.pY > frontWall) Resist(body.pY, frontWall, body.pFrictionY);
    constexpr double inPicture = 40;  // nobody fights half out of it
    // Each wall reaches out to where he was: in an arena 800 wide the right one is at 760, but
    // from 780 he is held at 780, and it closes in behind him as he walks back.
    const double leftWall = std::min(body.pOldX, inPicture), rightWall = std::max(body.pOldX, game.arenaWidth - inPicture);
    const bool left = body.pX < leftWall, right = body.pX > rightWall;
    if (!left && !right) return Crash::None;
    Resist(body.pX, left ? leftWall : rightWall, body.pFrictionX);
    return Crash::Wall;
}

void LeaveScene(const GameState& game, PlayerRecord& body) {
    const bool away = body.pX < -100 || body.pX > game.arenaWidth + 100 || body.pY > game.arenaHeight + 200;
    const bool busy = body.pGrappling > 0 || body.pGrappler > 0;  // the other would be held for ever
    if (game.matchState != 0 && body.pEliminated > 0 && body.pActive >= Active::Arrived && away && !busy) body.pActive = Active::Gone;
}

}  // namespace

int HoldOnFloor(GameState& game, PlayerRecord& body) {
    MeetBackRopes(game, body);
    MeetFrontRopes(game, body);
    int obstacle = MeetSideRopes(game, body);
    MeetFrontEdge(game, body);
    if (const int edge = MeetSideEdges(game, body)) obstacle = edge;
    MeetBackWall(game, body);
    if (const int wall = MeetArenaSides(game, body)) obstacle = wall;
    LeaveScene(game, body);
    return obstacle;
}
