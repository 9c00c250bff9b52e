#pragma once

struct GameState;

/// Whoever books a house leaves it to the player.
bool OpenHandOver(GameState&);                 ///< he comes to welcome him; false when there is nobody to do so
void HandOver(GameState&, int house, int boss);  ///< he goes to the films and keeps the house, and the player books it
