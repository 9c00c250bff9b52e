/*
 * Tests training at three levels: what a finished drill pays and costs, how a change of weight
 * alters the widths of the body, and a whole day in the gym from greeting to calendar. The first
 * two call the rules directly on a small Scene. The last runs the program frame by frame and
 * presses its menu.
 */
#include <gtest/gtest.h>

#include "career/training_results.h"
#include "program.h"
#include "scene.h"

TEST(Training, PaysByWhatTheMeterReached) {
    // The gain is drawn by chance, so most is the best of 300 seeds. Progress of 1124 never pays
    // and 1125 pays at most 1; a charPeaked of 34 stops even 4500 from paying.
    const struct { int progress, peaked, most; } drills[] = {{1124, 0, 0}, {1125, 0, 1}, {2250, 0, 3}, {4500, 0, 6}, {4500, 34, 0}};
    for (const auto& drill : drills) {
        int best = 0;
        for (int seed = 1; seed <= 300; ++seed) {
            Scene game(2, static_cast<std::uint64_t>(seed));
            CharacterRecord& person = game.characters[1];
            game.screenPage = Stat::Strength;
            game.trainOldStat = person.charStat[Stat::Strength] = 70;
            game.trainProgress = drill.progress;
            person.charPeaked = drill.peaked;
            person.charHealth = 60;
            TrainingEffects(game, 1);
            // A drill costs 25 health whatever it pays.
            EXPECT_EQ(person.charHealth, 35);
            EXPECT_GE(person.charStat[Stat::Strength], 70);
            best = std::max(best, person.charStat[Stat::Strength] - 70);
        }
        EXPECT_EQ(best, drill.most) << drill.progress;
    }
}

TEST(Training, ShapesThePartOfTheBodyThatWorked) {
    const struct { const char* story; int change, part; bool hips, chest, arms; } workouts[] = {
        {"all of him grows", 1, 0, true, true, true}, {"his upper body grows", 1, 1, false, true, true}, {"his arms grow", 1, 2, false, false, true},
        {"thinner he gets everywhere", -1, 1, true, true, true}};
    for (const auto& workout : workouts) {
        Scene game;
        auto& widths = game.characters[1].charScale;
        for (int limb = 0; limb <= 13; ++limb) widths[limb] = 100;
        ChangeWeight(game, 1, workout.change, workout.part);
        EXPECT_EQ(widths[Slot::Hips] != 100, workout.hips) << workout.story;
        EXPECT_EQ(widths[Slot::Body] != 100, workout.chest) << workout.story;
        EXPECT_EQ(widths[Slot::LeftHand] != 100, workout.arms) << workout.story;
        EXPECT_EQ(widths[Slot::Head], 100);
    }
}

/// Through greeting, menu, a drill without input and the verdict.
TEST_F(Program, ADayInTheGymEndsWhenNoStrengthIsLeft) {
    GameState& game = StartAtTitle();
    game.gamMode = Career::Wrestler;
    game.gamChar = 12;
    game.optTraining = 0;
    // Two drills at 25 each leave 60 - 25 - 25 = 10, too little for a third.
    game.characters[12].charHealth = 60;
    game.screen = Screen::Training;
    LeaveScreen(game);
    for (int drill = 1; drill <= 2; ++drill) {
        for (int frames = 0; frames < 400 && game.screenPage != 1; ++frames) Run(1);
        ASSERT_EQ(game.screenPage, 1) << "the menu opens before drill " << drill;
        Press(drill);
        ASSERT_EQ(game.screenPage, drill + 1);
        Run(175);
        EXPECT_LT(game.trainState, 0);
        EXPECT_GT(game.trainProgress, 0);
    }
    for (int frames = 0; frames < 400 && game.screen == Screen::Training; ++frames) Run(1);
    EXPECT_EQ(game.screen, Screen::Calendar);
    EXPECT_EQ(game.characters[12].charHealth, 10);
}
