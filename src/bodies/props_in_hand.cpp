#include "bodies/props_in_hand.h"

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"

/// There is nothing to hold yet: he reaches into the air and stands again.
void HandleProps(GameState&, PlayerRecord& body) {
    constexpr int reaches = 5;
    if (body.pAnimTim >= reaches) ChangeAnim(body, Anim::Stance);
}
