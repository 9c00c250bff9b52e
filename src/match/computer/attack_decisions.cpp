/*
 * Decides whether a computer's man strikes, grabs or covers the one he focuses on. DecideAttack
 * asks how high the target can be hit, then lets Attack roll for a blow or a grab and Pin for a
 * cover. They only leave orders in pAttack, pGrapple and pPin of the body. The first half of the
 * code judges whom it makes sense to attack, by team, match rules and role; AttackSensible brings
 * that together and Attack asks it last.
 */
#include "match/computer/attack_decisions.h"

#include <cmath>
#include <cstdint>

#include "arena/ring_geometry.h"
#include "arena/things_at_hand.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "match/computer/computer_steps.h"
#include "match/match_clock.h"
#include "match/officials/bribes.h"
#include "match/officials/legal_men.h"
#include "match/officials/officials.h"
#include "moves/hits.h"

// ---- Whom it makes sense to attack ----

namespace {

bool IsDown(const GameState& game, const PlayerRecord& body) { return AttackViable(game, body) >= Reach::HandsAndKnees; }

bool AreEnemies(const GameState& game, int one, int other) {
    // It is enough that one of the two names the other as an enemy; the feeling need not be
    // mutual.
    const auto names = [&](int character, int relation, int named) { return game.characters[character].charRelationship[relation] == named; };
    for (int relation : {int{Relation::Enemy}, int{Relation::RealEnemy}})
        if (one > 0 && other > 0 && (names(one, relation, other) || names(other, relation, one))) return true;
    return false;
}

/// cyc 0 is on nobody's side.
bool IsOnSideOf(const GameState& game, const PlayerRecord& body, int cyc) { return cyc > 0 && game.players[cyc].pTeam == body.pTeam; }
// Not the opposite of IsOnSideOf: for cyc 0 both are false, so nobody counts neither as a friend
// nor as a foe.
bool IsAgainst(const GameState& game, const PlayerRecord& body, int cyc) { return cyc > 0 && game.players[cyc].pTeam != body.pTeam; }

/// Whoever eliminates somebody else does him a favour.
bool LeavesRivalsAlone(const GameState& game, const PlayerRecord& body, const PlayerRecord& victim) {
    if (game.matchType != Aim::Elimination) return false;
    const bool rival = victim.pTeam != body.pTeam;
    // The victim is busy with somebody from another team than the body's, so he is left to his
    // work, even when he is a partner.
    if (IsAgainst(game, body, victim.pGrappling) || IsAgainst(game, body, victim.pPinning)) return true;
    const bool isCountedDown = game.matchKOs == KnockOuts::TenCount && RefViable(game, victim) == Ruling::KnockOut;
    // A rival who is held, pinned or being counted out by ten is already on his way out.
    return rival && (victim.pGrappler > 0 || victim.pPinner > 0 || isCountedDown);
}

/// When two others settle it, a spent man no longer gets there: the later, the fresher he has to be.
bool ComesTooLate(const GameState& game, const PlayerRecord& body, const PlayerRecord& victim) {
    // The bar rises with Lateness: with optLength 2 it is 5000 health at 0.5 and 9000 at 0.9.
    const bool spent = body.pHealth < 5000 * game.optLength * Lateness(game);
    // Pins by or on his own side do not count here: a spent man still tries to save a partner who
    // is being pinned.
    return spent && (IsAgainst(game, body, victim.pPinning) || IsAgainst(game, body, victim.pPinner));
}

bool SuitsFighter(const GameState& game, const PlayerRecord& body, const PlayerRecord& victim) {
    // A rival whom a partner holds or pins counts as own side, so the partner is not disturbed.
    // This is also true when the body holds him itself.
    const bool ownSide = victim.pTeam == body.pTeam || IsOnSideOf(game, body, victim.pGrappler) || IsOnSideOf(game, body, victim.pPinner);
    return !ownSide && !LeavesRivalsAlone(game, body, victim) && !ComesTooLate(game, body, victim);
}

/// A referee only lays hands on those who have no business in the ring.
bool SuitsReferee(const GameState& game, const PlayerRecord& victim) {
    if (victim.pRole == Role::Wrestler && victim.pEliminated == 0) return false;
    // Another referee may be attacked anywhere, others only inside the ring, and nobody who is
    // down.
    return !IsDown(game, victim) && (victim.pRole == Role::Referee || InsideRing(game, victim));
}

bool DeservedByReferee(const GameState& game, const PlayerRecord& body, const PlayerRecord& referee) {
    if (game.matchState >= 0 || body.pRole == Role::Wrestler) return false;
    // There must be a winner, and neither the win nor the referee's award may have gone to his own
    // side.
    if (game.matchWinner == 0 || IsOnSideOf(game, body, game.matchWinner) || IsOnSideOf(game, body, referee.pRefAward)) return false;
    // In an elimination match the one whom the referee sent out must not be from another team; 0
    // for nobody passes.
    return game.matchType != Aim::Elimination || !IsAgainst(game, body, referee.pRefVictim);
}

bool SuitsHisSide(const GameState& game, const PlayerRecord& body, const PlayerRecord& victim) {
    if (body.pRole != Role::Referee && !SuitsFighter(game, body, victim)) return false;
    if (body.pRole == Role::Referee && !SuitsReferee(game, victim)) return false;
    return victim.pRole != Role::Referee || DeservedByReferee(game, body, victim);
}

}  // namespace

bool LeavesToOthers(const GameState& game, const PlayerRecord& body, const PlayerRecord& victim) {
    // SuitsFighter takes a victim in the body's own hold for one of his side, so that case is
    // excepted here.
    const bool hasHim = victim.pGrappler == body.id || victim.pPinner == body.id;
    return game.matchState > 0 && body.pRole != Role::Referee && body.pAnger <= 0 && victim.id > 0 && !hasHim && !SuitsFighter(game, body, victim);
}

bool AttackSensible(GameState& game, PlayerRecord& attacker, const PlayerRecord& victim) {
    // Now and then enmity breaks through. The anger set here already counts in the next line,
    // where it overrides sides and roles.
    if (Rnd(game, 0, 1000) == 0 && AreEnemies(game, attacker.pChar, victim.pChar)) attacker.pAnger = 10;
    if (attacker.pAnger <= 0 && !SuitsHisSide(game, attacker, victim)) return false;
    // Somebody getting up is spared, unless he holds or pins another at that moment. Anger does
    // not change this, nor the bribe below.
    const bool isSpared = IsDown(game, victim) && RisingImmunity(game, victim) && victim.pGrappling == 0 && victim.pPinning == 0;
    if (isSpared) Trace(game, game.characters[attacker.pChar].charName + " won't attack " + game.characters[victim.pChar].charName + " because getting up.");
    const bool keepsHisWord = victim.id == game.matchPlayer && IsBought(game, attacker);
    return !isSpared && !keepsHisWord;
}

// ---- When he attacks ----

namespace {

/// All restraints together go far beyond 32 bits.
using Restraint = std::int64_t;

// The cap comes before the conversion, since a larger number would not fit an int. It does no
// harm: whatever is above 10 means no attack.
int Draw(GameState& game, Restraint below) { return Whole(std::min(game.random.Real() * static_cast<double>(below), 1e9)); }

int ByLevel(const GameState& game) {
    // The range of the roll by level. Attack goes on with 0 to 10, so 200 makes an attack rare and
    // 10 lets practically each roll through.
    constexpr int intensity[] = {200, 100, 50, 25, 10, 10};
    int result = intensity[std::clamp(game.optLevel, 0, 5)];
    // These caps only make him fiercer: a level that gives 25 stays at 25 in a rated match, while
    // 200 becomes 50.
    if (game.gamMode == Career::Booker && game.matchRated > 0) result = std::min(result, 50);
    if (game.gamMode > Career::None && game.gamSchedule[game.gamDate] == Show::InterPromotional) result = std::min(result, 10);
    return result;
}

bool IsBusy(const PlayerRecord& body) { return body.pGrappling > 0 || body.pPinning > 0; }

/// What makes somebody calm hold back.
Restraint Manners(const GameState& game, const PlayerRecord& body, const PlayerRecord& focus, int height) {
    const bool helpless = height > Reach::Standing && !IsBusy(focus);
    const bool elsewhere = focus.pPlatform > Platform::Items && focus.pPlatform != body.pPlatform;
    const bool escapes = MustEscape(game, body) && body.pAgenda == Agenda::Wander && height > Reach::Standing;
    // The factors multiply. A helpless focus with no pDT left counts 2 * 2 = 4, and if the body is
    // also taunting, 40.
    const struct { bool holds; int factor; } manners[] = {
        {helpless, 2}, {helpless && focus.pDT <= 0, 2}, {body.pOutCount > 5, 2}, {body.pTaunt > 0, 10}, {IsOutOfPlay(game, body), 10},
        {IsOutOfPlay(game, focus), 10}, {game.matchState <= 0, 10}, {elsewhere, 10}, {escapes, 10},
        {body.pAgenda == Agenda::Climb && OnFloorOrApron(body), 2},
    };
    Restraint product = 1;
    for (const auto& [holds, factor] : manners) product *= holds ? factor : 1;
    return product;
}

Restraint Intensity(const GameState& game, const PlayerRecord& body, const PlayerRecord& focus, int height) {
    Restraint intensity = focus.pControl > 0 ? ByLevel(game) : 25;
    // Anger drops the manners but not the cage factor below, so even an angry man on the cage
    // seldom breaks off his climb.
    if (body.pAnger <= 0) intensity *= Manners(game, body, focus, height);
    if (game.arenaCage > 0 && IsOnCage(body)) intensity *= MustEscape(game, body) ? 10000 : 100;
    return intensity;
}

// ---- How he attacks ----

constexpr double fromAfar = 300;

double ReachOf(const GameState& game, const PlayerRecord& body, const PlayerRecord& focus) {
    if (body.pPlatform >= Platform::BackRightPost) return fromAfar;
    // Somebody running towards him is met from afar; one running away must be within 50. This
    // comes before the weapon, which then adds nothing.
    if (focus.pAnim == Anim::Walk && focus.pRunUp > 0) return Facing(focus, body.pX) ? fromAfar : 50;
    return body.pHolding > 0 && HoldsLongWeapon(game, body) ? 100 * 4 / 3.0 : 100;
}

constexpr int grab = WantedBlow::Big + 1;

/// One of the first attacks, or a grab.
int ChooseOrder(int roll, bool quick) {
    // Both mixes have eleven entries for rolls 0 to 10, so a higher roll must not get here. The
    // quick one gives 1 four times in eleven, the full one twice, with more of 3 and 4.
    constexpr int quickMix[] = {1, 1, 1, 1, 2, 2, 3, 4, 4, 4, 4};
    constexpr int fullMix[] = {1, 1, 2, 3, 3, 3, 4, 4, 4, 4, 4};
    return (quick ? quickMix : fullMix)[roll];
}

bool MayGrab(const GameState& game, const PlayerRecord& body, const PlayerRecord& focus) {
    // Where a count-out eliminates, an opponent on the apron is not pulled down by somebody
    // standing on the floor.
    const bool dragsFromApron = game.matchCountOuts == CountOuts::Elimination && body.pPlatform == Platform::Floor &&
                                Platform::SideAprons.Has(focus.pPlatform);
    return game.matchFists == 0 && !dragsFromApron;
}

void Attack(GameState& game, PlayerRecord& body, const PlayerRecord& focus, int height) {
    // One roll serves twice: up to 10 it means an attack, and its value then chooses which.
    const int roll = Draw(game, Intensity(game, body, focus, height));
    if (roll > 10) return;
    const double reach = ReachOf(game, body, focus);
    const bool above = body.pPlatform >= Platform::BackRightPost;
    // From a post he need not be in line. AttackSensible stands last because it draws a random
    // number and may make the body angry.
    if (std::abs(body.pX - focus.pX) > reach || !(above || InLine(game, body, focus, 20)) || !AttackSensible(game, body, focus)) return;
    const bool quick = reach != fromAfar && height == Reach::Standing && focus.pPlatform < Platform::BackRightPost && body.pRunUp <= 0;
    const int order = ChooseOrder(roll, quick);
    // A referee skips the big blow and a forbidden grab is dropped; the body then gets no new
    // order from this roll.
    if (order < WantedBlow::Big || (order == WantedBlow::Big && body.pRole != Role::Referee)) body.pAttack = order;
    if (order == grab && MayGrab(game, body, focus)) body.pGrapple = focus.id;
}

/// The longer he will stay down and the more he is spent, the surer. The later in a match, the less he waits, except over a player.
bool WantsToCover(GameState& game, const PlayerRecord& focus) {
    const double patience = focus.pControl == Control::Computer ? 1 - Lateness(game) : 1;
    // With pDT 200 and 10000 health the range is 500 - 200 + 100 = 400, and 6 of its numbers lead
    // to a cover. Over a computer's man at Lateness 0.5 it is 200, twice as likely.
    return game.random.Below(Whole((500 - focus.pDT + focus.pHealth / 100) * patience)) <= 5;
}

void Pin(GameState& game, PlayerRecord& body, const PlayerRecord& focus, int height) {
    const bool lies = height >= Reach::HandsAndKnees && focus.pDT > 100;
    if (game.matchState <= 0 || game.matchPins <= 0 || !lies || body.pPinning > 0 || focus.pPinner > 0) return;
    if (!WantsToCover(game, focus)) return;
    const bool near = std::abs(body.pX - focus.pX) <= 100 && InLine(game, body, focus, 20);
    // Both must be legal men and falls must count where the body is, or the cover would bring
    // nothing.
    if (!near || !LegalMan(game, body) || !LegalMan(game, focus) || !FallsCount(game, body)) return;
    body.pPin = focus.id;
    // The cover replaces a blow or grab that Attack may have ordered just before, which is why Pin
    // runs second.
    body.pAttack = body.pGrapple = 0;
}

}  // namespace

void DecideAttack(GameState& game, PlayerRecord& body) {
    // No decision without a focus, while pPickUp is below 0, or during the tutorial.
    if (body.pFoc == 0 || body.pPickUp < 0 || game.gamTutorial > 0) return;
    const PlayerRecord& focus = game.players[body.pFoc];
    const int height = AttackViable(game, focus);
    if (height == Reach::None) return;
    Attack(game, body, focus, height);
    Pin(game, body, focus, height);
}
