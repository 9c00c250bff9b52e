#pragma once
#include "core/table.h"

/// The place of the scene. A place in the world plus the camera's offset is a place on the stage.
struct ArenaState {
    double camX = 0, camY = 0;
    int arenaSetup = 0;  ///< 1 once this week's arena is set up
    int arenaBackground = 1, arenaCrowd = 1;
    int arenaRing = 1, arenaRopes = 1, arenaCage = 0;
    double arenaWidth = 1200, arenaHeight = 600;
    double ringX = 700, ringY = 270;
    ListFrom1<double, 8> ringDimX{{0, 890, 925, 475, 510, 960, 1010, 390, 440}};
    ListFrom1<double, 8> ringDimY{{0, 210, 350, 350, 210, 205, 445, 445, 205}};
};
