/*
 * Builds the list of moves that one move box of the editor can take, and writes the chosen one
 * into a character. CreateAlphabet keeps the page and box in listReturnPage and listReturnFoc,
 * because game.foc is a row of the list from then on; ApplyListSelection needs both to find the
 * field again. LibraryOf tells what a box may hold and MoveOf where the record holds it, so their
 * cases have to agree.
 */
#include "ui/pick_lists.h"

#include <algorithm>
#include <span>
#include <utility>

#include "characters/move_pools.h"
#include "core/game_state.h"
#include "core/options.h"
#include "editors/edit_page.h"
#include "moves/move_names.h"

namespace {

// ---- What a box of such a page stands for ----

int SpecialSlot(int box) { return box == 5 ? int{MoveSlot::Momentum} : box == 6 ? int{MoveSlot::Special} : box + 8; }
int GroundEnd(int box) { return box <= 3 ? 1 : 2; }
// Each three boxes count down: 1, 2, 3 give 4, 3, 2, and so do 4, 5, 6 for the other end.
int GroundIndex(int box) { return 4 - (box - 1) % 3; }

std::span<const int> LibraryOf(int page, int box) {
    switch (page) {
        case EditPage::Attacks: return LibAttack(box - 1);
        case EditPage::Crushes: return LibCrush(box + 1);
        case EditPage::MainMoves: return box == MoveSlot::Run ? LibRunMove() : LibMove();
        case EditPage::SpecialMoves: return LibMove();
        case EditPage::GroundMoves: return LibGroundMove(GroundEnd(box));
        default: return {};
    }
}

// A template, so that a const record yields a pointer for reading only and a mutable one a pointer
// that ApplyListSelection can write through. Pages without moves yield null, which callers must
// check.
template <class Character>
auto* MoveOf(Character& character, int page, int box) {
    switch (page) {
        case EditPage::Attacks: return &character.charAttack[box - 1];
        case EditPage::Crushes: return &character.charCrush[box + 1];
        case EditPage::MainMoves: return &character.charMove[box];
        case EditPage::SpecialMoves: return &character.charMove[SpecialSlot(box)];
        case EditPage::GroundMoves: return &character.charGroundMove[GroundEnd(box)][GroundIndex(box)];
        default: return static_cast<decltype(&character.charMove[0])>(nullptr);
    }
}

std::vector<int> ByName(std::span<const int> library) {
    std::vector<std::pair<std::string, int>> rows;
    for (const int id : library) rows.emplace_back(MoveName(id), id);
    // Pairs compare by name and then by id, so moves of equal name keep a fixed order.
    std::sort(rows.begin(), rows.end());
    std::vector<int> ids;
    for (const auto& row : rows) ids.push_back(row.second);
    return ids;
}

/// Puts the focus on his present move.
void FindAlphabetMatch(GameState& game, const CharacterRecord& character) {
    const int* move = MoveOf(character, game.listReturnPage, game.listReturnFoc);
    const auto& ids = game.libAlphabet;
    const auto found = move ? std::find(ids.begin(), ids.end(), *move) : ids.end();
    // A move that is not in the library opens the list at its first row.
    game.foc = found == ids.end() ? 0 : static_cast<int>(found - ids.begin());
}

}  // namespace

ListRows RowsOfList(const GameState& game) {
    constexpr ListRows forMouse{20, 17, 14}, forFinger{30, 11, 18};
    return OnDesktop(game) || game.optDevice == Device::Television ? forMouse : forFinger;
}

int MoveInBox(const CharacterRecord& character, int page, int box) {
    const int* move = MoveOf(character, page, box);
    return move ? *move : 0;
}

void CreateAlphabet(GameState& game) {
    game.listReturnPage = game.screenPage;
    game.listReturnFoc = game.foc;
    game.libAlphabet = ByName(LibraryOf(game.listReturnPage, game.listReturnFoc));
    // An empty list gives 0 just as a list of one does, so row numbers are checked against the
    // size of libAlphabet.
    game.no_options = std::max(0, static_cast<int>(game.libAlphabet.size()) - 1);
    FindAlphabetMatch(game, game.characters[0]);
    game.scrollY = game.scrollSpeedY = 0;
    const ListRows rows = RowsOfList(game);
    // Brings a focus below the first screenful to about the middle. With 17 rows of height 20 and
    // row 30 in focus, scrollY is (8 - 30) * 20 = -440.
    if (game.no_options >= rows.seen && game.foc >= rows.seen) game.scrollY = (rows.seen / 2 - game.foc) * rows.height;
}

std::string GetListName(const GameState& game, int row) {
    const bool listed = row >= 0 && row < static_cast<int>(game.libAlphabet.size());
    return listed ? MoveName(game.libAlphabet[row]) : "";
}

void ApplyListSelection(const GameState& game, CharacterRecord& character) {
    int* move = MoveOf(character, game.listReturnPage, game.listReturnFoc);
    if (move && game.foc >= 0 && game.foc < static_cast<int>(game.libAlphabet.size())) *move = game.libAlphabet[game.foc];
}
