#pragma once
#include <string_view>
#include <vector>

#include "bodies/figure/frame_table.h"
#include "bodies/figure/two_bones.h"

/// A posed body on the screen, as the game places it: limb by limb, down the skeleton.

struct PlacedLimb { double x = 0, y = 0, turn = 0, size = 100; };
using Figure = ListFrom1<PlacedLimb, 13>;

/// How a state or a move sets a body down: its place, and what it adds to the pose.
struct Footing {
    double x = 0, up = 0;
    int facing = 1;
    ListFrom1<double, 13> addedAngle;
};

/// A point of a limb: px ahead of its axis and px down it.
struct BodyPoint { int limb = 0; double ahead = 0, down = 0; };

Figure PlaceBody(const Pose&, const Footing& = {});
Spot Locate(const Figure&, const BodyPoint&, int facing = 1);

const std::vector<BodyPoint>& Outline();                 ///< trunk, head and legs: what must not sink into the floor
const BodyPoint* PointNamed(std::string_view name);      ///< "nape", "Rknee"; null when there is none
std::vector<int> LimbsNamed(std::string_view name);      ///< "La" is the whole left arm; empty when there is none
