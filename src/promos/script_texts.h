#pragma once
#include "promos/script_row.h"

const Script::Line& WordsOf(const GameState&, const Script::Row&);   ///< in the player's language, as far as they are translated
std::string Complete(const Script::Talk&, const char* line, const char* before = nullptr);  ///< with names, pronouns and sums; `before` is the line above
