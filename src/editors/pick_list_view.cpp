/*
 * Places and moves the pictures and texts of the move list. OpenPickList builds the list, goes to
 * its page and places the pictures; ShowPickList then derives their places from scrollY and the
 * focus in each frame, until ClosePickList empties the clips. Places are reckoned in design units
 * and multiplied by resX and resY when written to pictures and texts. ThumbOf also serves the page
 * that drags the thumb, so drawing and dragging agree.
 */
#include "editors/pick_list_view.h"

#include <algorithm>

#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "editors/editor_pages.h"
#include "ui/pick_lists.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

using namespace PickRows;
constexpr double overTexts = 2000000;

// The middle of a row in design units: with rows 30 high and scrollY at -60, row 4 lies at 50 - 60
// + 120 = 110. RowUnderPress reckons the other way, so both have to change together.
double RowY(const GameState& game, int row) { return first + game.scrollY + RowsOfList(game).height * row; }

// ---- Pictures ----

Clip Place(GameState& game, const char* art, double x, double y, double depth, int frame = 1) {
    // Takes design units, unlike the later moves, which write y already multiplied by resY.
    Clip clip = PlacePicture(game, art, x, y, frame);
    clip->depth = depth;
    return clip;
}

void PlacePictures(GameState& game, PickListView& view) {
    // The row in focus can stand on the same spot as a stripe and therefore lies above the
    // stripes.
    constexpr double ground = panelDepth + 1, marks = panelDepth + 2, rowInFocus = panelDepth + 3;
    view.gSheet = Place(game, "PickSheet", middle, 0, ground);
    for (Clip& stripe : view.gStripes) stripe = Place(game, "PickStripe", middle, 0, marks);
    view.gRow = Place(game, "PickRow", middle, 0, rowInFocus);
    view.gTopFade = Place(game, "PickFade", middle, 0, overTexts, 1);
    view.gEndFade = Place(game, "PickFade", middle, 0, overTexts, 2);
    view.gRail = Place(game, "PickRail", railX, railY, ground);
    view.gThumb = Place(game, "PickThumb", railX, railY, marks);
    constexpr double drawnHeight = 20;
    // The art is 20 high, so rows of 30 at a resY of 2 need a stretch of 3. It is reckoned once,
    // when the list is opened.
    const double stretch = RowsOfList(game).height / drawnHeight * game.resY;
    view.gRow->scaleY = stretch;
    for (Clip& stripe : view.gStripes) stripe->scaleY = stretch;
}

/// Each stripe follows its row. One that has left the sheet comes back at the other end.
void MoveStripes(const GameState& game, PickListView& view) {
    // Starts two rows above the top one, so that a stripe still partly in sight is kept. At
    // scrollY -150 with rows 30 high this gives 3, which the loop raises to the even row 4.
    const int count = static_cast<int>(view.gStripes.size()), firstSeen = std::max(0, Whole(-game.scrollY / RowsOfList(game).height) - 2);
    for (int row = firstSeen + firstSeen % 2, i = 0; i < count; ++i, row += 2) {
        // The stripe depends on the row and not on i, so it stays with its row while the list
        // scrolls. With 11 stripes row 20 has stripe 10 and row 22 stripe 0 again.
        Picture& stripe = *view.gStripes[row / 2 % count];
        stripe.y = RowY(game, row) * game.resY;
        // Near the end of the list some stripes have no row left.
        stripe.visible = row <= game.no_options;
    }
}

void MoveThumb(const GameState& game, PickListView& view) {
    const Thumb thumb = ThumbOf(game);
    view.gThumb->y = thumb.top * game.resY;
    // The art is as long as the rail, so a thumb of 170 on the rail of 340 is drawn at half its
    // length.
    view.gThumb->scaleY = game.resY * thumb.length / railLength;
    // ThumbOf gives the full rail when all rows fit, and then there is nothing to scroll.
    view.gRail->visible = view.gThumb->visible = thumb.length < railLength;
}

// ---- Texts ----

void WriteRows(GameState& game) {
    constexpr double bottom = 440;  // a little below the screen: rows come in from there
    constexpr int red = 0xFF4444;
    for (int row = 0; row <= game.no_options; ++row) {
        const double y = RowY(game, row);
        if (y <= 0 || y > bottom) continue;
        // The row number is the text's id, from 0 to no_options. WriteCaption numbers its texts
        // above these.
        DisplayText(game, row, GetListName(game, row), middle * game.resX, y * game.resY,
                    {.size = RowsOfList(game).letters, .colour = row == game.foc ? red : 0xFFFFFF, .centred = true, .room = 200 * game.resX});
    }
}

// In design units. Name and hint share x, the box's caption has slotX for itself; slot, name and
// hint are heights.
struct Caption { double x, slotX, slot, name, hint; int size, room; };  ///< of the name

/// Whoever strikes alone stands as high as the screen: his texts are at the top, on a television not at its very edge.
Caption CaptionPlaces(const GameState& game) {
    // Relies on the order of the pages in EditPage: MainMoves and those numbered after it share
    // this layout.
    if (game.listReturnPage >= EditPage::MainMoves) return {140, 165, 28, 330, 366, 40, 220};
    const double top = game.optTV > 0 ? 24 : 13;
    return {198, 198, top, top + 25, top + 51, 32, 205};
}

void WriteCaption(GameState& game, const PickListView& view) {
    const Caption at = CaptionPlaces(game);
    const double x = at.x * game.resX;
    const int id = game.menuTextCount + game.no_options;
    DisplayText(game, id + 1, view.slot, at.slotX * game.resX, at.slot * game.resY, {.size = 18, .colour = Ink::amber, .centred = true, .font = Font::Title, .room = 150 * game.resX});
    DisplayText(game, id + 2, GetListName(game, game.foc), x, at.name * game.resY, {.size = at.size, .centred = true, .font = Font::Title, .room = at.room * game.resX});
    DisplayText(game, id + 3, "Press again to take it", x, at.hint * game.resY, {.size = 12, .colour = Ink::cream, .centred = true});
}

}  // namespace

void OpenPickList(GameState& game, int box) {
    auto& view = game.Own<PickListView>();
    // Read before GoToPage leaves the page to which the box belongs.
    view.slot = game.menuBoxes[box].menuTitle;
    game.foc = box;
    CreateAlphabet(game);
    // The focus is read only here, after CreateAlphabet has run with it on the box.
    GoToPage(game, EditPage::PickList, game.foc);
    game.gotim = 0;
    PlacePictures(game, view);
}

void ClosePickList(GameState& game) {
    auto& view = game.Own<PickListView>();
    // These clips and the stripes are all that PickListView holds. A clip added there has to be
    // emptied here too, or its picture outlives the list.
    for (Clip* clip : {&view.gSheet, &view.gRow, &view.gTopFade, &view.gEndFade, &view.gRail, &view.gThumb}) *clip = {};
    for (Clip& stripe : view.gStripes) stripe = {};
}

Thumb ThumbOf(const GameState& game) {
    constexpr double shortest = 20;
    const ListRows rows = RowsOfList(game);
    // With 12 of 30 rows seen, no_options being 29, the length is 340 * 12 / 30 = 136 and 18 rows
    // are hidden. Very long lists keep a thumb of 20 that can still be gripped.
    const double hidden = game.no_options - rows.seen + 1, length = std::max(shortest, railLength * rows.seen / (game.no_options + 1));
    if (hidden <= 0) return {railY, railLength};
    // The hidden part is spread over the way the thumb has left. In the same example, scrolled by
    // 9 rows, its top is 30 + 9 / 18 * 204 = 132.
    return {railY - game.scrollY / (hidden * rows.height) * (railLength - length), length};
}

// Keeps nothing from the frame before except the clips, so scrolling has to be settled before the
// call.
void ShowPickList(GameState& game) {
    auto& view = game.Own<PickListView>();
    view.gRow->y = RowY(game, game.foc) * game.resY;
    MoveStripes(game, view);
    MoveThumb(game, view);
    WriteRows(game);
    WriteCaption(game, view);
}
