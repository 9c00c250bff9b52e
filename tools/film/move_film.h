#pragma once
#include <string>
#include <vector>

#include "sheet.h"

enum class Cast { Two, Partner, SecondVictim };

/// How the other one waits for a blow.
enum class Target { Stands, Kneels, OnAllFours, Lies, FaceDown };

/// What is asked of the film of a move: ticks from..to of it, so many columns, shown by these two, and perhaps a third.
struct MoveFilm {
    int move = 211, from = 0, to = 60, columns = 0, grappler = 1, victim = 3, seed = 1;
    double zoom = 1;
    Cast cast = Cast::Two;
    Target target = Target::Stands;
    int dir = 1;          ///< the way the first one faces
    double apart = 0;     ///< px between them as a blow begins, below 0 behind him; 0 as usual
    bool running = false, kneeling = false;
    int weapon = 0;       ///< the kind of thing in his hand
};

/// Plays moves and names what looks wrong in them.
void PrintFaults(GameState&, MoveFilm, const std::vector<int>& moves);

/// Plays a move on the mat as the game does, and shows the bodies once for each tick.
bool ShootMove(GameState&, Sheet&, const MoveFilm&, const std::string& file);
