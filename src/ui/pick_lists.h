#pragma once
#include <string>

struct CharacterRecord;
struct GameState;

void CreateAlphabet(GameState&);                                   ///< the list for the move box in focus, opened at its present move
std::string GetListName(const GameState&, int row);
void FindAlphabetMatch(GameState&, const CharacterRecord&);        ///< puts the focus on his present move
void ApplyListSelection(const GameState&, CharacterRecord&);       ///< gives him the move in focus
