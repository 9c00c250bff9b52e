/*
 * Plays the reach for a grapple tick by tick and measures the room that two bodies need. ReachOut
 * crouches, lunges and looks for a victim, then ends in a tie-up or, with empty hands, back in the
 * stance. Its steps share the clock pAnimTim, and pStagger carries the goal of the lunge from
 * WindUp to MoveToTarget. StandingMoves calls it before it walks the table of moves, so a tie-up
 * already plays as LockUp in the same frame.
 */
#include "moves/reach.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/limbs.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "moves/impacts.h"

namespace {

// Below 100 he winds up, from 101 to 105 he can catch somebody, and past 110 he has missed.
constexpr int lunge = 100, catches = 101, closes = 105, misses = 110;  // ticks
constexpr int closing = 33, closingAtRun = 1275;  // poses

bool CameRunning(const PlayerRecord& body) { return body.pRunUp > 0; }

// ---- His own body ----

void WindUp(PlayerRecord& body) {
    constexpr int crouch = 31, crouchAtRun = 1273;
    const bool runs = CameRunning(body), buttons = body.pControl == Control::Buttons;
    ShowPose(body, runs ? crouchAtRun : crouch, runs || !buttons ? 2 : 3);
    FaceTarget(body, body.pTX);
    // The x he lunges for: 60 px ahead, or 140 at a run with an Agility of 80.
    body.pStagger = body.pX + body.pDir * (60 + (runs ? body.pStat[Stat::Agility] : 0));
    body.pSting = 1;
    const bool goes = runs ? body.pAnimTim > 1 : buttons ? body.pAnimTim > 0 && body.pGrapple == 0 : body.pAnimTim > 2;
    // With buttons he stays crouched as long as pGrapple is set and goes when it is back at 0; the
    // others go after a fixed number of ticks.
    if (goes) body.pAnimTim = lunge;
}

void FindSomebody(GameState& game, PlayerRecord& body) {
    constexpr int range = 85, belowForearm = 20;
    if (body.pGrappling != 0 || !Range(catches, closes).Has(body.pAnimTim)) return;
    FindImpacts(game, body, 1, range, body.pLimb[Slot::RightForearm]->y - game.camY + belowForearm, 0, 0);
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
        // A tenth of what is left in each tick, so he starts fast and slows down: of 60 px he
        // covers 6, then 5.4.
        if (body.pAnimTim > lunge || CameRunning(body)) body.pX += (body.pStagger - body.pX) / 10;
    } else if (body.pFoc > 0 && body.pGrappling == 0) {
        const PlayerRecord& target = game.players[body.pFoc];
        body.pX += (target.pX - body.pX) / 15;
        if (target.pPlatform <= Platform::FrontApron) body.pY += (target.pY - body.pY) / 10;
    }
}

/// The far arm behind him, the near one before both; over a smaller man he bends.
void DrawLunge(const GameState& game, PlayerRecord& body) {
    if (body.pAnimFrame != closing && body.pAnimFrame != closingAtRun) SetLimbs(body.pLimbZ, Limbs::LeftArm, -acrossBodies);
    SetLimbs(body.pLimbZ, Limbs::RightArm, acrossBodies);
    if (body.pFoc > 0 && game.players[body.pFoc].pScale < body.pScale) body.pLimbOffsetA[Slot::Body] += body.pScale - game.players[body.pFoc].pScale;
}

void KeepFacesApart(const GameState& game, PlayerRecord& body) {
    constexpr double bothArms = 80;
    const int target = body.pGrappling > 0 ? body.pGrappling : body.pFoc;
    if (target > 0 && !CameRunning(body)) StandOff(game, body, game.players[target], body.pDir, bothArms);
}

/// Who has caught somebody closes his arms, or at a run has him at once.
void TieUp(GameState& game, PlayerRecord& body) {
    PlayerRecord& victim = game.players[body.pGrappling];
    // Without a run the arms need until after tick 105 to close; a run by either of them skips the
    // wait.
    if (body.pAnimTim <= closes && !CameRunning(body) && !CameRunning(victim)) return;
    ChangeAnim(body, Anim::LockUp);
    ChangeAnim(victim, Anim::Held);
}

}  // namespace

double SpaceBehind(const GameState& game, const PlayerRecord& body, int ahead) {
    constexpr double plenty = 100, hisBack = 20;
    if (!InsideRing(game, body)) return plenty;
    // Facing right he has the left ropes behind him. At x 150 with that rope at 100 there are 50
    // px, less 20 for his back: 30.
    const double space = ahead > 0 ? body.pX - LeftRopeX(game, body.pY) : RightRopeX(game, body.pY) - body.pX;
    return std::max(space - hisBack, 0.0);
}

void StandOff(const GameState& game, PlayerRecord& body, const PlayerRecord& target, int ahead, double apart) {
    constexpr double furthest = 34, sameLine = 30;
    const double distance = (target.pX - body.pX) * ahead;
    // The distance counts along his way, so a target up to 10 px behind him still passes as too
    // near.
    if (distance < -10 || distance >= apart || std::abs(target.pY - body.pY) > sameLine) return;
    const double room = std::min({apart - distance, furthest, SpaceBehind(game, body, ahead)});
    // At 40 px with 80 wanted he lacks 40, is held to 34 and gets less if the ropes are closer.
    // The sign points away from the target; pX stays as it is.
    body.pStandOff = -ahead * room;
}

void ReachOut(GameState& game, PlayerRecord& body) {
    Trace(game, std::to_string(body.pAnimTim) + ". pRunUp=" + std::to_string(body.pRunUp));
    if (body.pAnimTim < lunge) WindUp(body);
    HearLunge(game, body);
    ShowLunge(body);
    FindSomebody(game, body);
    // FindSomebody can change his state, and the steps below would then draw the lunge over
    // another move.
    if (body.pAnim != Anim::ReachStanding) return;  // he was caught himself, or they try who is stronger
    if (body.pGrappling == 0 && body.pAnimTim >= lunge && body.pControl != Control::Buttons) FaceTarget(body, body.pTX);
    MoveToTarget(game, body);
    DrawLunge(game, body);
    KeepFacesApart(game, body);
    // Asked before the miss, so that a late catch is not dropped as one.
    if (body.pGrappling > 0) return TieUp(game, body);
    if (body.pAnimTim <= misses) return;
    if (body.pControl == Control::Touch) body.pGrapple = 0;
    ChangeAnim(body, Anim::Stance);
}
