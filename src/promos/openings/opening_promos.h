#pragma once

struct GameState;

void AssignPromo(GameState&);  ///< the speech that opens the player's match of today
