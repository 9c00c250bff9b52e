/*
 * Checks the game's written words: the pool of text fields that DisplayText fills and ResetText
 * hides again, and the banner that slides in with a message and a tagline. The banner draws
 * through the same pool, so its fields have to be loaded before RunBanner is called. It moves on
 * by one frame with each call.
 */
#include <gtest/gtest.h>

#include "core/game_state.h"
#include "ui/banner.h"
#include "ui/texts.h"

TEST(Texts, LastOnlyForTheFrameThatWritesThem) {
    GameState game;
    LoadTextFields(game, 3);
    // The place is cut to whole pixels, so 100.9 becomes 100.
    DisplayText(game, 2, "Ring the bell", 100.9, 50, {.colour = 0xFF0000});
    EXPECT_TRUE(game.textFields[2].textMessage->visible);
    EXPECT_TRUE(game.textFields[2].textOutline->visible);
    EXPECT_EQ(game.textFields[2].textMessage->x, 100);
    ResetText(game);
    EXPECT_FALSE(game.textFields[2].textMessage->visible);
    EXPECT_FALSE(game.textFields[2].textOutline->visible);
    // A number beyond the pool is passed over without harm, and so is any number when the pool is
    // empty. Loading a pool of 0 also takes the earlier fields off the stage.
    DisplayText(game, 4, "Outside of the pool", 0, 0);
    LoadTextFields(game, 0);
    DisplayText(game, 0, "Without a pool", 0, 0);
    ResetText(game);
    EXPECT_TRUE(game.ShownTexts().empty());
}

TEST(Texts, ThrowAShadowUnlessItWouldNotShow) {
    GameState game;
    LoadTextFields(game, 1);
    game.resX = 1;
    // Gives how far the outline stands to the right of the text, or 0 if it is hidden. From size
    // 30 on it is 3 when resX is 1, below that 1.
    const auto shadow = [&](const TextStyle& style) {
        ResetText(game);
        DisplayText(game, 1, "Bell", 100, 50, style);
        const TextField& outline = game.textFields[1].textOutline;
        return outline->visible ? outline->x - 100 : 0;
    };
    EXPECT_EQ(shadow({.size = 30}), 3);
    EXPECT_EQ(shadow({.size = 29}), 1);
    // An outline of the text's own colour would only blur the letters, so it is left out.
    EXPECT_EQ(shadow({.colour = 0x112233, .outline = 0x112233}), 0);
    game.optOutline = 0;
    EXPECT_EQ(shadow({.size = 30}), 0);
}

struct Caption : testing::Test {
    GameState game;
    Caption() {
        LoadTextFields(game, 10);
        game.gFist = Clip(game, "FistIcon");
        game.fed = 2;
        // Character 5 belongs to the federation being played, 2. Its belts have names, while
        // federation 3 has just a name of its own, for the case where he is a guest.
        game.characters[5].charFed = 2;
        game.feds[2].fedBeltName[Title::World] = "World";
        game.feds[2].fedBeltName[Title::Inter] = "Inter";
        game.feds[3].fedName = "Northern League";
    }
    std::string Tagline() {
        PostMessage(game, "Rex");
        AddTagline(game, 5);
        return game.comSubText;
    }
};

TEST_F(Caption, SlidesInStaysAndSinks) {
    PostMessage(game, "Rex");
    // Eleven frames bring the banner to its place; it then rests until comTim is 100.
    for (int frame = 0; frame < 11; ++frame) RunBanner(game);
    EXPECT_EQ(game.comTextX, 65);
    EXPECT_EQ(game.comIconY, 350);
    while (game.comTim < 100) RunBanner(game);
    EXPECT_EQ(game.comTextY, 375);
    // Sinks 80 in ten frames, from 375 to 455. The frame after that sets comTim back to 0 and
    // hides the fist.
    for (int frame = 0; frame < 10; ++frame) RunBanner(game);
    EXPECT_EQ(game.comTim, 110);
    EXPECT_EQ(game.comTextY, 455);
    RunBanner(game);
    EXPECT_EQ(game.comTim, 0);
    EXPECT_FALSE(game.gFist->visible);
}

TEST_F(Caption, EndsBeforeTheEdgeHoweverLongTheName) {
    PostMessage(game, "WWWWWWWWWWWWWWWWWWWWWWWW's team wins!");
    for (int frame = 0; frame < 11; ++frame) RunBanner(game);
    const Lettering& words = *game.textFields[2].textMessage;
    // Measured where the banner has come to rest, since it is still moving before that.
    EXPECT_LT(words.x + words.Width(), game.screenWidth);
}

TEST_F(Caption, NamesTheTitlesThatCountInThisMatch) {
    // He holds three titles at once, so the match decides which is named: World comes before
    // Inter, and the team title counts in a tag match alone. A visitor from another federation is
    // given its name instead, and with gamCard at 1 there is no line at all.
    game.feds[2].fedChamp[Title::World] = game.feds[2].fedChamp[Title::Inter] = game.feds[2].fedChamp[Title::TagTwo] = 5;
    EXPECT_EQ(Tagline(), "World Champion");
    game.matchTeams = Teams::Tag;
    EXPECT_EQ(Tagline(), "Tag Champions");
    game.matchState = 1;
    EXPECT_EQ(Tagline(), "Tag Champion");
    game.characters[5].charFed = 3;
    EXPECT_EQ(Tagline(), "Northern League");
    game.gamCard = 1;
    EXPECT_EQ(Tagline(), "");
}
