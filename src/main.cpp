/*
 * Seeds the random numbers from the clock, opens window and sound, starts the game and plays its
 * frames; without a window it ends at once with 1.
 */
#include <chrono>

#include "core/game_state.h"
#include "shell/start_up.h"
#include "stage/entry.h"
#include "ui/screen_flow.h"

int main(int, char**) {
    GameState game;
    game.random = Random(static_cast<std::uint64_t>(std::chrono::system_clock::now().time_since_epoch().count()));
    if (!game.OpenWindow({.fullScreen = RINGCRAFT_DEVICE == Device::Television})) return 1;
    game.soundPlayer.Open();
    StartUp(game, {.restore = RINGCRAFT_AUTHORING ? 0 : 1});
    game.Run([&] { PlayFrame(game); });
    return 0;  // on phones this is no main
}
