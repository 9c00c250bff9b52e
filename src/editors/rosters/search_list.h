#pragma once
struct GameState;
struct Search;

/// The names that the search has found: columns of eighteen, for fingers of fewer and higher rows. Two are seen; more than that slide.

void LoadList(GameState&, Search&);   ///< for the results as they are now
void SlideList(GameState&, Search&);  ///< pulled by the pointer, or after the row in focus
void ShowList(GameState&, Search&);
int RowPressed(const GameState&, const Search&);  ///< 0 none
