/*
 * Works out what a wrestler with creative control pays for his look and shows the sum as a price
 * tag, which sounds and hops when it grows. shownCost holds the last sum for that comparison.
 */
#include "arena/prop_kinds.h"
#include "characters/appearance.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "ui/formatting.h"

namespace {

/// Who chooses his own look pays for it, and for what he carries unless he advertises it.
int CostOfLook(const GameState& game) {
    const CharacterRecord& player = game.characters[game.gamChar];
    const bool pays = game.gamMode == Career::Wrestler && InCareerUnderWay(game) && player.charClause[Clause::CreativeControl] > 0;
    if (!pays) return 0;
    const int prop = player.charEditBlock == EditLock::Lighting ? 0 : game.characters[0].charProp;
    return game.gamCostumeChanges + FindCostumeChanges(game, game.editChar) + (prop > 0 ? weaponKinds[prop].weapCost : 0);
}

}  // namespace

void ShowCost(GameState& game, EditorView& view) {
    const int cost = CostOfLook(game);
    // While gotim is 1 or less a higher sum is taken over silently, so opening a page makes no
    // noise.
    if (cost > view.shownCost && game.gotim > 1) {
        ProduceSound(game, sCash, 0.5);
        view.jump = 4;
    }
    view.shownCost = cost;
    CountDown(view.jump);
    Picture& tag = *view.cash;
    tag.visible = cost > 0;
    tag.y = (374 - (view.jump > 0 ? 3 : 0)) * game.resY;
    tag.SetText("SumText", Dollars(cost));
    view.cash.ToTop();
}
