/*
 * Turns SDL's events into entries of the game's input queue. Read notes how the stage lies in the
 * window and then drains the waiting events through Take, which pushes the simple ones itself and
 * hands windows, fingers and pads to their own methods. Positions are converted with the noted
 * view, so it has to be set before the first event is taken. Opened pads are kept by instance id
 * from the moment they are added until they are removed, and pad events look up theirs there to
 * learn whether SDL has a mapping for it.
 */
#include "stage/devices.h"

#include <algorithm>
#include <string>

namespace {

// Keys outside the ranges that KeyCode works out. Keypad 0 is here because SDL numbers it after
// keypad 9, not before keypad 1.
constexpr std::pair<int, int> keyCodes[] = {
    {SDLK_BACKSPACE, Key::Backspace}, {SDLK_TAB, Key::Tab}, {SDLK_RETURN, Key::Enter}, {SDLK_KP_ENTER, Key::Enter},
    {SDLK_LSHIFT, Key::Shift}, {SDLK_RSHIFT, Key::Shift}, {SDLK_LCTRL, Key::Ctrl}, {SDLK_RCTRL, Key::Ctrl}, {SDLK_ESCAPE, Key::Esc},
    {SDLK_LEFT, Key::Left}, {SDLK_UP, Key::Up}, {SDLK_RIGHT, Key::Right}, {SDLK_DOWN, Key::Down}, {SDLK_DELETE, Key::Delete},
    {SDLK_EQUALS, Key::Equals}, {SDLK_KP_PLUS, Key::Equals}, {SDLK_COMMA, Key::Comma}, {SDLK_MINUS, Key::Minus},
    {SDLK_KP_MINUS, Key::Minus}, {SDLK_PERIOD, Key::FullStop},
    {SDLK_KP_0, '0'}, {SDLK_AC_BACK, Key::Back}, {SDLK_MENU, Key::Menu}, {SDLK_AC_SEARCH, Key::Search}, {SDLK_AC_HOME, Key::Home},
};

/// 0 for a key that the game does not know.
int KeyCode(SDL_Keycode key) {
    // SDL's letter codes are those of small letters, the game's those of capitals: SDLK_c is 2
    // past SDLK_a and gives 'C'.
    if (key >= SDLK_a && key <= SDLK_z) return key - SDLK_a + 'A';
    if ((key >= SDLK_0 && key <= SDLK_9) || key == SDLK_SPACE) return key;
    if (key >= SDLK_KP_1 && key <= SDLK_KP_9) return key - SDLK_KP_1 + '1';
    if (key >= SDLK_F1 && key <= SDLK_F12) return key - SDLK_F1 + Key::F1;
    const auto found = std::ranges::find(keyCodes, static_cast<int>(key), &std::pair<int, int>::first);
    return found == std::end(keyCodes) ? 0 : found->second;
}

// A button without a place here comes out as Unknown, but MovePad still reports it with the name
// of its control.
PadPlace PlaceOf(SDL_GameControllerButton button) {
    switch (button) {
        case SDL_CONTROLLER_BUTTON_A: return PadPlace::South;
        case SDL_CONTROLLER_BUTTON_B: return PadPlace::East;
        case SDL_CONTROLLER_BUTTON_X: return PadPlace::West;
        case SDL_CONTROLLER_BUTTON_Y: return PadPlace::North;
        case SDL_CONTROLLER_BUTTON_BACK: return PadPlace::Select;
        case SDL_CONTROLLER_BUTTON_GUIDE: return PadPlace::Home;
        case SDL_CONTROLLER_BUTTON_START: return PadPlace::Start;
        case SDL_CONTROLLER_BUTTON_LEFTSTICK: return PadPlace::LeftPress;
        case SDL_CONTROLLER_BUTTON_RIGHTSTICK: return PadPlace::RightPress;
        case SDL_CONTROLLER_BUTTON_LEFTSHOULDER: return PadPlace::LeftShoulder;
        case SDL_CONTROLLER_BUTTON_RIGHTSHOULDER: return PadPlace::RightShoulder;
        case SDL_CONTROLLER_BUTTON_DPAD_UP: return PadPlace::Up;
        case SDL_CONTROLLER_BUTTON_DPAD_DOWN: return PadPlace::Down;
        case SDL_CONTROLLER_BUTTON_DPAD_LEFT: return PadPlace::Left;
        case SDL_CONTROLLER_BUTTON_DPAD_RIGHT: return PadPlace::Right;
        default: return PadPlace::Unknown;
    }
}

PadPlace PlaceOf(SDL_GameControllerAxis axis) {
    switch (axis) {
        case SDL_CONTROLLER_AXIS_LEFTX: return PadPlace::LeftX;
        case SDL_CONTROLLER_AXIS_LEFTY: return PadPlace::LeftY;
        case SDL_CONTROLLER_AXIS_RIGHTX: return PadPlace::RightX;
        case SDL_CONTROLLER_AXIS_RIGHTY: return PadPlace::RightY;
        case SDL_CONTROLLER_AXIS_TRIGGERLEFT: return PadPlace::LeftTrigger;
        case SDL_CONTROLLER_AXIS_TRIGGERRIGHT: return PadPlace::RightTrigger;
        default: return PadPlace::Unknown;
    }
}

// The range reaches one further below zero than above: -32768 / 32767 would be slightly less than
// -1.
double Share(Sint16 value) { return std::max(-1.0, value / 32767.0); }

/// A hat counts as four more buttons behind the real ones.
int HatButton(SDL_Joystick* joystick, int hat, int direction) {
    // The direction must be a single SDL bit: up 1, right 2, down 4 and left 8 give places 0 to 3.
    // On a pad with 10 buttons, down on hat 1 is 10 + 4 + 2 = 16.
    int place = 0;
    while (direction > 1) direction >>= 1, ++place;
    return SDL_JoystickNumButtons(joystick) + 4 * hat + place;
}

}  // namespace

// An id that isn't in the map gives an empty entry, so callers test its pointers instead of
// searching the map themselves.
Devices::Opened Devices::PadWith(SDL_JoystickID id) const {
    const auto pad = pads.find(id);
    return pad == pads.end() ? Opened{} : pad->second;
}

Devices::Devices() {
    SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
    SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");  // it leads back in the game, not out of it
    // This starts SDL's joystick part as well, from which pads without a mapping get their events.
    SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER);
}

Devices::~Devices() {
    // The joystick of a known pad belongs to its controller and is closed with it, so just one of
    // the two is closed here. It must happen before the subsystem ends.
    for (const auto& [id, pad] : pads) {
        if (pad.known) SDL_GameControllerClose(pad.known);
        else SDL_JoystickClose(pad.joystick);
    }
    SDL_QuitSubSystem(SDL_INIT_GAMECONTROLLER);
}

// One view serves all events of a call: if the window changes size among them, positions follow
// from the next call on.
void Devices::Read(InputQueue& queue, const Painter& painter, const Stage& stage) {
    view = painter.ViewOf(stage);
    pixels = painter.PixelSize();
    SDL_GetWindowSize(painter.Window(), &windowSize.x, &windowSize.y);
    for (SDL_Event event; SDL_PollEvent(&event);) Take(event, queue);
}

void Devices::Take(const SDL_Event& event, InputQueue& queue) {
    // The system counts in its own points, which may be larger than pixels.
    const auto stageX = [&](double x) { return (x * pixels.x / std::max(1, windowSize.x) - view.left) / view.across; };
    // In a window 600 points and 1200 pixels high, with top 100 and down 2, y = 300 becomes (600 -
    // 100) / 2 = 250. The lower limit of 1 avoids a division by zero.
    const auto stageY = [&](double y) { return (y * pixels.y / std::max(1, windowSize.y) - view.top) / view.down; };
    const auto point = [&](InputKind kind, double x, double y) { queue.Push({.kind = kind, .x = stageX(x), .y = stageY(y)}); };

    switch (event.type) {
        case SDL_QUIT: return queue.Push({.kind = InputKind::Close});
        case SDL_WINDOWEVENT: return TakeWindow(event.window, queue);
        case SDL_FINGERDOWN: return TakeFinger(event.tfinger, InputKind::FingerDown, queue);
        case SDL_FINGERMOTION: return TakeFinger(event.tfinger, InputKind::FingerMove, queue);
        case SDL_FINGERUP: return TakeFinger(event.tfinger, InputKind::FingerUp, queue);
        case SDL_MOUSEMOTION: return point(InputKind::PointerMove, event.motion.x, event.motion.y);
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT)
                point(event.type == SDL_MOUSEBUTTONDOWN ? InputKind::PointerDown : InputKind::PointerUp, event.button.x, event.button.y);
            return;
        case SDL_MOUSEWHEEL: return queue.Push({.kind = InputKind::Wheel, .value = event.wheel.preciseY});
        case SDL_KEYDOWN:
        case SDL_KEYUP: {
            // Repeats of a held key are dropped during play, but let through while text is being
            // typed, so that a held Backspace goes on deleting.
            const bool isRepeat = event.key.repeat && !SDL_IsTextInputActive();
            const int key = KeyCode(event.key.keysym.sym);
            if (key && !isRepeat) queue.Push({.kind = event.type == SDL_KEYDOWN ? InputKind::KeyDown : InputKind::KeyUp, .key = key});
            return;
        }
        case SDL_TEXTINPUT: return queue.Push({.kind = InputKind::Typed, .text = event.text.text});
        case SDL_JOYDEVICEADDED: return AddPad(event.jdevice.which, queue);
        case SDL_JOYDEVICEREMOVED: return RemovePad(event.jdevice.which, queue);
        case SDL_CONTROLLERBUTTONDOWN:
        case SDL_CONTROLLERBUTTONUP: {
            const auto button = static_cast<SDL_GameControllerButton>(event.cbutton.button);
            // The binding tells which physical control lies behind the button, so that MovePad can
            // report both the control and its place. The state is 1 when pressed and 0 when
            // released.
            return MovePad(event.cbutton.which, PlaceOf(button), SDL_GameControllerGetBindForButton(PadWith(event.cbutton.which).known, button),
                           event.cbutton.state, queue);
        }
        case SDL_CONTROLLERAXISMOTION: {
            const auto axis = static_cast<SDL_GameControllerAxis>(event.caxis.axis);
            return MovePad(event.caxis.which, PlaceOf(axis), SDL_GameControllerGetBindForAxis(PadWith(event.caxis.which).known, axis),
                           Share(event.caxis.value), queue);
        }
        case SDL_JOYBUTTONDOWN:
        case SDL_JOYBUTTONUP: return MoveUnknownPad(event.jbutton.which, event.jbutton.button, false, event.jbutton.state, queue);
        case SDL_JOYAXISMOTION: return MoveUnknownPad(event.jaxis.which, event.jaxis.axis, true, Share(event.jaxis.value), queue);
        case SDL_JOYHATMOTION:
            // A hat event brings the state of the whole hat, so all four directions are reported,
            // changed or not. Up and right together are 1 | 2 = 3: those two get 1, down and left
            // get 0.
            if (SDL_Joystick* joystick = PadWith(event.jhat.which).joystick)
                for (const int direction : {SDL_HAT_UP, SDL_HAT_RIGHT, SDL_HAT_DOWN, SDL_HAT_LEFT})
                    MoveUnknownPad(event.jhat.which, HatButton(joystick, event.jhat.hat, direction), false, (event.jhat.value & direction) != 0, queue);
            return;
        default: return;
    }
}

void Devices::TakeFinger(const SDL_TouchFingerEvent& finger, InputKind kind, InputQueue& queue) {
    // SDL may number a finger 0, which would look like a free place.
    const SDL_FingerID wanted = finger.fingerId + 1;  // 0 marks a free place
    auto place = std::ranges::find(fingers, wanted);
    if (place == fingers.end()) {
        // A finger that moves or lifts without having been seen to touch has no place and is
        // ignored.
        if (kind != InputKind::FingerDown) return;
        // The lowest free place is taken first, so ids stay small: with fingers 0 and 1 down,
        // lifting 0 gives that number to the next touch. The list grows only when no place is
        // free.
        place = std::ranges::find(fingers, SDL_FingerID{0});
        if (place == fingers.end()) place = fingers.insert(fingers.end(), 0);
        *place = wanted;
    }
    // SDL gives finger positions as shares of the window, from 0 to 1, so they are multiplied by
    // pixels at once, without the step through window points.
    queue.Push({.kind = kind, .id = static_cast<int>(place - fingers.begin()),
                .x = (finger.x * static_cast<double>(pixels.x) - view.left) / view.across,
                .y = (finger.y * static_cast<double>(pixels.y) - view.top) / view.down});
    // The place is emptied, not erased: erasing would shift the numbers of the fingers behind it
    // while they are still down.
    if (kind == InputKind::FingerUp) *place = 0;
}

void Devices::TakeWindow(const SDL_WindowEvent& event, InputQueue& queue) {
    const bool leaves = event.event == SDL_WINDOWEVENT_FOCUS_LOST || event.event == SDL_WINDOWEVENT_MINIMIZED;
    const bool returns = event.event == SDL_WINDOWEVENT_FOCUS_GAINED;
    // Minimising can bring both a loss of focus and a minimise event. Through away, only the first
    // of them is passed on, and a gain of focus counts only after the window was left.
    if ((leaves && !away) || (returns && away)) {
        away = leaves;
        queue.Push({.kind = away ? InputKind::Deactivate : InputKind::Activate});
    }
}

// The number of an added device is its index in SDL's present list, good just for opening it.
// Later events carry the instance id, and so the map uses that.
void Devices::AddPad(int device, InputQueue& queue) {
    Opened pad;
    if (SDL_IsGameController(device)) pad.known = SDL_GameControllerOpen(device);
    // For a known pad this pointer is borrowed from the controller, and must not be closed by
    // itself.
    pad.joystick = pad.known ? SDL_GameControllerGetJoystick(pad.known) : SDL_JoystickOpen(device);
    if (!pad.joystick) return;
    const SDL_JoystickID id = SDL_JoystickInstanceID(pad.joystick);
    if (!pads.try_emplace(id, pad).second) return;
    const char* name = SDL_JoystickName(pad.joystick);
    queue.Push({.kind = InputKind::PadAdded, .id = id, .text = name ? name : "Controller"});
}

void Devices::RemovePad(SDL_JoystickID id, InputQueue& queue) {
    const auto pad = pads.find(id);
    // A pad that couldn't be opened was never announced, so its removal isn't either.
    if (pad == pads.end()) return;
    if (pad->second.known) SDL_GameControllerClose(pad->second.known);
    else SDL_JoystickClose(pad->second.joystick);
    pads.erase(pad);
    queue.Push({.kind = InputKind::PadRemoved, .id = id});
}

// The control is named by its raw number, as MoveUnknownPad names it, with hats counted behind the
// buttons: up on hat 0 of a pad with 11 buttons is BUTTON_11. Without a binding the name stays
// empty.
void Devices::MovePad(SDL_JoystickID id, PadPlace place, const SDL_GameControllerButtonBind& bind, double value, InputQueue& queue) {
    std::string control;
    if (bind.bindType == SDL_CONTROLLER_BINDTYPE_AXIS) control = "AXIS_" + std::to_string(bind.value.axis);
    if (bind.bindType == SDL_CONTROLLER_BINDTYPE_BUTTON) control = "BUTTON_" + std::to_string(bind.value.button);
    if (bind.bindType == SDL_CONTROLLER_BINDTYPE_HAT)
        control = "BUTTON_" + std::to_string(HatButton(PadWith(id).joystick, bind.value.hat.hat, bind.value.hat.hat_mask));
    queue.Push({.kind = InputKind::PadControl, .id = id, .control = std::move(control), .place = place, .value = value});
}

void Devices::MoveUnknownPad(SDL_JoystickID id, int control, bool isAxis, double value, InputQueue& queue) {
    // SDL sends raw joystick events for known pads too. Without this check, each press on one
    // would enter the queue twice.
    if (const Opened pad = PadWith(id); pad.known || !pad.joystick) return;  // known ones come by their place
    queue.Push({.kind = InputKind::PadControl, .id = id, .control = (isAxis ? "AXIS_" : "BUTTON_") + std::to_string(control), .value = value});
}
