/*
 * Runs the search screen: a letter is clicked, typed or reached by controller, its names are
 * listed, and a picked name opens the character selection. The ways of input only change
 * searchCriteria or the row in focus; ListNewLetter notices a changed letter and rebuilds the
 * list. A pick sets foc and turns gotim negative, and the screen changes a few frames later.
 * SetUpSearch must run first, since it places the pictures and clears what an earlier search left.
 */
#include "editors/rosters/search_screen.h"

#include <cmath>

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "editors/rosters/search_alphabet.h"
#include "editors/rosters/search_list.h"
#include "editors/rosters/search_results.h"
#include "editors/rosters/search_view.h"
#include "ui/controls/controllers.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

void PickRow(GameState& game, int row) {
    ProduceSound(game, sProceed);
    game.foc = row;
    // Below 0, gotim counts down at the end of SearchScreen. It opens the character at -5, so the
    // picked row is seen highlighted for a moment.
    game.gotim = -1;
}

// ---- Controller ----

void GoOverLetters(GameState& game, Search& view, Step step) {
    // Under the second row of letters lies the list. When it is empty, the focus stays on the
    // letters.
    if (step == Step::Down && PlaceOfLetter(game.searchCriteria).row == 2) view.row = game.no_results > 0 ? 1 : 0;
    else game.searchCriteria = NextLetter(game.searchCriteria, step);
}

/// Up from the top of a column leads back to the letters.
void GoOverResults(const GameState& game, Search& view, Step step) {
    // Rows count from 1: in columns of 18, row 19 is a top (19 % 18 = 1) and row 36 a bottom (36 %
    // 18 = 0).
    const bool top = view.row % view.rows == 1, bottom = view.row % view.rows == 0;
    const int lastColumn = (game.no_results - 1) / view.rows;
    if (step == Step::Up) view.row = top ? 0 : view.row - 1;
    if (step == Step::Down && !bottom) view.row = std::min(view.row + 1, game.no_results);
    if (step == Step::Left && view.row > view.rows) view.row -= view.rows;
    // The last column may be shorter. With 20 people, right from row 5 would be row 23, so it ends
    // on 20.
    if (step == Step::Right && (view.row - 1) / view.rows < lastColumn) view.row = std::min(view.row + view.rows, game.no_results);
}

void GoOver(GameState& game, Search& view) {
    const PadRecord& pad = MenuPad(game);
    const struct { Step step; double push; } pushes[] = {{Step::Up, pad.padUp}, {Step::Down, pad.padDown}, {Step::Left, pad.padLeft}, {Step::Right, pad.padRight}};
    for (const auto& [step, push] : pushes) {
        if (push <= 0.3 || !TakesInput(game)) continue;
        const int row = view.row;
        row > 0 ? GoOverResults(game, view, step) : GoOverLetters(game, view, step);
        // The click belongs to moves of the row in focus. A new letter makes its own sound when
        // the lens is thrown.
        if (view.row != row) ProduceSound(game, sClick);
        game.keytim = 3;
    }
    if (!TakesInput(game) || !ButtonPressed(game)) return;
    if (view.row > 0) return PickRow(game, view.row);
    view.row = game.no_results > 0 ? 1 : 0;
    // A longer wait than after a push, since the same button now picks the row that has just come
    // into focus.
    game.keytim = 10;
}

// ---- Letters ----

void ChooseLetter(GameState& game) {
    if (game.cClick <= 0 || !TakesInput(game)) return;
    // Letters are kept in design units, so the pointer is brought back from stage pixels first.
    const auto letter = LetterAt(game.inputQueue.PointerX() / game.resX, game.inputQueue.PointerY() / game.resY);
    if (letter) game.searchCriteria = std::string(1, letter->letter);
}

/// On a keyboard a letter is typed.
void TypeLetter(GameState& game) {
    if (game.textInput.empty() || !TakesInput(game)) return;
    // The typed text is used up even when it begins with no letter; the search then stays as it
    // is. An accented letter finds its plain one.
    const std::string letter = SearchLetter(std::exchange(game.textInput, ""));
    if (!letter.empty()) game.searchCriteria = letter;
}

/// The lens lands where the player points, and at any angle.
void ThrowLens(GameState& game, Search& view) {
    ProduceSound(game, sBrowse);
    if (game.cClick > 0) game.gSearchIcon->MoveTo(game.inputQueue.PointerX(), game.inputQueue.PointerY());
    view.turn = Rnd(game, 0, 359);
    view.swing = 10;
}

/// It swings to rest over its letter.
void SettleLens(GameState& game, Search& view) {
    const LetterPlace& letter = PlaceOfLetter(game.searchCriteria);
    Picture& lens = *game.gSearchIcon;
    lens.x += (letter.x * game.resX - lens.x) / 2;
    lens.y += (letter.Y() * game.resY - lens.y) / 2;
    lens.turn = view.turn + view.swing;
    // The swing turns round and shrinks: 10, -6, 3.6, -2.16, 1.3, -0.78, then 0. The lens ends at
    // the angle in turn.
    view.swing = std::abs(view.swing) < 1 ? 0 : view.swing * -0.6;
}

void ListNewLetter(GameState& game, Search& view) {
    if (game.searchCriteria == view.oldCriteria) return;
    // The first list comes up without a throw or a sound, because no letter was listed before it.
    if (!view.oldCriteria.empty()) ThrowLens(game, view);
    // LoadList works out its columns from no_results, so the results must be renewed before it.
    UpdateSearchResults(game);
    view.oldCriteria = game.searchCriteria;
    LoadList(game, view);
}

void OpenFound(GameState& game) {
    const int found = game.searchResult[game.foc];
    game.screen = Screen::CharacterSelect;
    game.fed = game.characters[found].charFed;
    // For a tie, searchChar keeps the 0 from SetUpSearch, and only the federation is handed on.
    if (game.screenAgenda != Request::Tie) game.searchChar = found;
}

}  // namespace

void SetUpSearch(GameState& game) {
    StartScreen(game);
    ShowMenuBackground(game, game.gamMode);
    ShowBackArrow(game);
    auto& view = game.Own<Search>();
    view.sheet = PlacePicture(game, "ResultSheet", 300, 113);
    for (Clip& stripe : view.stripes) stripe = PlacePicture(game, "ResultStripe", 300, 113);
    view.plate = PlacePicture(game, "ResultPick", 0, 0);
    view.plate->visible = false;
    view.alphabet = PlacePicture(game, "Alphabet", 342, 58);
    game.gSearchIcon = PlacePicture(game, "SearchIcon", 121, 33);
    game.gSearchIcon->Scale((game.resX + game.resY) / 2);  // it turns, so it stays round
    game.gSearchIcon->glides = true;
    // A first supply of text fields; LoadList asks for more when a letter has more names.
    LoadTextFields(game, 100);
    game.SetTyping(OnDesktop(game));
    game.textInput.clear();
    game.searchCriteria = "A";
    game.searchResult.assign(1, 0);
    game.no_results = game.foc = game.oldFoc = game.searchChar = 0;
}

void SearchScreen(GameState& game) {
    auto& view = game.Own<Search>();
    StartMenuFrame(game);
    if (GoesBack(game)) game.screen = Screen::RosterSelect;
    ChooseLetter(game);
    TypeLetter(game);
    if (LeadsByFocus(game)) GoOver(game, view);
    // The new letter is listed before the list slides and presses are tested, so a row number
    // always refers to the names now held.
    ListNewLetter(game, view);
    SettleLens(game, view);
    SlideList(game, view);
    // Once a row is taken, foc is no longer 0 and another press cannot replace it.
    if (const int row = game.foc == 0 && HasSettled(game) ? RowPressed(game, view) : 0; row > 0) PickRow(game, row);
    ShowList(game, view);
    if (game.gotim <= -5) OpenFound(game);
    CountDown(game.keytim);
    game.gotim += game.gotim < 0 ? -1 : 1;
    // A release is seen by one frame: it is cleared here, after the list has had its chance to
    // read it.
    if (game.cClick < 0) game.cClick = 0;
    if (game.screen == Screen::Search) return;
    game.SetTyping(false);
    LeaveScreen(game);
}
