#pragma once
#include <filesystem>
#include <map>
#include <stdexcept>
#include <string>
#include <vector>

/// The poses as text, one line each: "10 on one knee | trunk 0 4 2 | Rl 2 -88 | ...". "#" begins a comment.
/// A line "film falls on his back | 1 | 29 x4 | 83 x3" names poses that follow each other, to be checked tick by tick.

/// A fault in a text, with file and line.
struct PoseError : std::runtime_error { using std::runtime_error::runtime_error; };

using Words = std::vector<std::string>;

struct PoseLine {
    std::string place;           ///< "falls.txt:12"
    std::string title;
    std::vector<Words> wishes;
};
struct FilmStep { int frame = 0, ticks = 4, tween = 3; };
struct Film { std::string place, title; std::vector<FilmStep> steps; };

struct PoseTexts {
    std::map<int, PoseLine> poses;
    std::vector<Film> films;
};

PoseTexts ReadPoseFolder(const std::filesystem::path& folder);  ///< throws PoseError
void ReadPoseText(PoseTexts&, const std::string& name, std::istream& text);

double ToNumber(const std::string& word, const std::string& place);  ///< throws PoseError
