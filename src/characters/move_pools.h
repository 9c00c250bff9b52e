#pragma once
#include <span>

/// The moves from which characters are made and among which the editor offers a choice. Their order is fixed:
/// old stores keep positions in them.

std::span<const int> LibMove();                   ///< standing grapples
std::span<const int> LibRunMove();
std::span<const int> LibGroundMove(int end);       ///< 1 at the head, 2 at the legs
std::span<const int> LibAttack(int slot);          ///< by attack slot 0..5
std::span<const int> LibCrush(int slot);           ///< by crush slot 1..5
