#pragma once
#include <vector>

#include "core/core_state.h"

struct GameState;

/// Where people talk: a picture of the place and, in an office, what stands in it.
struct Room : ScreenMemory {
    Clip background;
    std::vector<Clip> furniture;  ///< each in the depth list
    std::vector<Clip> shadows;    ///< by person
    bool followsAnswer = false;   ///< people wear what the answer has changed
};

/// A place in the room, in design units from its left upper corner, is so many pixels of the scene.
struct RoomScale { double x, y; };
RoomScale ScaleOfRoom(const GameState&);

void ChoosePlace(GameState&);           ///< unless it is known, and where the camera stands
void BuildRoom(GameState&);
void HangSigns(GameState&, int fed);    ///< whose office it is
