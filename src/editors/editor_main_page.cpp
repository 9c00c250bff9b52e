/*
 * Runs the editor's first page: a press on a box opens a page, leaves for training or finishes.
 * RunMainPage sets which boxes are open before it reads the press, so a closed one is refused in
 * the same frame.
 */
#include "core/game_state.h"
#include "core/sound.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "editors/page_fields.h"
#include "ui/menus.h"

namespace {

enum Boxes { ProfileOf = 1, AttributesOf, GimmickOf, CostumesOf, MovesOf, Ties, Done };

bool HasControl(const GameState& game, int character) { return game.characters[character].charClause[Clause::CreativeControl] > 0; }

void OpenPage(GameState& game, int box) {
    if (box == AttributesOf && InCareerUnderWay(game)) {  // there they are earned in the gym
        game.go = 1;
        game.screen = Screen::Training;
        return;
    }
    ProduceSound(game, sBrowse);
    game.keytim = 10;
    game.gotim = 0;
    // Boxes and pages run in the same order, so box 4 gives 21 + 4 - 1 = 24, the costumes; both
    // enums must change together.
    GoToPage(game, EditPage::Profile + box - 1);
}

void Finish(GameState& game) {
    ProduceSound(game, sProceed);
    game.go = 1;
    const bool toCalendar = game.gamMode == Career::Wrestler || game.screenAgenda == Request::NewCareer;
    game.screen = toCalendar ? Screen::Calendar : Screen::CharacterSelect;
}

}  // namespace

/// A career asks who has the say about somebody's look.
bool MayEdit(const GameState& game) {
    if (!InCareerUnderWay(game)) return true;
    if (game.gamMode == Career::Wrestler) return HasControl(game, game.editChar);
    // A booker may edit whoever lacks creative control, and his own character in either case.
    return !HasControl(game, game.editChar) || game.editChar == game.gamChar;
}

void RunMainPage(GameState& game) {
    const bool mayEdit = game.Own<CharacterEditor>().mayEdit;
    // Done lies outside this range, so a missing permission does not close the way out. Single
    // boxes are then set one by one.
    AllowPresses(game, ProfileOf, Ties, mayEdit);
    if (mayEdit) {
        AllowPresses(game, ProfileOf, ProfileOf, !IsLocked(game, EditLock::Profile));
        AllowPresses(game, CostumesOf, CostumesOf, !IsLocked(game, EditLock::Costumes));
        AllowPresses(game, Ties, Ties, !IsLocked(game, EditLock::Relationships) && game.screenAgenda != Request::NewCareer);
    }
    const int box = game.keytim <= 0 ? PressedBox(game) : 0;
    if (box == 0) return;
    if (game.menuBoxes[box].menuActive <= 0) return RefuseInput(game);
    if (box == Done) Finish(game);
    else OpenPage(game, box);
}
