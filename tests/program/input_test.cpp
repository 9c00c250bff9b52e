/*
 * Feeds hand-made touches, keys and typed text to a game and looks at the touch slots, gesture
 * counters and key flags that result. Events take effect as soon as TakeInputEvent or SetKeyStatus
 * gets them, but gestures are judged when FindGestures runs. Screen, control scheme and device
 * must be set before the event, because the same input means something else under another.
 */
#include <gtest/gtest.h>

#include "core/game_state.h"
#include "editors/edit_page.h"
#include "ui/controls/gestures.h"
#include "ui/controls/input.h"

namespace {

struct Hands : testing::Test {
    GameState game;
    Hands() { game.screen = Screen::Match; }
    void Do(InputKind kind, int finger, double x, double y) { TakeInputEvent(game, {.kind = kind, .id = finger, .x = x, .y = y}); }
    void Down(int finger, double x, double y) { Do(InputKind::FingerDown, finger, x, y); }
    void Move(int finger, double x, double y) { Do(InputKind::FingerMove, finger, x, y); }
    // The position is 0, 0 because a lifted finger is recognised by its id.
    void Up(int finger) { Do(InputKind::FingerUp, finger, 0, 0); }
};

}  // namespace

TEST_F(Hands, LeftThumbSteersAndRightFingersPress) {
    game.optControl = Scheme::Buttons;
    Down(7, 100, 300);
    Down(8, 700, 300);
    Down(9, 750, 300);
    // cTouch holds the finger's id plus one, so finger 7 is stored as 8 and 0 can mean that no
    // finger is there. The left side of the screen fills slot 1, the right side slots 2 and 3.
    EXPECT_EQ(game.touches[1].cTouch, 8);
    EXPECT_EQ(game.touches[2].cTouch, 9);
    EXPECT_EQ(game.touches[3].cTouch, 10);
}

TEST_F(Hands, AThirdFingerOnTheBodiesReplacesTheFirst) {
    game.optControl = Scheme::Touch;
    Down(1, 100, 300);
    Down(2, 200, 300);
    Down(3, 300, 300);
    EXPECT_EQ(game.touches[1].cTouch, 4);
    // Finger 1 has lost its slot to finger 3, so lifting it must not clear what finger 3 now
    // holds.
    Up(1);  // was replaced
    EXPECT_EQ(game.touches[1].cTouch, 4);
}

TEST_F(Hands, PinchIsSeenForAWhileAfterItEnds) {
    game.optControl = Scheme::Touch;
    Down(1, 100, 300);
    Down(2, 200, 300);
    Move(2, 160, 300);
    FindGestures(game);
    EXPECT_EQ(game.cPinch, 0);  // 60 of 100 is not near enough
    // The fingers began 100 apart; 59 is the first whole distance that counts as a pinch.
    Move(2, 159, 300);
    FindGestures(game);
    EXPECT_EQ(game.cPinch, 1);
    Up(2);
    // Each call without the pinch counts one further, up to 10, and then falls back to 0, so a
    // short pinch can still be noticed some frames later.
    for (const int seen : {2, 3, 4, 5, 6, 7, 8, 9, 10, 0}) {
        FindGestures(game);
        EXPECT_EQ(game.cPinch, seen);
    }
}

TEST_F(Hands, SpreadAndZigZagAreToldApart) {
    game.optControl = Scheme::Touch;
    Down(1, 100, 300);
    Move(1, 201, 300);
    FindGestures(game);
    EXPECT_EQ(game.cZigZag, 1);
    // The finger has gone right and then back past its start. The second stroke makes the count 2,
    // and the minus sign tells that it went left.
    Move(1, -1, 300);
    FindGestures(game);
    EXPECT_EQ(game.cZigZag, -2);
    // Finger 1 rests at -1, so the two start 100 apart and end 301 apart; a spread is told as -1.
    Down(2, 99, 300);
    Move(2, 300, 300);
    FindGestures(game);
    EXPECT_EQ(game.cPinch, -1);
}

TEST_F(Hands, AnswersOfASpeechAreNoTouchOnTheRing) {
    game.matchPromo = game.promoTim = 1;
    Down(1, 100, 340 * game.resY);
    EXPECT_EQ(game.touches[1].cTouch, 0);
}

TEST(Keys, AreNotTakenWhileANameIsTyped) {
    GameState game;
    game.screen = Screen::Editor;
    game.screenPage = 21;
    game.foc = 1;
    SetKeyStatus(game, 'P', 1);
    SetKeyStatus(game, Key::Esc, 1);
    // The letter belongs to the name being typed, while Esc must still lead out of the page.
    EXPECT_EQ(game.keyP, 0);
    EXPECT_EQ(game.cExit, 1);
}

TEST(Keys, EscLeavesTheCalibration) {
    GameState game;
    game.screen = Screen::Calibration;
    SetKeyStatus(game, Key::Esc, 1);
    // Here Esc leaves at once through go, and cExit stays clear.
    EXPECT_EQ(game.go, -1);
    EXPECT_EQ(game.cExit, 0);
}

TEST(Keys, ArePlainFlagsOnDesktopsAndNothingOnPhones) {
    GameState game;
    game.optDevice = Device::IOS;
    TakeInputEvent(game, {.kind = InputKind::KeyDown, .key = Key::Esc});
    EXPECT_EQ(game.cExit, 0);
    game.optDevice = Device::Android;
    TakeInputEvent(game, {.kind = InputKind::KeyDown, .key = 'A'});
    TakeInputEvent(game, {.kind = InputKind::KeyDown, .key = Key::Menu});
    EXPECT_EQ(game.keyA, 0);
    game.screen = Screen::Match;
    TakeInputEvent(game, {.kind = InputKind::KeyDown, .key = Key::Menu});
    EXPECT_EQ(game.cPause, 1);
    game.optDevice = Device::Desktop;
    TakeInputEvent(game, {.kind = InputKind::KeyDown, .key = '7'});
    EXPECT_EQ(game.keyNum[7], 1);
}

TEST(Keys, WriteOnlyLettersThatAllFontsHave) {
    // Accented Latin, Chinese and kana pass; Greek, Cyrillic, emoji, combining marks and invisible
    // characters are dropped one by one. The spaces around them stay, which is why three are left
    // before the X.
    const struct { const char *typed, *taken; } cases[] = {
        {"Ägir Žižka", "Ägir Žižka"}, {"王 リ", "王 リ"}, {"Ωmega Иван 😀 X", "mega   X"},
        {"Jose\u0301 \u200B\u202D", "Jose "}, {"👩🏽\u200D🔬1\uFE0F\u20E3", "1"}};
    for (const auto& row : cases) {
        GameState game;
        TakeInputEvent(game, {.kind = InputKind::Typed, .text = row.typed});
        EXPECT_EQ(game.textInput, row.taken);
    }
}

/// Whatever else was held when the name was reached would work as held for ever, and lead back to this page from any other.
TEST(Keys, AreReleasedWhileANameIsTyped) {
    GameState game;
    SetKeyStatus(game, 'Z', 1);
    game.screen = Screen::Editor;
    game.screenPage = EditPage::Profile;
    game.foc = 1;
    // Z was pressed before the page was reached and X on it, so the two show that a press is
    // ignored here but a release is not.
    SetKeyStatus(game, 'X', 1);
    EXPECT_EQ(game.keyX, 0);  // that is a letter
    SetKeyStatus(game, 'Z', 0);
    EXPECT_EQ(game.keyZ, 0);
}
