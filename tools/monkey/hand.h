#pragma once
#include <string>
#include <vector>

#include "core/game_state.h"
struct _SDL_Joystick;

/// With what a monkey plays.
enum class Tool { Keys, Pads, Fingers, Mouse, Everything };
constexpr const char* toolNames[] = {"keys", "pads", "fingers", "mouse", "everything"};

/// Presses, touches and tilts whatever there is, through the window's own events, and now and then does something to the window.
class Hand {
public:
    Hand(Tool tool, std::uint64_t seed) : tool(tool), chance(seed) {}
    ~Hand();
    void Fiddle(GameState&);

private:
    struct Pad { int device; _SDL_Joystick* joystick; };

    void PressKey();
    void Type(GameState&);
    void MovePads();
    void PlugPad();
    void UnplugPad();
    void MoveFinger();
    void MoveMouse(GameState&);
    void Disturb(GameState&);

    Tool tool;
    Random chance;
    std::vector<Pad> pads;
    struct Finger { bool down = false; float x = 0, y = 0; };
    Finger fingers[6];
};
