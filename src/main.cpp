#include "core/game_state.h"

int main() {
    GameState game;
    if (!game.OpenWindow()) return 1;
    Clip title(game, "MenuBG");
    game.Run([] {});
}
