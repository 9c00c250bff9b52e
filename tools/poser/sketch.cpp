/*
 * Turns joint angles into directions on the screen and back. TakeOver adds the angles up from
 * parent to child, and ToPose takes the parent's turn off again. Both go through limbs 1 to 13 in
 * order and read turn[parent], so a parent needs a lower number than its children.
 */
#include "sketch.h"

#include <cmath>

#include "bodies/figure/skeleton_table.h"

namespace {

double Tenth(double value) { return std::round(value * 10) / 10; }

bool IsTrunk(int limb) { return limb <= 3; }

}  // namespace

Sketch::Sketch() {
    for (int limb = 1; limb <= 13; ++limb) {
        const LimbPose neutral = NeutralLimb(limb);
        drawing[limb] = neutral.F;
        rank[limb] = static_cast<int>(neutral.Z);
        if (limb != 10 && limb != 13) direction[limb] = 0;
    }
}

void Sketch::TakeOver(const Pose& pose) {
    plain = pose;
    ListFrom1<double, 13> turn;
    for (int limb = 1; limb <= 13; ++limb) {
        turn[limb] = turn[limbTable[limb].limbParent] + pose[limb].A * pose[limb].D;
        // Arms and legs count the other way round: a turn of -90 is direction 90.
        direction[limb] = Shortest(turn[limb]) * (IsTrunk(limb) ? 1 : -1);
        drawing[limb] = pose[limb].F;
        rank[limb] = static_cast<int>(pose[limb].Z);
    }
    hipsX = pose[1].X;
    hipsY = pose[1].Y;
}

Pose Sketch::ToPose() const {
    if (plain) return *plain;
    Pose pose;
    ListFrom1<double, 13> turn;
    for (int limb = 1; limb <= 13; ++limb) {
        const int parent = limbTable[limb].limbParent;
        const double own = direction[limb] ? *direction[limb] * (IsTrunk(limb) ? 1 : -1) : turn[parent];
        turn[limb] = own;
        pose[limb] = NeutralLimb(limb);
        // With a parent's turn of 20, an own turn of 50 and D of -1, A becomes -30.
        pose[limb].A = Tenth(Shortest(own - turn[parent]) * pose[limb].D);
        pose[limb].F = drawing[limb];
        pose[limb].Z = rank[limb];
    }
    pose[1].X = Tenth(hipsX);
    pose[1].Y = Tenth(hipsY);
    return pose;
}
