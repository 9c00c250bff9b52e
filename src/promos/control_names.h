#pragma once
#include <string>
#include <string_view>

struct GameState;

/// What the player holds: keys, buttons on the screen, or a controller with one of three sets of marks.
enum Hands { Keyboard, Touchscreen, Television, Shapes, Letters };
Hands HandsOf(const GameState&);

/// What a lesson calls a control on the player's device: "[A] key", "SQUARE button"; in other languages the mark alone.
/// "button" is what they are all called: KEY or BUTTON. "your pick-up" and "taunting" say more, in English only. Nothing when it is none of these.
std::string ControlName(const GameState&, std::string_view control);
