/*
 * Chooses whom a body has in mind. RollForFocus lets about one frame in ten through, and there it
 * may turn to the nearest opponent, to anybody, or to a rival who is about to decide the match; a
 * referee looks for his duty instead. Each choice ends in Mean, which sets pFoc and as a rule the
 * plan to pursue him. Threats are looked at after the random choices and so overrule them.
 */
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/computer/computer_steps.h"
#include "match/officials/legal_men.h"
#include "match/opponents.h"
#include "moves/hits.h"

namespace {

/// Else he would turn round every few steps.
bool ReturnsToCorner(const GameState& game, const PlayerRecord& body) { return WaitsForTag(game, body) && InsideRing(game, body); }

void Mean(const GameState& game, PlayerRecord& body, int cyc) {
    body.pFoc = cyc;
    if (body.pRole != Role::Referee && !ReturnsToCorner(game, body)) body.pAgenda = Agenda::Pursue;
}

// ---- Anybody ----

/// Those who fight, and those who watch over it, care only for those who fight.
bool CaresForLegalMen(const GameState& game, const PlayerRecord& body) {
    return LegalMan(game, body) || body.pRole == Role::Referee || (game.matchTeams == Teams::Tag && body.pChaosTim <= 0);
}

// Before and after the match anybody active from another team will do. During it, those who care
// for legal men get only legal ones.
bool MayMean(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    if (other.id == body.id || other.pTeam == body.pTeam || other.pActive <= 0) return false;
    return game.matchState <= 0 || LegalMan(game, other) || !CaresForLegalMen(game, body);
}

void MeanAnybody(GameState& game, PlayerRecord& body) {
    // With 6 bodies that makes 60 draws. The limit ends the search where nobody suits, and then
    // the old focus stays.
    for (int tries = 0; tries < game.no_plays * 10; ++tries) {
        const int candidate = Rnd(game, 1, game.no_plays);
        if (MayMean(game, body, game.players[candidate])) return Mean(game, body, candidate);
    }
}

// ---- Threats ----

/// Men of two other sides who settle it between themselves help him only where one fall doesn't end the match.
bool ConcernsHim(const GameState& game, const PlayerRecord& body, const PlayerRecord& rival, const PlayerRecord& victim) {
    // With three sides, a man of side 2 who pins one of side 3 threatens side 1 as well, because
    // the match would be over. Where the aim is elimination he may go on.
    const bool wouldLose = body.pRole == Role::Wrestler && body.pTeam != rival.pTeam && game.matchType != Aim::Elimination;
    return LegalMan(game, rival) && LegalMan(game, victim) && (victim.pTeam == body.pTeam || wouldLose);
}

bool HoldsSomebodyDown(const GameState& game, const PlayerRecord& body) {
    return game.matchSubs > 0 && body.pGrappling > 0 && game.players[body.pGrappling].pStretched != 0;
}

/// He is about to break up what a team-mate has begun.
bool DisturbsTeamMate(const GameState& game, const PlayerRecord& body, const PlayerRecord& rival) {
    if (rival.pAgenda != Agenda::Pursue || rival.pFoc == 0 || rival.pFoc == body.id) return false;
    const PlayerRecord& mate = game.players[rival.pFoc];
    return mate.pTeam == body.pTeam && LegalMan(game, mate) && (mate.pPinning > 0 || HoldsSomebodyDown(game, mate));
}

bool ClimbsToVictory(const GameState& game, const PlayerRecord& body, const PlayerRecord& rival) {
    // Only somebody below in the ring can still pull the climber down, so nobody else bothers.
    return MustEscape(game, rival) && IsOnCage(rival) && InsideRing(game, body) && OnFloorOrApron(body);
}

bool Threatens(const GameState& game, const PlayerRecord& body, const PlayerRecord& rival) {
    if (rival.pPinning > 0 && game.matchPins > 0 && ConcernsHim(game, body, rival, game.players[rival.pPinning])) return true;
    if (HoldsSomebodyDown(game, rival) && ConcernsHim(game, body, rival, game.players[rival.pGrappling])) return true;
    return DisturbsTeamMate(game, body, rival) || ClimbsToVictory(game, body, rival);
}

bool LooksForThreats(const GameState& game, const PlayerRecord& body) {
    const bool free = body.pAnim == Anim::Stance || body.pAnim == Anim::Walk;
    // In tag matches a waiting partner must not rush in by himself: there only managers and men
    // with pChaosTim left react.
    const bool mayInterfere = body.pChaosTim > 0 || game.matchTeams < Teams::Tag || body.pRole == Role::Manager;
    return game.matchState > 0 && body.pRole != Role::Referee && free && mayInterfere;
}

/// The last of them in slot order counts.
void FaceThreats(const GameState& game, PlayerRecord& body) {
    for (const PlayerRecord& rival : game.players) {
        // Relies on the wrestlers standing before all others in the array.
        if (rival.id > game.no_wrestlers) break;
        if (rival.id == body.id || !Threatens(game, body, rival)) continue;
        Mean(game, body, rival.id);
        // With his arms full he could not step in.
        if (body.pCarrying > 0) body.pPickUp = PickUp::LetGo;
    }
}

}  // namespace

void RollForFocus(GameState& game, PlayerRecord& body) {
    int chance = 200;
    if (game.matchState > 0 && IsOutOfPlay(game, body)) chance *= 2;
    if (game.matchPromo > 0) chance *= 10;
    int roll = game.random.Below(chance);
    // Rolls 0 to 20 of 200 pass. During a promo it is 0 to 200 of 2000: the gate stays about as
    // wide, while the rolls 0 to 2 that change the focus become ten times rarer.
    if (roll > chance / 10 || body.pAgenda == Agenda::Tag || !FocViable(game, body)) return;
    // A focus who has dropped out of the match is always replaced: the new roll is 0 or 1, and
    // both lead to the nearest opponent.
    if (game.matchState > 0 && body.pFoc > 0 && IsOutOfPlay(game, game.players[body.pFoc])) roll = game.random.Below(2);
    if (roll <= 1) Mean(game, body, NearestOpponent(game, body, body.pX, body.pGround));
    if (roll == 2) MeanAnybody(game, body);
    if (LooksForThreats(game, body)) FaceThreats(game, body);
    if (game.matchState > 0 && body.pRole == Role::Referee && body.pPin == 0) FindDuty(game, body);
}
