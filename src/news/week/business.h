#pragma once
#include "news/week/story.h"

/// What stories 220 to 228 and 300 to 314 do: ratings, the calendar, and the whole industry.
void WinViewers(const News&);
