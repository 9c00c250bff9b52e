#include "moves/move_pins.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/legal_men.h"
#include "match/officials.h"
#include "ui/player_input.h"

namespace {

constexpr int soonOver = 9980, over = 10000;  // the pinner's tick

bool KicksOut(const GameState& game, const PlayerRecord& pinned) {
    return pinned.pDT <= 0 && (pinned.pControl == Control::Computer || DirPressed(game, pinned) || ActionPressed(game, pinned));
}

/// Two fingers spread apart mean to let go.
bool TakeSpread(GameState& game) {
    constexpr int spread = -2;
    if (game.cPinch != spread) return false;
    game.cPinch = 0;
    return true;
}

bool LetsGo(GameState& game, const PlayerRecord& pinner) {
    if (pinner.pControl == Control::Touch) return TakeSpread(game);
    return pinner.pControl == Control::Buttons && pinner.pGrapple > 0;
}

bool Counts(const GameState& game, const PlayerRecord& pinner, const PlayerRecord& pinned) {
    return game.matchState > 0 && game.matchPins > 0 && FallsCount(game, pinner) && LegalMan(game, pinner) && LegalMan(game, pinned);
}

/// The closer the count, the louder the hall.
void KickOut(GameState& game, PlayerRecord& pinner, const PlayerRecord& pinned) {
    const int count = pinned.pPinCount;
    PainSound(game, pinner, 0.5);
    pinner.pDT = game.random.Below(200) - 100;
    if (count == 0) return;
    if (count == 2) game.crowdVol = game.crowdTarget = 1;  // it held its breath
    Pop(game, pinned.id, Crowd::Mixed, 0.5 * count);
    game.entScore += pinner.pPop + (count == 2 ? 2 * pinned.pPop : 0);
}

}  // namespace

int ReleasePin(GameState& game, PlayerRecord& pinner, PlayerRecord& pinned) {
    if (pinner.pPinning == 0) return PinEnd::None;
    int end = KicksOut(game, pinned) ? PinEnd::KickOut : PinEnd::None;
    if (LetsGo(game, pinner)) end = PinEnd::Release;
    if (!Counts(game, pinner, pinned)) pinner.pAnimTim = std::max(pinner.pAnimTim, soonOver);
    if (pinner.pAnimTim > over) end = PinEnd::Release;
    if (end == PinEnd::None) return end;
    StepSound(game, pinner, game.random.Real() / 2);
    ProduceSound(game, pinner, sFall, 0.15);
    if (end == PinEnd::KickOut) KickOut(game, pinner, pinned);
    pinner.pSell = pinned.pSell = 0;
    pinner.pPinning = pinned.pPinner = 0;
    return end;
}
