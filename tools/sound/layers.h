#pragma once
#include "recipe.h"
#include "wave.h"

/// Whose voice a line gives: inside a crowd every head is a man or a woman.
struct Head {
    bool woman = false;
    double Higher() const { return woman ? 1.65 : 1; }
    double Size() const { return woman ? 1.16 : 1; }
};

/// The sound of one line, with everything that is done to it.
Wave MakeLine(const Line& line, Dice& dice, const Head& head);
