/*
 * Lets the player choose a limb by pressing on the drawn figure, and tells which limb a mouse
 * points at. Both ways share one hit test and the rule of where touching is allowed: on the pages
 * before the attacks, in the left half of the screen. A press must also have begun in that half.
 */
#include "core/game_state.h"
#include "core/options.h"
#include "core/sound.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "ui/controls/controllers.h"
#include "ui/screen_flow.h"

namespace {

// Of all limbs that cover the point, the one drawn uppermost wins; 0 means that none does.
int LimbAt(const PlayerRecord& figure, double x, double y) {
    int found = 0;
    for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb) {
        const Picture& picture = *figure.pLimb[limb];
        if (picture.Covers(x, y) && (found == 0 || picture.LiesOver(*figure.pLimb[found]))) found = limb;
    }
    return found;
}

/// What is drawn under the pointer, or close beside it: fingers are broad.
int TouchedLimb(const GameState& game) {
    // The exact point is tried first, so a limb right under the pointer beats a neighbour. Only
    // then come 6 to the left, right, up and down, and the first hit ends the search.
    constexpr double beside = 6;
    constexpr struct { double x, y; } places[] = {{0, 0}, {-beside, 0}, {beside, 0}, {0, -beside}, {0, beside}};
    int limb = 0;
    for (const auto& [x, y] : places)
        if (limb == 0) limb = LimbAt(game.players[1], game.inputQueue.PointerX() + x, game.inputQueue.PointerY() + y);
    return limb;
}

bool MayTouch(GameState& game) {
    return game.Own<CharacterEditor>().mayEdit && game.screenPage < EditPage::Attacks && game.inputQueue.PointerX() < game.screenWidth / 2.0;
}

}  // namespace

void TouchFigure(GameState& game) {
    const bool beganHere = game.cMouseSX < game.screenWidth / 2.0;  // and not on a slider
    if (game.cClick <= 0 || !TakesInput(game) || !beganHere || !MayTouch(game)) return;
    const int limb = TouchedLimb(game);
    if (limb == 0) return;
    ProduceSound(game, sProceed);
    const int settled = game.gotim;
    OpenLimb(game, limb);
    game.gotim = settled;  // the next limb need not wait for this one's page
    game.players[1].pLimbAlpha[limb] = 0.01;
    game.keytim = 5;
}

int PointedLimb(GameState& game) {
    const bool byMouse = OnDesktop(game) && !LeadsByFocus(game) && game.screenPage != EditPage::PickList;
    return byMouse && MayTouch(game) ? TouchedLimb(game) : 0;
}
