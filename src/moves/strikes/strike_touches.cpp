#include "moves/strikes/strike_touches.h"

#include "arena/effects.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "arena/stings.h"
#include "arena/weapons.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/figure/pose_table.h"
#include "bodies/injuries.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/impacts.h"
#include "moves/strikes/strike.h"

using namespace Limbs;

namespace {

// ---- Dropkicks: each spreads the legs another way ----

void SpreadLegs(StrikeTick& s) { s.me.Bend(RightThigh, s.me->pRightSell).Bend(LeftThigh, -s.me->pLeftSell); }

/// A dropkick that met nobody ends on the mat.
void CrashDown(GameState& game, PlayerRecord& body) {
    RiskInjury(game, body.id, 0, -1);
    PayForMiss(game, body);
    ChangeAnim(body, Anim::FlatOnFront);
    body.pHurtTim = 4;
}

// ---- Things in the hands ----

const WeaponKind* InHand(const StrikeTick& s) { return s.me->pHolding > 0 ? &weaponKinds[s.game.weapons[s.me->pHolding].weapType] : nullptr; }
int Length(const StrikeTick& s) { return InHand(s) ? InHand(s)->weapWidth : 0; }

/// Swung down at a lying man: who has rolled away leaves it the floor.
void SmashDown(StrikeTick& s, int ahead) {
    if (s.During(103, 105) && s.me->pSting > 0) FindGroundImpacts(s.game, *s.me, s.me->pX + s.me->pDir * ahead, 200, 1);
}
bool MeetsFloor(const StrikeTick& s) { return s.GoesOn() && s.At(105) && s.me->pSting > 0; }

int LiquidOf(const StrikeTick& s) {
    return InHand(s) && InHand(s)->weapExplode > 1 ? InHand(s)->weapExplode : int(EffectStyle::Mist);
}

}  // namespace

/// He turns about in the air, kicks out behind him, and lands on hands and knees.
void DoDropkick(StrikeTick& s) {
    constexpr int landed = 1000, bounce = 10;
    if (s.WindsUp()) {
        s.me->pRightSell = s.game.random.Below(20) - 10;
        s.me->pLeftSell = s.game.random.Below(50);
    }
    if (s.At(101)) ResetItemStings(s.game, *s.me);
    if (s.At(103)) s.me.TurnRound();
    if (s.During(105, 108)) SpreadLegs(s);
    if (s.At(109)) {
        s.me.Sound(sHardFall, 0.5);
        if (InsideRing(s.game, *s.me)) ShakeRing(s.game, 2);
    }
    if (s.During(109, 111)) {
        s.me.Bend(Hips | Body, 30);
        s.me->pRightSell = s.me->pLeftSell = 0;
    }
    if (s.At(112)) {
        s.JumpTo(landed);
        s.me.Bounce(bounce);
        if (s.me->pSting > 0) return CrashDown(s.game, *s.me);
    }
    if (s.At(1007)) s.me.TurnRound();
}

void DoFrontDropkick(StrikeTick& s) {
    if (s.WindsUp()) {
        s.me->pRightSell = Rnd(s.game, -5, 20);
        s.me->pLeftSell = Rnd(s.game, -5, 20);
    }
    if (s.At(101)) ResetItemStings(s.game, *s.me);
    if (s.During(106, 108)) SpreadLegs(s);
}

/// The knee is drawn in first; the leg meets who is close before it is stretched.
void DoMuleKick(StrikeTick& s) {
    constexpr int onAllFours = 78, close = 55;
    if (s.t < 2) s.me.Pose(onAllFours);
    if (s.At(101)) s.Hit(close);
}

void DoRightUppercut(StrikeTick& s) {
    if (s.During(106, 107)) s.me.Bend(RightForearm, -60);
}

/// He runs into it: no wind-up.
void DoBrogueKick(StrikeTick& s) {
    if (s.At(98)) s.Aim(50 + (s.Runs() ? s.me->pStat[Stat::Agility] : 0));
    if (s.At(105)) s.me.Sound(sThud, 0.5);
}

void DoSpinningPunch(StrikeTick& s) {
    if (s.At(105)) s.me.Sound(sSwing, 0.5);
}

void DoFlyingClothesline(StrikeTick& s) {
    constexpr int armBack = 547;
    if (s.WindsUp()) s.me->pUpperFrame = armBack;
}

/// Over before others have let go: it never leaves the ticks of the wind-up.
void DoSuperKick(StrikeTick& s) {
    if (s.At(1)) s.Aim(75 + (s.Runs() ? s.me->pStat[Stat::Agility] / 2 : 0));
    if (s.At(3, 6)) s.me.StepSound(0.25 + s.Below(0.5));
    if (s.At(6)) s.me.Sound(sSwing, 0.5);
}

/// Out of the lying flight he comes upright at once.
void DoFlyingKick(StrikeTick& s) {
    if (!s.At(112)) return;
    for (int limb : {Slot::Hips, Slot::Body}) s.me->pLimbA[limb] = PoseOf(s.game, squats)[limb].A;
}

void DoSpear(StrikeTick& s) {
    constexpr int tackle = 759;
    if (s.t >= 102) s.me.Front(RightArm, acrossBodies).Back(LeftArm, acrossBodies);
    if (s.At(106)) s.me.Borrow(RightArm | LeftArm, tackle);
}

void DoShove(StrikeTick& s) {
    if (!s.WindsUp()) s.me.Front(RightArm, acrossBodies).Back(LeftArm, acrossBodies);
}

/// A mouthful out of the bottle in his hand, or his own.
void DoSpit(StrikeTick& s) {
    constexpr int drinks = 979, down = 0, ahead = 1;
    const bool drink = InHand(s) && InHand(s)->weapExplode > 1;
    if (drink && s.WindsUp()) s.me.Pose(drinks);
    if (drink && s.At(2)) {
        SpurtFromLimb(s.game, *s.me, Slot::Head, down, LiquidOf(s), s.Below(0.5), 0);
        s.me.Sound(InHand(s)->weapSound, 0.5);
    }
    if (drink && s.During(101, 103)) s.me.Bend(Head, 30);
    if (s.At(102)) s.me.Sound(sBleed, 1).Sound(sSplash, 0.5);
    if (s.At(102, 103)) SpurtFromLimb(s.game, *s.me, Slot::Head, ahead, LiquidOf(s), 0.5 + s.Below(0.5), 0);
}

void DoSupermanPunch(StrikeTick& s) {
    if (s.At(101, 104)) s.me.Sound(sSwing, 0.25 + s.Below(0.5));
}

void DoChairOnLying(StrikeTick& s) {
    SmashDown(s, 40);
    if (MeetsFloor(s)) {
        s.me.Sound(sThud, 0.5);
        if (InHand(s)) s.me.Sound(InHand(s)->weapSound, 0.5);
    }
    if (s.GoesOn() && !s.WindsUp() && s.me->pSting > 0) DropWeapon(s.game, *s.me, 1);
}

void DoSwingLong(StrikeTick& s) {
    if (s.WindsUp()) return (void)s.me.Bend(RightHand, -30);
    s.me.Bend(RightHand, 50).Bend(RightBicep, 10).Bend(LeftBicep, -10);
    if (s.During(102, 105)) s.Hit(80 + Length(s));
}

void DoLongOnLying(StrikeTick& s) {
    if (!s.WindsUp()) s.me.Bend(RightHand, 30);
    SmashDown(s, Length(s));
    if (s.At(105)) s.me.Sound(sThud, 0.5).StepSound(1);
    if (MeetsFloor(s) && InHand(s)) s.me.Sound(InHand(s)->weapSound, 0.5);
}
