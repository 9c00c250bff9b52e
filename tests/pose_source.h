#pragma once
#include "bodies/figure/pose_table.h"
#include "stage/store.h"

/// The real poses, for tests in which it counts where a limb is.
inline FrameTable LoadPoses() {
    FrameTable table;
    std::string reason;
    FramesLoaded(table, ReadData("Frames.txt").text, reason);
    return table;
}
