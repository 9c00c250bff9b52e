#pragma once
#include <string>

struct GameState;

/// What kind of match it is. Every match is built in this order: preset, size, gimmick, cast; the screen of the
/// match then makes the rules agree with the arena.

void GetMatchRules(GameState&, int preset);
int GenerateMatchSize(GameState&, int preset);  ///< another number of wrestlers than the preset's; 0 keeps it
void ChangeMatchSize(GameState&, int size);
void AddGimmick(GameState&, int gimmick);  ///< also lays out stakes, cage, light and props anew
void ConsistentRules(GameState&);

void CapCast(GameState&);  ///< keeps the cast within its limit; referees give way first
