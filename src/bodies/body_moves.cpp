#include "bodies/body_moves.h"

#include "bodies/player_record.h"
#include "core/helpers.h"

void ChangeAnim(PlayerRecord& body, int anim) {
    body.pOldAnim = body.pAnim;
    body.pAnim = anim;
    body.pAnimTim = 0;
}

void FaceTarget(PlayerRecord& body, double targetX) {
    if (targetX < body.pX) body.pDir = -1;
    if (targetX > body.pX) body.pDir = 1;
}

bool Facing(const PlayerRecord& body, double targetX) {
    const double away = Whole(targetX) - body.pX;
    return (body.pDir > 0 && away > 0) || (body.pDir < 0 && away < 0);
}
