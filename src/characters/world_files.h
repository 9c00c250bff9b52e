#pragma once
#include <string>
#include <string_view>

struct GameState;

/// The people and federations that come with the game: "Characters.txt", then "Rosters.txt", then what the player
/// has changed, then the poses. Each file asks for the next one, and is answered by what is wrong with its text, or nothing.
void LoadDefaultChars(GameState&);
std::string LoadedDefaultChars(GameState&, std::string_view text);
std::string LoadedDefaultRosters(GameState&, std::string_view text);
void SaveDefaultChars(GameState&);  ///< an authoring build writes the files anew
void SaveDefaultRosters(GameState&);
void GoOnWithGenerated(GameState&);  ///< in place of the file that is missing

void InitFederations(GameState&);
