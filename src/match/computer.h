#pragma once
struct GameState;
struct PlayerRecord;

/// What the computer wants of a body. Until it can think, its people stay where they are.
inline void AI(GameState&, PlayerRecord&) {}
