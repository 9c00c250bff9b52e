/*
 * Works one frame of a wind-up on the body record. It faces the target, puts the goal in pStagger
 * and arms pSting, then sets pAnimTim to released once the shortest wait is over and the control
 * lets go. Last of all, a player's buttons may swap the blow for a bigger one.
 */
#include <algorithm>

#include "arena/prop_kinds.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/strikes/strike.h"
#include "moves/strikes/wind_up.h"

namespace {

bool BrokeOut(const PlayerRecord& body) { return body.pOldAnim == Anim::Held; }
bool StrikesBackward(const PlayerRecord& body) { return body.pAnim == Attack::RearElbow || body.pAnim == Attack::MuleKick; }

/// The computer is not quite in time, a player lets go himself.
bool LetsGo(GameState& game, const PlayerRecord& body) {
    if (body.pRunUp > 0 || game.screen == Screen::Editor) return true;
    switch (body.pControl) {
        // Rolled anew each frame after the shortest wait, so the computer holds on for a random
        // time.
        case Control::Computer: return game.random.OneIn(2);
        case Control::Touch: return game.touches[1].cTouch == 0 && game.touches[2].cTouch == 0;
        default: return body.pAttack == 0;
    }
}

bool HoldsBottle(const GameState& game, const PlayerRecord& body) {
    if (body.pHolding == 0) return false;
    const int type = game.weapons[body.pHolding].weapType;
    return type == WeaponType::WaterBottle || type == WeaponType::BeerBottle;
}

void GoOver(PlayerRecord& body, int attack) {
    if (attack > 0 && body.pAnim != attack) ChangeAnim(body, attack);
}

void WishForMore(const GameState& game, PlayerRecord& body) {
    const CharacterRecord& person = game.characters[body.pChar];
    if (body.pAttack == WantedBlow::Big) {
        // Without this test a man already spitting would be sent back to his big blow. The bottle
        // is looked at afterwards so that it wins over that blow.
        if (body.pAnim != Attack::Spit) GoOver(body, person.charAttack[WantedBlow::Big]);
        if (HoldsBottle(game, body)) GoOver(body, Attack::Spit);
    }
    if (body.pAttack == WantedBlow::Crush) GoOver(body, person.charCrush[WantedBlow::Big]);
}

}  // namespace

void CockAttack(GameState& game, PlayerRecord& body, int minTim, int travel) {
    constexpr int soonestInEditor = 3;
    const bool backward = StrikesBackward(body), aims = !BrokeOut(body) && !backward;
    if (aims) FaceTarget(body, body.pTX);
    // Cut before the run-up is added, so agility counts in full: 50 becomes 12 for a groggy man,
    // and 82 with a run-up and agility 70.
    if (body.pOldAnim == Anim::Groggy) travel /= 4;
    if (body.pRunUp > 0) travel = Whole(travel + body.pStat[Stat::Agility]);
    body.pStagger = body.pX + (backward ? -body.pDir : body.pDir) * travel;
    body.pSting = 1;
    if (game.screen == Screen::Editor) minTim = std::max(minTim, soonestInEditor);
    // Who breaks out of a hold strikes at once, whatever the shortest wait or his control.
    if (BrokeOut(body) || (body.pAnimTim > minTim && LetsGo(game, body))) body.pAnimTim = released;
    if (aims && body.pControl != Control::Computer) WishForMore(game, body);
}
