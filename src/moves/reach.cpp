#include "moves/reach.h"

#include <cmath>
#include <string>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "moves/hits.h"
#include "moves/impacts.h"
#include "moves/limbs.h"

namespace {

constexpr int lunge = 100, catches = 101, closes = 105, misses = 110;  // ticks
constexpr int closing = 33, closingAtRun = 1275, caught = 29;  // poses

bool CameRunning(const PlayerRecord& body) { return body.pRunUp > 0; }

// ---- Whom he catches ----

bool IsEnemy(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    return other.pTeam != body.pTeam || body.pFoc == other.id || body.pAnger > 0 || other.id > game.no_wrestlers;
}

bool IsBefore(const PlayerRecord& body, const PlayerRecord& other, double reach) {
    constexpr double touching = 5;
    const double ahead = (other.pX - body.pX) * body.pDir;
    return std::abs(ahead) < reach && (ahead > 0 || ahead >= -touching);
}

/// Between a side of the ring and its front or back nobody is reached, nor through a cage.
bool ArePartedForGrab(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    constexpr Range sides{Platform::LeftApron, Platform::RightApron}, fronts{Platform::BackApron, Platform::FrontApron};
    constexpr Range inner{Platform::CageLeftInside, Platform::CageFrontInside}, outer{Platform::CageLeftOutside, Platform::CageFrontOutside};
    const int from = body.pPlatform, to = other.pPlatform;
    if ((sides.Has(from) && fronts.Has(to)) || (fronts.Has(from) && sides.Has(to))) return true;
    if (game.arenaCage == 0) return false;
    return (sides.Has(from) && from != to) || (InsideRing(game, body) ? outer : inner).Has(to);
}

/// A fist that is already on its way mostly keeps him off.
bool StrikesFirst(GameState& game, const PlayerRecord& other) {
    return Anim::Strike.Has(other.pAnim) && other.pAnimTim > lunge && !CameRunning(other) && Rnd(game, 0, 2) <= 1;
}

bool IsHighEnough(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    constexpr double guaranteed = 100, aboveHead = 20, aboveFeet = 10, belowForearm = 20;
    const double hand = body.pLimb[Slot::RightForearm]->y - game.camY + belowForearm, head = other.pLimb[Slot::Head]->y - game.camY;
    return hand < other.pY - aboveFeet && (hand > head - aboveHead || hand > other.pY - guaranteed);
}

bool CanCatch(GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    constexpr int range = 85, level = 15;
    if (other.id == body.id || other.pActive <= 0 || !IsEnemy(game, body, other)) return false;
    if (!IsBefore(body, other, Whole(range * body.pScale / 100))) return false;
    const int height = AttackViable(game, other);
    if (height != Reach::Standing && height != Reach::Low) return false;
    return !ArePartedForGrab(game, body, other) && !StrikesFirst(game, other) && IsHighEnough(game, body, other) && InLine(game, body, other, level);
}

void Catch(GameState& game, PlayerRecord& body, PlayerRecord& victim) {
    ImpactChecks(game, body.id, victim);
    PainSound(game, victim, 0.5);
    Pop(game, body.id, Crowd::Loud, 0);
    ProduceSound(game, victim, sLowImpact[1 + game.random.Below(2)], 0.5);
    body.pSting = 0;
    if (body.pGrappler > 0) return;
    ChangeAnim(victim, Anim::Stagger);
    victim.pSell = caught;
    victim.pSellTim = victim.pStretched = body.pGrapple = 0;
    body.pGrappling = victim.id;
    victim.pGrappler = body.id;
    victim.pStagger = body.pX + body.pDir * 0.75 * (body.pScale + victim.pScale) / 2;
    victim.pHP = std::max(victim.pHP, 100.0);
    body.pHeat += 10;
    victim.pHeat -= 10;
}

void FindSomebody(GameState& game, PlayerRecord& body) {
    for (PlayerRecord& other : game.players)
        if (body.pSting > 0 && CanCatch(game, body, other)) Catch(game, body, other);
}

// ---- His own body ----

void WindUp(PlayerRecord& body) {
    constexpr int crouch = 31, crouchAtRun = 1273;
    const bool runs = CameRunning(body), buttons = body.pControl == Control::Buttons;
    ShowPose(body, runs ? crouchAtRun : crouch, runs || !buttons ? 2 : 3);
    FaceTarget(body, body.pTX);
    body.pStagger = body.pX + body.pDir * (60 + (runs ? body.pStat[Stat::Agility] : 0));
    body.pSting = 1;
    const bool goes = runs ? body.pAnimTim > 1 : buttons ? body.pAnimTim > 0 && body.pGrapple == 0 : body.pAnimTim > 2;
    if (goes) body.pAnimTim = lunge;
}

void HearLunge(GameState& game, const PlayerRecord& body) {
    const int tick = body.pAnimTim;
    const bool runs = CameRunning(body);
    if (tick == 101) ProduceSound(game, body, sSwing, runs ? 0.4 : 0.25);
    if (runs && (tick == 101 || tick == 103 || tick == 106)) StepSound(game, body, 0.5);
    if (!runs && tick == 103) StepSound(game, body, game.random.Real() / 4);
}

void ShowLunge(PlayerRecord& body) {
    const bool runs = CameRunning(body);
    if (runs) ShowPoses(body, {{101, 1274, 2}, {104, closingAtRun, 2}, {107, 1276, 3}});
    else ShowPoses(body, {{101, 32, 2}, {104, closing, 2}, {107, 1, 3}});
}

void MoveToTarget(const GameState& game, PlayerRecord& body) {
    if (body.pControl != Control::Touch) {
        if (body.pAnimTim > lunge || CameRunning(body)) body.pX += (body.pStagger - body.pX) / 10;
    } else if (body.pFoc > 0 && body.pGrappling == 0) {
        const PlayerRecord& target = game.players[body.pFoc];
        body.pX += (target.pX - body.pX) / 15;
        if (target.pPlatform <= Platform::FrontApron) body.pY += (target.pY - body.pY) / 10;
    }
}

/// The far arm behind him, the near one before both; over a smaller man he bends.
void DrawLunge(const GameState& game, PlayerRecord& body) {
    constexpr int acrossBodies = 5000;
    if (body.pAnimFrame != closing && body.pAnimFrame != closingAtRun) SetLimbs(body.pLimbZ, {Slot::LeftBicep, Slot::LeftForearm, Slot::LeftHand}, -acrossBodies);
    SetLimbs(body.pLimbZ, {Slot::RightBicep, Slot::RightForearm, Slot::RightHand}, acrossBodies);
    if (body.pFoc > 0 && game.players[body.pFoc].pScale < body.pScale) body.pLimbOffsetA[Slot::Body] += body.pScale - game.players[body.pFoc].pScale;
}

/// Who has caught somebody closes his arms, or at a run has him at once.
void TieUp(GameState& game, PlayerRecord& body) {
    PlayerRecord& victim = game.players[body.pGrappling];
    if (body.pAnimTim <= closes && !CameRunning(body) && !CameRunning(victim)) return;
    ChangeAnim(body, Anim::LockUp);
    ChangeAnim(victim, Anim::Held);
}

}  // namespace

void ReachOut(GameState& game, PlayerRecord& body) {
    Trace(game, std::to_string(body.pAnimTim) + ". pRunUp=" + std::to_string(body.pRunUp));
    if (body.pAnimTim < lunge) WindUp(body);
    HearLunge(game, body);
    ShowLunge(body);
    if (body.pGrappling == 0 && Range(catches, closes).Has(body.pAnimTim)) FindSomebody(game, body);
    if (body.pGrappling == 0 && body.pAnimTim >= lunge && body.pControl != Control::Buttons) FaceTarget(body, body.pTX);
    MoveToTarget(game, body);
    DrawLunge(game, body);
    if (body.pGrappling > 0) return TieUp(game, body);
    if (body.pAnimTim <= misses) return;
    if (body.pControl == Control::Touch) body.pGrapple = 0;
    ChangeAnim(body, Anim::Stance);
}
