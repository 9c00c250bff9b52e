#pragma once
struct GameState;
struct InputEvent;

/// Notes what the player does; the screens act on it in the next frame.
void TakeInputEvent(GameState&, const InputEvent&);
void SetKeyStatus(GameState&, int key, int held);
