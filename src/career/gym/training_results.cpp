/*
 * Settles what a finished drill does to the trainee. TrainingEffects takes the health, adds the
 * gain from the meter, and compares the stat with its value before the drill: a rise brings side
 * effects on other stats and on the body, a failure costs mood. The stat limits are applied once,
 * after these changes.
 */
#include "career/gym/training_results.h"

#include "career/gym/gym.h"
#include "characters/stats.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

struct SideEffect {
    int firstStat, secondStat;  ///< may suffer
    int weight;                 ///< 1 he grows, -1 he gets thinner
    bool anyPart = false;       ///< not always the whole body
};
// One row per stat from Strength to Toughness, in the order of the stats, since the row is found
// by subtraction.
constexpr SideEffect sideEffects[] = {
    {Stat::Agility, Stat::Stamina, 1, true},      // strength
    {Stat::Strength, Stat::Toughness, -1},        // skill
    {Stat::Strength, Stat::Toughness, -1},        // agility
    {Stat::Strength, Stat::Happiness, -1},        // stamina
    {Stat::Skill, Stat::Agility, 1}};             // toughness

/// Each level that the meter reached may be worth more.
int Gain(GameState& game) {
    // The levels add up: 2300 passes two of them and brings at most 1 + 2 = 3, a full meter at
    // most 6.
    int gain = 0;
    for (int level = 0; level < 3; ++level)
        if (game.trainProgress >= meterLevels[level]) gain += Rnd(game, 0, level + 1);
    return gain;
}

void Tire(GameState& game, CharacterRecord& person) {
    person.charHealth = std::max(person.charHealth - healthOfDrill, 0.0);
    // From 40 health he drops to 15, too little for another drill, and his body in the gym shows
    // it.
    if (person.charHealth < healthOfDrill) game.players[1].pHealth = 0;
}

bool IsSpared(int limb, int weightChange, int bodyPart) {
    // Extra weight for the upper body spares hips and legs, but a loss there still thins them.
    const bool leg = limb == Slot::Hips || (limb >= Slot::RightThigh && limb <= Slot::LeftFoot);
    return limb == Slot::Head || (bodyPart == 1 && weightChange > 0 && leg) || (bodyPart == 2 && limb <= Slot::LeftFoot);
}

}  // namespace

void TrainingEffects(GameState& game, int character) {
    CharacterRecord& person = game.characters[character];
    const int stat = game.screenPage;
    Tire(game, person);
    // Past his peak he pays the health and gains nothing, so the drill counts as a failure below.
    if (person.charPeaked == 0) person.charStat[stat] += Gain(game);
    if (person.charStat[stat] > game.trainOldStat) {
        TrainingSideEffects(game, character, stat);
        person.charStat[Stat::Attitude] += Rnd(game, 0, 1);
        person.charStat[Stat::Happiness] += Rnd(game, -1, 1);
    } else {
        person.charStat[Stat::Attitude] -= Rnd(game, 0, 1);
        person.charStat[Stat::Happiness] -= Rnd(game, 0, 1);
    }
    CheckStatLimits(person);
    game.gamSaved = 0;
}

void TrainingSideEffects(GameState& game, int character, int stat) {
    if (stat < Stat::Strength || stat > Stat::Toughness) return;
    CharacterRecord& person = game.characters[character];
    const SideEffect& effect = sideEffects[stat - Stat::Strength];
    for (int weaker : {effect.firstStat, effect.secondStat})
        if (game.random.OneIn(2)) person.charStat[weaker] -= Rnd(game, 0, 1);
    // The wrestler's career goes on to the body each time, the other modes about half the time.
    if (game.gamMode != Career::Wrestler && !game.random.OneIn(2)) return;
    const int change = effect.weight * Rnd(game, 0, 1);
    ChangeWeight(game, character, change, effect.anyPart ? Rnd(game, 0, 2) : 0);
}

void ChangeWeight(GameState& game, int character, int weightChange, int bodyPart) {
    auto& widths = game.characters[character].charScale;
    // A width of 150 stays there when he grows, and 60 when he gets thinner.
    for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb)
        if (!IsSpared(limb, weightChange, bodyPart)) widths[limb] = std::clamp(widths[limb] + weightChange, 60, 150);
}
