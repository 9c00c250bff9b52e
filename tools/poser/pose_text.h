#pragma once
#include <filesystem>
#include <map>
#include <stdexcept>
#include <string>
#include <vector>

#include "core/table.h"

/// The poses as text, one line each: "10 on one knee | trunk 0 4 2 | Rl 2 -88 | ...". "#" begins a comment.
/// A line "film rises | 79 x4 | 10 x2 /5 s6 s7 | 10 x7 /5" names poses that follow each other, to be checked tick by tick:
/// x ticks long, eased by /, limbs after s snapped.
/// A line "pair scoop | 49 29 face 40 under x5 /3 | G back Rf Rh | V front Rl Rth+10" names two bodies as a move sets them
/// down: who holds and who is held, facing (face, same), px ahead, "up 45" lifted, drawn over or under him; then what the move
/// does to the limbs of each: turned by degrees, drawn in front of or back behind the other body ("far" twice as much), or
/// snapped into the pose at once ("snap hips"). "turn": who holds turns round first.

/// A fault in a text, with file and line.
struct PoseError : std::runtime_error { using std::runtime_error::runtime_error; };

using Words = std::vector<std::string>;

struct PoseLine {
    std::string place;           ///< "falls.txt:12"
    std::string title;
    std::vector<Words> wishes;
};
struct FilmStep { int frame = 0, ticks = 4, tween = 3; std::vector<int> snapped; };  ///< snapped limbs take the pose at once
struct Film { std::string place, title; std::vector<FilmStep> steps; };
struct PairBody { int frame = 0; double up = 0; ListFrom1<double, 13> turned; ListFrom1<int, 13> depth; ListFrom1<bool, 13> snapped; };
struct Pair {
    std::string place, title;
    PairBody holder, held;
    int facing = -1, depth = 1, ticks = 4, tween = 3;  ///< the held one's: 1 as the holder, -1 against him; 1 before him, -1 behind
    double ahead = 0;
    bool turns = false;  ///< the holder turns round before it, and all that follows is the other way round
};

struct PoseTexts {
    std::map<int, PoseLine> poses;
    std::vector<Film> films;
    std::vector<Pair> pairs;
};

PoseTexts ReadPoseFolder(const std::filesystem::path& folder);  ///< throws PoseError
void ReadPoseText(PoseTexts&, const std::string& name, std::istream& text);

double ToNumber(const std::string& word, const std::string& place);  ///< throws PoseError
