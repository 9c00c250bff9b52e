#pragma once

struct GameState;
struct PlayerRecord;

/// How a thrown body meets the mat: what is heard, and whether it costs the head.
namespace Blow { enum : int { RollUp = -1, High, OnBack, OnHead, Bent }; }
void MoveImpact(GameState&, PlayerRecord& grappler, int style, int level, int weapon);  ///< level 1 to 10; weapon 0 none, else the divisor of what a weapon in his hand adds
