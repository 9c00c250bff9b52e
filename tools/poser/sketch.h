#pragma once
#include <optional>
#include <string>
#include <vector>

#include "figure.h"

/// A pose as its author thinks of it: where each limb points ON THE SCREEN while the body faces right.
/// Trunk: 0 upright, 90 flat forward, -90 flat on the back. Arms and legs: 0 hanging, 90 straight ahead, 180 up, -90 behind.
struct Sketch {
    int frame = 0;
    std::string title;
    ListFrom1<std::optional<double>, 13> direction;  ///< empty: in line with the limb it hangs on
    ListFrom1<int, 13> drawing, rank;
    bool sideways = false;                            ///< seen from the front or from behind, knees and elbows bend either way
    double hipsX = 0, hipsY = 0;                      ///< px ahead of and below a standing man's
    std::optional<Pose> plain;                        ///< values taken over from the pose editor; nothing else counts then
    std::vector<std::vector<std::string>> holds;      ///< the wishes of the hands that hold the other body
    std::vector<std::string> remarks;                 ///< what looks wrong

    Sketch();
    void TakeOver(const Pose&);  ///< the values as they are; other poses can still be made from this one
    Pose ToPose() const;
    Figure Placed(const Footing& footing = {}) const { return PlaceBody(ToPose(), footing); }
    double Direction(int limb) const { return direction[limb].value_or(0); }
};
