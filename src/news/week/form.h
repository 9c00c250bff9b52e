#pragma once
#include "news/week/story.h"

/// What stories 40 to 63 do: body and form.
bool HasYetToPeak(const News&);
void Peak(const News&);
