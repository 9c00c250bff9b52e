#pragma once
struct GameState;
struct PlayerRecord;

/// A taunt that suits the moment. It comes with the taunts themselves; until then nobody taunts.
inline void TriggerTaunt(GameState&, PlayerRecord&) {}
