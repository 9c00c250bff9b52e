/*
 * Runs the program from the title on and checks what passes from one screen to the next: pictures,
 * held keys, clicks, an unsaved career and a prepared match. Tests either push input into
 * inputQueue or set running->screen and call LeaveScreen, which puts the new scene in place. Run
 * then lets a number of frames go by, and several expectations hang on that exact number. What has
 * been saved is read back from the store or by starting again.
 */
#include "ui/screen_flow.h"

#include "career/booking/booking.h"
#include "news/articles.h"
#include "program.h"
#include "shell/scenes.h"

using ScreenFlow = Program;

TEST_F(ScreenFlow, LeavesNothingOfAScreenOnTheStage) {
    StartAtTitle();
    for (int screen = Screen::PoseEditor; screen <= Screen::Advert; ++screen) {
        // Numbers in this range without a scene are passed over.
        if (!FindScene(screen)) continue;
        if (screen == Screen::News) AddEvent(*running, 1, 0);  // without a page it is left at once
        if (screen == Screen::Meeting) running->negTopic = 2, running->negChar = 1;  // so is a talk about nothing
        running->screen = screen;
        LeaveScreen(*running);
        Run(3);
        EXPECT_EQ(running->oldScreen, screen);
        // Quit leaves no scene behind, so a picture still shown afterwards was left by the screen
        // under test.
        running->screen = Screen::Quit;
        LeaveScreen(*running);
        EXPECT_TRUE(running->ShownPictures().empty()) << "screen " << screen;
        EXPECT_EQ(running->scene, nullptr);
    }
}

TEST_F(ScreenFlow, TakesTheBackArrowWithinItsSquareOnceTheScreenHasSettled) {
    StartAtTitle();
    Press(3);
    ASSERT_EQ(running->screen, Screen::Options);
    const auto press = [&](double x, double y) {
        // The places are given in unscaled units and multiplied here, so the test holds for
        // whatever size the stage has. Down and up fall into separate frames.
        running->inputQueue.Push({.kind = InputKind::PointerDown, .x = x * running->resX, .y = y * running->resY});
        Run(1);
        running->inputQueue.Push({.kind = InputKind::PointerUp});
        Run(1);
    };
    press(55, 45);
    EXPECT_EQ(running->screen, Screen::Options) << "too early";
    // Twelve frames are enough for the new screen to take presses; the same press directly after
    // opening was ignored.
    Run(12);
    press(100, 45);
    EXPECT_EQ(running->screen, Screen::Options) << "beside it";
    press(90, 60);
    EXPECT_EQ(running->screen, Screen::Title);
    EXPECT_LE(running->cClick, 0) << "the new screen does not see this press";
}

/// Whoever goes on holding what turned a page has not seen the next one yet.
TEST_F(ScreenFlow, TakesAHeldKeyForOnePageAlone) {
    WriteStore("System", R"({"gamBootCount": 3})");
    const struct { std::initializer_list<int> boxes; int key, screen, page, agenda; } rows[] = {
        {{}, Key::Enter, Screen::Title, 2, Request::None}, {{1, 3}, Key::Esc, Screen::Title, 2, Request::None},
        {{1, 2}, Key::Enter, Screen::Preview, 2, Request::None}, {{3}, Key::Enter, Screen::Controls, 1, Request::None}};
    for (const auto& row : rows) {
        StartAtTitle();
        for (int box : row.boxes) Press(box);
        Run(12);
        PressKey(Key::Down);  // from here on keys lead
        // Down has moved the focus, so it is put back on the first box, the one that Enter is to
        // choose.
        running->foc = 1;
        // No KeyUp follows, so the key counts as held for all 60 frames, and still just one step
        // may come of it. Esc on page 3 of the title must stop at page 2 and not run on to
        // quitting.
        running->inputQueue.Push({.kind = InputKind::KeyDown, .key = row.key});
        Run(60);
        EXPECT_EQ(std::pair(running->screen, running->screenPage), std::pair(row.screen, row.page));
        EXPECT_EQ(running->screenAgenda, row.agenda);
        EXPECT_EQ(running->quitting, 0);
    }
}

TEST_F(ScreenFlow, SeesAClickThatIsOverWithinAFrame) {
    StartAtTitle();
    const MenuBoxRecord& options = running->menuBoxes[3];
    Run(12);
    // Both events are queued before a frame runs. Looking only at whether the pointer is down at
    // the end of the frame would miss the click.
    running->inputQueue.Push({.kind = InputKind::PointerDown, .x = options.menuX, .y = options.menuY});
    running->inputQueue.Push({.kind = InputKind::PointerUp, .x = options.menuX, .y = options.menuY});
    Run(2);
    EXPECT_EQ(running->screen, Screen::Options);
}

TEST_F(ScreenFlow, SavesAnUnsavedCareerOnTheWayToTheCalendar) {
    StartAtTitle();
    running->gamMode = running->gamActive = Career::Wrestler;
    running->gamSaved = 0;
    running->screenAgenda = Request::GenerateUniverse;  // left over from the title
    // The edited name is the mark: it survives only if the request left in screenAgenda is not
    // carried out on the way.
    running->characters[5].charName = "Somebody Edited";
    running->screen = Screen::Calendar;
    LeaveScreen(*running);
    EXPECT_STREQ(running->scene->name, "Delay");
    // The pause still stands after ten frames, and the eleventh brings the calendar.
    Run(10);
    EXPECT_STREQ(running->scene->name, "Delay");
    Run(1);
    EXPECT_STREQ(running->scene->name, "Calendar");
    EXPECT_NE(ReadStore("Progress").find("\"gamActive\": 1"), std::string::npos);
    EXPECT_EQ(running->characters[5].charName, "Somebody Edited");
}

TEST_F(ScreenFlow, SavesAtOnceWhenTheWindowIsClosedOverThatPause) {
    GameState& game = StartCareer(Career::Wrestler);
    game.screen = Screen::Calendar;
    LeaveScreen(game);
    ASSERT_STREQ(game.scene->name, "Delay");
    // The close event arrives while the pause is still on, before the calendar is reached. The
    // next start must find the career in the store.
    game.inputQueue.Push({.kind = InputKind::Close});
    Run(1);
    EXPECT_EQ(StartAtTitle().gamActive, Career::Wrestler);
}

TEST_F(ScreenFlow, LetsTheBookerSetUpHisArenaFirst) {
    StartAtTitle();
    running->gamMode = Career::Booker;
    running->gamSchedule[running->gamDate] = 1;
    // The career is unsaved as well, yet the arena comes first and not the pause for saving.
    running->gamSaved = running->arenaSetup = 0;
    running->screen = Screen::Calendar;
    LeaveScreen(*running);
    EXPECT_EQ(running->screen, Screen::Arena);
    EXPECT_STREQ(running->scene->name, "Arena Setup");
}

TEST_F(ScreenFlow, GivesThePreparedMatchAndTheMusicBackAfterThePoseEditor) {
    StartAtTitle();
    running->no_wrestlers = 6;
    running->no_plays = 7;
    CastMatch(*running, 40, 50);
    // A copy is needed, since the editor sets up a match of its own with three players. Slots
    // count from 1.
    const std::vector<int> cast = running->matchCast;
    running->screen = Screen::PoseEditor;
    LeaveScreen(*running);
    Run(12);
    EXPECT_EQ(running->no_plays, 3);
    PressKey(Key::Esc);
    ASSERT_EQ(running->screen, Screen::Title);
    EXPECT_EQ(running->chThemePlaying, 1);
    ASSERT_EQ(running->no_plays, 7);
    for (int slot = 1; slot <= 7; ++slot) EXPECT_EQ(running->players[slot].pChar, cast[slot]);
}
