/*
 * Takes in each input event and turns it into shared state that the rest of the game reads: touch
 * slots, pointer, key flags and typed text. TakeInputEvent is the entry and chooses by kind;
 * controller events go on to the functions that manage ports. A key press first passes the menu,
 * which may swallow it, then the name being edited, and last SetKeyStatus. Most flags hold a state
 * and not an event, so the release has to arrive as well to lower them.
 */
#include "ui/controls/input.h"

#include <algorithm>
#include <cctype>
#include <iterator>

#include "core/game_state.h"
#include "core/options.h"
#include "editors/edit_page.h"
#include "ui/access_hint.h"
#include "ui/controls/controllers.h"
#include "ui/formatting.h"

namespace {

// ---- Fingers ----

int SlotFor(const GameState& game, double x) {
    if (game.optControl == Scheme::Buttons) {
        if (x < game.screenWidth / 2.0) return 1;
        // The left half always gets slot 1, even when a finger is there already. On the right a
        // second finger goes to slot 3 and leaves the one in slot 2 alone.
        return game.touches[2].cTouch == 0 ? 2 : 3;
    }
    // cTouchCount is the slot last given out, not the number of fingers. A second finger gets slot
    // 2 while the first is down; a third one starts again at slot 1 and replaces what was there.
    const bool next = game.cTouchCount == 1 && game.touches[1].cTouch != 0;
    return next ? 2 : 1;
}

void TouchBegin(GameState& game, const InputEvent& event) {
    // A finger on the answers gets no slot, so its later moves find no record and are ignored.
    if (OnAnswers(game, event.y)) return;
    game.cTouchCount = SlotFor(game, event.x);
    // The id is stored one higher because 0 marks a free slot: finger 0 becomes 1. Start and
    // present place are the same at first.
    game.touches[game.cTouchCount] = {event.id + 1, event.x, event.y, event.x, event.y, 0};
    game.cPinch = game.cZigZag = game.cCirclePoint = game.cCircleProgress = 0;
}

TouchRecord* TouchOf(GameState& game, int finger) {
    for (int slot = 3; slot >= 1; --slot)
        if (game.touches[slot].cTouch == finger + 1) return &game.touches[slot];
    return nullptr;
}

void TouchMove(GameState& game, const InputEvent& event) {
    TouchRecord* touch = TouchOf(game, event.id);
    if (!touch) return;
    touch->cTouchX = event.x;
    touch->cTouchY = event.y;
}

void TouchRelease(GameState& game, const InputEvent& event) {
    // Only the mark goes; the places stay readable after the finger has lifted.
    if (TouchRecord* touch = TouchOf(game, event.id)) touch->cTouch = 0;
}

// ---- Pointer ----

void MousePress(GameState& game, const InputEvent& event) {
    // The start of a drag is noted only when no press is under way; another press before the
    // release moves just the present place.
    if (game.cClick <= 0) {
        game.cMouseSX = event.x;
        game.cMouseSY = event.y;
    }
    game.cMouseX = event.x;
    game.cMouseY = event.y;
    game.cClick = 1;
    if (OnDesktop(game)) game.ShowPointer(true);
}

/// Of a press that began on the screen before, its end means nothing either.
void MouseRelease(GameState& game) {
    // 1 is a press that is held and -1 one that has ended. At 0 no press is known, so the release
    // leaves it at 0.
    if (game.cClick != 0) game.cClick = -1;
    game.cTaps += 1;
}

// ---- Keys ----

struct KeyRow { int key; int InputState::*flag; };
constexpr KeyRow keys[] = {
    {Key::Up, &InputState::cUp}, {Key::Down, &InputState::cDown}, {Key::Left, &InputState::cLeft}, {Key::Right, &InputState::cRight},
    {Key::Space, &InputState::keySpace}, {Key::Enter, &InputState::keyEnter}, {Key::Shift, &InputState::keyShift}, {Key::Ctrl, &InputState::keyCtrl},
    {Key::Tab, &InputState::keyTab}, {Key::Backspace, &InputState::keyDelete}, {Key::Delete, &InputState::keyDelete},
    {Key::Minus, &InputState::keyMinus}, {Key::Equals, &InputState::keyPlus},
    {Key::Comma, &InputState::keyAngleLeft}, {Key::FullStop, &InputState::keyAngleRight},
    {'A', &InputState::keyA}, {'B', &InputState::keyB}, {'C', &InputState::keyC}, {'D', &InputState::keyD}, {'F', &InputState::keyF},
    {'G', &InputState::keyG}, {'I', &InputState::keyI}, {'L', &InputState::keyL}, {'P', &InputState::keyP}, {'S', &InputState::keyS},
    {'T', &InputState::keyT}, {'W', &InputState::keyW}, {'X', &InputState::keyX}, {'Y', &InputState::keyY}, {'Z', &InputState::keyZ}};

bool TypingAName(const GameState& game) { return game.screen == Screen::Editor && game.screenPage == EditPage::Profile && game.foc == 1; }

bool IsUpOrDown(int key) { return key == Key::Up || key == Key::Down; }

/// The first key only shows what has the focus.
bool TakesOverMenu(GameState& game, int key) {
    const bool leads = key == Key::Enter || IsUpOrDown(key) || key == Key::Left || key == Key::Right;
    const bool free = game.menuByKeys == 0 && OnDesktop(game) && game.optGamepad <= 0 && TakesMenuKeys(game);
    if (!leads || !free || TypingAName(game)) return false;
    game.menuByKeys = 1;
    game.ShowPointer(false);
    ShowAccessHints(game);
    // The press is swallowed only where boxes can show the focus; without boxes it goes on to do
    // its usual work. The next press passes in either case, since menuByKeys is now set.
    return game.menuBoxes.Count() > 0;
}

/// On every device these work on the name itself.
void EditName(GameState& game, int key, int held) {
    if (key == Key::Backspace || key == Key::Delete) game.keyDelete = held;
    if (key == Key::Enter) game.keyEnter = held;
}

/// Letters that would be shown as boxes are not taken.
void TakeText(GameState& game, std::string_view text) {
    while (!text.empty()) {
        // A letter may take several bytes, so the text is cut by the size of the whole letter. The
        // loop ends only because FirstLetter returns at least one byte.
        const std::string letter = FirstLetter(text);
        if (game.CanWrite(letter)) game.textInput += letter;
        text.remove_prefix(letter.size());
    }
}

void ToggleFullScreen(GameState& game) {
    // Asks for the real state of the window instead of trusting the option.
    game.optFullscreen = game.IsFullScreen() ? FullScreen::Windowed : FullScreen::LowRes;
    ApplyFullscreen(game);
}

void NoteDesktopKey(GameState& game, int key, int held) {
    const auto found = std::find_if(std::begin(keys), std::end(keys), [&](const KeyRow& row) { return row.key == key; });
    if (found != std::end(keys)) game.*(found->flag) = held;
    if (key >= '0' && key <= '9') game.keyNum[key - '0'] = held;
    // While keys lead the menu, Tab also acts as cAccess. Its release writes 0 on any screen, so
    // the flag cannot stay raised when the screen has changed meanwhile.
    if (key == Key::Tab && game.menuByKeys > 0) game.cAccess = held && TakesMenuKeys(game);
    if (key == 'W' && held && game.keyCtrl && game.optDevice == Device::Desktop) ToggleFullScreen(game);
}

/// Such a controller has keys of its own that arrive as the device's.
bool SendsDeviceKeys(const PadRecord& pad) {
    // front() must not be called on an empty name, and tolower needs the cast because a negative
    // char is outside its range.
    return pad.padType == 4 || (!pad.padDeviceName.empty() && std::tolower(static_cast<unsigned char>(pad.padDeviceName.front())) == 'n');
}

void LeaveScreen(GameState& game, int held) {
    // Calibration ends on the press or the release alike; elsewhere cExit follows the key.
    if (game.screen == Screen::Calibration) game.go = -1;
    else game.cExit = held;
}

}  // namespace

bool OnAnswers(const GameState& game, double y) {
    // The limit grows with the screen: with resY 2 the answers begin below 670.
    return game.screen == Screen::Match && game.matchPromo > 0 && game.promoTim > 0 && y > 335 * game.resY;
}

void SetKeyStatus(GameState& game, int key, int held) {
    // Only presses count as letters. Up and Down are let through while keys lead, since they move
    // the focus off the name.
    const bool leavesName = game.menuByKeys > 0 && IsUpOrDown(key), isLetter = held > 0 && TypingAName(game) && !leavesName;
    if (OnDesktop(game) && !isLetter) NoteDesktopKey(game, key, held);  // what was pressed before is released there, too
    const bool fromPad = SendsDeviceKeys(game.pads[1]);
    switch (key) {
        case Key::Esc: return LeaveScreen(game, held);
        case Key::Back:
            // During calibration a Back that may come from the controller must not end the screen.
            // Elsewhere Back counts without a controller, or when the controller may have sent it;
            // otherwise it is ignored.
            if (game.screen == Screen::Calibration ? !fromPad : game.optGamepad <= 0 || fromPad) LeaveScreen(game, held);
            return;
        case Key::Menu:
            if (game.screen == Screen::Match && held && !fromPad) game.cPause = 1;
            return;
        default: return;
    }
}

void TakeInputEvent(GameState& game, const InputEvent& event) {
    switch (event.kind) {
        case InputKind::FingerDown: return TouchBegin(game, event);
        case InputKind::FingerMove: return TouchMove(game, event);
        case InputKind::FingerUp: return TouchRelease(game, event);
        case InputKind::PointerMove: return LetMouseLead(game);
        case InputKind::PointerDown: return LetMouseLead(game), MousePress(game, event);
        case InputKind::PointerUp: return MouseRelease(game);
        case InputKind::Wheel: game.cWheel += event.value; return;
        case InputKind::KeyDown:
            if (TakesOverMenu(game, event.key)) return;
            [[fallthrough]];
        case InputKind::KeyUp:
            // EditName comes first and does not replace SetKeyStatus: while a name is typed, the
            // latter skips the desktop flags for most presses, so Enter and Backspace would
            // otherwise be lost. On iOS it is the only one of the two that runs.
            if (TypingAName(game)) EditName(game, event.key, event.kind == InputKind::KeyDown);
            if (game.optDevice != Device::IOS) SetKeyStatus(game, event.key, event.kind == InputKind::KeyDown);
            return;
        case InputKind::Typed: return TakeText(game, event.text);
        case InputKind::PadAdded: return ControllerActivated(game);
        case InputKind::PadRemoved: return ControllerRemoved(game, event);
        case InputKind::PadControl: return MapGamepad(game, event);
        default: return;
    }
}
