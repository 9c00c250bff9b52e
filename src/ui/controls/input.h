#pragma once
struct GameState;
struct InputEvent;

/// Notes what the player does; the screens act on it in the next frame.
void TakeInputEvent(GameState&, const InputEvent&);
void SetKeyStatus(GameState&, int key, int held);
bool OnAnswers(const GameState&, double y);  ///< while a speech is shown in a match, the strip of its answers is not the ring
