/*
 * Plays one tick of a strike from its table row. AttackAnims finds the row whose id is the body's
 * animation, and Run takes the body through pose, wind-up, lift, the row's own step, hit test,
 * drawing, landing and travel to the end. The wind-up or Aim leaves a goal in pStagger that Travel
 * closes in on, and a pSting above 0 arms the blow. Steps that may change the animation are
 * followed by a GoesOn check.
 */
#include <algorithm>

#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/impacts.h"
#include "moves/moves.h"
#include "moves/reach.h"
#include "moves/strikes/strike.h"
#include "moves/strikes/wind_up.h"

StrikeTick::StrikeTick(GameState& game, PlayerRecord& body, const StrikeRow& strike)
    : game(game), strike(strike), cameFrom(body.pOldAnim), t(body.pAnimTim), me(game, body) {}

double StrikeTick::Below(double most) const { return game.random.Real() * most; }

void StrikeTick::JumpTo(int tick) {
    // Later steps of this run read t and the next frame starts from pAnimTim, so both move
    // together; the pose is shown again because Run chose it for the old tick.
    t = me->pAnimTim = tick;
    ShowPose();
}

void StrikeTick::Aim(double travel) {
    FaceTarget(*me, me->pTX);
    // A place, not a distance: from x 300 with pDir 1 and travel 50 the goal is 350. Facing is
    // settled first because pDir gives the side.
    me->pStagger = me->pX + me->pDir * travel;
    me->pSting = 1;
}

// ---- Wind-up ----

/// Who runs into a Superman Punch does not stop to load it.
void StrikeTick::CockIt() {
    const bool atOnce = strike.id == Attack::SupermanPunch && Runs();
    CockAttack(game, *me, atOnce ? -1 : strike.windUp.soonest, strike.windUp.travel);
}

// ---- The body ----

void StrikeTick::ShowPose() {
    if (WindsUp()) return (void)me.Pose(strike.windUp.pose).Tween(strike.windUp.tween);
    int until = strike.end.tick;
    // Searched from the back, so the latest step already begun wins. A step without its own tween
    // blends over the ticks left before the next: steps at 100 and 105 give a tween of 3 at tick
    // 102.
    for (int i = static_cast<int>(std::size(strike.poses)) - 1; i >= 0; --i) {
        const auto& step = strike.poses[i];
        if (step.from == 0) continue;
        if (t >= step.from) return (void)me.Pose(step.pose).Tween(step.tween > 0 ? step.tween : std::max(until - t, 1));
        until = step.from;
    }
}

void StrikeTick::Raise() {
    const int tick = t - strike.lift.from;
    if (tick >= 0 && tick < static_cast<int>(std::size(strike.lift.px))) me.Raise(strike.lift.px[tick]);
}

bool StrikeTick::HoldsKneel() const {
    // Kneel::Returns is absent here: such a strike is made standing, and only End puts him back on
    // his knee.
    return cameFrom == Anim::Groggy && (strike.kneel == Kneel::Stays || (strike.kneel == Kneel::WhileCocked && t < released));
}

void StrikeTick::MakeRoom() {
    constexpr double armsLength = 60;
    if (me->pFoc == 0 || Runs() || strike.startsAt > 0 || t >= strike.end.tick || game.screen == Screen::Editor) return;
    StandOff(game, *me, game.players[me->pFoc], strike.blow.way < 0 ? -me->pDir : me->pDir, armsLength);
}

/// Over a smaller man he bends, or turns the limb that strikes.
void StrikeTick::Lean() {
    const auto& lean = strike.lean;
    if (lean.limb == 0 || me->pFoc == 0 || game.screen == Screen::Editor || !During(lean.first, lean.last) || (HoldsKneel() && !lean.onKnee)) return;
    const double larger = me->pScale - game.players[me->pFoc].pScale;
    // Scales of 5 against 3 turn the limb by 2. The smaller man's -2 counts only when the row sets
    // lean.back.
    if (larger > 0 || lean.back) me->pLimbOffsetA[lean.limb] += larger;
}

void StrikeTick::Draw() {
    using namespace Limbs;
    constexpr int behindHim = 1000;
    if (strike.nearArm.first > 0 && During(strike.nearArm.first, strike.nearArm.last)) me.Front(RightArm, acrossBodies);
    if (strike.farSideBehind) me.Back(LeftLeg | LeftArm, behindHim);
    if (HoldsKneel()) me->pLowerFrame = onOneKnee;
    Lean();
    MakeRoom();
    for (const auto& snap : strike.snaps)
        if (snap.first > 0 && During(snap.first, snap.last)) me.Snap(snap.limbs, snap.pose);
}

// ---- The blow ----

double StrikeTick::Height() const {
    const BlowHeight& at = strike.blow.at;
    if (at.from == BlowHeight::Limb) return me->pLimb[at.limb]->y - game.camY - at.px;
    return (at.from == BlowHeight::Floor ? me->pGround : me->pY) - at.px - at.bodies * me->pScale;
}

void StrikeTick::Hit(int range) {
    if (me->pSting > 0) FindImpacts(game, *me, strike.blow.way, range, Height(), strike.blow.pain, strike.blow.weapon);
}

void StrikeTick::Strikes() {
    const auto& blow = strike.blow;
    // The reach may grow with each tick: range 50, farther 10 and first 104 give 70 at tick 106. A
    // first of 0 means no blow from the row, which leaves the own step to call Hit.
    if (blow.first > 0 && During(blow.first, blow.last)) Hit(blow.range + (t - blow.first) * blow.farther);
}

void StrikeTick::Hear() {
    if (At(released + 1) && strike.swing > 0) me.Sound(sSwing, strike.swing);
    if (At(strike.step.tick) && strike.step.tick > 0) me.StepSound(strike.step.loud + Below(strike.step.random));
}

// ---- The way ----

void StrikeTick::Land() {
    const auto& lands = strike.lands;
    if (lands.tick == 0 || !At(lands.tick)) return;
    AttackFall(game, *me, lands.way);
    // The slide is for a man whom the fall has taken out of the strike, since Travel no longer
    // runs for him.
    if (!GoesOn() && lands.slides > 0) me.Stagger(me->pDir * lands.slides);
}

void StrikeTick::Travel() {
    constexpr int landed = 1000;
    // Each tick covers one part in `ease` of what is left: 60 pixels at ease 4 give 15, then
    // 11.25, so he slows as he nears the goal.
    if ((t >= released && t < landed) || Runs() || strike.startsAt > 0) me->pX += (me->pStagger - me->pX) / strike.ease;
}

void StrikeTick::End() {
    if (!At(strike.end.tick)) return;
    const bool kneels = cameFrom == Anim::Groggy && (strike.kneel == Kneel::Stays || strike.kneel == Kneel::Returns);
    if (kneels) me.Pose(onOneKnee).Becomes(Anim::Groggy);
    else me.Pose(strike.end.pose > 0 ? strike.end.pose : me->pAnimFrame).Becomes(strike.end.state);
    if (strike.id == Attack::Kick && me->pFoc > 0) KickInFinisher(game, *me, game.players[me->pFoc]);
}

/// Whatever stops him - a parry, a grapple out of the blow, his own fall - ends the strike there.
void StrikeTick::Run() {
    if (t < strike.startsAt) t = me->pAnimTim = strike.startsAt;
    ShowPose();
    if (WindsUp()) CockIt();
    if (!GoesOn()) return;
    Raise();
    if (strike.own) strike.own(*this);
    if (!GoesOn()) return;
    Hear();  // the swing of a blow that is caught too
    Strikes();
    if (!GoesOn()) return;
    Draw();
    Land();
    if (!GoesOn()) return;
    Travel();
    End();
}

/// A player may go over to another blow while he winds up; one further down the table begins in the same frame.
void AttackAnims(GameState& game, PlayerRecord& body) {
    for (const StrikeRow* strike = FirstStrike(); strike != AfterStrikes(); ++strike)
        if (body.pAnim == strike->id) StrikeTick(game, body, *strike).Run();
}
