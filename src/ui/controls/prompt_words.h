#pragma once
#include <string_view>

struct GameState;

constexpr const char* switchByTriggers = "Triggers: switch";  ///< the plate shows both, and the shoulder buttons taunt

/// What a control does for the player just now. Most of the time that is what it usually does.
const char* WordNow(const GameState&, const char* usual);

/// It only says why no control does anything.
bool IsIdle(std::string_view word);

/// What the player must know at once; nothing when all is well.
const char* WarningNow(const GameState&);
