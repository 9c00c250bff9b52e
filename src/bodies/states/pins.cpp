/*
 * Runs a pin from the drop to the parting. HoldPin, in the pinner's state, poses and places both
 * bodies and from tick 6 asks ReleasePin whether it is over; the pinned man's own state only
 * watches whether he is still being pinned. The pair is joined by pPinning and pPinner, which hold
 * player ids, with 0 in pPinning for nobody. At the end the pinner gets off or staggers away,
 * while the pinned man rolls face down and goes on as a lying body.
 */
#include "bodies/states/pins.h"

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/rendering.h"
#include "bodies/selling.h"
#include "bodies/taunts_table.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/move_pins.h"
#include "moves/victims.h"
#include "promos/happenings.h"

namespace {

// Poses
constexpr int dropsDown = 180, acrossChest = 177, hooksLeg = 178, legHooked = 179, kneelsOver = 181;
constexpr int onHisBack = 54, faceDown = 56;

/// How far the pinner may lie behind the pinned man's middle, seen from where that one looks.
struct Window { double behind, ahead; };

// Equal bounds, as in -35 and -35, fix the pinner to one spot; a wider window lets him stay
// wherever he is inside it.
Window WhereHeLies(const PlayerRecord& pinner, const PlayerRecord& pinned) {
    const bool sameWay = pinner.pDir == pinned.pDir;
    switch (pinner.pSell) {
        case acrossChest: return sameWay ? Window{-35, -35} : Window{-5, -5};
        case kneelsOver: return sameWay ? Window{-80, -40} : Window{-15, 35};
        default: return {-5, -5};
    }
}

/// They close the gap between them, the pinner twice as fast.
void ComeTogether(PlayerRecord& pinner, PlayerRecord& pinned) {
    const Window window = WhereHeLies(pinner, pinned);
    // Measured along the pinned man's facing, so one window serves both directions. With pinned at
    // 100 facing right and a pinner kneeling the opposite way at 160, ahead is 60, clamped to 35,
    // and x is 135: the pinner moves 5 to 155, then the pinned man moves 2 to 102.
    const double ahead = (pinner.pX - pinned.pX) * pinned.pDir;
    const double x = pinned.pX + std::clamp(ahead, window.behind, window.ahead) * pinned.pDir;
    const double y = pinned.pY + (pinner.pSell == kneelsOver ? 1 : -1);
    pinner.pX += (x - pinner.pX) / 5;
    pinner.pY += (y - pinner.pY) / 5;
    pinned.pX -= (x - pinner.pX) / 10;
    pinned.pY -= (y - pinner.pY) / 10;
}

constexpr int acrossBody = 2000;  // pLimbZ

/// Before the other's body, with the far arm and leg behind it.
void KneelBefore(PlayerRecord& pinner, const PlayerRecord& pinned) {
    pinner.pOverrideZ = pinned.pGround + 1;
    SetLimbs(pinner.pLimbZ, Limbs::LeftArm | Limbs::LeftLeg, -acrossBody);
}

/// Behind the other's body, with the arms over it.
void LieBehind(PlayerRecord& pinner, PlayerRecord& pinned) {
    pinner.pOverrideZ = pinned.pGround - 1;
    for (int limb = Slot::RightBicep; limb <= Slot::LeftHand; ++limb) pinner.pLimbZ[limb] = acrossBody;
    // A hooked leg comes up over the pinner, so that foot is drawn in front and the arm on that
    // side goes back to normal depth.
    if (pinned.pSell != legHooked) return;
    pinned.pLimbZ[Slot::RightFoot] = acrossBody;
    pinner.pLimbZ[Slot::RightBicep] = 0;
}

void ShowPin(PlayerRecord& pinner, PlayerRecord& pinned) {
    ShowPose(pinner, pinner.pSell, 3);
    ShowPose(pinned, pinned.pSell, 3);
    if (pinner.pSell == hooksLeg) pinner.pDir = -pinned.pDir;
    if (pinner.pSell == kneelsOver) KneelBefore(pinner, pinned);
    else LieBehind(pinner, pinned);
}

void DropOnHim(GameState& game, const PlayerRecord& pinner) {
    StepSound(game, pinner, game.random.Real() * 0.5);
    ProduceSound(game, pinner, sFall, 0.15);
}

/// Half of those who kick out throw the pinner off.
void LoseHim(GameState& game, PlayerRecord& pinner) {
    // A reaction is chosen in two of three cases, and only for a pinner who is not dazed and has
    // none yet. It is kept if he merely gets off; being thrown clears it.
    if (game.random.Below(3) < 2 && pinner.pDT <= 0 && pinner.pReaction == 0) pinner.pReaction = RndArray(game, libDisappoint, 0);
    if (game.random.OneIn(2)) return ChangeAnim(pinner, Anim::GetOffPinned);
    pinner.pHP = 0;
    pinner.pStagger = pinner.pX + Rnd(game, -50, 50);
    pinner.pReaction = 0;
    ChangeAnim(pinner, Anim::Stagger);
    pinner.pSell = GetSellAnim(game, pinner, Contact::Low);
    pinner.pSellTim = 0;
}

void EndPin(GameState& game, PlayerRecord& pinner, PlayerRecord& pinned, int end) {
    if (end == PinEnd::KickOut) LoseHim(game, pinner);
    else ChangeAnim(pinner, Anim::GetOffPinned);
    ChangeAnim(pinned, Anim::RollFree);
    Tell(game, {Event::PinEnds, pinner.id, pinned.id, double(pinned.pPinCount)});
}

}  // namespace

void HoldPin(GameState& game, PlayerRecord& pinner) {
    if (pinner.pPinning == 0) return ChangeAnim(pinner, Anim::GetOffPinned);
    PlayerRecord& pinned = game.players[pinner.pPinning];
    const bool isDownAlready = pinner.pSell == kneelsOver && Range(Anim::OnBack, Anim::Crawl).Has(pinner.pOldAnim);
    // A man already on the floor skips the drop pose. Jumping to exactly 3 still lets DropOnHim
    // run.
    if (pinner.pAnimTim < 3 && isDownAlready) pinner.pAnimTim = 3;
    if (pinner.pAnimTim < 3) ShowPose(pinner, dropsDown, 2);
    else ShowPin(pinner, pinned);
    if (pinner.pAnimTim == 3) DropOnHim(game, pinner);
    ComeTogether(pinner, pinned);
    // The first ticks only settle the bodies; no release can come before tick 6.
    if (pinner.pAnimTim < 6) return;
    const int end = ReleasePin(game, pinner, pinned);
    if (end != PinEnd::None) EndPin(game, pinner, pinned, end);
}

void GetOffPinned(GameState& game, PlayerRecord& pinner) {
    ShowPose(pinner, dropsDown, 4);
    if (pinner.pAnimTim < 5) return;
    // Dazed beyond half the crawl limit he gets off onto all fours, otherwise onto a knee.
    ChangeAnim(pinner, pinner.pDT > game.optCrawlTim / 2 ? Anim::AllFours : Anim::Groggy);
    pinner.pSell = 0;
}

// ---- The pinned man ----

/// Nobody lies on him any more.
void BePinned(GameState& game, PlayerRecord& pinned) {
    if (game.players[pinned.pPinner].pPinning != pinned.id) ChangeAnim(pinned, Anim::RollFree);
}

namespace {

void RiskRoll(GameState& game, PlayerRecord& pinned) {
    const int roll = Rnd(game, 0, 6);
    // Draws above 2 leave him where he is. The others are added to Anim::BackFall, so the three
    // states from there on must stay consecutive; 0 also throws him 50 backward.
    if (roll > 2) return;
    pinned.pStagger = roll == 0 ? pinned.pX - pinned.pDir * 50 : pinned.pX;
    ChangeAnim(pinned, Anim::BackFall + roll);
}

}  // namespace

void RollFree(GameState& game, PlayerRecord& pinned) {
    ShowPose(pinned, onHisBack, 2);
    if (pinned.pAnimTim < 2) {
        if (pinned.pDT <= 0) RiskRoll(game, pinned);
        return;
    }
    pinned.pAnimFrame = faceDown;
    ChangeAnim(pinned, Anim::FaceDown);
    // Lying face down slides him toward pStagger for its first ticks, so an old value would drag
    // him away. The zero in pSell then makes that state choose a fresh pose.
    pinned.pStagger = pinned.pX;
    RollOnto(game, pinned, faceDown);
    pinned.pSell = 0;
}
