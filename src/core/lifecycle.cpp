#include "core/lifecycle.h"

#include "core/game_state.h"
#include "core/sound.h"

namespace {

/// The system of these devices takes care of the sounds itself.
bool SystemMutes(const GameState& game) { return game.optDevice == Device::IOS; }

}  // namespace

void DeactivateDevice(GameState& game) {
    if (game.screenPaused > 0) return;
    if (!SystemMutes(game)) StopSounds(game);
    game.screenPaused = 1;
}

void ReactivateDevice(GameState& game) {
    if (game.screenPaused == 0) return;
    if (!SystemMutes(game)) RestoreSounds(game);
    game.screenPaused = 0;
}

void QuitGame(GameState& game) {
    game.quitting = 1;
    game.LeaveLoop();
}
