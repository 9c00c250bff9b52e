/// make_sound RECIPE.txt TAKE OUT.ogg: builds one take of one sound. Beside it OUT.ogg.d lists the recipes that were read.
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <string>

#include "kept/kept.h"
#include "ogg.h"
#include "smith.h"

namespace {

/// The name of the sound and the number of the take: a recipe without a change sounds the same in every build.
std::uint64_t SeedOf(const std::string& recipe, int take) {
    std::uint64_t seed = static_cast<std::uint64_t>(take);
    for (const char c : recipe.substr(recipe.rfind('/') + 1)) seed = seed * 131 + static_cast<unsigned char>(c);
    return seed;
}

void WriteDependencies(const std::string& out, const std::vector<std::string>& files) {
    std::ofstream list(out + ".d");
    list << out << ":";
    for (const std::string& file : files) list << " " << file;
    list << "\n";
}

}  // namespace

int main(int count, char** words) {
    if (count != 4) {
        std::fprintf(stderr, "make_sound RECIPE.txt TAKE OUT.ogg\n");
        return 2;
    }
    KeepMemory();
    const std::string recipe = words[1], out = words[3];
    std::vector<std::string> files;
    const std::vector<Line> lines = ReadRecipe(recipe, files);
    WriteDependencies(out, files);
    const std::uint64_t seed = SeedOf(recipe, std::atoi(words[2]));
    const Kept kept(files, std::to_string(seed));
    if (kept.Bring(out)) return 0;
    const Forged forged = Forge(lines, seed);
    WriteOgg(out, forged.sound, 0.5, forged.loops ? Loop{0, forged.sound.left.size()} : Loop{});
    kept.Keep(out);
}
