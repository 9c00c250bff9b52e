#pragma once
struct GameState;

bool Wrestles(const GameState&);  ///< the player does, in his career
bool Books(const GameState&);
int PlayersHouse(const GameState&);
