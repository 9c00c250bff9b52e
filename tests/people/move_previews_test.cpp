/*
 * Drives the editor by ticks and pointer input and checks what its picture shows, how a pick list
 * answers a tap and what ends up in the person. The fixture first opens the editor for the hero,
 * then a page and the list of one of its boxes. While the editor is open the tests find the edited
 * values in characters[0]; only the last test follows them back to the hero's own record.
 */
#include <gtest/gtest.h>

#include <cmath>
#include <utility>

#include "editors/editor_pages.h"
#include "editors/pick_list_view.h"
#include "program.h"
#include "ui/pick_lists.h"

namespace {

constexpr int hero = 12;

struct MovePreviews : Program {
    GameState& Open() {
        GameState& game = StartAtTitle();
        // The person and the request are set before LeaveScreen, so that they are in place when
        // the following ticks bring up the editor.
        game.editChar = hero;
        game.screenAgenda = Request::EditRoster;
        game.screen = Screen::Editor;
        LeaveScreen(game);
        Run(12);
        return game;
    }
    void Open(int page, int box) {
        GoToPage(*running, page, box);
        Run(2);
        OpenPickList(*running, box);
    }
    void TapRow(double row) {
        const GameState& game = *running;
        // The place is worked out in the units of the layout and then scaled to those of the
        // pointer. A whole row number hits the middle of a row, and half a row further down the
        // next one begins.
        const double x = PickRows::middle * game.resX, y = (PickRows::first + game.scrollY + row * RowsOfList(game).height) * game.resY;
        running->inputQueue.Push({.kind = InputKind::PointerDown, .x = x, .y = y});
        // The press gets a tick of its own, so press and release do not arrive together.
        Run(1);
        running->inputQueue.Push({.kind = InputKind::PointerUp, .x = x, .y = y});
        Run(6);
    }
    /// Of everybody who is there, heads and trunks.
    bool SeesEverybody() const {
        const GameState& game = *running;
        for (const PlayerRecord& body : game.players)
            for (int limb : {Slot::Body, Slot::Head}) {
                const Picture& picture = *body.pLimb[limb];
                // A body with a negative pY counts as away and is not judged. The others must keep
                // to the left part of the screen: at a width of 1000, x has to lie between 0 and
                // 530.
                const bool away = body.pY < 0, inside = picture.x > 0 && picture.x < game.screenWidth * 0.53 && picture.y > 0 && picture.y < game.screenHeight;
                if (!away && !inside) return false;
            }
        return true;
    }
};

}  // namespace

TEST_F(MovePreviews, PlayEachMoveOverAndOverInThePicture) {
    constexpr int holds = 100;  // from this tick on a hold goes round
    const struct { int page, box; } lists[] = {{30, 1}, {30, 2}, {30, 3}, {30, 4}, {30, 5}, {30, 6}, {31, 1}, {31, 2}, {31, 3}, {31, 4}, {32, 1}, {32, 5}, {34, 1}, {34, 4}};
    GameState& game = Open();
    for (const auto& [page, box] : lists) {
        Open(page, box);
        for (int row = 0; row <= game.no_options; ++row) {
            game.foc = row;
            const int move = game.libAlphabet[row];
            int begins = 0, unseen = 0, tick = holds;
            for (int frame = 0; frame < 250; ++frame) {
                Run(1);
                // before takes the last timer and tick the new one, or holds while another move
                // plays. A start is a timer that fell and is below 100: from 60 to 0 counts, from
                // 60 to 61 does not, and neither does a hold that goes back from 130 to 110.
                const int before = std::exchange(tick, game.players[1].pAnim == move ? game.players[1].pAnimTim : holds);
                begins += tick < holds && tick < before;
                unseen += !SeesEverybody();
            }
            EXPECT_GE(begins, 2) << GetListName(game, row) << " " << move;
            EXPECT_EQ(unseen, 0) << GetListName(game, row) << " " << move;
            EXPECT_LT(std::abs(game.players[1].pSeenX - game.players[1].pX), 25) << "not a step further away each time, " << move;
        }
    }
}

TEST_F(MovePreviews, ShowEachTauntAndWalkInThePicture) {
    GameState& game = Open();
    CharacterRecord& person = game.characters[0];
    GoToPage(game, EditPage::Gimmick);
    // Each value is a reference into the edited person, so counting it up changes the stance, walk
    // or taunt that is played.
    const struct { int box, last; int& value; } rows[] = {{1, 6, person.charStance}, {2, 3, person.charWalk}, {3, 86, person.charTaunt[1]}};
    for (const auto& row : rows)
        for (row.value = 1; row.value <= row.last; ++row.value) {
            game.foc = row.box;
            int unseen = 0;
            for (int frame = 0; frame < 60; ++frame) Run(1), unseen += !SeesEverybody();
            EXPECT_EQ(unseen, 0) << row.box << " " << row.value;
        }
}

TEST_F(MovePreviews, LeaveNoGapBetweenTheRowsOfTheList) {
    GameState& game = Open();
    Open(EditPage::Attacks, 1);
    Run(6);
    // Scans from the middle of row 3 almost to that of row 4. The focus is put to 0 before each
    // tap, so a tap that falls between the rows would leave it there.
    for (double place = 3; place < 4; place += 1 / 24.0) {
        game.foc = 0;
        TapRow(place);
        EXPECT_EQ(game.foc, place < 3.5 ? 3 : 4) << place;
    }
}

TEST_F(MovePreviews, KeepTheListOfAPhoneInOrderWhenAControllerComesAndGoes) {
    constexpr double stripeHeight = 20;  // as it is drawn
    // Set before Open, so the program already starts as a phone.
    build.device = Device::IOS;
    GameState& game = Open();
    Open(EditPage::Attacks, 1);
    game.foc = 12;
    const int pad = game.inputQueue.PlugPad("Some Pad");
    for (bool plugged : {true, false}) {
        if (!plugged) game.inputQueue.UnplugPad(pad);
        Run(6);
        const auto& view = game.Own<PickListView>();
        // Neighbouring stripes lie two rows apart, 40 at a scale of 1. The scale is read from the
        // stripe itself, so the check holds for whatever row height the list has with or without
        // the pad.
        EXPECT_NEAR(view.gStripes[1]->y - view.gStripes[0]->y, 2 * stripeHeight * view.gStripes[0]->scaleY, 0.01) << plugged;
        EXPECT_TRUE(view.gRow->y > 0 && view.gRow->y < game.screenHeight) << plugged << ": the row in focus is at " << view.gRow->y;
    }
}

TEST_F(MovePreviews, ASecondPressTakesTheMoveAndARestartKeepsIt) {
    const struct { int page, boxes; } pages[] = {{30, 6}, {31, 4}, {32, 8}, {33, 6}, {34, 6}};
    GameState& game = Open();
    std::vector<int> taken;
    for (const auto& [page, boxes] : pages)
        for (int box = 1; box <= boxes; ++box) {
            Open(page, box);
            Run(6);
            // A row other than the focused one is needed, as the first tap is to move the focus
            // and only the second to take the move. Focus 12 gives row 11, focus 0 gives row 1.
            const int row = game.foc > 0 ? game.foc - 1 : 1;
            taken.push_back(game.libAlphabet[row]);
            TapRow(row);
            ASSERT_EQ(game.screenPage, EditPage::PickList) << page << " " << box;
            TapRow(row);
            ASSERT_EQ(game.screenPage, page) << box;
            EXPECT_EQ(MoveInBox(game.characters[0], page, box), taken.back()) << page << " " << box;
        }
    ASSERT_EQ(taken.size(), 30u);
    GoToPage(game, EditPage::Main);
    // Box 7 of the main page is pressed before the restart; after it the moves are looked up in
    // the hero, in the order in which they were taken.
    Press(7);
    Run(2);
    const GameState& again = StartAtTitle();
    auto next = taken.begin();
    for (const auto& [page, boxes] : pages)
        for (int box = 1; box <= boxes; ++box) EXPECT_EQ(MoveInBox(again.characters[hero], page, box), *next++) << page << " " << box;
}
