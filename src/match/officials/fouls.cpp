/*
 * Decides whether a foul gets the offender disqualified. RiskDQ first asks IsFoul whether the
 * rules cover it, then lets each active referee judge by where he looks and whom he favours. The
 * verdict is only noted in pDeclare, which also keeps further fouls by the same man from being
 * judged.
 */
#include "match/officials/fouls.h"

#include "arena/ring_geometry.h"
#include "bodies/body_moves.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/officials/legal_men.h"
#include "match/officials/officials.h"

namespace {

constexpr int signals = -8;  // pReaction

/// Under strict rules, between legal men in the ring, and not in the heat of the first two seconds.
bool IsFoul(const GameState& game, const PlayerRecord& offender, const PlayerRecord& victim) {
    // The minutes count too, or the clock at 1:00 would look like the start again.
    const bool settled = game.matchSecs > 1 || game.matchMins > 0;
    if (game.matchState <= 0 || game.matchRules != Rules::Strict || !settled || offender.pDeclare != 0) return false;
    return LegalMan(game, offender) && InsideRing(game, offender) && (victim.pRole == Role::Referee || LegalMan(game, victim));
}

void Disqualify(PlayerRecord& offender) {
    offender.pDeclare = WinStyle::Disqualification;
    offender.pDeclareDelay = 0;
}

bool SeesIt(const GameState& game, const PlayerRecord& referee, const PlayerRecord& offender, const PlayerRecord& victim) {
    // With pDir above 0 he sees only what lies at a greater X; at the same X he sees nothing.
    const bool looksThere = referee.pDir > 0 ? referee.pX < offender.pX : referee.pX > offender.pX;
    return looksThere && TauntViable(referee) != TauntFit::None && InsideRing(game, referee) && !FindCorruption(game, referee, victim.id, offender.id);
}

void TurnOn(PlayerRecord& referee, const PlayerRecord& offender) {
    referee.pReaction = signals;
    referee.pFoc = offender.id;
    referee.pAgenda = Agenda::Pursue;
    referee.pAnger = 30;
    FaceTarget(referee, offender.pX);
    if (referee.pCarrying > 0) referee.pPickUp = PickUp::LetGo;
}

}  // namespace

void RiskDQ(GameState& game, PlayerRecord& offender, const PlayerRecord& victim) {
    if (!IsFoul(game, offender, victim)) return;
    // Adds the mean of both men's pPop, whether anyone sees the foul or not: 60 and 80 add 70.
    game.entScore = Whole(game.entScore + (offender.pPop + victim.pPop) / 2.0);
    if (game.no_refs == 0) return Disqualify(offender);
    for (int slot = game.no_wrestlers + 1; slot <= game.no_plays; ++slot) {
        PlayerRecord& referee = game.players[slot];
        if (referee.pRole != Role::Referee || referee.pActive <= 0) continue;
        // A referee who is the victim only signals; the disqualification must come from another
        // who sees it.
        if (referee.id == victim.id) referee.pReaction = signals;
        else if (SeesIt(game, referee, offender, victim)) {
            Disqualify(offender);
            TurnOn(referee, offender);
        }
    }
}
