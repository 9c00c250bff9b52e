#pragma once
#include "news/week/story.h"

/// Story 27. The world has as many people as ever: somebody new takes the place of one who is gone, or whom nobody would miss.
int FindPlaceForNewcomer(const News&);
void Debut(const News&);  ///< he inherits nothing
bool HasJoinedSchool(const News&);
