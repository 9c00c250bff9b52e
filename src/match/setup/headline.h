#pragma once
struct GameState;

int StakeOf(const GameState&);  ///< what the match is for, a Reward that has a mark, or 0
/// The gimmick and the name that the match has by now, over the settings that make it. With a sentence on its rules. Takes three texts from `firstText` on.
void ShowHeadline(GameState&, int firstText);
