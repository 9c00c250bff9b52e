#pragma once
#include <string>

struct CharacterRecord;
struct GameState;

/// How a list is laid out, in design units. A finger needs higher rows than a mouse, and a phone keeps them while a controller is plugged in.
struct ListRows { int height, seen, letters; };
ListRows RowsOfList(const GameState&);

int MoveInBox(const CharacterRecord&, int page, int box);          ///< what a box of a move page stands for; 0 for other boxes
void CreateAlphabet(GameState&);                                   ///< the list for the move box in focus, opened at its present move
std::string GetListName(const GameState&, int row);
void ApplyListSelection(const GameState&, CharacterRecord&);       ///< gives him the move in focus
