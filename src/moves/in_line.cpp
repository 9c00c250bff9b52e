/*
 * Decides whether one body can reach another in depth, reading both records and changing neither.
 * InLine first turns away pairs that KeptApart separates by platform, then lets through two who
 * share a raised platform. The rest are compared by ground line, within the line and range that
 * LevelOf picks, and ReachesCage can still admit a pair which that comparison refuses. Body and
 * target aren't interchangeable: swapping them can change the answer.
 */
#include "moves/in_line.h"

#include <algorithm>
#include <cmath>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/viability.h"
#include "core/game_state.h"

namespace {

constexpr Range cage{Platform::CageLeftInside, Platform::CageFrontOutside}, farAprons{Platform::BackApron, Platform::FrontApron};

bool NearSide(int platform) { return platform <= Platform::RightApron; }

/// The floor outside lies lower than the canvas.
struct Level { double line; int range; };
// The tests run from weak to strong, each overwriting the one before. The aprons only widen the
// range (8 becomes 15, 20 stays 20), while a cage target sets it to 20 even when the caller asked
// for more.
Level LevelOf(const GameState& game, const PlayerRecord& body, const PlayerRecord& target, int rangeY) {
    const int one = body.pPlatform, other = target.pPlatform;
    Level level{target.pGround, rangeY};
    if ((NearSide(one) && farAprons.Has(other)) || (NearSide(other) && farAprons.Has(one))) level.range = std::max(rangeY, 15);
    // From outside at a target within, the line moves 80 down: a target at 300 is met from 360 to
    // 400.
    if (!InsideRing(game, body) && InsideRing(game, target)) level = {target.pGround + 80, 20};
    if (cage.Has(other)) level.range = 20;
    return level;
}

bool ReachesCage(const GameState& game, const PlayerRecord& body, const PlayerRecord& target) {
    // The window hangs on the body's scale: at ground 400 and scale 100, a target's pY must lie
    // strictly between 200 and 450.
    const bool low = target.pY > body.pGround - 2 * body.pScale && target.pY < body.pGround + 50;
    const bool side = (target.pPlatform == Platform::CageLeftOutside && body.pPlatform == Platform::LeftApron) ||
                      (target.pPlatform == Platform::CageRightOutside && body.pPlatform == Platform::RightApron);
    const bool atFront = body.pGround > game.ringDimY[Ring::FrontRight] - 10 && body.pGround < game.ringDimY[Ring::ApronFrontRight] + 20;
    const bool front = (target.pPlatform == Platform::CageFrontInside || target.pPlatform == Platform::CageFrontOutside) && atFront;
    return low && (side || front);
}

/// Nobody reaches from the ring to the floor or the other way, nor from a height to those below.
bool KeptApart(const GameState& game, const PlayerRecord& body, const PlayerRecord& target) {
    const int one = body.pPlatform, other = target.pPlatform;
    const bool inside = InsideRing(game, body), targetInside = InsideRing(game, target);
    if (!inside && one == Platform::Floor && targetInside && (other == Platform::Floor || other > Platform::Items)) return true;
    if (inside && !targetInside && other == Platform::Floor) return true;
    // This way is closed outright, while the next line closes the opposite way only for a target
    // whose AttackViable is at least HandsAndKnees.
    if (one > Platform::FrontApron && other <= Platform::FrontApron) return true;
    return other > Platform::FrontApron && one != other && AttackViable(game, target) >= Reach::HandsAndKnees;
}

}  // namespace

bool InLine(const GameState& game, const PlayerRecord& body, const PlayerRecord& target, int rangeY) {
    if (KeptApart(game, body, target)) return false;
    // On a shared raised platform the depth isn't compared at all, so rangeY has no say.
    if (target.pPlatform > Platform::FrontApron && target.pPlatform == body.pPlatform) return true;
    const Level level = LevelOf(game, body, target, rangeY);
    return std::abs(body.pGround - level.line) <= level.range || ReachesCage(game, body, target);
}
