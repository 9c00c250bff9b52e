#pragma once
struct GameState;

void LoadVirtualControls(GameState&);    ///< the cross and the buttons of a touch device, when the player uses them
void RemoveVirtualControls(GameState&);
void VirtualInput(GameState&);           ///< fingers on them press the keys that they stand for
bool IsOnCross(const GameState&, double x, double y);
bool IsOnButton(const GameState&, double x, double y);
