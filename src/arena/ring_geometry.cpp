#include "arena/ring_geometry.h"

#include "core/game_state.h"

namespace {
constexpr int perched = 31, aimsFlight = 1300, onTopOfCage = 78;  // states, and the pose on the wall's edge

bool TopsTheCage(const PlayerRecord& body) { return body.pAnim == aimsFlight || body.pAnim == perched || body.pAnimFrame == onTopOfCage; }
}  // namespace

void MeasureRing(GameState& game) {
    constexpr int x[] = {190, 225, -225, -190, 260, 310, -310, -260};
    constexpr int y[] = {-60, 80, 80, -60, -65, 175, 175, -65};
    for (int point = 1; point <= 8; ++point) {
        game.ringDimX[point] = game.ringX + x[point - 1];
        game.ringDimY[point] = game.ringY + y[point - 1];
    }
}

bool InsideRing(const GameState& game, const PlayerRecord& body) {
    const int platform = body.pPlatform;
    if (platform >= Platform::LeftApron && platform <= Platform::BackLeftPost) return true;
    if (game.arenaCage > 0 && platform >= Platform::CageLeftInside && platform <= Platform::CageFrontOutside)
        return platform < Platform::CageLeftOutside || TopsTheCage(body);
    return body.pGround < game.ringDimY[Ring::ApronFrontRight] && game.ringDimX[Ring::ApronBackLeft] < body.pX && body.pX < game.ringDimX[Ring::ApronBackRight];
}

bool InsideRingXY(const GameState& game, int checkX, int checkY) {
    return checkY < game.ringDimY[Ring::ApronFrontRight] && game.ringDimX[Ring::ApronBackLeft] < checkX && checkX < game.ringDimX[Ring::ApronBackRight];
}
