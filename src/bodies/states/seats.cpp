/*
 * Takes a body through sitting down, riding and getting off again. Sit holds the body on its seat
 * and hands over to Ride once a vehicle's rider wants to go somewhere, or to LeaveSeat when he
 * gets up. Ride moves the body, spins the wheels, and goes back to sitting on arrival. Body and
 * item point at each other through pSeat and iRider, with 0 for nobody, and the two must change
 * together. ReleaseSeat cuts that link when another state has taken the body away from its seat.
 */
#include "bodies/states/seats.h"

#include <cmath>

#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/smashes.h"
#include "arena/stings.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/impacts.h"
#include "ui/controls/player_input.h"

namespace {

// Poses
constexpr int sitsFirst = 677, sitsOnOfficeChair = 679, sitsLast = 680, onMotorcycle = 1002, pushWheels = 1003;

bool IsVehicle(const ItemRecord& seat) { return KindOf(seat).iSeat == Seat::Vehicle; }

// Clears both ends of the link at once. The item passed in must be the one pSeat names, or another
// rider's seat would be freed.
void Release(PlayerRecord& body, ItemRecord& seat) {
    seat.iRider = 0;
    body.pSeat = 0;
}

bool IsTakenAway(const ItemRecord& seat) { return seat.iCarrier > 0 || seat.iBroken > 0; }

// One axis is enough. Steer uses the same two limits, so a ride ends when neither axis has a step
// left to take.
bool WantsToMove(const GameState& game, const PlayerRecord& body) {
    return std::abs(body.pX - body.pTX) > body.pFollowX || std::abs(OwnTY(game, body) - body.pTY) > body.pFollowY;
}

/// A player leaves what he rides with any action.
bool AsksToGetOff(const GameState& game, const PlayerRecord& body) {
    return (body.pControl == Control::Buttons && ActionPressed(game, body)) || (body.pControl == Control::Touch && game.cPinch != 0);
}

/// The hips go where the seat is, and he is drawn just in front of it.
void FitSeat(PlayerRecord& body, const ItemRecord& seat) {
    body.pOffsetY += 5;
    // A rider with pScale 110 on a motorcycle is shifted by 5 + 10 = 15, one of 100 or less by 5.
    if (seat.iType == ItemType::Motorcycle && body.pScale > 100) body.pOffsetY += body.pScale - 100;
    body.pLimbOffsetA[Slot::Hips] += seat.iAngle;
    body.pOverrideZ = seat.iGround + 1;
}

// ---- Sitting ----

void ShiftAbout(GameState& game, PlayerRecord& body) {
    // A pose from outside the seated ones is replaced at once, while a seated pose stays until the
    // one in 300 roll picks another.
    const bool sits = Range(sitsFirst, sitsLast).Has(body.pAnimFrame);
    if (!sits || game.random.OneIn(300)) body.pAnimFrame = Rnd(game, sitsFirst, sitsLast);
    // A prop with weapWear 0 is in the hand, not worn, and the last seated pose is not used with
    // it.
    const bool handsFull = body.pHolding > 0 && game.weapons[body.pHolding].weapWear == 0;
    if (body.pAnimFrame == sitsLast && handsFull) body.pAnimFrame = sitsFirst;
    body.pTransition = 3;
}

// Slides the body onto the seat a little each tick, while the thump and the wobble come on tick 1
// alone. StayOnSeat skips this after a ride, when he is on the seat already.
void SettleDown(GameState& game, PlayerRecord& body, ItemRecord& seat) {
    body.pX = SmoothTransition(body.pX, seat.iX, 3);
    body.pY = SmoothTransition(body.pY, seat.iGround, 2);
    if (body.pAnimTim != 1) return;
    StepSound(game, body, game.random.Real() / 2);
    ProduceSound(game, body, sItem, game.random.Real() / 2);
    WobbleItem(seat);
}

// Runs after ShiftAbout, because it corrects the pose that was drawn there to suit the kind of
// seat.
void StayOnSeat(GameState& game, PlayerRecord& body, ItemRecord& seat) {
    body.pExcusedItems = 1;
    body.pDir = seat.iDir;
    if (body.pOldAnim != Anim::Ride) SettleDown(game, body, seat);
    FitSeat(body, seat);
    body.pGround = seat.iGround;
    if (body.pAnimFrame == sitsOnOfficeChair && seat.iType != ItemType::OfficeChair) body.pAnimFrame = sitsFirst + game.random.Below(2);
    // This pose lies outside the seated range, so ShiftAbout draws a new one on the next call and
    // it is replaced here again.
    if (seat.iType == ItemType::Motorcycle) body.pAnimFrame = onMotorcycle;
}

// For the first ten ticks nobody gets up. A computer player must also win a rare roll, which is
// enough to leave a vehicle, but on a chair his target must lie more than 5 away as well. A human
// leaves a chair by moving his target and a vehicle by an action.
bool StandsUp(GameState& game, const PlayerRecord& body, const ItemRecord& seat) {
    if (body.pAnimTim <= 10) return false;
    const bool computer = body.pControl == Control::Computer;
    if (computer && Rnd(game, 0, 100) != 0) return false;
    if (IsVehicle(seat)) return computer || AsksToGetOff(game, body);
    return std::abs(body.pTX - body.pX) > 5 || std::abs(body.pTY - OwnTY(game, body)) > 5;
}

void ChooseNext(GameState& game, PlayerRecord& body, ItemRecord& seat) {
    // A human may drive off as soon as he likes, a computer player only when pSatisfied has run
    // out.
    const bool mayRide = body.pControl > 0 || body.pSatisfied <= 0;
    if (IsVehicle(seat) && body.pAnimTim >= 5 && mayRide && WantsToMove(game, body)) {
        ChangeAnim(body, Anim::Ride);
        // TurnWheels counts up before RunOver looks, so the first riding tick has the value 1 and
        // resets the stings.
        body.pWalkTim = 0;
    }
    if (StandsUp(game, body, seat)) {
        ChangeAnim(body, Anim::LeaveSeat);
        WobbleItem(seat);
    }
    // Comes last, so that losing the seat outranks the choices above. The link stays until
    // LeaveSeat ends.
    if (IsTakenAway(seat)) ChangeAnim(body, Anim::LeaveSeat);
}

// ---- Riding ----

struct Speed { double x, y; };

/// Toward his target he slows down but never creeps.
double Pace(double way, double least, double most) { return way > 0 ? std::clamp(way, least, most) : 0; }

// With a target 50 to the side and 40 in depth, a computer player gets x = 10 and y = 8, a button
// player y = 4. A wheelchair halves the result after the limits apply, so its sideways range is 1
// to 10.
Speed ChooseSpeed(const GameState& game, const PlayerRecord& body, bool wheelchair) {
    const double depthShare = body.pControl == Control::Buttons ? 1 : 2, factor = wheelchair ? 0.5 : 1;
    return {Pace(std::abs(body.pTX - body.pX) / 5, 2, 20) * factor,
            Pace(std::abs(body.pTY - OwnTY(game, body)) / 10 * depthShare, 1, 10) * factor};
}

// He must face the target first, since the sideways step is taken along pDir. The depth step is
// half of speed.y.
void Steer(const GameState& game, PlayerRecord& body, const ItemRecord& seat, Speed speed) {
    FaceTarget(body, body.pTX);
    if (std::abs(body.pX - body.pTX) > body.pFollowX) body.pX += speed.x * body.pDir;
    const double depth = body.pTY - OwnTY(game, body);
    if (std::abs(depth) <= body.pFollowY) return;
    body.pY += speed.y / 2 * (depth < 0 ? -1 : 1);
    // Raises the value FitSeat has set from 1 to 5 above the ground, so FitSeat has to run earlier
    // in the tick.
    if (depth > 0) body.pOverrideZ = seat.iGround + 5;
}

// The sound is certain on tick 0 and after that depends on a roll, which succeeds less often for a
// wheelchair.
void SoundRide(GameState& game, const PlayerRecord& body, bool wheelchair) {
    if (body.pAnimTim != 0 && Rnd(game, 0, wheelchair ? 8 : 5) != 0) return;
    if (wheelchair) ProduceSound(game, body, sWheels, game.random.Real() / 2);
    else ProduceSound(game, body, sEngine, game.random.Real());
}

// The count runs from 1 to 10 and starts again: five ticks of pushing, five of sitting. A
// motorcycle keeps the count too, because RunOver depends on it.
void TurnWheels(PlayerRecord& body, bool wheelchair) {
    body.pWalkTim += 1;
    if (wheelchair) ShowPose(body, body.pWalkTim <= 5 ? pushWheels : sitsFirst, 3);
    if (body.pWalkTim >= 10) body.pWalkTim = 0;
}

// The three checks go from mild to urgent, and a later one replaces the state an earlier one
// chose. A second Release in the same tick just writes the same zeros.
void StopRiding(GameState& game, PlayerRecord& body, ItemRecord& seat) {
    if (!WantsToMove(game, body)) {
        ChangeAnim(body, Anim::Seated);
        // Tick 10 lets a human set off again at once, since ChooseNext asks for 5, while
        // pSatisfied keeps a computer player seated for a while.
        body.pAnimTim = body.pSatisfied = 10;
    }
    const bool hadEnough = body.pControl == Control::Computer && Rnd(game, 0, 1000) <= 1;
    if (hadEnough || AsksToGetOff(game, body)) {
        ChangeAnim(body, Anim::LeaveSeat);
        WobbleItem(seat);
        Release(body, seat);
    }
    if (IsTakenAway(seat)) {
        ChangeAnim(body, Anim::LeaveSeat);
        // Losing the seat under way also costs him his pHP, which getting off by choice does not.
        body.pHP = 0;
        Release(body, seat);
    }
}

void RunOver(GameState& game, PlayerRecord& body, bool wheelchair) {
    // Once per wheel cycle of ten ticks the stings start afresh.
    if (body.pWalkTim == 1) ResetStings(game, body);
    const double height = body.pLimb[Slot::Hips]->y - game.camY;
    FindImpacts(game, body, 1, wheelchair ? 60 : 100, height, wheelchair ? 200 : 300, 0);
    FindSmashes(game, body, 0, Landing::None);
}

}  // namespace

void Sit(GameState& game, PlayerRecord& body) {
    ShiftAbout(game, body);
    // Without a seat he still gets a sitting pose, but nothing below may run, as it needs a real
    // item.
    if (game.screen != Screen::Match || body.pSeat == 0) return;
    ItemRecord& seat = game.items[body.pSeat];
    StayOnSeat(game, body, seat);
    ChooseNext(game, body, seat);
}

void LeaveSeat(GameState& game, PlayerRecord& body) {
    ShowPose(body, upright, 3);
    body.pExcusedItems = 1;
    body.pY += 3;
    body.pX += 2 * body.pDir;
    if (body.pAnimTim == 1) StepSound(game, body, game.random.Real() / 2);
    // Until this tick he keeps stepping 2 forward and 3 in depth, away from the seat.
    if (body.pAnimTim < body.pTransition) return;
    ChangeAnim(body, Anim::Stance);
    // After a ride the seat may be free already, and pSeat is then 0.
    if (body.pSeat > 0) Release(body, game.items[body.pSeat]);
}

// Takes pSeat as set, which ChooseNext ensures by starting a ride from an occupied seat.
void Ride(GameState& game, PlayerRecord& body) {
    ItemRecord& seat = game.items[body.pSeat];
    const bool wheelchair = seat.iType == ItemType::Wheelchair;
    FitSeat(body, seat);
    SoundRide(game, body, wheelchair);
    TurnWheels(body, wheelchair);
    const Speed speed = ChooseSpeed(game, body, wheelchair);
    Steer(game, body, seat, speed);
    // A sideways speed of 10 gives a spin of 12.5. Only with no sideways distance at all does
    // depth count, where a speed of 4 gives 8.
    seat.iWheelSpin = speed.x > 0 ? 1.25 * speed.x : 2 * speed.y;
    StopRiding(game, body, seat);
    // StopRiding may just have ended the ride, and then he must not hit anyone more.
    if (body.pAnim == Anim::Ride) RunOver(game, body, wheelchair);
    body.pRunUp = 3;
}

// Relies on sitting, leaving and riding being the neighbouring states 4 to 6. In any other state
// the seat is given up.
void ReleaseSeat(GameState& game, PlayerRecord& body) {
    if (body.pSeat > 0 && !Range(Anim::Seated, Anim::Ride).Has(body.pAnim)) Release(body, game.items[body.pSeat]);
}
