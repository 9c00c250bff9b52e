#pragma once

struct GameState;

/// What one can boast of before another; 0 nothing.

namespace Boast { enum : int { None, /* 1 to 7 a stat */ Older = 9, Younger, Taller }; }
namespace ContractBoast { enum : int { None, /* 1 to 3 a clause */ EndsSooner = 4, EarnsMore }; }
int FindStrength(GameState&, int character, int v);
int FindContractStrength(GameState&, int character, int v);

/// In a few speeches both boast, one after the other: what the present page is about.
void ChooseTopic(GameState&);
