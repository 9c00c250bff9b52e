/*
 * Opens the settings screens, steps their boxes with Press and compares the text shown with the
 * option behind it. Open starts the program anew each time, so whatever a test puts into build or
 * the store beforehand takes effect. Further tests look at when options are saved, at which
 * controls a device offers, and at calibration, which runs by a count of frames.
 */
#include "program.h"
#include "ui/controls/input.h"

struct Settings : Program {
    void Open(int screen) {
        StartAtTitle();
        running->screen = screen;
        LeaveScreen(*running);
        Run(1);
    }
    const std::string& Value(int box) { return running->menuBoxes[box].menuVariable; }
};

TEST_F(Settings, StepAndStopOrWrapAtTheirEnds) {
    Open(Screen::Options);
    EXPECT_EQ(Value(4), "130%");
    Press(5);
    EXPECT_EQ(Value(5), "Off");
    // A box with two values comes round again: On, Off, On.
    Press(5);
    EXPECT_EQ(Value(5), "On");
    for (int i = 0; i < 3; ++i) Press(3);
    EXPECT_EQ(Value(3), "Long");
    Press(9, -1);
    EXPECT_EQ(Value(9), "70%");
    EXPECT_DOUBLE_EQ(running->chThemeVol, 0.7) << "heard at once";
}

TEST_F(Settings, AreSavedWhereverTheirScreenLeads) {
    Open(Screen::Options);
    Press(2);
    // Box 10 leads to another settings screen instead of back to the title, and leaving that way
    // has to save as well.
    Press(10);
    ASSERT_EQ(running->screen, Screen::Display);
    EXPECT_NE(ReadStore("Options").find("\"optLevel\": 3"), std::string::npos);
}

TEST_F(Settings, OfferTheControlsThatTheDeviceHas) {
    struct Row { int device, optGamepad; const char *first, *second, *third, *prompts; };
    // Two presses go through the choices: a desktop without a pad is back at Keyboard after the
    // second, while the television has nothing but Gamepad and stays there.
    for (const Row& row : {Row{Device::Desktop, -1, "Keyboard", "AI", "Keyboard", "Prompts"},
                           {Device::Android, -1, "Virtual Buttons", "Touch Screen", "AI", "Button Size"},
                           {Device::Television, 1, "Gamepad", "Gamepad", "Gamepad", "Prompts"}}) {
        // Must be set before Open, which starts the program with it.
        build.device = row.device;
        Open(Screen::Controls);
        EXPECT_EQ(Value(1), row.first) << row.device;
        Press(1);
        EXPECT_EQ(Value(1), row.second) << row.device;
        Press(1);
        EXPECT_EQ(Value(1), row.third) << row.device;
        EXPECT_EQ(running->menuBoxes[4].menuTitle, row.prompts) << row.device;
        EXPECT_EQ(running->menuBoxes[5].menuActive, 0) << "nothing to calibrate";
    }
}

TEST_F(Settings, GiveTheMenusToTheKeyboardWhenItIsChosen) {
    StartAtTitle();
    running->inputQueue.PlugPad("Pad");
    Run(1);
    EXPECT_EQ(running->optGamepad, 1);
    running->screen = Screen::Controls;
    LeaveScreen(*running);
    Run(1);
    EXPECT_EQ(Value(1), "Gamepad");
    // A step backwards from Gamepad reaches Keyboard. Having the pad plugged in had set optGamepad
    // to 1, and the choice has to bring it down to 0 although the pad is still there.
    Press(1, -1);
    EXPECT_EQ(Value(1), "Keyboard");
    // Gives the screen time to settle, so that Esc is heeded.
    Run(12);
    PressKey(Key::Esc);
    EXPECT_EQ(running->screen, Screen::Options);
    EXPECT_EQ(running->optGamepad, 0);
}

TEST_F(Settings, FitThePictureAtOnceWhereItIsChosen) {
    for (const int device : {Device::SecondDesktop, Device::Android}) {
        build.device = device;
        Open(Screen::Display);
        // Gives the step a known start, whatever the device began with.
        running->optResolution = 1;
        Press(1);
        EXPECT_EQ(Value(1), "Cropped");
        EXPECT_EQ(running->Fit(), StageFit::Cropped) << device;
    }
}

TEST_F(Settings, RaiseACastLimitThatIsTooLow) {
    // Written before the start so that it is loaded; the 2 must be raised in the option itself and
    // not just in the text.
    WriteStore("Options", R"({"optCastLimit": 2})");
    Open(Screen::Display);
    EXPECT_EQ(Value(2), "4 Characters");
    EXPECT_EQ(running->optCastLimit, 4);
}

TEST_F(Settings, CalibrationEndsWithoutAnAnswer) {
    StartAtTitle();
    running->inputQueue.PlugPad("Pad");
    Run(1);
    running->screen = Screen::Calibration;
    LeaveScreen(*running);
    // After 300 frames the screen is still waiting and two more end it. Nothing is stored, so an
    // abandoned calibration leaves no half-filled answers.
    Run(300);
    EXPECT_EQ(running->screen, Screen::Calibration);
    Run(2);
    EXPECT_EQ(running->screen, Screen::Controls);
    EXPECT_TRUE(ReadStore("Calibration").empty());
}

TEST_F(Settings, CalibrationAsksForTheBackButtonToo) {
    StartAtTitle();
    const int pad = running->inputQueue.PlugPad("Pad");
    Run(1);
    running->screen = Screen::Calibration;
    LeaveScreen(*running);
    Run(20);
    // East is a pad button that could also mean going back. Here it must count as the answer and
    // move foc to question 2, while Esc on the keyboard still leaves.
    running->inputQueue.MovePad(pad, PadPlace::East, 1);
    Run(5);
    EXPECT_EQ(running->screen, Screen::Calibration);
    EXPECT_EQ(running->foc, 2) << "it was taken as the answer";
    running->inputQueue.Push({.kind = InputKind::KeyDown, .key = Key::Esc});
    Run(1);
    EXPECT_EQ(running->screen, Screen::Controls);
}

TEST_F(Settings, LanguageIsChosenByItsFlag) {
    Open(Screen::Language);
    Run(11);
    // The picture belongs to the language screen, so its place is read before the frames that
    // leave that screen.
    const Picture& chinese = *running->gFlag[1];
    running->inputQueue.Push({.kind = InputKind::PointerDown, .x = chinese.x, .y = chinese.y});
    Run(6);
    EXPECT_EQ(running->screen, Screen::Title);
    EXPECT_EQ(running->optLanguage, Language::Chinese);
}
