#pragma once
#include "news/week/story.h"

/// What stories 400 to 413 do: the player's own year.
void BecomeMillionaire(const News&);
