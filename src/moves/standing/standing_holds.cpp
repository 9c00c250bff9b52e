#include "core/game_state.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// 267 Headlock: held at the hip, until the hold ends, a counter takes it or both go to the ground.
void StandingMove::Headlock() {
    VictimUnder();
    v.Front(Head | RightForearm | RightHand);
    g.Front(RightForearm | RightHand);

    if (During(0, 5)) {  // the grip
        const bool reaching = t <= 1;
        GrapplerSameWay();
        Poses(reaching ? 29 : 461, 462).Tween(cameFrom == Anim::CrossfaceClutch ? 5 : 3).Place(-45);
        if (reaching) g.Bend(RightBicep, 20).Snap(Body | RightBicep, 29);
        Apply(1, Anim::Stance, Anim::Stance);
    }
    if (At(2)) g.StepSound(0.5);
    if (During(6, 99)) return JumpTo(110);

    if (From(101)) {  // the hold
        Hold(0.2, 1, -1, {.wrench = {461, 462}, .rest = {463, 464}}).Approach(45);
        if (Chance(2, 1000)) {
            g.Sound(sFall, 0.25);
            GoOnAs(Anim::CrossfaceClutch, 4);
        }
        if (Chance(6, 100)) BackMoves().Counter(1, Anim::IrishWhip, 0);
    }
}

void StandingMove::AbdominalStretch() { NotYet(); }
void StandingMove::BearHug() { NotYet(); }
