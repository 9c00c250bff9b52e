/*
 * Runs the page on which the player chooses how the game is controlled and by how many. The frame
 * works from top to bottom because later boxes depend on earlier ones: optControl, settled first,
 * helps decide whether a second human is possible and whether the fourth box offers prompts or a
 * button size. An optGamepad below 0 stands for no controller. The choice is carried over to the
 * menus only in the frame that leaves the page.
 */
#include "shell/controls_screen.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "shell/settings_page.h"
#include "ui/screen_flow.h"

namespace {

bool OnConsole(const GameState& game) { return game.optDevice == Device::Television; }

std::string InputWord(const GameState& game, int value) {
    if (value == Scheme::Buttons && OnDesktop(game)) return "Keyboard";
    // The stored value stays Touch; only the word changes when there is a controller or a
    // television.
    if (value == Scheme::Touch && (game.optGamepad >= 0 || OnConsole(game))) return "Gamepad";
    return Word<&GameState::textControl>(game, value);
}

constexpr int input = 1, multiplayer = 2, teamControl = 3, promptsOrSize = 4, calibration = 5;
constexpr auto stop = AtEnds::Stop, wrap = AtEnds::Wrap;
constexpr Setting settings[] = {
    {"Input", Column::Centre, 95, &GameState::optControl, {1, 3, 0, 2, wrap}, InputWord},
    {"Multiplayer", Column::Centre, 145, &GameState::optMultiplayer, {1, 3, 0, 2, wrap}, Word<&GameState::textMultiplayer>},
    {"Team Control", Column::Centre, 195, &GameState::optTagControl, {1, 5, 0, 1, wrap}, Word<&GameState::textTagControl>},
    {"Prompts", Column::Centre, 245, &GameState::optKeyPrompts, {1, 5, 0, 1, wrap}, Word<&GameState::textOnOff>},
    {"Calibration", Column::Centre, 300},
};

void BrowseInput(GameState& game) {
    const int first = OnConsole(game) ? Scheme::Touch : Scheme::Computer;
    // A desktop without a controller ends at Buttons, for Touch would mean a gamepad there. On a
    // console the range begins at Touch, so Computer cannot be picked.
    const int last = OnDesktop(game) && game.optGamepad < 0 ? Scheme::Buttons : Scheme::Touch;
    const BrowseRange range{1, 3, static_cast<double>(first), static_cast<double>(last), wrap};
    game.optControl = Whole(BrowseOption(game, input, game.optControl, range));
    game.menuBoxes[input].menuVariable = InputWord(game, game.optControl);
}

/// A second human needs a controller beside the keyboard.
void BrowseMultiplayer(GameState& game) {
    const bool possible = OnDesktop(game) && game.optControl > Scheme::Computer && game.optGamepad >= 0;
    const char* whyNot = !OnDesktop(game) ? "Only on a computer" : game.optGamepad < 0 ? "Needs a controller" : "Needs a first player";
    OpenBox(game, multiplayer, possible, whyNot);
    // Done before the box is browsed, so that a choice of more humans does not outlive the
    // controller or the first player it depended on.
    if (!possible) game.optMultiplayer = Humans::One;
    BrowseSetting(game, settings, multiplayer);
}

bool OffersPrompts(const GameState& game) { return OnDesktop(game) || (game.optGamepad >= 0 && game.optControl == Scheme::Touch); }

void BrowseButtonSize(GameState& game) {
    // Rounded to hundredths, so that repeated steps pile up no stray fractions; 0.85 then shows as
    // 85%.
    game.optButtonSize = DecimalPlace(BrowseOption(game, promptsOrSize, game.optButtonSize, {0.05, 2, 0.7, 1.2, stop}), 100);
    game.menuBoxes[promptsOrSize].menuVariable = std::to_string(Rounded(game.optButtonSize * 100)) + "%";
}

void BrowsePromptsOrSize(GameState& game) {
    game.menuBoxes[promptsOrSize].menuTitle = OffersPrompts(game) ? "Prompts" : "Button Size";
    if (OffersPrompts(game)) BrowseSetting(game, settings, promptsOrSize);
    else BrowseButtonSize(game);
}

void RunCalibrationButton(GameState& game) {
    if (game.pads[1].padConnected == 0) OpenBox(game, calibration, false, "Needs a controller");
    if (game.menuBoxes[calibration].menuClicked != 0 && TakesPress(game, calibration)) PressButton(game, Screen::Calibration);
}

/// With a controller at hand, choosing keys or buttons gives the menus back to them too.
void SettleMenuControl(GameState& game) {
    // A negative value stays as it is. Otherwise Buttons gives 0 and any other scheme 1, and only
    // 1 takes the menus away from the keys below.
    if (game.optGamepad >= 0) game.optGamepad = game.optControl == Scheme::Buttons ? 0 : 1;
    if (game.optGamepad > 0) game.menuByKeys = 0;
}

}  // namespace

void SetUpControls(GameState& game) { SetUpSettings(game, settings); }

void ControlsScreen(GameState& game) {
    StartMenuFrame(game);
    if (GoesBack(game)) game.screen = Screen::Options;
    if (AsksForDisplay(game)) PressButton(game, Screen::Display);
    BrowseInput(game);
    BrowseMultiplayer(game);
    BrowseSetting(game, settings, teamControl);
    BrowsePromptsOrSize(game);
    RunCalibrationButton(game);
    if (game.screen != Screen::Controls) SettleMenuControl(game);
    FinishSettingsFrame(game, Screen::Controls);
}
