/*
 * Steers the list from which a move is chosen: in each frame RunPickList scrolls it, handles a
 * press or button, and has it drawn. scrollY is shared with the view: 0 puts row 0 on top,
 * negative values lead further down. game.foc is the row in focus, and taking it hands the
 * selection to the edited character and goes back to the page the list was opened from.
 */
#include <algorithm>
#include <cmath>

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "editors/editor_pages.h"
#include "editors/pick_list_view.h"
#include "ui/controls/controllers.h"
#include "ui/pick_lists.h"

namespace {

using namespace PickRows;

// Rows are numbered from 0 to no_options. With no_options 20 and 12 rows seen the result is 9, and
// rows 9 to 20 fill the list.
int LastStart(const GameState& game) { return game.no_options - RowsOfList(game).seen + 1; }  ///< the row on top when the list is at its end

// ---- Scrolling, in design units ----

bool BeganOnRail(const GameState& game) { return Reached(game.cMouseSX, railX * game.resX, Whole(15 * game.resX)); }

/// A press beside the thumb fetches it.
void GripThumb(const GameState& game, PickListView& view) {
    const Thumb thumb = ThumbOf(game);
    const double y = game.cMouseSY / game.resY - thumb.top;
    view.dragsThumb = BeganOnRail(game);
    // A press on the thumb keeps its distance from the thumb's top, so the thumb does not jump.
    // One beside it counts as the middle: a thumb 100 long gets a grip of 50.
    view.grip = y >= 0 && y <= thumb.length ? y : thumb.length / 2;
}

void DragThumb(GameState& game, const PickListView& view) {
    const double top = game.inputQueue.PointerY() / game.resY - view.grip - railY;
    // The reverse of ThumbOf. Only lists longer than the view get here, so the thumb is shorter
    // than the rail and the divisor stays above zero.
    game.scrollY = -top / (railLength - ThumbOf(game).length) * LastStart(game) * RowsOfList(game).height;
    // Otherwise the list would run on once the thumb is let go.
    game.scrollSpeedY = 0;
}

/// The list stays under the finger and runs out when it is let go.
void Drag(GameState& game, PickListView& view) {
    const double pointerY = game.inputQueue.PointerY(), way = (pointerY - view.pointerY) / game.resY;
    view.pointerY = pointerY;
    if (game.cClick <= 0) view.dragsThumb = false;
    if (view.dragsThumb) return DragThumb(game, view);
    // A held finger sets the speed anew in each frame. Otherwise the speed loses up to 1 a frame
    // until it rests: 2.5, 1.5, 0.5, 0.
    if (game.cClick > 1) game.scrollSpeedY = way;
    else game.scrollSpeedY -= std::clamp(game.scrollSpeedY, -1.0, 1.0);
    game.scrollY += game.scrollSpeedY;
}

void Scroll(GameState& game, PickListView& view) {
    constexpr double rowsPerNotch = 3;
    const ListRows rows = RowsOfList(game);
    // All rows fit, and LastStart would be 0 or less, which the steps below cannot use.
    if (game.no_options < rows.seen) return;
    Drag(game, view);
    game.scrollY += game.cWheel * rowsPerNotch * rows.height;
    // The focus overrules finger and wheel and keeps its row the last one seen: with 12 rows seen
    // and foc 15 the list moves up by 4 rows.
    if (LeadsByFocus(game)) game.scrollY = game.foc >= rows.seen ? (rows.seen - 1 - game.foc) * rows.height : 0;
    game.scrollY = Rounded(std::clamp(game.scrollY, -1.0 * LastStart(game) * rows.height, 0.0));
}

// ---- Choosing ----

int RowUnderPress(const GameState& game) {
    constexpr int halfWidth = 100;
    // RowY of the view solved for the row. A row's y is its middle, so half a row above the first
    // and below the last still counts, and rounding finds the nearest.
    const double row = (game.cMouseSY / game.resY - first - game.scrollY) / RowsOfList(game).height;
    const bool onRows = Reached(game.cMouseSX, middle * game.resX, Whole(halfWidth * game.resX));
    return onRows && row > -0.5 && row < game.no_options + 0.5 ? Rounded(row) : -1;
}

void Choose(GameState& game) {
    ProduceSound(game, sBrowse);
    ApplyListSelection(game, game.characters[0]);
    GoToPage(game, game.listReturnPage, game.listReturnFoc);
    game.gotim = 0;
    game.menuBoxes[game.foc].menuBox->Child("Highlight").alpha = 0.6;
}

/// The first press on a row shows its move, the second takes it.
void Press(GameState& game, PickListView& view) {
    // The next held frame measures its way from here, so putting the finger down does not move the
    // list.
    view.pointerY = game.cMouseSY;
    GripThumb(game, view);
    const int row = RowUnderPress(game);
    // OpenPickList sets gotim to 0, so no row is taken right after opening. The thumb has been
    // gripped already and can be dragged regardless.
    if (row < 0 || game.gotim < 5 || game.keytim > 0) return;
    if (row == game.foc) return Choose(game);
    ProduceSound(game, sClick);
    game.foc = row;
}

}  // namespace

void RunPickList(GameState& game) {
    auto& view = game.Own<PickListView>();
    game.Own<CharacterEditor>().wantedState = game.libAlphabet[game.foc];
    Scroll(game, view);
    if (game.cClick == 1) Press(game, view);
    else if (LeadsByFocus(game) && ButtonPressed(game) && game.gotim >= 10 && game.keytim <= 0) Choose(game);
    // Choose may have gone to another page in this same frame, and then the list is not drawn any
    // more.
    if (game.screenPage == EditPage::PickList) ShowPickList(game);
}
