/*
 * Rebuilds the boxes and text fields for the present page of the title screen or the editor. The
 * fixed rows are copied from the page tables, adjusted to the career, the request or a television,
 * and handed to LoadMenuBoxes.
 */
#include "ui/menu_pages.h"

#include <algorithm>
#include <vector>

#include "core/game_state.h"
#include "editors/edit_page.h"
#include "ui/controls/controllers.h"
#include "ui/menu_pages_table.h"
#include "ui/menus.h"
#include "ui/texts.h"

namespace {

constexpr int careerChoice = 3;   // page of the title screen
constexpr int mysteryGuest = -1;  // screenAgenda in the editor

// Returns a copy, since callers change titles and places. A page without an entry gives no rows,
// hence no boxes.
std::vector<BoxRow> RowsOf(std::span<const MenuPage> pages, int page) {
    const auto found = std::find_if(pages.begin(), pages.end(), [&](const MenuPage& one) { return one.page == page; });
    if (found == pages.end()) return {};
    return {found->boxes.begin(), found->boxes.end()};
}

std::string_view ContinueTitle(const GameState& game) {
    switch (game.gamActive) {
        case Career::Wrestler: return "Continue Wrestling";
        case Career::Booker: return "Continue Booking";
        default: return "Continue";
    }
}

std::string_view ProceedTitle(const GameState& game) {
    switch (game.screenAgenda) {
        case Request::NewCareer: return ">>> START >>>";
        case mysteryGuest: return ">>> PLAY >>>";
        default: return "Save & Exit";
    }
}

std::vector<BoxRow> TitleRows(const GameState& game) {
    std::vector<BoxRow> rows = RowsOf(titlePages, game.screenPage);
    // Relies on "Continue" being the first row of this page.
    if (game.screenPage == careerChoice) rows.front().title = ContinueTitle(game);
    return rows;
}

/// A television cuts the edges off, so the boxes stand further in and their columns closer together.
std::vector<BoxRow> EditorRows(const GameState& game) {
    std::vector<BoxRow> rows = RowsOf(editorPages, game.screenPage);
    // Columns at -87 and 87 land on 343 and 517, on a television on 336 and 504.
    const double middle = game.optTV > 0 ? 420 : 430, closer = game.optTV > 0 ? 84 / 87.0 : 1;
    for (BoxRow& row : rows) row.x = middle + row.x * closer;
    // Relies on the exit box being the last row of the main page.
    if (game.screenPage == EditPage::Main) rows.back().title = ProceedTitle(game);
    return rows;
}

}  // namespace

void ChangeMenu(GameState& game) {
    const bool editor = game.screen == Screen::Editor;
    LoadMenuBoxes(game, editor ? EditorRows(game) : TitleRows(game));
    const bool list = editor && game.screenPage == EditPage::PickList;
    constexpr int captions = 3;  // beside the list
    // Must follow LoadMenuBoxes, which counts anew the texts that the boxes need; the fields for
    // the page's own texts come on top.
    LoadTextFields(game, game.menuTextCount + (list ? game.no_options + captions : 10));
    ForgetPresses(game);
}
