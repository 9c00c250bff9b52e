#pragma once
#include "stage/clip.h"

struct GameState;

/// Beside what the access button of a controller does: its four buttons with the one that is meant. Others see nothing.
Clip PlaceAccessHint(GameState&, double x, double y);
