#pragma once
#include <span>

#include "moves/leaps.h"

/// Attacks on a man who is down, by name.
namespace Crush {
enum : int {
    Stomp = 1201, LegDrop, DoubleAxeHandle, Moonsault, SwantonBomb, Splash, Kick, ForwardElbowDrop, ElbowDrop, ReverseElbowDrop, KneeDrop,
    ShootingStarPress, FourFiftySplash, FrogSplash
};
}  // namespace Crush

constexpr int afterLanding = 1000;  // tick

enum class Down {
    OnFeet,         ///< he never left the floor
    AtOnce,
    AFrameLater,
    RollsOn,        ///< and plays his landing from there
    AsSplash        ///< he lands as one who did a splash
};

/// All in which one of them differs from another. What is left out does not happen.
struct CrushRow {
    int id = 0;
    struct { int pose = 0, tween = 0, soonest = 0, travel = 0; } windUp{};
    int ease = 0;                  ///< the part of the way that he closes each tick
    LeapPoses poses{};
    int lift[7]{};                 ///< px from tick 101 on
    struct { int tick = 0; double loud = 0; } swing{};
    bool turns = false;            ///< he leaps with his back to it
    struct { int first = 0, last = 0, ahead = 0, pain = 0, weapon = 0; } blow{};
    struct { int tick = 0; double step = 0, thud = 0, fall = 0; bool shakes = false; } sounds{};
    Limbs::Set front = Limbs::Nothing, behind = Limbs::Nothing;  ///< drawn before and behind both bodies
    struct { int tick = 0; Down how = Down::OnFeet; } down{};
    Aftermath hit{}, missed{};
};
std::span<const CrushRow> Crushes();  ///< in ascending order
