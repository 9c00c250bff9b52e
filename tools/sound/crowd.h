#pragma once
#include "recipe.h"
#include "wave.h"

/// Many heads, each its own voice, place and moment: few are near and clear, most far and dull.
/// `loop` is the length of a loop in which voices come at any time, or 0.
Stereo MakeCrowd(const Line& line, Dice& dice, double loop);

/// A whole crowd shouts word by word on the beat: `on` says where each word stands, `claps` where the hands fall.
Stereo MakeChant(const Line& line, Dice& dice);
