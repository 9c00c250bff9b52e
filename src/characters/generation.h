#pragma once

struct GameState;

/// Makes characters that fit the roster: they copy from others, their idols, and draw the rest.
/// An idol of 0 lets the function draw one.

void GenerateCharacter(GameState&, int character);
int GenerateCostume(GameState&, int character, int coz, int idol);  ///< gives the idol used
void GenerateGimmick(GameState&, int character, int idol);  ///< stance, walk, taunts, theme, light and prop
void GenerateAttacks(GameState&, int character, int idol);
void GenerateMoves(GameState&, int character, int idol);
