#pragma once

struct GameState;

void LoadPauseMenu(GameState&);
void RemovePauseMenu(GameState&);
void TogglePause(GameState&);  ///< when the player asks for it
void RunPauseMenu(GameState&);
bool IsAtStake(const GameState&);  ///< leaving a career's match before it is decided has a price: Esc only pauses it

constexpr int signAndSkip = 4;      ///< how the clock's plate looks while there is something to skip and no key for it
bool PressesSkip(const GameState&);  ///< by the right half of that plate
