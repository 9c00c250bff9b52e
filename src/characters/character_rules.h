#pragma once
#include "core/range.h"

struct CharacterRecord;
struct GameState;

/// How people can be. A height is its inches and 26 more, the width of a limb percent.
namespace Limits { constexpr Range age{18, 99}, height{74, 122}, width{60, 150}; }

void KeepWithinRules(CharacterRecord&);  ///< after reading: ages, colours and choices that the game knows
void CopyCharacter(GameState&, int sourceChar, int targetChar);  ///< who he is; his contract and condition stay his own
void CopyMoves(GameState&, int sourceChar, int targetChar);      ///< grapples, standing and on the ground
