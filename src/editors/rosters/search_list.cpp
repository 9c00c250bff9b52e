/*
 * Lays the search results out in columns, slides them, writes them and tells which row is pressed.
 * LoadList settles the rows of a column and the slide limit for new results, and the other
 * functions build on these through Search. SpotOf turns a row into a place on the stage; words,
 * plate and pointer test share it, so they stay together while the list slides. Rows count from 1,
 * and 0 means none.
 */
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
constexpr int mostRows = 18, columnsSeen = 2;
constexpr double top = 112.5, lowestRow = 15, nextColumn = 300, firstOfOne = 160, firstOfMany = 5;
constexpr double roomOfOne = 326, roomOfMany = 288;
constexpr int picked = 0x99FF99;

// Rounds up: 19 people in rows of 18 give (19 + 17) / 18 = 2 columns, and nobody gives 0.
int Columns(const GameState& game, const Search& view) { return (game.no_results + view.rows - 1) / view.rows; }
bool HasOneColumn(const GameState& game, const Search& view) { return Columns(game, view) <= 1; }
// A column keeps its height of 270 units however many rows it has: 18 rows are 15 high, 9 rows are
// 30.
double RowHeight(const Search& view) { return lowestRow * mostRows / view.rows; }

/// For fingers as few, and so as high, as everybody who was found leaves room for.
int RowsFor(const GameState& game) {
    constexpr int fewest = 9;
    // Two columns share the people: 25 found need 13 rows. With 10 found it would be 5, which is
    // raised to 9; with 50 it would be 25, which is cut to 18 and makes the list slide.
    return OnDesktop(game) ? mostRows : std::clamp((game.no_results + columnsSeen - 1) / columnsSeen, fewest, mostRows);
}

struct Spot {
    double x, y;
};

/// On the stage: where its words begin, half-way down.
Spot SpotOf(const GameState& game, const Search& view, int row) {
    const int column = (row - 1) / view.rows;
    const double x = HasOneColumn(game, view) ? firstOfOne : firstOfMany + nextColumn * column;
    // The slide is in stage pixels already, so resX must not scale it again.
    return {x * game.resX + view.slide, (top + RowHeight(view) * ((row - 1) % view.rows + 0.5)) * game.resY};
}

int RowUnderPointer(const GameState& game, const Search& view) {
    const double x = game.inputQueue.PointerX(), y = game.inputQueue.PointerY();
    const double pressable = OnDesktop(game) ? 250 : nextColumn;
    const double above = RowHeight(view) / 2 - 1.5, below = RowHeight(view) / 2 + 0.5;  // a unit lies between two rows
    for (int row = 1; row <= game.no_results; ++row) {
        const Spot spot = SpotOf(game, view, row);
        const bool across = x >= spot.x && x < spot.x + pressable * game.resX, down = y >= spot.y - above * game.resY && y <= spot.y + below * game.resY;
        if (across && down) return row;
    }
    return 0;
}

bool BeganOnList(const GameState& game) { return game.cMouseSY > top * game.resY; }

/// A finger may still go on to another row; where the list slides, it pulls.
int RowUnderFinger(const GameState& game, const Search& view) {
    constexpr int still = 10;
    // A finger that strays too far from where it came down pulls the list and has no row. Where
    // nothing can slide, it may wander without losing its row.
    const bool pulls = view.slideLimit > 0 && !ReachedCord(game.inputQueue.PointerX(), game.inputQueue.PointerY(), game.cMouseSX, game.cMouseSY, still);
    return game.cClick != 0 && BeganOnList(game) && !pulls ? RowUnderPointer(game, view) : 0;
}

int RowInFocus(const GameState& game, const Search& view) {
    if (LeadsByFocus(game)) return view.row;
    return OnDesktop(game) ? RowUnderPointer(game, view) : RowUnderFinger(game, view);
}

/// The plate under the row that is taken or in focus.
void ShowPlate(GameState& game, Search& view) {
    // A taken row keeps the plate, whatever the pointer or the controller does afterwards.
    const int row = game.foc > 0 ? game.foc : RowInFocus(game, view);
    view.plate->visible = row > 0;
    if (row == 0) return;
    const Spot spot = SpotOf(game, view, row);
    view.plate->frame = game.foc > 0 ? 1 : 2;
    view.plate->scaleX = (HasOneColumn(game, view) ? 1 : 0.87) * game.resX;
    view.plate->scaleY = RowHeight(view) / lowestRow * game.resY;
    view.plate->MoveTo(spot.x, spot.y);
}

void WriteRow(GameState& game, const Search& view, int row) {
    const CharacterRecord& person = game.characters[game.searchResult[row]];
    const std::string text = "- " + person.charName + " (" + game.feds[person.House()].fedName + ")";
    const Spot spot = SpotOf(game, view, row);
    const double room = (HasOneColumn(game, view) ? roomOfOne : roomOfMany) * game.resX;
    // The row number is also the number of its text field, so there must be at least as many
    // fields as results.
    DisplayText(game, row, text, spot.x, spot.y, {.size = 14, .colour = game.foc == row ? picked : 0xFFFFFF, .room = room});
    for (const TextField* field : {&game.textFields[row].textOutline, &game.textFields[row].textMessage}) (*field)->glides = view.slideLimit > 0;
}

/// Every other row is lighter.
void LayStripes(const GameState& game, Search& view) {
    // The stripes stand for rows 0, 2, 4 and so on up to 16, counted from 0; those beyond the rows
    // of a column are hidden.
    for (int row = 0; Clip& stripe : view.stripes) {
        stripe->visible = row < view.rows;
        stripe->frame = view.sheet->frame;
        stripe->scaleY = RowHeight(view) / lowestRow * game.resY;
        stripe->y = (top + RowHeight(view) * (row + 0.5)) * game.resY;
        row += 2;
    }
}

}  // namespace

void LoadList(GameState& game, Search& view) {
    // The rows come first, since Columns divides by them. The frame of the sheet must be set
    // before LayStripes copies it.
    view.rows = RowsFor(game);
    view.row = 0;
    view.slide = view.slideTo = 0;
    // Three columns leave one unseen, so the list may slide by 300 units; with one or two the
    // limit is 0.
    view.slideLimit = std::max(0, Columns(game, view) - columnsSeen) * nextColumn * game.resX;
    view.sheet->frame = HasOneColumn(game, view) ? 1 : 2;
    LayStripes(game, view);
    if (game.textFields.Count() < game.no_results) LoadTextFields(game, game.no_results);
}

void SlideList(GameState& game, Search& view) {
    const bool held = game.cClick > 0 && game.gotim > 0 && BeganOnList(game);
    view.slideTo += game.cWheel * nextColumn * game.resX;
    // While nothing is held, slideFrom follows the target, so a pull starts from where the list
    // was when the press began.
    if (!held) view.slideFrom = view.slideTo;
    else view.slideTo = view.slideFrom + game.inputQueue.PointerX() - game.cMouseSX;
    if (LeadsByFocus(game) && view.row > 0) {
        const double column = (view.row - 1) / view.rows * nextColumn * game.resX;
        // Moves the list no further than it takes to see the column in focus. The third column
        // starts at 600 units, so the target must lie between -600, where it is the left one, and
        // -300, where it is the right one.
        view.slideTo = std::clamp(view.slideTo, -column, (columnsSeen - 1) * nextColumn * game.resX - column);
    }
    view.slideTo = std::clamp(view.slideTo, -view.slideLimit, 0.0);
    view.slide += (view.slideTo - view.slide) / 2;
    // Halving the distance would never quite arrive, so the last half pixel is skipped.
    if (std::abs(view.slideTo - view.slide) < 0.5) view.slide = view.slideTo;
}

void ShowList(GameState& game, Search& view) {
    for (int row = 1; row <= game.no_results; ++row) WriteRow(game, view, row);
    ShowPlate(game, view);
    if (game.no_results == 0) DisplayText(game, 1, "Nobody here", 319 * game.resX, 246 * game.resY, {.centred = true});
}

/// A mouse shows beforehand what it opens. A finger shows it while it is down and opens it when it is lifted; so does whatever may be a pull.
int RowPressed(const GameState& game, const Search& view) {
    // With a mouse and nothing to slide, the press itself counts. Otherwise the row is taken on
    // release, when cClick is below 0, and a pull by then yields 0.
    if (OnDesktop(game) && view.slideLimit <= 0) return game.cClick > 0 ? RowUnderPointer(game, view) : 0;
    return game.cClick < 0 ? RowUnderFinger(game, view) : 0;
}
