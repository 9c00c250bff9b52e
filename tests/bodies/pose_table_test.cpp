/*
 * Reads pose tables from text, writes them back and edits them, checking that damaged input and
 * edits leave a usable table. The last test covers the easing from one angle to another.
 */
#include <gtest/gtest.h>

#include "bodies/figure/pose_table.h"
#include "bodies/figure/rendering.h"

TEST(PoseTable, SurvivesADamagedFile) {
    FrameTable table;
    std::string reason;
    EXPECT_FALSE(FramesLoaded(table, "999999999|1|2|", reason));
    EXPECT_FALSE(FramesLoaded(table, "", reason));
    // After the count come X, Y, Z, A, S, D and F of the first limb. An empty field gives 0, -3
    // becomes -1 and 2.9 loses its fraction. Limbs past the end of the text stay neutral.
    ASSERT_TRUE(FramesLoaded(table, "1000| 7 ||x|45|100|-3|2.9|", reason));
    EXPECT_EQ(table.no_frames, 1200);
    const LimbPose &hips = table.frames[0][1], &body = table.frames[0][2];
    EXPECT_EQ(hips.X, 7);
    EXPECT_EQ(hips.Y, 0);
    EXPECT_EQ(hips.Z, NeutralPose()[1].Z) << "no number keeps the neutral one";
    EXPECT_EQ(hips.D, -1);
    EXPECT_EQ(hips.F, 2);
    EXPECT_EQ(body.S, NeutralPose()[2].S);
    EXPECT_EQ(PoseOf(table, 5000)[3].F, 2);
}

TEST(PoseTable, IsReadAsItWasWritten) {
    FrameTable table, copy;
    std::string reason;
    ASSERT_TRUE(FramesLoaded(table, "1340|", reason));
    // Frame 1300 exists only because the count of 1340 is above the least size of 1200.
    table.frames[1300][4] = {-1.5, 0.1, 3, -12.25, 95, -1, 2};
    ASSERT_TRUE(FramesLoaded(copy, FramesText(table), reason));
    EXPECT_EQ(copy.no_frames, 1340);
    EXPECT_EQ(copy.frames[1300][4].A, -12.25);
    EXPECT_EQ(FramesText(copy), FramesText(table));
}

TEST(PoseTable, KeepsTheRanksOfItsLimbs) {
    FrameTable table;
    std::string reason;
    FramesLoaded(table, "10|", reason);
    ChangeLimbZ(table, 1, 10, 1);  // the right hand is nearest already
    EXPECT_EQ(table.frames[1][10].Z, 13);
    ChangeLimbZ(table, 1, 3, 1);
    // Limb 3 moves up to 6 and limb 7 has 5, so no rank is held twice.
    EXPECT_EQ(table.frames[1][3].Z, 6);
    EXPECT_EQ(table.frames[1][7].Z, 5);
    table.frames[2][3].A = 30;
    table.frames[2][4].A = 40;
    CopyFrame(table, 2, 1, BodyPart::Upper);
    EXPECT_EQ(table.frames[1][3].A, 30);
    EXPECT_EQ(table.frames[1][3].Z, 6) << "half a paste keeps the order";
    // Limb 4 is not in the upper half, so its 40 is not copied.
    EXPECT_EQ(table.frames[1][4].A, 0);
}

TEST(Easing, ArrivesWithinAPixel) {
    double angle = 0;
    // Each step covers a fifth of what is left: 90 / 5 = 18, then 72 / 5 = 14.4, then 57.6 / 5 =
    // 11.52.
    for (double expected : {18.0, 32.4, 43.92}) {
        angle = SmoothTransition(angle, 90, 5);
        EXPECT_NEAR(angle, expected, 1e-9);
    }
    // Half a unit away it lands on the target, which steps of a fifth would never quite reach.
    // With 0 steps it arrives at once.
    EXPECT_EQ(SmoothTransition(89.5, 90, 5), 90);
    EXPECT_EQ(SmoothTransition(0, 90, 0), 90);
}
