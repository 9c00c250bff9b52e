/*
 * Moves the weapons on by one frame. WeaponCycle wobbles a weapon, moves it if nobody holds it,
 * has it shown and lets it burn, then takes the next. Heights grow downwards: weapGround is where
 * the thing comes to rest, weapGravity its fall per frame and weapFlight its sideways speed, while
 * weapStacked names the furniture beneath it. An explosion can end a weapon halfway through its
 * frame; it keeps its slot but is parked, so the steps ask IsGone before they go on. WobbleWeapon
 * and IgniteWeapon only start something that later frames play out.
 */
#include <cmath>

#include "arena/effects.h"
#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/stings.h"
#include "arena/weapon_steps.h"
#include "arena/weapons.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

namespace {

constexpr double parkedAt = -1000;

double TopOf(const ItemRecord& item) { return item.iY - KindOf(item).iHeight; }
// Also true of a weapon lying still: what counts is that nobody holds it and no wobble runs.
bool IsMoving(const WeaponRecord& weapon) { return weapon.weapHolder == 0 && weapon.weapAnim == 0; }

double Jolt(GameState& game) { return game.random.Below(50) - 25; }

void SoundWeapon(GameState& game, const WeaponRecord& weapon, double volume) { ProduceSound(game, KindOf(weapon).weapSound, weapon.weapX, weapon.weapY, volume); }

void Explode(GameState& game, WeaponRecord& weapon) {
    // On furniture weapGround follows the furniture's top, so the blast takes the floor under the
    // item instead.
    const double ground = weapon.weapStacked > 0 ? game.items[weapon.weapStacked].iGround : weapon.weapGround;
    CreateExplosion(game, KindOf(weapon).weapExplode, {weapon.weapX, weapon.weapY, ground});
    RemoveWeapon(game, weapon);
}

/// Touched, it jiggles on the spot for 12 frames.
void Wobble(GameState& game, WeaponRecord& weapon) {
    const int tick = weapon.weapAnimTim += 1;
    if (weapon.weapAnim == 0) return;
    if (tick == 1 || tick == 6) weapon.weapTargetAngle = Jolt(game);
    // Six frames go up and six down, so the weapon ends where it began: after tick 6 it is 2 too
    // low, after tick 9 it is 1 too high, after tick 12 level.
    const bool down = (tick >= 3 && tick <= 6) || tick == 10 || tick == 11;
    weapon.weapY += down ? 1 : -1;
    if (tick >= 12) weapon.weapAnim = 0;
}

// ---- What it lies on ----

void FallOffApron(const GameState& game, WeaponRecord& weapon) {
    const double front = FrontEdge(game);
    const bool overRing = OverRing(game, weapon.weapX);
    // Only the strip in front of the ropes counts: with FrontRopes at 400 and FrontEdge at 440, a
    // floor line of 430 becomes 440, while 415 stays.
    if (overRing && weapon.weapStacked == 0 && weapon.weapGround > FrontRopes(game) + 20 && weapon.weapGround < front) weapon.weapGround = front;
}

void LandOnItem(const GameState& game, WeaponRecord& weapon, const WeaponPlace& place) {
    if (weapon.weapY >= weapon.weapGround || weapon.weapStacked > 0) return;
    // There is no break, so where several items fit, the last in the list wins.
    for (const ItemRecord& item : game.items) {
        const ItemKind& kind = KindOf(item);
        const bool below = place.ground >= item.iGround - kind.iDepth - 10 && place.ground <= item.iGround + 20 && place.y < TopOf(item);
        if (item.iBroken == 0 && below && Reached(place.x, item.iX, kind.iWidth)) weapon.weapStacked = item.id;
    }
}

bool SlidesOff(const WeaponRecord& weapon, const ItemRecord& item) {
    // A wobbling item moves up and down too, yet keeps what lies on it.
    const bool lifted = item.iTravelY != 0 && item.iAnim != ItemAnim::Wobble;
    return item.iBroken > 0 || item.iCarrier > 0 || lifted || !Reached(weapon.weapX, item.iX, KindOf(item).iWidth);
}

void RideItem(const GameState& game, WeaponRecord& weapon) {
    if (weapon.weapStacked == 0 || weapon.weapHolder > 0) return;
    const ItemRecord& item = game.items[weapon.weapStacked];
    weapon.weapX += item.iTravelX;
    weapon.weapGround = TopOf(item) - 10;
    weapon.weapZ = item.iFilterZ + 0.001 + item.id / 1000.0;  // just in front of it
    if (!SlidesOff(weapon, item)) return;
    // Ending the wobble as well makes IsMoving true, so MoveLoose lets the weapon fall in this
    // same frame.
    weapon.weapStacked = weapon.weapAnim = 0;
    weapon.weapGround = item.iGround;
}

// ---- Falling and flying ----

bool ShattersOnFloor(GameState& game, const WeaponRecord& weapon) {
    const WeaponKind& kind = KindOf(weapon);
    int chances = 3;
    // A larger number makes breaking rarer: a burning weapon with the Blast effect that isn't
    // Explosive and falls nearly straight gets 3 * 5 * 5 / 2 = 37.
    if (kind.weapExplode == EffectStyle::Blast && weapon.weapType != WeaponType::Explosive) chances *= 5;
    if (std::abs(weapon.weapFlight) < 2) chances *= 5;
    if (weapon.weapFire > 0) chances /= 2;
    return CanBlast(game) && weapon.weapGravity > 5 && kind.weapExplode > 0 && Rnd(game, 0, chances) == 0;
}

/// While the scene is set up nothing clatters.
void Bounce(GameState& game, WeaponRecord& weapon) {
    if (game.gotim > 20 || game.matchState != 0) {
        const double volume = weapon.weapGravity / (4 * KindOf(weapon).weapWeight);
        SoundWeapon(game, weapon, volume);
        if (weapon.weapFire > 0) ProduceSound(game, sIgnite, weapon.weapX, weapon.weapY, volume / 2);
        if (ShattersOnFloor(game, weapon)) return Explode(game, weapon);
    }
    weapon.weapGravity = -weapon.weapGravity;
    weapon.weapTargetAngle = Jolt(game);
}

void Land(GameState& game, WeaponRecord& weapon) {
    weapon.weapY = weapon.weapGround;
    if (weapon.weapGravity <= 0) return;
    weapon.weapGravity /= 2;
    weapon.weapFlight /= 2;
    // With a weight of 4, a fall at 16 is halved to 8 and goes back up as -8; one at 3 is halved
    // to 1.5, less than 2, and the weapon stays down.
    if (weapon.weapGravity >= KindOf(weapon).weapWeight / 2.0) return Bounce(game, weapon);
    weapon.weapGravity = weapon.weapFlight = 0;
}

void FallDown(GameState& game, WeaponRecord& weapon) {
    const int weight = KindOf(weapon).weapWeight;
    const double height = weapon.weapGround - weapon.weapY;
    if (height > weight / 2.0) weapon.weapGravity += weight;
    else if (height > 0 && weapon.weapGravity == 0) weapon.weapY = weapon.weapGround;  // let go just above the floor
    weapon.weapY += weapon.weapGravity;
    if (weapon.weapY > weapon.weapGround) Land(game, weapon);
}

void FlyOn(WeaponRecord& weapon) {
    // Draw noted weapOldY in the last frame; if the height hasn't changed, the floor brakes the
    // weapon.
    if (weapon.weapY == weapon.weapOldY) weapon.weapFlight /= 2;  // it slides
    // Halving alone takes far too long to reach the exact 0 that ReturnToArena and ShowLoose ask
    // for.
    if (std::abs(weapon.weapFlight) < 0.1) weapon.weapFlight = 0;
    weapon.weapX += weapon.weapFlight;
}

double StepInside(double place, double least, double most) {
    // Five pixels a frame without overshooting: from 7 to a least of 20 it goes 12, 17, 20.
    if (place < least) return std::min(place + 5, least);
    return place > most ? std::max(place - 5, most) : place;
}

/// What somebody dropped beyond the ends slides back to where people can reach it.
void ReturnToArena(const GameState& game, WeaponRecord& weapon) {
    constexpr int sides = 20, backWall = 15;  // nobody stands further out than an arm's length from there
    if (weapon.weapFlight != 0 || weapon.weapStacked > 0) return;
    weapon.weapX = StepInside(weapon.weapX, sides, game.arenaWidth - sides);
    weapon.weapGround = StepInside(weapon.weapGround, game.enterY + backWall, game.arenaHeight);
}

void HitEndOfArena(GameState& game, WeaponRecord& weapon) {
    // The direction matters too, or a weapon already on its way back would be turned round again
    // while still outside.
    const bool outward = (weapon.weapX < 0 && weapon.weapFlight < 0) || (weapon.weapX > game.arenaWidth && weapon.weapFlight > 0);
    if (!outward) return;
    SoundWeapon(game, weapon, 1);
    Rebound(game, weapon);
}

void MoveLoose(GameState& game, WeaponRecord& weapon) {
    // Taken before anything moves: LandOnItem and HitPeopleInFlight judge by where the weapon
    // began the frame.
    const WeaponPlace noted{Whole(weapon.weapX), Whole(weapon.weapY), Whole(weapon.weapGround)};
    if (IsMoving(weapon)) FallOffApron(game, weapon);
    if (IsMoving(weapon)) LandOnItem(game, weapon, noted);
    RideItem(game, weapon);
    weapon.weapGround = Whole(weapon.weapGround);
    if (IsMoving(weapon)) FallDown(game, weapon);
    // FallDown may have blown it up. ReturnToArena would then shift weapGround away from parkedAt,
    // and IsGone would no longer recognise the weapon.
    if (weapon.weapHolder > 0 || IsGone(weapon)) return;
    FlyOn(weapon);
    HitPeopleInFlight(game, weapon, noted);
    HitEndOfArena(game, weapon);
    ReturnToArena(game, weapon);
}

// ---- Fire ----

void SpreadToWeapon(GameState& game, const WeaponRecord& weapon) {
    // One random slot is tried per frame, however many weapons there are; a number without a
    // weapon, or its own, does nothing.
    const int id = Rnd(game, 0, 200);
    if (id == 0 || id > game.weapons.Count() || id == weapon.id) return;
    WeaponRecord& other = game.weapons[id];
    const bool near = Reached(other.weapX, weapon.weapX, KindOf(weapon).weapWidth) && Reached(other.weapY, weapon.weapY, 20) && Reached(other.weapGround, weapon.weapGround, 20);
    if (near) IgniteWeapon(game, other);
}

void SpreadToItem(GameState& game, const WeaponRecord& weapon) {
    const int id = Rnd(game, 0, 200);
    if (id == 0 || id > game.items.Count()) return;
    if (TakesFire(weapon, game.items[id])) IgniteItem(game, game.items[id]);
}

void GoOut(GameState& game, WeaponRecord& weapon) {
    ProduceSound(game, sExpire, weapon.weapX, weapon.weapY, 0.5);
    if (weapon.weapSprite->HasPart("Flame")) weapon.weapSprite->Child("Flame").visible = false;
}

void Burn(GameState& game, WeaponRecord& weapon) {
    // Raised to 10 before it is lowered, the counter stays at 9 or more while matchInferno lasts,
    // so the fire doesn't go out.
    if (game.matchInferno > 0) weapon.weapFire = std::max(weapon.weapFire, 10);
    if (weapon.weapFire <= 0) return;
    weapon.weapFire -= 1;
    if (weapon.weapFire == 0) GoOut(game, weapon);
    else game.arenaFire += 0.2;
    if (CanBlast(game) && KindOf(weapon).weapExplode > 0 && Rnd(game, 0, 100) == 0) return Explode(game, weapon);
    SpreadToWeapon(game, weapon);
    SpreadToItem(game, weapon);
}

}  // namespace

void Rebound(GameState& game, WeaponRecord& weapon) {
    weapon.weapFlight = -weapon.weapFlight / 2;
    weapon.weapGravity = game.random.Below(20);
}

void WeaponCycle(GameState& game) {
    for (WeaponRecord& weapon : game.weapons) {
        if (IsGone(weapon)) continue;
        Wobble(game, weapon);
        // Only the default depth: RideItem replaces it for a weapon on furniture, so this has to
        // come before MoveLoose.
        weapon.weapZ = weapon.weapGround;
        MoveLoose(game, weapon);
        if (!IsGone(weapon)) ShowWeapon(game, weapon);
        if (!IsGone(weapon)) Burn(game, weapon);
    }
}

void WobbleWeapon(WeaponRecord& weapon) {
    weapon.weapAnim = 1;
    weapon.weapAnimTim = 0;
}

void IgniteWeapon(GameState& game, WeaponRecord& weapon) {
    // A weapon that burns already is left alone, so new flames don't restart its counter.
    if (weapon.weapFire > 0 || KindOf(weapon).weapFlammable == 0 || IsGone(weapon) || !weapon.weapSprite->HasPart("Flame")) return;
    ProduceSound(game, sIgnite, weapon.weapX, weapon.weapY, 0.5);
    weapon.weapFire = Rnd(game, 50, 500);
    weapon.weapSprite->Child("Flame").visible = true;
    if (weapon.weapType == WeaponType::SteelChair) weapon.weapSprite->Tint({});
    if (weapon.weapAnim == 0) WobbleWeapon(weapon);
}

bool TakesFire(const WeaponRecord& weapon, const ItemRecord& item) {
    const ItemKind& kind = KindOf(item);
    // With iHeight 60 and iY 200, weapY has to lie between 120 and 220; once the item is broken,
    // between 150 and 220.
    const double height = item.iBroken > 0 ? kind.iHeight / 2.0 : kind.iHeight;
    const bool near = Reached(weapon.weapX, item.iX, kind.iWidth) && weapon.weapY < item.iY + 20 && weapon.weapY > item.iY - height - 20 &&
                      weapon.weapGround < item.iGround + 20 && weapon.weapGround > item.iGround - kind.iDepth - 20;
    // What lies on the item has its floor up at the item's top and could fail the test of floor
    // lines.
    return near || weapon.weapStacked == item.id;
}

void ArmWeapon(GameState& game, const WeaponRecord& weapon, int armed) {
    for (PlayerRecord& body : game.players) SetSting(body.pWeapSting, weapon.id, armed);
}

bool IsGone(const WeaponRecord& weapon) { return weapon.weapGround == parkedAt; }

void RemoveWeapon(GameState& game, WeaponRecord& weapon) {
    // Comes first, because the next line forgets who the holder was.
    if (weapon.weapHolder > 0) game.players[weapon.weapHolder].pHolding = 0;
    weapon.weapHolder = weapon.weapWear = weapon.weapStacked = weapon.weapFire = weapon.weapAnim = 0;
    weapon.weapX = weapon.weapY = weapon.weapGround = parkedAt;
    weapon.weapGravity = weapon.weapFlight = 0;
    weapon.weapSprite->visible = false;
    weapon.weapSprite->hangsOn = nullptr;
}
