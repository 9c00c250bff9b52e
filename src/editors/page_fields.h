#pragma once
#include <span>
#include <string>

#include "ui/menus.h"

struct CharacterRecord;
struct GameState;

/// A box of an editor page that steps through one field of the edited person.
struct PageField {
    int box;
    int& (*of)(CharacterRecord&);
    BrowseRange range;
    std::string (*words)(const GameState&, int value);
};

void BrowseFields(GameState&, std::span<const PageField>);  ///< takes this frame's presses and shows the values

/// Out of so many, or None: "3 / 61".
std::string CountWords(int value, int last);

/// A meeting has locked this part of him. Only in a career that is under way.
bool IsLocked(const GameState&, int lock);
void AllowPresses(GameState&, int firstBox, int lastBox, bool allowed);
