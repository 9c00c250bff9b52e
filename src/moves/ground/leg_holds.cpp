#include "core/game_state.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

constexpr int getsUpFromHold = 405;

/// 412 Sharpshooter: crosses the victim's legs, turns him over and sits back.
void GroundMove::Sharpshooter() {
    StartAt(3);

    if (During(3, 6)) {  // takes the legs
        Poses(109, 108).Tween(2).Approach(25);
        if (UpTo(4)) g.Bend(LeftThigh, -75).Bend(LeftFoot, 85);
        g->pOverrideZ = v->pZ + 1;
        g.Back(LeftArm).Front(RightArm);
        v.Front(RightLeg);
    }
    if (At(5)) g.StepSound(1).Sound(sFall, 0.15);

    if (At(7)) {  // and turns him over
        v.TurnRound().Snap(Hips | Thighs, 110);
        GrapplerFaces();
    }
    if (During(7, 12)) Poses(111, 110).Tween(4).Apply(-1, getsUpFromHold, Anim::FaceDown);
    if (During(7, 10)) v.Bend(Feet, 45);
    if (During(13, 99)) return JumpTo(100);

    if (From(101)) Hold(0.3, 3, 1, {.wrench = {112, 113}, .rest = {111, 110}});
    if (From(7)) {
        VictimLine().Approach(0).VictimOver();
        g.Front(RightArm);
    }
    if (From(101) && Chance(3, 20)) Counter(1, Anim::Hurricanranna, 18);
}

void GroundMove::ElevatedCrab() { NotYet(); }
void GroundMove::Figure4Leglock() { NotYet(); }
void GroundMove::LegStretch() { NotYet(); }
void GroundMove::AnkleLock() { NotYet(); }
void GroundMove::BostonCrab() { NotYet(); }
void GroundMove::HalfCrab() { NotYet(); }
