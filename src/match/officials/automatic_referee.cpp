/*
 * Applies the rules to one person per call of AutoRef, and takes over the counting when the match
 * has no referee. RefViable names the situation, the RuleOn functions count or announce, and a
 * declaration kept in pDeclare is carried out some calls later through DeclareFall or EndMatch.
 * Counts, timers and declarations live in the player records, so each function picks up where the
 * last call left off. Leaving the ring, fouls and furniture are handled with or without a referee.
 */
#include "match/officials/automatic_referee.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/match_end.h"
#include "match/officials/declarations.h"
#include "match/officials/legal_men.h"
#include "match/officials/officials.h"
#include "ui/banner.h"

namespace {

constexpr int soonOver = 9980;  // the tick of a pin or hold that was broken

// ---- A declaration waits a moment before it is carried out ----

void Announce(PlayerRecord& body, int declaration) {
    body.pDeclare = declaration;
    body.pDeclareDelay = 0;
}

/// Once for each situation.
void AnnounceOnce(PlayerRecord& body, int declaration) {
    // pChecked outlasts the declaration, so the same situation is not announced again after it was
    // carried out. A rope break sets it as well and thereby bars the fall.
    if (body.pDeclare > 0 || body.pChecked > 0) return;
    Announce(body, declaration);
    body.pChecked = 1;
}

// AutoRef adds 1 to the delay at the start of each call, so by default a declaration falls due in
// the tenth call after the one that made it.
bool IsDue(const PlayerRecord& body, int declaration, int delay = 10) { return body.pDeclare == declaration && body.pDeclareDelay >= delay; }

void CarryOut(GameState& game, PlayerRecord& body, int winStyle, int scorer, PlayerRecord& victim) {
    game.matchWinStyle = winStyle;
    // Cleared before the fall is declared, so that the next call does not carry it out again.
    body.pDeclare = 0;
    DeclareFall(game, scorer, victim);
}

// ---- Pins and holds ----

bool TouchesRope(const GameState& game, const PlayerRecord& one, const PlayerRecord& other) {
    // Ropes save nobody under the looser rules.
    return game.matchRules == Rules::Strict && (one.pRopes > 0 || other.pRopes > 0);
}

void CallRopeBreak(GameState& game, const PlayerRecord& place, PlayerRecord& freed, int score) {
    ProduceSound(game, place, sRopeBreak, 0.75);
    Pop(game, freed.id, Crowd::Mixed, 1);
    game.entScore += score;
    PostMessage(game, "Rope Break!");
    game.comTim = 50;
    freed.pChecked = 1;
}

void StrikeCount(GameState& game, PlayerRecord& pinner, PlayerRecord& pinned) {
    // The cap keeps the count within the ten spoken numbers, as it also picks the sound.
    pinned.pPinCount = std::min(pinned.pPinCount + 1, 10);
    pinner.pCountTim = 0;
    StepSound(game, pinner, 0.75);
    game.entScore += pinner.pPop;
    ProduceSound(game, pinner, sLowImpact[1 + game.random.Below(2)], 0.25);
    ProduceSound(game, pinner, sCount[pinned.pPinCount], 1);
    CauseChaos(game, 100);
}

void CountPin(GameState& game, PlayerRecord& pinner) {
    constexpr int between = 25;
    PlayerRecord& pinned = game.players[pinner.pPinning];
    // pPinning is 0 when he pins nobody, which leads to the record with id 0.
    if (pinned.id == 0 || RefViable(game, pinned) != Ruling::Pin) return;
    // Remembered so that RuleOnPin can still find the victim when the pin itself has ended before
    // the declaration is due.
    pinner.pRefVictim = pinned.id;
    pinner.pCountTim += 1;
    // A strike falls in every 26th call, so three take 78 calls if nothing interrupts them.
    if (pinner.pCountTim <= between || pinned.pChecked > 0) return;
    // Ropes are looked at only when a strike is due; touching them between strikes does not break
    // the pin.
    if (!TouchesRope(game, pinner, pinned)) return StrikeCount(game, pinner, pinned);
    CallRopeBreak(game, pinner, pinned, pinned.pPop);
    pinner.pAnimTim = soonOver;
}

void RuleOnPin(GameState& game, PlayerRecord& pinner) {
    CountPin(game, pinner);
    PlayerRecord& pinned = game.players[pinner.pRefVictim];
    const bool isHis = pinned.pPinner == pinner.id;  // whom he once held down may lie under somebody else
    if (isHis && pinned.pPinCount >= 3) AnnounceOnce(pinner, WinStyle::Pinfall);
    if (IsDue(pinner, WinStyle::Pinfall)) CarryOut(game, pinner, WinStyle::Pinfall, pinner.id, pinned);
}

void RuleOnHold(GameState& game, PlayerRecord& held, int ruling) {
    const PlayerRecord& holder = game.players[held.pGrappler];
    if (ruling == Ruling::Hold) {
        // Keeps a count to ten from building up while he is held.
        held.pCountTim = 0;
        if (held.pStretchTim > 10 && held.pChecked == 0 && TouchesRope(game, held, holder)) {
            CallRopeBreak(game, held, held, holder.pPop);
            held.pStretchTim = soonOver;
        }
    }
    // Hold is 2 and Decided adds 10, so 12 means that he has given up.
    if (ruling == Ruling::Hold + Ruling::Decided && held.pDeclare == 0 && held.pChecked == 0) {
        AnnounceOnce(held, WinStyle::Submission);
        // The hold may be released during the delay, so the man who earned the fall is noted now.
        held.pRefAward = holder.id;
    }
    if (IsDue(held, WinStyle::Submission)) CarryOut(game, held, WinStyle::Submission, held.pRefAward, held);
}

// ---- Counts to ten ----

/// Counts everybody with this ruling together and returns the one nearest to ten.
int RaiseCounts(GameState& game, int ruling) {
    int leader = 0;
    for (PlayerRecord& body : game.players) {
        const bool isDown = ruling == Ruling::KnockOut;
        // Outside the ring, somebody held by another is not counted beyond 6, so a count-out
        // cannot be forced by holding him there.
        if (RefViable(game, body) != ruling || (!isDown && body.pGrappler > 0 && body.pOutCount > 5)) continue;
        body.pOutCount = std::min(body.pOutCount + 1, 10);
        // Resets the timer of everybody counted, so that people in the same plight share one count
        // instead of each starting his own.
        body.pCountTim = 0;
        // The score grows with the count: a pPop of 8 at a count of 4 adds 8 / 4 * 4 / 2 = 4.
        if (isDown) game.entScore += Whole(body.pPop / 4.0 * body.pOutCount / 2);
        if (leader == 0 || body.pOutCount > game.players[leader].pOutCount) leader = body.id;
    }
    return leader;
}

void CountToTen(GameState& game, PlayerRecord& body, int ruling, int between) {
    body.pCountTim += 1;
    if (body.pCountTim <= between) return;
    body.pCountTim = 0;
    const int leader = RaiseCounts(game, ruling), count = game.players[leader].pOutCount;
    // Nobody was counted, so there is no number to call.
    if (leader == 0) return;
    // The knock-out count gets louder as it goes, from 0.55 at 1 to 1.0 at 10.
    ProduceSound(game, sCount[count], ruling == Ruling::KnockOut ? 0.5 + count / 20.0 : 1);
    if (ruling == Ruling::CountOut) game.entScore += 10 * count;
    if (count >= 8) Pop(game, leader, Crowd::Mixed, 1);
}

void RuleOnKnockOut(GameState& game, PlayerRecord& body, int ruling) {
    if (ruling == Ruling::KnockOut && game.matchKOs == KnockOuts::TenCount) CountToTen(game, body, ruling, 20);
    if (ruling == Ruling::KnockOut + Ruling::Decided) AnnounceOnce(body, WinStyle::KnockOut);
    // The scorer is 0, because no single man is credited with the fall.
    if (IsDue(body, WinStyle::KnockOut)) CarryOut(game, body, WinStyle::KnockOut, 0, body);
}

void RuleOnBlood(GameState& game, PlayerRecord& body, int ruling) {
    if (game.matchBlood <= 0) return;
    if (ruling == Ruling::Blood + Ruling::Decided) AnnounceOnce(body, WinStyle::Blood);
    if (IsDue(body, WinStyle::Blood)) CarryOut(game, body, WinStyle::Blood, 0, body);
}

void RuleOnCountOut(GameState& game, PlayerRecord& body, int ruling) {
    if (game.matchCountOuts != CountOuts::Fast && game.matchCountOuts != CountOuts::Slow) return;
    // Fast is 1 and Slow is 2, which makes 50 or 100 calls between the numbers.
    if (ruling == Ruling::CountOut) CountToTen(game, body, ruling, 50 * game.matchCountOuts);
    if (ruling == Ruling::CountOut + Ruling::Decided && body.pDeclare == 0) Announce(body, WinStyle::Escape);
    // Escape serves here only as the waiting mark; the fall is recorded as a disqualification.
    // RuleOnLeaving uses the same mark, but under other count-out rules, so the two never meet.
    if (IsDue(body, WinStyle::Escape)) CarryOut(game, body, WinStyle::Disqualification, 0, body);
}

void StandInForReferee(GameState& game, PlayerRecord& body) {
    RuleOnPin(game, body);
    // Read after the pin was ruled on, since a fall declared there may have changed his situation.
    const int ruling = RefViable(game, body);
    RuleOnHold(game, body, ruling);
    RuleOnKnockOut(game, body, ruling);
    RuleOnBlood(game, body, ruling);
    RuleOnCountOut(game, body, ruling);
}

// ---- What no referee needs to see ----

/// Whose feet touch the floor outside has lost, or escaped.
void RuleOnLeaving(GameState& game, PlayerRecord& body) {
    if (game.matchCountOuts < CountOuts::Elimination) return;
    if (RefViable(game, body) == Ruling::CountOut + Ruling::Decided && body.pDeclare == 0) Announce(body, WinStyle::Escape);
    if (!IsDue(body, WinStyle::Escape)) return;
    // Under Elimination he loses a fall by touching the floor. Under Victory the code below ends
    // the match with his id instead.
    if (game.matchCountOuts == CountOuts::Elimination) return CarryOut(game, body, WinStyle::Escape, 0, body);
    game.matchWinStyle = WinStyle::Escape;
    body.pDeclare = 0;
    EndMatch(game, body.id);
}

void RuleOnFoul(GameState& game, PlayerRecord& body) {
    // The signal sounds at 5 and the fall follows at 15, so it is heard first.
    if (body.pDeclare == WinStyle::Disqualification && body.pDeclareDelay == 5) ProduceSound(game, sDQ);
    if (IsDue(body, WinStyle::Disqualification, 15)) CarryOut(game, body, WinStyle::Disqualification, 0, body);
}

}  // namespace

void AutoRef(GameState& game, PlayerRecord& body) {
    // Comes before all rulings, since they measure their delays by it.
    if (body.pDeclare > 0) body.pDeclareDelay += 1;
    if (game.no_refs == 0) StandInForReferee(game, body);
    RuleOnLeaving(game, body);
    RuleOnFoul(game, body);
    // The declaration is made elsewhere; pRefAward names who gets the credit.
    if (IsDue(body, WinStyle::Furniture)) CarryOut(game, body, WinStyle::Furniture, body.pRefAward, body);
}
