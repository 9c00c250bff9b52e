/*
 * Finds the directions of two joined bones from the triangle they form with the line to the
 * target, by the law of cosines. Angles are in degrees throughout.
 */
#include "bodies/figure/two_bones.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

/// The angle of a triangle between two sides.
double Corner(double one, double other, double opposite) {
    return std::acos(std::clamp((one * one + other * other - opposite * opposite) / (2 * one * other), -1.0, 1.0)) * 180 / std::numbers::pi;
}

}  // namespace

double Shortest(double degrees) {
    // 270 becomes -90, -190 becomes 170, and 180 itself comes out as -180.
    const double turned = std::fmod(degrees + 180, 360);
    return (turned < 0 ? turned + 360 : turned) - 180;
}

Reach ReachFor(Spot joint, Spot target, double upperLength, double lowerLength, Bend bend) {
    const double x = target.x - joint.x, y = target.y - joint.y, way = std::hypot(x, y);
    // The margin of 0.01 keeps the triangle open; without it, equal bones with the target right on
    // the joint would make Corner divide by zero.
    const double reached = std::clamp(way, std::abs(upperLength - lowerLength) + 0.01, upperLength + lowerLength - 0.01);
    const double straight = std::atan2(x, y) * 180 / std::numbers::pi, side = bend == Bend::Elbow ? 1 : -1;
    // Bones of 3 and 4 with a target 5 straight ahead: an elbow gives upper 90 - 53.1 = 36.9 and
    // lower 36.9 + 90 = 126.9.
    const double upper = straight - side * Corner(upperLength, reached, lowerLength);
    const double lower = upper + side * (180 - Corner(upperLength, lowerLength, reached));
    return {Shortest(upper), Shortest(lower), std::max(0.0, way - upperLength - lowerLength)};
}
