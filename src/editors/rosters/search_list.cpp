#include "editors/rosters/search_list.h"

#include <algorithm>
#include <cmath>

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "editors/rosters/search_view.h"
#include "ui/controls/controllers.h"
#include "ui/texts.h"

namespace {

// Design units.
constexpr int rows = 18, columnsSeen = 2;
constexpr double top = 120, nextRow = 15, nextColumn = 300, firstOfOne = 160, firstOfMany = 5;
constexpr double roomOfOne = 326, roomOfMany = 292, pressable = 250;
constexpr int picked = 0x99FF99;

bool HasOneColumn(const GameState& game) { return game.no_results <= rows; }
int Columns(const GameState& game) { return (game.no_results + rows - 1) / rows; }

struct Spot {
    double x, y;
};

/// On the stage.
Spot SpotOf(const GameState& game, const Search& view, int row) {
    const int column = (row - 1) / rows;
    const double x = HasOneColumn(game) ? firstOfOne : firstOfMany + nextColumn * column;
    return {x * game.resX + view.slide, (top + nextRow * ((row - 1) % rows)) * game.resY};
}

int RowUnderPointer(const GameState& game, const Search& view) {
    const double x = game.inputQueue.PointerX(), y = game.inputQueue.PointerY();
    for (int row = 1; row <= game.no_results; ++row) {
        const Spot spot = SpotOf(game, view, row);
        const bool across = x >= spot.x && x < spot.x + pressable * game.resX, down = y >= spot.y - 6 * game.resY && y <= spot.y + 8 * game.resY;
        if (across && down) return row;
    }
    return 0;
}

/// The plate under the row that is taken or in focus.
void ShowPlate(GameState& game, Search& view) {
    const int row = game.foc > 0 ? game.foc : LeadsByFocus(game) ? view.row : OnDesktop(game) ? RowUnderPointer(game, view) : 0;
    view.plate->visible = row > 0;
    if (row == 0) return;
    const Spot spot = SpotOf(game, view, row);
    view.plate->frame = game.foc > 0 ? 1 : 2;
    view.plate->scaleX = (HasOneColumn(game) ? 1 : 0.87) * game.resX;
    view.plate->MoveTo(spot.x, spot.y);
}

void WriteRow(GameState& game, const Search& view, int row) {
    const CharacterRecord& person = game.characters[game.searchResult[static_cast<std::size_t>(row)]];
    const std::string text = "- " + person.charName + " (" + game.feds[person.House()].fedName + ")";
    const Spot spot = SpotOf(game, view, row);
    const double room = (HasOneColumn(game) ? roomOfOne : roomOfMany) * game.resX;
    DisplayText(game, row, text, spot.x, spot.y, {.size = 14, .colour = game.foc == row ? picked : 0xFFFFFF, .room = room});
    for (const TextField* field : {&game.textFields[row].textOutline, &game.textFields[row].textMessage}) (*field)->glides = view.slideLimit > 0;
}

}  // namespace

void LoadList(GameState& game, Search& view) {
    view.row = 0;
    view.slide = view.slideTo = 0;
    view.slideLimit = std::max(0, Columns(game) - columnsSeen) * nextColumn * game.resX;
    view.sheet->frame = HasOneColumn(game) ? 1 : 2;
    if (game.textFields.Count() < game.no_results) LoadTextFields(game, game.no_results);
}

void SlideList(GameState& game, Search& view) {
    const bool held = game.cClick > 0 && game.gotim > 0 && game.cMouseSY > (top - nextRow) * game.resY;
    view.slideTo += game.cWheel * nextColumn * game.resX;
    if (!held) view.slideFrom = view.slideTo;
    else view.slideTo = view.slideFrom + game.inputQueue.PointerX() - game.cMouseSX;
    if (LeadsByFocus(game) && view.row > 0) {
        const double column = (view.row - 1) / rows * nextColumn * game.resX;
        view.slideTo = std::clamp(view.slideTo, -column, (columnsSeen - 1) * nextColumn * game.resX - column);
    }
    view.slideTo = std::clamp(view.slideTo, -view.slideLimit, 0.0);
    view.slide += (view.slideTo - view.slide) / 2;
    if (std::abs(view.slideTo - view.slide) < 0.5) view.slide = view.slideTo;
}

void ShowList(GameState& game, Search& view) {
    for (int row = 1; row <= game.no_results; ++row) WriteRow(game, view, row);
    ShowPlate(game, view);
    if (game.no_results == 0) DisplayText(game, 1, "Nobody here", 319 * game.resX, 246 * game.resY, {.centred = true});
}

int RowPressed(const GameState& game, const Search& view) {
    constexpr int still = 10;
    const double x = game.inputQueue.PointerX(), y = game.inputQueue.PointerY();
    const bool slides = view.slideLimit > 0;  // then a press may be a pull: the tap is over when it is let go
    const bool pressed = slides ? game.cClick < 0 && ReachedCord(x, y, game.cMouseSX, game.cMouseSY, still) : game.cClick > 0;
    return pressed ? RowUnderPointer(game, view) : 0;
}
