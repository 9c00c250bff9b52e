/*
 * Plays a runner's bounce off a side rope, one step for each tick of pAnimTim. Tick 0 turns him
 * and sets his new goal, tick 1 strikes men on the apron nearby, tick 3 risks a slip and tick 4
 * sends him back to walking. Ropes with arenaRopes below 0 and a cage hurt him too, but only if
 * his run was forced.
 */
#include "bodies/states/rebound.h"

#include <cmath>

#include "arena/platforms.h"
#include "arena/ring_shake.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/impacts.h"

namespace {

constexpr int leanIntoRope = 38;  // pose
constexpr double acrossTheRing = 500;

/// Barbs and steel hurt whoever is thrown into them.
void HurtHim(GameState& game, PlayerRecord& body) {
    if (!IsForcedRun(body)) return;
    Pop(game, 0, Crowd::Loud, 0);
    game.entScore += body.pPop;
    PainSound(game, body, 0.5);
    body.pHealth -= 100;
    // The 100 health are gone either way; this draw decides whether he also loses his footing,
    // with a stagger goal within 50 of where he stands.
    if (!game.random.OneIn(2)) return;
    body.pHP = 0;
    body.pStagger = body.pX + Rnd(game, -50, 50);
}

void ShakeCageWall(GameState& game, PlayerRecord& body, int side) {
    ProduceSound(game, body, sCageSmash, 0.5 + game.random.Real() * 0.5);
    ShakeCage(game, side, 5, 5, 1);
    game.cages[side].cageShakeTX = side == 1 ? -5 : 5;
}

void MeetRope(GameState& game, PlayerRecord& body) {
    const int side = body.pX < game.ringX ? 1 : 2;
    const bool turnsEarly = body.pControl == Control::Computer && !IsForcedRun(body) && game.random.OneIn(4);
    body.pDir = side == 1 ? 1 : -1;
    // Uses the pDir set just above: from the left rope at pX 100 the goal is 600, or 350 for a
    // computer man who turns early.
    body.pTX = body.pRunX = body.pX + body.pDir * (turnsEarly ? acrossTheRing / 2 : acrossTheRing);

    WobbleRope(game, side, 1);
    RopeSound(game, body, 0.3 + game.random.Real() * 0.25);
    if (game.arenaRopes < 0) HurtHim(game, body);
    if (game.arenaCage > 0) {
        ShakeCageWall(game, body, side);
        HurtHim(game, body);
    }
}

bool StandsInTheWay(const GameState& game, const PlayerRecord& runner, const PlayerRecord& other) {
    const bool onSideApron = Platform::SideAprons.Has(other.pPlatform);
    // The reach is 50 along the rope but only 15 in depth, and a man whose pHP is already 0 is
    // passed over.
    return other.id != runner.id && onSideApron && std::abs(other.pX - runner.pX) < 50 && std::abs(other.pY - runner.pY) < 15 &&
           AttackViable(game, other) == Reach::Standing && other.pHP > 0;
}

/// The rope throws whoever holds on to it from outside.
void KnockOffApron(GameState& game, PlayerRecord& runner) {
    // The loop does not stop at the first hit, so one rebound can clear several men.
    for (PlayerRecord& other : game.players) {
        if (!StandsInTheWay(game, runner, other)) continue;
        ProduceSound(game, other, sLowImpact[3 + game.random.Below(2)], 0.5);
        PainSound(game, other, 0.5);
        Pop(game, runner.id, Crowd::Mixed, 0.25);
        game.entScore += runner.pPop;
        other.pHealth -= runner.pStat[Stat::Strength];
        other.pHP = 0;
        other.pHeat -= 50;
        runner.pHeat += 50;
        ImpactChecks(game, runner.id, other);
        ChangeAnim(other, Anim::Stagger);
    }
}

}  // namespace

void ReboundOffRope(GameState& game, PlayerRecord& body) {
    ShowPose(body, leanIntoRope, 3);
    switch (body.pAnimTim) {
        case 0: MeetRope(game, body); break;
        case 1: KnockOffApron(game, body); break;
        case 3: RiskSlip(game, body); break;
        case 4: ChangeAnim(body, Anim::Walk); break;
    }
    if (body.pControl == Control::Buttons) body.pRun = std::max(body.pRun, 5);
    body.pRunUp = 3;
}
