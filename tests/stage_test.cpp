/*
 * A Clip keeps its picture on the stage until it is replaced by an empty one, after which touching
 * it ends the program.
 */
#include <gtest/gtest.h>

#include "core/game_state.h"

TEST(Clip, TakesItsPictureOffTheStageWhenItGoes) {
    GameState game;
    Clip logo(game, "GameLogo");
    EXPECT_EQ(game.ShownPictures().size(), 1u);
    logo = {};
    EXPECT_TRUE(game.ShownPictures().empty());
    EXPECT_DEATH(logo->x = 1, "not on the stage");
}
