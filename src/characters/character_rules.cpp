/*
 * Forces a person's values into ranges the game can work with, and copies one person onto another.
 * KeepWithinRules changes the record in place: numbers are clamped to the nearest allowed value,
 * while ties and training are set to 0 when out of range, since a neighbouring number would name
 * somebody or something else. CopyCharacter takes over identity, looks, stats and fighting style
 * but leaves federation, contract, health and injuries as the target has them. It relies on
 * CopyMoves for the grapples, which can also be called alone.
 */
#include "characters/character_rules.h"

#include <cmath>

#include "arena/prop_kinds.h"
#include "bodies/taunts_table.h"
#include "characters/appearance.h"
#include "characters/names.h"
#include "characters/stats.h"
#include "core/game_state.h"
#include "core/sounds.h"

namespace {

constexpr int mostCounted = 1000, mostMoney = 10000000;  // far above what any rule asks for

// Tests for finite first, because std::clamp hands a NaN back unchanged. The floor of 0.01 keeps
// limb colours above zero, as the colours of what hangs on a limb are divided by them when it is
// drawn.
void KeepColour(double& multiplier) { multiplier = std::isfinite(multiplier) ? std::clamp(multiplier, 0.01, 4.0) : 1; }

void KeepCostume(CharacterRecord& person, int coz) {
    for (int slot = 1; slot <= Slot::count; ++slot) {
        int& worn = person.charLimb[coz][slot];
        // Slots 1 to 13 are the body itself and need a picture, so their minimum is 1; what is
        // worn on them may be 0, none. A hand of 0 becomes 1, a hat of 0 stays 0.
        worn = std::clamp(worn, slot <= Slot::LeftHand ? 1 : 0, CostumeVariants(slot));
        for (double* colour : {&person.charR[coz][slot], &person.charG[coz][slot], &person.charB[coz][slot]}) KeepColour(*colour);
    }
}

void Keep(int& value, int min, int max) { value = std::clamp(value, min, max); }
void Keep(int& value, const Range& range) { Keep(value, range.first, range.last); }

}  // namespace

void KeepWithinRules(CharacterRecord& person) {
    person.charName = CleanName(person.charName);
    Keep(person.charGender, Gender::Male, Gender::Female);
    Keep(person.charAge, Limits::age);
    Keep(person.charDebut, 0, 9999);
    Keep(person.charRole, Role::Wrestler, Role::Referee);
    Keep(person.charHeel, Alignment::Face, Alignment::Heel);
    Keep(person.charEyes, Demeanour::Angry, Demeanour::Docile);
    Keep(person.charTheme, 0, no_themes);
    Keep(person.charLight, 0, Lighting::White);
    Keep(person.charProp, 0, weaponKinds.last);
    Keep(person.charStance, 1, libStance.last);
    Keep(person.charWalk, 1, libWalk.last);
    for (int taunt = 1; taunt <= 4; ++taunt) Keep(person.charTaunt[taunt], 1, libTaunt.last);
    // Cleared, not clamped: 400 pulled down to 350 would tie him to a stranger. A tie to his own
    // id goes as well.
    for (int tie = 1; tie <= 6; ++tie)
        if (person.charRelationship[tie] < 0 || person.charRelationship[tie] > 350 || person.charRelationship[tie] == person.id) person.charRelationship[tie] = 0;
    Keep(person.charScale[0], Limits::height);
    for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb) Keep(person.charScale[limb], Limits::width);
    for (int coz = 1; coz <= 3; ++coz) KeepCostume(person, coz);
    Keep(person.charInjured, Injury::None, Injury::Leg);
    // Training can aim at Strength to Toughness, 2 to 6. Popularity, Attitude and Happiness count
    // as no training.
    if (person.charTraining < Stat::Strength || person.charTraining > Stat::Toughness) person.charTraining = 0;
    Keep(person.charEditBlock, EditLock::None, EditLock::Lighting);
    Keep(person.charOldFed, 0, 9);
    for (int* count : {&person.charVacant, &person.charOldVacant, &person.charInjuryTime, &person.charContract, &person.charOldContract, &person.charArrived, &person.charWorked})
        Keep(*count, -mostCounted, mostCounted);
    for (int* money : {&person.charSalary, &person.charOldSalary, &person.charWorth}) Keep(*money, 0, mostMoney);
    CheckStatLimits(person);
}

void CopyCharacter(GameState& game, int sourceChar, int targetChar) {
    const CharacterRecord& source = game.characters[sourceChar];
    CharacterRecord& target = game.characters[targetChar];
    target.charName = source.charName;
    target.charSlogan = source.charSlogan;
    target.charGender = source.charGender;
    target.charAge = source.charAge;
    target.charDebut = source.charDebut;
    target.charRole = source.charRole;
    target.charHeel = source.charHeel;
    target.charEyes = source.charEyes;
    target.charTheme = source.charTheme;
    target.charDeviceTheme = source.charDeviceTheme;
    target.charThemeName = source.charThemeName;
    target.charLight = source.charLight;
    target.charProp = source.charProp;
    target.charRelationship = source.charRelationship;
    for (int& tie : target.charRelationship.values)
        if (tie == targetChar) tie = 0;  // nobody is his own friend
    // The present stats come along; charOldStat, charNewStat and charPeaked stay the target's.
    target.charStat = source.charStat;
    target.charScale = source.charScale;
    for (int coz = 1; coz <= 3; ++coz) CopyCostume(game, sourceChar, coz, targetChar, coz, true);
    target.charStance = source.charStance;
    target.charWalk = source.charWalk;
    target.charTaunt = source.charTaunt;
    target.charAttack = source.charAttack;
    target.charCrush = source.charCrush;
    CopyMoves(game, sourceChar, targetChar);
}

// Covers charMove and charGroundMove. Strikes and crushes are not part of it, which is why
// CopyCharacter assigns charAttack and charCrush itself.
void CopyMoves(GameState& game, int sourceChar, int targetChar) {
    game.characters[targetChar].charMove = game.characters[sourceChar].charMove;
    game.characters[targetChar].charGroundMove = game.characters[sourceChar].charGroundMove;
}
