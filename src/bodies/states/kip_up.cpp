/*
 * Plays the jump as a timeline on pAnimTim: a charge up to tick 4, a kick with the feet from tick
 * 6 to 10, and at tick 12 a draw that either drops him again or lets him land. Tick 17 hands a
 * landed body to the stance.
 */
#include "bodies/states/kip_up.h"

#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/hits.h"
#include "moves/impacts.h"

namespace {

/// The foot's place in the world. A body that was never drawn has its feet on the floor.
double FootHeight(const GameState& game, const PlayerRecord& body) {
    constexpr int leftFoot = 7;
    return body.pLimb[leftFoot] ? body.pLimb[leftFoot]->y - game.camY : body.pY;
}

// The draw starts at 0 and reaches up to his agility, so 5 or less grows rarer the more agile he
// is; pSpecial above 10 rules a slip out.
bool LosesFooting(GameState& game, const PlayerRecord& body) { return Rnd(game, 0, Whole(body.pStat[Stat::Agility])) <= 5 && body.pSpecial <= 10; }

void FallAgain(GameState& game, PlayerRecord& body) {
    PainSound(game, body, 1);
    Pop(game, 0, Crowd::Mixed, 0);
    body.pHeat -= 10;
    ChangeAnim(body, Rnd(game, Anim::CollapseBack, Anim::CollapseOnHands));
    body.pDT = GetDT(game, body, 100);
    // A tenth of his health, but at least 100: 5000 gives 500, 600 gives 100.
    body.pHP = std::max(body.pHealth / 10, 100.0);
}

void LandOnFeet(GameState& game, PlayerRecord& body) {
    ProduceSound(game, body, sHardFall, 0.5);
    Pop(game, body.id, Crowd::Mixed, 1);
    game.entScore += body.pPop;
    if (InsideRing(game, body)) ShakeRing(game, 1);
}

}  // namespace

void KipUp(GameState& game, PlayerRecord& body) {
    constexpr int reach = 75, pain = 300;
    const int tick = body.pAnimTim;
    ShowPoses(body, {{0, 1019, 3}, {5, 1020, 2}, {9, 1021, 2}, {12, 1022, 2}, {15, 134, 3}});
    if (tick <= 4) body.pSting = 1;
    if (tick == 5) ProduceSound(game, body, sSwing, 0.5);
    if (tick >= 5) body.pX += body.pDir;
    // Strikes only while the pSting set up to tick 4 is still above zero.
    if (Range(6, 10).Has(tick) && body.pSting > 0) FindImpacts(game, body, 1, reach, FootHeight(game, body), pain, 0);
    if (tick == 12) {
        if (LosesFooting(game, body)) return FallAgain(game, body);
        LandOnFeet(game, body);
    }
    if (tick >= 17) ChangeAnim(body, Anim::Stance);
}
