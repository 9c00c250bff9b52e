/*
 * Finds the weapon that a body could pick up near a point, and tells where a chosen thing lies.
 * NearestWeapon drops what is out of range or, under touch control, stuck behind a ring corner,
 * and takes the least Way among the rest. It gives 0 when the hands are full or nothing qualifies.
 */
#include "arena/things_at_hand.h"

#include <cmath>

#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/weapons.h"
#include "core/game_state.h"

namespace {

// Sideways and depth distances are added, and doubled for a weapon that is held or in the air: a
// free one 60 px away beats a held one at 40, which counts as 80.
double Way(const GameState& game, const WeaponRecord& weapon, double x, double y) {
    const double line = weapon.weapStacked > 0 ? game.items[weapon.weapStacked].iGround : weapon.weapGround;
    const double way = std::abs(weapon.weapX - x) + std::abs(line - y);
    const bool hardToTake = weapon.weapHolder > 0 || weapon.weapY <= weapon.weapGround - 1;
    return hardToTake ? 2 * way : way;
}

/// From before the ring: nobody climbs up at its corners, and no arm is long enough from there.
bool LiesBehindCorner(const GameState& game, const PlayerRecord& body, const WeaponRecord& weapon) {
    constexpr int shortOfIt = 10;  // so far aside he already stops
    const double edge = FrontEdge(game), x = weapon.weapX;
    const bool fromBefore = body.pPlatform == Platform::Floor && body.pGround >= edge, lies = weapon.weapHolder == 0 && weapon.weapStacked == 0 && weapon.weapGround < edge;
    const bool atCorner = BeforeRing(game, x) && !(BetweenFrontPosts(game, x - shortOfIt) && BetweenFrontPosts(game, x + shortOfIt));
    // Even at a corner it stays available if it can be reached from the front edge at its own x.
    return fromBefore && lies && atCorner && !WeaponRange(game, body, weapon.id, x, edge, 0);
}

}  // namespace

int NearestWeapon(const GameState& game, const PlayerRecord& body, double checkX, double checkY, int offset) {
    if (body.pHolding > 0) return 0;
    int nearest = 0;
    double least = 0;
    for (const WeaponRecord& weapon : game.weapons) {
        if (!WeaponRange(game, body, weapon.id, checkX, checkY, offset)) continue;
        if (body.pControl == Control::Touch && LiesBehindCorner(game, body, weapon)) continue;  // he would walk on the spot
        const double way = Way(game, weapon, checkX, checkY);
        // On equal distance the lower slot wins.
        if (nearest != 0 && way >= least) continue;
        nearest = weapon.id;
        least = way;
    }
    return nearest;
}

bool HoldsLongWeapon(const GameState& game, const PlayerRecord& body) { return KindOf(game.weapons[body.pHolding]).weapHold > Hold::Small; }

ThingPlace PlaceOfThing(const GameState& game, int pickUp) {
    // Numbers up to PickUp::Weapons are items; PickUp::Weapons + 3 means weapon slot 3.
    if (pickUp <= PickUp::Weapons) return {game.items[pickUp].iX, game.items[pickUp].iY};
    const WeaponRecord& weapon = game.weapons[pickUp - PickUp::Weapons];
    return {weapon.weapX, weapon.weapStacked > 0 ? game.items[weapon.weapStacked].iGround : weapon.weapY};  // to the table on which it lies
}
