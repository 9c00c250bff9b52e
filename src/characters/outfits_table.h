#pragma once
#include <span>

#include "stage/picture.h"

/// Pictures of limbs that go together.
namespace outfits {

enum class For { Everybody, Men, Women };

/// Pictures first..last. Where several limbs offer a choice, the same motif is taken for all.
struct Choice { int first, last; };
struct Outfit {
    For wearer;
    Choice hips, body, thigh, shin;
    int bicep = 0, forearm = 0, hand = 1;  ///< 0 is the bare arm
    int hat = 0;
    bool pads = false;  ///< elbows and knees may be padded
};
/// What is worn in the ring, in the street and by referees.
std::span<const Outfit> OutfitsFor(int costume);

/// Two colours that suit each other: of the cloth and of what is sewn on it.
struct Dyes { Colour cloth, trim; };
std::span<const Dyes> DyesFor(int costume);

}  // namespace outfits
