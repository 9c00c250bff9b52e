/*
 * Rounds a stretched uniform real: over 0..4, either end comes up one time in eight.
 */
#include "core/random.h"

#include <cmath>

int Random::Rnd(int min, int max) { return min + static_cast<int>(std::floor(Real() * (max - min) + 0.5)); }

int Random::Rounded(double top) { return static_cast<int>(std::floor(Real() * top + 0.5)); }
