#pragma once
#include <deque>
#include <string>
#include <string_view>
#include <vector>

/// Codes of the keys. Letters and digits have the code of their capital: 'A', '7'.
namespace Key {
enum : int {
    Backspace = 8, Tab = 9, Enter = 13, Shift = 16, Ctrl = 17, Esc = 27, Space = 32,
    Left = 37, Up = 38, Right = 39, Down = 40, Delete = 46, F1 = 112, F12 = 123,
    Equals = 187, Comma = 188, Minus = 189, FullStop = 190,
    Back = 1001, Menu = 1002, Search = 1003, Home = 1004  ///< of the device, not of a keyboard
};
}

/// The controls of a controller by their place, whatever the maker calls them.
enum class PadPlace {
    Unknown,
    Up, Down, Left, Right,                      ///< the cross
    South, East, West, North,                   ///< the four face buttons
    LeftShoulder, RightShoulder, LeftTrigger, RightTrigger,
    LeftX, LeftY, LeftPress, RightX, RightY, RightPress,
    Select, Start, Home
};

enum class InputKind {
    FingerDown, FingerMove, FingerUp,           ///< id, x, y
    PointerDown, PointerMove, PointerUp,        ///< x, y: the mouse, and the first finger too
    Wheel,                                      ///< value: notches of the mouse wheel, above 0 to the top
    KeyDown, KeyUp,                             ///< key; a held key comes once
    Typed,                                      ///< text, while typing is on
    PadAdded, PadRemoved,                       ///< id, text (the controller's name)
    PadControl,                                 ///< id, control, place, value
    Activate, Deactivate,                       ///< the player comes back to the program or leaves it
    Close                                       ///< the window's close button
};

struct InputEvent {
    InputKind kind;
    int id = 0;               ///< of the finger or the controller
    double x = 0, y = 0;      ///< in stage pixels
    int key = 0;
    std::string text{};
    std::string control{};    ///< "BUTTON_3", "AXIS_0": the number that the device itself gives it
    PadPlace place = PadPlace::Unknown;
    double value = 0;         ///< 0..1, sticks -1..1 (left and up are negative)
};

struct Pad {
    int id = 0;
    std::string name;
};

/// Everything the player did since the last frame, oldest first. The window fills it; tools and tests
/// push the same events.
class InputQueue {
public:
    /// Takes the oldest event out; false when there is none.
    bool Next(InputEvent& event);
    void Push(InputEvent event);
    bool HasClose() const;

    /// Controllers in the order in which they came.
    const std::vector<Pad>& Pads() const { return pads; }
    double PointerX() const { return pointerX; }
    double PointerY() const { return pointerY; }
    /// Either the first finger moves the pointer until it lifts, or whichever came down last.
    void LetNewestFingerPoint(bool newest) { newestFingerPoints = newest; }

    /// A controller that exists only here: for tools and tests.
    int PlugPad(std::string_view name);
    void UnplugPad(int id);
    void MovePad(int id, PadPlace place, double value);

private:
    std::deque<InputEvent> waiting;
    std::vector<Pad> pads;
    double pointerX = 0, pointerY = 0;
    int pointingFinger = -1, nextPad = 1000;
    bool newestFingerPoints = false;
};
