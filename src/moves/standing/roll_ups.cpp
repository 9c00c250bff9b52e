#include "core/game_state.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// 348 Small Package: both roll over, the victim ends on his shoulders.
void StandingMove::SmallPackage() {
    constexpr int landsFlat = 68, rollsBack = 51;
    OneLine().VictimUnder();
    v.IgnoreItems();

    if (During(0, 3)) Poses(800, 801).Tween(2).FaceToFace().Place(50);   // ducks into him
    if (During(4, 6)) Poses(808, 809).Tween(2).FaceToFace().Place(30);   // hooks leg and neck
    if (During(7, 9)) Poses(802, 803).Tween(2).FaceToFace().Place(-15);  // they roll
    if (From(10)) {                                                      // rolled up
        const bool settling = During(12, 15);
        Poses(settling ? 806 : 804, settling ? 807 : 805).Tween(From(12) ? 4 : 2).FaceToFace().Place(-40);
        g.Back(LeftLeg);
    }
    g.Back(UpTo(6) || From(10) ? LeftForearm | LeftHand : LeftHand);
    v.Front(UpTo(6) ? RightArm : UpTo(9) ? RightArm | RightLeg : RightForearm);
    if (During(25, 35) || During(45, 55)) {  // they struggle
        const int side = UpTo(35) ? 1 : -1;
        g.Bend(RightFoot, -20 * side).Bend(LeftFoot, -30).Bend(Head, -20);
        v.Bend(RightFoot, 20 * side).Bend(LeftFoot, -20 * side).Bend(RightForearm, -20);
    }

    if (At(4, 13)) g.StepSound(0.5);
    if (At(3)) LowHeadMoves();
    if (At(6)) Reversal(1).Botch(Stat::Skill, 1);
    if (At(8)) Impact(Blow::RollUp, 4, 1);
    if (At(12, 16)) {
        g.Bounce(5);
        v.Bounce(5);
    }
    if (From(15)) {
        const bool pinned = Pin(landsFlat, rollsBack, true);
        if (At(15) || Chance(11, 100)) Counter(0, Anim::AnacondaVice, 4).Counter(0, Anim::LyingHeadlock, 4).Counter(1, Anim::SmallPackage, 10);
        if (!pinned && g->pAnim == anim) {
            g->pHurtTim = 3;
            g.Nearer(1).Stagger(20 * g->pDir).Becomes(landsFlat);
            if (Holding()) v.Nearer(-1).Stagger(20 * v->pDir).Becomes(rollsBack);
            return Release();
        }
    }
    Loop(17, 55);
}

void StandingMove::SchoolboyRollUp() { NotYet(); }
