#include "moves/moves.h"

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"

namespace {

/// Nobody has learned a move yet: who tries one thinks better of it.
void GiveUp(PlayerRecord& body) {
    constexpr int thinks = 5;
    if (body.pAnimTim >= thinks) ChangeAnim(body, Anim::Stance);
}

}  // namespace

void StandingMoves(GameState&, PlayerRecord& body) { GiveUp(body); }
void GroundMoves(GameState&, PlayerRecord& body) { GiveUp(body); }
void AttackAnims(GameState&, PlayerRecord& body) { GiveUp(body); }
void CrushAnims(GameState&, PlayerRecord& body) { GiveUp(body); }
void FlyingAnims(GameState&, PlayerRecord& body) { GiveUp(body); }
void ExecuteMove(GameState&, PlayerRecord&, PlayerRecord&, int, int) {}
