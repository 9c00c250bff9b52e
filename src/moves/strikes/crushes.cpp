#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "arena/stings.h"
#include "bodies/anim.h"
#include "bodies/injuries.h"
#include "core/game_state.h"
#include "moves/impacts.h"
#include "moves/move_body.h"
#include "moves/moves.h"
#include "moves/strikes/crush.h"
#include "moves/strikes/wind_up.h"

namespace {

constexpr int released = 100, offTheFloor = 101;  // ticks

/// One frame of an attack on a man who is down.
class CrushTick {
public:
    CrushTick(GameState& game, PlayerRecord& body, const CrushRow& crush) : game(game), crush(crush), t(body.pAnimTim), me(game, body) {}
    void Run();

private:
    bool At(int tick) const { return t == tick; }
    bool Is(int id) const { return crush.id == id; }
    bool GoesOn() const { return me->pAnim == crush.id; }  ///< nobody has stopped him, nor he himself
    bool Leaps() const { return crush.down.how != Down::OnFeet; }
    bool Missed() const { return me->pSting > 0; }
    void JumpTo(int tick) { t = me->pAnimTim = tick; }

    void WindUp();
    void TakeOff();
    void MeetSomebody();
    void Hit();
    void Hear();
    void TouchDown();
    void GoOnAsSplash();
    void GetUp();
    void Draw();
    void Spread();
    void CreepBeforeHim();

    GameState& game;
    const CrushRow& crush;
    int t;
    MoveBody me;
};

void CrushTick::WindUp() {
    me.Pose(crush.windUp.pose).Tween(crush.windUp.tween);
    CockAttack(game, *me, crush.windUp.soonest, crush.windUp.travel);
}

void CrushTick::TakeOff() {
    if (!At(crush.swing.tick)) return;
    me.Sound(sSwing, crush.swing.loud);
    if (Leaps()) ResetItemStings(game, *me);
    if (crush.turns) me.TurnRound();
}

// ---- The blow ----

/// On his way a splash may meet somebody who stands.
void CrushTick::MeetSomebody() {
    if (Is(Crush::Splash) && Range(103, 106).Has(t)) FindImpacts(game, *me, 1, 60, me->pLimb[Slot::Body]->y - game.camY, 100, 1);
}

void CrushTick::Hit() {
    const auto& blow = crush.blow;
    if (Range(blow.first, blow.last).Has(t)) FindGroundImpacts(game, *me, me->pX + me->pDir * blow.ahead, blow.pain, blow.weapon);
}

void CrushTick::Hear() {
    const auto& sounds = crush.sounds;
    if (!At(sounds.tick)) return;
    if (sounds.step > 0) me.StepSound(sounds.step);
    if (sounds.thud > 0) me.Sound(sThud, sounds.thud);
    if (sounds.fall > 0) me.Sound(sHardFall, sounds.fall);
    if (sounds.shakes && InsideRing(game, *me)) ShakeRing(game, 2);
}

// ---- Down again ----

/// Nobody notes the change.
void CrushTick::GoOnAsSplash() {
    me->pAnim = Crush::Splash;
    me->pAnimTim = 109;
}

/// Who met nobody is hurt himself.
void CrushTick::TouchDown() {
    const auto [tick, how] = crush.down;
    if (!Leaps() || how == Down::AsSplash || t < tick || t >= afterLanding) return;
    if (At(tick)) {
        me.Bounce(10);
        if (how != Down::AtOnce) me.Lower(20);
        if (Missed()) {
            PayForMiss(game, *me);
            RiskInjury(game, me->id, 0, -1);
        }
    }
    if (how == Down::AtOnce || (how == Down::AFrameLater && t > tick)) JumpTo(afterLanding);
}

void CrushTick::GetUp() {
    if (t < crush.down.tick) return;
    if (!Leaps()) return (void)me.Becomes(Anim::Stance);
    if (crush.down.how == Down::AsSplash) return GoOnAsSplash();
    const bool rollsAhead = Is(Crush::KneeDrop) && At(109) && !Missed() && game.random.OneIn(2);
    if (rollsAhead) return (void)me.Stagger(50 * me->pDir).Becomes(Anim::ForwardRoll);
    if (Missed() || t > crush.down.tick) PlayAftermath(me, Missed() ? crush.missed : crush.hit, t);
    if (Is(Crush::LegDrop) && !GoesOn()) me->pLeftSell = me->pRightSell = 0;
}

// ---- How he is seen ----

/// A leg drop never looks the same twice.
void CrushTick::Spread() {
    if (!Is(Crush::LegDrop)) return;
    if (t < released || At(106) || At(afterLanding)) {
        me->pLeftSell = game.random.Below(50) - 25;
        me->pRightSell = game.random.Below(50) - 25;
    }
    if (t <= 1002) me.Bend(Limbs::RightThigh, me->pRightSell).Bend(Limbs::LeftThigh, me->pLeftSell);
}

void CrushTick::Draw() {
    constexpr int behindHim = 1000;
    if (Is(Crush::Stomp)) me.Back(Limbs::LeftLeg, behindHim);
    if (t < offTheFloor) return;
    if (t < offTheFloor + int(std::size(crush.lift))) me.Raise(crush.lift[t - offTheFloor]);
    if (Is(Crush::Kick) && Range(104, 105).Has(t)) me.Bend(Limbs::RightThigh, -45).Bend(Limbs::RightFoot, 45);
    me.Front(crush.front, acrossBodies).Back(crush.behind, behindBodies);
    if (Is(Crush::LegDrop)) me->pOverrideZ = me->pGround + 5;
}

/// So that he is seen before the body on which he lands.
void CrushTick::CreepBeforeHim() {
    if (Leaps() && !Is(Crush::LegDrop) && t >= offTheFloor && me->pFoc > 0 && me->pY < game.players[me->pFoc].pY + 1) me.Nearer(1);
}

void CrushTick::Run() {
    const bool moves = t >= released || me->pRunUp > 0;
    if (Is(Crush::LegDrop) && At(offTheFloor)) JumpTo(102);
    if (t < released) WindUp();
    TakeOff();
    if (GoesOn()) MeetSomebody();
    if (GoesOn()) Hit();
    if (!GoesOn()) return;
    Hear();
    TouchDown();
    if (!GoesOn()) return;
    if (t > released && t < afterLanding) ShowLeap(me, crush.poses, t);
    Spread();
    GetUp();
    Draw();  // his last frame too is seen as the others
    CreepBeforeHim();
    if (moves) me->pX += (me->pStagger - me->pX) / crush.ease;
}

}  // namespace

/// A player may go over to another one while he winds up; one further down the table begins in the same frame.
void CrushAnims(GameState& game, PlayerRecord& body) {
    for (const CrushRow& crush : Crushes())
        if (body.pAnim == crush.id) CrushTick(game, body, crush).Run();
}
