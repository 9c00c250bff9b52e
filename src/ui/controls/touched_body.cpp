/*
 * Tells which part of a body a place in the world touches, and which compass point around a place
 * lies nearest to another. Head and foot are first moved from the screen into the world. A man on
 * hands and knees or lower is a box from head to foot; others are a column, split into legs and
 * upper body.
 */
#include "ui/controls/touched_body.h"

#include <algorithm>

#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

bool TouchesLying(const PlayerRecord& body, double headX, double headY, double footX, double tX, double tY, int margin) {
    const auto [left, right] = std::minmax(headX, footX);
    return Within(tX, left - margin, right + margin) && Within(tY, headY - margin, body.pY + margin / 2.0);
}

Touched TouchesStanding(const PlayerRecord& body, double headY, double tX, double tY, int margin) {
    if (!Within(tX, body.pX - margin, body.pX + margin)) return Touched::Nothing;
    // Legs come first, since the span of the upper body reaches down to the feet as well.
    if (Within(tY, body.pY - 0.6 * body.pScale, body.pY)) return Touched::Legs;
    return Within(tY, headY - 20, body.pY) ? Touched::UpperBody : Touched::Nothing;
}

}  // namespace

Touched TouchingBody(const GameState& game, const PlayerRecord& body, double tX, double tY, int range) {
    if (!body.pLimb[Slot::Head] || !body.pLimb[Slot::RightFoot]) return Touched::Nothing;  // nobody was loaded here
    // A range of 20 at a pScale of 150 gives 30, and 60 for a standing man.
    const int margin = Whole(range * body.pScale / 100);
    const double headX = body.pLimb[Slot::Head]->x - game.camX, headY = body.pLimb[Slot::Head]->y - game.camY, footX = body.pLimb[Slot::RightFoot]->x - game.camX;
    if (AttackViable(game, body) >= Reach::HandsAndKnees) return TouchesLying(body, headX, headY, footX, tX, tY, margin) ? Touched::Lying : Touched::Nothing;
    return TouchesStanding(body, headY, tX, tY, 2 * margin);
}

int NearestPoint(double sX, double sY, double tX, double tY, int points) {
    constexpr struct { int number, x, y; } compass[] = {{1, 0, -100}, {3, 100, 0}, {5, 0, 100}, {7, -100, 0}, {2, 100, -100}, {4, 100, 100}, {6, -100, 100}, {8, -100, -100}};
    int nearest = 0, best = 9999;
    // Ties go to the earlier row, so straight points beat corners; if both places are the same the
    // answer is 1.
    for (const auto& point : compass) {
        const double distance = GetDistance(sX + point.x, sY + point.y, tX, tY);
        if ((points <= 4 && point.number % 2 == 0) || distance >= best) continue;
        nearest = point.number;
        best = Whole(distance);
    }
    return nearest;
}
