#pragma once

struct GameState;

/// The light over the match.
void LoadLighting(GameState&);  ///< hangs the overlay
void ManageLighting(GameState&);  ///< one frame of its colours
