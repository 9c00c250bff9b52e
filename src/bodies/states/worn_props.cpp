/*
 * Plays the short moves that put a prop on or take it off: weapWear is already set when PutOnProp
 * starts and selects its pose, while TakeOffProp clears it on the way.
 */
#include "bodies/states/worn_props.h"

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "core/game_state.h"

namespace {
constexpr int beltAtWaist = 360, beltOnShoulder = 362;  // poses; in the next one his hands are on it
}

void PutOnProp(GameState& game, PlayerRecord& body) {
    const int tick = body.pAnimTim, worn = game.weapons[body.pHolding].weapWear == 1 ? beltAtWaist : beltOnShoulder;
    // Hands are on the prop before tick 5 and after tick 10.
    ShowPose(body, tick >= 5 && tick <= 10 ? worn : worn + 1, tick <= 4 ? 3 : 5);
    if (tick >= 16) ChangeAnim(body, Anim::Stance);
}

void TakeOffProp(GameState& game, PlayerRecord& body) {
    ShowPose(body, body.pAnimTim <= 3 ? beltAtWaist : upright, 3);
    // He may hold nothing by now, so the index is checked first.
    if (body.pAnimTim >= 4 && body.pHolding > 0) game.weapons[body.pHolding].weapWear = 0;
    if (body.pAnimTim >= 6) ChangeAnim(body, Anim::Stance);
}
