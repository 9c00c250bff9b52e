/*
 * Picks whom a body turns to by giving each candidate a distance from a point and keeping the
 * smallest. NearestOpponent sorts out who may be chosen, Distance applies the limits of a dive,
 * and Weighted turns plain distance into preference by factors for facing, platform, legality and
 * a referee's duty. A factor merely makes someone less or more likely, so a poor candidate can
 * still win when nobody better is about, while an infinite distance rules him out. The game state
 * is read and not changed.
 */
#include "match/opponents.h"

#include <cmath>
#include <limits>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/officials/legal_men.h"
#include "match/officials/officials.h"

namespace {

constexpr double excluded = std::numeric_limits<double>::infinity();
constexpr Range risesOrCrawls{Anim::AllFours, Anim::Groggy};

// The sign of the offset is compared with the facing: with pDir 1 at 100, someone at 80 gives -20
// and is behind. At the same x the product is 0, which counts as in front.
bool IsBehind(const PlayerRecord& body, const PlayerRecord& other) { return (other.pX - body.pX) * body.pDir < 0; }

double DistanceFromAbove(const PlayerRecord& body, const PlayerRecord& other, double x, double y) {
    const bool climbs = Platform::Cage.Has(body.pPlatform) && (body.pAnim == Anim::ClimbCage || body.pOldAnim == Anim::ClimbCage);
    // Sideways gaps weigh half and depth three times, so 100 sideways on the same level gives (100
    // + 500) / 2 = 300.
    const double distance = (std::abs(other.pX - x) + 500) / 2 + 3 * std::abs(other.pGround - y);
    return IsBehind(body, other) && !climbs ? distance * 10 : distance;
}

double DistanceOnFloor(const GameState& game, const PlayerRecord& body, const PlayerRecord& other, double x, double y) {
    const bool down = AttackViable(game, other) >= Reach::HandsAndKnees, behind = IsBehind(body, other);
    double distance = std::abs(other.pX - x) + 5 * std::abs(other.pGround - y);
    // These factors replace each other and don't multiply: someone down behind him costs 8, less
    // than the 10 for someone upright there.
    if (down) distance *= behind ? 8 : 2;
    else if (behind && !risesOrCrawls.Has(body.pAnim)) distance *= 10;
    return InsideRing(game, body) != InsideRing(game, other) ? distance * 2 : distance;
}

/// A referee goes first to whoever needs him.
bool NeedsReferee(const GameState& game, const PlayerRecord& referee, const PlayerRecord& other) {
    const int ruling = RefViable(game, other);
    // A count belongs to one referee: once matchCounter names another, this one is no longer drawn
    // to it.
    if (ruling == Ruling::CountOut) return game.matchCounter == 0 || game.matchCounter == referee.id;
    return ruling > 0 && other.pChecked == 0;
}

double Weighted(const GameState& game, const PlayerRecord& body, const PlayerRecord& other, double x, double y) {
    double distance = body.pPlatform > Platform::FrontApron ? DistanceFromAbove(body, other, x, y) : DistanceOnFloor(game, body, other, x, y);
    if (body.pPlatform > Platform::Items && other.pPlatform == body.pPlatform) distance /= 10;
    if (!LegalMan(game, other) && other.pChaosTim <= 0) distance *= 5;
    // Strong enough to beat the other factors in ordinary cases: 3000 becomes 30 and goes before
    // somebody at 50.
    if (body.pRole == Role::Referee && NeedsReferee(game, body, other)) distance /= 100;
    return distance;
}

bool OutOfDive(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    const bool inside = InsideRing(game, other), perched = body.pAnim == Anim::Perched || body.pOldAnim == Anim::Perched;
    // Aprons come first, because the next test would otherwise catch those above Items and judge
    // them by platform alone.
    if (Platform::Aprons.Has(body.pPlatform)) return inside;
    if (body.pPlatform > Platform::Items) return other.pPlatform == body.pPlatform;
    if (perched) return false;
    return inside ? Platform::CageOutside.Has(body.pPlatform) : Platform::CageInside.Has(body.pPlatform);
}

double Distance(const GameState& game, const PlayerRecord& body, const PlayerRecord& other, double x, double y) {
    const bool dives = body.pAnim == Anim::Dive;
    if (dives && OutOfDive(game, body, other)) return excluded;
    if (!dives || body.pControl != Control::Touch) return Weighted(game, body, other, x, y);
    // A diver under touch control gets the bare distance, without weights for legality or
    // platform.
    return IsBehind(body, other) ? excluded : std::abs(other.pX - x) + std::abs(other.pGround - y);
}

/// While the match is on he has no quarrel with referees, and would only walk at their heels.
bool LeavesReferees(const GameState& game, const PlayerRecord& body) {
    return game.matchState > 0 && body.pControl == Control::Computer && body.pRole == Role::Wrestler && body.pAnger <= 0 && body.pAnim != Anim::Dive && LegalMan(game, body);
}

}  // namespace

int NearestOpponent(const GameState& game, const PlayerRecord& body, double checkX, double checkY) {
    int nearest = 0, best = 999999;
    const bool leavesReferees = LeavesReferees(game, body);
    for (const PlayerRecord& other : game.players) {
        // Leaving the loop here relies on the records standing in order of id.
        if (other.id > game.no_plays) break;
        if (other.id == body.id || other.pTeam == body.pTeam || other.pActive <= 0 || (leavesReferees && other.pRole == Role::Referee)) continue;
        const double distance = Distance(game, body, other, checkX, checkY);
        // On a tie the earlier slot stays. Infinity also stops here, before Whole would have to
        // convert it.
        if (distance >= best) continue;
        nearest = other.id;
        best = Whole(distance);
    }
    return nearest;
}
