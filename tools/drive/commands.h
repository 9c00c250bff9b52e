#pragma once
#include <iomanip>
#include <sstream>
#include <vector>

#include "drive.h"

/// What follows the name of a command.
using Words = std::istringstream;

struct Command {
    const char* name;
    void (*run)(Drive&, Words&);
};
using Commands = std::vector<Command>;

/// Each stands at the end of the file of its subject.
extern const Commands startCommands, waitingCommands, pointerCommands, keyCommands, controllerCommands, screenCommands, matchCommands, peopleCommands,
    careerCommands, furnitureCommands, weaponCommands, lessonCommands, studentCommands, reportCommands;

template <class Value>
Value Take(Words& words, const char* what) {
    Value value{};
    if (!(words >> value)) throw Failure(std::string("it lacks ") + what);
    return value;
}

inline std::string TakeTitle(Words& words) {
    std::string title;
    if (!(words >> std::quoted(title))) throw Failure("it lacks a title in quotes");
    return title;
}

void Wait(Drive&, int frames);
void AwaitInput(Drive&);                 ///< until the screen takes some
void TapAt(Drive&, double x, double y);  ///< presses when the screen takes input, holds for a frame and lets the screen act on it
void MovePad(Drive&, const std::string& part, double value, int frames);  ///< parts of a controller, which then go back: 2:north
