#pragma once
#include <array>
#include <string>

#include "core/core_state.h"

/// The list from which a move is chosen, as it is seen.

namespace PickRows {
constexpr double middle = 430, first = 50;  ///< design units
constexpr double railX = 561, railY = 30, railLength = 340;
}

struct PickListView : ScreenMemory {
    std::string slot;  ///< the caption of the box that opened it
    Clip gSheet, gRow, gTopFade, gEndFade, gRail, gThumb;
    std::array<Clip, 11> gStripes;  ///< under every other row
    double pointerY = 0;      ///< in the last frame
    bool dragsThumb = false;
    double grip = 0;          ///< where on the thumb the finger lies
};

void OpenPickList(GameState&, int box);  ///< for that box of the page
void ClosePickList(GameState&);          ///< takes its pictures away; where none is open nothing happens
void ShowPickList(GameState&);           ///< a frame of it

struct Thumb { double top, length; };
Thumb ThumbOf(const GameState&);         ///< on the rail, as long as the share that is seen
