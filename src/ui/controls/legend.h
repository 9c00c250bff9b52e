#pragma once
struct GameState;

void ShowLegend(GameState&, bool shown);  ///< over a paused match: what the controls of whoever paused it do, whatever they are
void NameButtonsUntilBell(GameState&);    ///< those on the screen; each frame
