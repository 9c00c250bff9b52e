#pragma once
#include <span>

#include "moves/leaps.h"

struct PlayerRecord;

/// Attacks from the air, by name.
namespace Aerial {
enum : int {
    LegDrop = 1301, Dropkick, DoubleAxeHandle, Moonsault, SwantonBomb, Splash, ElbowDrop, ReverseElbowDrop, KneeDrop, ShootingStarPress,
    FourFiftySplash, FrogSplash, FlyingClothesline, ReverseFourFifty, SomersaultSenton, SomersaultLegDrop, ShoulderBlock, SpinningHeelKick,
    FrontDropkick, SupermanPunch
};
}  // namespace Aerial

namespace DiveAt { enum : int { Standing = 1, Lying }; }

/// All in which one of them differs from another. What is left out does not happen.
struct DiveRow {
    int id = 0;
    int turns = 0;                  ///< the tick at which he turns round
    LeapPoses poses{};
    struct { int from = 0, range = 0, pain = 0, at = 0, weapon = 0; } blow{};  ///< from that tick on, coming down
    struct { int limb = 0, landing = 0; } smash{};                            ///< how he comes down on furniture
    Limbs::Set front = Limbs::Nothing, behind = Limbs::Nothing;
    Aftermath hit{}, missed{};
};
std::span<const DiveRow> Dives();

/// Whom a flying body meets in this frame.
void FindFlyingImpacts(GameState&, PlayerRecord& flyer, int range, int pain, int style, int weapon);
/// State 1300: on a height he chooses where to land, and jumps or thinks better of it.
void TakeOff(GameState&, PlayerRecord&);
