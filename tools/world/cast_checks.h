#pragma once
#include <string>
#include <vector>

#include "cast.h"

/// What the game would not bear or the eye not tell apart, in sentences.
std::vector<std::string> CheckCast(const GameState&, const std::vector<Member>&);
