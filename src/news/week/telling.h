#pragma once

#include <vector>

struct GameState;

/// A story of the week, 1 to 413. Answers whom it is about: 0 when nobody fits, and then nothing has happened.
int TellOfWeek(GameState&, int character, int event);
std::vector<int> EventsOfWeek();  ///< of which there are stories, in ascending order
