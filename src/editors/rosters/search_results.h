#pragma once
#include <string>
#include <string_view>

struct GameState;

void UpdateSearchResults(GameState&);  ///< everybody whose name begins with `searchCriteria`, by id

/// The letter under which a name is found: Ángel stands under A. Empty when it begins with none.
std::string SearchLetter(std::string_view name);
