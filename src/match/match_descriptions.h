#pragma once
#include <string>

struct GameState;

/// How a match is presented, from its rules, its arena and its things.

std::string DescribeMatch(const GameState&);            ///< "6 Man Tag Team"
std::string DescribeBooking(const GameState&, int date);  ///< "'Steel Cage' Iron Man", before anybody has come
std::string DescribeGimmick(const GameState&);          ///< "Tables and Steel Chairs", or nothing
std::string DescribeRules(const GameState&, int line);  ///< a sentence: 1 how it is won, 2 what is allowed
