#pragma once
#include <span>
#include <string>

#include "ui/menus.h"

/// A screen full of settings: each row is a box, the field that it steps, and how its value reads.
struct SettingRow {
    const char* title;
    double x, y;  ///< design units
    int GameState::*field;
    int min, max;
    AtEnds atEnds;
    int delay;  ///< frames until a held press steps again
    std::string (*word)(const GameState&, int value);
    void (*settle)(GameState&) = nullptr;  ///< what has to follow before the value is shown
};

void LoadSettings(GameState&, std::span<const SettingRow>);
void RunSettings(GameState&, std::span<const SettingRow>);

std::string Number(const GameState&, int value);
std::string OnOff(const GameState&, int value);
template <const auto& words>
std::string Word(const GameState&, int value) { return words[value]; }

void ShowWayOn(GameState&, const char* icon);  ///< at the top right
bool GoesOnward(GameState&);                   ///< the player asks for the next screen; the sound is made
