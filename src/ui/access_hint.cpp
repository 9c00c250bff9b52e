/*
 * Puts hint pictures on a screen and keeps them in that screen's own memory, so that one call of
 * ShowAccessHints can switch them all when another device leads.
 */
#include "ui/access_hint.h"

#include <vector>

#include "core/game_state.h"
#include "ui/controls/controllers.h"
#include "ui/screen_flow.h"

namespace {

struct AccessHints : ScreenMemory { std::vector<Clip> pictures; };

}  // namespace

void PlaceAccessHint(GameState& game, double x, double y) {
    Clip& hint = game.Own<AccessHints>().pictures.emplace_back(PlacePicture(game, "AccessHint", x, y));
    hint->Scale((game.resX + game.resY) / 2);  // round on every screen
    ShowAccessHints(game);
}

void ShowAccessHints(GameState& game) {
    for (Clip& hint : game.Own<AccessHints>().pictures) {
        // The picture is chosen even while the hint stays hidden.
        hint->Show(game.optGamepad > 0 ? "AccessHint" : "AccessKey");
        hint->visible = LeadsByFocus(game);
    }
}
