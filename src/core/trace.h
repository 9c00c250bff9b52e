#pragma once
#include <string_view>
struct GameState;

/// A line for developers. The latest hundred are kept; tools print them.
void Trace(GameState&, std::string_view line);
