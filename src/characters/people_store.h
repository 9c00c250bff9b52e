#pragma once

struct GameState;

/// What the player has changed of the people and federations.

/// Laid over the people that came with the game; the federations follow. False when one of the two is lost.
bool LoadDeviceChars(GameState&);
void SaveDeviceChars(GameState&, int character);  ///< 0 saves everybody
void SaveDeviceRosters(GameState&);
bool ArePeopleSaved(const GameState&);  ///< else the last changes are only in memory
