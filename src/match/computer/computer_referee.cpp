/*
 * Picks the body a referee should attend to and turns that choice into a ruling, a count or a
 * reproach. FindDuty leaves its choice in pFoc; OrderRuling reads it there and asks RefViable
 * afresh, since the ruling may have changed in between. Whom he rules on ends up in pPin, either
 * at once or when pCountTim has outrun his patience.
 */
#include <cmath>

#include "bodies/body_moves.h"
#include "bodies/taunts_table.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/computer/computer_steps.h"
#include "match/officials/legal_men.h"
#include "match/officials/officials.h"
#include "promos/casting.h"
#include "promos/speech_ids.h"

namespace {

constexpr int reachX = 140, reachY = 40;

void Attend(PlayerRecord& referee, const PlayerRecord& body, int ruling) {
    referee.pFoc = body.id;
    referee.pAgenda = Agenda::Pursue;
    if (ruling >= Ruling::Illegal) referee.pAnger = 10;
    if (referee.pCarrying > 0) referee.pPickUp = PickUp::LetGo;
}

/// He would stand on those who fight.
bool HeadsInto(const GameState& game, const PlayerRecord& referee, const PlayerRecord& body) {
    return std::abs(referee.pTX - body.pX) < reachX && std::abs(TargetFeet(game, referee) - body.pGround) < reachY && LegalMan(game, body);
}

/// A count to ten can wait, a pin or a hold cannot.
bool IsMoreUrgent(const GameState& game, int ruling, int duty) {
    // A duty of Illegal or above gives way to any later ruling, so of several such bodies the last
    // one wins. A lower one yields only if it is a ten count and the newcomer is ruled on the
    // spot.
    return duty == Ruling::None || duty >= Ruling::Illegal || (IsForTenCount(game, duty) && IsRuledOnTheSpot(game, ruling));
}

}  // namespace

void FindDuty(GameState& game, PlayerRecord& referee) {
    int duty = Ruling::None;
    for (const PlayerRecord& body : game.players) {
        if (body.id > game.no_plays) break;
        const int ruling = RefViable(game, body);
        if (ruling > 0 && body.pChecked == 0 && IsMoreUrgent(game, ruling, duty)) {
            Attend(referee, body, ruling);
            // From now on the branch below is closed, so WanderOn cannot send him away from the
            // body he was just given.
            duty = ruling;
        } else if (duty == Ruling::None && HeadsInto(game, referee, body)) {
            WanderOn(referee);
        }
    }
}

// ---- What he does about it ----

namespace {

/// He is in no hurry to count out his friends.
int Patience(const GameState& game, const PlayerRecord& referee, const PlayerRecord& body, int patience) {
    // Both may apply, and whole numbers are halved first: 15 becomes 7, then 14.
    if (FindCorruption(game, referee, body.id, 0)) patience /= 2;
    if (FindCorruption(game, referee, 0, body.id)) patience *= 2;
    return patience;
}

void WaitToCount(const GameState& game, PlayerRecord& referee, const PlayerRecord& body, int ruling) {
    // While matchCounter names somebody else his own timer stands still.
    if (game.matchCounter != 0 && game.matchCounter != referee.id) return;
    referee.pCountTim += 1;
    const bool outside = ruling % Ruling::Decided == Ruling::CountOut;
    // With matchCountOuts at 2 and no corruption the limit is 100, and a timer that began at 0
    // passes it on the 101st call.
    const int patience = outside ? Patience(game, referee, body, 50) * game.matchCountOuts : Patience(game, referee, body, 15);
    if (referee.pCountTim > patience) referee.pPin = body.id;
}

void Reproach(GameState& game, PlayerRecord& referee, const PlayerRecord& body) {
    if (std::abs(referee.pX - body.pX) >= reachX || std::abs(referee.pGround - body.pGround) > reachY) return;
    if (referee.pReaction == 0 && referee.pTaunt <= 0) referee.pReaction = RndArray(game, libReferee, 0);
    // A manager intrudes until he is eliminated, a wrestler only afterwards.
    const bool intrudes = body.pRole == Role::Manager ? body.pEliminated == 0 : body.pRole == Role::Wrestler && body.pEliminated > 0;
    if (intrudes && Rnd(game, 0, 10000) == 0) PlayScene(game, AngleId::ClearsRingside, referee.id, body.id);
}

}  // namespace

void OrderRuling(GameState& game, PlayerRecord& referee) {
    if (referee.pRole != Role::Referee || game.matchState <= 0 || game.matchPromo > 0 || referee.pFoc == 0) return;
    const PlayerRecord& body = game.players[referee.pFoc];
    const int ruling = RefViable(game, body);
    if (IsRuledOnTheSpot(game, ruling) && body.pChecked == 0) {
        referee.pPin = body.id;
        referee.pAgenda = Agenda::Pursue;
    }
    if (IsForTenCount(game, ruling)) WaitToCount(game, referee, body, ruling);
    if (ruling >= Ruling::Illegal) Reproach(game, referee, body);
}
