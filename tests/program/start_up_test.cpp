/*
 * Checks how the program starts, keeps its options and behaves in the background, using the
 * Program fixture under three names so that the results are grouped. A test sets build or writes a
 * store, calls Start or StartAtTitle, lets frames pass with Run and looks at running. A second
 * Start within a test plays a restart: the stores on disk carry over.
 */
#include "core/helpers.h"
#include "core/lifecycle.h"
#include "core/options.h"
#include "program.h"

using StartUpTest = Program;
using LifecycleTest = Program;
using OptionsStore = Program;

TEST_F(StartUpTest, OpensTheTitleOnTheTwentySixthFrame) {
    Start();
    // Runs add up: 25 frames are spent in the loader and the next one opens the title.
    Run(25);
    EXPECT_EQ(running->screen, Screen::Loader);
    Run(1);
    EXPECT_EQ(running->screen, Screen::Title);
    EXPECT_EQ(running->chThemePlaying, 1);
}

TEST_F(StartUpTest, TakesTwiceAsLongOnTheWeb) {
    build.device = Device::SecondDesktop;
    Start();
    // Twice 25 frames of waiting, then the one that changes the screen: the title comes with frame
    // 51.
    Run(50);
    EXPECT_EQ(running->screen, Screen::Loader);
    Run(1);
    EXPECT_EQ(running->screen, Screen::Title);
}

TEST_F(StartUpTest, CountsItsStarts) {
    EXPECT_EQ(Start().gamBootCount, 1);
    EXPECT_EQ(Start().gamBootCount, 2);
    EXPECT_EQ(running->gamOldVersion, 2.15);
    // With restore at 0 the count on disk is not read, so it shows 0 although two starts came
    // before.
    build.restore = 0;
    EXPECT_EQ(Start().gamBootCount, 0) << "an authoring build leaves the stores alone";
    EXPECT_EQ(running->loadedDeviceChars, 0);
}

TEST_F(StartUpTest, SuitsTheDevice) {
    // One device with the option values a first start should choose for it.
    struct Row { int device, optTV, optGamepad, optCastLimit, optKeyPrompts; };
    for (const Row& row : {Row{Device::Desktop, 0, -1, 10, 1}, {Device::Android, 0, -1, 20, 0}, {Device::IOS, 0, -1, 20, 0}, {Device::Television, 1, 1, 20, 0}}) {
        build.device = row.device;
        Start();
        EXPECT_EQ(running->optTV, row.optTV) << row.device;
        EXPECT_EQ(running->optGamepad, row.optGamepad) << row.device;
        EXPECT_EQ(running->optCastLimit, row.optCastLimit) << row.device;
        EXPECT_EQ(running->optKeyPrompts, row.optKeyPrompts) << row.device;
    }
    // The device is still the one of the last row; the edition alone is changed here and decides
    // the level.
    build.edition = Edition::Booker;
    EXPECT_EQ(Start().optLevel, 4);
}

TEST_F(OptionsStore, OutlastsARestart) {
    StartAtTitle();
    running->optLevel = 5;
    running->optButtonSize = 0.85;
    SaveOptions(*running);
    Start();
    EXPECT_EQ(running->optLevel, 5);
    EXPECT_DOUBLE_EQ(running->optButtonSize, 0.85);
}

TEST_F(OptionsStore, KeepsWhatWasChosenWhenTheWindowIsClosedOverIt) {
    GameState& game = StartAtTitle();
    game.screen = Screen::Options;
    // The change below comes when the screen is already being left, and the window closes one
    // frame later. The level must still reach the disk.
    LeaveScreen(game);
    game.optLevel = 5;
    game.inputQueue.Push({.kind = InputKind::Close});
    Run(1);
    EXPECT_EQ(Start().optLevel, 5);
}

TEST_F(OptionsStore, BringsOnlyWhatWouldBreakTheGameIntoRange) {
    // Values the game cannot run with are corrected, such as a level of 77 to 5 or a frame rate of
    // 0 to 15. Unusual ones it can live with, such as a cast limit of 2, must stay as they are.
    WriteStore("Options", R"({"optFrameRate": 0, "optLength": 0, "optLevel": 77, "optButtonSize": 0, "optCastLimit": 2, "optManagers": 2})");
    Start();
    EXPECT_EQ(running->optFrameRate, 15);
    EXPECT_EQ(running->optLength, 1);
    EXPECT_EQ(running->optLevel, 5);
    EXPECT_EQ(running->optButtonSize, 1);
    EXPECT_EQ(running->optCastLimit, 2);
    EXPECT_EQ(running->optManagers, 2);
}

TEST_F(OptionsStore, IsKeptAsideWhenDamagedAndThePlayerIsTold) {
    WriteStore("Options", "{\"optLevel\": 3, \"optLen");
    StartAtTitle();
    // The level of 3 stood complete before the cut, yet it is not taken over: a damaged store
    // counts as a whole.
    EXPECT_EQ(running->optLevel, 2);
    EXPECT_NE(running->notice.find("Options"), std::string::npos);
    // Writes a new Options file, which must not cost the player the damaged one set aside.
    SaveOptions(*running);
    int kept = 0;
    for (const auto& file : std::filesystem::directory_iterator(folder)) kept += file.path().string().find("damaged") != std::string::npos;
    EXPECT_EQ(kept, 1);
}

TEST_F(LifecycleTest, StandsStillInTheBackgroundAndTakesUpTheMusicAgain) {
    StartAtTitle();
    const int before = running->gotim;
    // Both calls are made twice, because a second report of the same change must do nothing: the
    // clock stands still once and the theme starts once.
    DeactivateDevice(*running);
    DeactivateDevice(*running);
    Run(5);
    EXPECT_EQ(running->gotim, before);
    // Empties the list, so that the count below holds only what the return started.
    running->soundPlayer.TakePlayed();
    ReactivateDevice(*running);
    ReactivateDevice(*running);
    EXPECT_EQ(running->soundPlayer.TakePlayed().size(), 1u) << "the theme, once";
    Run(5);
    EXPECT_EQ(running->gotim, before + 5);
}

TEST_F(LifecycleTest, LetsTheLoaderGoOnInTheBackground) {
    Start();
    DeactivateDevice(*running);
    Run(26);
    EXPECT_EQ(running->screen, Screen::Title);
}

/// A week is to be saved, and the folder is gone: the player hears of it there and decides himself whether to go on.
TEST_F(OptionsStore, AsksWhatToDoWhenAWeekCannotBeSaved) {
    GameState& game = StartAtTitle();
    std::filesystem::remove_all(folder);
    // A plain file in place of the folder keeps the stores from creating it anew, so the save
    // fails until the file is removed.
    std::ofstream(folder) << "in the way";
    game.gamSaved = 0;
    game.screen = Screen::Calendar;
    LeaveScreen(game);
    Run(30);
    // Two boxes are the question to the player. Pressing the first tries again and brings the same
    // question while the way is blocked.
    ASSERT_EQ(game.menuBoxes.Count(), 2);
    EXPECT_NE(game.notice.find("could not be saved"), std::string::npos);
    Press(1);
    EXPECT_EQ(game.menuBoxes.Count(), 2) << "it fails again";
    std::filesystem::remove_all(folder);
    Press(1);
    Run(3);
    EXPECT_EQ(game.gamSaved, 1);
    EXPECT_EQ(game.notice, "");
}
