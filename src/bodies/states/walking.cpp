#include "bodies/states/walking.h"

#include <cmath>

#include "arena/platforms.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/taunts_table.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/legal_men.h"

namespace {

// Poses. A cycle starts at the one named.
constexpr int plainWalk = 14, swagger = 951, weakWalk = 230, crutchWalk = 1063, runCycle = 18;
constexpr int blindArms = 236, runWithChair = 353, walkWithChair = 354;

// ---- How fast ----

struct Speed {
    double x, y;
    bool Exceeds(double limit) const { return x > limit || y > limit; }
};

/// A body slows down near its target but never creeps.
double Pace(double way) { return way > 0 ? std::clamp(way, 2.0, 10.0) : 0; }

double Effort(const GameState& game, const PlayerRecord& body) {
    const bool impaired = body.pInjured > 0 || IsDazed(body) || HoldsCrutch(game, body);
    if (impaired && !IsForcedRun(body)) return 0.5;
    return body.pRun > 0 ? 2 : 1;
}

Speed ChooseSpeed(const GameState& game, const PlayerRecord& body) {
    const double depthShare = body.pControl == Control::Buttons ? 1 : 2;
    const double agility = Whole(body.pStat[Stat::Agility]), effort = Effort(game, body);
    return {Pace(std::abs(body.pTX - body.pX) / 10) * agility / 100 * effort,
            Pace(std::abs(body.pTY - OwnTY(game, body)) / 10 * depthShare) * agility / 100 * effort};
}

// ---- How it looks ----

/// Shows the next pose of a cycle. A foot comes down at its half and at its end.
void Step(GameState& game, PlayerRecord& body, int firstPose, int poses, int ticksEach, double loudness) {
    const int tick = body.pWalkTim, cycle = poses * ticksEach;
    body.pAnimFrame = firstPose + std::clamp((tick - 1) / ticksEach, 0, poses - 1);
    if (game.optSound > 0 && (tick == cycle / 2 || tick == cycle)) StepSound(game, body, game.random.Real() * loudness);
    if (tick >= cycle) body.pWalkTim = 0;
}

void ShowRun(GameState& game, PlayerRecord& body, Speed speed) {
    body.pTransition = speed.Exceeds(13) ? 1 : speed.Exceeds(8) ? 2 : speed.Exceeds(6) ? 3 : 4;
    Step(game, body, runCycle, 6, body.pTransition, 0.5);
    if (HoldsTwoHanded(game, body)) body.pUpperFrame = runWithChair;
}

/// Only the legal man of a running match swaggers, and not while he holds a speech.
bool MaySwagger(const GameState& game, const PlayerRecord& body) {
    const bool speaks = game.matchPromo > 0 && game.promoFoc == body.id;
    return game.screen == Screen::Editor || (game.matchState > 0 && LegalMan(game, body) && !speaks);
}

int ChooseWalk(const GameState& game, const PlayerRecord& body) {
    const bool exhausted = body.pHealth < game.optHealthTim * game.optLength && body.pSpecial <= 0;
    if (HoldsCrutch(game, body)) return crutchWalk;
    if (exhausted || body.pInjured > 0) return weakWalk;
    const int walk = libWalk[game.characters[body.pChar].charWalk];
    return walk == swagger && !MaySwagger(game, body) ? plainWalk : walk;
}

int WalkEasing(const PlayerRecord& body, Speed speed) {
    int easing = speed.x >= 2 || speed.y >= 2 ? 5 : 6;
    for (double limit : {3, 5, 7, 9, 12}) easing -= speed.Exceeds(limit);
    return body.pTaunt > 0 ? std::max(easing, 2) : easing;
}

void ShowWalk(GameState& game, PlayerRecord& body, Speed speed) {
    const int walk = ChooseWalk(game, body);
    int easing = WalkEasing(body, speed);
    if (walk == weakWalk && body.pInjured == 0) easing += 1;
    Step(game, body, walk, 4, easing + 1, 0.25);
    body.pTransition = easing <= 2 ? easing + 1 : easing;
    if (HoldsTwoHanded(game, body)) body.pUpperFrame = walkWithChair;
}

// ---- Where to ----

constexpr double farAhead = 1000;

/// Referees and managers may want something else from one frame to the next. They have time, and turn back once they mean it.
bool GoesOn(PlayerRecord& body) {
    constexpr int hesitation = 7;  // frames
    const bool steers = body.pControl == Control::Computer && body.pRole != Role::Wrestler && body.pOldAnim == Anim::Walk && !IsForcedRun(body);
    const bool wantsBack = steers && (body.pTX - body.pX) * body.pDir < -1;
    if (!wantsBack || ++body.pTurnsBack >= hesitation) body.pTurnsBack = 0;
    return body.pTurnsBack > 0;
}

void GainMomentum(GameState& game, PlayerRecord& body) {
    body.pRunUp = std::max(body.pRunUp, 0);
    if (body.pRunUp < 3) body.pRunUp += 2;
    if (IsForcedRun(body)) RiskSlip(game, body);
}

/// A dazed player's body goes the other way than he points.
void MoveToward(const GameState& game, PlayerRecord& body, double targetX, Speed speed) {
    const int forward = body.pControl > 0 && IsDazed(body) && !IsForcedRun(body) ? -1 : 1;
    if (targetX < body.pX - 1) body.pDir = -forward;
    if (targetX > body.pX + 1) body.pDir = forward;
    if (std::abs(targetX - body.pX) > body.pFollowX) body.pX += speed.x * body.pDir;
    const double depth = body.pTY - OwnTY(game, body);
    if (std::abs(depth) > body.pFollowY) body.pY += speed.y / 2 * (depth < 0 ? -forward : forward);
}

bool HasArrived(const GameState& game, const PlayerRecord& body, double targetX) {
    return std::abs(targetX - body.pX) <= body.pFollowX && std::abs(body.pTY - OwnTY(game, body)) <= body.pFollowY;
}

/// A rope has thrown him: he goes on to the far side of the ring.
void CarryOn(const GameState& game, PlayerRecord& body) {
    const double ahead = body.pControl == Control::Buttons ? game.optMoveSpeed : 500;
    body.pTX = body.pRunX = body.pX + body.pDir * ahead;
}

}  // namespace

void Walk(GameState& game, PlayerRecord& body) {
    const Speed speed = ChooseSpeed(game, body);
    const double targetX = GoesOn(body) ? body.pX + farAhead * body.pDir : body.pTX;
    if (body.pOldAnim == Anim::Rebound && body.pAnimTim <= 5) CarryOn(game, body);  // this frame still steers by the old target

    if (speed.Exceeds(Whole(body.pStat[Stat::Agility]) / 10.0)) ShowRun(game, body, speed);
    else ShowWalk(game, body, speed);
    body.pWalkTim += 1;

    if (body.pRun > 0) GainMomentum(game, body);
    MoveToward(game, body, targetX, speed);
    if (HasArrived(game, body, targetX)) {
        ChangeAnim(body, Anim::Stance);
        body.pSatisfied = std::max(body.pSatisfied, 10);
    }
    if (body.pBlind > 0) body.pUpperFrame = body.pImitateZ = blindArms;
}
