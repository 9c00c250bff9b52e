#pragma once
#include <string>

#include "sheet.h"

/// What is asked of the film of a move: ticks from..to of it, so many columns, shown by these two.
struct MoveFilm {
    int move = 211, from = 0, to = 60, columns = 0, grappler = 1, victim = 3, seed = 1;
    double zoom = 1;
};

/// Plays a move on the mat as the game does, and shows both bodies once for each tick.
bool ShootMove(GameState&, Sheet&, const MoveFilm&, const std::string& file);
