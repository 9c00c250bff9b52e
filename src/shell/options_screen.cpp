/*
 * Describes the options as a table of boxes and lets the shared settings functions build, browse
 * and save them. Each frame reads the back arrow, the shortcut and the two buttons, and a press is
 * noted by changing game.screen. The last step compares that with Screen::Options and leaves if it
 * differs.
 */
#include "shell/options_screen.h"

#include "core/game_state.h"
#include "core/sound.h"
#include "shell/settings_page.h"
#include "ui/screen_flow.h"

namespace {

// The game is taken only so that the function fits the words field of a Setting.
std::string Percent(const GameState&, int value) { return std::to_string(value) + "%"; }
/// 15 frames a second are the normal speed.
std::string Speed(const GameState& game, int frameRate) { return Percent(game, 100 + (frameRate - 15) * 10); }

// Box numbers are places in the table below, counted from 1. A row put in or moved changes them,
// and also the range given to NarrowBoxes.
constexpr int controls = 1, display = 10;
constexpr auto stop = AtEnds::Stop, wrap = AtEnds::Wrap;
constexpr Setting settings[] = {
    {"Controls", Column::Centre, 42},
    {"CPU Level", Column::Centre, 86, &GameState::optLevel, {1, 3, 0, 5, stop}, Word<&GameState::textLevel>},
    {"Match Length", Column::Centre, 130, &GameState::optLength, {1, 3, 1, 3, stop}, Word<&GameState::textLength>},
    {"Game Speed", Column::Centre, 174, &GameState::optFrameRate, {1, 2, 15, 60, stop}, Speed},
    {"Referees", Column::Left, 220, &GameState::optReferees, {1, 3, 0, 1, wrap}, Word<&GameState::textOnOff>},
    {"Managers", Column::Right, 220, &GameState::optManagers, {1, 3, 0, 1, wrap}, Word<&GameState::textOnOff>},
    {"Interferences", Column::Left, 262, &GameState::optIntruders, {1, 3, 0, 1, wrap}, Word<&GameState::textOnOff>},
    {"Entrances", Column::Right, 262, &GameState::optEntrances, {1, 3, 0, 1, wrap}, Word<&GameState::textOnOff>},
    {"Music Volume", Column::Centre, 308, &GameState::optMusicVol, {10, 2, 0, 100, stop}, Percent},
    {"Display", Column::Centre, 352},
};

}  // namespace

void SetUpOptions(GameState& game) {
    SetUpSettings(game, settings);
    // From Referees, the first box that stands in a pair, down to Display.
    NarrowBoxes(game, 5, 10);
}

void OptionsScreen(GameState& game) {
    StartMenuFrame(game);
    if (GoesBack(game)) game.screen = Screen::Title;
    if (AsksForDisplay(game)) PressButton(game, Screen::Display);
    if (game.menuBoxes[controls].menuClicked != 0) PressButton(game, Screen::Controls);
    BrowseSettings(game, settings);
    ChangeMusicVol(game, game.optMusicVol / 100.0);  // heard while it is changed
    if (game.menuBoxes[display].menuClicked != 0) PressButton(game, Screen::Display);
    FinishSettingsFrame(game, Screen::Options);
}
