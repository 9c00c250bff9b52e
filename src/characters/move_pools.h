#pragma once
#include <span>

struct CharacterRecord;

/// The moves from which characters are made and among which the editor offers a choice. Their order is fixed:
/// old stores keep positions in them.

void LearnCommonMoves(CharacterRecord&);          ///< what everybody can do: the whip, and to pull somebody up
std::span<const int> LibMove();                   ///< standing grapples
std::span<const int> LibRunMove();
std::span<const int> LibGroundMove(int end);       ///< 1 at the head, 2 at the legs
std::span<const int> LibAttack(int slot);          ///< by attack slot 0..5
std::span<const int> LibCrush(int slot);           ///< by crush slot 1..5
