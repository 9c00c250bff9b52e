// Makes "Characters.txt" and "Rosters.txt", the people and federations that come with the game, from the tables in assets/world.

#include <cstdio>
#include <fstream>
#include <memory>

#include "bonds.h"
#include "cast.h"
#include "cast_checks.h"
#include "characters/character_file.h"
#include "core/game_state.h"

namespace {

// Opening and writing are tested together: a folder that does not exist fails here too, since
// ofstream creates no folders.
void Write(const std::string& file, const std::string& text) {
    if (!(std::ofstream(file) << text)) throw std::runtime_error(file + " cannot be written");
}

int Report(const std::vector<std::string>& mistakes) {
    for (const std::string& mistake : mistakes) std::fprintf(stderr, "%s\n", mistake.c_str());
    return mistakes.empty() ? 0 : 1;
}

}  // namespace

// The handler around the whole body turns exceptions into exit code 1; a wrong call gives 2.
int main(int count, char** arguments) try {
    const bool sketch = count == 4 && std::string(arguments[3]) == "--sketch";
    if (count != 3 && !sketch)
        return std::fputs("make_world TABLES DATA: writes Characters.txt and Rosters.txt into the folder DATA; with --sketch also when something is wrong or missing, for a look\n", stderr), 2;
    const Cast cast(arguments[1]);
    // Mistakes in the tables stop the run even with --sketch.
    if (Report(cast.Mistakes())) return 1;
    const auto game = std::make_unique<GameState>();
    // The fresh game's no_chars is the room there is; a larger cast is not entered, but CheckCast
    // still runs.
    if (cast.Members().size() <= static_cast<std::size_t>(game->no_chars)) {
        cast.Enter(*game);
        FindBonds(*game);
    }
    // Report stands before the flag so that a sketch prints its mistakes too and then goes on.
    if (Report(CheckCast(*game, cast.Members())) && !sketch) return 1;
    if (sketch) game->no_chars = static_cast<int>(cast.Members().size());
    const std::string data = arguments[2];
    Write(data + "/Characters.txt", CharactersText(*game));
    Write(data + "/Rosters.txt", RostersText(*game));
} catch (const std::exception& error) {
    return std::fprintf(stderr, "%s\n", error.what()), 1;
}
