/*
 * Plays one frame of whichever dive the body's animation names, with all figures taken from its
 * row. Run poses him while he is aloft, lets FlightPhysics move him, tests for hits on the way
 * down, and plays the aftermath once he has landed. The member t mirrors pAnimTim, so the two have
 * to be brought together whenever either changes.
 */
#include "arena/smashes.h"
#include "bodies/anim.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/flights/dive.h"
#include "moves/flights/flight.h"
#include "moves/move_body.h"
#include "moves/moves.h"

namespace {

/// One frame of a dive.
class DiveTick {
public:
    DiveTick(GameState& game, PlayerRecord& body, const DiveRow& dive) : game(game), dive(dive), t(body.pAnimTim), me(game, body) {}
    void Run();

private:
    bool At(int tick) const { return t == tick; }
    bool Is(int id) const { return dive.id == id; }
    bool GoesOn() const { return me->pAnim == dive.id; }
    bool IsAloft() const { return t < tickOfLanding; }

    void Hear();
    void Spread();
    void Show();
    void Draw();
    void Hit();

    GameState& game;
    const DiveRow& dive;
    int t;
    MoveBody me;
};

void DiveTick::Hear() {
    const bool swingsAgain = Is(Aerial::SupermanPunch) && At(5);
    if (!At(1) && !swingsAgain) return;
    me.Sound(sSwing, Is(Aerial::SupermanPunch) ? 0.25 + game.random.Real() / 2 : 1);
    Pop(game, me->id, Crowd::Mixed, 0);
}

/// No two dropkicks open the legs alike.
void DiveTick::Spread() {
    // Drawn once and kept in the body, so the legs hold their angle over the later frames instead
    // of twitching.
    if (Is(Aerial::Dropkick) && At(1)) {
        me->pRightSell = game.random.Below(20) - 10;
        me->pLeftSell = game.random.Below(50);
    }
    if (Is(Aerial::FrontDropkick) && At(1)) {
        me->pRightSell = Rnd(game, -5, 20);
        me->pLeftSell = Rnd(game, -5, 20);
    }
    const bool kicks = (Is(Aerial::Dropkick) && t >= 6) || (Is(Aerial::FrontDropkick) && t >= 7);
    if (kicks) me.Bend(Limbs::RightThigh, me->pRightSell).Bend(Limbs::LeftThigh, -me->pLeftSell);
}

void DiveTick::Show() {
    constexpr int downAtHisFace = 40;
    ShowLeap(me, dive.poses, t);
    Spread();
    if (Is(Aerial::SupermanPunch) && t >= 7 && t <= 9) me.Bend(Limbs::RightArm, downAtHisFace);
    if (Is(Aerial::DoubleAxeHandle) && t >= 7 && me->pHolding > 0) me.Bend(Limbs::RightHand, 45);
}

void DiveTick::Hit() {
    // Positive pGravity means downward, so nobody is hit while he still rises.
    const bool comesDown = IsAloft() && me->pGravity > 0 && t >= dive.blow.from;
    if (!comesDown) return;
    FindFlyingImpacts(game, *me, dive.blow.range, dive.blow.pain, dive.blow.at, dive.blow.weapon);
    // The impact may have put him into another animation; then this dive's furniture test no
    // longer concerns him.
    if (GoesOn()) FindSmashes(game, *me, dive.smash.limb, dive.smash.landing);
}

/// Who drops on a lying man is seen before him.
void DiveTick::Draw() {
    if (dive.blow.at == DiveAt::Lying && !Is(Aerial::FrogSplash) && me->pOverrideZ > 0) me->pOverrideZ += 5;
    me.Front(dive.front, acrossBodies).Back(dive.behind, behindBodies);
}

void DiveTick::Run() {
    constexpr Range atOnce[] = {{Aerial::Moonsault, Aerial::FourFiftySplash}, {Aerial::ReverseFourFifty, Aerial::SomersaultLegDrop}};  // the others leave the ground first
    // Skipping tick 0 lets the sound, the turn and the first pose of tick 1 happen in this frame.
    // The ranges rely on the order of the Aerial enum.
    if (At(0) && (atOnce[0].Has(dive.id) || atOnce[1].Has(dive.id))) t = me->pAnimTim = 1;
    Hear();
    if (At(dive.turns) && dive.turns > 0) me.TurnRound();
    if (IsAloft()) Show();
    FlightPhysics(game, *me);
    // Landing sets the timer to tickOfLanding inside FlightPhysics. Reread here, it stops Hit and
    // starts the aftermath in the same frame.
    t = me->pAnimTim;
    Hit();
    if (!GoesOn()) return;
    Draw();
    // A pSting still above 0 at landing counts as a miss.
    if (!IsAloft()) PlayAftermath(me, me->pSting > 0 ? dive.missed : dive.hit, t);
}

}  // namespace

void FlyingAnims(GameState& game, PlayerRecord& body) {
    // Comes before the lookup, so a dive chosen here already plays its first frame now.
    if (body.pAnim == Anim::Dive) TakeOff(game, body);
    for (const DiveRow& dive : Dives())
        if (body.pAnim == dive.id) return DiveTick(game, body, dive).Run();
}
