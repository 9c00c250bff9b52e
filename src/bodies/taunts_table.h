#pragma once
#include <array>

#include "core/table.h"

/// A gesture is a code: the number of a pose, or -n for row n of this table, which goes to and fro between two poses.
struct TwoPoseTaunt { int tauntAnimA = 0, tauntAnimB = 0, tauntSpeed = 0; };
extern const ListFrom1<TwoPoseTaunt, 57> tauntTable;

/// What characters choose from: the pose they stand in, the first pose of their walk, their taunts.
inline constexpr ListFrom1<int, 6> libStance{{0, 1, 2, 133, 134, 135, 141}};
inline constexpr ListFrom1<int, 3> libWalk{{0, 14, 951, 955}};
extern const ListFrom1<int, 86> libTaunt;

/// Gestures that suit an occasion, for RndArray(game, pool, 0).
extern const std::array<int, 13> libDisappoint;  ///< a loser, or a pin that failed
extern const std::array<int, 21> libReferee;
extern const std::array<int, 16> libAssault;  ///< an official or manager who was hit
extern const std::array<int, 12> libChamp;
extern const std::array<int, 14> libGesture;  ///< speakers
