#include "bodies/body_moves.h"

#include "core/game_state.h"
#include "core/helpers.h"

void ChangeAnim(PlayerRecord& body, int anim) {
    body.pOldAnim = body.pAnim;
    body.pAnim = anim;
    body.pAnimTim = 0;
}

void ShowPose(PlayerRecord& body, int pose, int easing) {
    body.pAnimFrame = pose;
    body.pTransition = easing;
}

void FaceTarget(PlayerRecord& body, double targetX) {
    const int target = Whole(targetX);
    if (target < body.pX - 1) body.pDir = -1;
    if (target > body.pX + 1) body.pDir = 1;
}

bool Facing(const PlayerRecord& body, double targetX) {
    const int target = Whole(targetX);
    return body.pDir > 0 ? target > body.pX : target < body.pX;
}
