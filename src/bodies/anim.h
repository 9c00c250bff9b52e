#pragma once

/// Numbers first..last, both included. A single number is a range too.
struct Range {
    int first, last;
    constexpr Range(int only) : first(only), last(only) {}
    constexpr Range(int first, int last) : first(first), last(last) {}
    constexpr bool Has(int number) const { return number >= first && number <= last; }
};

/// What a body is doing. States are plain numbers: move ids are counted into them.
namespace Anim {
enum : int {
    Held = -1,
    Stance = 0,
    SpecialPose = 1,
    Tag = 2,
    TakeTag = 3,
    Seated = 4,
    Walk = 10,
    Rebound = 11,
    MountPlatform = 30,
    Perched = 31,
    DismountPlatform = 32,
    Groggy = 96,
    ReachStanding = 200,
    ReachLying = 400,
    Dive = 1300,
};
constexpr Range StandingGrapple{200, 399}, GroundGrapple{400, 499};
constexpr Range Strike{1001, 1199}, Crush{1201, 1299}, Flight{1300, 1399};
}  // namespace Anim
