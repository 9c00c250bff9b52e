#pragma once
#include "news/week/story.h"

/// What stories 80 to 109 do: friends, enemies, and trouble with the roster.
void FallOut(const News&);  ///< the two are enemies, also backstage
