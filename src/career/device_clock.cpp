/*
 * Reads the device's local time, or the fixed deviceTime when one is set, and turns it into the
 * game's counts.
 */
#include "career/device_clock.h"

#include <algorithm>
#include <ctime>

#include "core/game_state.h"

namespace {

std::tm Now(const GameState& game) {
    const std::time_t now = game.deviceTime != 0 ? game.deviceTime : std::time(nullptr);
    std::tm day{};
    if (const std::tm* local = std::localtime(&now)) day = *local;
    return day;
}

}  // namespace

int GetRealYear(const GameState& game) { return Now(game).tm_year + 1900; }
int GetRealMonth(const GameState& game) { return Now(game).tm_mon + 1; }
// Days 1 to 7 give week 1, 8 to 15 week 2, 16 to 23 week 3, and 24 to 31 week 4.
int GetRealWeek(const GameState& game) { return std::min(Now(game).tm_mday / 8 + 1, 4); }
int GetRealHour(const GameState& game) { return Now(game).tm_hour; }

int GetWeekDay(const GameState& game) {
    const int day = Now(game).tm_wday;
    return day == 0 ? 7 : day;
}
