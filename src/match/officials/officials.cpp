/*
 * Works out what there is to rule on one body, without changing any state. RefViable runs the
 * rules in a fixed order over one number, and one that applies overwrites what came before, so a
 * pin outranks a hold and both outrank a count-out. The number names the question, and
 * Ruling::Decided is added once the answer is settled. IsForTenCount and IsRuledOnTheSpot then
 * tell the rulings that need a count to ten from those that do not.
 */
#include "match/officials/officials.h"

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/viability.h"
#include "characters/relationships.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/officials/legal_men.h"
#include "moves/strikes/strike.h"

namespace {

constexpr int decided = Ruling::Decided;

bool CountsOutside(const GameState& game) { return game.matchCountOuts == CountOuts::Fast || game.matchCountOuts == CountOuts::Slow; }

bool IsDown(const GameState& game, const PlayerRecord& body) { return AttackViable(game, body) >= Reach::HandsAndKnees; }

// ---- Men who should not be there ----

bool ReturnsToCorner(const GameState& game, const PlayerRecord& body) {
    const bool partner = game.matchTeams == Teams::Tag && body.pRole == Role::Wrestler && body.pEliminated == 0;
    // Tests pTX and pTY instead of pX and pY, so a partner can be excused before he stands in his
    // corner.
    return partner && TagPosition(game, Whole(body.pTX), Whole(body.pTY + game.optOffsetY)) == body.pTeam;
}

bool IntrudesRing(const GameState& game, const PlayerRecord& body) {
    if (body.pChaosTim > 0 || LegalMan(game, body) || !InsideRing(game, body) || body.pPlatform == Platform::CageFrontInside || IsDown(game, body)) return false;
    // A wrestler who is still in may wait on something other than the floor, such as an apron;
    // managers and eliminated men may not.
    const bool mayWait = body.pPlatform != Platform::Floor && body.pRole == Role::Wrestler && body.pEliminated == 0;
    return !mayWait && !ReturnsToCorner(game, body);
}

bool KeepsManOutside(const GameState& game, const PlayerRecord& body) {
    if (!CountsOutside(game) || body.pGrappling == 0) return false;
    const PlayerRecord& held = game.players[body.pGrappling];
    // With the held man at 7 and the holder at 3, the holder is to blame; at equal counts, or
    // while the held man is at 5 or less, he is not.
    return LegalMan(game, held) && !InsideRing(game, held) && held.pOutCount > 5 && held.pOutCount > body.pOutCount;
}

// ---- Legal men, in the order in which one ruling replaces the other ----

void RuleOnBlood(const GameState& game, const PlayerRecord& body, int& ruling) {
    // Under ten-count rules a man who is down without blood is left to the count.
    const bool due = body.pBlood > 0 || game.matchKOs != KnockOuts::TenCount;
    if (game.matchBlood > 0 && due && IsDown(game, body) && body.pGrappler == 0) ruling = Ruling::Blood + (body.pBlood > 1 ? decided : 0);
}

/// A throw at the ropes drives him beyond them until they hold him back: that does not count.
bool StandsOnFloorOutside(const GameState& game, const PlayerRecord& body) {
    const bool stoodOutside = !InsideRingXY(game, Whole(body.pOldX), Whole(body.pOldY));
    return !InsideRing(game, body) && stoodOutside && body.pPlatform == Platform::Floor && AttackViable(game, body) > 0;
}

void RuleOnCountOut(const GameState& game, const PlayerRecord& body, int& ruling) {
    const bool outside = !InsideRing(game, body);
    if (CountsOutside(game)) {
        // With a referee in the match, a man held outside beyond a count of 5 is passed over here,
        // as KeepsManOutside can turn the ruling on his holder.
        if (outside && (game.no_refs == 0 || body.pGrappler == 0 || body.pOutCount <= 5)) ruling = Ruling::CountOut;
        // pOutCount serves the knock-out count too. A man counted to ten in the ring gets this
        // ruling first and RuleOnKnockOut then replaces it, so the order of the two calls matters.
        if (body.pOutCount >= 10) ruling = Ruling::CountOut + decided;
    } else if (game.matchCountOuts != CountOuts::Ignored && StandsOnFloorOutside(game, body) && body.pActive > Active::Arrived) {
        // There is no count in this mode: standing on the floor outside settles it at once.
        ruling = Ruling::CountOut + decided;
    }
}

bool CannotStand(const PlayerRecord& body) {
    constexpr Range fallsAndRises{Anim::Crumple, Anim::TurnOnAllFours};
    const bool crouches = Anim::Strike.Has(body.pAnim) && body.pLowerFrame == 10;
    // Once the count has begun, a dizzy man in his stance still cannot stand, so getting up dazed
    // does not end the question.
    const bool sways = body.pAnim == Anim::Stance && body.pDizzy > 0 && body.pOutCount > 0;
    return fallsAndRises.Has(body.pAnim) || crouches || body.pAnim == Attack::MuleKick || sways;
}

void RuleOnKnockOut(const GameState& game, const PlayerRecord& body, int& ruling) {
    if (game.matchKOs == KnockOuts::NoHealth) {
        const bool spent = body.pDT > game.optCrawlTim && body.pHealth < 1250 * game.optLength;
        // With optLength 2 the question opens below 2500 health and is decided below 100.
        if (IsDown(game, body) && spent && body.pGrappler == 0) ruling = Ruling::KnockOut + (body.pHealth < 100 ? decided : 0);
    } else if (game.matchKOs == KnockOuts::TenCount) {
        if ((body.pDT > game.optLieTim || body.pOutCount > 0) && CannotStand(body)) ruling = Ruling::KnockOut;
        if (body.pOutCount >= 10) ruling = Ruling::KnockOut + decided;
    }
}

bool LegalOpponent(const GameState& game, const PlayerRecord& body, int cyc) {
    // The test for 0 must come first, as it means that nobody has hold of him.
    return cyc > 0 && LegalMan(game, game.players[cyc]) && game.players[cyc].pTeam != body.pTeam;
}

void RuleOnHolds(const GameState& game, const PlayerRecord& body, int& ruling) {
    // 0 and 99 do not count as a stretch, while 2 and -2 settle it against him.
    const bool stretched = body.pStretched != 0 && body.pStretched != 99, givesUp = body.pStretched == 2 || body.pStretched == -2;
    if (game.matchSubs > 0 && stretched && LegalOpponent(game, body, body.pGrappler)) ruling = Ruling::Hold + (givesUp ? decided : 0);
    if (game.matchPins > 0 && LegalOpponent(game, body, body.pPinner)) ruling = Ruling::Pin;
    if (body.pPinCount >= 3) ruling = Ruling::Pin + decided;
}

}  // namespace

/// He may have come late, or be the one who has not walked out.
int FirstReferee(const GameState& game) {
    const auto first = std::ranges::find_if(game.players, [](const PlayerRecord& body) { return body.pRole == Role::Referee && body.pActive > 0; });
    return game.no_refs > 0 && first != game.players.end() ? first->id : 0;
}

bool IsForTenCount(const GameState& game, int ruling) {
    // Takes the decided part off, so that an open and a settled ruling get the same answer.
    const int question = ruling > decided && ruling < Ruling::Illegal ? ruling - decided : ruling;
    return question == Ruling::KnockOut ? game.matchKOs == KnockOuts::TenCount : question == Ruling::CountOut;
}

bool IsRuledOnTheSpot(const GameState& game, int ruling) { return ruling > 0 && ruling < Ruling::Illegal && !IsForTenCount(game, ruling); }

bool FallsCount(const GameState& game, const PlayerRecord& body) {
    if (game.matchRules == Rules::Hardcore) return true;
    return InsideRing(game, body) && (body.pPlatform == Platform::Floor || body.pPlatform > Platform::Items);
}

bool PinCounts(const GameState& game, const PlayerRecord& pinner, const PlayerRecord& pinned) {
    return game.matchState > 0 && game.matchPins > 0 && FallsCount(game, pinner) && LegalMan(game, pinner) && LegalMan(game, pinned);
}

int RefViable(const GameState& game, const PlayerRecord& body) {
    const bool takesPart = body.id > 0 && body.pActive > 0 && body.id != game.matchEnter && body.pRole != Role::Referee;
    if (game.matchState <= 0 || game.matchPromo != 0 || !takesPart) return Ruling::None;
    int ruling = IntrudesRing(game, body) || KeepsManOutside(game, body) ? int{Ruling::Illegal} : int{Ruling::None};
    // For a man without the legal role, intruding or keeping another outside is all that can be
    // ruled on.
    if (body.pRole != Role::Wrestler || !LegalMan(game, body)) return ruling;
    RuleOnBlood(game, body, ruling);
    RuleOnCountOut(game, body, ruling);
    // Where falls do not count, only blood and count-outs can replace the first ruling.
    if (!FallsCount(game, body)) return ruling;
    RuleOnKnockOut(game, body, ruling);
    RuleOnHolds(game, body, ruling);
    return ruling;
}

bool FindCorruption(const GameState& game, const PlayerRecord& referee, int against, int favoured) {
    constexpr int shown = 0;
    // An id of 0 skips its half. Either a rivalry with the one or a friendship with the other is
    // enough.
    const bool hostile = against > 0 && FindRivalry(game, referee.pChar, game.players[against].pChar, shown);
    return hostile || (favoured > 0 && FindFriendship(game, referee.pChar, game.players[favoured].pChar, shown));
}
