#include "bodies/viability.h"

#include "bodies/anim.h"
#include "core/game_state.h"

namespace {

constexpr Range calmStates[] = {0, 4, 10, 31, 35, 41, 93, 96, {100, 101}, 140, {202, 204}, {402, 403}, 1300};
constexpr Range lying{90, 91}, calmHold{402, 403}, greeting{202, 204};

bool IsWindUp(int anim) { return anim == Anim::ReachStanding || anim == Anim::ReachLying || Anim::Strike.Has(anim); }

bool IsHeldCalmly(const GameState& game, const PlayerRecord& body) {
    if (body.pAnim != Anim::Held) return false;
    const int hold = game.players[body.pGrappler].pAnim;
    return greeting.Has(hold) || (calmHold.Has(hold) && body.pDT > game.optLieTim);
}

}  // namespace

bool GrimaceViable(const GameState& game, const PlayerRecord& body) {
    for (Range calm : calmStates)
        if (calm.Has(body.pAnim)) return false;
    if (lying.Has(body.pAnim) && body.pAnimTim > 10) return false;
    if (IsWindUp(body.pAnim) && body.pAnimTim < 100) return false;
    return !IsHeldCalmly(game, body) && body.pPinning <= 0 && body.pPinner <= 0;
}
