#pragma once
#include <string>
#include <vector>

struct GameState;

/// Raises a story of the week about him, or about somebody whom it suits, in the house `fed`. Answers whom it is about, 0 nobody.
int RaiseNews(GameState&, int event, int character = 0);

/// The pages that a story may become, each with what it changes. The game stays as it was.
std::vector<std::string> ReadNews(GameState&, int event);
