#pragma once
#include <string_view>

struct GameState;
struct PadLayout;

/// The family of a controller, which decides what its controls mean.
namespace PadType { enum : int { Standard = 1, OwnLayout = 10 }; }

bool IsController(std::string_view deviceName);  ///< some devices only pose as one
int PadTypeOf(const GameState&, std::string_view deviceName);
const PadLayout& BuiltInLayout(int padType);     ///< types 0..8
