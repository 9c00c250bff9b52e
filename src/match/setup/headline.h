#pragma once
#include <string>
struct GameState;

/// As the match will be called once it begins: some settings rule others out.
struct Headline {
    std::string caption, name, rules[2];
    bool inCage = false;
    int stake = 0;  ///< what the match is for, a Reward that has a mark, or 0
};
Headline SettledHeadline(GameState&);

/// The gimmick and the name that the match has by now, over the settings that make it. With a sentence on its rules. Takes three texts from `firstText` on.
void ShowHeadline(GameState&, int firstText);
