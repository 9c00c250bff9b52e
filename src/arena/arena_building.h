#pragma once

struct GameState;

/// The pictures of the arena.
void LoadArena(GameState&);  ///< builds the place of the match from its record
void RemoveArena(GameState&);  ///< takes it down
