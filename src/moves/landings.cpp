/*
 * Ends a leaping strike and charges the man whose strike came to nothing. Every landing sounds,
 * bounces and, inside the ring, shakes it; only then does pSting decide whether PayForMiss and a
 * fall or stumble follow.
 */
#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "arena/smashes.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/falling.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/hits.h"
#include "moves/impacts.h"

namespace {

void Stumble(GameState& game, PlayerRecord& body) {
    if (Rnd(game, 0, 2) != 0) return;
    // Runs after PayForMiss has taken its health, and only on a draw of 0.
    body.pHP = 0;
    ChangeAnim(body, Anim::Stagger);
}

}  // namespace

void PayForMiss(GameState& game, PlayerRecord& body) {
    constexpr int pain = 100;
    PainSound(game, body, 1);
    body.pHealth -= pain;
    body.pHeat -= 50;
    body.pDT = GetDT(game, body, pain);
    ShakePlatform(game, body, 1);
    FindSmashes(game, body, 0, Landing::None);
}

void AttackFall(GameState& game, PlayerRecord& body, int touchdown) {
    constexpr int bounce = 10;
    ProduceSound(game, body, sHardFall, 0.5);
    if (InsideRing(game, body)) ShakeRing(game, 2);
    BounceUp(body, bounce);
    body.pOffsetY += 20;
    // Sting left over means the strike was not spent on anybody, so a hit ends here without cost.
    if (body.pSting <= 0) return;
    PayForMiss(game, body);
    if (touchdown == Touchdown::OnFeet) Stumble(game, body);
    if (touchdown == Touchdown::OnBack) SellBackFall(game, body);
    if (touchdown == Touchdown::OnFront) SellFrontFall(game, body);
    // The front fall may have led to another state, which is then left alone.
    if (body.pAnim != Anim::PlainFrontFall) return;
    ChangeAnim(body, Anim::FlatOnFront);
    body.pHurtTim = 4;
}
