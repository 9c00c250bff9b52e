#pragma once
#include "characters/character_record.h"

/// Several limbs in one word: RightArm | Head.
namespace Limbs {
enum Set : int {
    Nothing = 0,
    Hips = 1 << Slot::Hips, Body = 1 << Slot::Body, Head = 1 << Slot::Head,
    RightThigh = 1 << Slot::RightThigh, RightFoot = 1 << Slot::RightFoot, LeftThigh = 1 << Slot::LeftThigh, LeftFoot = 1 << Slot::LeftFoot,
    RightBicep = 1 << Slot::RightBicep, RightForearm = 1 << Slot::RightForearm, RightHand = 1 << Slot::RightHand,
    LeftBicep = 1 << Slot::LeftBicep, LeftForearm = 1 << Slot::LeftForearm, LeftHand = 1 << Slot::LeftHand,
    RightLeg = RightThigh | RightFoot, LeftLeg = LeftThigh | LeftFoot, Thighs = RightThigh | LeftThigh, Feet = RightFoot | LeftFoot,
    RightArm = RightBicep | RightForearm | RightHand, LeftArm = LeftBicep | LeftForearm | LeftHand
};
constexpr Set operator|(Set a, Set b) { return static_cast<Set>(static_cast<int>(a) | static_cast<int>(b)); }

/// Calls f(limb) for each of them.
template <class F>
void Each(Set limbs, F f) {
    for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb)
        if ((limbs >> limb & 1) != 0) f(limb);
}
constexpr int First(Set limbs) {
    int limb = 0;
    while (limb < Slot::LeftHand && (limbs >> limb & 1) == 0) ++limb;
    return limb;
}
}  // namespace Limbs

/// How far a limb is shifted in depth to pass the bodies of a grapple, or all that they carry too.
constexpr int acrossBodies = 5000, behindBodies = 10000;
