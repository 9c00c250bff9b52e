/*
 * Moves a body between levels: up onto posts, the cage or items, through the wait up there, and
 * down to an apron or the floor. The functions share pPlatform with its coordinates pPlatformX, Y
 * and Z, which must be set before a climb or descent begins, and pGround, the height of the lower
 * end. Each tick moves the body a little and sets pOverrideZ anew. A climb ends perched on a post
 * or the cage, but in a stance, a hold or a lock-up on an item.
 */
#include "bodies/states/perches.h"

#include <cmath>
#include <string>

#include "arena/collision/collision.h"
#include "arena/items.h"
#include "arena/platforms.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "moves/impacts.h"
#include "promos/happenings.h"
#include "promos/lessons/practice.h"
#include "ui/controls/player_input.h"

namespace {

// Poses
constexpr int stride = 14, handsUp = 128, kneeUp = 129, footOnRing = 608;

// Rise and Sink divide the height by this, and ClimbUp and StepDown end at this tick, so one value
// keeps movement and ending in step.
constexpr int climbTime = 10;

// An item's platform number is Platform::Items plus its id. The comparison is strict because id 0
// stands for no item, as in ItemOnTop.
bool IsItem(int platform) { return platform > Platform::Items; }
ItemRecord& ItemUnder(GameState& game, int platform) { return game.items[platform - Platform::Items]; }

void ShowSteps(PlayerRecord& body, int first, int second, int last) {
    const int tick = body.pAnimTim;
    ShowPose(body, tick <= 3 ? first : tick <= 6 ? second : last, 3);
}

/// Ring steps, posts and tables sound like the floor.
void SoundSteps(GameState& game, const PlayerRecord& body, int lastTick) {
    const int tick = body.pAnimTim;
    // With lastTick 9 the steps sound at ticks 3, 6 and 9.
    if (tick <= 0 || tick > lastTick || tick % 3 != 0) return;
    const double loudness = game.random.Real() * 0.5;
    ProduceSound(game, body, sStep[3 + game.random.Below(2)], loudness);
}

// ---- Up ----

void KnockOthersOff(GameState& game, const PlayerRecord& climber) {
    for (PlayerRecord& other : game.players) {
        // Skips the climber himself, bodies on other platforms and those that AttackViable rules
        // out.
        if (other.id == climber.id || other.pPlatform != climber.pPlatform || AttackViable(game, other) == Reach::None) continue;
        ProduceSound(game, other, sLowImpact[3 + game.random.Below(2)], 0.5);
        Pop(game, climber.id, Crowd::Mixed, 1);
        ImpactChecks(game, climber.id, other);
        ChangeAnim(other, Anim::Stance);
        other.pHP = 0;
    }
}

void ShakeItem(GameState& game, const PlayerRecord& body, ItemRecord& item) {
    WobbleItem(item);
    ProduceSound(game, body, sItem, game.random.Real());
    ProduceSound(game, body, sThud, 0.25);
}

void Rise(PlayerRecord& body) {
    // Sideways he covers a tenth of what is left, so 100 away he moves 10, then 9. Upward, where y
    // shrinks, the step is a fixed tenth of the whole height: from ground 0 to -80 it is -8 a
    // tick, and max stops him at the platform.
    body.pX += (body.pPlatformX - body.pX) / climbTime;
    if (body.pY > body.pPlatformY) body.pY = std::max(body.pPlatformY, body.pY + (body.pPlatformY - body.pGround) / climbTime);
}

/// From outside he stays behind or before the ropes until he is above them.
double DepthOfClimb(GameState& game, const PlayerRecord& body) {
    const int platform = body.pPlatform, from = body.pOldPlatform, tick = body.pAnimTim;
    // On an item he takes its depth from tick 5, or at once if the item is itself stacked; until
    // then he keeps the depth of the ground he came from.
    if (IsItem(platform)) return tick >= 5 || ItemUnder(game, platform).iStacked > 0 ? body.pPlatformZ : body.pGround;
    if (tick >= 7 || from == Platform::FrontApron) return body.pPlatformZ;
    const bool fromSide = Platform::SideAprons.Has(from);
    if (!fromSide || !Platform::Posts.Has(platform)) return body.pGround;
    // From a side apron to a post he is drawn just inside the depth of the back rope or just short
    // of the front one until tick 7; the post's own depth would apply too early.
    const bool atBack = platform == Platform::BackRightPost || platform == Platform::BackLeftPost;
    return atBack ? game.ropes[3].ropeZ + 1 : game.ropes[4].ropeZ - 1;
}

/// The last of several counts.
int ItemOnTop(const GameState& game, int below) {
    int top = 0;
    for (const ItemRecord& item : game.items)
        if (item.iStacked == below && item.iBroken == 0) top = item.id;
    return top;
}

void StandOnItem(GameState& game, PlayerRecord& body) {
    // Being held goes before holding: a man in someone's grip stays in it, and one who grips
    // another goes on into the lock-up. Only a free man gets the stance and its pause.
    if (body.pGrappler > 0) return ChangeAnim(body, Anim::Held);
    if (body.pGrappling > 0) {
        ChangeAnim(body, Anim::LockUp);
        return Tell(game, {Event::LiftsOntoItem, body.id, body.pGrappling});
    }
    ChangeAnim(body, Anim::Stance);
    body.pAnimTim = catchesBreath;
}

void ArriveOnItem(GameState& game, PlayerRecord& body) {
    // Something unbroken stacked on this item becomes his new platform, with 2 added to its depth.
    // StandOnItem follows only when nothing lies on top.
    const int top = ItemOnTop(game, body.pPlatform - Platform::Items);
    if (top == 0) return StandOnItem(game, body);
    const ItemRecord& item = game.items[top];
    MountPlatform(game, body, Platform::Items + top, {Whole(item.iX), Whole(item.iY) - KindOf(item).iHeight, Whole(item.iZ) + 2});
    body.pGround = item.iGround;
}

/// What he pushed toward to get up here must not send him down again.
void AimAnew(GameState& game, PlayerRecord& body) {
    // Perch faces pTX and looks for dismounts from tick 3, so an old target would still count
    // there. Button players get their opponent's place, if they have one.
    if (body.pControl == Control::Buttons && body.pFoc > 0) body.pTX = game.players[body.pFoc].pX;
    if (body.pControl == Control::Computer) body.pTY = body.pY - game.optOffsetY;
    if (body.pControl != Control::Touch) return;
    TouchRecord& finger = game.touches[1];
    body.pTX = body.pX + 30 * body.pDir;
    // The stroke starts again where the finger is now, so the way it has already gone no longer
    // counts as a push.
    finger.cTouchSX = finger.cTouchX;
    finger.cTouchSY = finger.cTouchY;
}

void Arrive(GameState& game, PlayerRecord& body) {
    RiskSlip(game, body);
    if (IsItem(body.pPlatform)) ArriveOnItem(game, body);
    else ChangeAnim(body, Anim::Perched);
    AimAnew(game, body);
}

}  // namespace

void ClimbUp(GameState& game, PlayerRecord& body) {
    const int tick = body.pAnimTim;
    if (Platform::Posts.Has(body.pPlatform)) body.pExcusedWorld = 1;
    body.pExcusedItems = 1;
    ShowSteps(body, handsUp, kneeUp, onOneKnee);
    // Lifts the body by 35 at pScale 100, and by one more for each point of scale: 110 gives 45.
    if (tick <= 6) body.pLimbOffsetA[Slot::Body] = 35 + body.pScale - 100;
    if (tick == 1) ProduceSound(game, body, sSwing, 0.25);
    if (tick == 4 && Platform::Posts.Has(body.pPlatform)) KnockOthersOff(game, body);
    if (tick == 7 && IsItem(body.pPlatform)) ShakeItem(game, body, ItemUnder(game, body.pPlatform));
    SoundSteps(game, body, 9);
    // Turns only when no hold is involved, so that two men in a grip keep their facing.
    if (tick <= 1 && body.pGrappling == 0 && body.pGrappler == 0) FaceTarget(body, body.pPlatformX);
    Rise(body);
    body.pOverrideZ = DepthOfClimb(game, body);
    if (tick >= climbTime) Arrive(game, body);
}

// ---- Up there ----

namespace {

/// Who learns to fly may push on for as long as he likes: only a new push takes him down again.
bool PushesOn(const GameState& game, const PlayerRecord& body) {
    constexpr int arrives = 2;
    return game.gamTutorial == Practice::Flying && body.id == game.matchPlayer && body.pAnimTim == arrives && DirPressed(game, body);
}

}  // namespace

void Perch(GameState& game, PlayerRecord& body) {
    // A computer wrestler who climbed to attack looks at his opponent and skips the dismount
    // search, so this function does not send him down.
    const bool awaitsDive = body.pControl == Control::Computer && body.pAgenda == Agenda::Climb;
    if (Platform::PostsAndCage.Has(body.pPlatform)) body.pExcusedWorld = body.pExcusedItems = 1;
    ShowPose(body, onOneKnee, 3);
    if (body.pAnimTim == 0) Trace(game, "pX=" + std::to_string(Whole(body.pX)) + " pTX=" + std::to_string(Whole(body.pTX)));
    FaceTarget(body, awaitsDive && body.pFoc > 0 ? game.players[body.pFoc].pX : body.pTX);
    body.pOverrideZ = body.pPlatformZ;
    if (body.pAnimTim >= 3 && !awaitsDive) FindPerchDismounts(game, body);
    // Tick 2 goes back to 1, so while he keeps pushing he never gets to tick 3, where the search
    // for a way down begins.
    if (PushesOn(game, body)) body.pAnimTim -= 1;
}

// ---- Down ----

namespace {

/// Backward, as from a ladder.
void TurnBackTo(PlayerRecord& body, double x) {
    // Within 5 of the target he keeps his facing, since so short a way gives no clear side to turn
    // from.
    if (std::abs(x - body.pX) <= 5) return;
    FaceTarget(body, x);
    body.pDir = -body.pDir;
}

void Bend(PlayerRecord& body) {
    const int tick = body.pAnimTim;
    if (tick <= 6) body.pLimbOffsetA[Slot::Body] = (tick <= 3 ? 50 : 0) + body.pScale - 100;
}

void Sink(PlayerRecord& body) {
    // A fifth of the way, at least 2 and never more than what is left: 50 gives 10, 6 gives 2, 1
    // gives 1. Unlike the climb, this reaches its end without overshooting.
    const double way = body.pPlatformX - body.pX, step = std::min(std::max(std::abs(way) / 5, 2.0), std::abs(way));
    body.pX += way < 0 ? -step : step;
    if (body.pY < body.pGround) body.pY = std::min(body.pGround, body.pY + (body.pGround - body.pPlatformY) / climbTime);
}

void Land(GameState& game, PlayerRecord& body) {
    if (body.pPlatform == Platform::Floor && InsideRing(game, body)) {
        // Keeps his ground between the back and front ropes, so that stepping off a post into the
        // ring cannot leave him beyond them.
        body.pGround = std::clamp<double>(body.pGround, BackRopes(game), FrontRopes(game));
        body.pOldX = game.ringX;  // he comes from inside the ropes
    }
    body.pX = body.pPlatformX;
    body.pY = body.pOldY = body.pGround;
    ChangeAnim(body, Anim::PutDown);
    RiskSlip(game, body);
}

}  // namespace

void StepDown(GameState& game, PlayerRecord& body) {
    const int tick = body.pAnimTim;
    ShowSteps(body, kneeUp, handsUp, upright);
    Bend(body);
    if (tick == 0) TurnBackTo(body, body.pPlatformX);
    if (tick == 1) ProduceSound(game, body, sSwing, 0.25);
    if (tick == 8) ProduceSound(game, body, sThud, 0.5);
    SoundSteps(game, body, 9);
    if (tick == 9) BounceUp(body, 5);
    Sink(body);
    // For three ticks he is drawn just before the item he leaves, then at the depth of the place
    // he goes to.
    body.pOverrideZ = tick <= 3 && IsItem(body.pOldPlatform) ? ItemUnder(game, body.pOldPlatform).iGround + 1 : body.pPlatformZ;
    if (Platform::Aprons.Has(body.pPlatform) || Platform::Posts.Has(body.pOldPlatform)) body.pExcusedWorld = 1;
    body.pExcusedItems = 1;
    if (tick >= climbTime) Land(game, body);
}

void Crouch(GameState&, PlayerRecord& body) {
    constexpr int straightensUp = -3;
    ShowPose(body, squats, 3);
    if (body.pAnimTim < 2) return;
    ChangeAnim(body, Anim::Stance);
    // Starting the stance below zero gives him a few ticks to straighten up.
    body.pAnimTim = straightensUp;
}

void StepOntoApron(GameState& game, PlayerRecord& body) {
    const int tick = body.pAnimTim;
    body.pExcusedWorld = body.pExcusedItems = 1;
    body.pPlatform = Platform::FrontApron;
    ShowPose(body, tick <= 2 ? footOnRing : tick <= 5 ? stride : upright, 2);
    SoundSteps(game, body, 6);
    if (tick >= 2) {
        // Brings him in by 10 a tick only while he is beyond the ring's front corners; between
        // them his x stays as it is.
        if (body.pX < game.ringDimX[Ring::FrontLeft]) body.pX += 10;
        if (body.pX > game.ringDimX[Ring::FrontRight]) body.pX -= 10;
        body.pY += (FrontApronY(game) - body.pY) / 3;
    }
    body.pOverrideZ = game.ropes[4].ropeZ + 2;
    if (tick >= 8) ChangeAnim(body, Anim::Stance);
}
