#pragma once
#include "bodies/figure/frame_table.h"

/// How the limbs of a body hang together. Every parent has a lower number than its children.
constexpr int limbs = 13;  ///< their numbers are the first ones of Slot

/// Where a limb's origin lies on its parent: along the parent's axis toward its top, turned forward by the angle.
struct Bind { double limbBindAngle, limbBindDistance; };

struct LimbRow {
    const char* limbName;
    int limbParent;   ///< 0 for the hips
    int limbZ;        ///< usual rank in depth
    int limbBreathe;  ///< whether a breath lengthens (1) or shortens (-1) the way to the parent
    Bind binds[3];    ///< by the parent's drawing; only hips and body have three
};

extern const ListFrom1<LimbRow, limbs> limbTable;

Bind BindOn(int limb, int parentDrawing);
LimbPose NeutralLimb(int limb);  ///< how the limb stands in a pose that nobody has made yet
