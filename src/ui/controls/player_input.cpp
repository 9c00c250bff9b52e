/*
 * Turns the wish of a player, or of the computer, into the command fields of one body. GetInput
 * first lets control pass on, then drops the orders of the last frame and runs down the timers,
 * and only then reads the device, so that fresh orders are not wiped. The device is chosen by
 * pControl, and touch orders may outlive the finger that gave them. DirPressed and ActionPressed
 * look at the result, so they tell of the present frame only after GetInput has run.
 */
#include "ui/controls/player_input.h"

#include <algorithm>
#include <cstdlib>

#include "bodies/anim.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/computer/computer.h"
#include "ui/controls/control_assignment.h"
#include "ui/controls/gamepad_input.h"
#include "ui/controls/touch_input.h"
#include "ui/controls/virtual_controls.h"
#include "ui/screen_flow.h"

namespace {

// These go by the numbering of the animations, so a number moved or added between two ends changes
// who may rise.
constexpr Range crawls{Anim::OnBack, Anim::Crawl}, getsUp{Anim::AllFours, Anim::Groggy}, anyStrike{1000, 99999};

bool PicksUp(const PlayerRecord& body) { return body.pAnim == Anim::PickUpItem || body.pAnim == Anim::PickUpWeapon || body.pAnim == Anim::SnatchWeapon; }

bool FingerDown(const GameState& game) { return game.touches[1].cTouch > 0 || game.touches[2].cTouch > 0; }

// ---- Passing control on ----

/// In a wrestler's career the player stays himself, and nobody learns by becoming his trainer.
bool MaySwitch(const GameState& game, const PlayerRecord& body) {
    const bool himself = game.gamTutorial > 0 || (game.gamMode == Career::Wrestler && body.pChar == game.gamChar);
    return TakesInput(game) && game.cExit == 0 && !himself;
}

bool AsksToSwitch(const GameState& game, const PlayerRecord& body) {
    const PadRecord& pad = game.pads[body.pGamepad];
    // A trigger pressed halfway counts too: 0.5 on each side makes 1 and asks, 0.6 on one side
    // alone does not.
    return pad.id > 0 ? pad.padLeftTrigger + pad.padRightTrigger >= 1 : game.keyTab > 0;
}

/// Each waits for himself: whoever looks for his man holds up neither the pause nor a friend.
void SwitchWhenAsked(GameState& game, PlayerRecord& body) {
    constexpr int untilNext = 10;
    if (body.pControl == Control::Computer) return;
    // Bound to the pad's own counter before control passes on, so the pause falls on the pad that
    // asked even if pGamepad changes.
    int& rests = game.pads[body.pGamepad].padSwitchTim;
    CountDown(rests);
    if (rests > 0 || !MaySwitch(game, body) || !AsksToSwitch(game, body)) return;
    ControlNewPlayer(game, body, NewPlayer::Anybody);
    rests = untilNext;
}

// ---- What is left of the last frame ----

bool KeepsPickUp(const GameState& game, const PlayerRecord& body) {
    if (PicksUp(body)) return true;
    switch (body.pControl) {
        case Control::Computer: return body.pAgenda == Agenda::FetchItem || body.pAgenda == Agenda::FetchWeapon;
        case Control::Touch: return !FingerDown(game);
        default: return false;
    }
}

void ClearCommands(const GameState& game, PlayerRecord& body) {
    body.pAttack = 0;
    // With the finger lifted a touch player keeps his man, since he may still be on the way to
    // him; the next touch cancels that.
    if (body.pControl != Control::Touch || FingerDown(game)) body.pGrapple = body.pPin = 0;
    if (body.pPickUp < 0 || !KeepsPickUp(game, body)) body.pPickUp = 0;
}

/// The swing of a run lasts through the blow or the grab that it leads to.
bool HoldsRunUp(const PlayerRecord& body) {
    const bool strikes = anyStrike.Has(body.pAnim) && body.pAnimTim < 100;
    return body.pGrappling > 0 || body.pGrappler > 0 || strikes || body.pAnim == Anim::ReachStanding;
}

// The swing sinks towards 0 by one at a time from either side, as 3, 2, 1, but stops at 1 or -1
// while HoldsRunUp is true. Touch play doubles the reach on a positive pRunUp, so a blow under way
// would lose it without this.
void DecayCommands(PlayerRecord& body) {
    CountDown(body.pSetFire);
    body.pRun = std::max(0, body.pRun - 1);
    if (std::abs(body.pRunUp) == 1 && HoldsRunUp(body)) return;
    if (body.pRunUp != 0) body.pRunUp -= body.pRunUp > 0 ? 1 : -1;
}

// ---- His device ----

void ReadButtons(GameState& game, PlayerRecord& body) {
    const bool onScreen = game.optDevice >= Device::Android && game.optGamepad <= 0;
    if (onScreen) VirtualInput(game);
    GamepadInput(game, body);
}

void ReadPlayer(GameState& game, PlayerRecord& body) {
    switch (body.pControl) {
        case Control::Buttons: return ReadButtons(game, body);
        case Control::Touch: return TouchInput(game, body);
        default: return AI(game, body);
    }
}

/// Also while he may not fight, as before the bell.
bool AsksToRise(const PlayerRecord& body, const PadRecord& pad) {
    return crawls.Has(body.pAnim) && (pad.padTaunt == 1 || pad.padButtonA > 0 || pad.padButtonS > 0);
}

/// What gets him up must not strike as well.
bool OnlyGetsUp(const GameState& game, const PlayerRecord& body) {
    const bool spreads = body.pControl == Control::Touch && game.cPinch < 0;
    return getsUp.Has(body.pAnim) && (body.pAttack > 0 || spreads);
}

}  // namespace

void GetInput(GameState& game, PlayerRecord& body) {
    SwitchWhenAsked(game, body);
    ClearCommands(game, body);
    DecayCommands(body);
    ReadPlayer(game, body);
}

bool DirPressed(const GameState& game, const PlayerRecord& body) {
    if (OnlyGetsUp(game, body)) return false;
    if (body.pControl == Control::Touch) return FingerDown(game);
    const PadRecord& pad = game.pads[body.pGamepad];
    return pad.padLeft > 0 || pad.padRight > 0 || pad.padUp > 0 || pad.padDown > 0;
}

// A pick-up order of either sign counts. A crawling man on buttons is judged by his raw pad, since
// he may have no order yet.
bool ActionPressed(const GameState& game, const PlayerRecord& body) {
    if (OnlyGetsUp(game, body)) return false;
    if (body.pGrapple > 0 || body.pAttack > 0 || body.pRun > 0 || body.pPickUp != 0) return true;
    switch (body.pControl) {
        case Control::Buttons: return AsksToRise(body, game.pads[body.pGamepad]);
        case Control::Touch: return FingerDown(game);
        default: return false;
    }
}
