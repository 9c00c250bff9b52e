#pragma once
#include "core/table.h"
#include "stage/clip.h"
#include "stage/text_field.h"

#include <string>
#include <vector>

/// One text of the screen and its shadow.
struct TextPair {
    static constexpr const char* kind = "The screen's texts";
    int id = 0;
    TextField textOutline, textMessage;
};

/// The texts that a screen writes while it runs. Each frame hides them all; what is written again is seen.
/// Ids 1..menuTextCount belong to the menu boxes, a screen's own texts lie above.
struct TextPool {
    Table<TextPair> textFields;  ///< a count of 0 is no pool
    std::string textInput;       ///< what was typed into a name entry
};

/// The caption that slides in at the bottom left of a match.
struct CommentaryBanner {
    int comTim = 0;  ///< its frames; 0 is no banner
    std::string comText, comSubText;
    int comColour = 0xFFFFFF, comSubColour = 0xFFAD19;
    int comTextX = 0, comTextY = 0, comIconX = 0, comIconY = 0;  ///< design units
    Clip gFist;
};

namespace BoxType { enum : int { Button = 1, ValueBelow = 2, ValueBeside = 3 }; }

/// One plate of a menu: a caption and, for a setting, its value.
struct MenuBoxRecord {
    static constexpr const char* kind = "The menu";
    int id = 0;
    Clip menuBox;
    int menuType = BoxType::Button;
    double menuX = 0, menuY = 0;  ///< its centre in stage pixels
    std::string menuTitle, menuVariable = "0";
    int menuTitleID = 0, menuVariableID = 0;
    int menuActive = 1;    ///< 0 refuses presses, below 0 is hidden
    int menuColoured = 1;  ///< the tint last given
    int menuClicked = 0;   ///< this frame's press: -1 left half or a step back, 1 right half or a step on
};

struct MenuModel {
    Table<MenuBoxRecord> menuBoxes;
    int menuTextCount = 0;  ///< how many text ids the boxes use
    int menuActiveColourA = 0xFF4444, menuInactiveColourA = 0xAA1111;  ///< captions
    int menuActiveColourB = 0xFFFFFF, menuInactiveColourB = 0xAAAAAA;  ///< values
    ListFrom1<Clip, 3> menuArrow;  ///< entry 0 is the back arrow of every screen
    ListFrom1<Clip, 3> menuSlider;
    ListFrom1<int, 3> menuSliderClicked;
};

struct MenuScrolling {
    double scrollX = 0, scrollY = 0, scrollTX = 0, scrollSpeedY = 0;
    double scrollLimit = 600;
    int scrollTim = 0;
};

/// The library from which the editor picks a move, ordered by name. Rows count from 0.
struct PickList {
    std::vector<int> libAlphabet;
    int no_options = 0;  ///< the last row
    int listReturnPage = 0, listReturnFoc = 0;
};

/// One finger on the screen, in stage pixels.
struct TouchRecord {
    int cTouch = 0;  ///< the finger's id + 1, 0 when free
    double cTouchX = 0, cTouchY = 0;
    double cTouchSX = 0, cTouchSY = 0;  ///< where it started
    int cTouchTim = 0;                  ///< frames held, or below 0 free
};

/// What the player does with his hands, as the last events told it.
struct InputState {
    ListFrom1<TouchRecord, 3> touches;
    int cTouchCount = 0;
    int cPinch = 0;   ///< 1 pinch, -1 spread; beyond, frames since it ended
    int cZigZag = 0;
    int cCirclePoint = 0, cCircleProgress = 0;  ///< quarter turns round the first person, clockwise above 0; only with optCircles
    int cClick = 0;   ///< 1 pressed (some screens count it up), -1 released and not yet taken
    int cTaps = 0;    ///< presses that have ended, for whoever counts them
    double cMouseX = 0, cMouseY = 0, cMouseSX = 0, cMouseSY = 0;
    int cDoubleClick = 0, cDoubleClickTim = 0;
    double cWheel = 0;    ///< notches of the mouse wheel in this frame, above 0 to the top
    int cExit = 0, cAccess = 0, cPause = 0;
    int menuByKeys = 0;   ///< arrows and Enter lead through the menus, until the mouse moves
    int cUp = 0, cDown = 0, cLeft = 0, cRight = 0;
    int keyA = 0, keyS = 0, keyD = 0, keyF = 0, keyG = 0, keyL = 0, keyZ = 0, keyX = 0, keyC = 0, keyP = 0, keyB = 0,
        keyW = 0, keyI = 0, keyT = 0, keyY = 0;
    int keySpace = 0, keyEnter = 0, keyShift = 0, keyCtrl = 0, keyTab = 0, keyDelete = 0, keyMinus = 0, keyPlus = 0,
        keyAngleLeft = 0, keyAngleRight = 0;
    ListFrom1<int, 9> keyNum;  ///< digits 0..9
};

/// One port, 0 the keyboard or the on-screen controls, 1..4 controllers. Port 1 drives the menus.
struct PadRecord {
    static constexpr const char* kind = "The controllers";
    int id = 0;
    int device = 0;  ///< the controller's id on the stage
    std::string padDeviceName;
    int padConnected = 0;
    int padType = 0;  ///< which layout it uses
    double padCursorUp = 0, padCursorDown = 0, padCursorLeft = 0, padCursorRight = 0;  ///< the cross alone
    double padUp = 0, padDown = 0, padLeft = 0, padRight = 0;                          ///< cross and left stick
    double padLeftStickX = 0, padLeftStickY = 0, padRightStickX = 0, padRightStickY = 0;
    double padLeftStickPress = 0, padRightStickPress = 0;
    double padButtonA = 0, padButtonS = 0, padButtonZ = 0, padButtonX = 0;  ///< left, top, bottom and right face button
    double padLeftShoulder = 0, padRightShoulder = 0, padLeftTrigger = 0, padRightTrigger = 0;
    double padSelect = 0, padStart = 0;
    int padTaunt = 0;
    int padSwitchTim = 0;  ///< frames until what is held leads to the next man
};

/// Which control of a controller plays which part.
struct PadLayout {
    ListFrom1<std::string, 21> padMap;
    int padInvertLeftX = 0, padInvertLeftY = 0, padInvertRightX = 0, padInvertRightY = 0;
};

/// A controller that left during a match, and whom it drove.
struct MissingPad {
    std::string name;
    int player = 0;  ///< 0 when he went on by keyboard or screen
};

struct PadState {
    Table<PadRecord, 4> pads;
    PadLayout ownLayout;        ///< the player's own, captured on the calibration screen
    PadLayout newLayout;        ///< the one that is being captured
    std::string padCalibrated;  ///< the controller it was made for
    std::vector<MissingPad> missingPads;
    int controlWithoutPad = 1;  ///< optControl as it was before the first controller came
    ListFrom1<int InputState::*, 20> padRaised;  ///< by slot of a layout: what a control that is held has raised
};

/// What the match screen shows of the controls.
struct ScreenControls {
    ListFrom1<Clip, 4> gDirection;  ///< up, right, down, left
    ListFrom1<Clip, 5> gButton;     ///< attack, grapple, run, pick up, taunt
    double buttonResX = 1, buttonResY = 1;
    int buttonIndent = 0;
    ListFrom1<Clip, 13> gKey;
    Clip gClockPlate;
    int no_keys = 0;
    std::string keyMessage;
    int keyMessageTim = 0;
};

struct UiState : TextPool, CommentaryBanner, MenuModel, MenuScrolling, PickList, InputState, PadState, ScreenControls {};
