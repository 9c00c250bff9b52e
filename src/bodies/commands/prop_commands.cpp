/*
 * Works out what a person's hands begin to do with furniture, weapons and fire. The wish is
 * pPickUp: 0 is none, a negative number lets go, a number below PickUp::Weapons is an item's slot,
 * and one above it is a weapon's slot with PickUp::Weapons added. Picking up merely begins a state
 * here; the link to the thing is not made in this step. UseHands fixes the order: SetDown uses up
 * the negative wish before LetGoOfWeapon could read it, and fire comes last because it may replace
 * a pick-up that has just begun.
 */
#include "bodies/commands/prop_commands.h"

#include <cmath>

#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

constexpr int placeInFront = 215, placeBehind = 274;  // poses

bool IsFree(const PlayerRecord& body) {
    return body.pAnim == Anim::Stance || body.pAnim == Anim::Walk || (body.pAnim == Anim::Groggy && body.pDT <= 0);
}

// IsFree ignores the pause of a negative tick, this one respects it.
bool IsReady(const PlayerRecord& body) { return body.pAnimTim >= 0 && IsFree(body); }

void PutOutOfHands(GameState& game, PlayerRecord& body) {
    // Fetched before pCarrying is cleared, because that field holds its slot. The link has two
    // ends, and both have to be cut.
    ItemRecord& item = game.items[body.pCarrying];
    item.iCarrier = item.iAnim = 0;
    body.pCarrying = 0;
}

// ---- Furniture ----

bool ReachesItem(const PlayerRecord& body, const ItemRecord& item) {
    // An item reaches back from iGround by its depth. With iGround 200 and iDepth 30 he may stand
    // anywhere from 160 to 220.
    return std::abs(body.pX - item.iX) <= WidthOf(item) + 10 && body.pGround >= item.iGround - KindOf(item).iDepth - 10 && body.pGround <= item.iGround + 20;
}

void ReachDown(PlayerRecord& body) {
    ChangeAnim(body, Anim::PickUpItem);
    // A place 10 ahead of him, so he must be turned toward the item before this.
    body.pStagger = body.pX + body.pDir * 10;
}

void PickUpItem(GameState& game, PlayerRecord& body) {
    if (body.pPickUp == 0 || body.pPickUp >= PickUp::Weapons || body.pCarrying > 0 || !IsReady(body)) return;
    // With a weapon in his hands a negative wish is left for LetGoOfWeapon.
    if (body.pPickUp < 0) {
        if (body.pHolding == 0) ReachDown(body);  // there is nothing, but he tries
        return;
    }
    const ItemRecord& item = game.items[body.pPickUp];
    // Buttons skip these checks. For the others, being too far away keeps the wish, while an item
    // that is carried or stacked cancels it.
    if (body.pControl != Control::Buttons) {
        if (!ReachesItem(body, item)) return;
        if (item.iCarrier > 0 || item.iStacked > 0) {
            body.pPickUp = 0;
            return;
        }
    }
    FaceTarget(body, item.iX);
    ReachDown(body);
    game.cPinch = 0;
}

/// A broken thing that is put down stands up again.
void SetDown(GameState& game, PlayerRecord& body, ItemRecord& item) {
    // Has to be read now, since iBroken is cleared further down.
    const bool wasBroken = item.iBroken > 0;
    body.pCarrying = item.iCarrier = item.iAnim = item.iAnimTim = body.pPickUp = 0;
    ChangeAnim(body, wasBroken ? Anim::SetUpItem : Anim::PutDown);
    if (wasBroken) {
        item.iAnim = ItemAnim::SetUp;
        item.iBroken = 0;
        // The back edge, iGround less iDepth, comes to lie 1 beyond his own line, so the item
        // stands in front of him.
        item.iGround = body.pGround + KindOf(item).iDepth + 1;
    }
    // On a side apron, facing inward, he sets it down 50 ahead of him instead of at his feet.
    const bool intoRing = (body.pPlatform == Platform::LeftApron && body.pDir > 0) || (body.pPlatform == Platform::RightApron && body.pDir < 0);
    if (intoRing) {
        item.iX = body.pX + 50 * body.pDir;
        item.iGround = body.pGround;
    }
    StackItem(game, item.id, body.pX, body.pGround);
    // Only if it came to rest on another item does StackItem replace the state chosen above, with
    // a pose for the side on which he stands.
    if (item.iStacked == 0) return;
    const ItemRecord& below = game.items[item.iStacked];
    ChangeAnim(body, Anim::StackItem);
    body.pSell = body.pGround > below.iGround ? placeInFront : placeBehind;
    FaceTarget(body, below.iX);
}

void KeepCarrying(GameState& game, PlayerRecord& body) {
    if (body.pCarrying <= 0) return;
    // Comes before the next test, which would otherwise take the item from him as soon as he
    // stands or walks.
    if (body.pAnim == Anim::Stance || body.pAnim == Anim::Walk) ChangeAnim(body, Anim::Carry);
    // Any state but picking up, carrying or being at the ropes costs him the item.
    if (body.pAnim != Anim::PickUpItem && body.pAnim != Anim::Carry && !Anim::Ropes.Has(body.pAnim)) PutOutOfHands(game, body);
}

// ---- Weapons ----

bool LiesHigh(const PlayerRecord& body, const WeaponRecord& weapon) {
    // A smaller y is higher up. With pY 300 and pScale 100, a weapon at 240 lies high, one at 260
    // does not.
    return weapon.weapY < body.pY - body.pScale / 2 || (weapon.weapStacked > 0 && body.pPlatform == Platform::Floor);
}

void PickUpWeapon(GameState& game, PlayerRecord& body) {
    // PickUp::Weapons itself is excluded, as it would mean slot 0.
    if (body.pPickUp <= PickUp::Weapons || body.pHolding > 0 || !IsReady(body)) return;
    const WeaponRecord& weapon = game.weapons[body.pPickUp - PickUp::Weapons];
    if (body.pControl != Control::Buttons && !WeaponRange(game, body, weapon.id)) return;
    FaceTarget(body, weapon.weapX);
    // Read before ChangeAnim overwrites pOldAnim. Straight after dropping a weapon he bends down
    // for one even if it lies high.
    const bool snatches = LiesHigh(body, weapon) && body.pOldAnim != Anim::DropWeapon;
    ChangeAnim(body, snatches ? Anim::SnatchWeapon : Anim::PickUpWeapon);
    body.pStagger = body.pX + body.pDir * 20;
    game.cPinch = 0;
}

void LetGoOfWeapon(const GameState& game, PlayerRecord& body) {
    if (body.pPickUp >= 0 || body.pHolding <= 0 || body.pAnimTim < 0 || (!IsFree(body) && body.pAnim != Anim::Perched)) return;
    // What he wears is taken off, even if the wish was to throw it.
    if (game.weapons[body.pHolding].weapWear > 0) ChangeAnim(body, Anim::TakeOffProp);
    else ChangeAnim(body, body.pPickUp == PickUp::ThrowIt ? Anim::ThrowWeapon : Anim::DropWeapon);
    body.pPickUp = 0;
}

// ---- Fire ----

void LightByCommand(PlayerRecord& body) {
    if (body.pSetFire < 10 || body.pCarrying > 0 || !IsFree(body)) return;
    ChangeAnim(body, Anim::SetFire);
    // Cleared at the start, so one command lights one fire.
    body.pSetFire = 0;
}

/// The computer sets things on fire when it has the means or the mood.
void LightByItself(GameState& game, PlayerRecord& body) {
    // Past the tick in which a pick-up begins nothing is decided any more, so chance is asked once
    // for each pick-up and not in each frame.
    if (body.pControl != Control::Computer || body.pRole == Role::Referee || body.pAnimTim > 0 || body.pPickUp <= 0) return;
    if (body.pAnim == Anim::PickUpItem && body.pPickUp < PickUp::Weapons && body.pHolding > 0) {
        const ItemRecord& item = game.items[body.pPickUp];
        // What he holds must burn with at least 5, and the item must not be alight yet.
        const bool canBurn = item.iFire <= 0 && KindOf(item).iFlammable > 0 && game.weapons[body.pHolding].weapFire >= 5;
        if (canBurn && game.random.OneIn(2)) ChangeAnim(body, Anim::SetFire);
    }
    if (body.pAnim == Anim::PickUpWeapon && body.pPickUp > PickUp::Weapons) {
        const WeaponRecord& weapon = game.weapons[body.pPickUp - PickUp::Weapons];
        const bool canBurn = weapon.weapFire <= 0 && KindOf(weapon).weapFlammable > 0 && weapon.weapHolder == 0;
        // The draw runs up to 12 instead of 4 for types up to TagTitle, so these are lit less
        // often.
        if (canBurn && Rnd(game, 0, weapon.weapType <= WeaponType::TagTitle ? 12 : 4) == 0) ChangeAnim(body, Anim::SetFire);
    }
}

}  // namespace

void UseHands(GameState& game, PlayerRecord& body) {
    PickUpItem(game, body);
    PickUpWeapon(game, body);
    if (body.pPickUp < 0 && body.pCarrying > 0 && body.pAnim == Anim::Carry && body.pAnimTim >= 0) SetDown(game, body, game.items[body.pCarrying]);
    KeepCarrying(game, body);
    LetGoOfWeapon(game, body);
    LightByCommand(body);
    LightByItself(game, body);
}
