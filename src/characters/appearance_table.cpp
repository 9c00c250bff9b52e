/*
 * Holds the picture numbers behind the rules of appearance and answers questions about them.
 * Nearly all lists are inclusive ranges that Lists searches from the front. What belongs to a
 * limb, its name, count, renumbering and skin, is found through LibraryOf by slot number. Records
 * and rules use variants; an art number appears only in the name of a picture, so ranges must
 * never be written in art numbers.
 */
#include "characters/appearance_table.h"

#include <algorithm>

#include "characters/character_record.h"

namespace appearance {
namespace {

// Only variants whose picture has another number need an entry; ArtNumber returns the others
// unchanged.
struct Renamed { int variant, art; };

// Variants 1 to 21 are a mere reordering of the arts 1 to 21, so no picture is lost or shown
// twice. From 22 on both numbers agree.
constexpr Renamed hips[] = {{1, 8}, {2, 20}, {3, 21}, {4, 1}, {5, 2}, {6, 10}, {7, 11}, {8, 12}, {9, 13}, {10, 5}, {11, 4}, {12, 6}, {13, 18}, {14, 17}, {15, 16}, {16, 14}, {17, 15}, {18, 3}, {19, 9}, {20, 7}, {21, 19}};
// Variants left out, such as 1, 32, 38 and 40, keep their own number.
constexpr Renamed torsos[] = {{2, 47}, {3, 5}, {4, 9}, {5, 6}, {6, 7}, {7, 34}, {8, 11}, {9, 35}, {10, 28}, {11, 26}, {12, 27}, {13, 14}, {14, 15}, {15, 4}, {16, 10}, {17, 13}, {18, 12}, {19, 2}, {20, 3}, {21, 8}, {22, 30}, {23, 16}, {24, 17}, {25, 18}, {26, 21}, {27, 20}, {28, 23}, {29, 22}, {30, 24}, {31, 25}, {33, 31}, {34, 29}, {35, 33}, {36, 19}, {37, 36}, {39, 37}, {41, 39}, {42, 41}, {43, 42}, {44, 43}, {45, 44}, {46, 45}, {47, 46}, {76, 79}, {77, 76}, {78, 80}, {79, 77}, {80, 81}, {81, 78}};
constexpr Renamed thighs[] = {{3, 5}, {4, 7}, {5, 3}, {6, 4}, {7, 10}, {8, 11}, {9, 12}, {10, 14}, {11, 13}, {12, 6}, {13, 9}, {14, 8}};
constexpr Renamed shins[] = {{1, 13}, {2, 14}, {3, 26}, {4, 2}, {5, 24}, {6, 5}, {8, 1}, {9, 6}, {10, 3}, {11, 15}, {12, 4}, {13, 25}, {14, 22}, {15, 23}, {16, 20}, {17, 21}, {19, 9}, {20, 17}, {21, 8}, {22, 16}, {23, 10}, {24, 12}, {25, 11}, {26, 19}};
constexpr Renamed biceps[] = {{2, 7}, {4, 2}, {5, 6}, {6, 8}, {7, 4}, {8, 5}};
constexpr Renamed forearms[] = {{2, 4}, {3, 2}, {4, 3}, {5, 6}, {6, 5}};
constexpr Renamed hands[] = {{2, 4}, {3, 5}, {4, 2}, {5, 3}};

// A variant added to a limb has to be entered here if it shows skin; otherwise ConsistentSkin
// passes over it and it keeps the colour of cloth.
constexpr Span skinHips[] = {{1, 3}, {47, 47}};
constexpr Span skinTorsos[] = {{1, 64}, {66, 88}, {90, 95}};
constexpr Span skinHeads[] = {{1, 20}, {23, 52}, {54, 116}};
constexpr Span skinThighs[] = {{1, 4}, {18, 18}, {20, 23}, {26, 26}, {30, 34}};
constexpr Span skinShins[] = {{1, 9}, {29, 30}, {34, 37}, {46, 49}, {53, 53}};
constexpr Span skinBiceps[] = {{1, 6}, {10, 12}, {15, 15}};
constexpr Span skinForearms[] = {{1, 2}, {7, 9}, {11, 13}, {15, 17}};
constexpr Span skinHands[] = {{1, 3}, {6, 6}};

/// A limb's pictures. The left limbs choose from those of the right.
struct Library {
    const char* family;
    // The highest valid variant, counted from 1.
    int variants;
    // Empty for heads, whose variants and arts have the same numbers.
    std::span<const Renamed> renamed;
    Numbers skin;
};
// The position is the slot number less one, so the order must follow the slots: hips, body, head,
// one leg, the other leg, one arm, the other arm. A changed count has to be entered for both
// sides.
const Library libraries[] = {
    {"Hips", 48, hips, skinHips},       {"Body", 95, torsos, skinTorsos},         {"Head", 116, {}, skinHeads},
    {"Thigh", 37, thighs, skinThighs},  {"Shin", 56, shins, skinShins},           {"Thigh", 37, thighs, skinThighs},
    {"Shin", 56, shins, skinShins},     {"Bicep", 21, biceps, skinBiceps},        {"Forearm", 17, forearms, skinForearms},
    {"Hand", 6, hands, skinHands},      {"Bicep", 21, biceps, skinBiceps},        {"Forearm", 17, forearms, skinForearms},
    {"Hand", 6, hands, skinHands}};

// A number outside 1 to 13 takes the nearest end: 0 reads the hips and 14 the last hand.
const Library& LibraryOf(int bodyLimb) { return libraries[std::clamp(bodyLimb, 1, 13) - 1]; }

// Torso 4 has to stay here, because StripCostume gives it to fat people.
constexpr Span fat[] = {{4, 4}, {10, 10}, {54, 55}};
/// Above 102 these; up to there every even style.
constexpr Span based[] = {{105, 105}, {107, 107}, {110, 110}, {112, 112}, {114, 114}, {117, 117}, {119, 119}, {134, 135}, {138, 139}, {141, 143}, {152, 153}};
constexpr Span closedHats[] = {{1, 3}, {5, 6}, {8, 8}, {17, 17}, {22, 23}, {26, 26}, {32, 32}, {37, 37}, {39, 39}};
// Each of these is among the closed hats too, so HatHair refuses them on big hair.
constexpr Span masks[] = {{26, 26}, {32, 32}, {37, 37}, {39, 39}};
// Matters only together with a closed hat; any other hat goes on these styles.
constexpr Span bigHair[] = {{13, 18}, {23, 32}, {47, 48}, {51, 56}, {61, 64}, {75, 76}, {83, 90}, {117, 120}, {124, 124}, {127, 128}, {131, 135}, {137, 137}, {139, 139}};
// Style 0 is listed as well, so it does not suit anybody of 18 or less.
constexpr Span grownUp[] = {{0, 0}, {3, 6}, {41, 44}, {69, 70}, {141, 141}};
// All of these are among the women's heads, so no head is left that suits nobody.
constexpr Span notMensHeads[] = {{32, 32}, {40, 42}, {44, 45}, {64, 64}, {74, 74}, {78, 94}, {105, 109}};
constexpr Span womensHeads[] = {{21, 22}, {32, 32}, {40, 42}, {44, 45}, {53, 59}, {64, 64}, {68, 68}, {74, 74}, {78, 95}, {102, 102}, {105, 109}};
// Lists of what suits, and they overlap: styles 121, 123 and 127 are in both.
constexpr Span mensHair[] = {{0, 38}, {101, 105}, {109, 110}, {121, 123}, {127, 127}, {131, 132}, {139, 139}, {141, 153}};
constexpr Span womensHair[] = {{39, 42}, {45, 68}, {71, 100}, {106, 108}, {111, 121}, {123, 138}, {140, 140}, {143, 143}, {145, 145}, {148, 148}, {150, 150}};
// Exactly the torsos that toMan replaces, and none of its results is among them. A number added
// here needs a swap there.
constexpr Span notMensTorsos[] = {{6, 9}, {53, 53}, {61, 61}, {75, 80}};
constexpr Span notWomensTorsos[] = {{1, 5}, {10, 16}, {19, 20}, {22, 23}, {54, 55}, {62, 64}, {81, 83}};

// No head is in two of the five lists, so the order of the search does not matter.
constexpr Span headsOfType1[] = {{2, 2}, {4, 4}, {10, 10}, {13, 13}, {41, 41}, {95, 96}};
constexpr Span headsOfType2[] = {{29, 29}, {37, 37}, {46, 47}, {59, 59}, {74, 76}, {78, 79}, {83, 83}, {98, 99}, {115, 116}};
constexpr Span headsOfType3[] = {{12, 12}, {93, 94}, {111, 114}};
constexpr Span headsOfType4[] = {{97, 97}, {100, 101}};
constexpr Span headsOfType5[] = {{102, 102}};
// Type 1 is at index 0, hence the subtraction in HeadTypeOf.
const Numbers headTypes[] = {headsOfType1, headsOfType2, headsOfType3, headsOfType4, headsOfType5};
// Indexed by the type itself, with an untinted entry for type 0 in front.
constexpr Tint skinTints[] = {{1, 1, 1}, {0.7, 0.7, 0.7}, {0.5, 0.45, 0.3}, {0.8, 0.85, 0.85}, {0.55, 0.5, 0.45}, {1, 1.3, 1.8}};

// Each torso is listed once, as SwapTorso takes the first match. Some that women may wear are
// swapped too: 17 is not refused to them but becomes 8.
constexpr Swap toWoman[] = {
    {1, 6, 7},    {2, 6, 7},    {3, 6, 7},    {4, 6, 7},    {5, 6, 7},    {13, 8, 8},   {15, 8, 8},   {17, 8, 8},   {54, 8, 8},   {72, 8, 8},
    {10, 9, 9},   {14, 9, 9},   {16, 9, 9},   {18, 9, 9},   {55, 9, 9},   {64, 9, 9},   {23, 75, 75}, {24, 75, 75}, {25, 75, 75}, {32, 75, 75},
    {73, 75, 75}, {22, 76, 76}, {31, 76, 76}, {19, 77, 77}, {37, 77, 77}, {39, 77, 77}, {41, 77, 77}, {46, 77, 77}, {74, 77, 77}, {84, 77, 77},
    {20, 78, 78}, {43, 78, 78}, {63, 78, 78}, {85, 78, 78}, {11, 79, 79}, {12, 80, 80}};
// Not always the way back: 13 becomes 8 and returns as 15, whereas 22 becomes 76 and returns as
// 22.
constexpr Swap toMan[] = {{6, 15, 15},  {8, 15, 15},  {7, 16, 16},  {9, 16, 16},  {53, 16, 16}, {61, 60, 60},
                          {75, 23, 23}, {76, 22, 22}, {77, 19, 19}, {78, 20, 20}, {79, 11, 11}, {80, 12, 12}};

}  // namespace

// Constants are private to their file by default; the extern declarations in the header make these
// visible elsewhere, so it must be included here.
const Numbers fatTorsos = fat, basedHair = based, coveringHats = closedHats, closedMasks = masks, coveredHair = bigHair, grownUpHair = grownUp;
const Numbers menNotHeads = notMensHeads, womenHeads = womensHeads, menHair = mensHair, womenHair = womensHair;
const Numbers menNotTorsos = notMensTorsos, womenNotTorsos = notWomensTorsos;

// Both ends count, and an empty list contains nothing.
bool Lists(Numbers list, int number) {
    return std::ranges::any_of(list, [=](Span span) { return number >= span.first && number <= span.last; });
}

int Variants(int slot) {
    switch (slot) {
        case Slot::Hair: return 153;
        case Slot::Hat: return 58;
        case Slot::Beard: return 35;
        // Slots past the hands that are not named above have a single picture.
        default: return slot <= Slot::LeftHand ? LibraryOf(slot).variants : 1;
    }
}

const char* Family(int bodyLimb) { return LibraryOf(bodyLimb).family; }
Numbers SkinVariants(int bodyLimb) { return LibraryOf(bodyLimb).skin; }

// Thigh 3 is renamed to 5; thigh 2 has no entry and stays 2.
int ArtNumber(int bodyLimb, int variant) {
    const auto renamed = LibraryOf(bodyLimb).renamed;
    const auto found = std::ranges::find(renamed, variant, &Renamed::variant);
    return found == renamed.end() ? variant : found->art;
}

int HeadTypeOf(int head) {
    for (int type = 1; type <= 5; ++type)
        if (Lists(headTypes[type - 1], head)) return type;
    // Heads in no list are type 0, whose tint changes nothing.
    return 0;
}

// Takes 0 to 5, which is what HeadTypeOf returns; the index is not checked.
Tint SkinTint(int headType) { return skinTints[headType]; }

std::span<const Swap> TorsoSwaps(int gender) {
    // Any value other than female gets the men's swaps.
    if (gender == Gender::Female) return toWoman;
    return toMan;
}

}  // namespace appearance
