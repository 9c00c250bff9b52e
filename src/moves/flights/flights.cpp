#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "moves/moves.h"

/// Dives are still to be learned.
void FlyingAnims(GameState&, PlayerRecord& body) {
    constexpr int thinks = 5;
    if (body.pAnimTim >= thinks) ChangeAnim(body, Anim::Stance);
}
