/// Plays matches between people whom the computer drives, without drawing, and prints how they ended.
///
///     season                       every kind of match 4 times
///     season kinds 100             ... 100 times
///     season kind 15 100           this kind 100 times
///     season gimmicks 10           with each gimmick 10 times, of all kinds in turn
///     season angles 40             ... and which angles broke into matches or followed them
///     season one KIND GIMMICK SEED told    one match, and what everybody does in it
///
/// "restarted" at the end restarts each match once after its end; "watched" stays for the angles that follow.
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <iterator>
#include <map>
#include <thread>

#include "match/gimmick_ids.h"
#include "match/match_state.h"
#include "season.h"

namespace {

std::vector<Booking> Book(int first, int last, bool byGimmick, int times) {
    std::vector<Booking> bookings;
    for (int number = first; number <= last; ++number)
        for (int time = 0; time < times; ++time) {
            const int kind = byGimmick ? 1 + (number + time) % Preset::last : number;
            bookings.push_back({.preset = kind, .gimmick = byGimmick ? number : 0, .seed = static_cast<std::uint64_t>(1000 * number + time)});
        }
    return bookings;
}

std::vector<Booking> BookGimmicks(int times) {
    std::vector<Booking> bookings = Book(Gimmick::Hardcore, Gimmick::Disco, true, times);
    std::ranges::copy(Book(Gimmick::FurnitureTheme, Gimmick::FullTheme, true, times), std::back_inserter(bookings));
    return bookings;
}

/// Each worker plays the next match that nobody has taken.
std::vector<Result> PlayAll(const std::vector<Booking>& bookings) {
    std::vector<Result> results(bookings.size());
    std::atomic<std::size_t> next{0};
    std::vector<std::thread> workers;
    const char* jobs = std::getenv("JOBS");
    const int count = jobs ? std::atoi(jobs) : static_cast<int>(std::thread::hardware_concurrency());
    for (int worker = 0; worker < count; ++worker)
        workers.emplace_back([&, worker] {
            const std::string stores = (std::filesystem::temp_directory_path() / ("ringcraft-season-" + std::to_string(getpid()) + "-" + std::to_string(worker))).string();
            for (std::size_t i = next++; i < bookings.size(); i = next++) {
                std::filesystem::remove_all(stores);
                results[i] = Play(bookings[i], stores);
            }
            std::filesystem::remove_all(stores);
        });
    for (std::thread& worker : workers) worker.join();
    return results;
}

/// True when nobody was stuck. A fight that goes on and on is no fault.
bool PrintTroubles(const std::vector<Result>& results) {
    bool free = true;
    for (const Result& result : results) {
        free &= result.trouble.empty();
        if (!result.trouble.empty() || !result.ended)
            std::printf("kind %d gimmick %d seed %d: %s\n", result.booking.preset, result.booking.gimmick, static_cast<int>(result.booking.seed),
                        result.trouble.empty() ? "still goes on after an hour" : result.trouble.c_str());
    }
    return free;
}

/// The same for the same seeds on every run and every machine.
void PrintFingerprint(const std::vector<Result>& results) {
    std::uint64_t print = 1469598103934665603u;
    for (const Result& result : results)
        for (const int part : {result.winner, result.winStyle, result.seconds, result.frames}) print = (print ^ static_cast<std::uint64_t>(part)) * 1099511628211u;
    std::printf("ends %016llx\n", static_cast<unsigned long long>(print));
}

void PrintCost(const std::vector<Result>& results) {
    double cost = 0, frames = 0;
    for (const Result& result : results) cost += result.cost, frames += result.frames;
    std::printf("%.0f frames, %.0f us each\n", frames, 1e6 * cost / frames);
}

/// 302 x12 309 x3 ...
void PrintAngles(const std::vector<Result>& results) {
    std::map<int, int> times;
    for (const Result& result : results)
        for (const int angle : result.angles) ++times[angle];
    std::printf("angles in %zu matches:", results.size());
    for (const auto& [angle, count] : times) std::printf(" %d x%d", angle, count);
    std::printf("\n");
}

}  // namespace

int main(int argc, char** argv) {
    const std::vector<std::string> words(argv + 1, argv + argc);
    const auto number = [&](std::size_t i, int otherwise) { return words.size() > i ? std::atoi(words[i].c_str()) : otherwise; };
    const std::string what = words.empty() ? "kinds" : words[0];
    std::vector<Booking> bookings;
    if (what == "one") bookings = {{.preset = number(1, 2), .gimmick = number(2, 0), .seed = static_cast<std::uint64_t>(number(3, 1))}};
    else if (what == "kind") bookings = Book(number(1, 2), number(1, 2), false, number(2, 4));
    else if (what == "gimmicks") bookings = BookGimmicks(number(1, 4));
    else bookings = Book(1, Preset::last, false, number(1, 4));
    const auto asked = [&](const char* word) { return std::ranges::find(words, word) != words.end(); };
    for (Booking& booking : bookings) booking.restarted = asked("restarted"), booking.told = asked("told"), booking.watched = what == "angles" || asked("watched");
    const std::vector<Result> results = PlayAll(bookings);
    if (bookings[0].watched) PrintAngles(results);
    else PrintTable(results, what == "gimmicks");
    PrintFingerprint(results);
    PrintCost(results);
    return PrintTroubles(results) ? 0 : 1;
}
