#pragma once

struct GameState;

/// Whoever joins a house or leaves one is welcomed there, missed, or neither.
void TradeReactions(GameState&, int character);
