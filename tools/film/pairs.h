#pragma once
#include <array>
#include <optional>
#include <string>

#include "sheet.h"

struct PairView {
    int holder = 1, held = 3, dir = 1, columns = 0;
    double zoom = 3;
    std::optional<std::array<int, 2>> ticks{};  ///< this part of the move tick by tick, eased as in a match
};

/// Draws the pairs of the pose texts whose title begins with a word, each as its move places it.
bool ShootHolds(GameState&, Sheet&, const Poser&, const std::string& title, const PairView&);
