#pragma once

struct GameState;

/// What the figures on cards and in talks hold: a champion his belt, others their own prop.
/// Outside the match pHolding names a kind, and the weapons' table holds one entry of each kind.

void LoadPortraitProp(GameState&, int cyc);    ///< once, when the figure is loaded
void UpdatePortraitProp(GameState&, int cyc);  ///< when it shows somebody else
void HoldPortraitProp(GameState&, int cyc);    ///< in each frame, after the figure is drawn
