#pragma once
#include "bodies/limbs.h"

struct GameState;
class MoveBody;

/// What a leaping body shows, tick by tick, and how he gets up again. Stomps and dives are lists of these.

/// Holds until the next begins. Angles in degrees, heights in px.
struct LeapPose {
    int from = 0, pose = 0, tween = 0;                ///< tween 0 keeps the last one
    struct { int hips = 0, body = 0, head = 0; } bend{};
    int up = 0;
    Limbs::Set rolls = Limbs::Nothing;                ///< he turns over: these limbs are there at once, and he faces the other way
};
using LeapPoses = LeapPose[8];

/// After the landing: he falls, or is in another state.
struct LeapEnd {
    enum How { Becomes, FallsBack, FallsOnFront };
    int tick = 0;
    How how = Becomes;
    int state = 0, stateTick = 0, hurt = 0;           ///< of a fall: what a plain fall on the front is instead; hurt is the least time of pain
    int slides = 0;                                   ///< px on, the way he faces
    int flies = 0;                                    ///< ticks of his speed on
};
struct Aftermath {
    LeapPoses poses{};
    LeapEnd end{};
};

void ShowLeap(MoveBody&, const LeapPoses&, int tick);
void PlayAftermath(MoveBody&, const Aftermath&, int tick);
