#include "bodies/head_room.h"

#include <algorithm>
#include <cmath>

#include "bodies/anim.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "moves/reach.h"

namespace {

/// From the hips, in bodies: on hands and knees to the crown, the shoulders and the feet; upright to the tips of the boots.
constexpr double crown = 0.7, shoulders = 0.6, feet = 0.55, boots = 0.25;

/// Until the pose has come to rest, some ticks after that state.
bool GetsOnHandsBy(int state, const PlayerRecord& body) {
    constexpr int rests = 8;
    return body.pAnim == state || (body.pAnim == Anim::AllFours && body.pOldAnim == state && body.pAnimTim < rests);
}
bool Falls(const PlayerRecord& body) { return GetsOnHandsBy(Anim::CollapseOnHands, body) || GetsOnHandsBy(Anim::SinkOnHands, body); }

/// On another line they are seen one before the other.
bool IsBeside(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    constexpr double sameLine = 15;
    const bool near = other.pPlatform == body.pPlatform && std::abs(other.pGround - body.pGround) <= sameLine;
    return other.id != body.id && other.pActive > Active::Waits && near && AttackViable(game, other) != Reach::Lying;
}

double Ahead(const PlayerRecord& body, const PlayerRecord& other) { return (other.pX - body.pX) * body.pDir; }

/// Who falls stays clear of the ropes; who gets up may hold on to them.
double RoomBehind(const GameState& game, const PlayerRecord& body) {
    const double legs = feet * body.pScale;
    double room = SpaceBehind(game, body, body.pDir) - (Falls(body) ? legs : 0);
    for (const PlayerRecord& other : game.players)
        if (IsBeside(game, body, other) && Ahead(body, other) < 0) room = std::min(room, -Ahead(body, other) - legs - boots * other.pScale);
    return std::max(room, 0.0);
}

}  // namespace

void MakeHeadRoom(GameState& game, PlayerRecord& body) {
    constexpr double quickest = 10, ease = 2;
    const bool falls = Falls(body);
    if (!falls && !GetsOnHandsBy(Anim::PushUp, body)) return;
    for (PlayerRecord& other : game.players) {
        const double ahead = Ahead(body, other);
        const bool onHands = AttackViable(game, other) == Reach::HandsAndKnees;
        if (!IsBeside(game, body, other) || ahead < 0 || !(falls || onHands)) continue;
        const double lacks = crown * body.pScale + (onHands ? shoulders : boots) * other.pScale - ahead;
        const double way = std::clamp(lacks / ease, 0.0, quickest), slides = std::min(way, RoomBehind(game, body));
        body.pX -= slides * body.pDir;
        if (CollapseViable(game, other) || Anim::Flight.Has(other.pAnim)) other.pX += (way - slides) * body.pDir;
    }
}
