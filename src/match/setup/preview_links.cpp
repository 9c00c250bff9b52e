#include "core/game_state.h"
#include "core/sound.h"
#include "match/setup/preview_steps.h"
#include "ui/controls/controllers.h"
#include "ui/screen_flow.h"

namespace {

constexpr int theMatch = 0;  // the focus on its name
constexpr double rulesX = 55, diceX = 540, earlierX = 503, tileY = 128, size = 0.68, reach = 23;  // beyond what the arrow and the speech answer to

bool IsOffered(const GameState& game) { return IsBooking(game) && !ChoosesSpeech(game); }
bool IsOnName(const GameState& game) { return LeadsByFocus(game) && game.foc == theMatch; }

bool IsTapped(const GameState& game, double x, double y, double reachX, double reachY) {
    return game.cClick != 0 && IsTap(game) && PressBeganAt(game, x, y, reachX, reachY);
}
bool IsTileTapped(const GameState& game, double x) { return IsTapped(game, x, tileY, reach, reach); }

Clip PlaceTile(GameState& game, const char* art, double x) {
    Clip tile = PlacePicture(game, art, x, tileY);
    tile->scaleX *= size;
    tile->scaleY *= size;
    return tile;
}

/// A controller reaches both from the name of the match, and sees it there.
void ShowTile(const GameState& game, Picture& tile) {
    tile.visible = IsOffered(game);
    !LeadsByFocus(game) || IsOnName(game) ? tile.Tint(1, 1, 1) : tile.Tint(0.6, 0.6, 0.6);
}

/// Left and right bring another match: arrows on both sides of its name say so.
void ShowArrows(GameState& game, PreviewView& view) {
    constexpr double gap = 16;
    const double aside = game.textFields[game.menuTextCount + PreviewText::Name].textMessage->Width() / 2 / game.resX + gap;
    for (int side : {1, 2}) {
        Clip& arrow = view.pageArrows[side];
        arrow->visible = IsOffered(game) && IsOnName(game);
        arrow->scaleX = side == 1 ? -game.resX : game.resX;
        Follow(game, *arrow, 300 + (side == 1 ? -aside : aside), 66);
    }
}

}  // namespace

void SetUpPreviewLinks(GameState& game) {
    auto& view = game.Own<PreviewView>();
    view.rules = PlaceTile(game, "RulesIcon", rulesX);
    view.dice = PlaceTile(game, "DiceIcon", diceX);
    view.backToEarlier = PlacePicture(game, "PageArrow", earlierX, tileY);
    view.backToEarlier->scaleX = -game.resX;
    for (int side : {1, 2}) view.pageArrows[side] = PlacePicture(game, "PageArrow", 0, 0);
}

bool RollsDice(const GameState& game) { return IsOffered(game) && HasSettled(game) && IsTileTapped(game, diceX); }

bool AsksForEarlier(GameState& game) {
    const bool offered = IsOffered(game) && HasSettled(game) && !game.Own<PreviewView>().earlier.empty();
    return offered && IsTapped(game, earlierX, tileY, 14, reach);
}

/// The name of the match leads to its rules, and so does the sheet.
void RunPreviewLinks(GameState& game) {
    auto& view = game.Own<PreviewView>();
    ShowTile(game, *view.rules);
    ShowTile(game, *view.dice);
    view.backToEarlier->visible = IsOffered(game) && !view.earlier.empty();
    view.dice->Child("Dice").turn = game.camX;  // they roll as the page slides
    ShowArrows(game, view);
    if (!IsOffered(game) || !HasSettled(game)) return;
    const bool tapped = IsTapped(game, 300, 66, 150, 30) || IsTileTapped(game, rulesX);
    if (!tapped && !(IsOnName(game) && ButtonPressed(game))) return;
    ProduceSound(game, sBrowse);
    game.screen = Screen::Rules;
}
