#pragma once
struct GameState;

/// How the place of the match looks, seen while it changes. A booker sets up the week's, and then sees who came.
void SetUpArena(GameState&);
void ArenaScreen(GameState&);  ///< a frame
void TearDownArena(GameState&);
