#pragma once
#include <span>
#include <string>

struct GameState;

/// Every screen that a player can be on. The promotion pages count by themselves.
std::span<const int> AllScreens();
/// Brings him there, as he might have come: in a career, with somebody to talk to, to a match of any kind.
void GoTo(GameState&, int screen);
void BeginCareer(GameState&, int mode);
std::string FindLost(const GameState&);  ///< whoever stands nowhere any more
