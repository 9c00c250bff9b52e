/*
 * Places one of two logos, stretched to the display, and writes the version at a spot that depends
 * on which one is up.
 */
#include "shell/logo.h"

#include <cstdio>

#include "core/game_state.h"
#include "ui/texts.h"

void ShowLogo(GameState& game, Logo logo) {
    game.gLogo = Clip(game, logo == Logo::Booking ? "BookingLogo" : "GameLogo", 2);
    game.gLogo->scaleX = game.resX;
    game.gLogo->scaleY = game.resY;
    game.gLogo->MoveTo(300 * game.resX, 245 * game.resY);
}

void WriteVersion(GameState& game, int field) {
    // The choice is read back from the clip, so ShowLogo must have run before.
    const bool booking = game.gLogo->Art() == "BookingLogo";
    char version[20];
    std::snprintf(version, sizeof version, "v%g", game.gamVersion);
    DisplayText(game, field, version, (booking ? 456 : 513) * game.resX, (booking ? 234 : 258) * game.resY, {.size = 14, .colour = 0xAAAAAA});
}
