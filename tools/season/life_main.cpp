/// Both careers are lived for so many years, every week saved; every tenth week the program is started anew.
/// Whoever dies in the ring or loses his job is followed by somebody else. Each year is a row of a table, and each decade the world is described. At last stands how often each speech, talk and story came.
///
///     life YEARS [SEED]           chance decides the matches
///     life YEARS [SEED] played    the people fight them out
///     life YEARS [SEED] world     nobody plays: only the weeks pass, for everybody and quickly
///     life YEARS [SEED] told      each week and each match is printed
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <utility>
#include <vector>

#include "chronicle.h"
#include "life.h"

namespace {

constexpr int weeksOfYear = 48, player = 12;

bool LiveYears(Life& life, const char* kind, int years, bool hasPlayer) {
    const auto began = std::chrono::steady_clock::now();
    int told = 0;
    Chronicle lastYear;
    while (life.weeks < years * weeksOfYear) {
        std::string fault = hasPlayer ? life.LiveWeek() : life.LetWeekPass();
        if (hasPlayer && life.IsOver()) life.BeginAnother();
        else if (hasPlayer && fault.empty() && life.weeks % 10 == 0) fault = life.Restart();
        if (life.weeks / weeksOfYear > told) {
            const Chronicle now(life);
            TellYear(life.Game(), ++told, std::exchange(lastYear, now), now);
            if (told % 10 == 0) TellDecade(life.Game(), now);
        }
        if (fault.empty()) continue;
        std::printf("%s, week %d of %d: %s\n", kind, life.Game().gamDate, life.Game().gamYear, fault.c_str());
        return false;
    }
    const double seconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - began).count();
    std::printf("%s: %d weeks in %d careers, %d matches, %d frames in %.1f s; $%d\n", kind, life.weeks, life.careers, life.matches, life.frames, seconds, life.Game().gamBank);
    std::printf("%s", life.tally.Tell().c_str());
    return true;
}

}  // namespace

int main(int argc, char** argv) {
    const std::vector<std::string> words(argv + 1, argv + argc);
    const auto number = [&](std::size_t i, int otherwise) { return words.size() > i && std::atoi(words[i].c_str()) > 0 ? std::atoi(words[i].c_str()) : otherwise; };
    const auto asked = [&](const char* word) { return std::ranges::find(words, word) != words.end(); };
    const int years = number(0, 20), seed = number(1, 1);
    const auto now = std::chrono::steady_clock::now().time_since_epoch().count();  // others may be lived beside this one
    const std::string folder = (std::filesystem::temp_directory_path() / ("ringcraft_life_" + std::to_string(now))).string();
    bool good = true;
    for (const auto& [mode, kind] : {std::pair{Career::Wrestler, "wrestler"}, {Career::Booker, "booker"}}) {
        std::filesystem::remove_all(folder);
        Life life(mode, player, static_cast<std::uint64_t>(seed), folder);
        life.isTold = asked("told");
        life.isPlayed = asked("played");
        good &= LiveYears(life, kind, years, !asked("world"));
    }
    std::filesystem::remove_all(folder);
    return good ? 0 : 1;
}
