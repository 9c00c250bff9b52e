/*
 * Works out where the limbs of a pose lie and where points on them end up. PlaceBody goes down the
 * skeleton from the hips and gives every limb a position, turn and size; Locate then carries a
 * point from a limb's own measure onto the screen. The tables below give names to such points and
 * to groups of limbs. Angles are in degrees and y grows downwards, so heights are negative.
 */
#include "figure.h"

#include <cmath>
#include <map>
#include <numbers>
#include <string>

#include "bodies/figure/skeleton_table.h"

namespace {

constexpr double standingHips = 85;

double Cos(double degrees) { return std::cos(degrees * std::numbers::pi / 180); }
double Sin(double degrees) { return std::sin(degrees * std::numbers::pi / 180); }

// Reads the finished parent, so that must be placed first.
PlacedLimb OnParent(const Pose& pose, int limb, const Figure& figure, int facing) {
    const int parent = limbTable[limb].limbParent;
    const PlacedLimb& holder = figure[parent];
    const Bind bind = BindOn(limb, pose[parent].F);
    // The 90 degrees make an angle of 0 point straight up: with a bind distance of 40 and an
    // unturned parent, the limb starts 40 px above it. Facing and the parent's D mirror the angle.
    const double angle = bind.limbBindAngle * facing * pose[parent].D + holder.turn - 90;
    const double distance = bind.limbBindDistance * holder.size / 100;
    // The turn is inherited, the size is not; the parent's size only stretches the distance, so at
    // size 50 those 40 px become 20.
    return {holder.x + Cos(angle) * distance, holder.y + Sin(angle) * distance, holder.turn, 100};
}

}  // namespace

Figure PlaceBody(const Pose& pose, const Footing& footing) {
    Figure figure;
    // Goes by rising number, which works only while each parent has a lower number than its limbs.
    // Shifts and turns of a parent are already in its entry and so reach all that hangs on it:
    // hips turned by 20 and a body by 10 more give the body 30.
    for (int limb = 1; limb <= 13; ++limb) {
        PlacedLimb& placed = figure[limb];
        placed = limb == 1 ? PlacedLimb{footing.x, -standingHips - footing.up, 0, 100} : OnParent(pose, limb, figure, footing.facing);
        placed.x += pose[limb].X * footing.facing;
        placed.y += pose[limb].Y;
        placed.turn += (pose[limb].A + footing.addedAngle[limb]) * footing.facing * pose[limb].D;
        placed.size = pose[limb].S;
    }
    return figure;
}

// Facing has to be the one the body was placed with, as it says which side is ahead. Both measures
// grow with the limb's size before they are turned. A point 20 down a limb that is turned by 90
// lies 20 px to the left of its start.
Spot Locate(const Figure& figure, const BodyPoint& point, int facing) {
    const PlacedLimb& limb = figure[point.limb];
    const double ahead = point.ahead * facing * limb.size / 100, down = point.down * limb.size / 100;
    return {limb.x + ahead * Cos(limb.turn) - down * Sin(limb.turn), limb.y + ahead * Sin(limb.turn) + down * Cos(limb.turn)};
}

const std::vector<BodyPoint>& Outline() {
    // No point lies on limbs 8 to 13, so an arm below the floor isn't noticed through this list.
    static const std::vector<BodyPoint> outline{
        {5, -6, 49}, {5, 14, 49}, {5, -7, 12}, {5, 7, 10}, {5, 0, -6}, {7, -6, 49}, {7, 14, 49}, {7, -7, 12}, {7, 7, 10}, {7, 0, -6},
        {1, -13, 8}, {1, 12, 8}, {1, -13, -4}, {1, 12, -4}, {2, -14, -30}, {2, -13, -38}, {2, 15, -32}, {2, 11, -12}, {2, -11, -10},
        {3, -10, -14}, {3, 2, -28}, {3, 13, -12}, {3, -6, -24}, {3, 10, -22}, {3, 8, 5}};
    return outline;
}

// The pointer leads into a table that lives as long as the program, so callers may keep it. Names
// are matched exactly, capitals included.
const BodyPoint* PointNamed(std::string_view name) {
    static const std::map<std::string, BodyPoint, std::less<>> points{
        {"head", {3, 0, -12}}, {"face", {3, 11, -8}}, {"mouth", {3, 14, -1}}, {"ear", {3, -6, -7}}, {"crown", {3, 2, -27}}, {"brow", {3, 11, -17}}, {"chin", {3, 10, 5}},
        {"neck", {2, 2, -46}}, {"nape", {2, -7, -45}}, {"chest", {2, 14, -30}}, {"belly", {2, 12, -12}}, {"back", {2, -13, -28}}, {"loin", {2, -11, -6}}, {"ribs", {2, 10, -18}},
        {"waist", {2, 10, -2}}, {"belt", {1, -12, -6}}, {"crotch", {1, 4, 12}}, {"seat", {1, -12, 8}}, {"Rhip", {1, -8, -6}}, {"Lhip", {1, 12, -6}},
        {"Rknee", {5, 0, 0}}, {"Lknee", {7, 0, 0}}, {"Rkneecap", {5, 7, -3}}, {"Lkneecap", {7, 7, -3}}, {"Rthigh", {4, 0, 15}}, {"Lthigh", {6, 0, 15}},
        {"Rthighfront", {4, 8, 16}}, {"Lthighfront", {6, 8, 16}}, {"Rshin", {5, 0, 20}}, {"Lshin", {7, 0, 20}},
        {"Rankle", {5, 0, 38}}, {"Lankle", {7, 0, 38}}, {"Rshoulder", {8, 0, 0}}, {"Lshoulder", {11, 0, 0}}, {"Rarm", {8, 0, 12}}, {"Larm", {11, 0, 12}},
        {"Relbow", {9, 0, 0}}, {"Lelbow", {12, 0, 0}}, {"Rforearm", {9, 0, 11}}, {"Lforearm", {12, 0, 11}}, {"Rwrist", {10, 0, 0}}, {"Lwrist", {13, 0, 0}},
        {"Rhand", {10, 0, 6}}, {"Lhand", {13, 0, 6}}};
    // The transparent comparison of std::less<> lets a string_view be looked up without making a
    // string of it.
    const auto found = points.find(name);
    return found == points.end() ? nullptr : &found->second;
}

// The order within a list matters to whoever draws it: "Ra" gives 9, 8, 10. "head" is the whole
// limb 3 here, while PointNamed takes it as one spot on that limb.
std::vector<int> LimbsNamed(std::string_view name) {
    // back to front within a part
    static const std::map<std::string, std::vector<int>, std::less<>> parts{
        {"hips", {1}}, {"body", {2}}, {"head", {3}}, {"Ra", {9, 8, 10}}, {"La", {12, 11, 13}}, {"Rl", {5, 4}}, {"Ll", {7, 6}}, {"Rth", {4}}, {"Lth", {6}}, {"Rft", {5}}, {"Lft", {7}},
        {"Rb", {8}}, {"Lb", {11}}, {"Rf", {9}}, {"Lf", {12}}, {"Rh", {10}}, {"Lh", {13}}};
    const auto found = parts.find(name);
    return found == parts.end() ? std::vector<int>{} : found->second;
}
