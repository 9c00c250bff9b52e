/*
 * Keeps a person's stats, health and contract in three sets: the old values, the current ones and
 * the new ones still to be reached. The Reset functions copy the current set into one of the
 * others, and ApplyInjury takes its losses from the new set. The Pursue functions work out single
 * steps toward a target. Changes may leave the range for a while, until CheckStatLimits brings
 * current and new stats back into it.
 */
#include "characters/stats.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

#include "characters/character_record.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

constexpr int lowest = 50, highest = 99;

// Halves go up, also below zero: 15 becomes 20 to the nearest 10, but -15 becomes -10.
int NearestMultiple(int value, int of) { return static_cast<int>(std::floor(static_cast<double>(value) / of + 0.5)) * of; }

/// What an injury takes from a physical stat.
struct Loss {
    int min, max;       ///< times the degree
    bool slight = false;  ///< instead 0..degree
};
constexpr Loss slight{0, 0, true};

/// By site, the losses of strength, skill, agility, stamina and toughness.
constexpr Loss losses[][5] = {
    {{1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2}},
    {{1, 5}, slight, slight, {1, 5}, {1, 5}},
    {{2, 8}, {1, 5}, slight, slight, {1, 5}},
    {slight, {1, 5}, {2, 8}, slight, {1, 5}},
};

// With degree 2, a loss of {1, 5} costs 2 to 10 in steps of 2, a slight one 0 to 2.
int DrawLoss(GameState& game, const Loss& loss, int degree) {
    return loss.slight ? Rnd(game, 0, degree) : Rnd(game, loss.min, loss.max) * degree;
}

// Runs after the ordinary losses and overrides them: the physical stats and happiness drop to 50,
// while popularity gains a step toward 99.
void Cripple(GameState& game, CharacterRecord& person) {
    person.charInjuryTime = Rnd(game, 8, 16);
    person.charNewStat[Stat::Popularity] += PursueStat(game, person.charStat[Stat::Popularity], highest, 0);
    for (int stat = Stat::Strength; stat <= Stat::Toughness; ++stat) person.charNewStat[stat] = lowest;
    person.charNewStat[Stat::Happiness] = lowest;
}

}  // namespace

// The stat is used as an index unchecked and must lie in 0..8.
const char* StatWord(int stat) {
    constexpr const char* words[] = {"", "popularity", "strength", "skill", "agility", "stamina", "toughness", "attitude", "happiness"};
    return words[stat];
}

void ResetOldStats(CharacterRecord& person) {
    person.charOldStat = person.charStat;
    person.charOldHealth = person.charHealth;
    person.charOldSalary = person.charSalary;
    person.charOldContract = person.charContract;
}

void ResetNewStats(CharacterRecord& person) {
    person.charNewStat = person.charStat;
    person.charNewHealth = person.charHealth;
    person.charNewSalary = person.charSalary;
    person.charNewContract = person.charContract;
}

void RevealContract(CharacterRecord& person) {
    // The agreed terms must be saved here before the old ones overwrite them below.
    person.charNewContract = person.charContract;
    person.charNewSalary = person.charSalary;
    person.charContract = person.charOldContract;
    person.charSalary = person.charOldSalary;
}

void ChangeAttitude(CharacterRecord& person, int attitude, int happiness) {
    constexpr int best = 99;
    int &mind = person.charStat[Stat::Attitude], &mood = person.charStat[Stat::Happiness];
    mind = std::min(mind + attitude, best);
    mood = std::min(mood + happiness, best);
}

void CheckStatLimits(CharacterRecord& person) {
    for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) {
        person.charStat[stat] = std::clamp(person.charStat[stat], lowest, highest);
        person.charNewStat[stat] = std::clamp(person.charNewStat[stat], lowest, highest);
    }
    // The test for finite values comes first because clamp would let a NaN through; such health
    // becomes 100.
    for (double* health : {&person.charHealth, &person.charNewHealth}) *health = std::isfinite(*health) ? std::clamp(*health, 0.0, 100.0) : 100;
}

// From 1000 to 2500 with transition 4 and min 100 the step is 375, rounded to 380, then to 400,
// which gives 1400. Transition must not be 0.
int PursueInt(int current, int target, int transition, int min) {
    int step = static_cast<int>(std::floor(static_cast<double>(target - current) / transition + 0.5));
    for (int multiple : {10, 100, 1000})
        if (min >= multiple) step = NearestMultiple(step, multiple);
    if (current < target) step = std::max(step, min);
    if (current > target) step = std::min(step, -min);
    current += step;
    // Ends the pursuit and undoes overshooting: from 2450 to 2500 with min 100 the step leads to
    // 2550, which is less than 100 away, so 2500 is returned.
    return std::abs(target - current) < min ? target : current;
}

// The step is smaller than the gap once that exceeds 1, so it cannot overshoot. From 60 to 95 the
// gap is 35 and the step 4 to 8; a limit of 5 caps it at 5.
int PursueStat(GameState& game, int current, int target, int limit) {
    const int gap = std::abs(target - current);
    int step = gap == 0    ? 0
               : gap <= 10 ? 1
               : gap <= 20 ? Rnd(game, 2, 4)
               : gap <= 30 ? Rnd(game, 3, 6)
               : gap <= 40 ? Rnd(game, 4, 8)
                           : Rnd(game, 5, 10);
    if (limit > 0) step = std::min(step, limit);
    return target < current ? -step : step;
}

void ApplyInjury(GameState& game, CharacterRecord& person, int site, int degree) {
    const int oldSite = person.charInjured, oldWeeks = person.charInjuryTime;
    person.charInjured = site;
    person.charInjuryTime = degree == InjuryDegree::Serious ? Rnd(game, 4, 10) : Rnd(game, 1, 5);
    person.charNewStat[Stat::Attitude] += Rnd(game, -1, 1);
    person.charNewStat[Stat::Happiness] -= Rnd(game, 1, 5) * degree;
    // The table has one row per site from Head to Leg; other sites cost no physical stats unless
    // the injury is crippling.
    if (site >= Injury::Head && site <= Injury::Leg)
        for (int stat = Stat::Strength; stat <= Stat::Toughness; ++stat)
            person.charNewStat[stat] -= DrawLoss(game, losses[site - 1][stat - Stat::Strength], degree);
    if (degree == InjuryDegree::Crippling) Cripple(game, person);
    // Only site and weeks of the longer injury return; the losses of the new one remain. With
    // equal weeks the new one counts.
    if (oldSite > Injury::None && oldWeeks > person.charInjuryTime) person.charInjured = oldSite, person.charInjuryTime = oldWeeks;
    person.charNewHealth = 0;
    person.charTraining = 0;
}
