#pragma once
#include <string>

struct GameState;

std::string DescribeMatch(const GameState&);    ///< "Tag Team"
std::string DescribeGimmick(const GameState&);  ///< "Steel Cage", or nothing
