#pragma once

struct GameState;

/// What the player has changed of the people and federations.

void LoadDeviceChars(GameState&);           ///< laid over the people that came with the game; the federations follow
void LoadDeviceRosters(GameState&);
void SaveDeviceChars(GameState&, int character);  ///< 0 saves everybody
void SaveDeviceRosters(GameState&);
