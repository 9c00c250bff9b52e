#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "moves/moves.h"

/// Strikes are still to be learned: who tries one thinks better of it.
void AttackAnims(GameState&, PlayerRecord& body) {
    constexpr int thinks = 5;
    if (body.pAnimTim >= thinks) ChangeAnim(body, Anim::Stance);
}
