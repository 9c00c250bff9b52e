#pragma once

struct GameState;
struct PlayerRecord;

/// Turnbuckles, furniture tops and perches.

void ClimbAndPerch(GameState&, PlayerRecord&);  ///< states 30 to 34
