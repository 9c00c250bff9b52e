#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/standing_moves.h"

/// 202 to 205: friends meet. So far they show their greeting only after a match; before it a nod has to do.
void StandingMove::Greet() {
    constexpr int catchesBreath = -5, greeted = 2, friendly = 3;
    const bool celebrates = Is(Anim::Celebration);
    if (celebrates) {
        Poses(g->pSell, v->pSell).Tween(3).FaceToFace().VictimOver();
        v->pY += (g->pY - v->pY) / 3;
    }
    for (PlayerRecord* body : {&*g, &*v}) {
        body->pEyes = friendly;
        body->pSpeaking = 1;
    }
    if (celebrates && Holding() && !(From(10) && Rnd(game, 0, 100) <= 2)) return;
    if (Holding()) {
        g->pAcknowledge[static_cast<std::size_t>(victim)] = v->pAcknowledge[static_cast<std::size_t>(g->id)] = greeted;
        v.Becomes(Anim::Stance, catchesBreath);
    }
    g.Becomes(Anim::Stance, catchesBreath);
    Release();
}

void StandingMove::CatchStrike() { NotYet(); }
