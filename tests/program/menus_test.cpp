/*
 * Checks how a menu page answers the player: which box a press hits, where the focus moves, how a
 * setting changes, and which boxes and titles ChangeMenu gives a page. The Menu fixture loads a
 * small page of six boxes and sends presses through the input queue, then MenuCycle, then
 * PressedBox. Two counters decide whether input is heeded: gotim must have passed 10 since the
 * page opened, and keytim must be back at 0 before another step.
 */
#include <gtest/gtest.h>

#include "core/game_state.h"
#include "ui/controls/input.h"
#include "ui/menu_pages.h"
#include "ui/menus.h"
#include "ui/navigation.h"
#include "ui/texts.h"

namespace {

// Boxes are numbered from 1 in this order, which is what the tests refer to: 1 on top, 2 and 3
// side by side, 4 and 5 below them, 6 at the bottom.
constexpr BoxRow optionsLike[] = {
    {BoxType::Button, 300, 40, "Controls"}, {BoxType::ValueBeside, 155, 100, "Referees"}, {BoxType::ValueBeside, 445, 100, "Managers"},
    {BoxType::ValueBeside, 155, 150, "Interferences"}, {BoxType::ValueBeside, 445, 150, "Entrances"}, {BoxType::Button, 300, 200, "Display"}};

struct Menu : testing::Test {
    GameState game;
    Menu() {
        game.screen = Screen::Options;
        LoadMenuBoxes(game, optionsLike);
        LoadTextFields(game, game.menuTextCount + 10);
        // 11 is the lowest value at which a press counts; the test with 10 shows the other side.
        game.gotim = 11;
        game.foc = 1;
    }
    // Takes positions in the units of the layout and scales them to the screen. The queue is
    // emptied before MenuCycle so that it sees the press.
    int PressAt(double x, double y) {
        game.inputQueue.Push({.kind = InputKind::PointerDown, .x = x * game.resX, .y = y * game.resY});
        for (InputEvent event; game.inputQueue.Next(event);) TakeInputEvent(game, event);
        MenuCycle(game);
        return PressedBox(game);
    }
    // The direction is a pointer to a member of the pad's record, so one function can push any of
    // the four cursor keys. The record is made anew and keytim cleared, or the push before would
    // still be held or make the menu wait.
    int FocusAfter(int from, double PadRecord::*direction) {
        game.pads[1] = PadRecord{};
        game.pads[1].id = game.pads[1].padConnected = 1;
        game.pads[1].*direction = 1;
        game.foc = from;
        game.keytim = 0;
        NavigateMenu(game);
        return game.foc;
    }
};

}  // namespace

TEST_F(Menu, TellsWhichHalfOfABoxWasPressed) {
    // The box is centred on x = 155: 158 lies in its right half and gives 1, 152 in its left half
    // and gives -1.
    EXPECT_EQ(PressAt(158, 100), 2);
    EXPECT_EQ(game.menuBoxes[2].menuClicked, 1);
    EXPECT_EQ(PressAt(152, 100), 2);
    EXPECT_EQ(game.menuBoxes[2].menuClicked, -1);
    EXPECT_EQ(game.foc, 2);
}

TEST_F(Menu, TakesNoPressWhileThePageIsNew) {
    game.gotim = 10;
    EXPECT_EQ(PressAt(155, 100), 0);
}

TEST_F(Menu, GivesAPressToOneOfTwoNeighbours) {
    constexpr BoxRow neighbours[] = {{BoxType::Button, 300, 364, "Proceed"}, {BoxType::Button, 105, 364, "Edit"}};
    game.screen = Screen::Calendar;
    LoadMenuBoxes(game, neighbours);
    // 215 is 85 from the centre of Proceed and 110 from that of Edit, and just one of them may
    // take the press.
    EXPECT_EQ(PressAt(215, 364), 1);
    EXPECT_EQ(game.menuBoxes[2].menuClicked, 0) << "its reach ends on the other plate";
}

// The exact centre belongs to neither half, yet the press must count.
TEST_F(Menu, TakesAPressInTheMiddleOfACentredButton) { EXPECT_EQ(PressAt(300, 200), 6); }

TEST_F(Menu, ShowsAHiddenBoxToNobody) {
    // -1 hides the box together with its title; 0, used further down, stands for a setting that is
    // refused.
    game.menuBoxes[2].menuActive = -1;
    EXPECT_EQ(PressAt(155, 100), 0);
    EXPECT_FALSE(game.textFields[game.menuBoxes[2].menuTitleID].textMessage->visible);
}

TEST_F(Menu, LetsTheFocusWalkOverPairsOfBoxes) {
    // Up and down keep to the column, 2 to 4 and 3 to 5, and wrap between box 1 and box 6. From 6
    // up leads to 5, the box before it. Left and right stay put where there is no neighbour.
    const struct { int from; double PadRecord::*direction; int to; } steps[] = {
        {1, &PadRecord::padCursorUp, 6}, {1, &PadRecord::padCursorDown, 2}, {2, &PadRecord::padCursorDown, 4}, {3, &PadRecord::padCursorDown, 5},
        {4, &PadRecord::padCursorDown, 6}, {5, &PadRecord::padCursorDown, 6}, {4, &PadRecord::padCursorUp, 2}, {2, &PadRecord::padCursorUp, 1},
        {6, &PadRecord::padCursorUp, 5}, {6, &PadRecord::padCursorDown, 1}, {2, &PadRecord::padCursorRight, 3}, {3, &PadRecord::padCursorRight, 3},
        {5, &PadRecord::padCursorLeft, 4}, {1, &PadRecord::padCursorLeft, 1}};
    for (const auto& step : steps) EXPECT_EQ(FocusAfter(step.from, step.direction), step.to) << "from box " << step.from;
}

TEST_F(Menu, KeepsTheFocusOnTheRoster) {
    game.screen = Screen::CharacterSelect;
    game.menuBoxes.SetCount(30);
    // On the roster the neighbour is not the next number: right from 9 is 21, and down from 17 is
    // 19.
    EXPECT_EQ(FocusAfter(9, &PadRecord::padCursorRight), 21);
    EXPECT_EQ(FocusAfter(21, &PadRecord::padCursorLeft), 9);
    EXPECT_EQ(FocusAfter(17, &PadRecord::padCursorDown), 19);
    EXPECT_EQ(FocusAfter(30, &PadRecord::padCursorRight), 30);
}

TEST_F(Menu, StepsASettingOncePerPressAndKeepsItInRange) {
    game.keytim = 0;
    game.menuBoxes[2].menuClicked = 1;
    // The braces hold the step, the wait put into keytim, and the lowest and highest value. 2 + 1
    // passes the highest, so it wraps to 0; with AtEnds::Stop below it stays at 2.
    EXPECT_EQ(BrowseOption(game, 2, 2, {1, 3, 0, 2}), 0);
    EXPECT_EQ(game.keytim, 3);
    EXPECT_EQ(BrowseOption(game, 2, 0, {1, 3, 0, 2}), 0);  // still held
    game.keytim = 0;
    EXPECT_EQ(BrowseOption(game, 2, 2, {1, 3, 0, 2, AtEnds::Stop}), 2);
    game.menuBoxes[2].menuClicked = 0;
    // A value out of range is pulled back into it even without a press.
    EXPECT_EQ(BrowseOption(game, 2, 99, {1, 3, 0, 2, AtEnds::Stop}), 2);
    // Without a press a fraction must come back unchanged and be shown without the noise of binary
    // arithmetic.
    EXPECT_EQ(BrowseOption(game, 2, 0.85, {0.05, 2, 0.7, 1.2}), 0.85);
    EXPECT_EQ(game.menuBoxes[2].menuVariable, "0.85");
}

TEST_F(Menu, RefusesASettingThatIsNotOffered) {
    game.keytim = 0;
    game.menuBoxes[2].menuActive = 0;
    game.menuBoxes[2].menuClicked = 1;
    EXPECT_EQ(BrowseOption(game, 2, 1, {1, 3, 0, 2}), 1);
    // A refused press waits 10 instead of the 3 given by the caller.
    EXPECT_EQ(game.keytim, 10);
}

TEST(TitlePages, NameTheCareerThatCanBeContinued) {
    GameState game;
    game.screen = Screen::Title;
    game.screenPage = 3;
    const struct { int saved; const char* title; } careers[] = {
        {Career::None, "Continue"}, {Career::Wrestler, "Continue Wrestling"}, {Career::Booker, "Continue Booking"}};
    for (const auto& row : careers) {
        game.gamActive = row.saved;
        ChangeMenu(game);
        EXPECT_EQ(game.menuBoxes[1].menuTitle, row.title);
    }
}

TEST(TitlePages, ForgetThePressThatTurnedThem) {
    GameState game;
    game.screen = Screen::Title;
    game.screenPage = 1;
    // Left set, the click would go on to press something on the page that has just opened.
    game.cClick = 1;
    ChangeMenu(game);
    EXPECT_EQ(game.cClick, 0);
}

TEST(EditorPages, AllHaveTheirBoxes) {
    GameState game;
    game.screen = Screen::Editor;
    // The same game goes through all rows, so the last one, a page that does not exist, also shows
    // that the boxes of page 34 are cleared.
    const struct { int page, boxes; } pages[] = {{0, 7}, {1, 4}, {2, 4}, {3, 5}, {4, 5}, {5, 4}, {8, 5}, {13, 4}, {14, 13}, {21, 8}, {22, 8}, {23, 8},
                                                 {24, 3}, {25, 5}, {26, 6}, {30, 6}, {31, 4}, {32, 8}, {33, 6}, {34, 6}, {-1, 0}};
    for (const auto& row : pages) {
        game.screenPage = row.page;
        ChangeMenu(game);
        EXPECT_EQ(game.menuBoxes.Count(), row.boxes) << "page " << row.page;
    }
}

TEST(EditorPages, AreTranslatedButForTheNamesOfCommands) {
    GameState game;
    game.screen = Screen::Editor;
    game.optLanguage = Language::Japanese;
    for (const int page : {0, 1, 3, 14, 21, 23, 24, 25, 26, 30, 31, 22, 32, 34}) {
        game.screenPage = page;
        ChangeMenu(game);
        const bool staysEnglish = page == 22 || page == 32 || page == 34;
        // A lower-case Latin letter in a title counts as English. On the three pages that stay
        // English each box must have one, on the others none may.
        for (const MenuBoxRecord& box : game.menuBoxes)
            EXPECT_EQ(box.menuTitle.find_first_of("abcdefghijklmnopqrstuvwxyz") != std::string::npos, staysEnglish) << box.menuTitle;
    }
}
