/*
 * Reads fingers on the bodies and the ground as orders: a touch walks or strikes, a spread pins,
 * rules or taunts, a pinch grapples or picks up. TouchInput runs the steps in a set order, and
 * they share the aim in pTX and pTY: the finger sets it first, then a man in focus overrides it,
 * then a thing to pick up. Men are chosen through Candidates, and TouchingBody then confirms the
 * touch against their limbs. Flicks and leaps are tried last.
 */
#include "ui/controls/touch_input.h"

#include <cmath>

#include "arena/items.h"
#include "arena/things_at_hand.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/taunts.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/officials/legal_men.h"
#include "match/officials/officials.h"
#include "match/opponents.h"
#include "moves/hits.h"
#include "ui/controls/touch_flick.h"
#include "ui/controls/touch_points.h"
#include "ui/controls/touched_body.h"

namespace {

bool PinchEnds(const GameState& game) { return game.cPinch == 2; }
bool SpreadEnds(const GameState& game) { return game.cPinch == -2; }

// Finger 2 counts only while it alone is down; with both up the answer is still 1, so callers
// check for a touch themselves.
int ActiveFinger(const GameState& game) { return game.touches[1].cTouch == 0 && game.touches[2].cTouch > 0 ? 2 : 1; }
bool ActiveFingerDown(const GameState& game) { return game.touches[ActiveFinger(game)].cTouch > 0; }

void Aim(PlayerRecord& body, const WorldPoint& target) {
    body.pTX = target.x;
    body.pTY = target.y;
}

// ---- Whom a touch means: of those under it, the one whose feet are most level with the player's ----

struct Candidates {
    const PlayerRecord& body;
    WorldPoint touch;
    double above;  ///< how far over his feet a touch still means him
    int best = 9999;

    // Teammates, and so the player himself, are refused. With the player's pGround at 300 and men
    // at 290 and 330 the depths are 10 and 30, and the man at 290 wins whichever comes first in
    // the list.
    bool Admit(const PlayerRecord& other) const {
        const bool inBox = std::abs(touch.x - other.pX) < 100 && touch.y > other.pY - above && touch.y < other.pY + 50;
        return other.pTeam != body.pTeam && inBox && Depth(other) < best;
    }
    // Call it only after the other tests have passed, or a man who is then refused would shut out
    // those behind him.
    void Take(const PlayerRecord& other) { best = Whole(Depth(other)); }

private:
    double Depth(const PlayerRecord& other) const { return std::abs(body.pGround - other.pGround); }
};

// ---- Taps strike ----

bool RunsAt(const PlayerRecord& other, const PlayerRecord& body) { return other.pRunUp > 0 && other.pRun > 1 && Facing(other, body.pX); }

// The factors multiply: at a pScale of 100 the standing reach is 90, with a long weapon 120, with
// a run-up 240, and 1200 if the other also runs at him.
double WithSpeed(const PlayerRecord& body, const PlayerRecord& other, double reach) {
    return reach * (body.pRunUp > 0 ? 2 : 1) * (RunsAt(other, body) ? 5 : 1);
}

double StandingReach(const GameState& game, const PlayerRecord& body) {
    const double reach = 0.9 * body.pScale;
    return HoldsLongWeapon(game, body) ? reach + reach / 3 : reach;
}

// The side is judged from the other man's middle: with the player at 100 and him at 200, a touch
// at 180 is on the near side and one at 210 is not.
int StandingAttack(const PlayerRecord& body, const PlayerRecord& other, Touched touched, double touchX) {
    if (touched == Touched::Legs) return WantedBlow::Lower;
    const bool sameSide = (body.pX < other.pX && touchX < other.pX) || (body.pX > other.pX && touchX > other.pX);
    return sameSide ? WantedBlow::NearSide : WantedBlow::Upper;
}

void Strike(const GameState& game, PlayerRecord& body, const PlayerRecord& other, Touched touched, double touchX) {
    if (touched == Touched::Lying) {
        const double middle = other.pX + (AttackViable(game, other) == Reach::HandsAndKnees ? 30 * other.pDir : 0);
        if (std::abs(body.pX - middle) <= WithSpeed(body, other, 0.75 * body.pScale)) body.pAttack = WantedBlow::Stomp;
    } else if (std::abs(body.pX - other.pX) <= WithSpeed(body, other, StandingReach(game, body))) {
        body.pAttack = StandingAttack(body, other, touched, touchX);
    }
}

void Tap(const GameState& game, PlayerRecord& body) {
    if (!FocViable(game, body)) return;
    // The old focus goes before the finger is looked at, so it ends with the touch unless
    // ApproachFocus takes it back from pPin or pGrapple.
    body.pFoc = 0;
    if (!ActiveFingerDown(game) || game.cPinch != 0) return;
    const WorldPoint touch = FingerAt(game, ActiveFinger(game));
    Candidates candidates{body, touch, 200};
    for (const PlayerRecord& other : game.players) {
        const Touched touched = candidates.Admit(other) ? TouchingBody(game, other, touch.x, touch.y, other.pRunUp > 0 ? 50 : 20) : Touched::Nothing;
        if (touched == Touched::Nothing) continue;
        body.pFoc = other.id;
        candidates.Take(other);
        if (InLine(game, body, other, body.pRunUp > 0 ? 20 : 10)) Strike(game, body, other, touched, touch.x);
    }
}

// ---- Spreads pin, rule and taunt ----

bool MayPin(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    if (body.pRole == Role::Referee) return RefViable(game, other) > 0;
    const bool legal = LegalMan(game, body) && LegalMan(game, other);
    return body.pRole == Role::Wrestler && game.matchPins > 0 && legal && FallsCount(game, body) && AttackViable(game, other) >= Reach::HandsAndKnees;
}

int NeedsRuling(const GameState& game, const PlayerRecord& referee) {
    const int nearest = NearestOpponent(game, referee, referee.pX, referee.pGround);
    return nearest > 0 && RefViable(game, game.players[nearest]) > 0 ? nearest : 0;
}

void Pin(const GameState& game, PlayerRecord& body) {
    // A spread is placed where the fingers began, since they have moved apart by its end;
    // PinchedPlace takes where they are now, as they have closed in on it.
    const WorldPoint middle = Between(FingerStart(game, 1), FingerStart(game, 2));
    Candidates candidates{body, middle, 150};
    for (const PlayerRecord& other : game.players) {
        if (!candidates.Admit(other) || !MayPin(game, body, other) || TouchingBody(game, other, middle.x, middle.y, 30) == Touched::Nothing) continue;
        body.pPin = other.id;
        candidates.Take(other);
    }
    if (body.pPin == 0 && body.pRole == Role::Referee) body.pPin = NeedsRuling(game, body);
    // Tap may have ordered a blow earlier in this frame; the pin takes its place.
    if (body.pPin > 0) body.pAttack = 0;
}

void Spread(GameState& game, PlayerRecord& body) {
    if (body.pPinning == 0) Pin(game, body);
    if (body.pPin == 0) TriggerTaunt(game, body);
}

// ---- Pinches grapple and pick up ----

WorldPoint PinchedPlace(const GameState& game) { return Between(FingerAt(game, 1), FingerAt(game, 2)); }

void Grapple(GameState& game, PlayerRecord& body) {
    const WorldPoint middle = PinchedPlace(game);
    Candidates candidates{body, middle, 200};
    for (const PlayerRecord& other : game.players) {
        if (!candidates.Admit(other) || TouchingBody(game, other, middle.x, middle.y, other.pRunUp > 0 ? 60 : 30) == Touched::Nothing) continue;
        body.pGrapple = other.id;
        candidates.Take(other);
    }
    const int weapon = game.players[body.pGrapple].pHolding;
    if (body.pGrapple == 0 || !game.random.OneIn(2) || weapon == 0) return;
    body.pGrapple = 0;  // he snatches the weapon instead
    body.pPickUp = PickUp::Weapons + weapon;
}

// Weapons and items share one number: weapon 7 comes back as PickUp::Weapons + 7, item 7 as plain
// 7. A man with a weapon looks for no other but still finds items, and the reverse; 0 means
// nothing near.
int ThingNear(const GameState& game, const PlayerRecord& body, const WorldPoint& place, int weaponReach, int itemReach) {
    const int weapon = body.pHolding > 0 ? 0 : NearestWeapon(game, body, place.x, place.y, weaponReach);
    if (weapon > 0) return PickUp::Weapons + weapon;
    return body.pCarrying > 0 ? 0 : NearestItem(game, body, place.x, place.y, itemReach);
}

void Pinch(GameState& game, PlayerRecord& body) {
    body.pPickUp = body.pNowhere = 0;
    if (body.pGrappling == 0) Grapple(game, body);
    if (body.pGrapple > 0 || body.pPickUp > 0) return;
    const WorldPoint place = PinchedPlace(game);
    // The close search goes first. With an item 30 away and a weapon 80 away it finds the item;
    // the wide one alone would have taken the weapon, which is tried before items.
    body.pPickUp = ThingNear(game, body, place, 20, 40);
    if (body.pPickUp == 0) body.pPickUp = ThingNear(game, body, place, 100, 100);
}

// ---- Where he goes ----

void Walk(const GameState& game, PlayerRecord& body) {
    const bool fingerDown = game.touches[1].cTouch > 0 || game.touches[2].cTouch > 0;
    if (body.pRun > 1) return;
    // With no finger down his aim is the point he already stands on, so he stops.
    if (!fingerDown && body.pAnim != Anim::Ride) Aim(body, ReferencePoint(game, body));
    if (!fingerDown || game.cPinch != 0) return;
    Aim(body, FingerAt(game, ActiveFinger(game)));
    body.pRunX = body.pRunY = 0;
}

void ApproachFocus(const GameState& game, PlayerRecord& body) {
    if (body.pPin > 0) body.pFoc = body.pPin;
    if (body.pGrapple > 0) body.pFoc = body.pGrapple;
    if (body.pFoc == 0 || game.matchPromo != 0) return;
    const PlayerRecord& focus = game.players[body.pFoc];
    Aim(body, ReferencePoint(game, focus));
    // A man up on a platform is approached by his pGround instead of his pY, as long as the player
    // is not up there himself.
    if (focus.pPlatform > Platform::FrontApron && body.pPlatform <= Platform::FrontApron) body.pTY = focus.pGround - game.optOffsetY;
}

/// He does not walk on the spot until the next touch, where ropes or an edge are in his way.
void LeaveWhatIsOutOfReach(PlayerRecord& body) {
    constexpr int patience = 30;
    // Pinch sets pNowhere back to 0, so each new order has its full patience.
    if (body.pPickUp > 0 && body.pNowhere > patience) body.pPickUp = 0;
}

void ApproachThing(const GameState& game, PlayerRecord& body) {
    LeaveWhatIsOutOfReach(body);
    if (body.pPickUp == 0) return;
    // Halves the 20 and 10 that TouchInput sets anew at its start, so he goes closer to things
    // than to men.
    body.pFollowX = 10;
    body.pFollowY = 5;
    if (body.pPickUp < 0) return;
    const ThingPlace thing = PlaceOfThing(game, body.pPickUp);
    Aim(body, {thing.x, thing.y - game.optOffsetY});
}

}  // namespace

void TouchInput(GameState& game, PlayerRecord& body) {
    body.pFollowX = 20;
    body.pFollowY = 10;
    Walk(game, body);
    Tap(game, body);
    if (SpreadEnds(game)) Spread(game, body);
    if (PinchEnds(game)) Pinch(game, body);
    ApproachFocus(game, body);
    if (SpreadEnds(game) && body.pPin == 0 && (body.pCarrying > 0 || body.pHolding > 0)) body.pPickUp = PickUp::LetGo;
    ApproachThing(game, body);
    Flick(game, body);
    LeapFromPerch(game, body);
}
