#pragma once
#include <filesystem>
#include <map>
#include <stdexcept>
#include <string>
#include <vector>

/// The poses as text, one line each: "10 on one knee | trunk 0 4 2 | Rl 2 -88 | ...". "#" begins a comment.
/// A line "film rises | 79 x4 | 10 x2 /5 s6 s7 | 10 x7 /5" names poses that follow each other, to be checked tick by tick:
/// x ticks long, eased by /, limbs after s snapped.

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

struct PoseTexts {
    std::map<int, PoseLine> poses;
    std::vector<Film> films;
};

PoseTexts ReadPoseFolder(const std::filesystem::path& folder);  ///< throws PoseError
void ReadPoseText(PoseTexts&, const std::string& name, std::istream& text);

double ToNumber(const std::string& word, const std::string& place);  ///< throws PoseError
