/*
 * Checks a man in mid-air against the other players and settles what happens when he meets one.
 * FindFlyingImpacts freezes his place and reach in a Flight, FindContact sorts each possible
 * victim into no contact, standing or lying, and the branch that follows deals the result. A
 * standing man may catch him and go straight into a move of his own; otherwise he is hit and
 * staggers, while a lying man takes the full weight. Each meeting clears the flyer's mark for that
 * victim in pMultiSting, which is what keeps the same two from meeting again.
 */
#include <cmath>

#include "arena/smashes.h"
#include "arena/stings.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/injuries.h"
#include "bodies/selling.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/flights/dive.h"
#include "moves/hits.h"
#include "moves/impacts.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "promos/happenings.h"

namespace {

enum class Contact { None, Standing, Lying };

/// The flyer as he was when the frame began: what a hit changes counts for the next.
struct Flight {
    // A live reference: his pY, pAnim and pDir are read as they stand at that moment, and only the
    // fields below are frozen.
    PlayerRecord& flyer;
    int range, pain, style, weapon;
    double x, ground;
};

Contact FindContact(const GameState& game, const Flight& flight, const PlayerRecord& victim) {
    const PlayerRecord& flyer = flight.flyer;
    // A flyer who is held reaches nobody, because None fails both branches below.
    const int target = flyer.pAnim == Anim::Held ? int(Reach::None) : AttackViable(game, victim);
    // From BackRightPost upward the depth window stretches from the victim's pY to his pGround:
    // with pY 200 and pGround 300 a standing man is met by a flyer whose ground lies between 185
    // and 315.
    const double way = std::abs(victim.pX - flight.x), line = victim.pPlatform >= Platform::BackRightPost ? victim.pGround : victim.pY;
    const bool faces = Facing(flyer, victim.pX);
    if (target == Reach::Standing || target == Reach::Low) {
        // The limb's y includes the camera offset and pY does not, so camY comes off before they
        // are compared.
        const double head = victim.pLimb[Slot::Head]->y - game.camY;
        const bool level = Within(flight.ground, victim.pY - 15, line + 15) && Within(flyer.pY, head + 20, victim.pY);
        // With a range of 40 he meets a man he faces within 40, but one behind him only within 20.
        return level && way < flight.range && (faces || way < flight.range / 2.0) ? Contact::Standing : Contact::None;
    }
    if (target == Reach::None || flight.style != DiveAt::Lying) return Contact::None;
    const bool level = Within(flight.ground, line - 20, line + 20) && Within(flyer.pY, victim.pY - 40, victim.pY + 20);
    // A lying man is easier to reach: a range of 40 becomes 60 when the flyer faces him and 40
    // when he does not.
    return level && way < 1.5 * flight.range && (faces || way < flight.range) ? Contact::Lying : Contact::None;
}

// ---- Catches ----

enum class Turn { Stays, SameWay, Opposite };
// Equal ends name a single move; otherwise one is drawn between them, so the numbers from first to
// last must all be moves that can begin at this tick.
struct Catch { int first, last, tick; Turn turn; };  ///< one of several moves, entered in its middle
constexpr Catch catches[] = {
    {Anim::FallingFacebuster, Anim::FallingFacebuster, 6, Turn::SameWay},
    {Anim::CodeBreaker, Anim::CodeBreaker, 13, Turn::Stays},
    {Anim::ShoulderBoulder, Anim::SamoanDrop, 14, Turn::Opposite},
    {Anim::Powerslam, Anim::Powerslam, 5, Turn::SameWay},
    {Anim::Hurricanranna, Anim::Hurricanranna, 14, Turn::Stays},
    {Anim::BellyToBellySuplex, Anim::BellyToBellySuplex, 10, Turn::Opposite},
    {Anim::Piledriver, Anim::Piledriver, 14, Turn::Opposite},
    {Anim::PressSlam, Anim::PressSlam, 13, Turn::SameWay},
    {Anim::HeadlockTakedown, Anim::HeadlockTakedown, 4, Turn::Stays},
    {Anim::StallingSuplex, Anim::StallingSuplex, 11, Turn::Opposite},
    {Anim::ChokeSlam, Anim::ChokeSlam, 4, Turn::Opposite},
    {Anim::NorthernLightsSuplex, Anim::NorthernLightsSuplex, 6, Turn::Opposite},
    {Anim::Snapmare, Anim::Snapmare, 6, Turn::SameWay},
    {Anim::Tombstone, Anim::Tombstone, 9, Turn::SameWay},
    {Anim::Spinebuster, Anim::InvertedAtomicDrop, 6, Turn::Opposite},
    {Anim::JumpingFacebuster, Anim::JumpingFacebuster, 6, Turn::Opposite},
};
/// Of a man who comes with his back or his legs first.
constexpr Catch backCatches[] = {
    {Anim::FallingNeckbreaker, Anim::FallingNeckbreaker, 6, Turn::Opposite},
    {Anim::ReverseShoulderBreaker, Anim::CrucifixPowerbomb, 10, Turn::Opposite},
    {Anim::BurningHammer, Anim::BurningHammer, 14, Turn::SameWay},
};

bool IsCaught(GameState& game, const PlayerRecord& flyer, const PlayerRecord& victim) {
    if (victim.pTeam == flyer.pTeam || victim.pRole == Role::Referee || IsOnCage(victim) || PlaysAlong(game, victim)) return false;
    // A skill of 90 gives (150 - 90) / 2 = 30, and a draw of 5 or less catches; reaching out cuts
    // the 30 to 15 and so about doubles the odds.
    int chances = Whole((150 - victim.pStat[Stat::Skill]) / 2);
    if (victim.pAnim == Anim::ReachStanding) chances /= 2;
    // A catcher in his special needs no draw and catches even a flyer in his; any other catcher
    // fails against a flyer in his special.
    return victim.pSpecial > 0 || (Rnd(game, 0, chances) <= 5 && flyer.pSpecial <= 0);
}

bool ShowsHisBack(GameState& game, int dive) {
    constexpr int always[] = {Aerial::SwantonBomb, Aerial::ElbowDrop, Aerial::ReverseElbowDrop, Aerial::SomersaultSenton, Aerial::SomersaultLegDrop, Aerial::SpinningHeelKick, Aerial::FrontDropkick};
    const bool sometimes = dive == Aerial::LegDrop || dive == Aerial::DoubleAxeHandle;
    return FindInArray(always, dive) || (sometimes && Rnd(game, 0, 2) == 0);
}

void CatchHim(GameState& game, PlayerRecord& flyer, PlayerRecord& catcher) {
    // Drawn first, while pAnim still holds the dive that decides between the two tables.
    const Catch& move = ShowsHisBack(game, flyer.pAnim) ? RndArray(game, backCatches, 0) : RndArray(game, catches, 0);
    PainSound(game, catcher, 1);
    Pop(game, flyer.id, Crowd::Mixed, 1);
    game.entScore += 4 * catcher.pPop;
    ProduceSound(game, catcher, sLowImpact[1 + game.random.Below(2)]);
    ImpactChecks(game, flyer.id, catcher);
    const double height = flyer.pY;
    // Both must share depth, ground and platform before the move begins; the old height goes to
    // StaySeenAt.
    flyer.pY = catcher.pY;
    StaySeenAt(flyer, flyer.pX, height);
    flyer.pGround = catcher.pGround;
    flyer.pPlatform = catcher.pPlatform;
    ExecuteMove(game, catcher, flyer, move.first == move.last ? move.first : Rnd(game, move.first, move.last), move.tick);
    // Comes after ExecuteMove so that it has the last word: a flyer with pDir 1 leaves the catcher
    // at 1 for SameWay and at -1 for Opposite.
    if (move.turn != Turn::Stays) catcher.pDir = move.turn == Turn::SameWay ? flyer.pDir : -flyer.pDir;
}

// ---- Hits ----

void Hurt(GameState& game, PlayerRecord& flyer, PlayerRecord& victim, int damage) {
    victim.pHealth -= damage;
    // Health comes off first, so GetDT sees what he has left.
    victim.pDT = GetDT(game, victim, damage);
    // Heat passes from one to the other: 200 damage moves 20, and 10.0 keeps the fraction of
    // smaller hits.
    flyer.pHeat += damage / 10.0;
    victim.pHeat -= damage / 10.0;
    game.entScore += damage;
}

// Pain is scaled by strength as a percentage: 300 with a strength of 80 does 240.
int DamageOf(const Flight& flight) { return Whole(flight.pain / 100.0 * flight.flyer.pStat[Stat::Strength]); }

void SlowDown(PlayerRecord& flyer, int part) {
    // Dividing only above `part` leaves him at least 1 of speed: with part 4, 12 becomes 3 while 3
    // stays 3.
    if (std::abs(flyer.pFlight) > part) flyer.pFlight /= part;
}

/// Two bodies do not stand in one depth.
void Separate(PlayerRecord& flyer, PlayerRecord& victim) {
    constexpr int gap = 5;
    if (flyer.pY >= victim.pY) return;
    flyer.pY += gap;
    victim.pY -= gap;
}

void HitStanding(GameState& game, const Flight& flight, PlayerRecord& victim) {
    constexpr int fromAbove = 30, driven = 100;
    PlayerRecord& flyer = flight.flyer;
    // A dive meant for a lying man does half to one on his feet, 120 instead of 240.
    const int damage = flight.style == DiveAt::Lying ? DamageOf(flight) / 2 : DamageOf(flight);
    PainSound(game, victim, 1);
    Pop(game, flyer.id, Crowd::Mixed, 0.5);
    ProduceSound(game, victim, sHighImpact[3 + game.random.Below(2)]);
    Hurt(game, flyer, victim, damage);
    victim.pHP = 0;
    if (flight.weapon > 0) WeaponImpact(game, flyer, victim, 1, flight.weapon);
    RiskHeadDamage(game, victim.id, 1);
    ImpactChecks(game, flyer.id, victim);
    ChangeAnim(victim, Anim::Stagger);
    victim.pHurtTim = 5;
    // He is driven 100 away from the flyer: at 300 with the flyer at 320 he makes for 200.
    victim.pStagger = victim.pX + (victim.pX < flyer.pX ? -driven : driven);
    victim.pSell = GetSellAnim(game, victim, 1);
    victim.pSellTim = 0;
    SlowDown(flyer, 4);
    const bool headOn = flyer.pAnim == Aerial::FlyingClothesline || flyer.pAnim == Aerial::ShoulderBlock;
    // A smaller pY is higher, so the flyer must be more than 30 above him; the two head-on dives
    // strike level and need no height.
    if (flyer.pY < victim.pY - fromAbove || headOn) AttackMoves(game, flyer, victim);
    Separate(flyer, victim);
}

void HitLying(GameState& game, const Flight& flight, PlayerRecord& victim) {
    PlayerRecord& flyer = flight.flyer;
    PainSound(game, victim, 1);
    Pop(game, flyer.id, Crowd::Mixed, 0.5);
    ProduceSound(game, victim, sLowImpact[3 + game.random.Below(2)]);
    ProduceSound(game, flyer, sHardFall);
    Hurt(game, flyer, victim, DamageOf(flight));
    RiskInjury(game, victim.id, 0, 1);
    ShakePlatform(game, victim, 1);
    FindSmashes(game, victim, 0, Landing::Light);
    if (flight.weapon > 0) WeaponImpact(game, flyer, victim, 0, flight.weapon);
    ImpactChecks(game, flyer.id, victim);
    ChangeAnim(victim, GroundReaction(game, victim));
    victim.pHurtTim = 6;
    // He keeps half his speed here, against a quarter after hitting a standing man.
    SlowDown(flyer, 2);
    Separate(flyer, victim);
}

/// A dive meets everybody once.
bool MayMeet(const PlayerRecord& flyer, const PlayerRecord& other) { return other.id != flyer.id && other.pActive > 0 && CanSting(flyer.pMultiSting, other.id); }

}  // namespace

void FindFlyingImpacts(GameState& game, PlayerRecord& flyer, int range, int pain, int style, int weapon) {
    // Reach grows with the body: a range of 30 at scale 110 becomes 33. Place and ground are
    // copied because CatchHim moves the flyer while the loop still runs.
    const Flight flight{flyer, Whole(range * flyer.pScale / 100), pain, style, weapon, flyer.pX, flyer.pGround};
    for (PlayerRecord& victim : game.players) {
        if (!MayMeet(flyer, victim)) continue;
        const Contact contact = FindContact(game, flight, victim);
        if (contact == Contact::None) continue;
        if (contact == Contact::Lying) HitLying(game, flight, victim);
        else if (IsCaught(game, flyer, victim)) CatchHim(game, flyer, victim);
        else HitStanding(game, flight, victim);
        // MayMeet asks for this mark, so clearing it ends the matter between these two, whether he
        // was caught or hit.
        flyer.pSting = flyer.pMultiSting[victim.id] = 0;
        Tell(game, {Event::DiveLands, flyer.id, victim.id});
    }
}
