#pragma once
#include "recipe.h"
#include "wave.h"

/// A value that runs through its points while a sound of this length lasts. Hertz move by octaves.
Curve Through(std::vector<double> points, double length, bool octaves);

/// Does to a sound what stands after a `|`.
Wave Apply(const Line& effect, Wave wave, Dice& dice);
