/*
 * Starts a gesture or sits a body down, both from the same trigger. The gesture comes from the
 * character, his role and the state of the match, and a held prop may then replace it. The result
 * is left in pTaunt and pTauntFrame. Independently of that, a body standing or walking on the
 * floor takes a free seat close by, which links body and item through pSeat and iRider.
 */
#include "bodies/taunts.h"

#include <cmath>

#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/taunts_table.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/lessons/practice.h"

namespace {

constexpr int gestureTime = 30;
constexpr int beltRoundWaist = -17, beltOverShoulder = -18, liftSign = -52;  // gestures

// ---- Which gesture ----

bool IsOnWinningSide(const GameState& game, const PlayerRecord& body) { return body.pTeam == game.players[game.matchWinner].pTeam; }

// A special goes before everything else. The sign of matchState tells the rest: negative after the
// match, 0 before it, positive while it runs. A speech before the match makes it a plain taunt
// instead of an entrance.
int ChooseSlot(const GameState& game, const PlayerRecord& body) {
    if (body.pSpecial > 0) return TauntSlot::Special;
    if (game.matchState < 0 && IsOnWinningSide(game, body)) return TauntSlot::Celebration;
    return game.matchState == 0 && game.matchPromo == 0 ? TauntSlot::Entrance : TauntSlot::Taunt;
}

bool HasLost(const GameState& game, const PlayerRecord& body) {
    return game.matchState < 0 && game.matchWinner > 0 && !IsOnWinningSide(game, body) && body.pRole != Role::Referee && body.pSpecial <= 0;
}

/// Officials have their own language, and whoever lost does not feel like taunting.
int ChooseGesture(GameState& game, const PlayerRecord& body) {
    const int slot = ChooseSlot(game, body);
    // The order of the checks matters: practice comes first, then defeat, then the role. The
    // character's own choice is what remains.
    if (game.gamTutorial == Practice::Taunts) return libTaunt[Rnd(game, 1, libTaunt.last)];
    if (HasLost(game, body)) return RndArray(game, libDisappoint, 0);
    if (body.pRole == Role::Manager && game.matchState > 0 && slot == TauntSlot::Taunt)
        return game.random.OneIn(2) ? RndArray(game, libReferee, 0) : RndArray(game, libDisappoint, 0);
    const bool learnersOpponent = game.gamTutorial > 0 && body.pControl == Control::Computer;
    if (body.pRole == Role::Referee || learnersOpponent) return RndArray(game, libReferee, 0);
    return libTaunt[game.characters[body.pChar].charTaunt[slot]];
}

int ShowOffBelt(GameState& game, const WeaponRecord& belt) {
    if (belt.weapWear == 0) return RndArray(game, libChamp, 0);
    return belt.weapWear == 1 ? beltRoundWaist : beltOverShoulder;
}

// Runs after ChooseGesture and overwrites its result. A guitar still in the hand keeps the chosen
// gesture, since it can be played only when worn.
void UseProp(GameState& game, PlayerRecord& body) {
    const WeaponRecord& prop = game.weapons[body.pHolding];
    const WeaponKind& kind = KindOf(prop);
    const bool guitarInHand = prop.weapType == WeaponType::Guitar && prop.weapWear == 0;
    if (kind.weapTaunt != 0 && !guitarInHand) body.pTauntFrame = kind.weapTaunt;
    // This one lasts 40 instead of the usual 30.
    if (body.pTauntFrame == liftSign) body.pTaunt += 10;
    // A belt does not always get its moment: when the roll fails, the gesture from above stays.
    if (kind.weapHold == Hold::Belt && Rnd(game, 0, 2) <= 1) body.pTauntFrame = ShowOffBelt(game, prop);
}

// ---- Whether he taunts ----

/// The button that counted a man in still is down.
bool HasJustCounted(const PlayerRecord& body) { return body.pControl == Control::Buttons && Range(Anim::AskHeldMan, Anim::SlapMat).Has(body.pOldAnim) && body.pAnimTim <= 10; }

void StayOnApron(PlayerRecord& body) {
    const bool waits = Platform::Aprons.Has(body.pPlatform);
    if (body.pControl != Control::Computer || !StandsOrWalks(body) || !waits) return;
    ChangeAnim(body, Anim::Stance);
    // The negative tick makes the stance last ten ticks longer before he reaches tick 0.
    body.pAnimTim = -10;
}

void BeginGesture(GameState& game, PlayerRecord& body) {
    // A gesture that is still running is not restarted until pTaunt is down to 2.
    if (TauntViable(body) == TauntFit::None || body.pTaunt > 2 || HasJustCounted(body)) return;
    body.pTaunt = gestureTime;
    body.pTauntFrame = ChooseGesture(game, body);
    StayOnApron(body);
    if (body.pHolding > 0) UseProp(game, body);
}

// ---- Sitting down ----

bool IsTaken(const GameState& game, int seat) {
    // The number must not be 0, as a body without a seat has pSeat 0 and would match. FindSeat
    // rules that out before it asks.
    for (const PlayerRecord& other : game.players)
        if (other.pSeat == seat) return true;
    return false;
}

/// Behind a chair he only leans on it.
bool CanReachSeat(const PlayerRecord& body, const ItemRecord& seat) {
    // A chair is out of reach when he is no further forward than it and within 20 to the side. A
    // motorcycle can be mounted from anywhere near.
    return body.pY > seat.iY || std::abs(body.pX - seat.iX) > 20 || seat.iType == ItemType::Motorcycle;
}

void FindSeat(GameState& game, PlayerRecord& body) {
    if (!StandsOrWalks(body) || body.pPlatform != Platform::Floor) return;
    const int near = NearestItem(game, body, body.pX, body.pGround, 20);
    if (near == 0 || IsTaken(game, near)) return;
    ItemRecord& seat = game.items[near];
    if (KindOf(seat).iSeat == Seat::None || seat.iBroken > 0 || !CanReachSeat(body, seat)) return;
    ChangeAnim(body, Anim::Seated);
    // Both ends of the link are set here, and Release in the seated states clears both.
    body.pSeat = near;
    seat.iRider = body.id;
}

}  // namespace

int LibTaunt(int taunt) { return libTaunt[taunt]; }

void TriggerTaunt(GameState& game, PlayerRecord& body) {
    // The gesture goes first, because StayOnApron may change the state, and sitting down should
    // have the last word.
    BeginGesture(game, body);
    FindSeat(game, body);
}
