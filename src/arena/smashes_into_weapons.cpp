/*
 * Hurts a body that comes down on weapons lying about. Counts lets through those that nobody
 * holds, whose sting is armed, that are close enough and on the same side of the ring. Each of
 * them is nudged, then hurts the body, and may explode last, since RiskBlast removes the weapon
 * whose place, kind and fire the earlier steps read.
 */
#include <cmath>

#include "arena/effects.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/smash_steps.h"
#include "arena/smashes.h"
#include "arena/stings.h"
#include "arena/weapons.h"
#include "bodies/injuries.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

namespace {

bool Touches(const GameState& game, const PlayerRecord& body, const Contact& contact, const WeaponRecord& weapon) {
    const ItemRecord* table = weapon.weapStacked > 0 ? &game.items[weapon.weapStacked] : nullptr;
    // A weapon on a table is judged by the table's ground line, both for depth and for height.
    const double floor = table ? table->iGround : weapon.weapGround, height = table ? table->iGround : weapon.weapY;
    const int depth = KindOf(weapon).weapDepth;
    // Sharing the table replaces the depth test alone; the sideways and height limits still apply.
    const bool onSameTable = table && body.pPlatform == Platform::Items + table->id;
    const bool level = onSameTable || (contact.ground > floor - depth && contact.ground < floor + 20);
    return level && std::abs(contact.x - weapon.weapX) < KindOf(weapon).weapWidth + 30 && contact.height > height - depth && contact.height < height + 20;
}

bool Counts(const GameState& game, const PlayerRecord& body, const Contact& contact, const WeaponRecord& weapon) {
    if (weapon.weapHolder != 0 || !IsArmed(contact, body.pWeapSting, weapon.id) || !Touches(game, body, contact, weapon)) return false;
    return InsideRingXY(game, Whole(body.pOldX), Whole(body.pOldY)) == InsideRingXY(game, Whole(weapon.weapX), Whole(weapon.weapGround));
}

void Jump(GameState& game, WeaponRecord& weapon) {
    ProduceSound(game, KindOf(weapon).weapSound, weapon.weapX, weapon.weapY, 1);
    if (weapon.weapAnim == 0) WobbleWeapon(weapon);
    weapon.weapX += game.random.Below(20) - 10;
    weapon.weapY += game.random.Below(10) - 5;
    // The ground line follows the nudge, so that the weapon still counts as lying and not as
    // hanging in the air.
    weapon.weapGround = weapon.weapY;
}

/// What would explode is gone even when no explosion can be seen.
void RiskBlast(GameState& game, WeaponRecord& weapon) {
    const int blast = KindOf(weapon).weapExplode;
    if (blast <= 0) return;
    const bool sturdy = blast == 1 && weapon.weapType != WeaponType::Explosive;
    // A sturdy one goes off once in eleven contacts, the others once in two.
    if (Rnd(game, 0, sturdy ? 10 : 1) != 0) return;
    if (weapon.weapStacked > 0) CreateExplosion(game, blast, {weapon.weapX, weapon.weapY, game.items[weapon.weapStacked].iGround});
    else CreateExplosion(game, blast, {weapon.weapX, weapon.weapGround, 0});
    RemoveWeapon(game, weapon);
}

void Suffer(GameState& game, PlayerRecord& body, const Contact& contact, WeaponRecord& weapon) {
    double pain = KindOf(weapon).weapDamage;
    if (weapon.weapFire > 0) ProduceSound(game, sIgnite, weapon.weapX, weapon.weapY, 0.75);
    // Burning thumbtacks double the pain just once. A weapDamage of 50 becomes 100 here, and a
    // light landing brings it back to 50.
    if (weapon.weapFire > 0 || weapon.weapType == WeaponType::Thumbtacks) {
        pain *= 2;
        Bleed(game, body, weapon.weapX, weapon.weapY, weapon.weapGround, game.random.Real() / 2);
    }
    if (contact.landing == Landing::Light) pain = Whole(pain / 2);
    Hurt(game, body, pain);
    PainSound(game, body, 1);
    body.pHP = 0;
    RiskInjury(game, body.id, 0, 1);
    RiskHeadDamage(game, body.id, 0);
    SetSting(body.pWeapSting, weapon.id, 0);
}

}  // namespace

void SmashWeapons(GameState& game, PlayerRecord& body, const Contact& contact) {
    for (WeaponRecord& weapon : game.weapons) {
        if (!Counts(game, body, contact, weapon)) continue;
        Jump(game, weapon);
        Suffer(game, body, contact, weapon);
        RiskBlast(game, weapon);
    }
}
