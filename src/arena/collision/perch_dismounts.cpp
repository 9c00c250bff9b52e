/*
 * Decides whether a man on a ring post or on top of the cage gets down this frame, and where to.
 * FindPerchDismounts turns his target into a Wish, raises the two friction counters while that
 * target pulls at him, and lets a held pad direction shift the Wish. Posts then go to LeavePost,
 * other platforms to LeaveCage. Both ask for counters past a limit, so a brief pull does not bring
 * him down.
 */
#include "arena/collision/collision.h"
#include "arena/platforms.h"
#include "arena/ring_geometry.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/officials/legal_men.h"
#include "ui/controls/player_input.h"

namespace {

/// A post seen from the ring. Side: -1 left, 1 right.
struct Post {
    int side;
    bool front;
    int x, line;  ///< the corner of the ropes
};

/// Where he wants to go: his target and the height it is compared with.
struct Wish {
    double x, feet, height;
};

struct WayDown {
    // Stays below 0 while no way is open, and LeavePost then leaves him where he is.
    int platform = -1;
    PlatformPoint point{};
};

Post DescribePost(const GameState& game, int platform) {
    const bool front = platform == Platform::FrontRightPost || platform == Platform::FrontLeftPost;
    const int side = platform == Platform::BackLeftPost || platform == Platform::FrontLeftPost ? -1 : 1;
    const int corner = platform - Platform::BackRightPost + Ring::BackRight;  // both are counted round the ring
    return {side, front, game.ringDimX[corner], game.ringDimY[corner]};
}

/// What a controller holds counts where the target alone would not reach.
void HeedPad(const GameState& game, const PlayerRecord& body, Wish& wish) {
    if (body.pControl != Control::Buttons) return;
    const PadRecord& pad = game.pads[body.pGamepad];
    const bool inward = (body.pPlatform == Platform::FrontRightPost && pad.padLeft > 0) || (body.pPlatform == Platform::FrontLeftPost && pad.padRight > 0);
    const bool frontPost = body.pPlatform == Platform::FrontRightPost || body.pPlatform == Platform::FrontLeftPost;
    // Larger y is nearer the viewer, so max can move the target forward but not back: with down
    // held, a target behind him becomes his own floor line.
    if (pad.padDown > 0) wish.feet = std::max(wish.feet, body.pGround);
    if (frontPost && (inward || pad.padDown > 0) && pad.padUp <= 0) wish.feet = std::max<double>(wish.feet, FrontApronY(game));
}

// ---- From a post ----

bool GoesToSideApron(const PlayerRecord& body, const Post& post, const Wish& wish) {
    const bool along = post.front ? wish.feet <= post.line : wish.feet > body.pY + 10;
    // Multiplying by side makes outward positive at both posts: on the left, a target 50 left of
    // the corner gives -1 * -50 = 50. The second half asks nothing about the line of the ropes.
    return (along && post.side * (wish.x - post.x) > 0 && body.pFrictionY > 5) || (post.side * (wish.x - body.pX) > 1 && body.pFrictionX > 5);
}

bool GoesToLongApron(const PlayerRecord& body, const Post& post, const Wish& wish) {
    const bool beyond = post.front ? wish.feet > post.line : wish.feet < post.line;
    const bool inward = (post.side * (wish.x - post.x) <= 0 && body.pFrictionX > 5) || (post.side * (wish.x - body.pX) <= 0 && body.pFrictionY > 5);
    return beyond && inward;
}

bool GoesIntoRing(const GameState& game, const PlayerRecord& body, const Post& post, const Wish& wish) {
    const bool inside = post.side * (wish.x - post.x) <= 0 && (post.front ? wish.feet <= post.line : wish.feet >= post.line);
    return inside && body.pFrictionX > 4 && body.pFrictionY > 4 && RingBlock(game, body) < Block::OutOfRing;
}

PlatformPoint SideApron(const GameState& game, const Post& post) {
    if (post.front) return {game.ringX + post.side * 270, post.line, post.line};
    return {game.ringX + post.side * 225, post.line, Whole(game.ropes[3].ropeZ) + 1};
}
PlatformPoint LongApron(const GameState& game, const Post& post) {
    if (post.front) return {post.x, FrontApronY(game), Whole(game.ropes[4].ropeZ) + 2};
    return {post.x, BackApronY(game), BackApronY(game)};
}
PlatformPoint Canvas(const Post& post) {
    // Five units in from the corner on both axes: a front right corner at 600, 500 gives 595, 495.
    const int feet = post.line + (post.front ? -5 : 5);
    return {post.x - post.side * 5, feet, feet};
}

/// Where more than one way is open, the one nearer to the ring's middle is taken.
void LeavePost(GameState& game, PlayerRecord& body, const Wish& wish) {
    const Post post = DescribePost(game, body.pPlatform);
    WayDown way;
    // These ways do not exclude each other. A later line overwrites an earlier one, so the order
    // is the priority: canvas, then front or back apron, then side apron.
    if (GoesToSideApron(body, post, wish)) way = {post.side < 0 ? Platform::LeftApron : Platform::RightApron, SideApron(game, post)};
    if (GoesToLongApron(body, post, wish)) way = {post.front ? Platform::FrontApron : Platform::BackApron, LongApron(game, post)};
    if (GoesIntoRing(game, body, post, wish)) way = {Platform::Floor, Canvas(post)};
    if (way.platform >= 0) DismountPlatform(body, way.platform, way.point);
}

// ---- From the top of the cage ----

/// Back: the wall that the smaller target leads to, if he may go there.
void ClimbDown(GameState& game, PlayerRecord& body, double push, double friction, int back, int forward) {
    if (std::abs(push) <= 1 || friction <= 5) return;
    const int wall = push < 0 ? back : forward;
    // Relies on the inside walls being numbered below CageLeftOutside. The way in also depends on
    // RingBlock; the way out does not.
    const bool inside = wall < Platform::CageLeftOutside;
    if (!inside || RingBlock(game, body) < Block::OutOfRing) DismountCage(game, body, wall);
}

void LeaveCage(GameState& game, PlayerRecord& body, const Wish& wish) {
    // A player must press a direction as well; for the computer the target is enough.
    if (game.arenaCage == 0 || (body.pControl != Control::Computer && !DirPressed(game, body))) return;
    const double across = wish.x - body.pX;
    switch (body.pPlatform) {
        case Platform::CageLeftInside:
        case Platform::CageLeftOutside: return ClimbDown(game, body, across, body.pFrictionX, Platform::CageLeftOutside, Platform::CageLeftInside);
        case Platform::CageRightInside:
        case Platform::CageRightOutside: return ClimbDown(game, body, across, body.pFrictionX, Platform::CageRightInside, Platform::CageRightOutside);
        case Platform::CageFrontInside:
        case Platform::CageFrontOutside:
            return ClimbDown(game, body, wish.feet - wish.height, body.pFrictionY, Platform::CageFrontInside, Platform::CageFrontOutside);
    }
}

}  // namespace

void FindPerchDismounts(GameState& game, PlayerRecord& body) {
    const bool computerOnFront = body.pControl == Control::Computer && Platform::IsCageFront(body.pPlatform);
    // A computer man on the front of the cage is measured from the fixed line ringY + 100, so his
    // own height up there does not count.
    Wish wish{body.pTX, TargetFeet(game, body), computerOnFront ? game.ringY + 100.0 : body.pY};
    // From 0 the counters go 2, 4, 6, so with nothing else changing them the limits of 4 and 5 are
    // both passed on the third call. HeedPad comes later, so a held direction does not feed them.
    if (std::abs(wish.x - body.pX) > 1) body.pFrictionX += 2;
    if (std::abs(wish.feet - wish.height) > 1) body.pFrictionY += 2;
    HeedPad(game, body, wish);
    if (Platform::Posts.Has(body.pPlatform)) LeavePost(game, body, wish);
    else LeaveCage(game, body, wish);
}
