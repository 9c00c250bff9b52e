#pragma once

struct CharacterRecord;
struct GameState;

void KeepWithinRules(CharacterRecord&);  ///< after reading: ages, colours and choices that the game knows
void CopyCharacter(GameState&, int sourceChar, int targetChar);  ///< who he is; his contract and condition stay his own
void CopyMoves(GameState&, int sourceChar, int targetChar);      ///< grapples, standing and on the ground
