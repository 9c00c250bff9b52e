#include "arena/lighting.h"
#include "core/game_state.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"

namespace {

int ChosenLight(const GameState& game) {
    constexpr int lightBox = 7;
    return game.screenPage == EditPage::Gimmick && game.foc == lightBox ? game.characters[0].charLight : int{Lighting::Normal};
}

/// What the overlay of the hall leaves of a colour. White light adds to it.
Colour Light(const Picture& overlay) {
    const auto left = [&](double colour) { return overlay.multiplies ? 1 - overlay.alpha * (1 - colour) : 1 + overlay.alpha / 2; };
    return {left(overlay.red), left(overlay.green), left(overlay.blue)};
}

}  // namespace

void ShowEntranceLight(GameState& game, EditorView& view) {
    const int chosen = ChosenLight(game);
    Colour light;
    if (chosen == Lighting::Normal) {
        game.gLighting = {};
    } else {
        if (!game.gLighting) LoadLighting(game);
        if (game.lightSetting != chosen) game.lightTR = game.lightTG = game.lightTB = 0;  // turns to the new colour at once
        game.lightSetting = chosen;
        ManageLighting(game);
        game.gLighting->visible = false;  // it would lie on the boxes too
        light = Light(*game.gLighting);
    }
    for (Clip* clip : {&view.stage, &game.gBGClip}) (*clip)->Tint(light);
    for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb) Shade(*game.players[1].pLimb[limb], light);
}
