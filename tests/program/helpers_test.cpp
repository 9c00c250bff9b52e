/*
 * Pins down the small calculations the game builds on: rounding, angles, distances, random draws
 * and the tint of a picture. The expected values record choices that differ from the usual
 * mathematics, so a tidier formula can change behaviour and fail here.
 */
#include "core/helpers.h"

#include <gtest/gtest.h>

#include <array>
#include <limits>

#include "core/game_state.h"

TEST(Numbers, AreCutTowardZeroAndRoundedUpwardAtHalves) {
    EXPECT_EQ(Whole(2.7), 2);
    EXPECT_EQ(Whole(-2.7), -2);
    EXPECT_EQ(Whole(std::nan("")), 0);
    EXPECT_EQ(Rounded(2.5), 3);
    // Halves go up, not away from zero: std::round would give -3. RoundOff follows the same rule,
    // as -12.5 hundreds become -12.
    EXPECT_EQ(Rounded(-2.5), -2);
    EXPECT_EQ(RoundOff(1250, 100), 1300);
    EXPECT_EQ(RoundOff(-1250, 100), -1200);
    EXPECT_DOUBLE_EQ(DecimalPlace(0.456, 100), 0.46);
}

TEST(Angles, StayWithinOneTurnWhateverComes) {
    const double infinite = std::numeric_limits<double>::infinity();
    // Full turns from above end at 360, those from below at 0. Taking off 360 until the angle fits
    // would never finish with infinity.
    for (const auto& [angle, clean] : {std::pair{370., 10.}, {360., 360.}, {720., 360.}, {-10., 350.}, {-360., 0.}, {infinite, 0.}})
        EXPECT_DOUBLE_EQ(CleanAngle(angle), clean) << angle;
    // Angle 90 points to growing x and 180 to growing y.
    EXPECT_NEAR(AdvanceX(90, 5), 5, 1e-9);
    EXPECT_NEAR(AdvanceY(180, 5), 5, 1e-9);
    // 350 lies halfway between the heights 400 and 300, so x is halfway between 100 and 150.
    EXPECT_DOUBLE_EQ(AngleEdgeX(100, 400, 150, 300, 350), 125);
    EXPECT_DOUBLE_EQ(AngleEdgeX(100, 300, 150, 300, 350), 150) << "an edge without height";
}

TEST(Distances, AreMeasuredAsSquares) {
    // The longer of the two sides counts, here 4, not the straight line of 5.
    EXPECT_EQ(GetDistance(0, 0, 3, 4), 4);
    EXPECT_TRUE(Reached(10, 5, 5));
    EXPECT_FALSE(Reached(10.5, 5, 5));
    EXPECT_TRUE(ReachedCord(5, 5, 0, 0, 5)) << "a corner of the square";
}

TEST(Chance, GivesBothEndsHalfAsOftenAsTheValuesBetween) {
    GameState game;
    constexpr int draws = 60000;
    for (const auto& [min, max] : {std::pair{1, 4}, {4, 1}}) {
        std::array<int, 6> count{};
        // at() throws for a draw outside the array, and the limits may come in either order.
        for (int i = 0; i < draws; ++i) ++count.at(static_cast<std::size_t>(Rnd(game, min, max)));
        // Rounding an even draw from 1 to 4 gives this: the ends catch half a unit of the three,
        // 1/6 or 10000 draws, and the inner values a whole one, 20000.
        EXPECT_NEAR(count[1], draws / 6, 600);
        EXPECT_NEAR(count[2], draws / 3, 600);
        EXPECT_NEAR(count[3], draws / 3, 600);
        EXPECT_NEAR(count[4], draws / 6, 600);
    }
    EXPECT_EQ(Rnd(game, 5, 5), 5);
}

TEST(Colour, MakesAPictureOpaqueAgain) {
    GameState game;
    Clip arrow(game, "BackArrow");
    arrow->alpha = 0.5;
    ChangeColour(arrow, 1.25, 0.1, 0.1);
    EXPECT_EQ(arrow->alpha, 1);
    EXPECT_EQ(arrow->red, 1.25);
}
