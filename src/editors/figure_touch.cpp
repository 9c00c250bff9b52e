#include "core/game_state.h"
#include "core/options.h"
#include "core/sound.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"

namespace {

/// Round each limb, from its joint, in parts of his height.
struct TouchArea {
    int limb;
    double left, right, top, bottom;
};
constexpr TouchArea areas[] = {
    {Slot::Body, -0.1, 0.1, -0.4, 0}, {Slot::Head, -0.1, 0.1, -0.25, 0.05}, {Slot::RightThigh, -0.1, 0.1, 0, 0.25}, {Slot::RightFoot, -0.1, 0.1, 0, 0.4},
    {Slot::LeftThigh, 0, 0.15, 0, 0.25}, {Slot::LeftFoot, -0.1, 0.1, 0, 0.4}, {Slot::Hips, -0.15, 0.15, -0.05, 0.17}, {Slot::RightBicep, -0.1, 0.1, 0, 0.25},
    {Slot::RightForearm, -0.05, 0.1, 0, 0.25}, {Slot::RightHand, -0.1, 0.1, 0, 0.15}, {Slot::LeftBicep, -0.1, 0.1, 0, 0.25},
    {Slot::LeftForearm, 0, 0.15, 0, 0.2}, {Slot::LeftHand, 0, 0.1, 0, 0.15}};

int TouchedLimb(const GameState& game) {
    const PlayerRecord& figure = game.players[1];
    const double x = game.inputQueue.PointerX(), y = game.inputQueue.PointerY();
    int touched = 0;
    for (const TouchArea& area : areas) {
        const Picture& limb = *figure.pLimb[area.limb];
        const double across = (x - limb.x) / figure.pScale, down = (y - limb.y) / figure.pScale;
        if (across >= area.left && across <= area.right && down >= area.top && down <= area.bottom) touched = area.limb;
    }
    return touched;
}

bool MayTouch(GameState& game) {
    return game.Own<CharacterEditor>().mayEdit && game.screenPage < EditPage::Attacks && game.inputQueue.PointerX() < game.screenWidth / 2.0;
}

}  // namespace

void TouchFigure(GameState& game) {
    if (game.cClick <= 0 || game.keytim > 0 || game.gotim <= 10 || !MayTouch(game)) return;
    const int limb = TouchedLimb(game);
    if (limb == 0) return;
    ProduceSound(game, sProceed);
    OpenLimb(game, limb);
    game.players[1].pLimbAlpha[limb] = 0.01;
    game.keytim = 5;
}

int PointedLimb(GameState& game) {
    const bool byMouse = OnDesktop(game) && game.optGamepad <= 0 && game.screenPage != EditPage::PickList;
    return byMouse && MayTouch(game) ? TouchedLimb(game) : 0;
}
