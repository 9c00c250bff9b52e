/*
 * Lets a simulated player live through weeks of a career in both modes, where an empty string from
 * Life means that nothing went wrong.
 */
#include "life.h"

#include "program.h"

TEST(Life, PassesWeekByWeekAndOutlastsARestart) {
    for (const auto& [mode, weeks] : {std::pair{Career::Wrestler, 6}, {Career::Booker, 3}}) {
        const std::string folder = testing::TempDir() + "ringcraft_life_test";
        std::filesystem::remove_all(folder);
        Life life(mode, 12, 5, folder);
        for (int week = 0; week < weeks; ++week) ASSERT_EQ(life.LiveWeek(), "");
        ASSERT_EQ(life.Restart(), "");
        ASSERT_EQ(life.LiveWeek(), "");
        // The week after the restart is counted on top of those before it, so the count must have
        // survived.
        EXPECT_EQ(life.weeks, weeks + 1);
        EXPECT_GT(life.matches, 0);
        std::filesystem::remove_all(folder);
    }
}

/// Houses, people, titles and offices hold together while everybody around the player grows old.
TEST(Life, TheWorldGoesOnForFiftyYears) {
    for (int mode : {Career::Wrestler, Career::Booker}) {
        const std::string folder = testing::TempDir() + "ringcraft_world_test";
        std::filesystem::remove_all(folder);
        // The loop below runs to 50 * 48 = 2400 weeks and names the week in which something broke.
        Life life(mode, 12, 8, folder);
        while (life.weeks < 50 * 48) ASSERT_EQ(life.LetWeekPass(), "") << "week " << life.weeks;
        std::filesystem::remove_all(folder);
    }
}
