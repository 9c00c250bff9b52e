#pragma once

struct GameState;

/// What the figures on cards and in talks hold: a champion his belt, others their own prop.

void LoadPortraitProp(GameState&, int cyc);    ///< once, when the figure is loaded
void UpdatePortraitProp(GameState&, int cyc);  ///< when it shows somebody else
