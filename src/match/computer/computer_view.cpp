#include <algorithm>
#include <cmath>

#include "arena/collision/furniture_collision.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/computer/attack_decisions.h"
#include "match/computer/computer_steps.h"
#include "match/officials/legal_men.h"
#include "match/officials/officials.h"

namespace {

constexpr int shoulders = 45, wellClear = 70;

// ---- Who only watches ----

/// Somebody is pinned or held: he takes the shortest way.
bool HasToRule(const GameState& game, const PlayerRecord& referee) {
    return referee.pAgenda == Agenda::Pursue && IsRuledOnTheSpot(game, RefViable(game, game.players[referee.pFoc]));
}

/// A partner who waits for a tag stands still in his corner.
bool OnlyWatches(const GameState& game, const PlayerRecord& body) {
    if (game.matchState <= 0 || game.matchPromo > 0 || body.pPlatform != Platform::Floor || !StandsOrWalks(body) || body.pRun > 1 || body.pAnger > 0) return false;
    if (body.pRole == Role::Referee) return !HasToRule(game, body);
    if (body.pAgenda == Agenda::Pursue && LeavesToOthers(game, body, game.players[body.pFoc])) return true;
    return body.pRole == Role::Manager && body.pAgenda == Agenda::Wander && IsOutOfPlay(game, body);
}

// ---- Where he hides nobody and stands in nobody ----

bool Hides(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    constexpr int height = 60;  // further back one sees them above his head
    return LegalMan(game, other) && other.pY < body.pY && other.pY > body.pY - height;
}

bool PassesBy(const GameState& game, const PlayerRecord& body) {
    return body.pAnim == Anim::Walk && (std::abs(body.pTX - body.pX) > body.pFollowX || std::abs(TargetFeet(game, body) - body.pY) > body.pFollowY);
}

/// Of two who only watch one gives way.
bool TakesHisPlace(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    constexpr int sameLine = 15;
    const bool there = other.pActive > Active::Waits && other.pPlatform == body.pPlatform && std::abs(other.pGround - body.pGround) <= sameLine;
    return there && other.id != body.id && (other.id < body.id || !OnlyWatches(game, other));
}

/// Who is on the ground needs more of it.
double Length(const GameState& game, const PlayerRecord& other) {
    constexpr int stretched = 25;
    return AttackViable(game, other) >= Reach::HandsAndKnees ? stretched : 0;
}

/// How far aside of the nearest of them he would stand.
double Clearance(const GameState& game, const PlayerRecord& body, double x) {
    const bool passes = PassesBy(game, body);
    double clearance = wellClear;
    for (const PlayerRecord& other : game.players) {
        const double aside = std::abs(other.pX - x);
        if (Hides(game, body, other)) clearance = std::min(clearance, aside);
        if (!passes && TakesHisPlace(game, body, other)) clearance = std::min(clearance, aside - Length(game, other));
    }
    return clearance;
}

/// He keeps off the ropes, the ring's side and the edge of the picture.
bool HasRoom(const GameState& game, const PlayerRecord& body, double x) {
    constexpr int aside = 30;
    const double fromMiddle = std::abs(x - game.ringX);
    if (InsideRing(game, body)) return fromMiddle < HalfRing(game, body.pY) - aside;
    const bool beforeRing = body.pY >= FrontEdge(game);
    return (beforeRing || fromMiddle > RightEdgeX(game, body.pY) - game.ringX + aside) && x > aside && x < game.arenaWidth - aside;
}

/// The further the less it is worth. Who already walks rather goes on than turns round.
double FindBestPlace(const GameState& game, const PlayerRecord& body) {
    constexpr int farthest = 100, step = 5, turning = 20;
    constexpr double effort = 0.25;
    const double from = body.pX + (body.pAnim == Anim::Walk ? turning * body.pDir : 0);
    double best = body.pX, bestWorth = Clearance(game, body, body.pX);
    for (double x = body.pX - farthest; x <= body.pX + farthest; x += step) {
        const double worth = Clearance(game, body, x) - effort * std::abs(x - from);
        if (worth <= bestWorth || !HasRoom(game, body, x) || IsFurnitureBetween(game, body, x)) continue;
        best = x;
        bestWorth = worth;
    }
    return best;
}

}  // namespace

void LeaveViewFree(const GameState& game, PlayerRecord& body) {
    constexpr int closely = 5;
    const int enough = body.pAnim == Anim::Walk ? wellClear : shoulders;
    if (!OnlyWatches(game, body) || Clearance(game, body, body.pX) >= enough) return;
    WalkTo(game, body, FindBestPlace(game, body), body.pY);
    body.pFollowX = closely;
}
