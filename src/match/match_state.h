#pragma once
#include "core/table.h"

struct MatchState {
    int no_wrestlers = 2, no_refs = 0, no_managers = 0;
    int matchPreset = 2, matchTeams = 0, matchFists = 0, matchPins = 1, matchRated = 0;
    int matchState = 0;  ///< 0 before the bell, 1 under way, -1 over
    int matchPaused = 0, matchPlayer = 0, matchControlTim = 0;
};
