#pragma once
struct GameState;
struct InputEvent;

/// Notes what the player did since the last frame; the screens act on it. Once before each frame.
void TakeInput(GameState&);
void TakeInputEvent(GameState&, const InputEvent&);
void SetKeyStatus(GameState&, int key, int held);
void FindGestures(GameState&);  ///< once a frame of a match
