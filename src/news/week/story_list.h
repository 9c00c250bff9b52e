#pragma once
#include "news/week/story.h"

/// Each is a file of this folder: formStories stand in form_table.cpp, and what they do in form.cpp.
extern const Weekly::Stories woundStories;       // 1-18
extern const Weekly::Stories formStories;        // 40-63
extern const Weekly::Stories tradeStories;       // 20-34
extern const Weekly::Stories lockerRoomStories;  // 80-109
extern const Weekly::Stories houseStories;       // 200-219, 229-235
extern const Weekly::Stories businessStories;    // 220-228, 300-314
extern const Weekly::Stories playerStories;      // 400-413
