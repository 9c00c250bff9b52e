#pragma once
#include <string>

struct GameState;

std::string DescribeMatch(const GameState&);    ///< "Tag Team"
std::string DescribeGimmick(const GameState&);  ///< "Steel Cage", or nothing
std::string DescribeRules(const GameState&, int line);  ///< 1 how it is won, 2 rules and format
