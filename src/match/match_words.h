/*
 * Declares the word tables; extern is needed because constants at namespace scope would otherwise
 * be private to their source file.
 */
#pragma once
#include <array>

/// The words of the rules, by their codes.
extern const std::array<const char*, 26> textMatch;
extern const std::array<const char*, 33> textGimmick;
extern const std::array<const char*, 6> textAim;
extern const std::array<const char*, 3> textRules, textFormat, textKOs, textLayout;
extern const std::array<const char*, 2> textIgnore;
extern const std::array<const char*, 5> textCountOuts, textCage;
// Shorter than Reward, so check the code before indexing.
extern const std::array<const char*, 7> textReward;
extern const std::array<const char*, 13> textLight;
extern const std::array<const char*, 6> textArenaFilter;
