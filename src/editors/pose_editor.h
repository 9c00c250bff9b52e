#pragma once

struct GameState;

/// The workshop of the pose table: three bodies on a grid. Everything is steered with keys and by pointing.
void SetUpFramer(GameState&);
void FramerScreen(GameState&);
void TearDownFramer(GameState&);
