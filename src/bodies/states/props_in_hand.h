#pragma once

struct GameState;
struct PlayerRecord;

/// Picking up, dropping, throwing and snatching weapons, and setting things on fire.

void HandleProps(GameState&, PlayerRecord&);  ///< states 44 to 49
