#pragma once
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

/// The tables of assets/world are lines. "#" begins a comment, an indented line tells more of the one above it.
struct SourceLine {
    std::string file, text;
    int number = 0;
    bool indented = false;

    std::string Key() const;   ///< the first word
    std::string Rest() const;  ///< what follows it
};

std::vector<SourceLine> ReadLines(const std::string& file);
std::vector<std::string> Split(std::string_view text, char separator);  ///< parts without the blanks around them
std::vector<std::string> Words(std::string_view text);

/// A mistake in a table. The program tells all it finds.
struct Mistake : std::runtime_error {
    Mistake(const SourceLine& line, const std::string& why) : std::runtime_error(line.file + ":" + std::to_string(line.number) + ": " + why) {}
};
int Number(const SourceLine&, const std::string& word);
