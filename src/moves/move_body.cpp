/*
 * Wraps a player record in short words that can be chained, each writing a field or calling a
 * routine for that body. Poses, bends and depths are only noted in the record here, whereas Snap
 * and HitMat reach past the easing to put limbs in place at once. Calls take effect in the order
 * written, which matters wherever one reads what another has changed, such as the direction, the
 * pose or the offset.
 */
#include "moves/move_body.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/falling.h"
#include "bodies/figure/pose_table.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/sound.h"

namespace {

/// How far he can fall until hips, shoulders or soles are on the floor.
double RoomBelow(const GameState& game, const PlayerRecord& body) {
    constexpr double trunk = 12, shin = 44;
    // Without a place for the hips there is nothing to measure, and no room means no drop.
    if (!body.pLimb[Slot::Hips]) return 0;
    double lowest = std::max(body.pLimb[Slot::Hips]->y, body.pLimb[Slot::Head]->y) + trunk;
    // Heights grow downward, so the greatest is the lowest. An upright shin adds its full 44 below
    // the foot's joint, one turned by 60 degrees adds 22, and a level one nothing.
    for (int limb : {Slot::RightFoot, Slot::LeftFoot}) lowest = std::max(lowest, body.pLimb[limb]->y + shin * std::cos(body.pLimb[limb]->turn * std::numbers::pi / 180));
    return std::max(game.camY + body.pY - lowest, 0.0);
}

}  // namespace

MoveBody& MoveBody::Pose(int pose) { return body.pAnimFrame = pose, *this; }
MoveBody& MoveBody::Tween(int frames) { return body.pTransition = frames, *this; }
MoveBody& MoveBody::UpperPose(int pose) { return body.pUpperFrame = pose, *this; }
MoveBody& MoveBody::LowerPose(int pose) { return body.pLowerFrame = pose, *this; }

MoveBody& MoveBody::Borrow(Limbs::Set limbs, int pose) {
    Limbs::Each(limbs, [&](int limb) { body.pLimbFrame[limb] = pose; });
    return *this;
}

MoveBody& MoveBody::Snap(Limbs::Set limbs, int pose) {
    Limbs::Each(limbs, [&](int limb) { SharpTransition(game, body, limb, pose); });
    return *this;
}

MoveBody& MoveBody::Bend(Limbs::Set limbs, double degrees) {
    // Bends add up: 45 and then -25 on the same limb leave 20.
    Limbs::Each(limbs, [&](int limb) { body.pLimbOffsetA[limb] += degrees; });
    return *this;
}

MoveBody& MoveBody::Front(Limbs::Set limbs, int depth) {
    Limbs::Each(limbs, [&](int limb) { body.pLimbZ[limb] = depth; });
    return *this;
}
MoveBody& MoveBody::Back(Limbs::Set limbs, int depth) { return Front(limbs, -depth); }

// Up is negative, hence the minus.
MoveBody& MoveBody::Raise(double px) { return body.pOffsetY -= px, *this; }
MoveBody& MoveBody::Slide(double px) { return body.pX += body.pDir * px, *this; }
MoveBody& MoveBody::Nearer(double px) { return body.pY += px, *this; }
MoveBody& MoveBody::EaseTo(double x, int frames) { return body.pX = SmoothTransition(body.pX, x, frames), *this; }
MoveBody& MoveBody::TurnRound() { return body.pDir = -body.pDir, *this; }
MoveBody& MoveBody::IgnoreItems() { return body.pExcusedItems = 1, *this; }
MoveBody& MoveBody::IgnoreWorld() { return body.pExcusedWorld = 1, *this; }

/// Eased, a falling body would still hang in the air when the blow is heard. Who has not turned into the pose yet goes on falling.
MoveBody& MoveBody::HitMat() {
    constexpr double turned = 55;
    const ::Pose& pose = PoseOf(game, body.pAnimFrame);
    for (int limb : {Slot::Hips, Slot::Body})
        if (std::abs(std::remainder(pose[limb].A + body.pLimbOffsetA[limb] - body.pLimbA[limb], 360)) > turned) return *this;
    double& height = body.pLimbY[Slot::Hips];
    // He is only ever lowered, and no further than the floor: a pose 30 px below him with room for
    // 20 brings him down 20, and a pose above him moves nothing. The pose and Raise must be set
    // before this, as both are read here.
    height += std::clamp(pose[Slot::Hips].Y + body.pOffsetY - height, 0.0, RoomBelow(game, body));
    return *this;
}

MoveBody& MoveBody::Bounce(int px) { return BounceUp(body, px), *this; }
// The field holds a place in the world, not a distance, so 0 means where he is now.
MoveBody& MoveBody::Stagger(double px) { return body.pStagger = body.pX + px, *this; }

MoveBody& MoveBody::Becomes(int anim, int tick) {
    ChangeAnim(body, anim);
    // Written after the change of state, so that the tick asked for is the one that stands.
    body.pAnimTim = tick;
    return *this;
}
MoveBody& MoveBody::FallBack() { return SellBackFall(game, body), *this; }
MoveBody& MoveBody::FallFront() { return SellFrontFall(game, body), *this; }
MoveBody& MoveBody::SettleFlat(int frames) {
    body.pHurtTim = frames;
    return Stagger(0).Becomes(Anim::FlatOnBack);
}

MoveBody& MoveBody::Sound(::Sound sound, double volume) { return ProduceSound(game, body, sound, volume), *this; }
MoveBody& MoveBody::StepSound() { return StepSound(game.random.Real() / 2); }
// The leading :: reaches the free function, which the member of the same name would otherwise
// hide.
MoveBody& MoveBody::StepSound(double volume) { return ::StepSound(game, body, volume), *this; }
