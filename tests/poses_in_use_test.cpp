/*
 * Makes sure that the frame file has a pose for each number on a list of poses in use. The test
 * loads the file into a table, then takes every listed frame and fails where all its limbs stand
 * as in the neutral pose, which is how a pose that nobody made is recognised.
 */
#include <gtest/gtest.h>

#include "bodies/pose_table.h"
#include "stage/store.h"

namespace {

/// The poses that people show: stances, gestures, ways, falls, pins, climbs, things in hand, and the moves that are written.
struct Poses { int first, last; };
// Both ends of a range count, so a single pose is written as {121, 121}. Ranges need no order and
// may overlap: 27 is in {27, 29} and in {24, 27}, and is merely tested twice. A pose newly put to
// use must be added by hand.
constexpr Poses inUse[] = {
    {1, 5}, {7, 10}, {14, 23}, {27, 29}, {37, 44}, {54, 63}, {65, 75}, {78, 87}, {89, 90}, {92, 101}, {121, 121}, {128, 135}, {137, 158},
    {161, 162}, {176, 205}, {215, 215}, {217, 218}, {221, 228}, {230, 240}, {250, 255}, {272, 277}, {279, 279}, {299, 301}, {353, 354},
    {358, 363}, {478, 495}, {608, 608}, {677, 699}, {734, 755}, {863, 864}, {931, 932}, {950, 958}, {970, 970}, {979, 979}, {1001, 1007},
    {1019, 1022}, {1049, 1051}, {1057, 1068}, {1083, 1084}, {1099, 1108}, {1112, 1113}, {1116, 1117}, {1137, 1138}, {1224, 1227},
    {1334, 1335}, {1337, 1340},
    {31, 36}, {46, 53}, {108, 113}, {163, 171}, {173, 175}, {259, 271}, {370, 375}, {382, 390}, {397, 398}, {442, 443}, {446, 451}, {461, 464}, {700, 707},
    {778, 781}, {800, 809}, {1273, 1276},
    {534, 534}, {709, 716}, {718, 721}, {761, 777}, {782, 799}, {810, 810},
    {103, 103}, {105, 107}, {344, 349}, {652, 653}, {1041, 1048},
    {206, 212}, {216, 216}, {599, 607}, {609, 651}, {657, 663},
    {114, 117}, {295, 298}, {328, 343}, {364, 368}, {564, 597}, {722, 725}, {815, 826}, {856, 862}, {865, 866}, {997, 1000}, {1269, 1272},
    {24, 27}, {118, 124}, {242, 243}, {245, 247}, {302, 305}, {309, 314}, {317, 327}, {350, 352}, {355, 355}, {357, 357}, {545, 553}, {654, 656}, {664, 673},
    {675, 676}, {726, 730}, {732, 733}, {756, 760}, {933, 942}, {959, 962}, {971, 974}, {977, 978}, {980, 983}, {1016, 1017}, {1136, 1136}, {1172, 1176},
    {827, 855}, {867, 874}, {876, 882}, {914, 921}, {963, 968}, {975, 976}, {984, 995}, {1008, 1015},
    {409, 414}, {416, 419}, {421, 425}, {433, 441}, {452, 460}, {466, 477}, {513, 522}, {524, 533}, {535, 535}, {537, 544}, {554, 563}};

}  // namespace

TEST(PosesInUse, AreAllMade) {
    const DataText file = ReadData("Frames.txt");
    FrameTable table;
    std::string reason;
    // Stops here on failure, since the loop below would only blame poses of a table that was not
    // read properly.
    ASSERT_TRUE(FramesLoaded(table, file.text, reason)) << file.problem << reason;
    // One differing value in one of limbs 1 to 13 is enough for a pose to count as made.
    const auto isNeutral = [&](int frame) {
        for (int limb = 1; limb <= 13; ++limb) {
            const LimbPose &pose = table.frames[static_cast<std::size_t>(frame)][limb], &neutral = NeutralPose()[limb];
            if (pose.A != neutral.A || pose.X != neutral.X || pose.Y != neutral.Y || pose.F != neutral.F) return false;
        }
        return true;
    };
    for (const auto& [first, last] : inUse)
        for (int frame = first; frame <= last; ++frame) EXPECT_FALSE(isNeutral(frame)) << "pose " << frame << " is shown but nobody has made it";
}
