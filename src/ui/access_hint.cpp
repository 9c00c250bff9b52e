#include "ui/access_hint.h"

#include <vector>

#include "core/game_state.h"
#include "core/options.h"
#include "ui/controls/controllers.h"
#include "ui/screen_flow.h"

namespace {

struct AccessHints : ScreenMemory { std::vector<Clip> pictures; };

}  // namespace

void PlaceAccessHint(GameState& game, double x, double y) {
    if (game.optGamepad <= 0 && !OnDesktop(game)) return;
    Clip& hint = game.Own<AccessHints>().pictures.emplace_back(PlacePicture(game, game.optGamepad > 0 ? "AccessHint" : "AccessKey", x, y));
    hint->Scale((game.resX + game.resY) / 2);  // round on every screen
    hint->visible = LeadsByFocus(game);
}

void ShowAccessHints(GameState& game) {
    for (Clip& hint : game.Own<AccessHints>().pictures) hint->visible = LeadsByFocus(game);
}
