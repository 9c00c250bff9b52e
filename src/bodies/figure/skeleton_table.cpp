/*
 * Holds how the limbs hang together and how a limb stands by default. The empty first entry fills
 * index 0, so a limb's number is also its row and a parent of 1 means the hips.
 */
#include "bodies/figure/skeleton_table.h"

#include <algorithm>

const ListFrom1<LimbRow, limbs> limbTable{{
    {},
    {"Hips", 0, 10, 1, {}},
    {"Body", 1, 4, -1, {{0, 2}, {0, 2}, {0, 2}}},
    {"Head", 2, 5, -1, {{1, 49}, {1, 49}, {2, 48}}},
    {"Right Thigh", 1, 9, 1, {{35, -9}, {4, -8}, {-37, -13}}},
    {"Right Foot", 4, 8, 0, {{0, -27}, {0, -27}, {0, -27}}},
    {"Left Thigh", 1, 7, 1, {{-30, -9}, {-8, -8}, {22, -12}}},
    {"Left Foot", 6, 6, 0, {{0, -27}, {0, -27}, {0, -27}}},
    {"Right Bicep", 2, 12, -1, {{-25, 40}, {-1, 38}, {25, 40}}},
    {"Right Forearm", 8, 11, 1, {{0, -23}, {0, -23}, {0, -23}}},
    {"Right Hand", 9, 13, 1, {{0, -22}, {0, -22}, {0, -22}}},
    {"Left Bicep", 2, 2, -1, {{22, 38}, {-1, 37}, {-18, 37}}},
    {"Left Forearm", 11, 1, 1, {{0, -23}, {0, -23}, {0, -23}}},
    {"Left Hand", 12, 3, 1, {{0, -22}, {0, -22}, {0, -22}}},
}};

// Drawings outside 1 to 3 are clamped: limb 4 gets {-37, -13} for drawing 3 and also for 7, and
// {35, -9} for 0. A limb that hangs on neither hips nor body takes its first entry.
Bind BindOn(int limb, int parentDrawing) {
    const LimbRow& row = limbTable[limb];
    const bool parentTurns = row.limbParent == 1 || row.limbParent == 2;
    return row.binds[parentTurns ? std::clamp(parentDrawing, 1, 3) - 1 : 0];
}

LimbPose NeutralLimb(int limb) {
    // The left leg and the left arm, so limb 12 gets 95 in S where limb 9 gets 100.
    const bool farSide = limb == 6 || limb == 7 || limb >= 11;
    LimbPose pose;
    pose.Z = limbTable[limb].limbZ;
    pose.S = farSide ? 95 : 100;
    pose.D = limb == 11 ? -1 : 1;
    pose.F = limb == 3 || limb == 11 ? 2 : limb == 10 ? 8 : limb == 13 ? 10 : 1;
    return pose;
}
