/*
 * Describes each strike, from a jab to a swung chair, as one row of numbers that a StrikeTick is
 * given to play. A row with a wind-up holds its first pose below tick 100 and has its poses and
 * blow timed from 101 on; one with startsAt has no wind-up and counts from that tick, as SuperKick
 * does from 1 to 17. What the columns cannot express goes into the function named by own. Columns
 * left out keep the defaults of StrikeRow, so a row shows only what is special about it. The rows
 * are handed out as a pair of pointers, and their order is checked when the program is built.
 */
#include "moves/move.h"
#include "moves/strikes/strike.h"
#include "moves/strikes/strike_touches.h"

using namespace Limbs;

namespace {

// An animation and not a tick, though it looks like one beside the 100 at which strikes are let
// go. SupermanPunch puts it in the state column of its end, where other rows name an Anim or leave
// Stance. The pose there is 0, so he goes into it still in pose 1136, which began at tick 115 and
// was also his wind-up.
constexpr int rising = 97;  // from the knee
// Short names for heights that the rows share. Those with a Slot follow that limb of the striker,
// so the blow moves with the pose of the moment. A row that needs px besides the limb spells the
// height out itself, as Dropkick does with the right foot and 5. The chin is reckoned from the
// feet in body heights: 1.2 on a body of 100 px is 120 px, and it grows with the man, whereas the
// 125 px of HighKick stay the same for everybody. SuperKick and BigBoot use it, neither of which
// has a lift; SpinningHeelKick, which has one, measures from the floor.
constexpr BlowHeight rightHand{BlowHeight::Limb, Slot::RightHand}, leftHand{BlowHeight::Limb, Slot::LeftHand}, rightForearm{BlowHeight::Limb, Slot::RightForearm},
    head{BlowHeight::Limb, Slot::Head}, leftFoot{BlowHeight::Limb, Slot::LeftFoot}, rightFoot{BlowHeight::Limb, Slot::RightFoot},
    rightBicep{BlowHeight::Limb, Slot::RightBicep}, rightThigh{BlowHeight::Limb, Slot::RightThigh}, chin{BlowHeight::Feet, 0, 0, 1.2};

/// wind-up {pose, tween, soonest, travel} · poses {tick, pose, tween} · end {tick, pose, state} · blow {first, last, range, height, pain, weapon, way, farther}
/// step {tick, loud, random} · lift {from tick, px...} · lands {tick, way, slides} · snaps {first, last, limbs, pose}
constexpr StrikeRow strikes[] = {
    // ---- From where he stands ----
    {.id = Attack::Punch, .windUp = {24, 3, 0, 20}, .ease = 7, .poses = {{101, 25, 2}, {103, 26, 2}, {106, 27, 2}}, .end = {108, 1},
     .blow = {103, 105, 80, rightHand, 100, 1}, .step = {105, 0, 0.25}, .kneel = Kneel::Stays, .lean = {Slot::Body, true}, .nearArm = {103, 105},
     .snaps = {{106, 106, RightBicep | RightForearm, 27}}},
    {.id = Attack::Kick, .windUp = {118, 3, 0, 10}, .ease = 8, .poses = {{101, 120}, {104, 119}, {107, 118, 4}, {109, 1, 2}}, .end = {110},
     .blow = {104, 106, 90, leftFoot, 150}, .step = {110, 0, 0.25}, .farSideBehind = true},
    {.id = Attack::HeavyPunch, .windUp = {309, 3, 0, 20}, .ease = 8, .poses = {{101, 310, 2}, {103, 311, 2}, {106, 27, 2}}, .end = {108, 1},
     .blow = {103, 105, 80, rightHand, 150, 1}, .step = {103, 0, 0.25}, .kneel = Kneel::Stays, .lean = {Slot::Body}, .nearArm = {103, 105},
     .snaps = {{101, 101, RightForearm | LeftForearm, 310}, {103, 103, RightBicep | RightForearm, 311}, {106, 106, RightBicep | RightForearm, 27}}},
    {.id = Attack::Slap, .windUp = {302, 3, 1, 20}, .ease = 8, .poses = {{101, 303, 2}, {103, 304, 2}, {106, 27, 2}}, .end = {108, 1},
     .blow = {103, 105, 80, rightHand, 100, 1}, .step = {103, 0, 0.25}, .kneel = Kneel::Stays, .lean = {Slot::Body}, .nearArm = {103, 105},
     .snaps = {{103, 103, RightBicep | RightForearm, 304}, {106, 106, RightBicep | RightForearm, 27}}},
    {.id = Attack::LeftJab, .windUp = {313, 3, 0, 10}, .ease = 6, .poses = {{101, 314, 2}, {104, 2, 2}}, .end = {106, 1},
     .blow = {101, 103, 90, leftHand, 100}, .step = {103, 0, 0.25}, .kneel = Kneel::Stays, .lean = {Slot::Body}},
    {.id = Attack::RightJab, .windUp = {312, 3, 0, 20}, .ease = 7, .poses = {{101, 26, 2}, {105, 2, 2}}, .end = {107, 1},
     .blow = {101, 104, 80, rightHand, 100, 1}, .step = {103, 0, 0.25}, .kneel = Kneel::Stays, .lean = {Slot::Body}},
    {.id = Attack::Chop, .windUp = {317, 3, 1, 20}, .ease = 10, .poses = {{101, 318, 2}, {102, 319, 2}, {105, 320, 2}, {108, 1, 2}}, .end = {110, 1},
     .blow = {102, 104, 80, head, 100}, .step = {103, 0, 0.25}, .kneel = Kneel::Stays, .lean = {Slot::Body},
     .snaps = {{101, 101, LeftBicep | LeftForearm, 318}, {108, 108, LeftBicep | LeftForearm, 1}}},
    {.id = Attack::HighKick, .windUp = {322, 3, 1, 20}, .ease = 9, .poses = {{101, 321, 2}, {104, 322, 2}, {107, 2, 2}}, .end = {109},
     .blow = {101, 103, 80, {BlowHeight::Feet, 0, 125}, 150}, .step = {107, 0, 0.25}, .lean = {Slot::LeftThigh}},
    {.id = Attack::SideKick, .windUp = {322, 3, 1, 20}, .ease = 7, .poses = {{101, 323, 2}, {104, 322, 2}, {106, 2, 2}}, .end = {107},
     .blow = {101, 103, 80, leftFoot, 100}, .step = {106, 0, 0.25}, .farSideBehind = true, .snaps = {{101, 103, LeftFoot, 323}}},
    {.id = Attack::LowPunch, .windUp = {654, 3, 1, 10}, .ease = 8, .poses = {{101, 655, 2}, {103, 656, 2}, {106, 27, 2}}, .end = {108, 1},
     .blow = {103, 105, 90, rightHand, 150, 1}, .step = {103, 0, 0.25}, .kneel = Kneel::Returns, .lean = {Slot::RightBicep, true, true}, .nearArm = {103, 105},
     .snaps = {{106, 106, RightBicep | RightForearm, 27}}},
    {.id = Attack::LeftHook, .windUp = {664, 3, 0, 15}, .ease = 7, .poses = {{101, 665, 2}, {104, 666, 2}}, .end = {107, 1},
     .blow = {101, 103, 90, leftHand, 100}, .step = {103, 0, 0.25}, .kneel = Kneel::Stays, .lean = {Slot::Body}},
    {.id = Attack::RearKick, .windUp = {727, 3, 1, 20}, .ease = 7, .poses = {{101, 730, 2}, {104, 727, 2}, {107, 728, 2}}, .end = {109, 1},
     .blow = {101, 103, 80, rightFoot, 150}, .step = {107, 0, 0.25}},
    {.id = Attack::RightUppercut, .windUp = {935, 2, 0, 20}, .ease = 8, .poses = {{101, 936, 3}, {106, 27, 2}}, .end = {107},
     .blow = {102, 105, 75, rightHand, 150, 1}, .step = {102, 0, 0.25}, .kneel = Kneel::WhileCocked,
     .snaps = {{106, 106, RightBicep | RightForearm, 27}}, .own = DoRightUppercut},
    {.id = Attack::LeftUppercut, .windUp = {933, 2, 0, 20}, .ease = 7, .poses = {{101, 934, 2}, {106, 2, 2}}, .end = {107},
     .blow = {102, 105, 80, leftHand, 150}, .step = {102, 0, 0.25}, .kneel = Kneel::WhileCocked},
    {.id = Attack::LeftHammer, .windUp = {938, 2, 0, 10}, .ease = 6, .poses = {{101, 937, 3}, {105, 133, 2}}, .end = {106},
     .blow = {101, 104, 80, leftHand, 150}, .step = {102, 0, 0.25}, .kneel = Kneel::Stays, .lean = {Slot::Body}},
    {.id = Attack::RightHammer, .windUp = {973, 2, 0, 20}, .ease = 6, .poses = {{101, 974, 2}, {105, 245, 2}}, .end = {106},
     .blow = {102, 104, 80, rightHand, 150, 1}, .step = {104, 0, 0.5}, .kneel = Kneel::Stays, .lean = {Slot::Body}},
    {.id = Attack::RightPalm, .windUp = {303, 2, 0, 10}, .ease = 4, .poses = {{101, 305, 2}, {104, 962, 3}}, .end = {104, 962},
     .blow = {101, 103, 80, rightHand, 75, 1}, .step = {103, 0, 0.25}, .kneel = Kneel::Stays, .lean = {Slot::Body}, .nearArm = {101, 103}},
    {.id = Attack::LeftPalm, .windUp = {971, 2, 0, 10}, .ease = 4, .poses = {{101, 972, 2}, {104, 962, 3}}, .end = {104, 962},
     .blow = {101, 103, 80, leftHand, 75}, .step = {103, 0, 0.25}, .kneel = Kneel::Stays, .lean = {Slot::Body}},
    {.id = Attack::RearElbow, .windUp = {980, 2, 1, 15}, .ease = 7, .poses = {{101, 981, 2}, {105, 10, 3}}, .end = {107, 0, Anim::Groggy},
     .blow = {102, 104, 70, rightBicep, 100, 0, Backward}, .step = {105, 0, 0.25}},
    {.id = Attack::MuleKick, .windUp = {982, 2, 2, 10}, .ease = 7, .poses = {{101, 983, 2}, {105, 78, 3}}, .end = {108, 79, Anim::AllFours},
     .blow = {102, 104, 85, rightThigh, 150, 0, Backward}, .step = {105, 0, 0.5}, .own = DoMuleKick},

    // ---- With his whole weight ----
    {.id = Attack::Dropkick, .windUp = {121, 2, 0, 20}, .ease = 11,
     .poses = {{101, 122, 2}, {103, 123, 2}, {105, 124, 2}, {109, 123, 2}, {1000, 79, 3}, {1004, 10, 2}, {1007, 1, 2}}, .end = {1010},
     .blow = {105, 110, 100, {BlowHeight::Limb, Slot::RightFoot, 5}, 300, 0, Backward}, .swing = 0.5,
     .lift = {101, {30, 30, 60, 60, 30, 30, 30, 30, -40, -40, -40}}, .own = DoDropkick},
    {.id = Attack::DoubleAxeHandle, .windUp = {242, 2, 2, 20}, .ease = 9, .poses = {{101, 243, 3}, {105, 245, 3}}, .end = {109},
     .blow = {102, 105, 80, rightHand, 300, 1}, .swing = 0.5, .step = {105, 1}, .lean = {Slot::Body}},
    {.id = Attack::BrogueKick, .startsAt = 98, .ease = 12, .poses = {{98, 324, 2}, {101, 325, 2}, {104, 326, 2}, {107, 327, 2}, {110, 1, 2}}, .end = {112},
     .blow = {103, 107, 80, leftFoot, 400}, .swing = 0.5, .step = {105, 1}, .lift = {99, {15, 30, 45, 45, 30, 15}}, .farSideBehind = true, .own = DoBrogueKick},
    {.id = Attack::SpinningPunch, .windUp = {24, 3, 0, 50}, .ease = 13,
     .poses = {{101, 27, 1}, {102, 545, 1}, {103, 546, 1}, {104, 24, 1}, {105, 25, 1}, {106, 26, 2}, {110, 27, 2}}, .end = {113, 1},
     .blow = {106, 109, 80, rightHand, 300, 1}, .step = {103, 0, 0.25}, .lean = {Slot::Body, true, true, 106, 109}, .nearArm = {106, 109},
     .snaps = {{110, 110, RightBicep | RightForearm, 27}}, .own = DoSpinningPunch},
    {.id = Attack::Clothesline, .windUp = {547, 3, 3, 50}, .ease = 10, .poses = {{101, 548, 3}, {105, 549, 2}, {108, 27, 2}}, .end = {110, 1},
     .blow = {102, 107, 60, rightHand, 300, 1}, .swing = 0.5, .step = {105, 0, 0.5}, .nearArm = {101, 107}, .snaps = {{101, 101, RightBicep | RightForearm, 547}}},
    {.id = Attack::FlyingClothesline, .windUp = {121, 2, 0, 75}, .ease = 16, .poses = {{101, 550, 2}, {103, 551, 2}, {105, 552, 2}, {108, 553, 2}, {111, 79, 3}},
     .end = {114, 0, Anim::AllFours}, .blow = {104, 109, 70, rightForearm, 400, 1}, .swing = 0.5, .lift = {102, {17, 34, 51, 51, 34, 17}}, .lands = {110, -1},
     .nearArm = {105, 110}, .own = DoFlyingClothesline},
    {.id = Attack::ShoulderBlock, .windUp = {121, 2, 0, 75}, .ease = 16, .poses = {{101, 667, 2}, {103, 668, 2}, {105, 669, 2}, {108, 670, 2}, {111, 79, 3}},
     .end = {114, 0, Anim::AllFours}, .blow = {103, 109, 60, rightForearm, 400, 1}, .swing = 0.5, .lift = {102, {17, 34, 51, 51, 34, 17}}, .lands = {110, -1}},
    {.id = Attack::SpinningHeelKick, .windUp = {121, 2, 0, 75}, .ease = 19,
     .poses = {{101, 671, 2}, {103, 672, 2}, {106, 673, 2}, {109, 676, 3}, {112, 675, 2}, {115, 10, 3}}, .end = {117, 0, Anim::Groggy},
     .blow = {103, 111, 65, {BlowHeight::Floor, 0, 0, 1}, 400}, .swing = 0.5, .lift = {102, {15, 30, 45, 45, 30, 15, -20}}, .lands = {111, 1, 20}},
    {.id = Attack::SuperKick, .startsAt = 1, .ease = 12, .poses = {{1, 756, 2}, {3, 727, 2}, {5, 726, 2}, {11, 727, 3}, {15, 728, 2}}, .end = {17, 1},
     .blow = {6, 11, 90, chin, 400}, .snaps = {{6, 6, RightLeg, 726}}, .own = DoSuperKick},
    {.id = Attack::FlyingKick, .windUp = {121, 2, 0, 50}, .ease = 15,
     .poses = {{101, 122, 2}, {103, 727, 2}, {104, 729, 2}, {109, 727, 2}, {112, 121, 2}, {114, 1, 3}}, .end = {115},
     .blow = {105, 109, 90, rightFoot, 300}, .swing = 0.5, .lift = {102, {25, 50, 75, 75, 50, 25}}, .lands = {110, 0, 20},
     .snaps = {{105, 105, RightLeg, 729}}, .own = DoFlyingKick},
    {.id = Attack::BigBoot, .windUp = {118, 3, 1, 25}, .ease = 10, .poses = {{101, 732, 2}, {102, 733, 2}, {108, 732, 2}, {111, 133, 2}}, .end = {114},
     .blow = {103, 107, 80, chin, 300}, .swing = 0.5, .step = {111, 0, 0.5}, .snaps = {{103, 103, LeftLeg, 733}}},
    {.id = Attack::Spear, .windUp = {757, 3, 0, 100}, .ease = 10, .poses = {{101, 758, 1}, {102, 759, 3}, {106, 760, 3}, {110, 79, 3}},
     .end = {113, 0, Anim::AllFours}, .blow = {102, 106, 50, head, 300}, .swing = 0.5, .lands = {108, -1}, .own = DoSpear},
    {.id = Attack::Headbutt, .windUp = {939, 2, 2, 30}, .ease = 8, .poses = {{101, 940, 2}, {106, 133, 3}}, .end = {108},
     .blow = {103, 105, 55, head, 400, 0, Forward, 10}, .swing = 0.5, .step = {104, 1}, .lean = {Slot::Body}},
    {.id = Attack::HighKnee, .windUp = {121, 2, 0, 50}, .ease = 15, .poses = {{101, 941, 2}, {104, 942, 2}, {109, 122, 2}, {111, 180, 3}}, .end = {115, 1},
     .blow = {105, 109, 65, leftFoot, 400}, .swing = 0.5, .lift = {102, {20, 40, 60, 60, 40, 20}}, .lands = {110, 0, 20}},
    {.id = Attack::PalmStrike, .windUp = {960, 2, 2, 10}, .ease = 8, .poses = {{101, 959, 2}, {105, 962, 3}}, .end = {108},
     .blow = {102, 104, 60, leftHand, 400, 2, Forward, 10}, .swing = 0.5, .step = {103, 1}},
    {.id = Attack::Shove, .windUp = {960, 2, 2, 20}, .ease = 8, .poses = {{101, 961, 2}, {105, 962, 2}}, .end = {108},
     .blow = {102, 105, 55, leftHand, 200, 2, Forward, 10}, .swing = 0.5, .step = {104, 1}, .lean = {Slot::Body}, .own = DoShove},
    {.id = Attack::Spit, .windUp = {977, 2, 2, 10}, .ease = 7, .poses = {{101, 978, 2}, {108, 133, 3}}, .end = {110},
     .blow = {103, 107, 100, head, 100}, .swing = 0, .own = DoSpit},
    {.id = Attack::FrontDropkick, .windUp = {121, 2, 0, 30}, .ease = 13, .poses = {{101, 122, 2}, {103, 1016, 2}, {106, 1017, 2}, {109, 1016, 2}, {111, 84, 2}},
     .end = {113, 0, Anim::OnBack}, .blow = {105, 110, 90, leftFoot, 300}, .swing = 0.5, .lift = {101, {25, 25, 50, 50, 50, 25, 25, 0, -40, -40}}, .lands = {111, 1},
     .own = DoFrontDropkick},
    {.id = Attack::SupermanPunch, .windUp = {1136, 2, 0, 100}, .ease = 16,
     .poses = {{101, 1172, 2}, {104, 1173, 2}, {106, 1174, 2}, {109, 1175, 2}, {112, 1176, 2}, {115, 1136, 2}}, .end = {117, 0, rising},
     .blow = {105, 110, 80, rightHand, 400, 1}, .swing = 0, .lift = {102, {15, 30, 45, 45, 45, 30, 15}}, .lands = {111, 0}, .nearArm = {104, 108}, .own = DoSupermanPunch},

    // ---- With a thing in the hands ----
    {.id = Attack::SwingChair, .windUp = {353, 2, 0, 20}, .ease = 10, .poses = {{101, 355, 2}, {102, 350, 2}, {105, 351, 3}, {109, 354, 3}}, .end = {111},
     .blow = {103, 105, 110, {BlowHeight::Limb, Slot::RightHand, 25}, 300, 1}, .swing = 0.75, .step = {104, 1}, .lean = {Slot::Body}},
    {.id = Attack::ThrustChair, .windUp = {358, 2, 2, 20}, .ease = 10, .poses = {{101, 359, 2}, {104, 357, 3}, {108, 354, 3}}, .end = {110},
     .blow = {101, 103, 90, rightHand, 200, 1}, .swing = 0.75, .step = {103, 1}},
    {.id = Attack::ChairOnLying, .windUp = {355, 2, 0, 10}, .ease = 10, .poses = {{101, 350, 2}, {102, 351, 2}, {104, 352, 2}, {107, 351, 3}, {110, 354, 3}},
     .end = {111}, .swing = 0.75, .own = DoChairOnLying},
    {.id = Attack::SwingLong, .windUp = {242, 2, 2, 20}, .ease = 9, .poses = {{101, 243, 3}, {105, 245, 3}}, .end = {109},
     .blow = {0, 0, 0, rightHand, 300, 1}, .swing = 0.5, .step = {105, 1}, .lean = {Slot::Body}, .own = DoSwingLong},
    {.id = Attack::LongOnLying, .windUp = {247, 3, 3, 10}, .ease = 9, .poses = {{101, 246, 2}, {105, 245, 3}}, .end = {109}, .swing = 0.5, .own = DoLongOnLying},
};

// Tells whether the ids climb strictly from row to row. It is constexpr so that the assertion
// below can call it during the build; nothing of it has to run in the game. Equal ids count as a
// failure too: 1001, 1002, 1002 gives false at the third row, which catches a row that was copied
// and kept its old id. A row without an id has 0 and fails in the same way, unless it stands
// first.
constexpr bool Ascend() {
    // Begins at 1 because the first row has none before it, and i - 1 would wrap round at 0.
    // Looking at neighbours is enough: if each id is larger than the one before, it is larger than
    // all before it. A table of one row skips the loop and counts as ascending.
    for (std::size_t i = 1; i < std::size(strikes); ++i)
        if (strikes[i].id <= strikes[i - 1].id) return false;
    // Gaps do not matter, only the direction. The step from MuleKick, 1020, to Dropkick, 1101,
    // passes, and so does the one from SupermanPunch, 1119, to SwingChair, 1190. A new strike may
    // take a number in between, as long as its row stands there too.
    return true;
}
// Stops the build when a row is out of place, since the game itself would show it only as a strike
// that starts late. Say a player changes from 1104 to 1105 while the table is gone through: row
// 1105 is still to come and takes him in the same frame. A change from 1105 to 1104 has to wait
// for the next frame, as that row has been passed. When this fails, move the row to where its
// number belongs; do not loosen the test.
static_assert(Ascend(), "a strike that a player goes over to begins in the same frame only if it stands further down");

}  // namespace

// The table has no name outside this file, so these two functions are the way to it. The pointer
// leads to a constant that lasts as long as the program: it may be kept, is never null and must
// not be freed.
const StrikeRow* FirstStrike() { return std::begin(strikes); }
// Points one past the last row and not at a row, so compare with it but never read through it. Go
// from FirstStrike() while the pointer differs from this one; the difference of the two is the
// number of rows. Both follow the array, so a row added at the end needs no change here.
const StrikeRow* AfterStrikes() { return std::end(strikes); }
