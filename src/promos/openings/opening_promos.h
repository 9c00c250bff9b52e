#pragma once

struct GameState;

/// A gamPromoPerspective: the player's side, and he has given his word. Chance draws -2 to 2.
constexpr int promisedByPlayer = 3;

void AssignPromo(GameState&);  ///< the speech that opens the player's match of today
