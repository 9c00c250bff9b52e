/*
 * Turns a thrown or falling body's contact with other people into harm on both sides. SmashPeople
 * tests everybody with Meets, and a hit goes through KnockOver, which plays the blow, takes
 * health, may upset a rider and picks the victim's reaction. A coin toss decides whether a meeting
 * has any effect, but the contact is spent either way, so a spared person stays spared until the
 * stings are armed anew.
 */
#include <cmath>

#include "arena/items.h"
#include "arena/ring_geometry.h"
#include "arena/smash_steps.h"
#include "arena/stings.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/hits.h"
#include "moves/impacts.h"

namespace {

bool WorkTogether(const PlayerRecord& a, const PlayerRecord& b) { return a.pGrappleAssist == b.id || b.pGrappleAssist == a.id; }

// Screen y grows downward, so a contact with a smaller y than this passes over him. With pY 400,
// pScale 100 and no head picture the limit is 400 - 150 - 20 = 230; past Reach::Low it is a flat
// 350.
double TopOf(const GameState& game, const PlayerRecord& other, int reach) {
    if (reach > Reach::Low) return other.pY - 50;
    const Clip& head = other.pLimb[Slot::Head];
    return (head ? head->y - game.camY : other.pY - 1.5 * other.pScale) - 20;
}

bool Meets(const GameState& game, const PlayerRecord& body, const Contact& contact, const PlayerRecord& other) {
    if (other.id == body.id || other.pActive <= 0 || !IsArmed(contact, body.pMultiSting, other.id) || WorkTogether(body, other)) return false;
    const int reach = AttackViable(game, other);
    const bool near = std::abs(contact.x - other.pX) < 50 && contact.height < other.pY + 20 && InLine(game, body, other, 10);
    // The body's side of the ring is taken from its old position, the other's from where he is
    // now.
    return near && reach != Reach::None && contact.height >= TopOf(game, other, reach) &&
           InsideRingXY(game, Whole(body.pOldX), Whole(body.pOldY)) == InsideRing(game, other);
}

void SoundBlow(GameState& game, const PlayerRecord& other, bool lies) {
    const auto& thuds = lies ? sLowImpact : sHighImpact;
    ProduceSound(game, other, thuds[3 + game.random.Below(2)], 1);
    PainSound(game, other, 1);
}

/// The heavier the other, the more it hurts.
void HurtBoth(GameState& game, PlayerRecord& body, PlayerRecord& other) {
    body.pHealth -= other.pScale;
    other.pHealth -= body.pScale;
    other.pHP = 0;
    if (AttackViable(game, body) <= Reach::Low) body.pDT += AddDT(game, other.pScale / 2);
}

// The odds shrink as reach grows: reach 2 gives one chance in three of dropping to Seated and one
// in five of losing all pHP.
void UpsetRide(GameState& game, PlayerRecord& body, int reach) {
    if (body.pAnim != Anim::Ride || body.pSeat == 0) return;
    WobbleItem(game.items[body.pSeat]);
    if (Rnd(game, 0, reach) == 0) ChangeAnim(body, Anim::Seated);
    if (Rnd(game, 0, 2 * reach) == 0) body.pHP = 0;
}

void React(GameState& game, PlayerRecord& body, PlayerRecord& other, bool lies) {
    constexpr int winces = 5;
    ImpactChecks(game, 0, other);
    other.pStagger = other.pX + game.random.Below(100) - 50;
    if (!lies) return ChangeAnim(other, Anim::Stagger);
    ChangeAnim(other, GroundReaction(game, other));
    other.pHurtTim = winces;
    if (body.pY >= other.pY) return;
    body.pY += 5;  // he ends up on top
    other.pY -= 5;
}

void KnockOver(GameState& game, PlayerRecord& body, PlayerRecord& other) {
    // Read once before anything changes, because React gives the other a new animation and the
    // sound, the ride and the reaction must agree.
    const int reach = AttackViable(game, other);
    const bool lies = reach >= Reach::HandsAndKnees;
    SoundBlow(game, other, lies);
    HurtBoth(game, body, other);
    UpsetRide(game, body, reach);
    React(game, body, other, lies);
}

}  // namespace

void SmashPeople(GameState& game, PlayerRecord& body, const Contact& contact) {
    for (PlayerRecord& other : game.players) {
        if (!Meets(game, body, contact, other)) continue;
        if (game.random.OneIn(2)) KnockOver(game, body, other);
        SetSting(body.pMultiSting, other.id, 0);
    }
}
