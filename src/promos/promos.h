#pragma once

struct GameState;

/// Speeches, angles and lessons that run during a match. Until they are written, nobody speaks.

inline void TriggerPromo(GameState&, int /*promo*/) {}
