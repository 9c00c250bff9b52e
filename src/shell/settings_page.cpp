/*
 * Builds and runs a settings screen from a span of Setting rows, where row n is box n + 1.
 * SetUpSettings makes the boxes, BrowseSettings writes the browsed values straight into the game's
 * fields, and FinishSettingsFrame closes the frame. The same span must be passed each time, or
 * boxes and options no longer match.
 */
#include "shell/settings_page.h"

#include <vector>

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

void SetUpSettings(GameState& game, std::span<const Setting> settings) {
    StartScreen(game);
    ShowMenuBackground(game, game.gamMasterMode);
    HangLamps(game);
    ShowBackArrow(game);
    game.foc = game.oldFoc = 1;
    // Left is -1 and Right is 1, so the pairs stand at 158 and 442, or at 163 and 437 on a
    // television.
    const double aside = game.optTV > 0 ? 137 : 142;
    std::vector<BoxRow> boxes;
    for (const Setting& setting : settings)
        boxes.push_back({setting.option ? BoxType::ValueBeside : BoxType::Button, 300 + static_cast<int>(setting.column) * aside, setting.y, setting.title});
    LoadMenuBoxes(game, boxes);
    LoadTextFields(game, game.menuTextCount + 10);
}

void NarrowBoxes(GameState& game, int first, int last) {
    const double width = game.optTV > 0 ? 0.88 : 0.9;  // pairs stand closer on a television
    // Multiplies the present width, so a second call would narrow the boxes again.
    for (int box = first; box <= last; ++box) game.menuBoxes[box].menuBox->scaleX *= width;
}

void BrowseSetting(GameState& game, std::span<const Setting> settings, int box) {
    // The row must have both an option and words; a button has neither.
    const Setting& setting = settings[box - 1];
    int& value = game.*setting.option;
    value = Whole(BrowseOption(game, box, value, setting.range));
    game.menuBoxes[box].menuVariable = setting.words(game, value);
}

void BrowseSettings(GameState& game, std::span<const Setting> settings) {
    for (int box = 1; box <= static_cast<int>(settings.size()); ++box)
        if (settings[box - 1].option) BrowseSetting(game, settings, box);
}

void PressButton(GameState& game, int screen) {
    ProduceSound(game, sProceed);
    game.screen = screen;
}

bool AsksForDisplay(const GameState& game) { return game.cAccess > 0 && TakesInput(game); }

void FinishSettingsFrame(GameState& game, int ownScreen) {
    EndMenuFrame(game);
    if (game.screen == ownScreen) return;
    SaveOptions(game);
    LeaveScreen(game);
}
