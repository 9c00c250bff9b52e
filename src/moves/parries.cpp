/*
 * Gives the victim of a strike or a grab a chance to catch it and turn it into a hold of his own.
 * RiskParry rolls the chance, then looks at who faces whom: CatchInFront picks the hold by the
 * attacker's pose, CatchFromBehind by his attack. Both go through ExecuteMove with the roles
 * turned, the victim as grappler. Whether that worked is read from the attacker's pAnim, and only
 * then come the sound, the crowd and perhaps the loss of his weapon.
 */
#include <initializer_list>

#include "arena/prop_kinds.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/rendering.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/impacts.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "moves/strikes/strike.h"

namespace {

constexpr int catchesArm = 652, catchesLeg = 653, armCaught = 26, legCaught = 119;  // poses

bool SwingsWeapon(const GameState& game, const PlayerRecord& body) { return body.pHolding > 0 && game.weapons[body.pHolding].weapWear == 0; }

// ---- Whether he catches it ----

bool CanParry(const GameState& game, const PlayerRecord& attacker, const PlayerRecord& victim) {
    return attacker.pPlatform == victim.pPlatform && !IsForcedRun(victim) && attacker.pSpecial <= 0 && !IsDazed(victim) && attacker.pRole != Role::Referee && !PlaysAlong(game, victim);
}

/// A giant is hard to catch; who has his great moment catches nearly everything.
int ChancesOf(const GameState& game, const PlayerRecord& attacker, const PlayerRecord& victim) {
    // The lower the result, the likelier the catch, since RiskParry wants a roll of 3 or less out
    // of it. Skill 70 and equal sizes give 80; a great moment makes that 8, a weapon in the
    // attacker's hand halves it.
    int chances = Whole(150 - victim.pStat[Stat::Skill]);
    chances = Whole(chances * (attacker.pScale - 50) / (victim.pScale - 50));
    if (game.optLevel >= Level::ExtremelyHard && attacker.pControl > 0) chances = Whole(chances * 0.75);
    if (victim.pSpecial > 0 && attacker.pAnim != Anim::ReachStanding) chances /= 10;
    return SwingsWeapon(game, attacker) ? chances / 2 : chances;
}

// ---- What he does with it ----

/// An arm or a leg is caught by the pose that it shows; then the striker takes another, 0 his own.
struct Catch {
    // Only a view of the numbers. They last because catches is static; a Catch built in a function
    // and returned would point to a list that is gone.
    std::initializer_list<int> poses;
    int catcher, striker;
    bool swingsBack;  ///< the leg was on the other side
};
const Catch catches[] = {
    {{26, 32, 243, 304, 305, 311, 548, 656, 936, 974}, catchesArm, armCaught, false},
    {{314, 319, 665, 934, 937, 959, 961, 972}, catchesArm, 0, false},
    {{119, 321, 323, 326, 733, 942}, catchesLeg, legCaught, false},
    {{726, 729, 730}, catchesLeg, legCaught, true},
};

void CatchInFront(GameState& game, PlayerRecord& attacker, PlayerRecord& victim) {
    for (const Catch& row : catches) {
        // A pose in none of the rows is not caught: nothing changes, and RiskParry stops when it
        // finds the attacker not held.
        if (!FindInArray(row.poses, attacker.pAnimFrame)) continue;
        ExecuteMove(game, victim, attacker, Anim::CatchStrike, 0);
        // Set after ExecuteMove, so that the poses of the catch have the last word over those of
        // the move.
        victim.pAnimFrame = row.catcher;
        if (row.striker > 0) attacker.pAnimFrame = row.striker;
        if (row.swingsBack)
            for (int limb : {Slot::Hips, Slot::RightThigh, Slot::RightFoot, Slot::LeftThigh, Slot::LeftFoot}) SharpTransition(game, attacker, limb, legCaught);
        return;
    }
}

void CatchFromBehind(GameState& game, PlayerRecord& attacker, PlayerRecord& victim) {
    if (attacker.pAnim == Attack::RearElbow) ExecuteMove(game, victim, attacker, game.random.OneIn(2) ? Anim::ArmBar : Anim::HammerLock, 0);
    else if (attacker.pAnim == Attack::MuleKick) ExecuteMove(game, victim, attacker, Anim::AnkleLock, 4);
}

void TakeWeapon(GameState& game, PlayerRecord& attacker, PlayerRecord& victim) {
    constexpr int likely = 200;
    const int held = attacker.pHolding;
    ProduceSound(game, victim, KindOf(game.weapons[held]).weapSound, 0.25);
    // With a Skill of 50 or less he can't get above 50, so he never takes the weapon himself.
    if (victim.pHolding == 0 && Rnd(game, 0, Whole(victim.pStat[Stat::Skill])) > 50) {
        victim.pHolding = held;
        game.weapons[held].weapHolder = victim.id;
        attacker.pHolding = 0;  // one pair of hands has it
    }
    DropWeapon(game, attacker, likely);
    Pop(game, victim.id, Crowd::Mixed, 0);
    game.entScore += victim.pPop;
}

}  // namespace

void RiskParry(GameState& game, PlayerRecord& attacker, PlayerRecord& victim) {
    if (!CanParry(game, attacker, victim) || Whole(game.random.Real() * ChancesOf(game, attacker, victim)) > 3) return;
    // He has to see it coming: a blow to his back is not parried.
    if (!Facing(victim, attacker.pX)) return;
    if (Facing(attacker, victim.pX)) CatchInFront(game, attacker, victim);
    else CatchFromBehind(game, attacker, victim);
    if (attacker.pAnim != Anim::Held) return;
    ProduceSound(game, victim, sLowImpact[5], attacker.pStat[Stat::Strength] / 90);
    Pop(game, victim.id, Crowd::Mixed, 0);
    game.entScore += victim.pPop;
    // A caught leg leaves the weapon where it is. TakeWeapon relies on SwingsWeapon for a pHolding
    // above 0, and it adds the victim's pPop to the score a second time.
    if (victim.pAnimFrame != catchesLeg && victim.pAnim != Anim::AnkleLock && SwingsWeapon(game, attacker)) TakeWeapon(game, attacker, victim);
}
