#pragma once
struct GameState;

enum class Logo { Wrestling, Booking };
void ShowLogo(GameState&, Logo);           ///< the game's name in the middle of the screen
void WriteVersion(GameState&, int field);  ///< on the plate beside it, once a frame
