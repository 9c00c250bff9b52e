/*
 * Starts a pin at the end of a move and settles how it ends. ApplyMovePin links the two men
 * through pPinning and pPinner and sets how long the pinned man stays down in his pDT. ReleasePin
 * reads that pDT, the controls of both and the pinner's clock, and clears the links once the pin
 * is over. As long as pPinning is set, another ApplyMovePin changes nothing.
 */
#include "moves/move_pins.h"

#include <string>

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "match/officials/officials.h"
#include "moves/hits.h"
#include "ui/controls/player_input.h"

namespace {

bool WantsPin(GameState& game, const PlayerRecord& pinner) {
    if (pinner.pControl == Control::Computer) return game.random.OneIn(2);
    if (pinner.pControl == Control::Buttons) return pinner.pPin > 0;
    return game.touches[1].cTouch > 0 || game.touches[2].cTouch > 0;
}

// ---- How it ends ----

constexpr int soonOver = 9980, over = 10000;  // the pinner's tick

bool KicksOut(const GameState& game, const PlayerRecord& pinned) {
    // His pDT has to run out first. Then the computer kicks out at once, while a player has to be
    // pressing a direction or an action.
    return pinned.pDT <= 0 && (pinned.pControl == Control::Computer || DirPressed(game, pinned) || ActionPressed(game, pinned));
}

/// Two fingers spread apart mean to let go.
bool TakeSpread(GameState& game) {
    constexpr int spread = -2;
    if (game.cPinch != spread) return false;
    // Used up, so that one spread does not let go of the next pin too.
    game.cPinch = 0;
    return true;
}

bool LetsGo(GameState& game, const PlayerRecord& pinner) {
    if (pinner.pControl == Control::Touch) return TakeSpread(game);
    return pinner.pControl == Control::Buttons && pinner.pGrapple > 0;
}

/// The closer the count, the louder the hall.
void KickOut(GameState& game, PlayerRecord& pinner, const PlayerRecord& pinned) {
    const int count = pinned.pPinCount;
    PainSound(game, pinner, 0.5);
    pinner.pDT = game.random.Below(200) - 100;
    if (count == 0) return;
    if (count == 2) game.crowdVol = game.crowdTarget = 1;  // it held its breath
    Pop(game, pinned.id, Crowd::Mixed, 0.5 * count);
    // With a pPop of 60 for the pinner and 70 for the pinned, a kick-out at two adds 60 + 140 =
    // 200, at one only 60.
    game.entScore += pinner.pPop + (count == 2 ? 2 * pinned.pPop : 0);
}

}  // namespace

void ApplyMovePin(GameState& game, PlayerRecord& pinner, PlayerRecord& pinned, bool guaranteed) {
    if (pinner.pPinning > 0 || pinner.pGrappleAssist > 0 || pinned.pGrappleAssist > 0) return;
    if (!guaranteed && !(PinCounts(game, pinner, pinned) && WantsPin(game, pinner))) return;
    pinner.pPinning = pinned.id;
    pinned.pPinner = pinner.id;
    pinned.pPinCount = pinner.pCountTim = 0;
    // A Skill of 80 gives (50 + 40) * 6 = 540 as the base for the least pDT.
    const int least = GetDT(game, pinned, Whole((50 + pinner.pStat[Stat::Skill] / 2) * 6));
    if (pinned.pDT < least) {
        Trace(game, "Improving DT from " + std::to_string(pinned.pDT));
        Trace(game, "...to " + std::to_string(least));
        pinned.pDT = least;
    }
    // Drawn after the floor was applied, so he may end up below it: 400 becomes something between
    // 100 and 400.
    pinned.pDT = Whole(pinned.pDT * (0.25 + game.random.Real() * 0.75));
    Trace(game, "Applied pin with DT of " + std::to_string(pinned.pDT));
}

int ReleasePin(GameState& game, PlayerRecord& pinner, PlayerRecord& pinned) {
    if (pinner.pPinning == 0) return PinEnd::None;
    int end = KicksOut(game, pinned) ? PinEnd::KickOut : PinEnd::None;
    if (LetsGo(game, pinner)) end = PinEnd::Release;
    // A pin that no longer counts is not cut at once: the clock jumps to 9980 and runs out past
    // 10000. The max keeps a later clock from being set back on each call.
    if (!PinCounts(game, pinner, pinned)) pinner.pAnimTim = std::max(pinner.pAnimTim, soonOver);
    if (pinner.pAnimTim > over) end = PinEnd::Release;
    if (end == PinEnd::None) return end;
    StepSound(game, pinner, game.random.Real() / 2);
    ProduceSound(game, pinner, sFall, 0.15);
    if (end == PinEnd::KickOut) KickOut(game, pinner, pinned);
    pinner.pSell = pinned.pSell = 0;
    pinner.pPinning = pinned.pPinner = 0;
    return end;
}
