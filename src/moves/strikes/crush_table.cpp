/*
 * Holds the attacks on a man who is down as rows of numbers, which CrushTick plays frame by frame.
 * A row runs from the wind-up through the leap, from tick 101 on, to the landing tick in down;
 * then hit or missed takes over, depending on whether he met somebody. How he comes down decides
 * the clock of that last part: AtOnce and AFrameLater jump to tick 1000, RollsOn counts on, and
 * AsSplash leaves the landing to the Splash row.
 */
#include "bodies/anim.h"
#include "moves/strikes/crush.h"

namespace {

using enum Limbs::Set;
using Limbs::operator|;

// He pushes himself off the man below, onto all fours and onto one knee.
constexpr Aftermath climbsOff{{{1000, 249, 3}, {1004, 79, 3}, {1008, 10, 3}}, {1011, LeapEnd::Becomes, Anim::Groggy}};
// Serves a missed Splash, and so also the three leaps that land as one: ShootingStarPress,
// FourFiftySplash and FrogSplash.
constexpr Aftermath flatOnFront{{{1000, 224, 3}}, {1004, LeapEnd::FallsOnFront, 0, 0, 0, 10}};
// Differs from flatOnFront only in the sign of the last number. Moonsault takes it, because he has
// turned round for the leap.
constexpr Aftermath flatBehindHim{{{1000, 224, 3}}, {1004, LeapEnd::FallsOnFront, 0, 0, 0, -10}};
// SwantonBomb names it for hit and missed alike, so a change here shows in both.
constexpr Aftermath sitsUp{{{1000, 55, 2}, {1003, 250, 2}, {1005, 251, 3}, {1011, 250, 2}}, {1014, LeapEnd::Becomes, Anim::OnBack}};
// The pose for the hips falls on the very tick at which he becomes PushUp. ForwardElbowDrop closes
// in the same way, three ticks later.
constexpr Aftermath rollsOver{{{1000, 58, 3}, {1004, 56, 0, {}, 0, Hips}}, {1004, LeapEnd::Becomes, Anim::PushUp}};

// Keep the rows ascending by id: CrushAnims walks them once a frame, so a change to a later row
// starts at once and one to an earlier row waits. Each row needs an ease, as the way left is
// divided by it: 90 px at ease 9 moves him 10. Lift is read at t - 101; LegDrop jumps from 101 to
// 102, so he starts with 25, has 60 from 103 to 105 and is down at 106, when his blow begins. With
// AFrameLater a miss ends at tick 110 itself, before the jump to 1000.
constexpr CrushRow crushes[] = {
    {.id = Crush::Stomp, .windUp = {76, 2, 0, 10}, .ease = 6, .poses = {{101, 77, 2}, {104, 1, 2}}, .swing = {101, 0.25},
     .blow = {101, 107, 10, 100, 0}, .sounds = {103, 1}, .down = {107}},
    {.id = Crush::LegDrop, .windUp = {76, 2, 0, 10}, .ease = 9, .poses = {{102, 76, 2}, {103, 126, 2}, {106, 125, 2}}, .lift = {0, 25, 60, 60, 60},
     .swing = {102, 0.25}, .blow = {106, 108, 20, 300, 2}, .sounds = {106, 0, 0, 1, true}, .behind = LeftLeg | LeftArm, .down = {109, Down::AtOnce},
     .hit = {{{1000, 127, 2}, {1002, 10, 3}, {1006, 1, 3}}, {1010, LeapEnd::Becomes, Anim::Stance}}, .missed = {{}, {1000, LeapEnd::Becomes, Anim::FlatOnBack, 0, 4}}},
    {.id = Crush::DoubleAxeHandle, .windUp = {247, 3, 3, 10}, .ease = 9, .poses = {{101, 246, 2}, {105, 245, 3}}, .swing = {101, 0.5},
     .blow = {103, 105, 20, 200, 1}, .sounds = {104, 1, 0.5}, .down = {109}},
    {.id = Crush::Moonsault, .windUp = {121, 2, 0, 50}, .ease = 15, .poses = {{101, 248, 2, {-10, -25, -35}}, {104, 227, 3}, {107, 223, 2, {30}}},
     .lift = {50, 50, 50, 50}, .swing = {101, 0.5}, .turns = true, .blow = {107, 109, 0, 300, 2}, .sounds = {107, 0, 0, 1, true}, .front = RightArm,
     .behind = LeftArm, .down = {110, Down::AtOnce}, .hit = climbsOff, .missed = flatBehindHim},
    {.id = Crush::SwantonBomb, .windUp = {121, 2, 0, 100}, .ease = 15,
     .poses = {{101, 248, 2, {10, 30, 30}}, {103, 226, 2}, {105, 227, 2}, {108, 257, 2}}, .lift = {50, 50, 50, 50, 40, 40, 40}, .swing = {101, 0.5},
     .blow = {108, 111, 0, 300, 2}, .sounds = {108, 0, 0, 1, true}, .down = {111, Down::AtOnce}, .hit = sitsUp, .missed = sitsUp},
    {.id = Crush::Splash, .windUp = {121, 2, 0, 50}, .ease = 15, .poses = {{101, 248, 2, {10, 20, 30}}, {103, 258, 3}, {107, 223, 2}},
     .lift = {50, 50, 50, 50}, .swing = {101, 0.5}, .blow = {107, 109, 0, 300, 2}, .sounds = {107, 0, 0, 1, true}, .front = RightArm, .behind = LeftArm,
     .down = {110, Down::AtOnce}, .hit = climbsOff, .missed = flatOnFront},
    {.id = Crush::Kick, .windUp = {315, 3, 0, 10}, .ease = 6, .poses = {{101, 316, 2}, {104, 1, 2}}, .swing = {101, 0.25},
     .blow = {101, 103, -10, 100, 0}, .sounds = {103, 1}, .down = {106}},
    {.id = Crush::ForwardElbowDrop, .windUp = {121, 2, 0, 50}, .ease = 16, .poses = {{101, 497, 2}, {104, 498, 2}, {107, 499, 2}},
     .lift = {20, 40, 60, 60, 40, 20}, .swing = {101, 0.5}, .blow = {106, 110, 25, 300, 2}, .sounds = {107, 0, 0, 1, true},
     .down = {110, Down::AFrameLater},
     .hit = {{{1000, 496, 2, {}, 0, Hips | RightBicep | RightForearm | LeftBicep | LeftForearm}, {1003, 58, 3}, {1007, 56, 0, {}, 0, Hips}},
             {1007, LeapEnd::Becomes, Anim::PushUp}},
     .missed = {{}, {110, LeapEnd::FallsOnFront, 0, 0, 0, 25}}},
    {.id = Crush::ElbowDrop, .windUp = {121, 2, 0, 75}, .ease = 15, .poses = {{101, 500, 2}, {104, 501, 2}, {107, 502, 2}}, .lift = {20, 40, 60, 60, 40, 20},
     .swing = {101, 0.5}, .blow = {106, 110, -25, 300, 2}, .sounds = {107, 0, 0, 1, true}, .front = RightArm, .down = {110, Down::AFrameLater},
     .hit = rollsOver, .missed = {{}, {110, LeapEnd::FallsBack, 0, 0, 0, 25}}},
    {.id = Crush::ReverseElbowDrop, .windUp = {121, 2, 0, 50}, .ease = 15, .poses = {{101, 505, 2}, {104, 504, 2}, {107, 506, 2}},
     .lift = {20, 40, 60, 60, 40, 20}, .swing = {101, 0.5}, .turns = true, .blow = {106, 110, -25, 300, 2}, .sounds = {107, 0, 0, 1, true},
     .front = RightArm, .down = {110, Down::AFrameLater}, .hit = rollsOver, .missed = {{}, {110, LeapEnd::FallsBack, 0, 0, 0, -25}}},
    {.id = Crush::KneeDrop, .windUp = {121, 2, 0, 50}, .ease = 13, .poses = {{101, 76, 2}, {104, 503, 3}}, .lift = {27, 54, 54, 50, 25}, .swing = {101, 0.5},
     .blow = {105, 108, 0, 300, 2}, .sounds = {106, 0, 0, 1, true}, .down = {108, Down::RollsOn},
     .hit = {{{109, 79, 3}}, {113, LeapEnd::Becomes, Anim::Rise}}, .missed = {{}, {108, LeapEnd::FallsOnFront, Anim::CollapseForward, 5, 0, 25}}},
    {.id = Crush::ShootingStarPress, .windUp = {121, 2, 0, 50}, .ease = 15, .poses = {{101, 248, 2, {-10, -20, -30}}, {103, 227, 3}, {107, 223, 2}},
     .lift = {50, 50, 75, 75}, .swing = {101, 0.5}, .blow = {106, 109, 0, 400, 2}, .sounds = {107, 0, 0, 1}, .front = RightArm, .behind = LeftArm,
     .down = {109, Down::AsSplash}},
    {.id = Crush::FourFiftySplash, .windUp = {121, 2, 0, 50}, .ease = 20,
     .poses = {{101, 248, 2, {10, 20, 30}, 50}, {103, 509, 2, {}, 80}, {105, 510, 2, {}, 55}, {107, 511, 2, {}, 30}, {109, 508, 2, {}, 5}, {111, 509, 2, {}, -20}, {113, 223, 2}},
     .swing = {101, 0.5}, .blow = {111, 115, 0, 400, 2}, .sounds = {113, 0, 0, 1}, .front = RightArm, .behind = LeftArm, .down = {115, Down::AsSplash}},
    {.id = Crush::FrogSplash, .windUp = {121, 2, 0, 50}, .ease = 17, .poses = {{101, 248, 2, {10, 20, 30}}, {103, 512, 3}, {108, 223, 2}},
     .lift = {50, 50, 70, 70}, .swing = {101, 0.5}, .blow = {107, 110, 0, 300, 2}, .sounds = {108, 0, 0, 1}, .front = RightArm, .behind = LeftArm,
     .down = {110, Down::AsSplash}},
};

}  // namespace

// The table lives as long as the program, so the span may be kept; its length follows the rows by
// itself.
std::span<const CrushRow> Crushes() { return crushes; }
