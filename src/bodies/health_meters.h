#pragma once

struct GameState;

/// The two meters in the top corners of a match. Places are design units.
void LoadHealthMeter(GameState&, int id, int cyc, int displayX, int displayY);
void UpdateHealthMeter(GameState&, int id, int cyc);
void ShowHealthMeter(GameState&, int id, bool shown);
