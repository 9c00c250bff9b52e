#pragma once
#include <optional>
#include <string>

/// Where the letters of the search stand, in design units, and how a controller goes over them.

struct LetterPlace {
    char letter;
    double x;
    int row;
    double halfWidth = 15;

    double Y() const { return row == 1 ? 33 : 77; }
};

const LetterPlace& PlaceOfLetter(const std::string& criteria);
std::optional<LetterPlace> LetterAt(double x, double y);

enum class Step { Up, Down, Left, Right };
char NextLetter(const std::string& criteria, Step);  ///< the same one where no letter lies that way
