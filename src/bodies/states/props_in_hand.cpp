/*
 * Lets a body take, hoist, drop, throw and light things, one function per state, chosen by
 * HandleProps from pAnim. pPickUp carries the wish: an item's id, or PickUp::Weapons plus a
 * weapon's id. Grab turns it into possession, and LetFly and DropWeapon are the ways out of the
 * hand. Poses and deeds hang on fixed ticks of pAnimTim, and pOldAnim tells whether he began on
 * one knee, so it must outlast the state. pStagger is the x toward which he eases.
 */
#include "bodies/states/props_in_hand.h"

#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "promos/happenings.h"

namespace {

// Poses
constexpr int followsThrough = 27;
constexpr int letsGo = 276, drawsBack = 277, swingsOver = 279, hoists = 359, turnsUp = 358, holdsHigh = 354;
constexpr int withinReach = 10;

bool KneltBefore(const PlayerRecord& body) { return body.pOldAnim == Anim::Groggy; }

// A tenth of what is left each tick: 20 away he moves 2, then 1.8.
void EaseToTarget(PlayerRecord& body) { body.pX += (body.pStagger - body.pX) / 10; }

// ---- Taking it ----

WeaponRecord* Wanted(GameState& game, const PlayerRecord& body) {
    // Null when he wants no weapon or his hands are full, so the callers need no check of their
    // own for either case.
    return body.pPickUp > PickUp::Weapons && body.pHolding == 0 ? &game.weapons[body.pPickUp - PickUp::Weapons] : nullptr;
}

/// Out of the hands of whoever has it.
bool Grab(GameState& game, PlayerRecord& body, WeaponRecord& weapon) {
    if (!WeaponRange(game, body, weapon.id, body.pX, body.pY, withinReach)) return false;
    // The former holder must lose the weapon before GiveWeapon names the new one.
    SnatchWeapon(game, body, game.players[weapon.weapHolder]);
    ProduceSound(game, body, KindOf(weapon).weapSound, 0.25);
    GiveWeapon(weapon, body);
    weapon.weapWear = 0;
    body.pPickUp = PickUp::Nothing;
    Tell(game, {Event::PicksUp, body.id});
    return true;
}

void PickUpLow(GameState& game, PlayerRecord& body) {
    constexpr int grabs = 6, risesAgain = 11, end = 14;
    // With the weapon in hand he skips ticks 8 to 10 and straightens up at once, while one who
    // grabbed nothing stays bent. It must come before tick is read, so that this frame already
    // shows the new pose.
    if (body.pHolding > 0 && body.pAnimTim >= 8 && body.pAnimTim < risesAgain) body.pAnimTim = risesAgain;
    const int tick = body.pAnimTim;
    const bool knelt = KneltBefore(body);
    ShowPoses(body, {{0, stoops, 3}, {4, bentLow, 2}, {8, comesUp, 2}, {risesAgain, knelt ? onOneKnee : upright, 3}});
    if (tick == 1) ProduceSound(game, body, sSwing, 0.25);
    if (tick == grabs) StepSound(game, body, game.random.Real() / 4);
    if (!knelt) EaseToTarget(body);
    if (WeaponRecord* weapon = Wanted(game, body); weapon && tick <= grabs) {
        if (!knelt) StepToLine(body, weapon->weapGround);
        // A touch player who pinches while he grabs lights the weapon as well.
        const bool lights = body.pControl == Control::Touch && game.cPinch > 0;
        if (tick == grabs && Grab(game, body, *weapon) && lights) IgniteWeapon(game, *weapon);
    }
    if (tick < end) return;
    ChangeAnim(body, body.pOldAnim);
    // Forgets the wish even when the grab failed, so that it is not left over for a later state.
    body.pPickUp = PickUp::Nothing;
}

void PickUpHigh(GameState& game, PlayerRecord& body) {
    constexpr int grabs = 5, end = 10;
    // The poses begin at tick 1, so a fresh state at 0 is moved there first.
    const int tick = body.pAnimTim = std::max(body.pAnimTim, 1);
    ShowPoses(body, {{1, drawsBack, 2}, {4, swingsOver, 2}, {7, followsThrough, 2}, {end, upright, 2}});
    if (tick <= 3 && KneltBefore(body)) body.pLowerFrame = onOneKnee;
    if (tick == 4) ProduceSound(game, body, sSwing, 0.25);
    if (tick == grabs) StepSound(game, body, game.random.Real() / 4);
    EaseToTarget(body);
    if (body.pPickUp > PickUp::Weapons && tick >= 4 && tick <= 6) {
        // How far pScale exceeds the weapon's height above his feet, but never below zero: at
        // pScale 100 a weapon 80 up gives 20, one 130 up gives 0.
        const double higher = std::max(body.pScale - (body.pY - game.weapons[body.pPickUp - PickUp::Weapons].weapY), 0.0);
        for (int limb : {Slot::Body, Slot::RightBicep}) body.pLimbOffsetA[limb] += higher;
    }
    if (WeaponRecord* weapon = Wanted(game, body); weapon && tick <= grabs) {
        StepToLine(body, weapon->weapGround);
        // Only a weapon that needs both hands goes on to the hoist; with others the swing runs out
        // to the stance.
        if (tick == grabs && Grab(game, body, *weapon) && HoldsTwoHanded(game, body)) return ChangeAnim(body, Anim::HoistWeapon);
    }
    if (tick < end) return;
    ChangeAnim(body, Anim::Stance);
    body.pPickUp = PickUp::Nothing;
}

void Hoist(GameState&, PlayerRecord& body) {
    ShowPoses(body, {{0, hoists, 2}, {4, turnsUp, 3}, {8, holdsHigh, 3}});
    if (body.pAnimTim >= 9) ChangeAnim(body, Anim::Stance);
}

// ---- Letting go ----

void Drop(GameState& game, PlayerRecord& body) {
    constexpr int always = 1000;
    ShowPose(body, letsGo, 3);
    if (KneltBefore(body) || body.pOldAnim == Anim::Perched) body.pLowerFrame = onOneKnee;
    // The weapon leaves at tick 2, one tick before he returns to his former state, so the letting
    // go is seen.
    if (body.pAnimTim == 2) DropWeapon(game, body, always);
    if (body.pAnimTim >= 3) ChangeAnim(body, body.pOldAnim);
}

/// A strict referee throws it out of the ring.
void Aim(const GameState& game, PlayerRecord& body) {
    FaceTarget(body, body.pTX);
    const bool official = body.pControl == Control::Computer && body.pRole == Role::Referee && game.matchState > 0 && game.matchRules == Rules::Strict;
    // Left of the ring's middle he throws left, right of it right, so the weapon takes the shorter
    // way out.
    if (official && InsideRing(game, body)) body.pDir = body.pX < game.ringX ? -1 : 1;
    body.pStagger = body.pX + 20 * body.pDir;
}

void LetFly(GameState& game, PlayerRecord& body) {
    if (body.pHolding == 0) return;
    WeaponRecord& weapon = game.weapons[body.pHolding];
    // Clears both ends of the link together; one left standing would make weapon and man disagree
    // about who holds what.
    weapon.weapHolder = body.pHolding = 0;
    // Upward speed is 10 to 19, negative because y shrinks upward; sideways it is 15 to 24 in the
    // direction he faces.
    weapon.weapGravity = -(10 + game.random.Below(10));
    weapon.weapFlight = (15 + game.random.Below(10)) * body.pDir;
    weapon.weapTargetAngle = 0;
    ArmWeapon(game, weapon, 1);
    body.pWeapSting[weapon.id] = 0;
}

void Throw(GameState& game, PlayerRecord& body) {
    constexpr int aimed = 100, lastAim = 4;
    // Ticks below 100 are aiming, those from 100 on the throw itself. Whenever the aim ends, the
    // count jumps to 100, so the weapon always flies at 102 and the stance comes at 107.
    const int tick = body.pAnimTim;
    if (tick < aimed) {
        ShowPose(body, drawsBack, 3);
        if (tick <= 3 && KneltBefore(body)) body.pLowerFrame = onOneKnee;
        Aim(game, body);
        const bool byButton = body.pControl == Control::Buttons;  // he aims as long as he holds it
        if (byButton ? tick >= 2 && body.pPickUp == PickUp::Nothing : tick >= lastAim) body.pAnimTim = aimed;
        return;
    }
    ShowPoses(body, {{aimed + 1, swingsOver, 2}, {aimed + 4, followsThrough, 2}, {aimed + 7, upright, 2}});
    if (tick == aimed + 1) ProduceSound(game, body, sSwing, 0.5);
    if (tick == aimed + 2) LetFly(game, body);
    EaseToTarget(body);
    if (tick >= aimed + 7) ChangeAnim(body, Anim::Stance);
}

// ---- Fire ----

bool HoldsFire(const GameState& game, const PlayerRecord& body) { return body.pHolding > 0 && game.weapons[body.pHolding].weapFire > 0; }

/// The computer often takes up what it has lit.
void LightItem(GameState& game, PlayerRecord& body) {
    const int id = NearestItem(game, body, body.pX, body.pGround, 30);
    if (id == 0) return;
    ItemRecord& item = game.items[id];
    // Passes over an item that burns already, cannot burn, is being carried or lies behind him.
    // Only the nearest one is tried.
    if (item.iFire > 0 || KindOf(item).iFlammable == 0 || item.iCarrier > 0 || !Facing(body, item.iX)) return;
    IgniteItem(game, item);
    // Zero tells SetFire that something caught, so it does not light a weapon too.
    body.pSting = 0;
    if (body.pControl == Control::Computer && game.random.OneIn(2)) body.pPickUp = id;
}

void LightWeapon(GameState& game, PlayerRecord& body) {
    for (WeaponRecord& weapon : game.weapons) {
        const bool canBurn = weapon.weapFire <= 0 && KindOf(weapon).weapFlammable > 0 && weapon.weapHolder == 0;
        // The first weapon that fits is lit and ends the search, so one gesture never lights two.
        if (!canBurn || !WeaponRange(game, body, weapon.id, body.pX, body.pY, withinReach) || !Facing(body, weapon.weapX)) continue;
        IgniteWeapon(game, weapon);
        body.pSting = 0;
        if (body.pControl == Control::Computer) body.pPickUp = PickUp::Weapons + weapon.id;
        return;
    }
}

void SetFire(GameState& game, PlayerRecord& body) {
    constexpr int lights = 4, end = 8;
    const int tick = body.pAnimTim;
    ShowPoses(body, {{0, bentLow, 3}, {lights + 1, upright, 3}});
    // Still set at tick 4, just before the attempt, so that whatever is lit there can clear it.
    if (tick <= lights) body.pSting = 1;
    if (tick == 1) ProduceSound(game, body, sSwing, 0.25);
    if (tick == lights) {
        ProduceSound(game, body, sExpire, 0.5);
        // An item needs a burning weapon in his hand. A weapon is tried next, and only if no item
        // was lit.
        if (HoldsFire(game, body)) LightItem(game, body);
        if (body.pSting > 0) LightWeapon(game, body);
    }
    if (tick >= end) ChangeAnim(body, Anim::Stance);
}

/// In ascending order: a weapon that is hoisted is so in the frame in which it was snatched.
constexpr struct { int state; void (*run)(GameState&, PlayerRecord&); } steps[] = {
    {Anim::PickUpWeapon, PickUpLow}, {Anim::DropWeapon, Drop}, {Anim::ThrowWeapon, Throw}, {Anim::SnatchWeapon, PickUpHigh}, {Anim::HoistWeapon, Hoist}, {Anim::SetFire, SetFire}};

}  // namespace

void HandleProps(GameState& game, PlayerRecord& body) {
    for (const auto& step : steps)
        if (body.pAnim == step.state) step.run(game, body);
}
