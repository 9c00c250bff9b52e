#include "characters/move_pools.h"

#include "characters/character_record.h"

#include <algorithm>
#include <array>

namespace {

constexpr std::array<int, 170> moves = [] {
    std::array<int, 170> ids{};
    std::size_t at = 0;
    for (int id = 210; id <= 381; ++id)
        if (id != 217 && id != 353) ids[at++] = id;
    return ids;
}();
constexpr int runMoves[] = {265, 281, 282, 283, 284, 309, 337, 338, 343, 344, 345, 346, 356, 357, 358, 359, 370, 371, 378};
constexpr int headMoves[] = {410, 413, 414, 417, 418, 424, 425, 426, 427, 429, 430, 431, 432, 436};
constexpr int legMoves[] = {411, 412, 415, 416, 419, 420, 421, 422, 423, 433, 434, 435};
constexpr int upperAttacks[] = {1001, 1003, 1004, 1005, 1006, 1007, 1008, 1011, 1013, 1014, 1015, 1016, 1017, 1018};
constexpr int lowerAttacks[] = {1002, 1009, 1010, 1012};
constexpr int bigAttacks[] = {1101, 1102, 1103, 1104, 1105, 1106, 1107, 1108, 1109, 1110, 1111, 1112, 1113, 1114, 1115, 1116, 1206, 1117, 1118, 1119};
constexpr int flyingAttacks[] = {1302, 1303, 1304, 1305, 1306, 1310, 1311, 1313, 1317, 1318, 1319, 1320};
constexpr int stomps[] = {1201, 1203, 1207};
constexpr int crushes[] = {1202, 1203, 1204, 1205, 1206, 1209, 1210, 1208, 1211, 1212, 1213, 1214};
constexpr int flyingCrushes[] = {1301, 1304, 1305, 1306, 1307, 1308, 1309, 1310, 1311, 1312, 1314, 1315, 1316};

}  // namespace

void LearnCommonMoves(CharacterRecord& person) {
    constexpr int pullUpByHead = 410, pullUpByLegs = 411;
    person.charMove[MoveSlot::Whip] = irishWhip;
    person.charGroundMove[1][1] = pullUpByHead;
    person.charGroundMove[2][1] = pullUpByLegs;
}

std::span<const int> LibMove() { return moves; }
std::span<const int> LibRunMove() { return runMoves; }
std::span<const int> LibGroundMove(int end) {
    if (end == 1) return headMoves;
    return legMoves;
}
std::span<const int> LibAttack(int slot) {
    if (slot <= 1) return upperAttacks;
    if (slot == 2) return lowerAttacks;
    if (slot <= 4) return bigAttacks;
    return flyingAttacks;
}
std::span<const int> LibCrush(int slot) {
    if (slot <= 2) return stomps;
    if (slot <= 4) return crushes;
    return flyingCrushes;
}
