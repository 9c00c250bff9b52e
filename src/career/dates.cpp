/*
 * Converts between the running week of the year and months of four weeks, puts dates into words,
 * and derives birth years and ages from the calendar.
 */
#include "career/dates.h"

#include <algorithm>

#include "career/device_clock.h"
#include "core/game_state.h"
#include "ui/formatting.h"

int GetDate(int month, int week) { return (month - 1) * 4 + week; }
int GetMonth(int date) { return date > 0 ? (date + 3) / 4 : 1; }
// For week 10 GetMonth gives 13 / 4 = 3, and 10 - 8 leaves week 2; GetDate(3, 2) leads back to 10.
int GetWeek(int date) { return date - (GetMonth(date) - 1) * 4; }

bool IsChristmas(const GameState& game) { return game.gamMode > Career::None && game.gamDate >= GetDate(Month::December, 1); }

const char* MonthName(int month) {
    constexpr const char* names[] = {"", "January", "February", "March", "April", "May", "June", "July", "August", "September", "October", "November", "December"};
    return names[month];
}

std::string DescribeDate(const GameState& game, int date, int detail) {
    int year = game.gamYear;
    for (; date > lastWeek; date -= lastWeek) ++year;
    std::string line;
    // A detail below 0 gives week and month, 0 adds the year, and above 0 gives month and year.
    if (detail <= 0) line = DescribeNumber(GetWeek(date)) + " week of ";
    line += MonthName(GetMonth(date));
    if (detail >= 0) line += " " + std::to_string(year);
    return line;
}

int CareerAge(const GameState& game, int character) {
    const int age = game.characters[character].charAge;
    return game.gamMode > Career::None ? game.gamYear - BirthYear(game, character) : age;
}

int BirthYear(const GameState& game, int character) {
    const CharacterRecord& person = game.characters[character];
    if (game.gamMode == Career::None) return GetRealYear(game) - person.charAge;
    // In a career charAge is the age at the debut, or at the start without one. Aged 22 with a
    // debut in 2014 means born in 1992, so 24 in 2016. A debut still ahead is cut to the present
    // year, which leaves him at 22.
    return (person.charDebut > 0 ? std::min(person.charDebut, game.gamYear) : game.gamStartYear) - person.charAge;
}
