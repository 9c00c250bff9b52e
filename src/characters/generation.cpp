/*
 * Invents a person in a given slot, mostly by borrowing from people who already exist.
 * GenerateCharacter runs the whole chain: identity, three costumes, head and skin, build, stats,
 * style and moves, and finally a fresh career. Each borrowed part may come from a different idol,
 * and where none is found a random draw takes over. The order matters, because costumes, head and
 * build read the gender, the build reads the torso worn, and the worth is worked out once the
 * stats exist. The later Generate functions also work alone, copying from one chosen idol when
 * given his number.
 */
#include "characters/generation.h"

#include "arena/prop_kinds.h"
#include "bodies/taunts_table.h"
#include "characters/appearance.h"
#include "characters/character_rules.h"
#include "characters/hair.h"
#include "characters/move_pools.h"
#include "characters/names.h"
#include "characters/outfits.h"
#include "characters/stats.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sounds.h"
#include "core/trace.h"

namespace {

/// Draws somebody of the pool until one passes; 0 when nobody does.
template <class Test>
int DrawIdol(GameState& game, int character, Test passes) {
    // The draw is random and limited to mostTries, so 0 can also come back by bad luck while
    // somebody suitable exists. Callers need a fallback for it.
    if (game.no_chars < 1) return 0;
    for (int tries = 0; tries < mostTries; ++tries) {
        const int idol = Rnd(game, 1, game.no_chars);
        if (idol != character && passes(game.characters[idol])) return idol;
    }
    return 0;
}

// An idol above 0 is taken as given; 0 asks for a random one, which can again end in 0.
int AnyIdol(GameState& game, int character, int wanted) {
    return wanted > 0 ? wanted : DrawIdol(game, character, [](const CharacterRecord&) { return true; });
}

bool IsWoman(const CharacterRecord& person) { return person.charGender == Gender::Female; }

// ---- Looks ----

bool StartsWorn(int slot) {
    // The range from RightElbowPad to LeftKneePad takes in the wristbands between them. Limbs,
    // sleeves, shoes, patterns, shirt and gloves start with variant 1.
    const bool isPad = slot >= Slot::RightElbowPad && slot <= Slot::LeftKneePad;
    return slot != Slot::Hair && !isPad && slot != Slot::Hat && slot != Slot::Beard;
}

void ClearCostumes(CharacterRecord& person) {
    for (int coz = 1; coz <= 3; ++coz) {
        for (int slot = 1; slot <= Slot::count; ++slot) {
            person.charLimb[coz][slot] = StartsWorn(slot) ? 1 : 0;
            PaintSlot(person, coz, slot, {1, 1, 1});
        }
        // Has to follow the loop, which paints the beard slot plain as well.
        PaintSlot(person, coz, Slot::Beard, {0.9, 0.65, 0.4});
    }
}

bool IsFantasticHead(int head) { return head == 21 || head == 22 || (head >= 53 && head <= 61) || head == 70 || head == 71; }

void DrawHead(GameState& game, CharacterRecord& person) {
    for (int tries = 0; tries < mostTries; ++tries) {
        // Stored before the tests because GenderCompatible looks the head up in costume 1. If the
        // tries run out, the last head drawn stays.
        const int head = person.charLimb[1][Slot::Head] = Rnd(game, 1, CostumeVariants(Slot::Head));
        // A fantastic head passes when 0 comes out of 0 to 2, about one time in three.
        if (IsFantasticHead(head) && Rnd(game, 0, 2) > 0) continue;
        if (GenderCompatible(game, person.id, 1, Slot::Head)) return;
    }
}

void DrawSkin(GameState& game, CharacterRecord& person) {
    // Styles 2 and 3 leave red at exactly 1, so half of the skins start from the picture as drawn.
    const int redStyle = Rnd(game, 0, 3);
    const double red = redStyle == 0 ? RandomDecimal(game, 0.6, 1.25) : redStyle == 1 ? RandomDecimal(game, 0.95, 1.05) : 1;
    const int greenStyle = Rnd(game, 0, 2);
    const double green = greenStyle == 0 ? red + RandomDecimal(game, -0.1, 0.1) : greenStyle == 1 ? red - RandomDecimal(game, 0, 0.1) : red;
    // Blue moves on in the direction green took from red, which keeps green between the two. With
    // red 1 and green 0.95, blue lands between 0.85 and 0.95.
    double blue = green;
    if (green > red) blue += RandomDecimal(game, 0, 0.1);
    if (green < red) blue -= RandomDecimal(game, 0, 0.1);
    PaintSlot(person, 1, Slot::Head, {red, green, blue});
}

// ---- Body ----

int DrawHeight(GameState& game, bool woman) {
    // Men begin at 95 to 105, which is 69 to 79 inches, and women end up 5 to 10 lower. Kinds 0 to
    // 3 shift that a little, while kind 4 throws it away for 80 to 120 whatever the gender. All
    // results fit Limits::height.
    int height = Rnd(game, 95, 105);
    if (woman) height -= Rnd(game, 5, 10);
    const int kind = Rnd(game, 0, 10);
    if (kind <= 2) height += Rnd(game, -5, 5);
    if (kind == 3 && !woman) height += Rnd(game, -5, 10);
    return kind == 4 ? Rnd(game, 80, 120) : height;
}

int DrawTorsoWidth(GameState& game) {
    // Six of the ten kinds give the usual 90 to 100; the others allow average, broad or narrow
    // bodies.
    const int kind = Rnd(game, 0, 9);
    if (kind <= 1) return Rnd(game, 95, 105);
    if (kind == 2) return Rnd(game, 100, 120);
    return kind == 3 ? Rnd(game, 80, 100) : Rnd(game, 90, 100);
}

bool HasWideHips(int torso) { return torso == 4 || torso == 54 || torso == 55; }

void DrawBuild(GameState& game, CharacterRecord& person) {
    const bool woman = IsWoman(person);
    auto& scale = person.charScale;
    scale[0] = DrawHeight(game, woman);
    for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb) scale[limb] = 100;
    if (Rnd(game, 0, 5) == 0) scale[Slot::Head] = Rnd(game, 95, 105);

    int torso = DrawTorsoWidth(game);
    // Half of the men have arms within 10 of the torso either way, the rest have arms up to 10
    // narrower. A torso of 120 can thus give arms of 130, still inside Limits::width.
    int arms = game.random.OneIn(2) ? torso + Rnd(game, -10, 10) : torso - Rnd(game, 0, 10);
    if (woman) {
        // Women draw a torso of their own, and the arms run from 60, the lowest width allowed, up
        // to that torso.
        torso = Rnd(game, 0, 4) == 0 ? Rnd(game, 80, 100) : Rnd(game, 70, 90);
        arms = Rnd(game, 60, torso);
    }
    int hips = woman ? torso : torso - Rnd(game, 0, 5);
    // Reads the torso of costume 1, so costumes have to be chosen before the build. It overrides
    // the narrower hips: torso 95 gives hips and legs of 100.
    if (HasWideHips(person.charLimb[1][Slot::Body])) hips = torso + 5;
    scale[Slot::Body] = torso;
    scale[Slot::Hips] = hips;
    // Both loops depend on the Slot order, with legs at 4 to 7 and arms at 8 to 13.
    for (int leg = Slot::RightThigh; leg <= Slot::LeftFoot; ++leg) scale[leg] = hips;
    for (int arm = Slot::RightBicep; arm <= Slot::LeftHand; ++arm) scale[arm] = arms;
}

void ChooseBuild(GameState& game, CharacterRecord& person) {
    // Half of the time the whole build, height included, comes from somebody of the same gender. A
    // failed search falls through to DrawBuild.
    const int idol = game.random.OneIn(2) ? DrawIdol(game, person.id, [&](const CharacterRecord& other) { return other.charGender == person.charGender; }) : 0;
    if (idol > 0) person.charScale = game.characters[idol].charScale;
    else DrawBuild(game, person);
}

// ---- Moves ----

/// Whoever found no idol taught himself something of each kind.
void LearnBasics(GameState& game, CharacterRecord& person) {
    // Fills entries that are 0 and leaves learned ones alone, so it belongs after the attacks and
    // moves have been generated.
    const auto learn = [&](int& move, std::span<const int> pool, int from) {
        if (move == 0) move = RndArray(game, pool, from);
    };
    for (int slot = 0; slot <= 5; ++slot) learn(person.charAttack[slot], LibAttack(slot), 0);
    for (int slot = 1; slot <= 5; ++slot) learn(person.charCrush[slot], LibCrush(slot), 0);
    for (int slot = 1; slot <= 16; ++slot) learn(person.charMove[slot], slot == MoveSlot::Run ? LibRunMove() : LibMove(), slot == MoveSlot::Run ? 0 : 1);
    for (int end : {1, 2})
        for (int slot = 1; slot <= 4; ++slot) learn(person.charGroundMove[end][slot], LibGroundMove(end), 1);
}

// ---- Career ----

void ClearCareer(GameState& game, CharacterRecord& person) {
    person.charContract = person.charSalary = 0;
    person.charClause = {};
    person.charVacant = person.charOldVacant = 0;
    person.charInjured = person.charOldInjured = Injury::None;
    person.charInjuryTime = person.charTraining = person.charWorked = 0;
    person.charHealth = 100;
    person.charArrived = 1;
    // Newcomers of a running career get its year; outside a career 0 marks him as there from the
    // start.
    person.charDebut = game.gamMode > Career::None ? game.gamYear : 0;
    person.charRelationship = {};
    for (CharacterRecord& other : game.characters)  // nobody stays tied to the one who held this slot before
        for (int& link : other.charRelationship.values)
            if (person.id > 0 && link == person.id) link = 0;
    person.charWorth = CalculateWorth(game, person.id);
    // Stands below the clearing of contract and salary, which would wipe out the new terms.
    // Federation 0 gets no contract.
    if (person.charFed > 0) GenerateContract(game, person.id);
    ResetOldStats(person);
    ResetNewStats(person);
}

void GenerateStats(GameState& game, int character) {
    CharacterRecord& person = game.characters[character];
    const bool pupil = person.charFed == Fed::School;
    for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) {
        // Stats are drawn in steps of five: 10 to 19 becomes 50 to 95. Pupils of the school are
        // capped lower, for example at 70 for popularity and 80 for the physical stats. For others
        // a weak physical draw is repeated upwards, so 12 becomes 12 to 16, or 60 to 80.
        int fives = Rnd(game, 10, 19);
        const bool physical = stat >= Stat::Strength && stat <= Stat::Toughness;
        if (stat == Stat::Popularity) fives = pupil ? Rnd(game, 10, 14) : Rnd(game, 11, 19);
        else if (physical && pupil) fives = Rnd(game, 10, 16);
        else if (physical && fives <= 13) fives = Rnd(game, fives, 16);
        else if (stat == Stat::Happiness && pupil) fives = Rnd(game, 10, 17);
        person.charStat[stat] = fives * 5;
    }
    // About a quarter of these stats are replaced by those of a random person, which can lift a
    // pupil above his caps. Popularity is left out. The limits are checked afterwards, on the
    // final mix.
    for (int stat = Stat::Strength; stat <= Stat::Happiness; ++stat)
        if (Rnd(game, 0, 3) == 0 && game.no_chars > 0) person.charStat[stat] = game.characters[Rnd(game, 1, game.no_chars)].charStat[stat];
    person.charPeaked = 0;
    CheckStatLimits(person);
    ResetOldStats(person);
    ResetNewStats(person);
}

}  // namespace

// charFed has to be set before the call: the stats ask whether he is a pupil, and the career
// whether he needs a contract.
void GenerateCharacter(GameState& game, int character) {
    CharacterRecord& person = game.characters[character];
    person.charGender = Rnd(game, 0, 10) == 0 ? Gender::Female : Gender::Male;
    person.charName = person.charSlogan = CleanName(GenerateName(game, character));
    // The wider draw begins at 16 and is lifted to the minimum of 18, so 16, 17 and 18 all end as
    // 18.
    person.charAge = std::max(game.random.OneIn(2) ? Rnd(game, 21, 45) : Rnd(game, 16, 60), Limits::age.first);
    person.charRole = Role::Wrestler;
    person.charHeel = game.random.OneIn(2) ? Alignment::Heel : Alignment::Face;
    person.charEyes = person.charHeel == Alignment::Heel ? Demeanour::Angry : Rnd(game, Demeanour::Neutral, Demeanour::Docile);

    ClearCostumes(person);
    int idol = 0;
    // The idol found for costume 1 is handed on, so that the three costumes come from one person.
    // While it is 0, each costume searches again.
    for (int coz = 1; coz <= 3; ++coz) idol = GenerateCostume(game, character, coz, idol);
    // Head, skin, hair and hat are settled on costume 1 first; SpreadHead then takes these slots
    // from there, so a later change to them would miss the other costumes.
    DrawHead(game, person);
    DrawSkin(game, person);
    ConsistentSkin(game, character, 1);
    GenerateHair(game, character, true, true);
    if (!HatHair(game, character, 1)) person.charLimb[1][Slot::Hat] = 0;
    SpreadHead(game, character, {Slot::Head, Slot::Hair, Slot::Beard, Slot::Hat});
    ChooseBuild(game, person);

    GenerateStats(game, character);
    GenerateGimmick(game, character, 0);
    GenerateAttacks(game, character, 0);
    GenerateMoves(game, character, 0);
    LearnBasics(game, person);
    ClearCareer(game, person);
    Trace(game, "Generated character #" + std::to_string(character));
}

// Costume 1 draws a new idol whatever number is passed in. Somebody of the other gender passes
// about one time in three. The idol is returned for the next costume, or 0 when WearOutfit had to
// dress him.
int GenerateCostume(GameState& game, int character, int coz, int idol) {
    if (coz == 1 || idol == 0) {
        const int gender = game.characters[character].charGender;
        idol = DrawIdol(game, character, [&](const CharacterRecord& other) { return other.charGender == gender || Rnd(game, 0, 2) == 0; });
    }
    if (idol > 0) CopyCostume(game, idol, coz, character, coz, false);
    else WearOutfit(game, character, coz);
    ConsistentSkin(game, character, 1);
    return idol;
}

void GenerateGimmick(GameState& game, int character, int idol) {
    CharacterRecord& person = game.characters[character];
    if (idol > 0) {
        const CharacterRecord& other = game.characters[idol];
        person.charStance = other.charStance;
        person.charWalk = other.charWalk;
        person.charTaunt = other.charTaunt;
        person.charTheme = other.charTheme;
        person.charLight = other.charLight;
        person.charProp = other.charProp;
        return;
    }
    person.charStance = Rnd(game, 1, 6);
    // Half of the time the stance falls back to 6 for women and 1 for men; a remaining 5 is
    // redrawn half of the time, which makes it rare.
    if (game.random.OneIn(2)) person.charStance = IsWoman(person) ? 6 : 1;
    if (person.charStance == 5 && game.random.OneIn(2)) person.charStance = Rnd(game, 1, 4);
    // Six of the eight numbers from -4 to 3 end as walk 1. Half of the 2s then become 3.
    person.charWalk = std::max(Rnd(game, -4, 3), 1);
    if (person.charWalk == 2 && game.random.OneIn(2)) person.charWalk = 3;
    for (int taunt = 1; taunt <= 4; ++taunt) person.charTaunt[taunt] = Rnd(game, 1, libTaunt.last);
    person.charTheme = Rnd(game, 1, no_themes);
    person.charLight = Rnd(game, 0, Lighting::White);
    // About one in eleven carries something, drawn from the kinds numbered above TagTitle.
    person.charProp = Rnd(game, 0, 10) == 0 ? Rnd(game, WeaponType::TagTitle + 1, weaponKinds.last) : 0;
}

// Without a given idol, strikes and crushes are drawn from two separate people. If a search fails,
// the present ones stay.
void GenerateAttacks(GameState& game, int character, int idol) {
    CharacterRecord& person = game.characters[character];
    if (const int striker = AnyIdol(game, character, idol)) person.charAttack = game.characters[striker].charAttack;
    if (const int crusher = AnyIdol(game, character, idol)) person.charCrush = game.characters[crusher].charCrush;
}

void GenerateMoves(GameState& game, int character, int idol) {
    CharacterRecord& person = game.characters[character];
    if (const int grappler = AnyIdol(game, character, idol)) person.charMove = game.characters[grappler].charMove;
    // A newcomer gets a special move of his own in place of the borrowed one; copying from a
    // chosen idol keeps the idol's.
    if (idol == 0) person.charMove[MoveSlot::Special] = RndArray(game, LibMove(), 1);
    for (int end : {1, 2})
        if (const int wrestler = AnyIdol(game, character, idol)) person.charGroundMove[end] = game.characters[wrestler].charGroundMove[end];
    LearnCommonMoves(person);
}
