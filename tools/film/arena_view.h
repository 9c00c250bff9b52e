#pragma once
#include <string>
#include <vector>

#include "core/game_state.h"

/// The arena with four people. Settings such as "place=3" or "cage=1"; x and y name the world's place at the picture's corner.
bool ShootArena(GameState&, const std::vector<std::string>& settings, const std::string& file);
