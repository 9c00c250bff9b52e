#pragma once
#include <string>

struct GameState;

namespace Belt { enum : int { None, World, Inter, Tag }; }
int TitleHolder(const GameState&, int character);  ///< the title he holds in his own federation; the greatest of several
bool HoldsTitle(const GameState&, int character);            ///< any of them
bool HoldsTitle(const GameState&, int character, int belt);  ///< there, whatever else he holds
std::string DescribeTitle(const GameState&, int character);           ///< "Tag ", for use within a sentence, or nothing
std::string DescribeRound(const GameState&, int segment);        ///< of a night against another house
int TitleMatch(const GameState&, int character, int opponent);  ///< the title at stake when the two meet
