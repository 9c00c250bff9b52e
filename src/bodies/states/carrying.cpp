/*
 * Runs the states of a man who handles furniture, from bending down to it to walking with it.
 * LiftItem and SetUpItem share BendDown, which plays the poses by pAnimTim and ends in Stance;
 * LiftItem then reaches for the item named by pPickUp. TakeUp links man and item through pCarrying
 * and iCarrier and switches to Carry. From there CarryItem walks him toward his target, and Step
 * swings his limbs by pWalkTim.
 */
#include "bodies/states/carrying.h"

#include <cmath>

#include "arena/collision/furniture_collision.h"
#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/sound.h"

namespace {

// Poses
constexpr int carries = 272, gripsBehind = 273, gripsAhead = 275;

// ---- Down to it ----

void BendDown(GameState& game, PlayerRecord& body) {
    constexpr int end = 15;
    ShowPoses(body, {{0, stoops, 3}, {4, bentLow, 2}, {8, comesUp, 2}, {11, upright, 4}});
    if (body.pAnimTim == 1) ProduceSound(game, body, sSwing, 0.25);
    if (body.pAnimTim == 7) StepSound(game, body, game.random.Real() / 4);
    // LiftItem looks at pAnim after this call, so the end of the bend also clears his wish for an
    // item.
    if (body.pAnimTim >= end) ChangeAnim(body, Anim::Stance);
}

// Low things are taken at tick 6, high ones already at tick 3. A whole piece of height 44 is low,
// one of 45 is not; broken pieces are low at any height.
bool IsLow(const ItemRecord& item) {
    constexpr int knee = 45;
    return item.iBroken > 0 || (KindOf(item).iHeight < knee && item.iType != ItemType::OfficeChair);
}

void GripHighItem(PlayerRecord& body, const ItemRecord& item) {
    if (std::abs(body.pX - item.iX) > 30) ShowPose(body, gripsAhead, 3);
    else if (item.iGround < body.pGround) ShowPose(body, gripsBehind, 3);
    else ShowPose(body, squats, 4);
}

// ---- The lift ----

/// Whoever stands on it may fall.
void UpsetThoseOnTop(GameState& game, const PlayerRecord& carrier, const ItemRecord& item) {
    // The platform number holds the item: Items plus its id.
    for (PlayerRecord& other : game.players)
        if (other.id != carrier.id && other.pPlatform == Platform::Items + item.id && CollapseViable(game, other) && game.random.OneIn(2)) LoseFooting(game, other);
}

void TakeUp(GameState& game, PlayerRecord& body, ItemRecord& item) {
    constexpr int findsBalance = -3;
    ProduceSound(game, body, sItem, 0.5);
    ChangeAnim(body, Anim::Carry);
    // Must follow ChangeAnim. Counting from -3, he needs longer to reach the tick at which
    // CarryItem lets him set out.
    if (item.iBroken > 0) body.pAnimTim = findsBalance;
    body.pPickUp = PickUp::Nothing;
    StirItem(item);
    // Both ends of the link are set together, because ReachForItem tests each of them before
    // anything is taken.
    body.pCarrying = item.id;
    item.iCarrier = body.id;
    if (body.pControl == Control::Touch && body.pHolding > 0 && game.weapons[body.pHolding].weapFire > 0) IgniteItem(game, item);
    if (item.iBroken == 0) UpsetThoseOnTop(game, body, item);
}

void ReachForItem(GameState& game, PlayerRecord& body, ItemRecord& item) {
    const int tick = body.pAnimTim;
    if (body.pPlatform > Platform::FrontApron) return;
    if (tick <= 3 && !IsLow(item)) GripHighItem(body, item);
    if (body.pCarrying != 0) return;
    if (tick <= 7) StepToLine(body, item.iGround);
    // Tick 6 holds for high items too, so one that was in other hands at tick 3 gets a second
    // chance.
    const bool takes = (tick == 3 && !IsLow(item)) || tick == 6;
    if (takes && item.iCarrier == 0) TakeUp(game, body, item);
}

// ---- With it ----

/// Narrow things are held closer to the chest.
void HoldClose(PlayerRecord& body, const ItemRecord& item) {
    constexpr int narrow = 60;
    const bool bin = item.iType == ItemType::Trashcan;
    // Width 59 is narrow, 60 is not; steps pass at any width.
    if (KindOf(item).iWidth >= narrow && item.iType != ItemType::Steps) return;
    if (item.iBroken == 0 || bin) SetLimbs(body.pLimbOffsetA, Limbs::RightBicep | Limbs::LeftBicep, -20);
    if (bin) SetLimbs(body.pLimbOffsetA, Limbs::RightForearm | Limbs::LeftForearm, 20);
}

// The dead zone of one px stops him from swinging around his target: from 100 to 101.5 he steps 2
// px to 102, and there the answer is 0.
int Way(double from, double to) { return from < to - 1 ? 1 : from > to + 1 ? -1 : 0; }

// One cycle lasts four paces. With a pace of 10 the left leg lifts at ticks 10 to 20, the right at
// 30 to 40, and the feet sound at 20 and 40.
void Step(GameState& game, PlayerRecord& body, ItemRecord& item) {
    const int pace = body.pTransition, tick = body.pWalkTim;
    if (tick > 2 * pace) body.pLimbOffsetA[Slot::Head] = -25;
    if (tick >= pace && tick <= 2 * pace) body.pLimbOffsetA[Slot::LeftFoot] = 45, body.pLimbOffsetA[Slot::LeftThigh] = -25;
    if (tick >= 3 * pace && tick <= 4 * pace) body.pLimbOffsetA[Slot::RightFoot] = 45, body.pLimbOffsetA[Slot::RightThigh] = -25;
    if (game.optSound > 0 && (tick == 2 * pace || tick == 4 * pace)) StepSound(game, body, game.random.Real() / 4);
    if (tick == 1) StirItem(item);
    if (tick > 4 * pace) body.pWalkTim = 0;
    body.pWalkTim += 1;
    body.pSpeaking = 1;  // it is heavy
}

}  // namespace

void LiftItem(GameState& game, PlayerRecord& body) {
    const int wanted = body.pPickUp;
    body.pX += (body.pStagger - body.pX) / 10;
    BendDown(game, body);
    if (body.pAnim != Anim::PickUpItem) body.pPickUp = PickUp::Nothing;
    else if (wanted > PickUp::Nothing && wanted < PickUp::Weapons) ReachForItem(game, body, game.items[wanted]);
}

void CarryItem(GameState& game, PlayerRecord& body) {
    constexpr int setsOut = 4;
    if (body.pCarrying == 0) return ChangeAnim(body, Anim::Stance);
    ItemRecord& item = game.items[body.pCarrying];
    ShowPose(body, carries, 4);
    HoldClose(body, item);
    if (body.pAnimTim < setsOut) return;
    const int across = Way(body.pX, body.pTX), down = Way(OwnTY(game, body), body.pTY);
    body.pX += 2 * across;
    body.pY += down;
    if (across != 0 || down != 0) Step(game, body, item);
}

void PutOnStack(GameState&, PlayerRecord& body) {
    // pSell holds the pose for the first three ticks and is cleared when he stands.
    ShowPose(body, body.pAnimTim <= 3 ? body.pSell : upright, 3);
    if (body.pAnimTim < 6) return;
    ChangeAnim(body, Anim::Stance);
    body.pSell = 0;
}

void SetUpItem(GameState& game, PlayerRecord& body) { BendDown(game, body); }
