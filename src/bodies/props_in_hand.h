#pragma once

struct GameState;
struct PlayerRecord;

/// Picking up, throwing and lighting weapons, and setting furniture on fire.

void HandleProps(GameState&, PlayerRecord&);  ///< states 44 to 49
