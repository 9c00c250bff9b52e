#pragma once

struct GameState;
struct PlayerRecord;

/// Picking up, carrying, throwing and lighting things.

void HandleProps(GameState&, PlayerRecord&);  ///< states 40 to 49
