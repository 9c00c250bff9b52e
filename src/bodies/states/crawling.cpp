/*
 * Moves a man on hands and knees toward pTX and pTY and decides when he rises or slumps.
 * RestOnAllFours and Crawl hand over to each other by IsThere, and TurnOnAllFours flips him and
 * goes back to Crawl. Both of the first two end with RiskRelapse, RiseOrSlump and KeepRising in
 * that order, since each reads the pDT or pAnim that the one before may have set.
 */
#include "bodies/states/crawling.h"

#include <algorithm>
#include <cmath>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/states/rising.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "ui/controls/player_input.h"

namespace {

constexpr int onAllFours = 79;  // pose

double WayX(const PlayerRecord& body) { return body.pTX - body.pX; }
double WayY(const GameState& game, const PlayerRecord& body) { return body.pTY - OwnTY(game, body); }
// Arrival is a box, 50 px to either side and 20 up or down, so he need not hit the spot.
bool IsThere(const GameState& game, const PlayerRecord& body) { return std::abs(WayX(body)) <= 50 && std::abs(WayY(game, body)) <= 20; }

/// His far side lies behind him, the near arm before him.
void SortLimbs(PlayerRecord& body) {
    constexpr int nearer = 5000;
    if (body.pPlatform != Platform::Floor) return;
    SetLimbs(body.pLimbZ, Limbs::RightArm, nearer);
    SetLimbs(body.pLimbZ, Limbs::LeftLeg | Limbs::LeftArm, -nearer);
}

void RiskRelapse(GameState& game, PlayerRecord& body) {
    if (!Relapses(game, body)) return;
    game.entScore += body.pPop;
    // This puts pDT at the lying limit or above, so RiseOrSlump lays him on his back in the same
    // tick unless he holds a side rope.
    body.pDT = game.optLieTim + game.random.Below(100);
}

void RiseOrSlump(const GameState& game, PlayerRecord& body) {
    if (body.pDT >= game.optLieTim && !HoldsSideRope(body)) ChangeAnim(body, Anim::SlumpOnBack);
    // Computer men always want to rise and others must press an action, except while matchState is
    // negative. A side rope gets him up without either, however high pDT is.
    const bool wants = body.pControl == Control::Computer || game.matchState < 0 || ActionPressed(game, body);
    if ((body.pDT < game.optCrawlTim && wants) || HoldsSideRope(body)) ChangeAnim(body, Anim::Rise);
}

void KeepRising(const GameState& game, PlayerRecord& body) {
    // A man pulled up by the ropes may still have a high pDT; with a limit of 100, 250 becomes 99.
    if (body.pAnim == Anim::Rise) body.pDT = std::min(body.pDT, game.optCrawlTim - 1);
}

// ---- A crawl ----

void ShowCrawl(GameState& game, PlayerRecord& body) {
    constexpr int farArmOn = 80, nearArmOn = 81, phase = 7;
    int& step = body.pWalkTim;
    // Four phases of 7 ticks: far arm 1 to 7, all fours to 14, near arm to 21, all fours to 28. At
    // 28 the count goes back to 1.
    const int pose = step <= phase ? farArmOn : step <= 2 * phase ? onAllFours : step <= 3 * phase ? nearArmOn : onAllFours;
    ShowPose(body, pose, phase - 1);
    if (game.optSound > 0 && (step == 2 * phase || step == 4 * phase)) ShuffleOnFloor(game, body);
    if (step >= 4 * phase) step = 0;
    step += 1;
}

void MoveOn(const GameState& game, PlayerRecord& body) {
    const double agility = body.pStat[Stat::Agility] / 500;
    // A tenth of the way, at most 10 px, before agility scales it: 60 px gives 6, 300 px gives 10.
    // Depth gets half of that.
    const auto speed = [&](double way) { return std::clamp(way / 10, -10.0, 10.0) * agility; };
    const double x = speed(WayX(body)), y = speed(WayY(game, body)) / 2;
    body.pX += x;
    body.pY += y;
}

}  // namespace

void RestOnAllFours(GameState& game, PlayerRecord& body) {
    ShowPose(body, onAllFours, 4);
    if (body.pDT < game.optLieTim) body.pLimbOffsetA[Slot::Head] = std::clamp(40 - (game.optLieTim - body.pDT), -65, 10);  // he raises his head
    SortLimbs(body);
    if (body.pAnimTim < 5 && body.pOldAnim != Anim::Crawl) return;
    // With pControl at 0 or below he sets out only when pSatisfied is not above 0; Crawl sets it
    // to 10 on arrival, which gives him a rest.
    if (!IsThere(game, body) && (body.pControl > 0 || body.pSatisfied <= 0)) {
        ChangeAnim(body, Anim::Crawl);
        body.pWalkTim = 0;
        return;
    }
    RiskRelapse(game, body);
    RiseOrSlump(game, body);
    KeepRising(game, body);
}

void Crawl(GameState& game, PlayerRecord& body) {
    ShowCrawl(game, body);
    MoveOn(game, body);
    body.pLimbOffsetA[Slot::Head] = (body.pDT - game.optLieTim) / 4.0;
    SortLimbs(body);
    // He turns only when the target lies more than 1 px behind him and he is not attacking.
    if (body.pAttack == 0 && WayX(body) * body.pDir < -1) ChangeAnim(body, Anim::TurnOnAllFours);
    if (IsThere(game, body)) {
        ChangeAnim(body, Anim::AllFours);
        body.pSatisfied = 10;
    }
    RiskRelapse(game, body);
    RiseOrSlump(game, body);
    const bool atOtherRopes = body.pRopes == 3 || body.pRopes == 4;
    if (atOtherRopes && body.pFrictionY > 0) ChangeAnim(body, Anim::Rise);
    // Stays last, because the ropes just above may also have made him rise.
    KeepRising(game, body);
}

void TurnOnAllFours(GameState& game, PlayerRecord& body) {
    constexpr int turns = 78;
    ShowPose(body, turns, 3);
    if (body.pAnimTim == 4) {
        ShuffleOnFloor(game, body);
        // Tied to a single tick, or he would flip back and forth.
        body.pDir = -body.pDir;
    }
    if (body.pAnimTim >= 4) ShowPose(body, onAllFours, 6);
    if (body.pAnimTim < 6) return;
    ChangeAnim(body, Anim::Crawl);
    body.pWalkTim = 0;
}
