#pragma once
#include <vector>

#include "core/core_state.h"

/// What the choice of a character shows on and around the boxes of the roster.
struct RosterView : ScreenMemory {
    std::vector<Clip> menuPortrait;  ///< by place, from 1; empty when the player wants none
    std::vector<int> hop;            ///< by place: frames that a head still jumps after an exchange
    ListFrom1<Clip, 5> menuIcon;     ///< the world title, the second, the two of the tag teams, the booker's
    Clip emptyPlace, swapFrame, liftShadow, stripRail, stripThumb;
    Clip trainHint;                  ///< a controller's buttons, the left one lit
    int hintTim = 0;                 ///< frames that a box tells how its owner is chosen
    int orderTim = 0;                ///< frames until a press that lasts orders the next training
    bool draggedByStick = false;
    bool takenAlong = false;         ///< the dragged one was dropped on the sign of his federation
};

/// What lies over what. What is lifted lies over everything else.
namespace RosterLayer {
constexpr double under = 1, box = 2, frame = 3, head = 4, mark = 5, name = 1e6, lifted = 2e6, mask = 1e9;
}
