/*
 * Plays the finger lock as a hold that can change hands: a short approach brings both men level,
 * then a jump to 110 goes straight into the repeating part, where counters are drawn at random.
 * MeetHands corrects the poses for the difference in size.
 */
#include <cmath>

#include "bodies/figure/rendering.h"
#include "core/helpers.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

namespace {

/// The taller leans down to the smaller, who stretches.
void MeetHands(MoveBody& g, MoveBody& v) {
    constexpr int locked = 880, above = 881;
    using enum Limbs::Set;
    const int taller = static_cast<int>(g->pScale - v->pScale);
    if (g->pAnimFrame == locked) {
        g.Bend(Body, taller);
        v.Bend(Body, -taller);
        for (MoveBody* body : {&g, &v}) body->Bend(RightBicep | LeftBicep, -std::abs(taller)).Bend(RightForearm | LeftForearm, std::abs(taller));
    }
    if (g->pAnimFrame == above) {
        // With sizes 100 and 90 both bend by 10. With 90 and 100, taller is -10: the grappler
        // bends by -10 and the victim by 20, twice the difference.
        g.Bend(Body, taller);
        v.Bend(Body, taller < 0 ? -2 * taller : taller);
    }
}

}  // namespace

/// 361 Test Of Strength: fingers locked, face to face. Who is below may get the upper hand, or out of it.
void StandingMove::TestOfStrength() {
    VictimUnder();
    g.Back(LeftArm | LeftLeg);
    v.Back(LeftArm);

    if (During(0, 5)) {
        Poses(880, 880).Tween(3).FaceToFace().Place(40).Apply(-1, Anim::Stance, Anim::Stance);
        g->pY = SmoothTransition(g->pY, v->pY, 3);
        v->pY = SmoothTransition(v->pY, g->pY, 3);
    }
    if (At(2)) g.StepSound(0.5);
    if (During(6, 99)) JumpTo(110);
    else if (From(101)) {
        Hold(0.1, 1, -1, {.wrench = {880, 880}, .rest = {881, 882}}).Approach(40);
        if (Chance(11, 100) || (Holding() && cameFrom != Anim::LockUp)) Counter(1, Anim::TestOfStrength, 0);
        if (Chance(3, 20))
            Counter(1, Anim::NorthernLightsSuplex, 0)
                .Counter(1, Anim::BellyToBellySuplex, 0)
                .Counter(1, Rnd(game, Anim::ArmBar, Anim::HammerLock), 0)
                .Counter(1, Anim::UnderhookSuplex, 0)
                .Counter(1, Anim::Spear, 0)
                .Counter(1, Anim::MonkeyFlip, 0);
    }
    // Comes last because it reads the frame the poses above have set and adds its bends to it.
    if (Holding()) MeetHands(g, v);
}
