#pragma once
struct GameState;

/// The paper with the terms, on which both sides agree.

void LayOutForm(GameState&);  ///< out of sight, with the pen
void RunForm(GameState&);     ///< while the terms are open or wait for a name: shows them, and takes what the player does to them
/// Whoever skips the talk still presses when the paper comes: where he would sign it, or the key that leaves. Neither counts yet.
bool HasReadForm(GameState&);
