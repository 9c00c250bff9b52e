/*
 * Builds the move list for a box of the move pages and checks its order, the row it opens on and
 * what a choice writes back. Open sets screenPage and foc before CreateAlphabet runs. The box
 * number in foc goes in and a row number comes out, which then indexes libAlphabet and tells
 * ApplyListSelection what to write.
 */
#include <gtest/gtest.h>

#include "core/game_state.h"
#include "ui/pick_lists.h"

namespace {

struct MoveList : testing::Test {
    GameState game;
    CharacterRecord& edited = game.characters[0];
    void Open(int page, int box) {
        game.screenPage = page;
        game.foc = box;
        CreateAlphabet(game);
    }
};

}  // namespace

TEST_F(MoveList, IsSortedByNameAndOpensAtThePresentMove) {
    edited.charMove[15] = 220;
    Open(33, 6);
    EXPECT_EQ(game.no_options, 169);
    // The comparison begins at row 0, in front of the 169 options, so that row must sort first
    // too.
    for (int row = 1; row <= game.no_options; ++row) EXPECT_LE(GetListName(game, row - 1), GetListName(game, row));
    EXPECT_EQ(game.libAlphabet[game.foc], 220);
    // Row 8 needs no scrolling; row 12 would give (8 - 12) * 20 = -80.
    EXPECT_EQ(game.scrollY, (8 - game.foc) * 20);
}

TEST_F(MoveList, OffersBothMovesOfOneName) {
    edited.charMove[1] = 320;
    Open(32, 1);
    const int row = game.foc;
    EXPECT_EQ(GetListName(game, row), GetListName(game, row + 1));
    game.foc = row + 1;
    ApplyListSelection(game, edited);
    EXPECT_EQ(edited.charMove[1], 330);
}

TEST_F(MoveList, WritesIntoTheSlotOfItsBox) {
    const struct { int page, box; int* slot; } boxes[] = {
        {30, 1, &edited.charAttack[0]}, {30, 6, &edited.charAttack[5]}, {31, 1, &edited.charCrush[2]}, {31, 4, &edited.charCrush[5]},
        {32, 5, &edited.charMove[5]}, {33, 1, &edited.charMove[9]}, {33, 5, &edited.charMove[16]}, {33, 6, &edited.charMove[15]},
        {34, 1, &edited.charGroundMove[1][4]}, {34, 3, &edited.charGroundMove[1][2]}, {34, 4, &edited.charGroundMove[2][4]}};
    for (const auto& row : boxes) {
        Open(row.page, row.box);
        EXPECT_EQ(game.foc, 0) << "no move yet";
        game.foc = 1;
        ApplyListSelection(game, edited);
        EXPECT_EQ(*row.slot, game.libAlphabet[1]) << "page " << row.page << ", box " << row.box;
        *row.slot = 0;
    }
}
