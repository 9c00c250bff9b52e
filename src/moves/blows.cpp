/*
 * Resolves a blow, from the search for a victim to what it does to him. FindImpacts builds the
 * swing, finds who is in its way and sends the result to Grab, SpitAt or Strike according to the
 * attacker's animation. Strike works out the pain once and passes it through sound, injury, health
 * and stagger, in an order that matters because several steps change the animations that others
 * read. A small Blow with references to both wrestlers travels along, so each step writes straight
 * into their records.
 */
#include <algorithm>
#include <cmath>

#include "arena/effects.h"
#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/injuries.h"
#include "bodies/selling.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/fouls.h"
#include "moves/double_teams.h"
#include "moves/hits.h"
#include "moves/impacts.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "moves/strikes/strike.h"
#include "moves/victims.h"
#include "promos/happenings.h"

namespace {

/// A blow that has met somebody.
struct Blow {
    PlayerRecord &attacker, &victim;
    // A weapon of 0 means bare hands.
    int contact, weapon;
    int way;          ///< in which it drives him
    double distance;  ///< between them
    // Already scaled to the attacker's size; what is left after the distance is the room PushOf
    // works with.
    int reach;
};

// Picks one of two neighbouring sounds, so that equal blows do not all sound the same.
int Heavier(GameState& game, int first) { return first + game.random.Below(2); }

// ---- The pain ----

/// The stronger he is, the more often a blow is twice as hard or takes the other off his feet.
bool IsLucky(GameState& game, const PlayerRecord& attacker, int luck) { return Whole(game.random.Real() * (150 - attacker.pStat[Stat::Strength]) / 2) <= luck; }

int PainOf(GameState& game, const PlayerRecord& attacker, double base) {
    // The bonuses build on each other. A base of 200 at strength 80 gives 160, with the special
    // 200, with a run-up as well 250, and with luck 500.
    int pain = Whole(base * attacker.pStat[Stat::Strength] / 100);
    if (attacker.pSpecial > 0) pain = Whole(pain * 1.25);
    if (attacker.pRunUp > 0) pain = Whole(pain * 1.25);
    return IsLucky(game, attacker, 1) ? 2 * pain : pain;
}

void HearBlow(GameState& game, const Blow& blow, int pain) {
    constexpr int heavy = 500, hard = 200;
    const auto& sounds = blow.contact == Contact::High || blow.attacker.pAnim == Attack::SpinningHeelKick ? sHighImpact : sLowImpact;
    PainSound(game, blow.victim, pain >= heavy ? 1 : pain >= hard ? 0.75 : 0.5);
    if (pain >= hard) Pop(game, blow.attacker.id, Crowd::Mixed, pain >= heavy ? 0.5 : 0.25);
    else Pop(game, blow.attacker.id, Crowd::Loud, 0);
    // Sound 5 is kept for heavy blows, 3 or 4 for hard ones and 1 or 2 for the rest.
    const int sound = pain >= heavy ? 5 : Heavier(game, pain >= hard ? 3 : 1);
    ProduceSound(game, blow.victim, sounds[sound], blow.attacker.pStat[Stat::Strength] / 90);
}

void RiskHeads(GameState& game, const Blow& blow, int pain) {
    if (blow.contact == Contact::High) RiskHeadDamage(game, blow.victim.id, pain / 100);
    // A head butt puts the attacker's own head at risk too, wherever it meets the other.
    if (blow.attacker.pAnim == Attack::Headbutt) RiskHeadDamage(game, blow.attacker.id, 0);
}

void Hurt(GameState& game, const Blow& blow, int pain) {
    PlayerRecord &attacker = blow.attacker, &victim = blow.victim;
    victim.pHealth -= pain;
    victim.pDT = GetDT(game, victim, pain);
    // Health loses the plain pain, but pHP depends on toughness: 200 pain costs 320 at a toughness
    // of 70, since 4 times 80 is 320.
    victim.pHP -= pain / 50.0 * (150 - victim.pStat[Stat::Toughness]);
    // On a platform the luck is 5 instead of 1, so a blow there takes him off his feet far more
    // easily.
    const bool lucky = IsLucky(game, attacker, victim.pPlatform > 0 ? 5 : 1);
    // This comes after the subtraction and overrides it: a lucky blow, a victim on the run or a
    // heavy strike empties pHP whatever the pain was.
    if (lucky || victim.pRunUp > 0 || Anim::HeavyStrike.Has(attacker.pAnim)) victim.pHP = 0;
    attacker.pHeat += pain / 10.0;
    victim.pHeat -= pain / 10.0;
    game.entScore += pain;
}

// ---- Where it drives him ----

/// Who stands close is driven further.
double PushOf(GameState& game, const Blow& blow) {
    const double room = blow.reach - blow.distance;
    // A room of 50 gives 50 * 1.5 = 75 and one of 20 gives 36, so short rooms are stretched. From
    // 75 on the room is cut by a random factor instead.
    double push = room < 75 ? room * (1 + (100 - room) / 100) : room * RndDec(game, 0.5, 1);
    if (blow.attacker.pAnim == Attack::MuleKick) push = 1.5 * (0.85 * blow.attacker.pScale - blow.distance);
    // Keeps even a blow at the very end of its reach from leaving him on the spot or pulling him
    // forward.
    return std::max(push, 10.0);
}

/// Now and then a blow is more than he can take.
bool Overwhelms(GameState& game, const PlayerRecord& victim, int pain) { return Rnd(game, -200, pain) > 3 * victim.pStat[Stat::Toughness]; }

void Overwhelm(GameState& game, PlayerRecord& victim, int pain) {
    ProduceSound(game, victim, sHighImpact[5], 1);
    victim.pHP = 0;
    // Hurt has already taken this pain once, so an overwhelming blow costs him double.
    victim.pHealth -= pain;
    victim.pDT += pain / 2;
    game.entScore += pain;
}

/// How much of a blow is seen. A light one turns his head; a hard one goes through the whole man, sweat flies and the ring gives way.
struct Weight { int pain; double turn, back, sweat; int ring; };
// The rows must run from hardest to lightest, because the first that fits is taken; 250 pain lands
// in the second.
constexpr Weight weights[] = {{400, 75, 18, 0.9, 4}, {160, 60, 10, 0.6, 2}, {0, 35, 0, 0, 0}};

const Weight& WeightOf(int pain) {
    // The search stops before the last row and then points at it, so even a pain of 0 gets a valid
    // row.
    return *std::find_if(std::begin(weights), std::end(weights) - 1, [&](const Weight& weight) { return pain >= weight.pain; });
}

/// It jolts him in the frame in which it lands; the pose of his pain catches up with that.
void Jolt(GameState& game, const Blow& blow, int pain) {
    PlayerRecord& victim = blow.victim;
    const Weight& weight = WeightOf(pain);
    const bool high = blow.contact == Contact::High;
    // Only a high blow that drives him against the way he faces turns his head back. One from
    // behind, or one to the body, bends him the other way.
    const int side = !high || blow.way == victim.pDir ? 1 : -1;
    victim.pLimbA[Slot::Head] += side * weight.turn;
    victim.pLimbA[Slot::Body] += side * weight.turn / 3;
    victim.pLimbX[Slot::Hips] += blow.way * victim.pDir * weight.back;
    if (weight.sweat > 0) SpurtFromLimb(game, victim, high ? Slot::Head : Slot::Body, 0, EffectStyle::Water, weight.sweat);
    // A light blow has a ring value of 0 and leaves the ring still, as does any blow to a man
    // outside it.
    if (weight.ring > 0 && InsideRing(game, victim)) ShakeRing(game, weight.ring);
}

void Reel(GameState& game, const Blow& blow, int pain) {
    PlayerRecord& victim = blow.victim;
    ChangeAnim(victim, Anim::Stagger);
    victim.pHurtTim = pain > 200 ? 5 : 2;
    double push = PushOf(game, blow);
    if (Overwhelms(game, victim, pain)) {
        Overwhelm(game, victim, pain);
        push += 150;
    }
    // This is a place to stagger to, not a distance. From 300 with a push of 80 and a way of -1 he
    // heads for 220, or for 70 if he was overwhelmed.
    victim.pStagger = victim.pX + push * blow.way;
    victim.pSell = GetSellAnim(game, victim, blow.contact);
    victim.pSellTim = 0;
    Jolt(game, blow, pain);
}

// ---- Riding into somebody ----

void RunOver(GameState& game, PlayerRecord& rider, PlayerRecord& victim) {
    // Without a seat there is no vehicle to look up in the items.
    if (rider.pAnim != Anim::Ride || rider.pSeat == 0) return;
    ItemRecord& vehicle = game.items[rider.pSeat];
    ProduceSound(game, victim, KindOf(vehicle).iSound, game.random.Real() / 2);
    WobbleItem(vehicle);
    // Half the time the rider is stopped in his seat by the collision; otherwise he rides on.
    if (game.random.OneIn(2)) ChangeAnim(rider, Anim::Seated);
    victim.pHP = 0;
}

// ---- What a blow is: a strike, a grab or a spit ----

void Strike(GameState& game, const Blow& blow, double base) {
    PlayerRecord &attacker = blow.attacker, &victim = blow.victim;
    const int pain = PainOf(game, attacker, base);
    HearBlow(game, blow, pain);
    RiskHeads(game, blow, pain);
    Hurt(game, blow, pain);
    // Has to come before Reel: it checks whether the victim is striking too, and Reel replaces his
    // animation with a stagger.
    DoubleImpact(game, attacker, victim);
    if (blow.weapon > 0) WeaponImpact(game, attacker, victim, blow.contact, blow.weapon);
    if (attacker.pAnim == Anim::Ride) {
        RiskInjury(game, victim.id, 0, 1);
        RiskDQ(game, attacker, victim);
    }
    Reel(game, blow, pain);
    // Comes after Reel, so that a hold that starts here has the last word over the stagger.
    AttackMoves(game, attacker, victim);
    Tell(game, {Event::StrikeLands, attacker.id, victim.id, double(pain)});
    RunOver(game, attacker, victim);
}

/// Both reached for each other: they try who is stronger.
void LockFingers(GameState& game, PlayerRecord& attacker, PlayerRecord& victim) {
    const bool reaches = victim.pAnimFrame == 32 || victim.pAnimFrame == 33;
    // The test of strength needs two free men, face to face on one platform, with nobody helping
    // either of them.
    if (attacker.pGrappleAssist > 0 || victim.pGrappleAssist > 0 || !reaches || attacker.pDir == victim.pDir || attacker.pPlatform != victim.pPlatform) return;
    ExecuteMove(game, attacker, victim, Anim::TestOfStrength, 0);
    game.entScore += attacker.pPop;
}

/// Off the cage he comes down to the man who has him.
void PullDown(const PlayerRecord& attacker, PlayerRecord& victim) {
    if (!IsOnCage(victim)) return;
    victim.pPlatform = attacker.pPlatform;
    victim.pY = attacker.pY;
    victim.pGround = attacker.pGround;
}

void Grab(GameState& game, PlayerRecord& attacker, PlayerRecord& victim) {
    PainSound(game, victim, 0.5);
    Pop(game, attacker.id, Crowd::Loud, 0);
    ProduceSound(game, victim, sLowImpact[Heavier(game, 1)], 0.5);
    // A man who is held himself still makes the noise of the grab, but he cannot take hold of
    // another.
    if (attacker.pGrappler > 0) return;
    PullDown(attacker, victim);
    ChangeAnim(victim, Anim::Stagger);
    victim.pSell = reelsFromHead;
    victim.pSellTim = victim.pStretched = attacker.pGrapple = 0;
    // The two ids point at each other and have to be set together, or one would be held by
    // somebody who holds nobody.
    attacker.pGrappling = victim.id;
    victim.pGrappler = attacker.id;
    JoinGrapple(game, attacker, victim);
    LockFingers(game, attacker, victim);
    // The victim is drawn to three quarters of their average size in front of the attacker: 75
    // away if both have a scale of 100.
    victim.pStagger = attacker.pX + attacker.pDir * 0.75 * (attacker.pScale + victim.pScale) / 2;
    attacker.pHeat += 10;
    victim.pHeat -= 10;
    // An earlier blow may have left him at 0; in a hold he starts with at least 100.
    victim.pHP = std::max(victim.pHP, 100.0);
    Tell(game, {Event::GrabLands, attacker.id, victim.id});
}

void SpitAt(GameState& game, const Blow& blow) {
    PlayerRecord &attacker = blow.attacker, &victim = blow.victim;
    PainSound(game, victim, 1);
    Pop(game, attacker.id, Crowd::Mixed, 1);
    attacker.pHeat += 10;
    victim.pHeat -= 10;
    game.entScore += attacker.pPop + victim.pPop;
    // Spitting costs him no health; he is blinded for a random while and takes a short step of 20.
    victim.pBlind = Rnd(game, 25, 250);
    ChangeAnim(victim, Anim::Stagger);
    victim.pStagger = victim.pX + 20 * blow.way;
    victim.pSell = GetSellAnim(game, victim, blow.contact);
}

}  // namespace

void FindImpacts(GameState& game, PlayerRecord& attacker, int attackDir, int range, double impactY, double pain, int weapon) {
    // The range is a percentage of the attacker's size: 120 at a scale of 90 reaches 108.
    const Swing swing{attacker.pX, attacker.pDir * attackDir, Whole(range * attacker.pScale / 100), impactY};
    const Meeting met = FindVictim(game, attacker, swing);
    if (met.victim == 0) return;
    PlayerRecord& victim = game.players[met.victim];
    const Blow blow{attacker, victim, met.contact, weapon, swing.way, std::abs(victim.pX - swing.x), swing.reach};
    ImpactChecks(game, attacker.id, victim);
    // The parry comes before the branches because they read the attacker's animation afresh, and a
    // caught attacker must not land his strike. Spit cannot be parried.
    if (attacker.pAnim != Attack::Spit) RiskParry(game, attacker, victim);
    if (attacker.pAnim == Anim::ReachStanding) Grab(game, attacker, victim);
    else if (attacker.pAnim == Attack::Spit) SpitAt(game, blow);
    else if (attacker.pAnim > 0) Strike(game, blow, pain);  // a caught one is held
    // The blow is now spent and cannot land again. A swing that met nobody returned earlier and
    // keeps its sting, so it may still hit later.
    attacker.pSting = 0;
}

void DoubleImpact(GameState& game, PlayerRecord& attacker, PlayerRecord& victim) {
    constexpr int onItsWay = 102;
    // The victim counts as striking only if his own attack is far enough along, has not landed yet
    // and is aimed at this attacker.
    const bool strikes = Anim::Strike.Has(victim.pAnim) && victim.pAnimTim > onItsWay && victim.pSting > 0 && victim.pFoc == attacker.id;
    // The attacker's toughness widens the roll, 14 at 70 against 8 at 40, so a tough man is less
    // often caught by the other's blow.
    if (!strikes || Whole(game.random.Real() * attacker.pStat[Stat::Toughness] / 5) > 1) return;
    PainSound(game, attacker, 0.5);
    Pop(game, victim.id, Crowd::Mixed, 0.25);
    game.entScore += victim.pPop;
    ProduceSound(game, attacker, sHighImpact[Heavier(game, 1)], 0.5);
    attacker.pHealth -= victim.pStat[Stat::Strength];
    attacker.pHeat -= 25;
    // Both lose their footing, though only the attacker pays with health here; the victim has been
    // through Hurt already.
    attacker.pHP = victim.pHP = 0;
    ChangeAnim(attacker, Anim::Stagger);
    // He is thrown the way the victim was striking, by a fixed 50 whatever the pain.
    attacker.pStagger = attacker.pX + 50 * victim.pDir;
    attacker.pSell = GetSellAnim(game, attacker, Contact::High);
    attacker.pSellTim = 0;
}
