/*
 * Turns a table of SettingRow into a working menu. LoadSettings makes one box for each row and
 * RunSettings steps the fields through them, so both need the same rows in the same order.
 * ShowWayOn puts up the icon to the next screen and GoesOnward reports when it is used.
 */
#include "match/setup/setting_rows.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "ui/access_hint.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int iconX = 530, iconY = 45;

struct WayOn : ScreenMemory { Clip icon; };

}  // namespace

void LoadSettings(GameState& game, std::span<const SettingRow> rows) {
    std::vector<BoxRow> boxes;
    for (const SettingRow& row : rows) boxes.push_back({BoxType::ValueBeside, row.x, row.y, row.title});
    LoadMenuBoxes(game, boxes);
    // Ten texts past the menu's are left for the screen that uses it.
    LoadTextFields(game, game.menuTextCount + 10);
    game.foc = game.oldFoc = 1;
}

void RunSettings(GameState& game, std::span<const SettingRow> rows) {
    int box = 0;
    for (const SettingRow& row : rows) {
        // A reference into the game, so what settle changes in this field is what the box shows.
        int& value = game.*row.field;
        value = Whole(BrowseOption(game, ++box, value, {1, row.delay, double(row.min), double(row.max), row.atEnds}));
        if (row.settle) row.settle(game);
        game.menuBoxes[box].menuVariable = row.word(game, value);
    }
}

std::string Number(const GameState&, int value) { return std::to_string(value); }
std::string OnOff(const GameState& game, int value) { return game.textOnOff[value]; }

void ShowWayOn(GameState& game, const char* icon) {
    auto& way = game.Own<WayOn>();
    way.icon = PlacePicture(game, icon, iconX, iconY);
    PlaceAccessHint(game, iconX + 34, iconY - 26);
}

bool GoesOnward(GameState& game) {
    const bool pressed = game.cClick > 0 && ReachedCord(game.cMouseSX, game.cMouseSY, iconX * game.resX, iconY * game.resY, Whole(40 * game.resX));
    // A screen that never called ShowWayOn has no icon and cannot be left this way.
    if (!game.Own<WayOn>().icon || !TakesInput(game) || (!pressed && game.cAccess <= 0)) return false;
    ProduceSound(game, sProceed);
    game.keytim = 10;
    return true;
}
