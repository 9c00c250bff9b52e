#include "arena/platforms.h"

#include "bodies/anim.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

void RiskSlip(GameState& game, PlayerRecord& body) {
    const bool walks = body.pAnim == Anim::Walk;
    const int roll = game.random.Below(Whole(body.pStat[Stat::Skill] * 2) * (walks ? 5 : 1));
    if (roll > 1 || body.pSpecial > 0) return;
    PainSound(game, body, 0.5);
    body.pHP = 0;
    body.pHeat -= 25;
    body.pStagger = walks ? body.pX + body.pDir * 50 : body.pX + Rnd(game, -50, 50);
    if (!walks && roll == 0) body.pDir = -body.pDir;
}
