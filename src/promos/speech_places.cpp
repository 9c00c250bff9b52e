#include "promos/speech_places.h"

#include <algorithm>
#include <cmath>

#include "arena/ring_geometry.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/casting.h"

namespace {

constexpr int shoulders = 85, armsLength = 120;  // px from face to face, if there is room for it; those with a part need it for their gestures

struct Floor { int left, right, back, front; };

double MiddleOf(const GameState& game) { return game.arenaRing > 0 ? game.ringX : game.arenaWidth / 2.0; }

bool HasPart(const GameState& game, const PlayerRecord& body) { return FindActor(game, body.id) > 0; }

/// Clear of the ropes; who has a part stands before those who listen. In a match of two sides each has its half.
Floor FloorFor(const GameState& game, const PlayerRecord& body) {
    constexpr int aside = 20, ahead = 10, halfFloor = 230, floorFrom = 60, floorTo = 200;
    Floor floor{game.ringDimX[Ring::BackLeft] + aside, game.ringDimX[Ring::BackRight] - aside, BackRopes(game) + ahead, FrontRopes(game) - ahead};
    if (game.arenaRing == 0) floor = {game.arenaWidth / 2 - halfFloor, game.arenaWidth / 2 + halfFloor, game.enterY + floorFrom, game.enterY + floorTo};
    (HasPart(game, body) ? floor.back : floor.front) = (floor.back + floor.front) / 2;
    if (game.matchTeams > Teams::Individuals && body.pRole != Role::Referee) (body.pTeam == 1 ? floor.right : floor.left) = (floor.left + floor.right) / 2;
    return floor;
}

bool IsOnStage(const GameState& game, const PlayerRecord& body) {
    return body.pActive > 0 && body.pPlatform == Platform::Floor && (game.arenaRing == 0 || InsideRing(game, body));
}

/// Where he will be.
double AimOf(const PlayerRecord& body) { return body.pControl == Control::Computer ? body.pTX : body.pX; }

/// The more there are, the closer they stand.
double RoomForEach(const GameState& game) {
    const auto people = std::ranges::count_if(game.players, [&](const PlayerRecord& body) { return IsOnStage(game, body); });
    return std::min<double>(shoulders, 400.0 / std::max<double>(1, static_cast<double>(people)));
}

constexpr int listens = 4;

/// Lower ones stay where they are. Nobody moves a player but himself.
int Precedence(const GameState& game, const PlayerRecord& body) {
    if (body.pControl != Control::Computer) return 0;
    if (body.id == game.promoFoc) return 1;
    if (game.promoFoc > 0 && body.id == game.players[game.promoFoc].pFoc) return 2;
    return HasPart(game, body) ? 3 : int(listens);
}

bool MakesWayFor(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    const int own = Precedence(game, body), others = Precedence(game, other);
    return own == others ? body.id > other.id : own > others;
}

/// To the next face beside his, if he stood there; at most as far as is good. Who makes way for him does not count.
double RoomAt(const GameState& game, const PlayerRecord& body, double x) {
    double room = HasPart(game, body) ? armsLength : shoulders;
    for (const PlayerRecord& other : game.players)
        if (other.id != body.id && IsOnStage(game, other) && MakesWayFor(game, body, other)) room = std::min(room, std::abs(AimOf(other) - x));
    return room;
}

void StandAt(const GameState& game, PlayerRecord& body, const SpeechPlace& place) {
    body.pX = body.pOldX = body.pTX = place.x;
    body.pY = body.pOldY = body.pGround = body.pZ = place.feet;
    body.pTY = place.feet - game.optOffsetY;
    body.pDir = place.x < MiddleOf(game) ? 1 : -1;
}

/// Good places are free. Who has a part likes the middle, and all like the shortest way.
double Worth(const GameState& game, const PlayerRecord& body, int x) {
    constexpr double besideMiddle = armsLength / 2.0;
    const double offPlace = HasPart(game, body) ? std::abs(std::abs(x - MiddleOf(game)) - besideMiddle) : 0;
    return RoomAt(game, body, x) - 0.3 * offPlace - 0.1 * std::abs(x - body.pX);
}

/// He has something to say before the bell, and does not come.
bool IsMissed(const GameState& game, const PlayerRecord& body) {
    const bool comes = InsideRingXY(game, Whole(body.pTX), Whole(body.pTY + game.optOffsetY));
    return game.matchState == 0 && game.arenaRing > 0 && FindActor(game, body.id) > 0 && !comes;
}

/// His face and another one are one behind the other, and it is he who makes way.
bool HidesSomebody(const GameState& game, const PlayerRecord& body) {
    const double least = 0.6 * RoomForEach(game);
    return std::ranges::any_of(game.players, [&](const PlayerRecord& other) {
        const bool isClose = other.id != body.id && IsOnStage(game, other) && std::abs(AimOf(other) - AimOf(body)) < least;
        return isClose && Precedence(game, other) < listens && MakesWayFor(game, body, other);
    });
}

SpeechPlace FindOpenPlace(GameState& game, const PlayerRecord& body) {
    constexpr int tries = 40;
    const Floor floor = FloorFor(game, body);
    SpeechPlace best{};
    double most = -1e9;
    for (int i = 0; i < tries; ++i) {
        const SpeechPlace place{Rnd(game, floor.left, floor.right), Rnd(game, floor.back, floor.front)};
        const double worth = Worth(game, body, place.x);
        if (worth > most) most = worth, best = place;
    }
    return best;
}

/// Managers who have nothing to say wait beside the ring, where the bubble does not reach.
SpeechPlace BesideRing(GameState& game, const PlayerRecord& body) {
    const int feet = Rnd(game, game.ringY, FrontRopes(game)), aside = Rnd(game, 40, 80);
    const bool left = game.players[body.pClient].pX < MiddleOf(game);
    return {left ? LeftEdgeX(game, feet) - aside : RightEdgeX(game, feet) + aside, feet};
}

bool WaitsOutside(const GameState& game, const PlayerRecord& body) { return game.arenaRing > 0 && body.pRole == Role::Manager && !HasPart(game, body); }

/// Before the ring the bubble points into his face.
bool StandsUnderMouth(const GameState& game, const PlayerRecord& body) {
    const bool beforeRing = game.arenaRing > 0 && body.pY > FrontEdge(game);
    return beforeRing && game.promoFoc > 0 && body.id != game.promoFoc && std::abs(AimOf(body) - game.players[game.promoFoc].pX) < shoulders;
}

SpeechPlace FurtherAside(const GameState& game, const PlayerRecord& body) {
    const double speaker = game.players[game.promoFoc].pX;
    return {Whole(speaker + (body.pX < speaker ? -armsLength : armsLength)), Whole(body.pY)};
}

}  // namespace

void GatherForSpeech(GameState& game) {
    if (game.matchStartPromo == 0) return;
    CastActors(game, game.matchStartPromo);
    for (int turn = 0; turn <= listens; ++turn)
        for (PlayerRecord& body : game.players)
            if (body.pActive > 0 && Precedence(game, body) == turn) StandAt(game, body, WaitsOutside(game, body) ? BesideRing(game, body) : FindOpenPlace(game, body));
}

bool IsSpeechOn(const GameState& game) {
    return game.screen == Screen::Match && (game.matchPromo > 0 || (game.matchStartPromo > 0 && game.matchState == 0));
}

std::optional<SpeechPlace> FindBetterPlace(GameState& game, const PlayerRecord& body) {
    if (IsOnStage(game, body) ? HidesSomebody(game, body) : IsMissed(game, body)) return FindOpenPlace(game, body);
    if (StandsUnderMouth(game, body)) return FurtherAside(game, body);
    return {};
}
