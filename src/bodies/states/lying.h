#pragma once

struct GameState;
struct PlayerRecord;

/// A body on the floor: it lies, rolls over and pushes itself up.

void LieAndRise(GameState&, PlayerRecord&);  ///< states 90 to 99
