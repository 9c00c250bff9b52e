#pragma once
struct GameState;

bool Wrestles(const GameState&);  ///< the player does, in his career
bool Books(const GameState&);
bool IsExhibition(const GameState&);  ///< a match for itself, in no career and on no card
int PlayersHouse(const GameState&);
