#pragma once
struct GameState;
struct PlayerRecord;

/// Whom he would turn to from a place in the world: near, level with him, before him and legal. 0 is nobody.
int NearestOpponent(const GameState&, const PlayerRecord&, double checkX, double checkY);
