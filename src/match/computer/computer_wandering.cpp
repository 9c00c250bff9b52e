#include <cmath>

#include "arena/ring_geometry.h"
#include "bodies/body_moves.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/computer/computer_steps.h"
#include "match/officials/legal_men.h"
#include "promos/speech_places.h"

namespace {

struct Spot { int x, feet; };

bool Between(int value, int low, int high) { return value > low && value < high; }

// ---- In the way ----

/// Who stands close before the ring hides the fight from the hall.
bool HidesFight(const GameState& game, int x, int feet) {
    constexpr int behindHim = 70;  // above his head one sees into the ring again
    const int edge = FrontEdge(game);
    return Between(x, game.ringDimX[Ring::FrontLeft], game.ringDimX[Ring::FrontRight]) && feet >= edge && feet < edge + behindHim;
}

/// Where fights may soon be hidden by him.
bool IsBeforeFight(const GameState& game, const Spot& spot) {
    constexpr int wellClear = 150;
    for (const PlayerRecord& body : game.players)
        if (LegalMan(game, body) && std::abs(body.pX - spot.x) < wellClear && spot.feet > body.pY) return true;
    return false;
}

bool Referees(const GameState& game, const PlayerRecord& body) { return body.pRole == Role::Referee && game.matchState > 0; }

/// He is out of the match and has not set out for home.
bool Lingers(const GameState& game, const PlayerRecord& body) {
    return body.pEliminated > 0 && body.pTX >= 0 && body.pTX <= game.arenaWidth && TargetFeet(game, body) <= game.arenaHeight;
}

/// Until he has been in the ring nobody else is called.
bool HoldsUpEntrances(const GameState& game, const PlayerRecord& body) {
    return game.matchState == 0 && body.pRole == Role::Wrestler && body.pActive < Active::TakesPart;
}

/// He got nowhere, and now stands before the ring or hangs on its cage.
bool StopsOnHisWayIn(const GameState& game, const PlayerRecord& body) {
    const bool comes = HoldsUpEntrances(game, body) && body.pActive >= Active::Arrived && !InsideRing(game, body);
    return comes && Reached(body.pTX, body.pX, 10) && Reached(TargetFeet(game, body), body.pY, 5);
}

// ---- Now and then ----

bool ChoosesAnotherSpot(GameState& game, const PlayerRecord& body) {
    if (StopsOnHisWayIn(game, body)) return true;
    const bool settled = game.matchState != 0 || game.matchPromo > 0 || (game.gamTutorial > 0 && game.matchState > 0);
    int rarity = settled ? 1000 : 200;
    if (game.matchState > 0 && body.pRole != Role::Referee && IsOutOfPlay(game, body)) {
        const bool disturbs = Lingers(game, body) || HidesFight(game, Whole(body.pX), Whole(body.pY));
        if (!InsideRing(game, body)) rarity = disturbs ? 200 : 5 * rarity;
        else if (body.pPlatform == Platform::Floor) rarity /= 2;
    }
    const int roll = game.random.Below(rarity);
    return roll <= 1 || (roll <= 3 && body.pSatisfied > 0) || body.pOldAgenda != body.pAgenda;
}

// ---- Anywhere, or in the ring ----

Spot InRopes(GameState& game) {
    return {Rnd(game, game.ringDimX[Ring::BackLeft], game.ringDimX[Ring::BackRight]), Rnd(game, BackRopes(game), FrontRopes(game))};
}

/// Not at its very sides, where he would stand half out of the picture.
Spot InHall(GameState& game, int back) {
    constexpr int aside = 50;
    return {Rnd(game, aside, game.arenaWidth - aside), Rnd(game, back, game.arenaHeight)};
}

/// Who heads for the front apron aims just so that he can climb it from the floor. While people enter nobody heads for those at the sides.
Spot OffTheAprons(GameState& game, Spot spot) {
    const int leftEdge = game.ringDimX[Ring::ApronFrontLeft], rightEdge = game.ringDimX[Ring::ApronFrontRight];
    const int leftRope = game.ringDimX[Ring::BackLeft], rightRope = game.ringDimX[Ring::BackRight];
    if (Between(spot.x, leftEdge, rightEdge) && Between(spot.feet, FrontRopes(game), FrontEdge(game))) spot.feet = FrontRopes(game) + onFrontApron;
    if (game.matchState != 0) return spot;
    if (Between(spot.x, leftEdge, leftRope)) spot.x = Rnd(game, leftRope, game.ringX);
    else if (Between(spot.x, rightRope, rightEdge)) spot.x = Rnd(game, game.ringX, rightRope);
    return spot;
}

/// Behind them or well aside: there he sees them, and the hall does too.
Spot RefereesSpot(GameState& game) {
    Spot spot = InRopes(game);
    for (int tries = 0; tries < 20 && IsBeforeFight(game, spot); ++tries) spot = InRopes(game);
    return spot;
}

bool StaysInRing(const GameState& game, const PlayerRecord& body) {
    if (HoldsUpEntrances(game, body)) return true;
    if (game.matchState > 0) return game.matchCountOuts == CountOuts::Elimination || PlaysAlong(game, body);
    return game.matchState == 0 && game.arenaCage > 0 && body.pRole != Role::Manager;
}

Spot AnySpot(GameState& game, const PlayerRecord& body) {
    if (game.arenaRing > 0 && Referees(game, body)) return RefereesSpot(game);
    const int kind = Rnd(game, 0, game.matchState > 0 && game.matchRules == Rules::Hardcore ? 5 : 3);
    if (game.arenaRing > 0 && (kind <= 2 || StaysInRing(game, body))) return InRopes(game);
    const Spot spot = InHall(game, game.arenaCage > 0 ? game.ringY - 120 : BackRopes(game));
    return game.arenaRing > 0 ? OffTheAprons(game, spot) : spot;
}

bool InRingBox(const GameState& game, const Spot& spot) {
    return OverRing(game, spot.x) && spot.feet < FrontEdge(game);
}

Spot OutsideRing(GameState& game, Spot spot) {
    for (int tries = 0; tries < mostTries && InRingBox(game, spot); ++tries) spot = InHall(game, BackRopes(game));
    return spot;
}

/// At ringside, clear of the slanted aprons, where he hides nobody.
Spot BesideRing(GameState& game, Spot spot) {
    const auto isBad = [&] {
        const bool inSlant = Between(spot.x, game.ringDimX[Ring::ApronFrontLeft] - 10, game.ringDimX[Ring::ApronFrontRight] + 10) && spot.feet < FrontEdge(game) + 5;
        return inSlant || HidesFight(game, spot.x, spot.feet);
    };
    for (int tries = 0; tries < mostTries && isBad(); ++tries) spot = InHall(game, BackRopes(game));
    return spot;
}

bool TakesItemOut(const GameState& game, const PlayerRecord& body) {
    return body.pRole == Role::Referee && body.pCarrying > 0 && game.matchState > 0 && game.matchRules == Rules::Strict;
}

// ---- Where his part in the match sends him ----

bool FollowsFightOutside(const GameState& game, const PlayerRecord& body) {
    if (body.pRole != Role::Referee || game.matchState <= 0 || game.matchRules != Rules::Hardcore || body.pFoc == 0) return false;
    return LegalMan(game, game.players[body.pFoc]) && !InsideRing(game, game.players[body.pFoc]);
}

/// Near them, but not against the ring.
Spot BesideFocus(GameState& game, const PlayerRecord& focus) {
    const auto nearHim = [&] { return Spot{Whole(focus.pX) + Rnd(game, -200, 200), Whole(focus.pY) + Rnd(game, -75, 75)}; };
    Spot spot = nearHim();
    for (int tries = 0; tries < mostTries && InRingBox(game, spot); ++tries) spot = nearHim();
    return spot;
}

/// Each side has its quarter of the ring before the bell.
Spot OwnQuarter(GameState& game, const PlayerRecord& body) {
    if (body.pTeam == 1) return {Rnd(game, game.ringDimX[Ring::BackLeft], game.ringX), Rnd(game, BackRopes(game), game.ringY)};
    return {Rnd(game, game.ringX, game.ringDimX[Ring::BackRight]), Rnd(game, game.ringY, FrontRopes(game))};
}

// ---- The tag corner ----

/// On a side apron he stands where its slant puts his feet, so not every place along it can be reached from the corner.
Spot CornerSpot(GameState& game, int team) {
    const bool atSide = game.random.OneIn(2);
    const int along = game.random.Below(atSide ? 50 : 100);
    if (team == 1) {
        const int x = game.ringDimX[Ring::BackLeft], y = BackRopes(game);
        return atSide ? Spot{LeftFootingX(game, y + along), y + along} : Spot{x + along, y - 15};
    }
    const int x = game.ringDimX[Ring::FrontRight], y = FrontRopes(game);
    return atSide ? Spot{RightFootingX(game, y - along), y - along} : Spot{x - along, y + onFrontApron};
}

bool IsTaken(const GameState& game, const PlayerRecord& body, const Spot& spot) {
    if (game.no_wrestlers <= 4) return false;
    for (const PlayerRecord& other : game.players) {
        if (other.id > game.no_wrestlers) break;
        if (other.id != body.id && std::abs(other.pTX - spot.x) < 30 && std::abs(TargetFeet(game, other) - spot.feet) < 15) return true;
    }
    return false;
}

Spot TagCorner(GameState& game, const PlayerRecord& body) {
    constexpr int choosy = 50, mostRefusals = 100;
    Spot spot{};
    for (int tries = 0, refusals = 0; tries < mostTries; ++tries) {
        spot = CornerSpot(game, body.pTeam);
        if (TagPosition(game, spot.x, spot.feet) != body.pTeam) continue;
        const bool suits = !IsTaken(game, body, spot) && (refusals > choosy || !IsBeforeFight(game, spot));
        if (suits || ++refusals > mostRefusals) break;
    }
    return spot;
}

// ---- Away ----

/// The winner stays as long as one looks at him.
bool HasToLeave(const GameState& game, const PlayerRecord& body) {
    const bool goesHome = game.matchState < 0 && game.matchPromo == 0 && body.id != game.matchWinner;
    const bool clientLost = body.pRole == Role::Manager && body.pClient > 0 && game.players[body.pClient].pEliminated > 0;
    return goesHome || body.pEliminated > 0 || clientLost;
}

void Leave(GameState& game, PlayerRecord& body) {
    if (game.random.OneIn(4)) body.pTY = game.arenaHeight + 300;
    else body.pTX = body.pX < game.arenaWidth / 2.0 ? -200 : game.arenaWidth + 200;
}

Spot NextSpot(GameState& game, const PlayerRecord& body) {
    Spot spot = AnySpot(game, body);
    if (MustEscape(game, body)) spot = OutsideRing(game, spot);
    if (FollowsFightOutside(game, body)) spot = BesideFocus(game, game.players[body.pFoc]);
    if (game.arenaRing > 0 && game.matchState == 0 && game.matchTeams > Teams::Individuals) spot = OwnQuarter(game, body);
    if (game.arenaRing > 0 && (RingBlock(game, body) == Block::OutOfRing || TakesItemOut(game, body))) spot = BesideRing(game, spot);
    return WaitsForTag(game, body) ? TagCorner(game, body) : spot;
}

// ---- While somebody speaks ----

/// Nobody strolls about. Who hides a face steps aside.
void ListenToSpeech(GameState& game, PlayerRecord& body) {
    const std::optional<SpeechPlace> place = FindBetterPlace(game, body);
    if (!place) return;
    body.pAgenda = Agenda::Wander;
    WalkTo(game, body, place->x, place->feet);
}

}  // namespace

bool WaitsForTag(const GameState& game, const PlayerRecord& body) {
    return game.matchState > 0 && game.matchTeams == Teams::Tag && body.pRole == Role::Wrestler && Range(1, 2).Has(body.pTeam) &&
           game.teams[body.pTeam].teamLegal != body.id && body.pEliminated == 0 && body.pChaosTim <= 0;
}

void Wander(GameState& game, PlayerRecord& body) {
    if (IsSpeechOn(game) && body.pActive >= Active::TakesPart) return ListenToSpeech(game, body);
    if (body.pAgenda != Agenda::Wander || !ChoosesAnotherSpot(game, body)) return;
    if (body.pRun <= 1) body.pRunX = body.pRunY = 0;
    const Spot spot = NextSpot(game, body);
    WalkTo(game, body, spot.x, spot.feet);
    if (HasToLeave(game, body)) Leave(game, body);
}
