#pragma once
struct GameState;

bool OnDesktop(const GameState&);  ///< the device has a keyboard and a mouse
void InitOptions(GameState&);  ///< defaults by device and edition, then what the player chose last time
void SaveOptions(GameState&);

void ChangeResolution(GameState&, int newResolution);  ///< how the stage is fitted to the window
void SetQuality(GameState&, int quality);
void ApplyFullscreen(GameState&);
