#pragma once

struct GameState;

/// The light of the hall: one picture over the whole world. A screen removes it with `gLighting = {}`.

void LoadLighting(GameState&);
void ManageLighting(GameState&);  ///< a frame; once in a long while the power goes
