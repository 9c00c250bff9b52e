/*
 * Runs the page for resolution, cast limit and the look of a match. The place of a row in settings
 * is the number of its box, so the order of the table matters. Only the first box varies: on a
 * desktop it chooses between window and full screen, elsewhere it changes the resolution as soon
 * as it is clicked. The desktop choice takes effect on leaving, when it is compared with
 * oldResolution, the mode noted when the page was set up.
 */
#include "shell/display_screen.h"

#include "core/game_state.h"
#include "core/options.h"
#include "shell/settings_page.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

std::string FullScreenWord(const GameState&, int value) {
    constexpr const char* words[] = {"Windowed", "Low Res", "High Res"};
    // The value is used as an index unchecked, so the list must cover the range 0 to 2 given in
    // desktopResolution.
    return words[value];
}
std::string Characters(const GameState&, int value) { return std::to_string(value) + " Characters"; }

constexpr auto stop = AtEnds::Stop, wrap = AtEnds::Wrap;
constexpr int resolution = 1;
constexpr Setting settings[] = {
    {"Resolution", Column::Centre, 45, &GameState::optResolution, {1, 5, 0, 3, wrap}, Word<&GameState::textResolution>},
    {"Cast Limit", Column::Centre, 92, &GameState::optCastLimit, {1, 2, 4, 50, stop}, Characters},
    {"Labels", Column::Centre, 139, &GameState::optLabels, {1, 5, 0, 1, wrap}, Word<&GameState::textOnOff>},
    {"Meters", Column::Left, 188, &GameState::optMeters, {1, 5, 0, 2, stop}, Word<&GameState::textMeters>},
    {"Portraits", Column::Right, 188, &GameState::optPortraits, {1, 5, 0, 1, wrap}, Word<&GameState::textOnOff>},
    {"Crowd", Column::Left, 232, &GameState::optCrowd, {1, 5, 0, 1, wrap}, Word<&GameState::textCrowd>},
    {"Signs", Column::Right, 232, &GameState::optSigns, {1, 5, 0, 1, wrap}, Word<&GameState::textOnOff>},
    {"Shadows", Column::Left, 276, &GameState::optShadows, {1, 5, 0, 1, wrap}, Word<&GameState::textOnOff>},
    {"Lighting", Column::Right, 276, &GameState::optLighting, {1, 5, 0, 1, wrap}, Word<&GameState::textOnOff>},
    {"Particle FX", Column::Centre, 325, &GameState::optFX, {1, 3, 0, 3, wrap}, Word<&GameState::textFX>},
};
/// On a desktop the first box chooses between window and full screen.
constexpr Setting desktopResolution[] = {
    {"Resolution", Column::Centre, 45, &GameState::optFullscreen, {1, 5, 0, 2, wrap}, FullScreenWord}};

bool ChoosesFullScreen(const GameState& game) { return game.optDevice == Device::Desktop; }

void BrowseResolution(GameState& game) {
    if (ChoosesFullScreen(game)) return BrowseSetting(game, desktopResolution, resolution);
    BrowseSetting(game, settings, resolution);
    if (game.menuBoxes[resolution].menuClicked != 0) ChangeResolution(game, game.optResolution);
}

/// A Macintosh changes between its two kinds of full screen only when the game starts.
bool AwaitsRestart(const GameState& game) {
    // Going from Low Res to High Res has to wait, but from Windowed to either of them does not,
    // since one of the two modes is then no full screen.
    return game.optMac > 0 && game.optFullscreen != game.oldResolution && game.optFullscreen > FullScreen::Windowed && game.oldResolution > FullScreen::Windowed;
}

}  // namespace

void SetUpDisplay(GameState& game) {
    game.oldResolution = game.optFullscreen;
    SetUpSettings(game, settings);
    // Boxes 4 to 9, Meters to Lighting, stand in pairs side by side and have to share the width.
    NarrowBoxes(game, 4, 9);
}

void DisplayScreen(GameState& game) {
    StartMenuFrame(game);
    if (GoesBack(game)) game.screen = Screen::Options;
    BrowseResolution(game);
    // Starts at the second box because BrowseResolution has already dealt with the first, from
    // whichever table fits the device.
    for (int box = resolution + 1; box <= game.menuBoxes.Count(); ++box) BrowseSetting(game, settings, box);
    if (AwaitsRestart(game))
        DisplayText(game, game.menuTextCount + 1, "Please restart the game to change to this resolution", 300 * game.resX, 380 * game.resY,
                    {.size = 14, .colour = 0xFF0000, .centred = true});
    // This and the next answer are settled before the frame is finished, so that nothing
    // FinishSettingsFrame does can alter them.
    const bool appliesFullScreen = ChoosesFullScreen(game) && game.optFullscreen != game.oldResolution && !AwaitsRestart(game);
    const bool leaves = game.screen != Screen::Display;
    FinishSettingsFrame(game, Screen::Display);
    if (leaves && appliesFullScreen) ApplyFullscreen(game);
}
