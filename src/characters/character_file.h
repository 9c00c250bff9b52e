#pragma once
#include <string>
#include <string_view>

struct GameState;

/// "Characters.txt" and "Rosters.txt": the people and federations that come with the game. A reader answers what is
/// wrong with the text, or nothing.

std::string ReadCharacters(GameState&, std::string_view text, int& read);
std::string CharactersText(const GameState&);

std::string ReadRosters(GameState&, std::string_view text);
std::string RostersText(const GameState&);
