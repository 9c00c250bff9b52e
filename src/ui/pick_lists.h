#pragma once
#include <string>

struct GameState;

void CreateAlphabet(GameState&);                      ///< the list for the move box in focus, opened at its present move
std::string GetListName(const GameState&, int row);
void FindAlphabetMatch(GameState&, int character);    ///< puts the focus on his present move
void ApplyListSelection(GameState&, int character);   ///< gives him the move in focus
