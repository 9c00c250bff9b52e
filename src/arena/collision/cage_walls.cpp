/*
 * Holds a climber to a wall of the cage and decides when he steps off at the foot or crosses the
 * top. DescribeWall turns his platform into limits, depth and exits, and HoldOnCage applies them:
 * across the wall first, then up and down. Passing the lower limit can land him; passing the upper
 * one can start the crossing once he has pushed long enough. A man already on top is left where he
 * is and only keeps his depth.
 */
#include "arena/collision/collision_steps.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "match/officials/legal_men.h"

namespace {

/// How a wall holds its climber, and where it lets him go.
struct Wall {
    // Heights grow downward, so lowest is the larger number: with the ring's centre at 270 the
    // front wall inside runs from 365 up to 320.
    double lowest, highest, depth;
    int below;                    ///< the platform at its foot
    int landing;                  ///< his pose there
    double overX, overY;          ///< the way to the top; overY 0: there is none
    bool outside = false;         ///< the rules may keep him out
};

Wall DescribeWall(const GameState& game, const PlayerRecord& body) {
    const double ground = body.pGround, frontRopes = game.ropes[4].ropeZ;
    const int ry = game.ringY, edge = FrontEdge(game);
    const int side = body.pDir;
    switch (body.pPlatform) {
        case Platform::CageLeftInside:
        // The inside walls are numbered ten above their aprons, so 11 leads down to 1 and 12 to 2.
        case Platform::CageRightInside: return {ground, ground - 30, SideApronZ(game, ground), body.pPlatform - 10, 688, side * 25.0, -60};
        // The zero way over means that nobody crosses or sits on the back wall.
        case Platform::CageBackInside: return {ry - 75.0, ry - 120.0, ry - 79.0, Platform::BackApron, 215, 0, 0};
        case Platform::CageFrontInside: return {ry + 95.0, ry + 50.0, frontRopes + 3, Platform::FrontApron, 274, 0, -70};
        case Platform::CageFrontOutside: return {1.0 * edge, ry + 50.0, 1.0 * edge, Platform::Floor, 274, 0, -70, true};
        // The upper limit never lies lower than 30 below the ring's centre. With that at 270, a
        // ground of 350 gives 270, but one of 400 gives 300 instead of 320.
        default: return {ground, std::min(ground - 80, ry + 30.0), ground, Platform::Floor, 688, side * 15.0, -60, true};
    }
}

/// On the side walls he climbs up and down a line, on the others he also moves along.
void HoldAcross(const GameState& game, PlayerRecord& body) {
    const int platform = body.pPlatform;
    if (platform == Platform::CageBackInside) return Keep(body.pX, game.ringDimX[Ring::BackLeft], game.ringDimX[Ring::BackRight], body.pFrictionX);
    if (Platform::IsCageFront(platform))
        return Keep(body.pX, game.ringDimX[Ring::FrontLeft], game.ringDimX[Ring::FrontRight], body.pFrictionX);
    // He is put back on the line below, but the attempt to move sideways still counts as pushing.
    if (body.pX != body.pOldX) body.pFrictionX += 2;
    if (platform == Platform::CageLeftInside) body.pX = LeftFootingX(game, body.pGround);
    if (platform == Platform::CageRightInside) body.pX = RightFootingX(game, body.pGround);
    if (platform == Platform::CageLeftOutside) body.pX = LeftEdgeX(game, body.pGround);
    if (platform == Platform::CageRightOutside) body.pX = RightEdgeX(game, body.pGround);
}

void Land(GameState& game, PlayerRecord& body, const Wall& wall) {
    // The short wait keeps a climb that has barely begun at the foot from ending at once.
    if (body.pAnim != Anim::ClimbCage || body.pAnimTim < 3) return;
    ProduceSound(game, body, sThud, 0.25);
    body.pPlatform = wall.below;
    ChangeAnim(body, Anim::PutDown);
    // Set after the change of animation so that the wall's own pose has the last word.
    body.pAnimFrame = wall.landing;
    body.pFrictionY = 0;
}

void TopOut(const GameState& game, PlayerRecord& body, const Wall& wall) {
    if (wall.overY == 0 || body.pAnim != Anim::ClimbCage || body.pFrictionY <= 5) return;
    // Only the outside walls ask this; from inside he may cross freely.
    if (wall.outside && RingBlock(game, body) >= Block::OutOfRing) return;
    ChangeAnim(body, Anim::CrossCage);
    // The goal of the crossing. Inside the left wall, facing left at 450 and 290, he heads for 425
    // and 230.
    body.pPlatformX = body.pX + wall.overX;
    body.pPlatformY = body.pY + wall.overY;
}

/// Once up there he stays, whatever he does, until he climbs, dives or falls.
bool SitsOnTop(const PlayerRecord& body, const Wall& wall) {
    constexpr double above = 20;
    // The margin separates sitting from merely overshooting the limit: with highest at 320 he sits
    // at 290, while at 305 he is still held as a climber.
    return wall.overY != 0 && !Anim::CageClimb.Has(body.pAnim) && body.pY < wall.highest - above;
}

}  // namespace

void HoldOnCage(GameState& game, PlayerRecord& body) {
    const Wall wall = DescribeWall(game, body);
    if (SitsOnTop(body, wall)) {
        // Uses the depth stored below while he was still climbing.
        body.pOverrideZ = body.pPlatformZ;
        return;
    }
    HoldAcross(game, body);
    const bool beside = body.pPlatform == Platform::CageLeftOutside || body.pPlatform == Platform::CageRightOutside;
    body.pPlatformZ = wall.depth;
    // Outside the left and right walls the depth is stored but not forced on him.
    if (!beside) body.pOverrideZ = wall.depth;
    if (body.pY > wall.lowest) {
        Resist(body.pY, wall.lowest, body.pFrictionY);
        Land(game, body, wall);
    } else if (body.pY < wall.highest) {
        Resist(body.pY, wall.highest, body.pFrictionY);
        TopOut(game, body, wall);
    }
}
