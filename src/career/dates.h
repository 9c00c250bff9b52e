#pragma once
#include <string>

struct GameState;

/// A year has 12 months of 4 weeks. A date is a week of it, 1..48.
constexpr int lastWeek = 48;
namespace Month { enum : int { January = 1, November = 11, December }; }
int GetDate(int month, int week);
int GetMonth(int date);
int GetWeek(int date);
bool IsChristmas(const GameState&);  ///< the last weeks of a career's year
const char* MonthName(int month);
/// 0 gives "2nd week of March 2012", below 0 leaves the year out, above 0 the week. After the last week comes the next year.
std::string DescribeDate(const GameState&, int date, int detail);
int CareerAge(const GameState&, int character);  ///< people grow older with their career
int BirthYear(const GameState&, int character);
