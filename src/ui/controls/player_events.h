#pragma once
struct GameState;

/// Notes all that the player did since the last frame, for the live screen to act on.
void TakeEvents(GameState&);
