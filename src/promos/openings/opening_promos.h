#pragma once

struct GameState;

/// A gamPromoPerspective: the player's side, and he has given his word.
constexpr int promisedByPlayer = 2;

void AssignPromo(GameState&);  ///< the speech that opens the player's match of today
