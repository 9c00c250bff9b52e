/*
 * Draws on a real but offscreen window and checks the result pixel by pixel, then feeds SDL events
 * in and checks what the input queue makes of them. Pictures are compared through screenshots:
 * Shot reads one back, MeanColour sums it up and ChangedColumns sets two against each other. A
 * test takes a shot before and one after its change, so it needs no stored images.
 */
#include <SDL.h>
#include <SDL_image.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <map>
#include <vector>

#include "characters/appearance.h"
#include "characters/dressing.h"
#include "scene.h"
#include "stage/stage.h"

namespace {

struct Mean {
    int red = 0, green = 0, blue = 0;
};

/// What is on the stage, four bytes a pixel.
SDL_Surface* Shot(Stage& stage) {
    const std::string file = (std::filesystem::temp_directory_path() / "ringcraft-shot.png").string();
    if (!stage.SaveScreenshot(file)) return nullptr;
    SDL_Surface* read = IMG_Load(file.c_str());
    // Whatever format the PNG was loaded in, the bytes of a pixel now lie as red, green, blue,
    // alpha on little-endian machines, which the loops below rely on.
    SDL_Surface* shot = SDL_ConvertSurfaceFormat(read, SDL_PIXELFORMAT_ABGR8888, 0);
    SDL_FreeSurface(read);
    std::filesystem::remove(file);
    return shot;
}

/// The window's mean colour after drawing what is on the stage.
Mean MeanColour(Stage& stage) {
    SDL_Surface* shot = Shot(stage);
    // Without a picture the result is black, which a test notices by asking for a minimum of red
    // first.
    if (!shot) return {};
    long sum[3]{};
    for (int y = 0; y < shot->h; ++y)
        for (int x = 0; x < shot->w; ++x)
            for (int c = 0; c < 3; ++c) sum[c] += static_cast<const Uint8*>(shot->pixels)[y * shot->pitch + 4 * x + c];
    const long count = static_cast<long>(shot->w) * shot->h;
    SDL_FreeSurface(shot);
    return {static_cast<int>(sum[0] / count), static_cast<int>(sum[1] / count), static_cast<int>(sum[2] / count)};
}

/// How high the changed pixels of each column stand, from the first changed column to the last.
std::vector<int> ChangedColumns(SDL_Surface* before, SDL_Surface* after) {
    std::vector<int> columns;
    for (int x = 0; x < after->w; ++x) {
        int changed = 0;
        for (int y = 0; y < after->h; ++y) {
            // Points at the first byte of a pixel, which is red; a change in green or blue alone
            // is not seen.
            const std::size_t at = static_cast<std::size_t>(y * after->pitch + 4 * x);
            changed += static_cast<const Uint8*>(before->pixels)[at] != static_cast<const Uint8*>(after->pixels)[at];
        }
        if (changed > 0) columns.push_back(changed);
    }
    SDL_FreeSurface(before);
    SDL_FreeSurface(after);
    return columns;
}

// Lets the stage fetch the waiting SDL events, then empties its queue. Calling it and dropping the
// result clears away what came before a test's own events.
std::vector<InputEvent> WhatCame(Stage& stage) {
    stage.ReadInput();
    std::vector<InputEvent> came;
    for (InputEvent event; stage.inputQueue.Next(event);) came.push_back(event);
    return came;
}

}  // namespace

/// A window may be drawn up to almost nothing. Backgrounds with lights in them used to end the game then.
TEST(Stage, DrawsWhatIsTooSmallToBeSeen) {
    Stage stage;
    ASSERT_TRUE(stage.OpenWindow({.width = 1, .height = 1, .offscreen = true}));
    Clip background(stage, "BG01");
    // Eighteen sizes from 1 down to about 0.42, in a window of a single pixel. There is nothing to
    // compare: the test passes if drawing comes through all of them.
    for (double scale = 1; scale > 0.4; scale *= 0.95) {
        background->Scale(scale);
        stage.PreparePictures();
    }
}

TEST(Stage, ShowsTintsLightAndFading) {
    Stage stage;
    ASSERT_TRUE(stage.OpenWindow({.width = 300, .height = 200, .offscreen = true}));
    Clip arrow(stage, "BackArrow");
    ASSERT_GT(arrow->LastFrame(), 0);
    arrow->MoveTo(stage.StageWidth() / 2, 240);
    // Makes the picture 480 high, the full height of the stage, so it covers enough of the window
    // to move the mean colour.
    arrow->Scale(480 / arrow->Bounds().height);
    const Mean plain = MeanColour(stage);
    // If the arrow were hardly visible, the comparisons below would hold for a black window too.
    ASSERT_GT(plain.red, 5);

    arrow->Tint(1, 0, 0);
    const Mean red = MeanColour(stage);
    EXPECT_NEAR(red.red, plain.red, 1);
    EXPECT_LE(red.green, 1);

    arrow->Tint(0.5, 0.5, 0.5);
    EXPECT_NEAR(MeanColour(stage).red, plain.red / 2.0, 2);

    // Takes the tint back first, so the halved brightness comes from alpha alone.
    arrow->Tint(1, 1, 1);
    arrow->alpha = 0.5;
    EXPECT_NEAR(MeanColour(stage).red, plain.red / 2.0, 2);

    arrow->Tint(0.25, 0.25, 0.25);
    const int dark = MeanColour(stage).red;
    arrow->Tint(1.5, 1.5, 1.5);
    EXPECT_GT(MeanColour(stage).red, plain.red) << "a multiplier above 1 adds light";
    EXPECT_LT(dark, plain.red / 3);
}

// An L has a tall stem on the left and a low foot to the right, so the heights of its columns tell
// whether it is mirrored. Negative scaleX turns the wearer round, and the letter must not follow.
TEST(Stage, NeverMirrorsTheNameOnClothes) {
    Stage stage;
    ASSERT_TRUE(stage.OpenWindow({.width = 300, .height = 200, .offscreen = true}));
    for (const double facing : {1.0, -1.0}) {
        Clip trunks(stage, "Hips13");
        trunks->MoveTo(stage.StageWidth() / 2, 240);
        trunks->scaleX = 12 * facing, trunks->scaleY = 12;
        SDL_Surface* plain = Shot(stage);
        trunks->Child("Pattern").SetText("Slogan", "L");
        // Only the letter differs between the two shots, so the changed columns are the letter
        // itself.
        const std::vector<int> letter = ChangedColumns(plain, Shot(stage));
        ASSERT_GT(letter.size(), 8u);
        // With 20 columns this compares number 5, in the stem, with number 15, in the foot.
        EXPECT_GT(letter[letter.size() / 4], 1.5 * letter[letter.size() * 3 / 4]) << "the stem of an L is on its left, also when its wearer faces " << facing;
    }
}

TEST(Stage, ShowsNamesThatCanBeReadOnDarkAndOnLightClothes) {
    constexpr int shirtWithName = 21;
    // The first two cloths are dark, the second in spite of its strong blue, and need a pale name;
    // the last is light and needs a dark one.
    const struct { Colour cloth; bool paleName; } cases[] = {{{0.25, 0.25, 0.3}, true}, {{0.15, 0.25, 0.55}, true}, {{1.1, 1.1, 1.1}, false}};
    for (const auto& row : cases) {
        Scene game;
        ASSERT_TRUE(game.OpenWindow({.width = 300, .height = 200, .offscreen = true}));
        DressSlots(game.characters[1], 1, {Slot::Body}, shirtWithName, {});
        DressSlots(game.characters[1], 1, {Slot::Shirt}, 1, row.cloth);
        PlayerRecord& body = game.players[1];
        ReplaceLimb(game, body, Slot::Body, shirtWithName);
        ApplyCostume(game, body, Slot::Body, 1, 1);
        Picture& torso = *body.pLimb[Slot::Body];
        torso.MoveTo(game.StageWidth() / 2, 400);
        torso.Scale(8);
        // Taken before the name is written: a pale name raises the mean red of the window and a
        // dark one does not.
        const int plain = MeanColour(game).red;
        torso.Child("Shirt").SetText("Slogan", "MMM");
        EXPECT_EQ(MeanColour(game).red > plain, row.paleName) << row.cloth.blue;
    }
}

TEST(Stage, HandsOnAControllerByThePlaceOfItsControls) {
    Stage stage;
    ASSERT_TRUE(stage.OpenWindow({.width = 300, .height = 200, .offscreen = true}));
    // A controller made up by SDL, with 6 axes and 15 buttons, so the test needs no real one.
    const int device = SDL_JoystickAttachVirtual(SDL_JOYSTICK_TYPE_GAMECONTROLLER, 6, 15, 0);
    ASSERT_GE(device, 0);
    SDL_Joystick* pad = SDL_JoystickOpen(device);
    // The stage learns of the new controller by reading its input, and lists it among the pads
    // from then on.
    WhatCame(stage);
    ASSERT_EQ(stage.inputQueue.Pads().size(), 1u);

    SDL_JoystickSetVirtualButton(pad, 0, 1);
    // The lowest value an axis can have. It must arrive as exactly -1, while dividing by 32767
    // would go slightly beyond.
    SDL_JoystickSetVirtualAxis(pad, 1, -32768);
    std::map<PadPlace, double> values;
    for (const InputEvent& event : WhatCame(stage))
        if (event.kind == InputKind::PadControl && event.value != 0) values[event.place] = event.value;  // SDL3 also tells what rests
    EXPECT_EQ(values, (std::map<PadPlace, double>{{PadPlace::South, 1}, {PadPlace::LeftY, -1}}));

    SDL_JoystickClose(pad);
    SDL_JoystickDetachVirtual(device);
    // The stage has to read its input once more to hear that the controller is gone.
    WhatCame(stage);
    EXPECT_TRUE(stage.inputQueue.Pads().empty());
}

TEST(Stage, CountsMouseAndKeysInItsOwnPlaces) {
    Stage stage;
    ASSERT_TRUE(stage.OpenWindow({.width = 1600, .height = 960, .offscreen = true}));
    // Clears away what opening the window brought, so that exactly two events are counted below.
    WhatCame(stage);
    SDL_Event press{};
    press.type = SDL_MOUSEBUTTONDOWN;
    press.button.button = SDL_BUTTON_LEFT;
    // The window is twice as large as the stage's own measure of 480 in height, so (800, 240) in
    // pixels is (400, 120) on the stage.
    press.button.x = 800, press.button.y = 240;
    SDL_PushEvent(&press);
    SDL_Event key{};
    key.type = SDL_KEYDOWN;
    // SDL names the key by its small letter; the game is given the capital.
    key.key.keysym.sym = SDLK_w;
    SDL_PushEvent(&key);
    const std::vector<InputEvent> came = WhatCame(stage);
    ASSERT_EQ(came.size(), 2u);
    EXPECT_EQ(came[0].kind, InputKind::PointerDown);
    EXPECT_EQ(came[0].x, 400);
    EXPECT_EQ(came[0].y, 120);
    EXPECT_EQ(came[1].key, 'W');
}

TEST(Stage, DrawsBoxesPixelForPixelAtEveryQuality) {
    SDL_Surface* shots[2];
    for (int quality : {0, 2}) {
        Stage stage;
        ASSERT_TRUE(stage.OpenWindow({.width = 300, .height = 200, .offscreen = true}));
        stage.SetQuality(quality);
        Clip box(stage, "MenuBox");
        box->MoveTo(stage.StageWidth() / 2, 240);
        // Quality 0 goes to the first place and 2 to the second. Each has a stage of its own, and
        // the shots outlive it.
        shots[quality / 2] = Shot(stage);
    }
    EXPECT_TRUE(ChangedColumns(shots[0], shots[1]).empty());
}

TEST(Stage, LetsNothingShineThroughAtTheEdgesOfABackground) {
    Stage stage;
    ASSERT_TRUE(stage.OpenWindow({.width = 853, .height = 480, .offscreen = true}));
    Clip background(stage, "MenuBG");
    // Stretches the background over the whole stage, counting it as 600 by 400.
    background->scaleX = stage.StageWidth() / 600;
    background->scaleY = stage.StageHeight() / 400;
    SDL_Surface* before = Shot(stage);
    // Changes just what lies behind the background. If its edges were blended or fell short of the
    // window, the white would alter some pixels between the two shots.
    stage.ground = 0xFFFFFF;
    EXPECT_TRUE(ChangedColumns(before, Shot(stage)).empty());
}
