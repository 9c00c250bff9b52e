/*
 * Turns the state of one pad record into what a body wants to do in this frame: where to go,
 * whether to run, strike, grapple, use its hands or taunt. The keyboard is read through the same
 * record type as a controller, so the later steps need not tell them apart. Directions are worked
 * out first, because movement reads them, and movement comes before the attack, because a run
 * begun in this frame already changes the blow.
 */
#include "ui/controls/gamepad_input.h"

#include <algorithm>
#include <cmath>

#include "arena/items.h"
#include "arena/things_at_hand.h"
#include "bodies/anim.h"
#include "bodies/taunts.h"
#include "core/game_state.h"
#include "match/opponents.h"
#include "promos/choices.h"
#include "ui/controls/controllers.h"
#include "ui/controls/player_input.h"

namespace {

void ReadDirections(GameState& game, PadRecord& pad) {
    // Record 0 belongs to the keyboard. For the others the left stick goes before the cross: a
    // stick at -0.5 gives padUp 0.5 whatever the cross says.
    if (pad.id == 0) MapKeysToGamepad(game, pad);
    else ReconcileDirectionInput(pad);
}

/// Right wins over left and down over up. Before a question the arrows lead to its answers.
void Aim(const GameState& game, const PadRecord& pad, PlayerRecord& body) {
    const double standsY = body.pY - game.optOffsetY;
    // The target starts at the body's own place, so without a direction he stays there. A rider
    // keeps his earlier pTX.
    if (body.pAnim != Anim::Ride) body.pTX = body.pX;
    body.pTY = standsY;
    if (game.matchPromo > 0 && AwaitsPlayer(game)) return;
    // A half-pushed stick moves the target half as far: with speed 4 and padLeft 0.5 it lies 2 to
    // the left.
    if (pad.padLeft > 0) body.pTX = body.pX - game.optMoveSpeed * pad.padLeft;
    if (pad.padRight > 0) body.pTX = body.pX + game.optMoveSpeed * pad.padRight;
    if (pad.padUp > 0) body.pTY = standsY - game.optMoveSpeed * pad.padUp;
    if (pad.padDown > 0) body.pTY = standsY + game.optMoveSpeed * pad.padDown;
}

void RunStraightAhead(const GameState& game, PlayerRecord& body) {
    const bool sound = body.pDizzy <= 0 && body.pBlind <= 0, onFeet = body.pAnim == Anim::Stance || body.pAnim == Anim::Walk;
    if (body.pRun > 0 && sound && onFeet && !DirPressed(game, body)) body.pTX = body.pX + body.pDir * game.optMoveSpeed;
}

void Move(const GameState& game, const PadRecord& pad, PlayerRecord& body) {
    if (pad.padButtonZ > 0 && body.pRun < 1) body.pRun = 1;
    // Above 1 the target is not aimed anew, so the pad cannot steer such a run.
    if (body.pRun <= 1) Aim(game, pad, body);
    RunStraightAhead(game, body);
}

int AttackWanted(const GameState& game, const PlayerRecord& body) {
    if (body.pRun == 1) return WantedBlow::Big;
    return DirPressed(game, body) ? WantedBlow::Upper : WantedBlow::Lower;
}

int ThingAtHand(const GameState& game, const PlayerRecord& body) {
    const int weapon = body.pHolding > 0 ? 0 : NearestWeapon(game, body, body.pX, body.pY, 10);
    // One number carries both kinds: weapons are shifted by PickUp::Weapons, items keep their own
    // number. A weapon in reach goes before an item, and with full hands only items are looked
    // for.
    if (weapon > 0) return PickUp::Weapons + weapon;
    const int item = NearestItem(game, body, body.pX, body.pGround, 30);
    return item > 0 ? item : PickUp::LetGo;
}

void UseHand(const GameState& game, const PadRecord& pad, PlayerRecord& body) {
    // The order decides when several cases fit: fire first, then putting down what is carried,
    // then throwing, and only then picking up.
    if (pad.padButtonZ > 0 && body.pCarrying == 0) {
        body.pSetFire = 10;
        body.pPickUp = 0;
    } else if (body.pCarrying > 0) {
        body.pPickUp = PickUp::LetGo;
    } else if (body.pHolding > 0 && DirPressed(game, body)) {
        body.pPickUp = PickUp::ThrowIt;
    } else if (body.pPickUp <= 0) {  // else he already bends for it
        body.pPickUp = ThingAtHand(game, body);
    }
}

bool AsksForTaunt(const PadRecord& pad) {
    // On the keyboard, Space arrives as padRightStickX during a match, so it taunts as well.
    const double stick = std::max(std::abs(pad.padRightStickX), std::abs(pad.padRightStickY));
    return pad.padLeftShoulder > 0 || pad.padRightShoulder > 0 || stick > 0.3;
}

}  // namespace

void GamepadInput(GameState& game, PlayerRecord& body) {
    PadRecord& pad = game.pads[body.pGamepad];
    ReadDirections(game, pad);
    if (game.matchPromo == 0) body.pFoc = NearestOpponent(game, body, body.pX, body.pGround);  // who talks goes on with the same one
    body.pFollowX = 20;
    body.pFollowY = 10;
    Move(game, pad, body);
    if (pad.padButtonA > 0) body.pAttack = AttackWanted(game, body);
    if (pad.padButtonS > 0) body.pGrapple = 1;
    if (pad.padButtonX > 0) UseHand(game, pad, body);
    pad.padTaunt = AsksForTaunt(pad) ? 1 : 0;
    if (pad.padTaunt == 0) return;
    TriggerTaunt(game, body);
    body.pPin = body.pFoc;
}
