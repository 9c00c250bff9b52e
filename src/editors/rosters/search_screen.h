#pragma once
struct GameState;

/// Finds people of all federations by the first letter of their name.
void SetUpSearch(GameState&);
void SearchScreen(GameState&);
