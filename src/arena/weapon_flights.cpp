/*
 * Lets a weapon in flight strike the people in its path. HitPeopleInFlight first wants speed and
 * height, then an armed sting and closeness for each person; FindContact tells head from body or a
 * miss. HitPerson then applies sound, damage and reaction, makes the weapon rebound and spends the
 * sting, so that the same flight does not hurt him in every frame.
 */
#include <cmath>

#include "arena/prop_kinds.h"
#include "arena/stings.h"
#include "arena/weapon_steps.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/injuries.h"
#include "bodies/selling.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/hits.h"
#include "moves/impacts.h"

namespace {

namespace Contact { enum : int { None, Head, Body }; }

bool FliesFast(const WeaponRecord& weapon) { return std::abs(weapon.weapFlight) > 5 && weapon.weapY < weapon.weapGround - 5; }

int FindContact(const GameState& game, const PlayerRecord& body, const WeaponPlace& weapon, int reach) {
    const double headY = body.pLimb[Slot::Head]->y - game.camY, trunkY = body.pLimb[Slot::Body]->y - game.camY;
    // With the head at y 200, the trunk at 260 and pY 400, a weapon at 180 to 239 meets the head
    // of someone up to Reach::Low, one at 240 to 395 the body, and anything beyond misses.
    if (reach == Reach::None || weapon.y < headY - 20 || weapon.y > body.pY - 5) return Contact::None;
    return reach <= Reach::Low && weapon.y < trunkY - 20 ? Contact::Head : Contact::Body;
}

void Cry(GameState& game, const PlayerRecord& body, int contact) {
    PainSound(game, body, 1);
    Pop(game, 0, Crowd::Mixed, 1);
    if (contact == Contact::Head) RiskHeadDamage(game, body.id, 1);
}

/// Fire makes it twice as bad.
int Pain(GameState& game, const PlayerRecord& body, const WeaponRecord& weapon) {
    const int damage = KindOf(weapon).weapDamage;
    if (weapon.weapFire <= 0) return damage;
    ProduceSound(game, body, sIgnite, 0.75);
    // Fire puts the head at risk wherever the weapon struck, on top of the cry for the blow
    // itself.
    Cry(game, body, Contact::Head);
    return 2 * damage;
}

void Hurt(GameState& game, PlayerRecord& body, int pain) {
    body.pHealth -= pain;
    body.pHP -= 2 * pain;
    body.pDT = GetDT(game, body, pain);
    body.pHeat -= 50;
    // Dividing by 2.0 keeps the half point: a pain of 25 scores 12.5.
    game.entScore += pain / 2.0;
    game.entHardcore += pain / 2.0;
    const int luck = game.random.Below(20);
    // The blow takes all pHP in 2 of 20 cases, in 6 of 20 above the floor, and without fail during
    // a run-up.
    if (luck <= 1 || (luck <= 5 && body.pPlatform > Platform::Floor) || body.pRunUp > 0) body.pHP = 0;
}

void Reel(GameState& game, PlayerRecord& body, const WeaponRecord& weapon, int reach, int contact) {
    // The weapon's flight carries him along: its speed and direction set how far he staggers.
    body.pStagger = body.pX + weapon.weapFlight;
    body.pHurtTim = 3;
    if (reach >= Reach::HandsAndKnees) return ChangeAnim(body, GroundReaction(game, body));
    ChangeAnim(body, Anim::Stagger);
    body.pSell = GetSellAnim(game, body, contact);
    body.pSellTim = 0;
}

void HitPerson(GameState& game, PlayerRecord& body, WeaponRecord& weapon, int reach, int contact) {
    ProduceSound(game, body, KindOf(weapon).weapSound, 1);
    Cry(game, body, contact);
    Hurt(game, body, Pain(game, body, weapon));
    ImpactChecks(game, 0, body);
    Reel(game, body, weapon, reach, contact);
    Rebound(game, weapon);
    body.pWeapSting[weapon.id] = 0;
}

}  // namespace

/// Two who stand together are both hit.
void HitPeopleInFlight(GameState& game, WeaponRecord& weapon, const WeaponPlace& place) {
    // Tested once before the loop, so the rebound from the first person does not spare the next.
    if (!FliesFast(weapon)) return;
    for (PlayerRecord& body : game.players) {
        if (!CanSting(body.pWeapSting, weapon.id) || !Reached(place.x, body.pX, 30) || !Reached(place.ground, body.pGround, 10)) continue;
        const int reach = AttackViable(game, body), contact = FindContact(game, body, place, reach);
        if (contact != Contact::None) HitPerson(game, body, weapon, reach, contact);
    }
}
