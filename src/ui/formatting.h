#pragma once
#include <string>
#include <string_view>

std::string DescribeNumber(int number);  ///< "3rd"
std::string DescribeHeight(int scale);   ///< of a body's height scale: "6ft 2in"
std::string Dig(int number);             ///< two digits, for clocks
std::string DisplayFigure(int number);   ///< "12,345"
std::string Dollars(int sum);            ///< "$12,345"
std::string CountWeeks(int weeks);        ///< "1 week", "2 weeks"
std::string NumberText(double value);     ///< without zeros at its end
std::string Pluralize(std::string_view name);
const char* Article(std::string_view name);  ///< "an" before "Inferno" and "8 Man War", "a" before "One On One"

std::string FillIn(std::string text, std::string_view mark, std::string_view words);  ///< puts the words wherever the mark stands
std::string RemoveSpaces(std::string_view text);
bool StartsLetter(char byte);  ///< of several that make a letter the first
std::string FirstLetter(std::string_view text);
std::string LastLetter(std::string_view text);
enum class NamePart { First, Last };
std::string ShortName(std::string_view name, NamePart);

/// The size at which a text longer than `fits` letters stays as wide as that many.
int SqueezeFont(std::string_view text, int defaultSize, int fits);
