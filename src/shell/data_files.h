#pragma once
#include <string>
#include <string_view>
struct GameState;

/// Asks for a file that came with the game. It arrives between two frames, never at once. `arrived` takes its text
/// and answers what is wrong with it, or nothing.
void RequestFile(GameState&, std::string_view name, std::string (*arrived)(GameState&, std::string_view text));
void DeliverFile(GameState&);  ///< between two frames: hands over the file that is awaited

/// While the awaited file cannot be used, the screen says so and offers ways out. False when all is well.
bool ShowFileProblem(GameState&);
