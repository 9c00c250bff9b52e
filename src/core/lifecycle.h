#pragma once
struct GameState;

void DeactivateDevice(GameState&);  ///< the player has left the program: every screen stands still
void ReactivateDevice(GameState&);  ///< and comes back
void QuitGame(GameState&);          ///< ends the program after this frame
