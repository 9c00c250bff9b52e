#pragma once

#include <initializer_list>

struct GameState;
struct CharacterRecord;

bool IsBald(const CharacterRecord&);  ///< in the ring

/// Hair and beard that suit a head; some take after somebody who has such a head too.
void GenerateHair(GameState&, int character, bool colour, bool beard);
void SpreadHead(GameState&, int character, std::initializer_list<int> slots);  ///< all three costumes show the same head
