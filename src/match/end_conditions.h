#pragma once

struct GameState;

/// Whether the match is decided, by the count of the last frame; or the player walks out on it.
void TestForEnd(GameState&);
