/*
 * Draws a menu page with a wall picture and one button, and opens an outside address when the wall
 * itself is pressed. SetUpAdWall builds the page and must run first, as AdWallScreen looks up the
 * wall it stored. Each way out only changes game.screen; the comparison at the end of the frame
 * does the leaving.
 */
#include "adverts/app_wall_screen.h"

#include "adverts/promotion_screen.h"
#include "core/game_state.h"
#include "ui/menus.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int settled = 20;
struct Wall : ScreenMemory { Clip wall; };

/// The game shows no page of others: what is on the wall opens in the browser.
void FollowLink(GameState& game) {
    const bool pressed = game.cClick > 0 && game.gotim > settled && game.Own<Wall>().wall->Bounds().Has(game.cMouseSX, game.cMouseSY);
    if (!pressed || game.adURL.empty() || game.adLinked > 0) return;
    game.OpenAddress(game.adURL);
    // This allows one visit for each set-up: it blocks a second opening and, later in the same
    // frame, sends the player on to the preview.
    game.adLinked = 1;
}

}  // namespace

void SetUpAdWall(GameState& game) {
    StartScreen(game);
    ShowMenuBackground(game, game.gamMasterMode);
    Clip& wall = game.Own<Wall>().wall = PlacePicture(game, "AppWall", 50, 0);
    wall->SetText("Order", "POST NO BILLS");
    wall->SetText("Reason", "We mean it. We haven't");
    wall->SetText("Excuse", "paid the last ones yet.");
    const BoxRow boxes[] = {{BoxType::Button, 300, 375, ">>> Proceed >>>"}};
    LoadMenuBoxes(game, boxes);
    LoadTextFields(game, game.menuTextCount);
    game.foc = game.oldFoc = 1;
    game.adLinked = 0;
}

void AdWallScreen(GameState& game) {
    StartMenuFrame(game);
    FollowLink(game);
    if (game.gotim > settled && PressedBox(game) == 1) LeaveAdvert(game, sProceed);
    if (game.gotim > settled && game.cExit > 0) LeaveAdvert(game, sBack);
    if (game.adLinked > 0) game.screen = Screen::Preview;
    EndMenuFrame(game);
    if (game.screen != Screen::AdWall) LeaveScreen(game);
}
