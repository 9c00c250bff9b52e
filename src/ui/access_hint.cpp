#include "ui/access_hint.h"

#include "core/game_state.h"
#include "ui/screen_flow.h"

Clip PlaceAccessHint(GameState& game, double x, double y) {
    if (game.optGamepad <= 0) return {};
    Clip hint = PlacePicture(game, "AccessHint", x, y);
    hint->Scale((game.resX + game.resY) / 2);  // round on every screen
    return hint;
}
