/*
 * Moves a body between the floor and the front or side aprons, one tick per call. ClimbApron picks
 * the step by pAnim, and pAnimTim then decides pose, sound, movement and depth. The side climbs
 * keep their target height in pPlatformY between ticks, so their first ticks must run before the
 * later ones. Each climb ends by changing the state itself.
 */
#include "bodies/states/aprons.h"

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/figure/rendering.h"
#include "bodies/states/ropes.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

namespace {

// Poses
constexpr int hopDown = 8;
constexpr int handsOnFrontApron = 42, pullUp = 43, kneeOnApron = 44;  // at the front he is seen from behind
constexpr int handsOnSideApron = 128, kneeOnSideApron = 129;

bool IsOneOf(int tick, std::initializer_list<int> ticks) { return std::find(ticks.begin(), ticks.end(), tick) != ticks.end(); }
void StepOnFloor(GameState& game, const PlayerRecord& body, double loudest) {
    const double loudness = game.random.Real() * loudest;
    ProduceSound(game, body, sStep[3 + game.random.Below(2)], loudness);
}

void Land(PlayerRecord& body) { BounceUp(body, 5); }

/// He gathers speed in the first ten frames.
double FrontPace(int tick) { return PercentOf(15, std::min(10 * tick, 100)); }

// ---- Front ----

void MountFrontApron(GameState& game, PlayerRecord& body) {
    const int tick = body.pAnimTim;
    body.pPlatform = Platform::FrontApron;
    // Just in front of the front ropes, so that he is drawn before them while he climbs.
    body.pOverrideZ = game.ropes[4].ropeZ + 3;
    if (tick < 16) ShowPose(body, tick <= 4 ? handsOnFrontApron : tick <= 8 ? pullUp : tick <= 12 ? kneeOnApron : upright, 3);
    // Up is a smaller y. He moves 3 px at tick 2 and 15 px from tick 10 on, and stops once he has
    // reached or passed the apron line.
    if (tick >= 2 && body.pY > FrontApronY(game)) body.pY -= FrontPace(tick);
    if (IsOneOf(tick, {4, 8, 12})) StepOnFloor(game, body, 0.5);
    if (tick >= 16) ChangeAnim(body, Anim::Stance);
}

void DismountFrontApron(GameState& game, PlayerRecord& body) {
    const int tick = body.pAnimTim, floorY = FrontEdge(game);
    body.pPlatform = Platform::Floor;
    body.pOverrideZ = floorY;
    // The poses of the way up in reverse order, four ticks each.
    ShowPose(body, tick <= 4 ? kneeOnApron : tick <= 8 ? pullUp : tick <= 12 ? handsOnFrontApron : upright, 3);
    if (tick >= 2 && body.pY < floorY) body.pY += FrontPace(tick);
    if (IsOneOf(tick, {4, 8, 12})) StepOnFloor(game, body, 0.25);
    if (tick == 8) ProduceSound(game, body, sThud, 0.25);
    // The bounce starts once, a tick before the state changes.
    if (tick == 12) Land(body);
    if (tick < 13) return;
    for (int limb : {Slot::RightBicep, Slot::RightForearm, Slot::LeftBicep, Slot::LeftForearm}) SharpTransition(game, body, limb, upright);  // the arms would swing through the body
    ChangeAnim(body, Anim::Stance);
}

// ---- Sides ----

void MountSideApron(GameState& game, PlayerRecord& body) {
    const int tick = body.pAnimTim, outward = AwayFromRing(game, body);
    // Fixed in the first ticks only. Taken anew from pY later, the target would keep moving up
    // ahead of him.
    if (tick <= 1) body.pPlatformY = std::clamp<double>(body.pY - 80, BackRopes(game), FrontRopes(game) - 20);
    body.pPlatform = outward < 0 ? Platform::LeftApron : Platform::RightApron;
    // Asked again each tick, because the footing depends on his height as he climbs.
    const int footing = outward < 0 ? LeftFootingX(game, body.pY) : RightFootingX(game, body.pY);
    // Positive only while he is still outside the footing. On the left, at 200 with the footing at
    // 210, he goes to 204, 208 and 212, then stops.
    if ((body.pX - footing) * outward > 0) body.pX -= 4 * outward;
    // An eighth of what is left: of 80 px he climbs 10 first, then 8.75.
    body.pY += (body.pPlatformY - body.pY) / 8;
    if (tick < 13) ShowPose(body, tick <= 3 ? handsOnSideApron : tick <= 6 ? kneeOnSideApron : tick <= 9 ? onOneKnee : upright, 3);
    if (tick <= 3) body.pLimbOffsetA[Slot::Body] = 40;
    // Before tick 2 he keeps the depth of the floor and is drawn as behind the ring.
    if (tick >= 2) body.pOverrideZ = SideApronZ(game, body.pPlatformY);
    if (IsOneOf(tick, {3, 6, 9})) StepOnFloor(game, body, 0.5);
    if (tick >= 13) ChangeAnim(body, Anim::Stance);
}

void DismountSideApron(GameState& game, PlayerRecord& body) {
    // The tick is written back as at least 1, so a start at 0 counts as the first tick.
    const int tick = body.pAnimTim = std::max(body.pAnimTim, 1), outward = AwayFromRing(game, body);
    // Tick 3 still sees the old pY, as he moves only further down. Fixing the target any later
    // would push it away from him.
    if (tick <= 3) body.pPlatformY = body.pY + 80;  // the floor in front of the apron
    const int edge = outward < 0 ? LeftEdgeX(game, body.pPlatformY) : RightEdgeX(game, body.pPlatformY);
    if ((edge - body.pX) * outward > 0) body.pX += 5 * outward;
    if (tick >= 3) body.pY += (body.pPlatformY - body.pY) / 8;
    ShowPose(body, tick <= 3 ? hopDown : tick <= 6 ? kneeOnSideApron : tick <= 9 ? handsOnSideApron : upright, 3);
    // He keeps the apron's depth through tick 7, then takes that of the floor he is heading for.
    body.pOverrideZ = tick < 8 ? SideApronZ(game, body.pY) : body.pPlatformY;
    if (IsOneOf(tick, {3, 6, 9})) StepOnFloor(game, body, 0.5);
    if (tick == 9) ProduceSound(game, body, sThud, 0.25);
    if (tick < 12) return;
    Land(body);
    // Unlike at the front, he counts as on the apron until he has landed.
    body.pPlatform = Platform::Floor;
    ChangeAnim(body, Anim::PutDown);
}

}  // namespace

void ClimbApron(GameState& game, PlayerRecord& body) {
    body.pExcusedWorld = body.pExcusedItems = 1;
    switch (body.pAnim) {
        case Anim::MountFrontApron: MountFrontApron(game, body); break;
        case Anim::DismountFrontApron: DismountFrontApron(game, body); break;
        case Anim::MountSideApron: MountSideApron(game, body); break;
        case Anim::DismountSideApron: DismountSideApron(game, body); break;
    }
}
