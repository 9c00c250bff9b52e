/*
 * Two throws that start from a hold on the ground and end with the men apart. Each runs by its
 * tick through a wind-up, a flight and a landing, with a chance to botch it and a chance for the
 * victim to counter on the way. The landing is played only if the grappler's move is still the
 * same, and Release comes last, after both men have their new moves.
 */
#include "arena/smashes.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "moves/move_ids.h"
#include "moves/move_pins.h"
#include "moves/standing_moves.h"

/// 433 Slingshot: falls back with both legs in his hands and throws the man over himself.
void GroundMove::Slingshot() {
    OneLine().VictimOver();
    v.IgnoreItems().Back(LeftLeg);
    g.Front(RightArm | RightLeg);

    if (During(0, 4)) Poses(572, 573);
    if (During(5, 8)) {  // leans back
        Poses(856, 857);
        g.Slide(-5);
    }
    if (During(0, 8)) Tween(3).FaceToFace().Place(25);
    if (At(8)) Botch(Stat::Skill, 2);
    if (At(9)) g.Sound(sSwing, 0.5).Sound(sFall, 0.5);
    if (During(9, 12)) Poses(858, 859).Tween(3).Place(-10);  // swings him over
    if (During(9, 10)) v.Raise(35);                          // heels over head
    if (At(12)) {
        // Below(2) picks between two neighbouring moves, 424 Mounted Punches and 425 Choke Hold.
        Counter(1, Anim::MountedPunches + game.random.Below(2), 3).Counter(1, Anim::Hurricanranna, 22).Counter(1, Anim::Plancha, 17);
        // The roles are turned round here: the man who was thrown is now the one who pins, so v
        // goes first.
        if (v->pAnim == Anim::Hurricanranna || v->pAnim == Anim::Plancha) ApplyMovePin(game, *v, *g, true);
    }
    if (At(13) && Holding()) PainSound(game, *v, 1);
    if (From(13)) {
        Poses(55, 90).Tween(3).FaceToFace();
        v.Slide(10).Raise(30);
    }
    // A botch or a counter may have given him another move by now, and the landing must not
    // overwrite it.
    if (From(16) && g->pAnim == anim) {
        ThrowOut(Backward, Anim::DropForward + game.random.Below(2));
        g.Nearer(-1);
        v.Nearer(1);
        game.entScore += g->pPop;
        // Asked again after ThrowOut, so the victim is given his fall only if the two still belong
        // together.
        if (Holding()) {
            v.Becomes(Anim::CollapseForward, 3).Stagger(50 * v->pDir);
            v->pOldAnim = anim;
        }
        g.Stagger(0).Becomes(Anim::OnBack);
        g->pHurtTim = 4;
        Release();
    }
}

/// 436 Head Snap: vaults over the sitting man and takes his head along.
void GroundMove::HeadSnap() {
    constexpr int holdsHead = 59;  // poses
    OneLine().VictimOver();
    v.IgnoreItems().Back(LeftArm | LeftLeg);
    g.Front(RightArm);

    if (At(1)) g.Sound(sSwing, 0.5);
    if (During(0, 3)) {
        GrapplerSameWay();
        Poses(997, 298).Tween(3).Approach(-35);
    }
    if (At(3)) Counter(0, Anim::SittingFacebuster, 0).Counter(2, Anim::Snapmare, 6).Counter(1, Anim::ArmDrag, 5);
    if (During(4, 7)) {  // over him
        Poses(998, 298).Tween(3).Approach(35);
        // Half the victim's scale, so that he clears a bigger man too: 45 px for a scale of 90.
        g.Raise(v->pScale / 2);
    }
    if (At(4, 8)) Botch(Stat::Agility, 1);
    // Looked for from the leap until he is down, with his hips as the part that strikes.
    if (During(6, 12)) FindSmashes(game, *g, Slot::Hips, Landing::None);
    if (During(8, 11)) Poses(999, 1000).Tween(3).Approach(115);
    if (At(9)) Impact(Blow::Bent, 5, 2);
    if (At(11)) {
        g.Bounce(5);
        v.Bounce(5);
    }
    if (From(12)) {
        Poses(251, 250).Tween(3);
        g.Slide(3);
    }
    if (From(15) && g->pAnim == anim) {
        g.Nearer(1).Stagger(0).Becomes(Anim::Groggy, catchesBreath).Pose(onOneKnee).Snap(Hips | RightLeg | LeftLeg, onOneKnee);  // they would sweep through the mat
        if (Holding()) {
            v.Nearer(-1).Stagger(0).Becomes(Anim::OnBack, 2);
            v->pSell = holdsHead;
        }
        Release();
    }
}
