/*
 * Tests how controllers get a port, drive the menus and the players, and are calibrated. Plug and
 * Push put events into the game's input queue and Take hands all waiting ones to TakeInputEvent,
 * while Raw skips the queue for controls known only by name. After UnplugPad a test calls Take
 * itself before it looks at the result. Ports and players are counted from 1, and a human player
 * with pGamepad 0 plays by keys.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "core/game_state.h"
#include "ui/controls/calibration.h"
#include "ui/controls/control_assignment.h"
#include "ui/controls/controllers.h"
#include "ui/controls/input.h"
#include "ui/controls/key_prompts.h"
#include "ui/controls/pad_types.h"

namespace {

struct Controllers : testing::Test {
    // All tests of this fixture use one folder, so the constructor empties it before the stores
    // use it; otherwise a layout saved by one test could be known to the next.
    std::string folder = testing::TempDir() + "ringcraft_controllers";
    GameState game;
    Controllers() {
        std::filesystem::remove_all(folder);
        game.stores.KeepIn(folder);
        game.screen = Screen::Title;
    }
    void Take() {
        for (InputEvent event; game.inputQueue.Next(event);) TakeInputEvent(game, event);
    }
    int Plug(const char* name) {
        const int pad = game.inputQueue.PlugPad(name);
        Take();
        return pad;
    }
    void Push(int pad, PadPlace place, double value) {
        game.inputQueue.MovePad(pad, place, value);
        Take();
    }
    /// A control that only its maker knows.
    void Raw(int pad, const char* control, double value) {
        TakeInputEvent(game, {.kind = InputKind::PadControl, .id = pad, .control = control, .value = value});
    }
};

}  // namespace

TEST_F(Controllers, DriveTheMenusFromPortOne) {
    const int first = Plug("Any pad"), second = Plug("Another pad");
    EXPECT_EQ(game.optGamepad, 1);
    EXPECT_EQ(game.optControl, Scheme::Touch);
    // The second pad sets its own button but must not raise cExit, which belongs to port 1 here.
    Push(second, PadPlace::East, 1);
    EXPECT_EQ(game.pads[2].padButtonX, 1);
    EXPECT_EQ(game.cExit, 0);
    Push(first, PadPlace::East, 1);
    EXPECT_EQ(game.cExit, 1);
    EXPECT_FALSE(ButtonPressed(game));  // it goes back
    Push(first, PadPlace::East, 0);
    Push(first, PadPlace::South, 1);
    EXPECT_TRUE(ButtonPressed(game));
}

TEST_F(Controllers, FreeTheirPortAndRestWhenTheyGo) {
    const int first = Plug("Any pad");
    Plug("Another pad");
    // Still held when the pad goes: no release will come, so the unplugging itself has to put the
    // button back to 0.
    Push(first, PadPlace::South, 1);
    game.inputQueue.UnplugPad(first);
    Take();
    EXPECT_EQ(game.pads[1].padConnected, 0);
    EXPECT_EQ(game.pads[1].padButtonZ, 0);
    EXPECT_EQ(game.pads[2].padDeviceName, "Another pad");
    EXPECT_LT(game.optGamepad, 0);
    EXPECT_EQ(game.optControl, Scheme::Buttons);
    Plug("A third pad");
    EXPECT_EQ(game.pads[1].padDeviceName, "A third pad");
    EXPECT_EQ(game.optGamepad, 1);
}

TEST_F(Controllers, LeadTheMenusOnceTheFirstIsGoneAndTheyArePressed) {
    const int first = Plug("Any pad"), second = Plug("Another pad");
    game.inputQueue.UnplugPad(first);
    Take();
    game.screen = Screen::Match;
    Push(second, PadPlace::South, 1);
    EXPECT_EQ(game.pads[2].padButtonZ, 1) << "a match leaves everybody his number";
    // Let go before the screen changes, so that the next push is a new press. In a menu that press
    // moves the pad up to port 1 and does nothing else; only the one after it chooses.
    Push(second, PadPlace::South, 0);
    game.screen = Screen::Title;
    Push(second, PadPlace::South, 1);
    EXPECT_EQ(game.optGamepad, 1);
    EXPECT_FALSE(ButtonPressed(game)) << "the first press chooses nothing";
    Push(second, PadPlace::South, 0);
    Push(second, PadPlace::South, 1);
    EXPECT_TRUE(ButtonPressed(game));
}

TEST_F(Controllers, LeaveTheirPlayerToTheKeyboardUnlessSomebodySitsThere) {
    const int first = Plug("Any pad");
    game.players.SetCount(2);
    game.players[1].pControl = Control::Buttons;
    game.players[1].pGamepad = 1;
    game.inputQueue.UnplugPad(first);
    Take();
    EXPECT_EQ(game.players[1].pControl, Control::Buttons);
    EXPECT_EQ(game.players[1].pGamepad, 0);

    const int again = Plug("Any pad");
    // Player 1 still holds the keyboard, so player 2 has nothing to fall back on and goes to the
    // computer.
    game.players[2].pControl = Control::Buttons;
    game.players[2].pGamepad = 1;
    game.inputQueue.UnplugPad(again);
    Take();
    EXPECT_EQ(game.players[2].pControl, Control::Computer);
}

/// Start is pressed in a menu and let go in the match that it began.
TEST_F(Controllers, LowerOnTheNextScreenWhatTheyRaisedOnTheLast) {
    const int pad = Plug("Any pad");
    Push(pad, PadPlace::Start, 1);
    EXPECT_EQ(game.cAccess, 1);
    game.screen = Screen::Match;
    // The release must lower cAccess, which the press raised, whatever Start means in a match;
    // otherwise the flag would stay up.
    Push(pad, PadPlace::Start, 0);
    EXPECT_EQ(game.cAccess, 0);
    EXPECT_EQ(game.keyP, 0);
}

TEST_F(Controllers, ChangeNobodyElsesManWhenTheyComeAndGo) {
    const int first = Plug("Red pad"), second = Plug("Blue pad");
    game.screen = Screen::Match;
    game.players.SetCount(3);
    game.matchPlayer = 1;
    for (int id : {1, 2}) game.players[id].pControl = Control::Buttons, game.players[id].pGamepad = id;
    game.inputQueue.UnplugPad(second);
    Take();
    EXPECT_EQ(game.players[1].pGamepad, 1);
    // The newcomer may not disturb player 1, nor may player 2 end up on pad 1 as well.
    Plug("Green pad");
    EXPECT_EQ(game.players[1].pGamepad, 1);
    EXPECT_NE(game.players[2].pGamepad, 1);
    game.inputQueue.UnplugPad(first);
    Take();
    Plug("Red pad");
    EXPECT_EQ(game.players[1].pControl, Control::Buttons);
    EXPECT_EQ(game.players[1].pGamepad, 1);
}

TEST_F(Controllers, GoOnWithWhomeverTheirPlayerHasBecomeByKeys) {
    const int pad = Plug("Any pad");
    game.screen = Screen::Match;
    game.players.SetCount(2);
    game.matchPlayer = 1;
    game.players[1].pControl = Control::Buttons, game.players[1].pGamepad = 1;
    game.inputQueue.UnplugPad(pad);
    Take();
    // From here the human is player 2, so the pad must go to him and not to the number that lost
    // it.
    PassControl(game, game.players[1], game.players[2]);  // he has tagged his partner
    Plug("Any pad");
    EXPECT_EQ(game.players[2].pGamepad, 1);
    EXPECT_EQ(game.players[1].pControl, Control::Computer);
}

TEST_F(Controllers, FindSomebodyFreeWhenAFriendHasSwitchedToTheirMan) {
    Plug("Red pad");
    game.screen = Screen::Match;
    game.optControl = Scheme::Buttons, game.optMultiplayer = Humans::Versus;
    game.players.SetCount(game.no_plays = 4);
    for (const int other : {1, 2}) {  // by keys, by controller
        const int second = Plug("Blue pad");
        game.matchPlayer = 1;
        // Sets everybody afresh, since the round before has moved the pads: player 1 has the keys
        // (0), player 2 the red pad (1), player 3 the blue one (2).
        for (const int id : {1, 2, 3}) game.players[id].pControl = Control::Buttons, game.players[id].pGamepad = id - 1;
        game.players[4].pControl = Control::Computer, game.players[4].pGamepad = 0;
        game.inputQueue.UnplugPad(second);
        Take();
        // The friend takes over player 3 while the blue pad is away. For other = 1, player 3 then
        // plays by keys with pGamepad 0, and the returning blue pad goes to the abandoned player 1
        // as pad 2. For other = 2, player 3 has pad 1 and player 2 gets the blue one.
        PassControl(game, game.players[other], game.players[3]);
        const int blue = Plug("Blue pad");
        EXPECT_EQ(game.players[3].pGamepad, other - 1);
        EXPECT_EQ(game.players[other].pGamepad, 2) << "he would only watch";
        game.inputQueue.UnplugPad(blue);
        Take();
    }
}

TEST_F(Controllers, OfAConsolePauseTheMatchWhenTheyGoAndTheNextMovesUp) {
    game.optDevice = Device::Television;
    const int first = Plug("Red pad");
    Plug("Blue pad");
    game.screen = Screen::Match;
    game.players.SetCount(2);
    game.matchPlayer = 1;
    for (int id : {1, 2}) game.players[id].pControl = Control::Buttons, game.players[id].pGamepad = id;
    // Blue now moves from port 2 to port 1, and its player's pGamepad must follow from 2 to 1, or
    // he would be tied to an empty port. Red then returns as pad 2 and still finds player 1.
    game.inputQueue.UnplugPad(first);
    Take();
    EXPECT_EQ(game.cPause, 1);
    EXPECT_EQ(game.pads[1].padDeviceName, "Blue pad");
    EXPECT_EQ(game.players[2].pGamepad, 1);
    std::vector<Clip> legend;
    NameControls(game, legend);
    EXPECT_EQ(legend.front()->Art(), "ButtonPrompts") << "it has no keys";
    Plug("Red pad");
    EXPECT_EQ(game.players[1].pGamepad, 2);
    EXPECT_EQ(game.players[1].pControl, Control::Buttons);
}

TEST_F(Controllers, LeaveTheOldCalibrationWhenANewOneIsGivenUp) {
    const int pad = Plug("Home-made pad");
    game.ownLayout.padMap[1] = "BUTTON_7";
    game.screen = Screen::Calibration;
    OpenCalibration(game);
    // One step is taken and the rest are not, so the layout in use must not change yet.
    Raw(pad, "BUTTON_50", 1);
    EXPECT_EQ(game.ownLayout.padMap[1], "BUTTON_7");
}

TEST_F(Controllers, ThatAreNoneTakeNoPort) {
    // This device is turned away by its name. Had it taken port 1, the real pad after it could not
    // have it.
    Plug("uinput-fpc");
    EXPECT_LT(game.optGamepad, 0);
    Plug("Any pad");
    EXPECT_EQ(game.pads[1].padDeviceName, "Any pad");
}

TEST_F(Controllers, AFifthPlaysAlongWithTheFirst) {
    for (const char* name : {"a", "b", "c", "d"}) Plug(name);
    // The first four pads fill the ports, so the fifth gets none of its own and its presses show
    // on port 1.
    const int fifth = Plug("e");
    Push(fifth, PadPlace::West, 1);
    EXPECT_EQ(game.pads[1].padButtonA, 1);
}

TEST_F(Controllers, KnowTheirFamilyByName) {
    const struct { const char* name; int desktop, android, ios, television, mac; } names[] = {
        {"Nyko", 1, 4, 4, 0, 5}, {"Moga Pro HID", 1, 3, 3, 0, 5}, {"MotioninJoy Virtual Game Controller", 2, 2, 2, 0, 5}, {"xpad", 1, 7, 1, 0, 5},
        {"PLAYSTATION(R)3 Controller", 2, 2, 2, 0, 6}, {"Wireless Controller", 5, 8, 5, 0, 5}, {"Anything", 1, 7, 1, 0, 5}, {"", 1, 7, 1, 0, 5}};
    // mac falls back to 0 on every call, so the last check of a row does not carry over into the
    // next.
    const auto type = [&](const char* name, int device, int mac = 0) {
        game.optDevice = device;
        game.optMac = mac;
        return PadTypeOf(game, name);
    };
    for (const auto& row : names) {
        EXPECT_EQ(type(row.name, Device::Desktop), row.desktop) << row.name;
        EXPECT_EQ(type(row.name, Device::Android), row.android) << row.name;
        EXPECT_EQ(type(row.name, Device::IOS), row.ios) << row.name;
        EXPECT_EQ(type(row.name, Device::AmazonAndroid), row.ios) << row.name;
        EXPECT_EQ(type(row.name, Device::Television), row.television) << row.name;
        EXPECT_EQ(type(row.name, Device::Desktop, 1), row.mac) << row.name;
    }
}

TEST_F(Controllers, ReadACrossThatIsOneAxis) {
    // Set before the pad is plugged in, because the type found for a name depends on the device:
    // xpad is 7 on Android but 1 on a desktop.
    game.optDevice = Device::Android;
    const int pad = Plug("xpad");
    Raw(pad, "AXIS_16", -1);
    EXPECT_EQ(game.pads[1].padCursorUp, 1);
    EXPECT_EQ(game.pads[1].padCursorDown, 0);
    Raw(pad, "AXIS_16", 0);
    EXPECT_EQ(game.pads[1].padCursorUp, 0);
    Raw(pad, "AXIS_16", 1);
    EXPECT_EQ(game.pads[1].padCursorDown, 1);
}

TEST_F(Controllers, HaveADeadZone) {
    const int pad = Plug("Any pad");
    // The limit of 0.3 itself still counts, and a value that reaches it is passed on as it is, not
    // stretched to start from 0.
    const struct { double pushed, read; } values[] = {{0.29, 0}, {0.3, 0.3}, {-0.3, -0.3}, {-0.29, 0}};
    for (const auto& row : values) {
        Push(pad, PadPlace::LeftX, row.pushed);
        EXPECT_EQ(game.pads[1].padLeftStickX, row.read);
    }
}

TEST_F(Controllers, PauseTheMatchInsteadOfLeavingIt) {
    const int pad = Plug("Any pad");
    game.screen = Screen::Match;
    Push(pad, PadPlace::Select, 1);
    EXPECT_EQ(game.cExit, 1);  // before the bell
    // The bell rings while Select is held. From now on Select pauses through keyP, and neither
    // East nor the left shoulder may raise cExit.
    game.matchState = 1;
    Push(pad, PadPlace::Select, 0);
    EXPECT_EQ(game.cExit, 0);  // it was raised before the bell and is lowered after it
    Push(pad, PadPlace::Select, 1);
    EXPECT_EQ(game.keyP, 1);
    Push(pad, PadPlace::East, 1);
    Push(pad, PadPlace::LeftShoulder, 1);
    EXPECT_EQ(game.cExit, 0);
}

TEST_F(Controllers, AreCalibratedOnceAndKnownAtTheNextStart) {
    const int pad = Plug("Home-made pad");
    game.screen = Screen::Calibration;
    OpenCalibration(game);
    for (int press = 1; press <= 19; ++press) {
        // Step 1 is given BUTTON_41 and step 5 BUTTON_45, while step 13 gets AXIS_53. Clearing
        // keytim ends the wait after the last accepted press; BUTTON_99 comes during the new wait
        // and must not use up a step.
        const std::string control = (press == 13 ? "AXIS_" : "BUTTON_") + std::to_string(press + 40);
        game.keytim = 0;
        Raw(pad, control.c_str(), 0.89);  // not far enough
        Raw(pad, control.c_str(), 1);
        Raw(pad, "BUTTON_99", 1);         // too soon
    }
    Raw(pad, "BUTTON_41", 1);
    ASSERT_EQ(game.foc, CalibrationDone);
    FinishCalibration(game);

    // A second GameState on the same folder plays the next start of the program. The events below
    // give their place as Unknown, so only the stored layout can tell what each control does.
    GameState next;
    next.stores.KeepIn(folder);
    const int same = next.inputQueue.PlugPad("Home-made pad");
    next.inputQueue.Push({.kind = InputKind::PadControl, .id = same, .control = "BUTTON_45", .place = PadPlace::Unknown, .value = 1});
    next.inputQueue.Push({.kind = InputKind::PadControl, .id = same, .control = "AXIS_53", .place = PadPlace::Unknown, .value = 1});
    for (InputEvent event; next.inputQueue.Next(event);) TakeInputEvent(next, event);
    EXPECT_EQ(next.pads[1].padType, PadType::OwnLayout);
    EXPECT_EQ(next.pads[1].padButtonZ, 1);
    EXPECT_EQ(next.pads[1].padLeftStickX, -1);  // it was pushed to the left at that step
}

TEST_F(Controllers, AreNotLeftWithASingleButtonByWhoeverPressesItToLeaveTheCalibration) {
    const int pad = Plug("Any pad");
    game.screen = Screen::Calibration;
    OpenCalibration(game);
    for (int press = 1; press <= 3; ++press) {
        // Checked before each press, so two presses of the same button do not leave yet, and the
        // third does.
        EXPECT_EQ(game.go, 0);
        game.keytim = 0;
        Raw(pad, "BUTTON_5", 1);
    }
    EXPECT_LT(game.go, 0);
}

TEST_F(Controllers, EndTheirCalibrationWhenTheyGo) {
    const int pad = Plug("Any pad");
    game.screen = Screen::Calibration;
    OpenCalibration(game);
    // The pad can send nothing more to finish or leave the steps, so its going has to end the
    // screen.
    game.inputQueue.UnplugPad(pad);
    Take();
    EXPECT_LT(game.go, 0);
}
