/*
 * Keeps the ring's outline as eight points around its centre and answers where a body or a spot
 * lies against it. MeasureRing fills ringDimX and ringDimY and must run before the questions are
 * asked, and again if the centre moves. The rest only read: level edges come straight from a
 * point's height, and slanting sides go through SideX, which finds the x for a given height
 * between a front and a back point.
 */
#include "arena/ring_geometry.h"

#include "bodies/anim.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

constexpr int onTopOfCage = 78;  // the pose on the wall's edge

bool TopsTheCage(const PlayerRecord& body) { return body.pAnim == Anim::Dive || body.pAnim == Anim::Perched || body.pAnimFrame == onTopOfCage; }

/// A side of the ring leans from a point at the front toward one at the back.
double SideX(const GameState& game, int front, int back, double y) {
    return AngleEdgeX(game.ringDimX[front], game.ringDimY[front], game.ringDimX[back], game.ringDimY[back], y);
}
// Side is -1 for left and 1 for right. The offsets 270 and 225 lie between the ropes (225 and 190)
// and the apron's edge (310 and 260), at the heights of the rope corners.
int FootingX(const GameState& game, int side, double y) {
    return Whole(AngleEdgeX(game.ringX + side * 270, game.ringDimY[Ring::FrontRight], game.ringX + side * 225, game.ringDimY[Ring::BackRight], y));
}

/// Between the ropes of a side and the edge of its apron. The right side mirrors the left one.
bool OnSideApron(const GameState& game, int x, int y) {
    // Both limits are exclusive: a spot right on the ropes or right on the edge is not on the
    // apron.
    const int ropes = HalfRing(game, y);
    const int edge = Whole(game.ringX - SideX(game, Ring::ApronFrontLeft, Ring::ApronBackLeft, y)), away = std::abs(x - game.ringX);
    return away > ropes && away < edge;
}

}  // namespace

void MeasureRing(GameState& game) {
    // Four rope corners, then four apron corners, each in the order back right, front right, front
    // left, back left. The Ring constants index this order, and point 0 stays unused.
    constexpr int x[] = {190, 225, -225, -190, 260, 310, -310, -260};
    constexpr int y[] = {-60, 80, 80, -60, -65, 175, 175, -65};
    for (int point = 1; point <= 8; ++point) {
        game.ringDimX[point] = game.ringX + x[point - 1];
        game.ringDimY[point] = game.ringY + y[point - 1];
    }
}

bool InsideRing(const GameState& game, const PlayerRecord& body) {
    // The platform goes before the floor line. Someone on the cage is inside on its inner
    // platforms, or on the outer ones once he is at the top, and his floor line is not asked.
    const int platform = body.pPlatform;
    if (platform >= Platform::LeftApron && platform <= Platform::BackLeftPost) return true;
    if (game.arenaCage > 0 && Platform::Cage.Has(platform))
        return platform < Platform::CageLeftOutside || TopsTheCage(body);
    return body.pGround < FrontEdge(game) && OverRing(game, body.pX);
}

bool InsideRingXY(const GameState& game, int checkX, int checkY) {
    return checkY < FrontEdge(game) && OverRing(game, checkX);
}

bool BetweenRopes(const GameState& game, double x, double ground) {
    constexpr int lean = 5;
    // At the front ropes, ringY + 80, half the ring is 225 wide, so he may be up to 230 from the
    // middle.
    return ground >= BackRopes(game) - lean && ground <= FrontRopes(game) + lean && std::abs(x - game.ringX) <= HalfRing(game, ground) + lean;
}

bool OpenSpace(const GameState& game, int checkX, int checkY) {
    const auto x = [&](int point) { return game.ringDimX[point]; };
    const auto y = [&](int point) { return game.ringDimY[point]; };
    // Beyond the apron's widest points, or at its front edge and before it, there is only floor.
    if (checkX <= x(Ring::ApronFrontLeft) || checkX >= x(Ring::ApronFrontRight) || checkY >= y(Ring::ApronFrontRight)) return true;
    // What remains here is the strip between the front ropes and the front edge.
    if (checkY > y(Ring::FrontRight)) return false;
    if (checkY < y(Ring::BackRight) && checkX > x(Ring::ApronBackLeft) && checkX < x(Ring::ApronBackRight)) return false;
    // Within 190 of the middle no side apron can be met, so the spot is mat. Further out the
    // slanting ropes and edge decide.
    const bool beside = checkX < x(Ring::BackLeft) || checkX > x(Ring::BackRight);
    return !beside || !OnSideApron(game, checkX, checkY);
}

bool BetweenFrontPosts(const GameState& game, double x) { return x >= game.ringDimX[Ring::FrontLeft] && x <= game.ringDimX[Ring::FrontRight]; }
bool OverRing(const GameState& game, double x) { return x > game.ringDimX[Ring::ApronBackLeft] && x < game.ringDimX[Ring::ApronBackRight]; }
bool BeforeRing(const GameState& game, double x) { return x > game.ringDimX[Ring::ApronFrontLeft] && x < game.ringDimX[Ring::ApronFrontRight]; }

// Both corners of an edge share one height, so the right one is enough.
int BackRopes(const GameState& game) { return game.ringDimY[Ring::BackRight]; }
int FrontRopes(const GameState& game) { return game.ringDimY[Ring::FrontRight]; }
int FrontEdge(const GameState& game) { return game.ringDimY[Ring::ApronFrontRight]; }
// Like the front one, 15 px outside its ropes, which stand at ringY - 60 and ringY + 80.
int BackApronY(const GameState& game) { return game.ringY - 75; }
int FrontApronY(const GameState& game) { return game.ringY + 95; }

int LeftRopeX(const GameState& game, double y) { return Whole(SideX(game, Ring::FrontLeft, Ring::BackLeft, y)); }
int RightRopeX(const GameState& game, double y) { return Whole(SideX(game, Ring::FrontRight, Ring::BackRight, y)); }
int LeftEdgeX(const GameState& game, double y) { return Whole(SideX(game, Ring::ApronFrontLeft, Ring::ApronBackLeft, y)); }
int RightEdgeX(const GameState& game, double y) { return Whole(SideX(game, Ring::ApronFrontRight, Ring::ApronBackRight, y)); }
int LeftFootingX(const GameState& game, double y) { return FootingX(game, -1, y); }
int RightFootingX(const GameState& game, double y) { return FootingX(game, 1, y); }

// Measured on the left, and good for both sides because the outline is symmetric.
int HalfRing(const GameState& game, double y) { return Whole(game.ringX - SideX(game, Ring::FrontLeft, Ring::BackLeft, y)); }

// Needs LoadRing first, for the back rope's depth, ringY - 70. The small share of y sorts bodies
// among themselves and stays below the side ropes at ringY - 65 while y is under 500.
double SideApronZ(const GameState& game, double y) { return game.ropes[3].ropeZ + y / 100; }
// A line of 400 gives 150. The result stays below the canvas at 190 for lines under 800.
double BehindRing(double line) { return 110 + line / 10; }
