#pragma once
#include <vector>

#include "recipe.h"

/// What a recipe makes: a finished sound, and whether it goes round without an end.
struct Forged {
    Stereo sound;
    bool loops = false;
};
/// Another seed gives another take of the same sound.
Forged Forge(const std::vector<Line>& recipe, std::uint64_t seed);
