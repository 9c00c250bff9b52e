#pragma once

struct GameState;

/// The people in the seats: behind the ring and, larger, before it.

void LoadCrowds(GameState&);
void PlayCrowds(GameState&);  ///< a frame of their own movement
