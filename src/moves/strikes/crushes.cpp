#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "moves/moves.h"

/// Blows at a lying man are still to be learned.
void CrushAnims(GameState&, PlayerRecord& body) {
    constexpr int thinks = 5;
    if (body.pAnimTim >= thinks) ChangeAnim(body, Anim::Stance);
}
