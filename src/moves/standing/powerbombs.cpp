#include "core/game_state.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// The powerbomb family. 226 finishes here, the combinations hand the man on the shoulders over at tick 23.
/// 225 Piledriver, 227 Sitting Powerbomb and 232 Underhook Facebuster finish as 226 until theirs are written.
void StandingMove::Powerbomb() {
    static constexpr HandOver ends[] = {
        {Anim::PowerbombSuplex, Turn::Keep, Anim::Suplex, 100},
        {Anim::PowerbombDDT, Turn::Keep, Anim::DDT, 6},
    };
    OneLine();
    g.IgnoreItems();
    v.IgnoreItems();
    RunInAt(9);

    if (During(0, 3)) {  // pushes the head down
        Poses(372, 373).Tween(3).FaceToFace();
        g.EaseTo(v->pX - 70 * g->pDir, v->pTransition).Front(RightArm);
        VictimOver();
    }
    if (During(4, 8)) Poses(370, 371).Tween(3).FaceToFace().Place(50);    // the head between the thighs
    if (During(9, 13)) Poses(374, 375).Tween(3).FaceToFace().Place(50);  // the grip round the waist
    if (During(4, 13)) {
        VictimUnder();
        g.Back(LeftLeg | LeftArm);
        v.Front(RightThigh | RightForearm | RightHand);
    }
    if (At(4)) g.StepSound();
    if (At(13)) BuriedHeadCounters();

    if (At(21)) Steer(+1);
    if (During(14, 17)) {  // heaved up
        Poses(382, 383).Tween(3).FaceToFace().Place(15);
        v.Raise(0.5 * g->pScale);
    }
    if (During(18, 23)) {  // on the shoulders
        Poses(384, 385).Tween(3).FaceToFace().Place(0);
        v.Raise(0.75 * g->pScale);
    }
    if (From(14)) {
        VictimUnder();
        g.Front(RightArm);
        v.Front(RightLeg | RightBicep | RightForearm);
    }
    if (At(15)) Reversal(2).Botch(Stat::Skill, 2);
    if (At(23)) {
        Counter(0, Anim::TornadoDDT, 8).Counter(0, Anim::Bulldog, 4).Counter(0, Anim::UnderhookFacebuster, 14).Counter(1, Anim::Hurricanranna, 14);
        Counter(0, Anim::CodeBreaker, 8).Counter(1, Anim::Plancha, 14).Counter(1, Anim::PellgravePress, 1).Counter(0, Anim::SunsetFlip, 8);
        Counter(0, Anim::ReverseHurricanranna, 8).Counter(0, Anim::VictoryRoll, 8).Counter(1, Anim::FallingClothesline, 4);
        if (v->pAnim == Anim::ReverseHurricanranna || v->pAnim == Anim::VictoryRoll) g->pDir = v->pDir;
    }
    if (At(23)) GoOnAs(ends);

    if (During(24, 26)) Poses(386, 387).Tween(3).FaceToFace().Place(50);                    // thrown off the shoulders
    if (During(27, 30)) Poses(388, t < 30 ? 389 : 390).Tween(3, 2).FaceToFace().Place(70);  // on neck and back
    if (At(25)) ThrowOut(Forward, 80);
    if (At(26)) ThrowOut(Forward, 81);
    if (During(25, 31)) Smash(Head, 1);
    if (At(28)) Impact(Blow::OnBack, 8, 2);
    if (At(31)) v.Bounce(10);
    if (From(32)) Poses(442, 443).Tween(3).Approach(35);  // folded over and pinned
    if (During(40, 50)) v.Tween(5).Bend(RightFoot, -30);
    if (During(46, 55)) g.Tween(5).Bend(Head, -45);
    if (During(51, 60)) v.Tween(5).Bend(LeftFoot, -30);

    if (From(31)) {
        constexpr int rollsBack = 50;
        const bool pinned = Pin(Anim::Stance, rollsBack);
        if (Chance(11, 100)) Counter(1, Anim::FrontFaceLock, 0).Counter(1, Anim::Hurricanranna, 14);
        if (!pinned && g->pAnim == anim) {
            g.Nearer(-1).Becomes(Anim::Stance, -5);
            if (Holding()) v.Nearer(1).Stagger(30 * g->pDir).FallBack();
            return Release();
        }
    }
    Loop(40, 60);
}
