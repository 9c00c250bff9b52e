#pragma once
#include <span>
#include <string>

#include "ui/menus.h"

struct GameState;

enum class Column { Left = -1, Centre, Right };

/// A box of a settings screen: a button, or a setting with its steps and words.
struct Setting {
    const char* title;
    Column column;
    double y;
    int GameState::*option = nullptr;  ///< none for a button
    BrowseRange range = {};
    std::string (*words)(const GameState&, int value) = nullptr;
};

/// The word that a table of the game has for the value.
template <auto table>
std::string Word(const GameState& game, int value) {
    const auto& words = game.*table;
    return value >= 0 && value < static_cast<int>(words.size()) ? words[value] : "";
}

void SetUpSettings(GameState&, std::span<const Setting>);
void NarrowBoxes(GameState&, int first, int last);  ///< to about nine tenths of their width
void BrowseSetting(GameState&, std::span<const Setting>, int box);
void BrowseSettings(GameState&, std::span<const Setting>);  ///< all that have an option
void PressButton(GameState&, int screen);                   ///< with its sound, to that screen
bool AsksForDisplay(const GameState&);                      ///< by the controller's shortcut
/// Counts the frame; saves the options and goes on when the player has left the screen.
void FinishSettingsFrame(GameState&, int ownScreen);
