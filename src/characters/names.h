#pragma once
#include <string>
#include <string_view>

struct CharacterRecord;
struct GameState;

std::string GenerateName(GameState&, int character);  ///< a new ring name that suits the character
void GiveOwnName(GameState&, int character);          ///< another one, as long as somebody else bears his
void Rename(CharacterRecord&, const std::string& name);  ///< also on what he wears, unless something else stands there
std::string GenerateSign(GameState&, int size);       ///< what a fan holds up: 1 small, 2 medium, 3 large

constexpr int longestName = 24;  ///< letters
/// A name as it may be kept: nothing that the files use to tell names apart, and not too long.
std::string CleanName(std::string_view name);

std::string ForGender(const CharacterRecord&, const char* his, const char* hers);  ///< one of the two
