/*
 * Settles a blow on somebody who lies on the ground. FindGroundImpacts looks for the victim, lets
 * the helpers sound the blow and take its pain, frees him from what he was engaged in and then
 * picks his new state. An attacker who was reaching down for him goes the same way, but ends up
 * gripping him.
 */
#include "arena/smashes.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/hits.h"
#include "moves/impacts.h"
#include "moves/strikes/crush.h"
#include "moves/strikes/strike.h"
#include "moves/victims.h"
#include "promos/happenings.h"

namespace {

void HearBlow(GameState& game, const PlayerRecord& attacker, const PlayerRecord& victim, bool hard) {
    PainSound(game, victim, hard ? 0.75 : 0.5);
    if (hard) Pop(game, attacker.id, Crowd::Mixed, 0.25);
    else Pop(game, attacker.id, Crowd::Loud, 0);
    ProduceSound(game, victim, sLowImpact[(hard ? 3 : 1) + game.random.Below(2)], attacker.pStat[Stat::Strength] / 100);
}

// Strength works as a percentage and a run-up adds a quarter: base 200 at Strength 80 gives 160,
// with a run-up 200.
int PainOf(const PlayerRecord& attacker, double base) {
    const int pain = Whole(base * attacker.pStat[Stat::Strength] / 100);
    return attacker.pRunUp > 0 ? Whole(1.25 * pain) : pain;
}

void Hurt(GameState& game, PlayerRecord& attacker, PlayerRecord& victim, int pain) {
    victim.pHealth -= pain;
    game.entScore += pain / 2;
    attacker.pHeat += pain / 10.0;
    victim.pHeat -= pain / 10.0;
}

/// A whole body that comes down drives him into what he lies on; a foot or a fist does not.
bool DrivesIntoFloor(int attack) {
    constexpr int light[] = {Anim::ReachLying, Attack::LongOnLying, Crush::Stomp, Crush::DoubleAxeHandle, Crush::Kick};
    return !FindInArray(light, attack);
}

void Grab(PlayerRecord& attacker, PlayerRecord& victim) {
    attacker.pGrappling = victim.id;
    victim.pGrappler = attacker.id;
    victim.pStretched = attacker.pGrapple = 0;
    ChangeAnim(attacker, Anim::StepBeside);
    if (victim.pAnim == Anim::GetOffPinned) ChangeAnim(victim, Anim::FlatOnFront);
}

}  // namespace

void FindGroundImpacts(GameState& game, PlayerRecord& attacker, double impactX, double base, int weapon) {
    constexpr int hard = 200;
    const int met = FindVictimOnGround(game, attacker, impactX);
    if (met == 0) return;
    PlayerRecord& victim = game.players[met];
    HearBlow(game, attacker, victim, base > hard);
    const int pain = PainOf(attacker, base);
    Hurt(game, attacker, victim, pain);
    if (weapon > 0) WeaponImpact(game, attacker, victim, 0, weapon);
    // Comes before GroundReaction, which reads the pAnim that freeing him may have changed.
    ImpactChecks(game, attacker.id, victim);
    ChangeAnim(victim, GroundReaction(game, victim));
    // Goes by the pain, not the base: base 250 at Strength 80 sounds hard but hurts for 200, so he
    // gets 2.
    victim.pHurtTim = pain > hard ? 5 : 2;
    if (DrivesIntoFloor(attacker.pAnim)) {
        ShakePlatform(game, victim, 1);
        FindSmashes(game, victim, 0, Landing::Light);
    }
    // Waits until here, since the grip gives the attacker a new pAnim, while ImpactChecks and
    // DrivesIntoFloor need the one he struck with.
    if (attacker.pAnim == Anim::ReachLying) Grab(attacker, victim);
    Tell(game, {Event::StompLands, attacker.id, victim.id, double(pain)});
    attacker.pSting = 0;
}
