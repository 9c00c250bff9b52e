#pragma once
#include "news/week/story.h"

/// What stories 200 to 219 and 229 to 235 do: bookers, champions, policies and owners.
int FindBestOfHouse(const News&);  ///< in what the poll asks for
