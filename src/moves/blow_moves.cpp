/*
 * Turns a blow that has landed into a grapple move. AttackMoves sums up the attacker's animation,
 * tick, pose and facing as a Landing, ChooseGrapple tries it against several kinds of hold, and
 * the winner is run on both wrestlers, who then share one level. Strike calls it after the victim
 * has begun to reel, so a grapple takes the place of the stagger. KickInFinisher is a separate way
 * in, for a finisher that follows a kick.
 */
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/flights/dive.h"
#include "moves/hits.h"
#include "moves/impacts.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "moves/strikes/crush.h"
#include "moves/strikes/strike.h"

namespace {

/// The attack as it lands, before a grapple takes over.
struct Landing { int anim, tick, pose; bool faceToFace; };
struct Grapple { int move = 0, tick = 0; };

bool OneInTen(GameState& game) { return Rnd(game, 0, 5) == 0; }

bool WrapsArm(GameState& game, const Landing& attack) {
    constexpr int clotheslines[] = {Attack::Clothesline, Attack::FlyingClothesline, Aerial::ElbowDrop, Aerial::FlyingClothesline};
    if (!FindInArray(clotheslines, attack.anim) || attack.tick > 107 || !attack.faceToFace) return false;
    // The elbow drop needs no luck once the tests above have passed; the clotheslines do.
    return OneInTen(game) || attack.anim == Aerial::ElbowDrop;
}

bool DrivesThrough(GameState& game, const Landing& attack) {
    const bool block = attack.anim == Attack::ShoulderBlock || attack.anim == Aerial::ShoulderBlock;
    // A spear goes through every time, a shoulder block only with luck, and neither asks which way
    // the two are facing.
    return attack.anim == Attack::Spear || (block && OneInTen(game));
}

bool HooksLegs(GameState& game, const Landing& attack) {
    const bool spins = attack.pose == 672 || attack.pose == 673;
    if (!attack.faceToFace) return false;
    if (spins && OneInTen(game)) return true;
    // The leg drop gets two chances, the small one and then an even one, so it hooks more often
    // than not.
    return attack.anim == Aerial::LegDrop && (OneInTen(game) || game.random.OneIn(2));
}

/// He comes down on the other's shoulders.
bool LandsOnShoulders(GameState& game, const Landing& attack) {
    constexpr int kipsUp = 1020;  // pose
    if (!attack.faceToFace) return false;
    if (attack.anim == Aerial::SwantonBomb && attack.tick >= 8 && game.random.OneIn(2)) return true;
    return attack.pose == kipsUp && OneInTen(game);
}

bool FallsAcross(const Landing& attack) {
    constexpr int flat[] = {Crush::Splash, Aerial::Splash, Aerial::KneeDrop, Aerial::FrogSplash};
    // These two must have turned far enough in the air first; the flat falls below count from
    // their first tick.
    const bool turned = (attack.anim == Aerial::Moonsault && attack.tick >= 6) || (attack.anim == Aerial::ShootingStarPress && attack.tick >= 8);
    return turned || FindInArray(flat, attack.anim);
}

/// A later grapple replaces an earlier one.
Grapple ChooseGrapple(GameState& game, const Landing& attack) {
    Grapple grapple;
    if (WrapsArm(game, attack)) grapple = {Anim::FallingClothesline, 0};
    if (DrivesThrough(game, attack)) grapple = {Anim::Spear, 0};
    // The same move is entered at different ticks: 8 from here, 14 when he lands on the shoulders,
    // which wins if both apply.
    if (HooksLegs(game, attack)) grapple = {Anim::Hurricanranna, 8};
    if (LandsOnShoulders(game, attack)) grapple = {Anim::Hurricanranna, 14};
    if (FallsAcross(attack)) grapple = {Anim::FlyingCrossbody, 0};
    return grapple;
}

}  // namespace

void AttackMoves(GameState& game, PlayerRecord& attacker, PlayerRecord& victim) {
    // Normally both must be on the same platform; animations numbered above Dive may cross from
    // one to another.
    const bool together = attacker.pPlatform == victim.pPlatform || attacker.pAnim > Anim::Dive;
    if (attacker.pTeam == victim.pTeam || victim.pRole == Role::Referee || IsOnCage(victim) || !together) return;
    const Grapple grapple = ChooseGrapple(game, {attacker.pAnim, attacker.pAnimTim, attacker.pAnimFrame, attacker.pDir != victim.pDir});
    if (grapple.move == 0) return;
    ExecuteMove(game, attacker, victim, grapple.move, grapple.tick);
    // The height is taken before the next line overwrites it, since StaySeenAt needs to know where
    // the diver really was.
    const double height = attacker.pY;
    attacker.pY = victim.pY;  // a diver comes down to his level
    StaySeenAt(attacker, attacker.pX, height);
    attacker.pOldY = victim.pOldY;
    attacker.pGround = victim.pGround;
    attacker.pPlatform = victim.pPlatform;
}

void KickInFinisher(GameState& game, PlayerRecord& kicker, PlayerRecord& victim) {
    constexpr int bendsHimOver[] = {Anim::SittingFacebuster, Anim::FallingFacebuster, Anim::UnderhookFacebuster, Anim::DDT};
    // The kicker must have his special running and no blow still in flight, and neither man may be
    // in a hold already. An id of 0 means that there is no victim.
    if (victim.id == 0 || kicker.pSpecial <= 0 || kicker.pSting > 0 || kicker.pGrappling > 0 || victim.pGrappler > 0) return;
    if (AttackViable(game, victim) != Reach::Standing || victim.pPlatform != kicker.pPlatform || !Facing(victim, kicker.pX)) return;
    const int finisher = game.characters[kicker.pChar].charMove[MoveSlot::Special];
    // Only finishers from the list follow; with any other the kick stays a kick.
    if (FindInArray(bendsHimOver, finisher)) ExecuteMove(game, kicker, victim, finisher, 0);
}
