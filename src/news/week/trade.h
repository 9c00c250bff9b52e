#pragma once
#include "news/week/story.h"

/// What stories 20 to 34 do: contracts, moves and newcomers.
bool HasOtherDied(const News&);
