#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include "life.h"

/// life YEARS [SEED] [FOLDER]: both careers are lived for so many years; every tenth week the program is started anew.
namespace {

constexpr int weeksOfYear = 48, player = 12;

bool LiveYears(int mode, int years, int seed, const std::string& folder) {
    const char* kind = mode == Career::Booker ? "booker" : "wrestler";
    const auto began = std::chrono::steady_clock::now();
    std::filesystem::remove_all(folder);
    Life life(mode, player, static_cast<std::uint64_t>(seed), folder);
    while (life.weeks < years * weeksOfYear && !life.IsOver()) {
        std::string fault = life.LiveWeek();
        if (fault.empty() && life.weeks % 10 == 0 && !life.IsOver()) fault = life.Restart();
        if (fault.empty()) continue;
        std::printf("%s, week %d of %d: %s\n", kind, life.Game().gamDate, life.Game().gamYear, fault.c_str());
        return false;
    }
    const double seconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - began).count();
    std::printf("%s: %d weeks, %d matches, %d frames in %.1f s%s; $%d\n", kind, life.weeks, life.matches, life.frames, seconds, life.IsOver() ? ", then he was out of work" : "", life.Game().gamBank);
    return true;
}

}  // namespace

int main(int argc, char** argv) {
    const int years = argc > 1 ? std::atoi(argv[1]) : 20, seed = argc > 2 ? std::atoi(argv[2]) : 1;
    const std::string folder = argc > 3 ? argv[3] : (std::filesystem::temp_directory_path() / "ringcraft_life").string();
    const bool good = LiveYears(Career::Wrestler, years, seed, folder + "/wrestler") & LiveYears(Career::Booker, years, seed, folder + "/booker");
    std::filesystem::remove_all(folder);
    return good ? 0 : 1;
}
