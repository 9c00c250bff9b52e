#pragma once
#include <vector>

#include "core/table.h"

/// Where one limb lies in a pose, seen from the limb it hangs on.
struct LimbPose {
    double X = 0, Y = 0;  ///< px ahead and down
    double Z = 1;         ///< rank 1..13 among the limbs of the body, higher is nearer
    double A = 0;         ///< degrees, positive is forward
    double S = 100;       ///< size in percent
    int D = 1;            ///< -1 mirrors the limb
    int F = 1;            ///< which drawing of the limb shows
};
using Pose = ListFrom1<LimbPose, 13>;

/// The poses by number. A number outside the table shows the neutral pose.
struct FrameTable {
    std::vector<Pose> frames;
    int no_frames = 1200;
    int loadedFrames = 0;
    int frameClipboard = 0;
};
