#pragma once

struct GameState;

namespace CycleFor { enum : int { Setup = -1, Frame = 0 }; }
/// Moves everybody by a frame, in slot order, then draws everybody. The set-up also steps those who still wait outside.
void PlayerCycle(GameState&, int initiate);
