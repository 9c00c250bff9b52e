/*
 * Turns random draws into input for a running game. Fiddle is the one entry: it may first upset
 * the window, then lets one tool act. Keys, fingers and mouse become SDL events pushed onto the
 * queue, typed text goes straight into the game's inputQueue, and pads are virtual SDL joysticks
 * whose state is set directly. What lasts between calls is the list of plugged pads and the state
 * of six fingers, so that what comes next fits what went before. All draws come from the seeded
 * chance, so their order decides the whole run.
 */
#include "hand.h"

#include <SDL.h>

#include <iterator>

#include "stage/painter.h"

namespace {

// Behind F on the title lies the workshop of the poses, which writes into the game's own files.
constexpr int keys[] = {SDLK_a, SDLK_s, SDLK_z, SDLK_x, SDLK_a, SDLK_s, SDLK_z, SDLK_x, SDLK_LEFT, SDLK_RIGHT, SDLK_UP, SDLK_DOWN, SDLK_LEFT, SDLK_RIGHT, SDLK_UP, SDLK_DOWN,
                        SDLK_RETURN, SDLK_RETURN, SDLK_SPACE, SDLK_TAB, SDLK_ESCAPE, SDLK_p, SDLK_b, SDLK_c, SDLK_d, SDLK_g, SDLK_i, SDLK_l, SDLK_t, SDLK_w, SDLK_y,
                        SDLK_0, SDLK_1, SDLK_2, SDLK_3, SDLK_4, SDLK_5, SDLK_9, SDLK_MINUS, SDLK_EQUALS, SDLK_COMMA, SDLK_PERIOD, SDLK_BACKSPACE, SDLK_DELETE,
                        SDLK_LSHIFT, SDLK_LCTRL, SDLK_F1, SDLK_KP_5, SDLK_AC_BACK, SDLK_MENU};
// Quotes, a backslash, a percent pattern and letters of two, three and four UTF-8 bytes, so that
// whatever stores or draws typed text meets them all.
constexpr const char* typed[] = {"a", "Z", " ", "'", "\"", "\\", "ö", "ß", "王", "リ", "💪", "\xC3", "{", "|", "%s"};
constexpr const char* padNames[] = {"Any pad", "Wireless Controller", "PLAYSTATION(R)3 Controller", "nPad", "Moga", "S8", "uinput-pad", "", "\xFF\xFE"};

// SDL copies the event into its queue, so a local one may be passed.
void Send(SDL_Event event) { SDL_PushEvent(&event); }

// Only the key symbol is set; scancode, modifiers and repeat stay zero.
void SendKey(int key, bool down) {
    SDL_Event event{};
    event.type = down ? SDL_KEYDOWN : SDL_KEYUP;
    event.key.keysym.sym = key;
    Send(event);
}

}  // namespace

// UnplugPad needs a pad to choose from and removes exactly one, so the loop ends when the list is
// empty. The virtual devices belong to SDL and would otherwise outlive this Hand and pile up,
// since Play makes a new one for each start.
Hand::~Hand() {
    while (!pads.empty()) UnplugPad();
}

void Hand::Fiddle(GameState& game) {
    // While the game is paused no frame counts as played, so window events come forty times as
    // often then, and with them the regained focus. The tool still acts in the same call.
    if (chance.OneIn(game.screenPaused > 0 ? 10 : 400)) Disturb(game);
    // Below(4) gives 0 to 3, Keys to Mouse, and relies on Everything standing last in the enum.
    const Tool now = tool == Tool::Everything ? static_cast<Tool>(chance.Below(4)) : tool;
    switch (now) {
        case Tool::Keys: return chance.OneIn(12) ? Type(game) : PressKey();
        case Tool::Pads: return MovePads();
        case Tool::Fingers: return MoveFinger();
        default: return MoveMouse(game);
    }
}

// Down or up is an even draw that remembers nothing, so a key may go down twice or come up without
// having been down.
void Hand::PressKey() { SendKey(keys[chance.Below(static_cast<int>(std::size(keys)))], !chance.OneIn(2)); }

/// Not through the window: where SDL2 is a layer over SDL3, a text that isn't its own stops the program.
void Hand::Type(GameState& game) {
    game.inputQueue.Push({.kind = InputKind::Typed, .text = typed[chance.Below(static_cast<int>(std::size(typed)))]});
}

// ---- Controllers ----

void Hand::PlugPad() {
    SDL_VirtualJoystickDesc wish{};
    wish.version = SDL_VIRTUAL_JOYSTICK_DESC_VERSION;
    wish.type = chance.OneIn(3) ? SDL_JOYSTICK_TYPE_UNKNOWN : SDL_JOYSTICK_TYPE_GAMECONTROLLER;
    // From 0 to 6 axes, 0 to 15 buttons and at most one hat, so a pad may well have nothing to
    // move.
    wish.naxes = static_cast<Uint16>(chance.Below(7));
    wish.nbuttons = static_cast<Uint16>(chance.Below(16));
    wish.nhats = static_cast<Uint16>(chance.Below(2));
    wish.name = padNames[chance.Below(static_cast<int>(std::size(padNames)))];
    const int device = SDL_JoystickAttachVirtualEx(&wish);
    if (device < 0) return;
    // The device index shifts when other joysticks come and go, so the instance number is kept,
    // which stays the same as long as the pad is plugged in.
    if (SDL_Joystick* joystick = SDL_JoystickOpen(device)) pads.push_back(SDL_JoystickInstanceID(joystick));
}

// Needs at least one pad. Detaching wants the present device index, which is looked up by the
// instance number; the entry is erased last because the search still reads it.
void Hand::UnplugPad() {
    const auto gone = pads.begin() + chance.Below(static_cast<int>(pads.size()));
    SDL_Joystick* const joystick = SDL_JoystickFromInstanceID(*gone);
    for (int device = 0; device < SDL_NumJoysticks(); ++device)
        if (SDL_JoystickGetDeviceInstanceID(device) == *gone) {
            SDL_JoystickDetachVirtual(device);
            break;
        }
    SDL_JoystickClose(joystick);
    pads.erase(gone);
}

void Hand::MovePads() {
    // Without pads one is plugged in at once; after that another comes about every 500 calls until
    // there are six.
    if (pads.empty() || (pads.size() < 6 && chance.OneIn(500))) return PlugPad();
    if (chance.OneIn(1000)) return UnplugPad();
    SDL_Joystick* const pad = SDL_JoystickFromInstanceID(pads[chance.Below(static_cast<int>(pads.size()))]);
    const int axes = SDL_JoystickNumAxes(pad), buttons = SDL_JoystickNumButtons(pad), hats = SDL_JoystickNumHats(pad);
    // A third of the moves bring the axis back to the middle. The others cover the full range: a
    // draw of 0 gives -32768 and 65535 gives 32767. A pad without axes falls through to its hat or
    // buttons.
    if (axes > 0 && chance.OneIn(3)) SDL_JoystickSetVirtualAxis(pad, chance.Below(axes), static_cast<Sint16>(chance.OneIn(3) ? 0 : chance.Below(65536) - 32768));
    else if (hats > 0 && chance.OneIn(6)) SDL_JoystickSetVirtualHat(pad, chance.Below(hats), static_cast<Uint8>(chance.Below(16)));
    else if (buttons > 0) SDL_JoystickSetVirtualButton(pad, chance.Below(buttons), static_cast<Uint8>(chance.Below(2)));
}

// ---- What points ----

/// Each goes its own way over the glass, and some leave its edge.
void Hand::MoveFinger() {
    // The first two fingers get most of the events, 7 of 18 each against 1 of 18 for each of the
    // other four.
    const int id = chance.OneIn(3) ? chance.Below(6) : chance.Below(2);
    Finger& finger = fingers[id];
    SDL_Event event{};
    // The type follows from the state before this event, so down has to be updated after the
    // coordinates. Each finger thus goes down, moves any number of times and comes up, in that
    // order.
    event.type = !finger.down ? SDL_FINGERDOWN : chance.OneIn(3) ? SDL_FINGERUP : SDL_FINGERMOTION;
    // A step is at most 0.15 of the window either way and isn't clamped: from 0.95 a finger can
    // reach 1.10.
    const auto along = [&](float from) { return from + static_cast<float>(chance.Real() - 0.5) * 0.3f; };
    finger.x = finger.down ? along(finger.x) : static_cast<float>(chance.Real());
    finger.y = finger.down ? along(finger.y) : static_cast<float>(chance.Real());
    finger.down = event.type != SDL_FINGERUP;
    event.tfinger.fingerId = id;
    event.tfinger.x = finger.x, event.tfinger.y = finger.y;
    Send(event);
}

/// Half of the time at something that can be pressed.
void Hand::MoveMouse(GameState& game) {
    int width = 0, height = 0;
    SDL_GetWindowSize(game.OpenPainter()->Window(), &width, &height);
    // Reaches ten pixels beyond each edge, from -10 to width + 9.
    int x = chance.Below(width + 20) - 10, y = chance.Below(height + 20) - 10;
    if (game.menuBoxes.Count() > 0 && chance.OneIn(2)) {
        const MenuBoxRecord& box = game.menuBoxes[1 + chance.Below(game.menuBoxes.Count())];
        // The boxes count from 1 and are placed in stage units, which are scaled here to window
        // pixels. The aim is up to 40 units beside menuX, but exactly on menuY.
        x = static_cast<int>((box.menuX + chance.Below(81) - 40) * width / game.StageWidth()), y = static_cast<int>(box.menuY * height / game.StageHeight());
    }
    SDL_Event event{};
    const int kind = chance.Below(10);
    // Of ten draws one is the wheel, two are motion, four press and three release. The wheel takes
    // no position.
    if (kind == 0) event.type = SDL_MOUSEWHEEL, event.wheel.preciseY = static_cast<float>(chance.Real() * 4 - 2);
    else if (kind < 3) event.type = SDL_MOUSEMOTION, event.motion.x = x, event.motion.y = y;
    else event.type = kind < 7 ? SDL_MOUSEBUTTONDOWN : SDL_MOUSEBUTTONUP, event.button.button = SDL_BUTTON_LEFT, event.button.x = x, event.button.y = y;
    Send(event);
}

// ---- The window ----

void Hand::Disturb(GameState& game) {
    SDL_Window* const window = game.OpenPainter()->Window();
    SDL_Event event{};
    event.type = SDL_WINDOWEVENT;
    switch (chance.Below(4)) {
        // Nothing is pushed here, as SDL reports the new size itself. One time in ten the window
        // shrinks to a single pixel; otherwise it is 300 to 1499 wide and 200 to 999 high.
        case 0: return chance.OneIn(10) ? SDL_SetWindowSize(window, 1, 1) : SDL_SetWindowSize(window, 300 + chance.Below(1200), 200 + chance.Below(800));
        case 1: event.window.event = SDL_WINDOWEVENT_FOCUS_LOST; break;
        // Two of the four draws end here, so focus comes back twice as often as it goes.
        default: event.window.event = SDL_WINDOWEVENT_FOCUS_GAINED; break;
    }
    Send(event);
}
