#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

namespace {

/// A standing hold from behind: he steps in, takes the grip and wrenches it until somebody gives way.
struct RearHold {
    double reach, grip;  ///< px at which the victim stands before him
    double travel;
    int power;
    HoldPoses poses;
};

void HoldFromBehind(Move& move, const RearHold& hold) {
    const PosePair& grip = hold.poses.rest;
    move.VictimOver();
    if (move.During(0, 2)) move.Poses(137, 234).Tween(3).SameWay().Place(hold.reach);
    if (move.During(3, 8)) {
        move.Poses(grip.grappler, grip.victim).Tween(3).SameWay().Place(hold.grip);
        move.Apply(1, Anim::Stance, Anim::Stance);
    }
    if (move.At(3)) move.g.StepSound(0.5);
    if (move.During(9, 99)) return move.JumpTo(100);
    if (move.From(101)) move.Hold(hold.travel, hold.power, -1, hold.poses).Approach(-hold.grip);
}

/// Now and then a hold on the arm becomes another.
struct Switch { int move, tick; };
void SwitchHold(Move& move, Switch to) {
    if (to.move == 0) return;
    move.v.StepSound(0.5);
    move.GoOnAs(to.move, to.tick);
}

}  // namespace

/// 306 Full Nelson.
void StandingMove::FullNelson() {
    HoldFromBehind(*this, {30, 20, 0.2, 2, {.wrench = {611, 612}, .rest = {609, 610}}});
    if (From(3)) {
        g.Front(RightForearm | RightHand);
        v.Front(Head).Back(LeftArm);
    }
    if (From(101) && Chance(6, 100)) RearCounters();
}

/// 308 Cobra Clutch: choked with his own arm.
void StandingMove::CobraClutch() {
    HoldFromBehind(*this, {30, 20, 0.2, 3, {.wrench = {623, 624}, .rest = {621, 622}}});
    if (From(3)) {
        g.Front(RightArm);
        v.Back(LeftBicep);
    }
    if (From(101) && Chance(6, 100)) RearCounters();
}

/// 317 Arm Bar: the straight arm pressed down at the elbow.
void StandingMove::ArmBar() {
    if (UpTo(2)) OneLine();
    HoldFromBehind(*this, {35, 35, 0.3, 1, {.wrench = {647, 646}, .rest = {644, 645}}});
    g.Front(RightArm).Bend(Body, g->pScale - v->pScale);
    if (!From(101) || !Holding()) return;
    const int roll = game.random.Below(1000);
    SwitchHold(*this, roll == 3 ? Switch{Anim::BowAndArrow, 0} : roll == 2 ? Switch{Anim::GroundArmBar, 0} : roll <= 1 ? Switch{Anim::HammerLock, 3} : Switch{});
    if (Chance(6, 100)) RearCounters();
}

/// 318 Hammer Lock: the wrist forced up between his own shoulder blades.
void StandingMove::HammerLock() {
    if (UpTo(2)) OneLine();
    HoldFromBehind(*this, {30, 25, 0.3, 1, {.wrench = {651, 650}, .rest = {648, 649}}});
    if (!From(101) || !Holding()) return;
    const int roll = game.random.Below(1000);
    SwitchHold(*this, roll == 2 ? Switch{Anim::BowAndArrow, 0} : roll <= 1 ? Switch{Anim::ArmBar, 3} : Switch{});
    if (Chance(6, 100)) RearCounters();
}

/// 319 Snapmare: his back to him, pulls him by the head over the shoulder.
void StandingMove::Snapmare() {
    OneLine().VictimUnder();
    g.IgnoreItems().Back(LeftArm);
    v.IgnoreItems();
    StartAt(2);
    if (At(2) && !Reversing() && v->pDir != g->pDir) g.TurnRound();
    if (At(3, 4)) RunInAt(5);

    if (UpTo(5)) {  // the head on his shoulder
        Poses(657, 417).Tween(cameFrom == Anim::LockUp ? 2 : 3).SameWay().Place(-40);
        v.Front(Head);
    }
    if (At(2)) g.Snap(Body, 657);
    if (During(6, 9)) {  // goes down on a knee and pulls
        Poses(658, 659).Tween(3).SameWay().Place(-25);
        v.Front(RightForearm | RightHand);
    }
    if (During(10, 12)) Poses(660, 661).Tween(2).SameWay().Place(55);  // over the shoulder
    if (During(13, 16)) Poses(662, 663).Tween(2).SameWay().Place(85);  // down before him
    if (From(6)) g.Back(LeftLeg);
    if (At(6)) {
        g.StepSound();
        BackMoves();
    }
    if (At(7)) Reversal(1);
    if (At(9)) Counter(1, Anim::HeadSnap, 4);
    if (At(10)) Botch(Stat::Skill, 1);
    if (During(13, 16)) Smash(Hips, 0);
    if (At(14)) Impact(Blow::OnBack, 5, 2);
    if (At(16)) {
        g.Bounce(5);
        v.Bounce(10).Lower(20);
        Chain(Anim::HoldHead, 0, 0);
    }
    if (At(17)) {
        g.Nearer(1).Becomes(Anim::Groggy, catchesBreath);
        v.Nearer(-1).Stagger(30 * g->pDir).FallBack();
        Release();
    }
}
