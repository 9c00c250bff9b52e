/*
 * Turns the plan in pAgenda into a place to walk to and a distance at which that is near enough.
 * FollowAgenda hands the body to the errand that fits, and also rolls whether he lets go of what
 * he carries or holds. Errands that have become pointless set the plan back to Wander, which the
 * following frame starts from. Targets go through WalkTo, and distances through pFollowX and
 * pFollowY.
 */
#include <algorithm>
#include <cmath>

#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/weapon_steps.h"
#include "bodies/body_moves.h"
#include "career/titles.h"
#include "core/game_state.h"
#include "match/computer/attack_decisions.h"
#include "match/computer/computer_steps.h"
#include "match/officials/legal_men.h"
#include "match/officials/officials.h"
#include "promos/lessons/practice.h"

namespace {

void ComeWithin(PlayerRecord& body, double x, double y) {
    body.pFollowX = x;
    body.pFollowY = y;
}

// ---- After somebody ----

void ReachUpTo(const GameState& game, PlayerRecord& body, const PlayerRecord& focus) {
    const bool isAbove = focus.pPlatform >= Platform::BackRightPost;
    // From below he can't reach the feet of somebody on a post or the cage, so he walks to the
    // ground beneath him.
    WalkTo(game, body, focus.pX, isAbove && OnFloorOrApron(body) ? focus.pGround : focus.pY);
    body.pFollowX = 40;
    if (Platform::IsCageFront(focus.pPlatform))
        WalkTo(game, body, focus.pX, FrontEdge(game));
    if (Platform::SideAprons.Has(focus.pPlatform)) body.pFollowX = 50;
    if (focus.pPlatform == Platform::BackApron || focus.pPlatform == Platform::FrontApron) body.pFollowY = 15;
    // Comes last because it overrules the wider distances above: to follow somebody up he must
    // stand right under him.
    if (isAbove && focus.pPlatform != body.pPlatform) ComeWithin(body, 1, 1);
}

bool KeepsDistance(const GameState& game, const PlayerRecord& body, const PlayerRecord& focus) {
    // Anger ends the friendship: with a pAnger above 0 he closes in even on a team-mate, and a
    // referee on anybody.
    const bool friendly = body.pAnger <= 0 && (body.pRole == Role::Referee || focus.pTeam == body.pTeam);
    return friendly || game.matchPromo > 0 || game.gamTutorial == Practice::Flying;
}

/// Those who are not in the match leave those alone who are in the ring.
void RespectRing(const GameState& game, PlayerRecord& body, const PlayerRecord& focus) {
    if (game.matchState <= 0) return;
    const bool inside = InsideRing(game, body), focusInside = InsideRing(game, focus);
    // A pChaosTim above 0 makes an outsider count as in play, so he may go after men in the ring.
    // Without it he drops the plan, and if he is outside he also stops where he stands instead of
    // walking on to the ropes.
    if (body.pRole != Role::Referee && IsOutOfPlay(game, body) && focusInside) {
        body.pAgenda = Agenda::Wander;
        if (!inside) {
            StayPut(game, body);
            body.pOldAgenda = Agenda::Wander;
        }
    }
    // Where leaving the ring eliminates, nobody follows his focus out of it.
    if (game.matchCountOuts == CountOuts::Elimination && inside && !focusInside) body.pAgenda = Agenda::Wander;
}

/// A count to ten is seen from the ropes, too: he doesn't climb out for it, and in again.
void CountFromTheRopes(const GameState& game, PlayerRecord& body, const PlayerRecord& focus) {
    constexpr int aside = 30;
    const bool counts = body.pRole == Role::Referee && body.pPlatform == Platform::Floor && BetweenRopes(game, body.pX, body.pGround) && RefViable(game, focus) == Ruling::CountOut;
    if (!counts) return;
    // The ring narrows or widens with depth, so the room to the sides is measured at the clamped
    // feet. With ropes at 300 and 500, a man at 560 is counted from 470; with a half width of 150
    // there, the referee stays within 120 of the middle.
    const double feet = std::clamp<double>(focus.pY, BackRopes(game) + aside, FrontRopes(game) - aside), room = HalfRing(game, feet) - aside;
    WalkTo(game, body, std::clamp(focus.pX, game.ringX - room, game.ringX + room), feet);
}

void Pursue(const GameState& game, PlayerRecord& body) {
    const PlayerRecord& focus = game.players[body.pFoc];
    ReachUpTo(game, body, focus);
    if (KeepsDistance(game, body, focus)) ComeWithin(body, 120, 30);
    else if (LeavesToOthers(game, body, focus)) ComeWithin(body, 100, 20);  // he hides nobody, and still reaches an enemy who makes him angry
    // Must follow ReachUpTo, whose target outside the ring it replaces with one at the ropes.
    CountFromTheRopes(game, body, focus);
    RespectRing(game, body, focus);
}

// ---- After a thing ----

/// For most it is not worth leaving the ring.
bool LeavesItOutside(GameState& game, const PlayerRecord& body, bool thingInside) {
    const bool elimination = game.matchCountOuts == CountOuts::Elimination;
    // Asked anew in each frame of the errand. A wrestler turns back in 2 of 100 frames, so after
    // 50 frames in the ring about 64 in 100 have given up. Under elimination the fixed 0 turns him
    // back at once, as a referee always is.
    const int roll = elimination ? 0 : game.random.Below(100);
    const bool hesitates = body.pRole == Role::Referee || (body.pRole == Role::Wrestler && roll <= 1);
    const bool mayNotLeave = game.matchRules != Rules::Hardcore || elimination || game.arenaCage > 0;
    return hesitates && mayNotLeave && InsideRing(game, body) && !thingInside;
}

void FetchItem(GameState& game, PlayerRecord& body) {
    if (body.pPickUp <= 0 || body.pPickUp >= PickUp::Weapons) return;
    const ItemRecord& item = game.items[body.pPickUp];
    WalkTo(game, body, item.iX, item.iGround);
    // Somebody was quicker, or it lies in a stack: no use going on.
    if (item.iCarrier > 0 || item.iStacked > 0) body.pAgenda = Agenda::Wander;
    if (LeavesItOutside(game, body, ItemInsideRing(game, item))) body.pAgenda = Agenda::Wander;
}

void FetchWeapon(GameState& game, PlayerRecord& body) {
    if (body.pPickUp <= PickUp::Weapons) return;
    const WeaponRecord& weapon = game.weapons[body.pPickUp - PickUp::Weapons];
    if (IsGone(weapon)) {
        body.pAgenda = Agenda::Wander;
        return StayPut(game, body);
    }
    const PlayerRecord& holder = game.players[weapon.weapHolder];
    // A held weapon is sought at the feet of its holder, not at its own ground position.
    WalkTo(game, body, weapon.weapX, holder.id > 0 ? holder.pGround : weapon.weapGround);
    // His own hands count here, too: once he holds the weapon the errand is over. The match trophy
    // is exempt, so the winner may take it from a team-mate; when he has it himself, TireOfWeapon
    // ends the plan.
    if (holder.id > 0 && holder.pTeam == body.pTeam && weapon.id != game.matchTrophy) body.pAgenda = Agenda::Wander;
    if (LeavesItOutside(game, body, InsideRingXY(game, static_cast<int>(weapon.weapX), static_cast<int>(weapon.weapGround)))) body.pAgenda = Agenda::Wander;
}

// ---- What he has in his hands ----

void TireOfItem(GameState& game, PlayerRecord& body) {
    const bool clearsRing = body.pRole == Role::Referee && !InsideRing(game, body) && game.matchState > 0 && game.matchRules == Rules::Strict;
    // He lets go in 2 of 200 frames. A referee outside the ring under strict rules does so in 2 of
    // 50, which clears the items away sooner.
    const int roll = game.random.Below(clearsRing ? 50 : 200);
    if (roll <= 1) body.pPickUp = PickUp::LetGo;
    if (roll == 0) body.pRun = 1;
    if (body.pAgenda == Agenda::FetchItem) body.pAgenda = Agenda::Wander;
}

/// Under strict rules a weapon in the ring costs the match, and a referee takes it away.
int RollToLetGo(GameState& game, const PlayerRecord& body) {
    int roll = game.random.Below(1000);
    if (game.matchState <= 0 || game.matchRules != Rules::Strict || body.pCarrying > 0) return roll;
    const bool inside = InsideRing(game, body);
    // Results 0 and 1 mean letting go and 2 means throwing. A referee's 11 lowest rolls in 1000
    // become a throw from inside the ring, or a plain drop outside it.
    if (body.pRole == Role::Referee && roll <= 10) roll = inside ? 2 : 0;
    // Rolls 0 to 100 all become 0 or 1, so a legal man in the ring drops the weapon in about one
    // frame in ten instead of one in 500.
    if (LegalMan(game, body) && inside && roll <= 100) roll = game.random.Below(2);
    return roll;
}

/// Speakers keep their microphone, champions their belt.
bool IsPartOfShow(const GameState& game, const PlayerRecord& body) {
    const int type = game.weapons[body.pHolding].weapType;
    return type == WeaponType::Microphone || type == WeaponType::Money || type == game.characters[body.pChar].charProp || TitleHolder(game, body.pChar) > 0;
}

void TireOfWeapon(GameState& game, PlayerRecord& body) {
    const int roll = RollToLetGo(game, body);
    if (roll <= 1) body.pPickUp = PickUp::LetGo;
    else if (roll == 2) body.pPickUp = PickUp::ThrowIt;
    const bool onShow = game.matchPromo > 0 || game.matchState == 0;
    // Takes back a negative pPickUp before it is carried out. With an item in his arms the order
    // may have come from TireOfItem, so then it stands.
    if (onShow && body.pCarrying == 0 && body.pPickUp < 0 && IsPartOfShow(game, body)) body.pPickUp = PickUp::Nothing;
    if (body.pAgenda == Agenda::FetchWeapon) body.pAgenda = Agenda::Wander;
}

// ---- Up a post ----

/// He presses into the corner. On the canvas he feels the side ropes first: at the front or back ones he would step through.
void PressIntoCorner(const GameState& game, PlayerRecord& body, int corner, bool right, bool front) {
    constexpr int beyond = 20, shortOfStepping = 18;
    const bool onCanvas = body.pPlatform == Platform::Floor && InsideRing(game, body);
    // With the corner at 600, 500 on the front right, he first makes for 618, 500. Only when
    // pFrictionX shows that he presses against the side ropes does the target move forward by
    // onFrontApron as well.
    const int aside = onCanvas ? shortOfStepping : beyond, ahead = onCanvas && body.pFrictionX <= 0 ? 0 : front ? onFrontApron : beyond;
    WalkTo(game, body, game.ringDimX[corner] + (right ? aside : -aside), game.ringDimY[corner] + (front ? ahead : -ahead));
}

void Climb(const GameState& game, PlayerRecord& body) {
    const PlayerRecord& focus = game.players[body.pFoc];
    const double middle = game.ringY + 10;
    // A focus exactly on one of the middle lines belongs to no corner, so the target stays as it
    // was.
    if (focus.pX != game.ringX && focus.pY != middle) {
        const bool right = focus.pX > game.ringX, front = focus.pY > middle;
        PressIntoCorner(game, body, right ? (front ? Ring::FrontRight : Ring::BackRight) : (front ? Ring::FrontLeft : Ring::BackLeft), right, front);
    }
    ComeWithin(body, 10, 5);
    // Renewed in each frame on the post, because ExpectToArrive counts it down just before.
    if (Platform::Posts.Has(body.pPlatform)) body.pSatisfied = 10;
}

}  // namespace

void FollowAgenda(GameState& game, PlayerRecord& body) {
    // Every test reads pAgenda afresh, since the errand before it may have dropped the plan.
    if (body.pAgenda == Agenda::Pursue && body.pFoc > 0) Pursue(game, body);
    if (body.pAgenda == Agenda::Tag && Platform::Aprons.Has(body.pPlatform)) WanderOn(body);  // from there nobody is tagged
    if (body.pAgenda == Agenda::Tag && body.pFoc > 0) WalkTo(game, body, game.players[body.pFoc].pX, game.players[body.pFoc].pY);
    if (body.pAgenda == Agenda::FetchItem) FetchItem(game, body);
    if (body.pCarrying > 0) TireOfItem(game, body);
    if (body.pAgenda == Agenda::FetchWeapon) FetchWeapon(game, body);
    if (body.pHolding > 0) TireOfWeapon(game, body);
    if (body.pAgenda == Agenda::Climb && body.pFoc > 0) Climb(game, body);
}
