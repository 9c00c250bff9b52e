#pragma once

struct GameState;

/// Keeps two who feud on opposite sides: one may turn hero or villain. Both are people, not slots.
void RiskTurn(GameState&, int character, int other);
