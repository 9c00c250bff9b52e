#pragma once
#include <array>
#include <string>

#include "core/core_state.h"

/// What the search shows.
struct Search : ScreenMemory {
    std::string oldCriteria;  ///< the letter whose names are listed
    Clip alphabet, sheet, plate;
    std::array<Clip, 9> stripes;        ///< on the sheet
    double turn = 90, swing = 0;        ///< of the lens: where it comes to rest, and how far it still is from there. At first its handle covers no letter
    int rows = 18;                      ///< in a column
    int row = 0;                        ///< that a controller has in focus; 0 while it goes over the letters
    double slide = 0, slideTo = 0, slideFrom = 0, slideLimit = 0;  ///< of the columns, in stage pixels, 0 or less
};
