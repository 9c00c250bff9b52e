#include "core/game_state.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

constexpr int landsFlat = 68;

/// 429 Lying Headlock: beside the man on the mat, an arm round his head.
void GroundMove::LyingHeadlock() {
    VictimLine().VictimOver();
    g.Front(RightArm);
    v.Back(LeftArm);
    if (During(0, 6)) Poses(UpTo(3) ? 8 : 778, 779).Tween(3).Apply(-1, landsFlat, landsFlat);
    if (At(3)) {
        GrapplerFaces();
        v.Snap(RightThigh, 779);
        g.StepSound(0.5).Sound(sFall, 0.15);
    }
    if (During(7, 99)) return JumpTo(100);

    if (From(101)) Hold(0.25, 1, -1, {.wrench = {780, 781}, .rest = {778, 779}});
    if (From(2)) Approach(-0.7 * v->pScale);
    if (From(101) && Chance(3, 2000)) return GoOnAs(Anim::AnacondaVice, t);
    if (From(101) && Chance(1, 20)) Counter(1, Anim::SmallPackage, 10).Counter(1, Anim::SittingNeckbreaker + game.random.Below(2), 3);
}

void GroundMove::TriangleHold() { NotYet(); }
void GroundMove::ArmBar() { NotYet(); }
void GroundMove::FrontFaceLock() { NotYet(); }
