#pragma once

struct GameState;

/// A page moves its person's values to what the story made of them: health and contract first, then one stat after another.
void StartCarryingOver(GameState&);
void CarryOver(GameState&, int character);
bool IsCarriedOver(const GameState&);
bool HasJustChanged(const GameState&);  ///< in this frame
