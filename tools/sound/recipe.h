#pragma once
#include <map>
#include <set>
#include <string>
#include <vector>

#include "wave.h"

/// One line of a recipe: what it does, plain values, named values, what is done to its sound afterwards, and the
/// lines between it and its `end`.
///
///     noise attack .002 decay .14 gain 2.6 | band 330 .6
///
/// A value is a number, a draw from `1..2` (or `100~400`, for hertz: low and high octaves equally likely), a curve
/// `250>1750>250` over the length of the sound, or a text in quotes, of which one between `|` is drawn.
struct Line {
    std::string verb;
    std::vector<std::string> plain;
    std::map<std::string, std::vector<std::string>> named;
    std::vector<Line> effects, body;
    std::string place;  // file and line, for messages
    mutable std::set<std::string> used;

    bool Has(const std::string& name) const;
    double Number(const std::string& name, double otherwise, Dice& dice) const;
    double Plain(std::size_t index, double otherwise, Dice& dice) const;
    std::vector<double> Numbers(const std::string& name, std::vector<double> otherwise, Dice& dice) const;
    std::vector<double> PlainNumbers(Dice& dice) const;
    std::string Text(const std::string& name, const std::string& otherwise, Dice& dice) const;
    std::string PlainText(Dice& dice) const;
    /// Stops the program, naming the line.
    [[noreturn]] void Stop(const std::string& why) const;
    /// Stops when a named value was never asked for: a slip of the pen must not pass in silence.
    void CheckAllUsed() const;
};

/// Reads a recipe. `like NAME` stands for the lines of another one in the same folder; every file read is added to `files`.
std::vector<Line> ReadRecipe(const std::string& file, std::vector<std::string>& files);

/// A single line; `place` names it in messages.
Line ReadLine(const std::string& text, const std::string& place);

/// The points of a value `a>b>c`, each a number or a draw.
std::vector<double> Points(const std::string& value, Dice& dice);
