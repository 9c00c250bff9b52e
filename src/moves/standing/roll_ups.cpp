/*
 * Rolls the victim up into a pin and keeps him there until the pin fails or a counter breaks it.
 * Both methods go through the roll in short pose windows, with the reversal and the botch placed
 * before the impact. After that they ask Pin() on every tick while a loop keeps the tick within
 * the pinned stretch. The one-time events must therefore stay below the loop's first tick.
 */
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// 348 Small Package: both roll over, the victim ends on his shoulders.
void StandingMove::SmallPackage() {
    OneLine().VictimUnder();
    v.IgnoreItems();

    if (During(0, 3)) Poses(800, 801).Tween(2).FaceToFace().Place(50);   // ducks into him
    if (During(4, 6)) Poses(808, 809).Tween(2).FaceToFace().Place(30);   // hooks leg and neck
    if (During(7, 9)) Poses(802, 803).Tween(2).FaceToFace().Place(-15);  // they roll
    if (From(10)) {                                                      // rolled up
        // Ticks 10 and 11 use 804 and 805 with a tween of 2, 12 to 15 use 806 and 807 with 4, and
        // from 16 on the first pair returns with the slower tween.
        const bool settling = During(12, 15);
        Poses(settling ? 806 : 804, settling ? 807 : 805).Tween(From(12) ? 4 : 2).FaceToFace().Place(-40);
        g.Back(LeftLeg);
    }
    // The whole forearm is behind except in the roll of 7 to 9, when only the hand is.
    g.Back(UpTo(6) || From(10) ? LeftForearm | LeftHand : LeftHand);
    v.Front(Head | (UpTo(6) ? RightArm : UpTo(9) ? RightArm | RightLeg : RightForearm | RightHand));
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
        const bool pinned = Pin(Anim::FlatOnBack, Anim::PlainBackFall, true);
        // A false Pin() is not enough to end the move: g must also still be in it, or this would
        // overwrite the anim he has since been given.
        if (!pinned && g->pAnim == anim) {
            g->pHurtTim = 3;
            g.Nearer(1).Stagger(20 * g->pDir).Becomes(Anim::FlatOnBack);
            if (Holding()) v.Nearer(-1).Stagger(20 * v->pDir).Becomes(Anim::PlainBackFall);
            return Release();
        }
        // One counter is sure to be offered at 15. The loop goes back no further than 17, so later
        // ones depend on chance.
        if (At(15) || Chance(11, 100)) Counter(0, Anim::AnacondaVice, 4).Counter(0, Anim::LyingHeadlock, 4).Counter(1, Anim::SmallPackage, 10);
    }
    Loop(17, 55);
}

/// 347 Schoolboy Roll-Up: from behind, an arm between the legs, and pulls him down over himself.
void StandingMove::SchoolboyRollUp() {
    OneLine();
    v.IgnoreItems();
    StartAt(1);

    if (UpTo(3)) {  // drops behind him
        Poses(796, 235).Tween(2).SameWay().Place(40);
        v.Bend(RightThigh, -20).Bend(RightFoot, 40);
    }
    if (During(4, 6)) {  // pulls the seat down
        Poses(810, 790).Tween(2).GrapplerFaces().Place(-15);
        v.Bend(RightThigh, -40).Bend(RightFoot, 50);
    }
    if (During(7, 9)) {  // rolls over with him
        Poses(798, 787).Tween(2).GrapplerFaces().Place(30);
        g.Front(RightForearm | RightHand);
    }
    // The victim is drawn under the grappler through 9 and over him from 10, when the grappler
    // lies across his legs.
    if (UpTo(9)) {
        VictimUnder();
        v.Front(RightLeg | RightArm);
    }
    if (From(10)) {  // lies across the folded legs, which kick
        // Within the loop of 15 to 24 the victim first lies in 443 and from 20 on in 799, which
        // makes the repeated kick.
        Poses(797, During(20, 25) ? 799 : 443).Tween(3).GrapplerFaces().Approach(20).VictimOver();
        g.Front(RightArm | LeftForearm | LeftHand);
        v.Back(LeftLeg);
    }
    if (During(10, 13)) v.Slide(-5);

    if (At(4)) g.StepSound(0.5);
    if (At(6)) Reversal(1);
    if (At(8)) Botch(Stat::Skill, 1);
    if (During(9, 13)) Smash(Hips, 0);
    if (At(11)) Impact(Blow::RollUp, 4, 1);
    if (At(13)) {
        g.Bounce(5);
        v.Bounce(5);
    }
    if (From(13)) {
        const bool pinned = Pin(Anim::Groggy, Anim::BackFall, true);
        if (!pinned && g->pAnim == anim) {
            g.Nearer(-1).Stagger(0).Becomes(Anim::Groggy);
            if (Holding()) v.Nearer(1).Stagger(-30 * v->pDir).Becomes(Anim::BackFall);
            return Release();
        }
        if (At(13) || Chance(11, 100)) Counter(1, Anim::FrontFaceLock, 0).Counter(1, Anim::Hurricanranna, 14);
    }
    Loop(15, 24);
}
