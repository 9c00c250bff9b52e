/*
 * Decides who can reach a weapon, moves it in and out of hands and works out what a blow with it
 * does. The link between body and weapon has two ends, pHolding and weapHolder, where 0 means
 * empty or free; GiveWeapon sets both and DropWeapon clears both, while SnatchWeapon clears only
 * the body's end. WeaponImpact takes a blow through its stages in order: sound, pain, wounds,
 * score, spilled drink and last the risk that the weapon blows up.
 */
#include "arena/weapons.h"

#include "arena/effects.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/injuries.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/fouls.h"
#include "moves/hits.h"
#include "moves/impacts.h"
#include "promos/happenings.h"

namespace {

constexpr int robbed = 101;  // pose

// An empty hand yields slot 0 of game.weapons, so that slot has to exist; HoldsCrutch and
// HoldsTwoHanded read it without checking pHolding.
const WeaponRecord& HeldBy(const GameState& game, const PlayerRecord& body) { return game.weapons[body.pHolding]; }

// ---- Reach ----

/// Where the floor line counts that he has to reach.
double TargetLine(const GameState& game, const PlayerRecord& body, const WeaponRecord& weapon, bool raised) {
    constexpr int apronIsDeep = 90, outOfReach = 9999;
    // On furniture weapGround is the height of its top, so the item's own floor line is taken
    // instead.
    const double line = raised ? game.items[weapon.weapStacked].iGround : weapon.weapGround;
    const bool overRing = OverRing(game, weapon.weapX);
    const bool inRing = overRing && weapon.weapGround < FrontEdge(game), reaches = InsideRing(game, body);
    if (inRing && !reaches && weapon.weapHolder == 0) return line + apronIsDeep;
    // Pushes the line so far away that nobody in the ring can reach a weapon outside it.
    return !inRing && reaches ? line - outOfReach : line;
}

// ---- Blows ----

bool CanHitWith(const PlayerRecord& body, const WeaponRecord& weapon) {
    const bool withWholeBody = Anim::Crush.Has(body.pAnim) || Anim::Flight.Has(body.pAnim);
    // A worn weapon adds nothing to a punch, only to moves in which the whole body lands.
    return body.pHolding > 0 && (weapon.weapWear == 0 || withWholeBody);
}

int BurningPain(GameState& game, const PlayerRecord& attacker, const PlayerRecord& victim, int pain) {
    ProduceSound(game, attacker, sIgnite, 0.75);
    PainSound(game, victim, 1);
    RiskHeadDamage(game, victim.id, 1);
    RiskInjury(game, victim.id, 0, -1);
    Pop(game, attacker.id, Crowd::Mixed, 1);
    return 2 * pain;
}

void Hurt(GameState& game, PlayerRecord& victim, int pain) {
    victim.pHealth -= pain;
    // pHealth always suffers, but pHP and pDT only when AttackViable puts the victim at Reach::Low
    // or below.
    if (AttackViable(game, victim) > Reach::Low) return;
    victim.pHP -= pain;
    victim.pDT += AddDT(game, pain);
}

void Wound(GameState& game, const PlayerRecord& victim, const WeaponRecord& weapon, bool toHead, bool fully) {
    if (toHead) RiskHeadDamage(game, victim.id, fully ? 1 : 0);
    else ImpactSpurt(game, victim, Slot::Hips);
    if (fully) RiskInjury(game, victim.id, 0, -1);
    const int kind = weapon.weapType;
    // Only blades go on to draw this extra blood, placed at head height even when the blow landed
    // elsewhere.
    if (kind != WeaponType::Fork && kind != WeaponType::Knife && kind != WeaponType::Sword) return;
    const double size = 0.1 + game.random.Real() / 2, headY = victim.pLimb[Slot::Head]->y - game.camY;
    CreateSpurt(game, EffectStyle::Blood, size, 0, Rnd(game, 1, 360), {victim.pX, headY, victim.pGround + 1});
}

void Score(GameState& game, PlayerRecord& attacker, PlayerRecord& victim, int pain) {
    attacker.pHeat += pain / 2.0;
    victim.pHeat -= pain / 2.0;
    game.entScore += pain / 2.0;
    game.entHardcore += pain / 2.0;
    RiskDQ(game, attacker, victim);
    // Has to be noted before RiskBlast, since RemoveWeapon sets the attacker's pHolding to 0.
    victim.pWeaponVictim = attacker.pHolding;
    Tell(game, {Event::WeaponLands, attacker.id, victim.id, static_cast<double>(pain)});
}

void Spill(GameState& game, const PlayerRecord& attacker, const WeaponRecord& weapon) {
    const int style = weapon.weapType == WeaponType::WaterBottle ? EffectStyle::Water : weapon.weapType == WeaponType::BeerBottle ? EffectStyle::Beer : 0;
    if (style > 0) SpurtFromLimb(game, attacker, Slot::RightHand, 0, style, game.random.Real() / 2);
}

void RiskBlast(GameState& game, const PlayerRecord& attacker, const PlayerRecord& victim, WeaponRecord& weapon) {
    const int style = KindOf(weapon).weapExplode;
    // A larger number makes a blast rarer: a burning weapon with the Blast effect that isn't
    // Explosive, used in an Anim::Blow, gets 10 * 3 / 2 = 15.
    int chances = style == EffectStyle::Blast && weapon.weapType != WeaponType::Explosive ? 10 : 2;
    if (Anim::Blow.Has(attacker.pAnim)) chances *= 3;
    if (weapon.weapFire > 0) chances /= 2;
    if (!CanBlast(game) || style == 0 || Rnd(game, 0, chances) != 0) return;
    // The explosion needs the weapon's position, which RemoveWeapon overwrites.
    CreateExplosion(game, style, {weapon.weapX, weapon.weapY, victim.pGround});
    RemoveWeapon(game, weapon);
}

}  // namespace

bool HoldsCrutch(const GameState& game, const PlayerRecord& body) { return HeldBy(game, body).weapType == WeaponType::Crutch; }
bool HoldsTwoHanded(const GameState& game, const PlayerRecord& body) { return KindOf(HeldBy(game, body)).weapHold == Hold::TwoHanded; }

bool WeaponRange(const GameState& game, const PlayerRecord& body, int weapon) { return WeaponRange(game, body, weapon, body.pX, body.pY, 0); }

bool WeaponRange(const GameState& game, const PlayerRecord& body, int id, double checkX, double checkY, int offset) {
    if (id == 0) return false;
    const WeaponRecord& weapon = game.weapons[id];
    const WeaponKind& kind = KindOf(weapon);
    // Standing on furniture, he reaches only what lies on the same piece: a pPlatform of Items + 3
    // matches a weapStacked of 3. The coordinates don't matter then.
    if (body.pPlatform > Platform::Items) return weapon.weapStacked == body.pPlatform - Platform::Items;
    const bool raised = weapon.weapStacked > 0 && body.pPlatform <= Platform::FrontApron;
    // With weapWidth 20 a weapon on the floor is reached from 30 either side; an offset of 5 makes
    // that 20 + 25 = 45.
    const double across = std::max(kind.weapWidth + 5 * offset, raised || weapon.weapHolder > 0 ? 100 : 30);
    const double line = TargetLine(game, body, weapon, raised);
    // With a line of 400, weapDepth 10 and no offset, checkY has to lie between 390 and 410, both
    // excluded.
    const bool inDepth = checkY > line - kind.weapDepth - offset && checkY < line + 10 + offset;
    return inDepth && checkX > weapon.weapX - across && checkX < weapon.weapX + across;
}

void GiveWeapon(WeaponRecord& weapon, PlayerRecord& body) {
    body.pHolding = weapon.id;
    weapon.weapHolder = body.id;
    weapon.weapStacked = 0;
}

void DropWeapon(GameState& game, PlayerRecord& body, int risk) {
    if (body.pHolding == 0) return;
    WeaponRecord& weapon = game.weapons[body.pHolding];
    // Two-handed weapons slip twice as easily: a risk of 50 counts as 100 in 1000.
    if (game.random.Below(1000) > (HoldsTwoHanded(game, body) ? 2 * risk : risk)) return;
    // Without a holder or a wobble IsMoving is true, so WeaponCycle lets it fall from where the
    // hand was.
    body.pHolding = weapon.weapHolder = weapon.weapWear = weapon.weapAnim = 0;
    weapon.weapGravity = weapon.weapFlight = weapon.weapTargetAngle = 0;
    ArmWeapon(game, weapon, 0);
    if (body.pPlatform == Platform::FrontApron) weapon.weapGround = game.ringDimY[game.random.OneIn(2) ? Ring::ApronFrontRight : Ring::FrontRight];
}

void SnatchWeapon(GameState& game, PlayerRecord& taker, PlayerRecord& holder) {
    if (holder.id == 0) return;
    const int reach = AttackViable(game, holder);
    // Somebody at Reach::None just loses the weapon, without any reaction.
    if (reach != Reach::None) {
        ImpactChecks(game, taker.id, holder);
        if (reach >= Reach::HandsAndKnees) {
            ChangeAnim(holder, GroundReaction(game, holder));
        } else {
            ChangeAnim(holder, Anim::Stagger);
            holder.pSell = robbed;
            holder.pSellTim = 0;
            // He reels the way the taker faces: from 300 to 330 when pDir is 1.
            holder.pStagger = holder.pX + 30 * taker.pDir;
        }
        holder.pHurtTim = 3;
    }
    // weapHolder still names him until GiveWeapon enters the new holder.
    holder.pHolding = 0;
}

void WeaponImpact(GameState& game, PlayerRecord& attacker, PlayerRecord& victim, int bodyPart, int level) {
    WeaponRecord& weapon = game.weapons[attacker.pHolding];
    if (!CanHitWith(attacker, weapon)) return;
    ProduceSound(game, attacker, KindOf(weapon).weapSound, 1.0 / level);
    Pop(game, attacker.id, Crowd::Mixed, 1);
    // level must not be 0. A weapDamage of 300 at level 2 gives 150, and BurningPain doubles that
    // to 300.
    int pain = KindOf(weapon).weapDamage / level;
    if (weapon.weapFire > 0) pain = BurningPain(game, attacker, victim, pain);
    Hurt(game, victim, pain);
    Wound(game, victim, weapon, bodyPart == 1, level == 1);
    Score(game, attacker, victim, pain);
    Spill(game, attacker, weapon);
    // Stays last: it may remove the weapon, and the steps before it still read its type, its fire
    // and the attacker's pHolding.
    RiskBlast(game, attacker, victim, weapon);
}
