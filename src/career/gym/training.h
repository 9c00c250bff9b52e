#pragma once

struct GameState;
struct PlayerRecord;

/// Drills in the gym.

void TrainingAnims(GameState&, PlayerRecord&);  ///< states 140 to 149
