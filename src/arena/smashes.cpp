/*
 * Finds what a body runs or falls into and works out the harm to both. FindSmashes measures one
 * Contact and hands it to the steps for furniture, weapons, walls and people. For furniture,
 * Counts decides whether an item is met, Meet what becomes of the item and how much pain it gives,
 * and Suffer lays that on the body and clears the item's sting, so that it must be armed again
 * before another hard landing counts. ShakePlatform serves a body already on a piece of furniture,
 * which Counts passes over.
 */
#include "arena/smashes.h"

#include <cmath>
#include <string>

#include "arena/effects.h"
#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/smash_steps.h"
#include "arena/stings.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/falling.h"
#include "bodies/figure/pose_table.h"
#include "bodies/injuries.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "match/officials/legal_men.h"
#include "moves/hits.h"
#include "promos/happenings.h"

namespace {

constexpr int ruledSmash = 7;  // pDeclare
constexpr int liesOnBack = 54, liesOnFront = 57;  // poses

// ---- Whether he meets it ----

struct Extent { double x, y; };

// A whole item reaches up by its height and a wreck by its depth. With height 60 and depth 20 that
// is 70 px whole and 50 px broken.
Extent ReachOf(const ItemRecord& item) {
    const ItemKind& kind = KindOf(item);
    return {1.5 * WidthOf(item), item.iBroken > 0 ? (kind.iDepth + 5) * 2.0 : kind.iHeight + 10.0};
}

bool Touches(const PlayerRecord& body, const Contact& contact, const ItemRecord& item) {
    const Extent reach = ReachOf(item);
    // A fall from a height widens the limits up, down and in depth by 20, but not sideways.
    const int slack = Anim::HeightFall.Has(body.pAnim) ? 20 : 0;
    // Heights grow downward. For a whole item of height 60 at iY 400 the contact must lie between
    // 330 and 420, or between 310 and 440 with slack.
    return std::abs(contact.x - item.iX) < reach.x && contact.height > item.iY - reach.y - slack && contact.height < item.iY + 20 + slack &&
           contact.ground > item.iGround - (KindOf(item).iDepth + 10) - slack && contact.ground < item.iGround + 20 + slack;
}

bool Counts(const GameState& game, const PlayerRecord& body, const Contact& contact, const ItemRecord& item) {
    // What he stands on or sits in does not hit him.
    const bool own = body.pPlatform == Platform::Items + item.id || body.pSeat == item.id;
    if (own || !IsArmed(contact, body.pItemSting, item.id) || !Touches(body, contact, item)) return false;
    // Body and item must both be in the ring or both outside it. For the body pOldX and pOldY
    // count, not the contact.
    if (InsideRingXY(game, Whole(body.pOldX), Whole(body.pOldY)) != ItemInsideRing(game, item)) return false;
    // A wreck hurts even at a light touch, except someone riding. A whole item takes a harder
    // landing.
    return item.iBroken > 0 ? body.pAnim != Anim::Ride : contact.landing != Landing::Light;
}

// ---- On top ----

bool LandsOnTop(GameState& game, const PlayerRecord& body, const Contact& contact, const ItemRecord& item) {
    const bool lies = contact.landing == Landing::OnBack || contact.landing == Landing::OnFront;
    // The random number is drawn only for someone who lands lying, so moving this test changes the
    // sequence of later draws.
    if (!lies || !game.random.OneIn(2) || body.pGrappling != 0 || item.iStacked > 0) return false;
    const Extent reach = ReachOf(item);
    // He must come down near the top and the middle. With a reach of 70 and iGround 400 that means
    // a height between 295 and 365, and no further aside than half the reach.
    return contact.height > item.iGround - 1.5 * reach.y && contact.height < item.iGround - 0.5 * reach.y && std::abs(contact.x - item.iX) < reach.x / 2;
}

void LeaveHolder(GameState& game, PlayerRecord& body) {
    // The hold is kept on both bodies, so the holder's end has to be cleared as well, and before
    // his number is lost.
    if (body.pGrappler > 0) game.players[body.pGrappler].pGrappling = 0;
    body.pGrappler = 0;
}

void LieOnTop(GameState& game, PlayerRecord& body, const Contact& contact, ItemRecord& item) {
    const bool onBack = contact.landing == Landing::OnBack;
    Trace(game, "Placed on table at ground " + std::to_string(Whole(item.iGround)) + " from impactY of " + std::to_string(contact.height));
    body.pPlatform = Platform::Items + item.id;
    // The current, old and platform heights all become the item's top, so none of them still tells
    // of the fall.
    body.pPlatformY = body.pY = body.pOldY = item.iY - KindOf(item).iHeight;
    // Two px before the item's ground line.
    body.pPlatformZ = item.iGround + 2;
    body.pStagger = body.pOldX = item.iX;
    body.pAnimFrame = onBack ? liesOnBack : liesOnFront;
    body.pOffsetY = -85;
    // The hips follow from the new pose and offset, so both must be set before this line.
    body.pLimbY[Slot::Hips] = PoseOf(game, body.pAnimFrame)[Slot::Hips].Y + body.pOffsetY;
    if (onBack) SellBackFall(game, body);
    else SellFrontFall(game, body);
    BounceUp(body, 10);
    LeaveHolder(game, body);
}

// ---- Against it ----

/// The nearer he came to its middle, the further it slides.
void PushAway(const GameState& game, const PlayerRecord& body, ItemRecord& item) {
    if (item.iStacked > 0 || item.iCarrier > 0 || item.iRider > 0) return;
    // With a reach of 60, a body 20 px from the middle pushes it 70 px, and one right at the
    // middle 90 px.
    const double wayX = 30 + ReachOf(item).x - std::abs(item.iX - body.pX), wayY = std::abs(item.iGround - body.pGround);
    // Away from him; when both share the same x it goes left.
    const double toX = body.pX < item.iX ? item.iX + wayX : item.iX - wayX;
    const double toY = body.pGround < item.iGround ? item.iY + (KindOf(item).iDepth - wayY) : item.iY - (20 - wayY);
    PushItem(game, item, toX, toY);
}

/// Where furniture decides the match, whoever goes through it has lost.
void RuleOnSmash(const GameState& game, PlayerRecord& body) {
    // Counts only while a match runs, under a rule on smashes, and for a legal man. Otherwise the
    // declaration fields stay untouched.
    if (game.matchState <= 0 || game.matchSmashes <= 0 || !LegalMan(game, body)) return;
    body.pDeclare = ruledSmash;
    body.pDeclareDelay = 0;
    // The award goes to whoever is noted as his attacker.
    body.pRefAward = body.pAttacker;
}

void GoThrough(GameState& game, PlayerRecord& body, ItemRecord& item) {
    BreakItem(game, item, 0.5 + game.random.Real() / 2);
    RuleOnSmash(game, body);
    body.pItemVictim = item.id;
    Tell(game, {Event::ItemBreaks, body.id});
}

/// A whole one shakes under the blow.
void Shake(GameState& game, ItemRecord& item, bool thud) {
    ProduceSound(game, sItem, item.iX, item.iY, 1);
    if (thud) ProduceSound(game, sThud, item.iX, item.iY, 1);
    StirItem(item);
}

/// Returns the pain.
double Meet(GameState& game, PlayerRecord& body, const Contact& contact, ItemRecord& item) {
    // A wreck only rattles. A whole item he could lie on holds him half the time, and the other
    // half splits evenly between pushing it away and going through it. If he cannot lie on it,
    // those two share the whole chance.
    const int damage = KindOf(item).iDamage;
    if (item.iBroken > 0) {
        RattleItem(game, item);
    } else if (LandsOnTop(game, body, contact, item)) {
        Shake(game, item, true);
        LieOnTop(game, body, contact, item);
    } else if (game.random.OneIn(2)) {
        Shake(game, item, true);
        PushAway(game, body, item);
    } else {
        GoThrough(game, body, item);
        // Going through costs double: a damage of 100 gives a pain of 200.
        return 2 * damage;
    }
    return damage;
}

// ---- What it does to him ----

/// The wreck lies under him, not over him.
void SinkIn(PlayerRecord& body, ItemRecord& item) {
    // Leaves whole items alone, and bodies already level with the wreck or lower. Otherwise the
    // gap closes by 20: body 390 and item 400 become 400 and 390.
    if (item.iBroken == 0 || body.pY >= item.iY) return;
    body.pY += 10;
    item.iY -= 10;
    item.iGround -= 10;
}

void UpsetRide(GameState& game, PlayerRecord& body) {
    // Only for someone riding; his seat wobbles, and half the time he drops back to merely
    // sitting.
    if (body.pAnim != Anim::Ride || body.pSeat == 0) return;
    WobbleItem(game.items[body.pSeat]);
    if (game.random.OneIn(2)) ChangeAnim(body, Anim::Seated);
}

void Suffer(GameState& game, PlayerRecord& body, const Contact& contact, ItemRecord& item, double pain) {
    KnockOutOfHands(game, item);
    // Meet has run by now, so an item that broke under this very blow sinks too.
    SinkIn(body, item);
    PainSound(game, body, 1);
    // Halved before any doubling, with the fraction dropped: 75 becomes 37, and fire makes it 74.
    if (contact.landing == Landing::Light) pain = Whole(pain / 2);
    if (item.iFire > 0) ProduceSound(game, body, sIgnite, 1);
    // Doubles on top of what Meet returned, so going through a burning item costs four times its
    // damage.
    if (item.iFire > 0 || (item.iType == ItemType::GlassPane && item.iBroken > 0)) {
        pain *= 2;
        // Bleed rolls for injury and head damage itself, and both are rolled again below, so fire
        // and broken glass give two chances.
        Bleed(game, body, item.iX, item.iY, item.iGround, game.random.Real());
    }
    Hurt(game, body, pain);
    body.pHP = 0;
    RiskInjury(game, body.id, 0, 1);
    RiskHeadDamage(game, body.id, 0);
    SetSting(body.pItemSting, item.id, 0);
    UpsetRide(game, body);
}

int HeightOf(const GameState& game, const PlayerRecord& body, int limb) {
    // A limb's picture stands in screen coordinates, so the camera is taken off again. Limb 0, or
    // a limb without a picture, falls back on the body's own height.
    return limb > 0 && body.pLimb[limb] ? Whole(body.pLimb[limb]->y - game.camY + 25) : Whole(body.pY);
}

}  // namespace

// ---- What the steps ask ----

bool IsArmed(const Contact& contact, const std::vector<int>& stings, int id) { return contact.landing == Landing::Light || CanSting(stings, id); }

void Hurt(GameState& game, PlayerRecord& body, double pain) {
    body.pHealth -= pain;
    if (AttackViable(game, body) <= Reach::Low) body.pDT += AddDT(game, pain);
}

void Bleed(GameState& game, PlayerRecord& body, double x, double y, double ground, double size) {
    PainSound(game, body, 1);
    RiskInjury(game, body.id, 0, 1);
    RiskHeadDamage(game, body.id, 0);
    CreateSpurt(game, EffectStyle::Blood, size, 0, Rnd(game, -90, 0), {x, y, ground});
}

void SmashFurniture(GameState& game, PlayerRecord& body, const Contact& contact) {
    // The contact stays as first measured, even when an earlier item has moved him. His platform,
    // seat and stings are read afresh for each item, so lying down on one affects the next.
    for (ItemRecord& item : game.items)
        if (Counts(game, body, contact, item)) Suffer(game, body, contact, item, Meet(game, body, contact, item));
}

void FindSmashes(GameState& game, PlayerRecord& body, int limb, int landing) {
    // Id 0 is no body to be hit.
    if (body.id == 0) return;
    const Contact contact{Whole(body.pX), HeightOf(game, body, limb), Whole(body.pGround), landing};
    if (game.no_items > 0) SmashFurniture(game, body, contact);
    if (game.no_weaps > 0 && body.pAnim != Anim::Ride) SmashWeapons(game, body, contact);
    SmashWalls(game, body, contact);
    // Asked last, after furniture, weapons and walls have had their effect on him.
    if (KnockViable(game, body) && landing != Landing::Light) SmashPeople(game, body, contact);
}

void ShakePlatform(GameState& game, PlayerRecord& body, int risk) {
    // Furniture platforms are numbered Items plus the item's id, so anything up to Items itself
    // has no item to shake.
    if (body.pPlatform <= Platform::Items) return;
    ItemRecord& item = game.items[body.pPlatform - Platform::Items];
    const int damage = KindOf(item).iDamage;
    // The number is drawn even when risk is 0, so the later random sequence does not depend on the
    // risk.
    const bool breaks = game.random.OneIn(2) && risk > 0;
    if (breaks) {
        GoThrough(game, body, item);
        SinkIn(body, item);
    } else {
        Shake(game, item, false);
    }
    RiskInjury(game, body.id, 0, breaks ? 1 : 0);
    double pain = breaks ? 2 * damage : damage;
    if (item.iFire > 0) {
        ProduceSound(game, body, sIgnite, 1);
        // Fire adds the damage once more: for a damage of 100 it makes 200 on a whole item and 300
        // on one that breaks.
        pain += damage;
        PainSound(game, body, 1);
        RiskInjury(game, body.id, 0, 1);
        RiskHeadDamage(game, body.id, 0);
    }
    KnockOutOfHands(game, item);
    body.pHealth -= pain;
    if (AttackViable(game, body) <= Reach::Low) body.pDT += AddDT(game, 2 * damage);
    // Disarms the item, so that the same landing does not count against him again through
    // SmashFurniture.
    SetSting(body.pItemSting, item.id, 0);
}
