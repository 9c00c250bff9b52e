/*
 * Gives a character a hairstyle, a hair colour and a beard, each either copied from somebody on
 * the roster with the same kind of head or drawn at random. GenerateHair keeps a fixed order,
 * because each step reads what an earlier one wrote into costume 1: the colour depends on the
 * style, and the beard's tint on both. Copying to costumes 2 and 3 comes last. An idol of 0 means
 * nobody was found, and the random draw takes over.
 */
#include "characters/hair.h"

#include "characters/appearance.h"
#include "characters/character_rules.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"

namespace {

bool IsWoman(const CharacterRecord& person) { return person.charGender == Gender::Female; }

bool HasPlainHead(const GameState& game, int character) { return HeadType(game, character, 1) == 0; }

/// Looks for somebody whose skin and so whose hair would suit; a draw of nobody ends the search.
template <class Test>
int FindHairIdol(GameState& game, int character, Test passes) {
    // A draw of 0 stops the search at once, so with 9 people on the roster each try has one chance
    // in ten to end it. Running out of tries also gives 0.
    for (int tries = 0; tries < mostTries; ++tries) {
        const int idol = Rnd(game, 0, game.no_chars);
        if (idol == 0) return 0;
        if (idol != character && HasPlainHead(game, idol) == HasPlainHead(game, character) && passes(game.characters[idol])) return idol;
    }
    return 0;
}

int DrawMansStyle(GameState& game) {
    // The 37 outcomes stand for 37 styles: 0 to 26 directly, five for 101 to 105, two for 109 and
    // 110, two for 122 and 123, and -10 for 127.
    const int style = Rnd(game, -10, 26);
    if (style >= 0) return style;
    if (style >= -5) return Rnd(game, 101, 105);
    if (style >= -7) return Rnd(game, 109, 110);
    return style >= -9 ? Rnd(game, 122, 123) : 127;
}

int DrawStyle(GameState& game, bool woman) {
    // Raising -1 to 0 gives baldness two chances instead of one.
    const int style = std::max(Rnd(game, -1, CostumeVariants(Slot::Hair)), 0);
    if (game.random.OneIn(2)) return woman ? Rnd(game, 106, 139) : DrawMansStyle(game);
    return style;
}

bool NeverSuitsMen(int style) { return style == 115 || style == 116 || style == 124 || style == 125 || style == 130 || (style >= 133 && style <= 138); }

bool SuitsHead(GameState& game, const CharacterRecord& person, int style) {
    if (!HasPlainHead(game, person.id) && HairBase(style)) return false;
    // Women are refused any style that fails the gender check; a man still gets it half the time,
    // unless NeverSuitsMen lists it.
    if (!GenderCompatible(game, person.id, 1, Slot::Hair) && (IsWoman(person) || game.random.OneIn(2) || NeverSuitsMen(style))) return false;
    if (AgeCompatible(game, person.id, 1, Slot::Hair)) return true;
    Trace(game, "Hair " + std::to_string(style) + " not age compatible");
    return false;
}

void ChooseStyle(GameState& game, CharacterRecord& person) {
    int& style = person.charLimb[1][Slot::Hair];
    if (Rnd(game, 0, 2) == 0) {
        const int idol = FindHairIdol(game, person.id, [&](const CharacterRecord& other) { return other.charGender == person.charGender; });
        if (idol > 0) {
            // A copied style skips SuitsHead; its wearer already shares the gender and the kind of
            // head.
            style = game.characters[idol].charLimb[1][Slot::Hair];
            return;
        }
    }
    // The compatibility checks are not told the style, so it must already stand in the record;
    // `style` refers to it there. If no draw passes, the last one stays.
    for (int tries = 0; tries < mostTries; ++tries) {
        style = DrawStyle(game, IsWoman(person));
        if (SuitsHead(game, person, style)) return;
    }
}

constexpr Colour dyes[] = {{0.35, 0.30, 0.25}, {0.55, 0.40, 0.25}, {0.80, 0.60, 0.40}, {1.00, 0.65, 0.25}, {1.00, 0.80, 0.35}, {1.25, 1.00, 0.50}, {1.00, 1.00, 1.00}};

int ChoosePalette(GameState& game, const CharacterRecord& person) {
    int palette = Rnd(game, 1, 10);
    if (palette == 10 && game.random.OneIn(2)) palette = 1;
    if (palette == 9 && person.charAge < 30) palette = Rnd(game, 3, 7);
    const bool darkSkin = !HasPlainHead(game, person.id) || person.charR[1][Slot::Head] < 0.9;
    const bool staysDark = palette == 3 || palette == 4 || palette >= 9;
    // Dark skin keeps palettes 3, 4, 9 and 10 and turns the rest into 3, so a drawn 7 gives {0.35,
    // 0.30, 0.25}.
    return darkSkin && !staysDark ? 3 : palette;
}

Colour MixColour(GameState& game, const CharacterRecord& person) {
    const int palette = ChoosePalette(game, person);
    if (palette == 10) {
        const double red = 0.1 * Rnd(game, 1, 10), green = 0.1 * Rnd(game, 1, 10);
        return {red, green, 0.1 * Rnd(game, 1, 10)};
    }
    if (palette >= 3) return dyes[palette - 3];
    const double red = HairBase(person.charLimb[1][Slot::Hair]) ? RandomDecimal(game, 0.4, 1.0) : RandomDecimal(game, 0.5, 1.5);
    // Each channel bounds the next: red 1.2 allows green 0.5 to 1.2, and green 0.8 then allows
    // blue 0.25 to 0.8.
    const double green = RandomDecimal(game, 0.5, red);
    return {red, green, RandomDecimal(game, 0.25, green)};
}

Colour HairColour(const CharacterRecord& person) { return ColourOf(person, 1, Slot::Hair); }
bool IsBright(Colour colour) { return colour.red > 1 || colour.green > 1 || colour.blue > 1; }

void ChooseHairColour(GameState& game, CharacterRecord& person) {
    const int style = person.charLimb[1][Slot::Hair];
    const int idol = Rnd(game, 0, 2) != 0 ? 0 : FindHairIdol(game, person.id, [=](const CharacterRecord& other) {
        const int others = other.charLimb[1][Slot::Hair];
        // A bright colour is copied only from the same style; style 0 is a bald head, whose colour
        // tells nothing.
        return others != 0 && (others == style || !IsBright(HairColour(other)));
    });
    const Colour colour = idol > 0 ? HairColour(game.characters[idol]) : MixColour(game, person);
    PaintSlot(person, 1, Slot::Hair, colour);
}

void ChooseBeard(GameState& game, CharacterRecord& person) {
    int& beard = person.charLimb[1][Slot::Beard];
    beard = 0;
    if (Rnd(game, 0, 2) != 0 || IsWoman(person) || person.charAge <= Limits::age.first) return;
    const int idol = Rnd(game, 0, 2) != 0 ? 0 : FindHairIdol(game, person.id, [](const CharacterRecord& other) { return other.charLimb[1][Slot::Beard] != 0; });
    beard = idol > 0 ? game.characters[idol].charLimb[1][Slot::Beard] : Rnd(game, 0, CostumeVariants(Slot::Beard));
}

void MatchBeardToHair(CharacterRecord& person) {
    const Colour hair = HairColour(person);
    // Where HairBase holds, hair of {0.8, 0.6, 0.4} gives a beard of {1.0, 0.75, 0.5}; hair with a
    // channel above 1 is matched exactly.
    const double lift = HairBase(person.charLimb[1][Slot::Hair]) && !IsBright(hair) ? 1.25 : 1;
    PaintSlot(person, 1, Slot::Beard, {hair.red * lift, hair.green * lift, hair.blue * lift});
}

}  // namespace

void SpreadHead(GameState& game, int character, std::initializer_list<int> slots) {
    for (int coz : {2, 3})
        for (int slot : slots) CopyLimb(game, character, 1, slot, coz, slot, 0);
}

bool IsBald(const CharacterRecord& person) { return person.charLimb[CostumeKind::Wrestling][Slot::Hair] == 0; }

void GenerateHair(GameState& game, int character, bool colour, bool beard) {
    CharacterRecord& person = game.characters[character];
    ChooseStyle(game, person);
    if (colour) ChooseHairColour(game, person);
    if (beard) ChooseBeard(game, person);
    if (colour) MatchBeardToHair(person);
    SpreadHead(game, character, {Slot::Hair, Slot::Beard});
}
