#include "shell/unbuilt_screen.h"

#include "core/game_state.h"
#include "core/sound.h"
#include "ui/menus.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

void SetUpUnbuilt(GameState& game) {
    StartScreen(game);
    ShowMenuBackground(game, game.gamMode);
    ShowBackArrow(game);
    game.foc = game.oldFoc = 1;
    constexpr BoxRow back[] = {{BoxType::Button, 300, 300, "Back"}};
    LoadMenuBoxes(game, back);
    LoadTextFields(game, game.menuTextCount + 10);
}

void UnbuiltScreen(GameState& game) {
    // Taken before any input is read, since a press changes game.screen and the end of the frame
    // compares the two.
    const int ownScreen = game.screen;
    StartMenuFrame(game);
    if (GoesBack(game)) {
        game.screen = Screen::Title;
    } else if (PressedBox(game) == 1) {
        ProduceSound(game, sBack);
        game.screen = Screen::Title;
    }
    const auto write = [&](int field, std::string_view text, double y, int size) {
        DisplayText(game, game.menuTextCount + field, text, 300 * game.resX, y * game.resY, {.size = size, .centred = true});
    };
    write(1, game.scene->name, 150, 45);
    write(2, "This part of the game is still being built.", 200, 20);
    EndMenuFrame(game);
    if (game.screen == ownScreen) return;
    // A request meant for this screen must not go along to the next one.
    game.screenAgenda = Request::None;
    LeaveScreen(game);
}
