/*
 * Holds the outfits and dyes from which WearOutfit draws, one table of each for the ring, the
 * street and the referee. OutfitsFor and DyesFor choose by the same costume number, so a caller
 * should ask both with the same one. The spans point into constant tables and stay valid for the
 * whole run.
 */
#include "characters/outfits_table.h"

#include "characters/character_record.h"

namespace outfits {
namespace {

// The columns follow Outfit: wearer, hips, body, thigh, shin, bicep, forearm, hand, hat, pads.
// What a row leaves out takes the defaults: bare arms, hand 1, no hat, no pads. Limbs whose range
// is as long as that of the hips share their motif: with hips 11 to 14 and shins 40 to 43, motif
// 12 gives shin 41.
constexpr Outfit ring[] = {
    {For::Men, {4, 17}, {1, 5}, {1, 1}, {10, 16}, 0, 0, 1, 0, true},              // trunks and boots
    {For::Men, {10, 17}, {1, 3}, {1, 1}, {10, 17}, 0, 0, 1, 0, true},
    {For::Men, {5, 17}, {1, 3}, {5, 17}, {10, 17}},                           // long tights
    {For::Men, {11, 17}, {1, 3}, {11, 17}, {11, 17}},
    {For::Men, {4, 4}, {13, 13}, {3, 3}, {6, 6}, 0, 0, 1, 0, true},               // singlets
    {For::Men, {4, 4}, {15, 15}, {3, 3}, {6, 6}},
    {For::Men, {4, 4}, {54, 54}, {3, 3}, {6, 6}},
    {For::Everybody, {4, 4}, {17, 17}, {3, 3}, {6, 6}},
    {For::Men, {4, 4}, {14, 14}, {3, 3}, {9, 9}},                             // over one shoulder
    {For::Men, {1, 1}, {1, 3}, {1, 1}, {9, 9}},
    {For::Women, {5, 5}, {6, 6}, {3, 3}, {38, 43}},                           // sports two-piece
    {For::Women, {4, 4}, {8, 9}, {1, 1}, {10, 16}, 0, 0, 1, 0, true},             // leotards
    {For::Everybody, {11, 16}, {66, 71}, {11, 16}, {11, 16}, 7, 3},           // tights with a top of their print
    {For::Everybody, {11, 14}, {24, 24}, {11, 14}, {40, 43}, 0, 8, 2},        // kick pads
    {For::Men, {11, 15}, {1, 1}, {11, 15}, {11, 15}, 0, 0, 2, 26},   // masked flyers
    {For::Men, {11, 15}, {1, 1}, {11, 15}, {11, 15}, 0, 0, 2, 32},
    {For::Everybody, {20, 20}, {24, 24}, {20, 20}, {6, 6}, 0, 0, 3},        // boxer
    {For::Everybody, {30, 30}, {52, 52}, {30, 30}, {30, 30}, 0, 8, 3},        // kick-boxer
    {For::Everybody, {29, 29}, {47, 47}, {29, 29}, {29, 29}, 13, 6},          // martial artist
    {For::Men, {31, 31}, {14, 14}, {31, 31}, {31, 31}, 0, 9},                 // barbarian
    {For::Men, {32, 32}, {60, 60}, {32, 32}, {32, 32}, 0, 11},                // gladiator
    {For::Everybody, {33, 33}, {91, 91}, {33, 33}, {33, 33}, 0, 0, 6},      // glam rocker
};
// No row here reaches the columns for hat and pads, so both stay off. Where only the body has a
// range, as 41 to 43 for the suits, it is drawn freely, because the hips offer a single picture.
constexpr Outfit street[] = {
    {For::Everybody, {25, 25}, {39, 39}, {25, 25}, {25, 25}, 19, 3},          // tracksuit
    {For::Everybody, {18, 18}, {25, 25}, {18, 18}, {18, 18}, 0, 0, 6},      // torn jeans
    {For::Everybody, {19, 19}, {21, 21}, {19, 19}, {19, 19}, 2},              // jeans
    {For::Everybody, {19, 19}, {26, 26}, {19, 19}, {19, 19}, 2},
    {For::Everybody, {19, 19}, {28, 28}, {19, 19}, {19, 19}, 2},
    {For::Everybody, {19, 19}, {40, 40}, {19, 19}, {7, 7}, 14, 3, 4},         // for the winter
    {For::Everybody, {23, 23}, {30, 30}, {23, 23}, {23, 23}, 2},              // cut off above the knee
    {For::Everybody, {27, 27}, {46, 46}, {27, 27}, {27, 27}, 17, 10, 4},      // biker
    {For::Everybody, {24, 24}, {41, 43}, {24, 24}, {24, 24}, 9, 5},           // suits
    {For::Everybody, {24, 24}, {35, 35}, {24, 24}, {24, 24}, 8, 4},
    {For::Women, {37, 37}, {75, 78}, {33, 33}, {50, 50}},                     // skirt
};
constexpr Outfit referee[] = {{For::Everybody, {24, 24}, {33, 33}, {24, 24}, {19, 19}, 12}};

constexpr Colour white{1, 1, 1}, black{0.25, 0.25, 0.28}, grey{0.6, 0.6, 0.65}, red{0.95, 0.2, 0.2}, blue{0.25, 0.45, 1}, navy{0.25, 0.3, 0.6},
    green{0.25, 0.75, 0.35}, yellow{1, 0.85, 0.2}, orange{1, 0.55, 0.15}, purple{0.6, 0.3, 0.85}, pink{1, 0.5, 0.75}, teal{0.2, 0.75, 0.75},
    brown{0.55, 0.38, 0.25}, sand{0.9, 0.8, 0.6};
// Cloth first, then trim. In the ring the top takes the cloth, so the trim shows only on patterns,
// shoes, gloves and pads.
constexpr Dyes bright[] = {{black, red}, {black, yellow}, {black, white}, {red, black}, {red, white}, {red, yellow}, {blue, white}, {blue, yellow},
                           {navy, orange}, {green, black}, {green, yellow}, {yellow, black}, {orange, navy}, {purple, yellow}, {purple, white},
                           {pink, black}, {teal, white}, {teal, purple}, {white, red}, {white, blue}};
// Outside the ring the trim also dyes the top: navy with white gives navy trousers under a white
// top.
constexpr Dyes quiet[] = {{navy, white}, {navy, red}, {navy, grey}, {black, white}, {black, red}, {grey, white}, {grey, teal}, {brown, sand}, {brown, green}, {sand, blue}};
constexpr Dyes striped[] = {{black, white}};

}  // namespace

// A costume that is neither for the ring nor for the street counts as the referee's.
std::span<const Outfit> OutfitsFor(int costume) {
    if (costume == CostumeKind::Wrestling) return ring;
    if (costume == CostumeKind::Casual) return street;
    return referee;
}

// No table may be empty, since WearOutfit draws an index below its size.
std::span<const Dyes> DyesFor(int costume) {
    if (costume == CostumeKind::Wrestling) return bright;
    if (costume == CostumeKind::Casual) return quiet;
    return striped;
}

}  // namespace outfits
