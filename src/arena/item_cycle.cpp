/*
 * Advances furniture and other items by one frame. For each, ItemCycle plays the animation, finds
 * the place from a carrier, an item below, a push or a fall, works out the depth, then draws and
 * burns it. The order matters, as later steps read what earlier ones wrote: iZ and iY for the
 * depth, iFilterZ for the drawing. Piles and fires reach from one item to another through the
 * shared lists, and arenaFire gathers heat from those that burn.
 */
#include <cmath>
#include <string>

#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"

namespace {

void EndAnim(ItemRecord& item) { item.iAnim = item.iAnimTim = 0; }

// ---- What it is doing ----

bool StandsOnWheels(const ItemRecord& item) { return item.iType == ItemType::Motorcycle && item.iFrame == 1; }

void ShakeWheels(GameState& game, ItemRecord& item) {
    if (!StandsOnWheels(item)) return;
    for (const char* wheel : {"FrontWheel", "RearWheel"}) item.iSprite->Child(wheel).y = Rnd(game, -1, 1);  // from its axle
    // On the first tick a resting wheel gets a kick, which TurnWheels then lets run down.
    if (item.iAnimTim == 1 && item.iWheelSpin == 0) item.iWheelSpin = Rnd(game, -20, 20);
}

void Bob(GameState& game, ItemRecord& item) {
    constexpr int ways[] = {0, -1, -1, 1, 1, 1, 1, -1, -1, -1, 1, 1, -1}, last = 12;
    if (item.iAnimTim == 1 || item.iAnimTim == 6) item.iTargetAngle = game.random.Below(10) - 5;
    // The twelve steps add up to 0, so a full wobble ends at the height where it began and strays
    // at most 2 from it. The clamp keeps the tick inside the table.
    item.iY += ways[std::clamp(item.iAnimTim, 0, last)];
    ShakeWheels(game, item);
    if (item.iAnimTim >= last) EndAnim(item);
}

/// From each tick on another drawing.
struct Drawing { int tick, frame; };
template <int count>
int FrameAt(const Drawing (&drawings)[count], int tick) {
    // The drawings must be sorted by tick, as the last one reached wins: a ladder at tick 6 has
    // passed 0, 3 and 5 and shows frame 3.
    int frame = drawings[0].frame;
    for (const Drawing& drawing : drawings)
        if (tick >= drawing.tick) frame = drawing.frame;
    return frame;
}

void FallApart(GameState& game, ItemRecord& item) {
    constexpr Drawing ladder[] = {{0, 5}, {3, 2}, {5, 3}, {8, 4}, {11, 3}}, others[] = {{0, 2}, {3, 3}, {6, 4}, {9, 3}};
    item.iFrame = item.iType == ItemType::Ladder ? FrameAt(ladder, item.iAnimTim) : FrameAt(others, item.iAnimTim);
    item.iBroken = 1;
    if (item.iAnimTim == 3 && KindOf(item).iFlammable == Flammable::WhenBroken && Rnd(game, 0, 3) == 0) IgniteItem(game, item);
    if (item.iAnimTim < 12) return;
    // Counted once per collapse, because EndAnim stops it in the same tick.
    game.matchDamages += 1;
    EndAnim(item);
}

void Rattle(GameState& game, ItemRecord& item) {
    constexpr Drawing tree[] = {{0, 4}, {5, 3}}, others[] = {{0, 4}, {4, 3}, {8, 4}};
    Bob(game, item);
    item.iFrame = item.iType == ItemType::ChristmasTree ? FrameAt(tree, item.iAnimTim) : FrameAt(others, item.iAnimTim);
    if (item.iAnimTim >= 11) EndAnim(item);
}

void StandUpAgain(GameState& game, ItemRecord& item) {
    if (item.iAnimTim == 1) SoundItem(game, item, 0.25);
    item.iFrame = item.iAnimTim <= 1 ? 3 : 2;
    if (item.iAnimTim < 5) return;
    item.iBroken = 0;
    item.iFrame = 1;
    EndAnim(item);
}

void Animate(GameState& game, ItemRecord& item) {
    // Counted before the step, so a fresh animation starts at tick 1, which several steps wait
    // for. An idle item counts on too, so whoever starts an animation has to set iAnimTim back to
    // 0.
    item.iAnimTim += 1;
    switch (item.iAnim) {
        case ItemAnim::Wobble: return Bob(game, item);
        case ItemAnim::Break: return FallApart(game, item);
        case ItemAnim::Rattle: return Rattle(game, item);
        case ItemAnim::SetUp: return StandUpAgain(game, item);
        default: return;
    }
}

// ---- Where it goes ----

void MoveThird(ItemRecord& item, double x, double y) {
    // Goes a third of what is left: from 90 away it moves 30, then 20, and slows down as it comes
    // near.
    item.iX += (x - item.iX) / 3;
    item.iY += (y - item.iY) / 3;
}

/// Through the front ropes he takes it behind him.
void FollowCarrier(const GameState& game, ItemRecord& item) {
    const PlayerRecord& carrier = game.players[item.iCarrier];
    const ItemKind& kind = KindOf(item);
    const int height = item.iBroken > 0 ? kind.iCarryBroken : kind.iCarryHeight;
    const bool climbs = (carrier.pAnim == Anim::MountFrontApron || carrier.pAnim == Anim::DismountFrontApron) && Within(carrier.pAnimTim, 2, 12);
    // The carrying height grows with the man: 60 at a pScale of 110 puts it 66 above his pY.
    MoveThird(item, carrier.pX, carrier.pY - height * carrier.pScale / 100);
    item.iGround = carrier.pGround + (item.iBroken > 0 ? 1 : kind.iDepth + 1);
    item.iZ = carrier.pZ + (climbs ? -1 : 1);
}

void RestOnAnother(const GameState& game, ItemRecord& item) {
    const ItemRecord& below = game.items[item.iStacked];
    MoveThird(item, below.iX, below.iY - KindOf(below).iHeight);
    item.iGround = below.iGround;
    item.iZ = below.iZ + 1;
    if (below.iAnim == ItemAnim::Wobble) StirItem(item);
    if (below.iBroken == 0) return;
    item.iStacked = 0;
    // Drop treats a wobbling item as held, so the wobble has to end for the fall to begin in this
    // same frame.
    if (item.iAnim == ItemAnim::Wobble) EndAnim(item);  // a collapse goes on
}

void Slide(ItemRecord& item) {
    if (item.iPushTim <= 0) return;
    MoveThird(item, item.iPushX, item.iPushY);
    // The floor line goes along with the slide; otherwise Drop would pull a piece pushed backwards
    // down to its old line.
    if (item.iStacked == 0) item.iGround = item.iY;
    item.iPushTim -= 1;
}

/// There is no standing on the front apron: it slips off.
void SlipOffApron(const GameState& game, ItemRecord& item) {
    const int front = FrontEdge(game);
    item.iGround = Rounded(item.iGround);
    const bool onApron = item.iGround > FrontRopes(game) + 25 && item.iGround < front;
    // With the front ropes at 400 and the front edge at 460, a floor line of 440 becomes 460 and
    // Drop, which comes next, lets it fall there; 420 stays.
    if (onApron && BetweenFrontPosts(game, item.iX)) item.iGround = front;
}

void Drop(GameState& game, ItemRecord& item) {
    const bool held = item.iStacked > 0 || item.iCarrier > 0 || item.iRider > 0 || item.iAnim == ItemAnim::Wobble;
    if (held || item.iY >= item.iGround) return;
    // A fifth of the gap, but at least 10: a gap of 100 gives 20, one of 30 gives 10. Going too
    // far is put right on landing.
    item.iY += std::max(Whole((item.iGround - item.iY) / 5), 10);
    if (item.iY < item.iGround) return;
    ProduceSound(game, sItem, item.iX, item.iY, game.random.Real() / 2);
    item.iY = item.iGround;
    StirItem(item);
}

/// In the hands and under a rider it keeps its fractions, so that it goes as evenly as he does.
void EndMove(ItemRecord& item) {
    if (item.iCarrier == 0 && item.iRider == 0) {
        item.iX = Rounded(item.iX);
        item.iY = Rounded(item.iY);
    }
    // Travel is measured from the last EndMove, so this has to follow the steps that move the
    // item.
    item.iTravelX = item.iX - item.iOldX;
    item.iTravelY = item.iY - item.iOldY;
    item.iOldX = item.iX;
    item.iOldY = item.iY;
}

// ---- How it is drawn ----

const PlayerRecord& HolderOf(const GameState& game, const ItemRecord& item) {
    // Looks one item down the pile, no further. With no carrier it returns slot 0, which
    // StandsBehindRing tells apart by its id.
    return game.players[item.iStacked > 0 ? game.items[item.iStacked].iCarrier : item.iCarrier];
}

bool StandsBehindRing(const GameState& game, const ItemRecord& item) {
    const PlayerRecord& holder = HolderOf(game, item);
    const bool onSideApron = holder.id > 0 && (Platform::SideAprons.Has(holder.pPlatform) || Range(Anim::MountSideApron, Anim::DismountSideApron).Has(holder.pAnim));
    const bool beside = !BetweenFrontPosts(game, item.iX);
    return beside && !onSideApron && item.iZ <= FrontEdge(game) - 5;
}

void ChooseDepth(const GameState& game, ItemRecord& item) {
    const int front = FrontEdge(game);
    const bool beforeRopes = BetweenFrontPosts(game, item.iX) && item.iY > FrontRopes(game);
    if (game.arenaRing > 0 && item.iCarrier == 0 && beforeRopes && item.iZ < front) item.iZ = front;
    // The shift behind the ring goes into iFilterZ, which Draw uses. iZ stays unshifted, because
    // an item lying on this one takes its own depth from it.
    item.iFilterZ = game.arenaRing > 0 && StandsBehindRing(game, item) ? BehindRing(item.iZ) : item.iZ;
}

void Tilt(ItemRecord& item) {
    if (item.iAngle < item.iTargetAngle) item.iAngle += 1;
    if (item.iAngle > item.iTargetAngle) item.iAngle -= 1;
}

void TurnWheels(GameState& game, ItemRecord& item) {
    if (!StandsOnWheels(item)) return;
    if (game.keyW > 0) item.iWheelSpin = Rnd(game, 10, 100);
    if (item.iWheelSpin == 0) return;
    // copysign takes 1 off the speed in either direction: 3 goes to 2, 1 and 0, and -20 goes to
    // -19.
    item.iWheelSpin = std::abs(item.iWheelSpin) <= 1 ? 0 : item.iWheelSpin - std::copysign(1, item.iWheelSpin);
    if (item.iWheelSpin == 0) return;
    item.iWheelAngle = CleanAngle(item.iWheelAngle + item.iWheelSpin * item.iDir);
    for (const char* wheel : {"FrontWheel", "RearWheel"}) item.iSprite->Child(wheel).turn = item.iWheelAngle;
    const std::string spin = std::to_string(Whole(item.iWheelSpin)), angle = std::to_string(Whole(item.iWheelAngle));
    Trace(game, "Spin=" + spin + " Angle=" + angle + " Rotation=" + std::to_string(Whole(item.iSprite->Child("FrontWheel").turn)));
}

/// The tongues change sides and height as they like, which is nothing to the rules.
void Flicker(const GameState& game, ItemRecord& item) {
    if (item.iFire <= 0 || !item.iSprite->HasPart("Flame")) return;
    constexpr double heights[] = {1, 0.86, 1.08, 0.94, 1.12, 0.9};
    // A beat lasts three frames, and the id puts neighbouring flames out of step.
    const int beat = game.gotim / 3 + item.id;
    item.iSprite->Child("Flame").scaleX = beat % 2 == 0 ? 1 : -1;
    item.iSprite->Child("Flame").scaleY = heights[beat % 6];
}

/// In his hands it goes as they go.
void HangOnCarrier(GameState& game, ItemRecord& item) {
    const Clip& hand = game.players[item.iCarrier].pLimb[Slot::RightHand];
    // Set anew at each drawing, so it follows a change of carrier; where there is no hand it hangs
    // on nothing.
    item.iSprite->hangsOn = hand ? &*hand : nullptr;
}

void Draw(GameState& game, ItemRecord& item) {
    Picture& picture = *item.iSprite;
    HangOnCarrier(game, item);
    Flicker(game, item);
    picture.MoveTo(game.camX + item.iX, game.camY + item.iY);
    picture.scaleX = item.iDir;
    picture.turn = item.iAngle;
    picture.frame = item.iFrame;
    // The id separates items at the same depth: a depth of 250 and id 7 give 250007.
    game.unsortedEntities[item.iLogID].displayZ = Whole(item.iFilterZ * 1000) + item.id;
}

// ---- Fire ----

bool IsNear(const ItemRecord& fire, const ItemRecord& other) {
    return std::abs(other.iX - fire.iX) <= KindOf(fire).iWidth && std::abs(other.iY - fire.iY) <= 20 && std::abs(other.iGround - fire.iGround) <= 20;
}

/// Each frame it tries one thing by chance, not all.
void Spread(GameState& game, const ItemRecord& fire) {
    const int item = Rnd(game, 0, 200), weapon = Rnd(game, 0, 200);
    // A number past the end of the list hits nothing, so with few items most draws are blanks. A
    // piece resting on the fire can catch whatever the distance.
    if (item >= 1 && item <= game.items.Count() && (IsNear(fire, game.items[item]) || game.items[item].iStacked == fire.id)) IgniteItem(game, game.items[item]);
    if (weapon >= 1 && weapon <= game.weapons.Count() && TakesFire(game.weapons[weapon], fire))
        IgniteWeapon(game, game.weapons[weapon]);
}

void GoOut(GameState& game, ItemRecord& item) {
    ProduceSound(game, sExpire, item.iX, item.iY, 1);
    if (item.iSprite->HasPart("Flame")) item.iSprite->Child("Flame").visible = false;
}

void Burn(GameState& game, ItemRecord& item) {
    constexpr int forEver = 10;
    // An inferno lifts it to 10 before 1 is taken off, so it does not sink below 9 and GoOut is
    // not reached.
    if (game.matchInferno > 0) item.iFire = std::max(item.iFire, forEver);
    if (item.iFire <= 0) return;
    item.iFire -= 1;
    if (item.iFire == 0) GoOut(game, item);
    else game.arenaFire += 0.4;
    // Asks for an idle item, so a collapse or wobble under way is not cut short by a new one.
    if (item.iBroken == 0 && item.iAnim == ItemAnim::Idle && Rnd(game, 0, 250) == 0) {
        ProduceSound(game, sIgnite, item.iX, item.iY, 0.5);
        BreakItem(game, item, 0.5);
    }
    Spread(game, item);
}

}  // namespace

void ItemCycle(GameState& game) {
    for (ItemRecord& item : game.items) {
        Animate(game, item);
        // Starts from the floor line in each frame; FollowCarrier and RestOnAnother then replace
        // it.
        item.iZ = item.iGround;
        if (item.iCarrier > 0) FollowCarrier(game, item);
        if (item.iStacked > 0) RestOnAnother(game, item);
        Slide(item);
        SlipOffApron(game, item);
        Drop(game, item);
        ChooseDepth(game, item);
        EndMove(item);
        Tilt(item);
        TurnWheels(game, item);
        Draw(game, item);
        Burn(game, item);
    }
}
