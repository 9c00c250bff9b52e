#pragma once
#include <string>
#include <vector>

#include "core/game_state.h"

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
    std::vector<int> pads;  // by the numbers that SDL gave them
    struct Finger { bool down = false; float x = 0, y = 0; };
    Finger fingers[6];
};
