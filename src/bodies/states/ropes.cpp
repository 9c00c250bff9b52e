/*
 * Moves a man through the ropes in ten ticks, outward or back in, at the front, the back or the
 * sides. PassRopes picks the step by pAnim, adds the sounds and ends in the stance. At front and
 * back the body is sorted just before or behind the rope, and the leg still on the other side is
 * shifted past it; at the sides he stoops through bent ropes. The platform changes at the start of
 * the way out but only at the end of the way in.
 */
#include "bodies/states/ropes.h"

#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

namespace {

// Poses of the way through the ropes
constexpr int legThrough = 39, astride = 40, legAfter = 41;

// How far a leg is put before (above 0) or behind the rope that he steps over
constexpr int pastFrontRope = 90000, pastBackRope = 15000;

void ShiftRightFoot(PlayerRecord& body, int way) { body.pLimbZ[Slot::RightFoot] = way; }
void ShiftLeftLeg(PlayerRecord& body, int way) { body.pLimbZ[Slot::LeftThigh] = body.pLimbZ[Slot::LeftFoot] = way; }

// Ticks 0 to 3 show the first pose, 4 to 6 the second and 7 to 9 the last. The way back passes the
// same poses in reverse.
void ShowSteps(PlayerRecord& body, int first, int second, int last) {
    const int tick = body.pAnimTim;
    if (tick < 10) ShowPose(body, tick <= 3 ? first : tick <= 6 ? second : last, 3);
}

// ---- Front and back: the rope's depth parts the leg that is still on the other side ----

void LeaveAtFront(const GameState& game, PlayerRecord& body) {
    body.pPlatform = Platform::FrontApron;
    if (body.pY < FrontApronY(game)) body.pY += 2;
    ShowSteps(body, legThrough, astride, legAfter);
    if (body.pAnimTim < 4) {
        body.pLimbZ[Slot::RightThigh] = body.pLimbZ[Slot::RightFoot] = pastFrontRope;
        return;
    }
    // From tick 4 the body is sorted one step before the rope, so the left leg has to be pushed
    // behind it to look as if it were still inside.
    body.pOverrideZ = game.ropes[4].ropeZ + 1;
    ShiftLeftLeg(body, -pastFrontRope);
}

void ReturnAtFront(const GameState& game, PlayerRecord& body) {
    if (body.pY > FrontRopes(game)) body.pY -= 2;
    ShowSteps(body, legAfter, astride, legThrough);
    const bool outside = body.pAnimTim < 4;
    // The side changes at tick 4: first the body is before the rope with the left leg behind, then
    // the body is behind it with the right foot still before.
    body.pOverrideZ = game.ropes[4].ropeZ + (outside ? 1 : -1);
    if (outside) ShiftLeftLeg(body, -pastFrontRope);
    else ShiftRightFoot(body, pastFrontRope);
}

void LeaveAtBack(const GameState& game, PlayerRecord& body) {
    body.pPlatform = Platform::BackApron;
    if (body.pY > BackApronY(game)) body.pY -= 2;
    ShowSteps(body, legAfter, astride, legThrough);
    if (body.pAnimTim < 4) return ShiftLeftLeg(body, -pastBackRope);
    // At the back the apron lies beyond the rope, so the signs are the reverse of the front:
    // outside is one step behind it.
    body.pOverrideZ = game.ropes[3].ropeZ - 1;
    ShiftRightFoot(body, pastBackRope);
}

void ReturnAtBack(const GameState& game, PlayerRecord& body) {
    if (body.pY < BackRopes(game)) body.pY += 2;
    ShowSteps(body, legThrough, astride, legAfter);
    const bool outside = body.pAnimTim < 4;
    body.pOverrideZ = game.ropes[3].ropeZ + (outside ? -1 : 1);
    if (outside) ShiftRightFoot(body, pastBackRope);
    else ShiftLeftLeg(body, -pastBackRope);
}

// ---- Sides: he bends the ropes apart ----

int FootingX(const GameState& game, const PlayerRecord& body) { return AwayFromRing(game, body) < 0 ? LeftFootingX(game, body.pY) : RightFootingX(game, body.pY); }
int RopeX(const GameState& game, const PlayerRecord& body) { return AwayFromRing(game, body) < 0 ? LeftRopeX(game, body.pY) : RightRopeX(game, body.pY); }

void BendRope(GameState& game, const PlayerRecord& body, int motion) {
    // The tick stays at 0 for one call only, so the rope is set swinging once and not on every
    // tick.
    if (body.pAnimTim != 0) return;
    WobbleRope(game, AwayFromRing(game, body) < 0 ? 1 : 2, motion);
}

void Stoop(PlayerRecord& body) {
    ShowSteps(body, legAfter, squats, legAfter);
    if (Range(4, 6).Has(body.pAnimTim)) body.pTransition = 4;
    if (body.pAnimTim == 10) body.pAnimFrame = upright;
}

void LeaveAtSide(GameState& game, PlayerRecord& body) {
    const int outward = AwayFromRing(game, body);
    BendRope(game, body, 1);
    body.pPlatform = outward < 0 ? Platform::LeftApron : Platform::RightApron;
    // Multiplying by outward lets one test serve both sides. With the footing at 900 and pX 888 he
    // goes to 893, 898 and 903, then stops; the last step may pass the footing by up to 4.
    if ((FootingX(game, body) - body.pX) * outward > 0) body.pX += 5 * outward;
    Stoop(body);
    if (Range(7, 9).Has(body.pAnimTim)) body.pDir = -outward;
    if (body.pAnimTim >= 4) body.pOverrideZ = SideApronZ(game, body.pY);
}

void ReturnAtSide(GameState& game, PlayerRecord& body) {
    const int outward = AwayFromRing(game, body), tick = body.pAnimTim;
    BendRope(game, body, 2);
    const int justInside = RopeX(game, body) - outward;
    // The step grows from 0 at tick 0 to the full 7 from tick 5 on, and stops once he is one unit
    // inside the rope.
    if ((body.pX - justInside) * outward > 0) body.pX -= PercentOf(7, std::min(20 * tick, 100)) * outward;
    Stoop(body);
    if (tick >= 4) body.pTransition = 4;
    if (Range(7, 9).Has(tick)) body.pDir = outward;
    // The apron's depth holds only until tick 4, the reverse of LeaveAtSide, where it begins at
    // tick 4.
    if (tick < 4) body.pOverrideZ = SideApronZ(game, body.pY);
}

}  // namespace

// Never 0: a man exactly at ringX counts as on the right, so callers can multiply by the result.
int AwayFromRing(const GameState& game, const PlayerRecord& body) { return body.pX < game.ringX ? -1 : 1; }
void PassRopes(GameState& game, PlayerRecord& body) {
    body.pExcusedWorld = body.pExcusedItems = 1;
    switch (body.pAnim) {
        case Anim::LeaveAtFront: LeaveAtFront(game, body); break;
        case Anim::ReturnAtFront: ReturnAtFront(game, body); break;
        case Anim::LeaveAtBack: LeaveAtBack(game, body); break;
        case Anim::ReturnAtBack: ReturnAtBack(game, body); break;
        case Anim::LeaveAtSide: LeaveAtSide(game, body); break;
        case Anim::ReturnAtSide: ReturnAtSide(game, body); break;
    }
    if (body.pAnimTim == 1) RopeSound(game, body, 0.1);
    if (body.pAnimTim == 3) StepSound(game, body, game.random.Real() * 0.5);
    if (body.pAnimTim < 10) return;
    const bool returns = body.pAnim == Anim::ReturnAtFront || body.pAnim == Anim::ReturnAtBack || body.pAnim == Anim::ReturnAtSide;
    // Set only now, so until the last tick of the way in he still belongs to the apron.
    if (returns) body.pPlatform = Platform::Floor;
    ChangeAnim(body, Anim::Stance);
}
