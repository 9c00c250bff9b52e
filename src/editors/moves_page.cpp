/*
 * Runs the overview of the move groups and the pages of their slots. A press in the overview leads
 * to a group's page; a press there opens the list of moves for that box.
 */
#include "bodies/anim.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "editors/editor_pages.h"
#include "editors/page_fields.h"
#include "editors/pick_list_view.h"
#include "moves/move_names.h"
#include "ui/pick_lists.h"

namespace {

// The order must match the pages from EditPage::Attacks on, because the page is reckoned from the
// box: box 1 gives Attacks, box 3 Attacks + 2.
enum Boxes { Attacks = 1, Crushes, MainMoves, SpecialMoves, GroundMoves };

/// The box that may act in this frame, 0 for none.
int TakenBox(GameState& game) {
    const int box = PressedBox(game);
    if (box == 0 || game.keytim > 0 || !TakesPress(game, box)) return 0;
    ProduceSound(game, sBrowse);
    game.keytim = 10;
    return box;
}

// The state the figures are to show while no move is being picked: the hold from which the page's
// moves begin, or a plain stance.
int HoldBefore(int page) {
    switch (page) {
        case EditPage::MainMoves:
        case EditPage::SpecialMoves: return Anim::LockUp;
        case EditPage::GroundMoves: return Anim::HoldHead;
        default: return Anim::Stance;
    }
}

}  // namespace

void RunMovesPage(GameState& game) {
    AllowPresses(game, Attacks, Crushes, !IsLocked(game, EditLock::Attacks));
    AllowPresses(game, MainMoves, GroundMoves, !IsLocked(game, EditLock::Moves));
    const int box = TakenBox(game);
    if (box == 0) return;
    GoToPage(game, EditPage::Attacks + box - 1);
    game.gotim = 0;
}

void RunMoveSlotsPage(GameState& game) {
    game.Own<CharacterEditor>().wantedState = HoldBefore(game.screenPage);
    for (MenuBoxRecord& box : game.menuBoxes) box.menuVariable = MoveName(MoveInBox(game.characters[0], game.screenPage, box.id));
    if (const int box = TakenBox(game); box != 0) OpenPickList(game, box);
}
