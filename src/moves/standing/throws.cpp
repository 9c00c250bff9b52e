/*
 * Plays moves that send, drop or haul a victim somewhere, each as a run of tick ranges that set
 * poses and positions and end by giving both men their next state. IrishWhip leaves him running
 * towards a target point, and BodySlam can pass into two other moves halfway. Drag and RollIn
 * bring him from one footing to another, so they also suspend world handling for him and set his
 * platform or depth by hand until he has arrived.
 */
#include "arena/platforms.h"
#include "arena/ring_geometry.h"
#include "bodies/body_moves.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/hits.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"
#include "promos/happenings.h"

/// 210 Irish Whip: turns and sends the victim running.
void StandingMove::IrishWhip() {
    OneLine().VictimOver();
    v.IgnoreItems();
    g.Front(RightForearm | RightHand);

    if (During(0, 3)) {  // reaches for the arm
        if (UpTo(2)) FaceToFace();
        v.Pose(47).Tween(3);
        g.Tween(3);
        if (game.screen == Screen::Match && !Reversing()) g.Slide(-10);
        else Place(30, 2);
        v.Slide(10);
    }
    if (UpTo(1)) g.Pose(46);
    if (During(2, 4)) g.Pose(1).Tween(3);
    if (At(3)) Reversal(1);
    if (At(4)) Botch(Stat::Skill, 1);
    // Reversal has to be asked first on this tick: if the whip is being reversed, the grappler
    // must not turn.
    if (At(3) && !Reversing()) g.TurnRound().Sound(sSwing, 0.5);
    if (During(5, 7)) g.Pose(48).Tween(3);  // and throws
    if (From(4)) {
        v.Pose(18).Tween(4).Slide(0.25 * g->pScale);
        g.Slide(1);
    }
    if (During(3, 6)) v.Bend(Body, 50);  // stoops as he passes, so that both faces are seen
    if (At(4)) v.StepSound();
    if (At(8)) {
        g.Pose(1).Becomes(Anim::Stance);
        if (Holding()) v.Becomes(Anim::Walk);
        if (Holding()) Tell(game, {Event::Whips, g->id, victim});
        v->pRun = 20 + Rnd(game, 0, 100);
        // The target lies 500 ahead in the direction he faces: from pX 200 with pDir -1 it is
        // -300.
        v->pRunX = v->pX + v->pDir * 500;
        v->pRunY = v->pY - game.optOffsetY;
        if (v->pDizzy > 0 || v->pBlind > 0) v->pHP = 0;
        Release();
        RiskSlip(game, *g);
        // Release has already been called, so this asks for the victim's number and not for
        // Holding.
        if (victim > 0) RiskSlip(game, *v);
        game.entScore += g->pPop;
    }
}

/// 211 Body Slam. 328 Scoop Tombstone and 333 Corvane Driver leave it at tick 14.
void StandingMove::BodySlam() {
    OneLine();
    v.IgnoreItems();
    StartAt(1);

    if (During(1, 5)) {  // the scoop
        Poses(49, 29).Tween(3, 4).FaceToFace().Place(40).VictimUnder();
        if (!Reversing()) g.Slide(1);
        g.Back(RightForearm | RightHand);
        v.Bend(RightThigh, 10).Front(RightLeg);
    }
    if (At(5)) g.StepSound();
    if (At(5)) LowHeadMoves();

    if (During(10, 12)) Steer(+1);
    if (During(6, 12)) {  // the lift
        Poses(50, 51).Countdown(12).SameWay().Place(-10).VictimOver();
        g.Front(RightForearm | RightHand | LeftHand);
        v.Raise(Lift(0.45)).Bend(Hips, -30).Front(RightLeg);
    }
    if (During(6, 9)) v.Bend(Thighs, -90);
    if (At(10)) Botch(Stat::Strength, 1);
    if (At(12)) Reversal(1).Counter(1, Anim::Hurricanranna, 14).Counter(0, Anim::VictoryRoll, 14);

    constexpr int hangsUntil = 16;
    if (During(13, 18)) {  // held out before him, then dropped
        Poses(52, 53).Countdown(18).Place(75).VictimOver();
        g.Front(RightArm).Back(LeftArm);
        // He hangs at 55 up to tick 15 and drops to 15 from 16 on. The throw-outs follow this:
        // face first at 15 while he is still up, backward at 16.
        v.Raise(t < hangsUntil ? 55 : 15).Back(LeftLeg);
    }
    // The two hand-overs stand before the counter of the same tick and enter their moves at 23.
    if (At(14) && Is(Anim::ScoopTombstone)) GoOnAs(Anim::Tombstone, 23);
    if (At(14) && Is(Anim::CorvaneDriver)) GoOnAs(Anim::InvertedPiledriver, 23);
    if (At(14)) Counter(0, Anim::FallingFacebuster, 6);
    if (At(15)) ThrowOut(Forward, Anim::DropForward);
    if (At(16)) ThrowOut(Forward, Anim::DropBackward);

    if (During(17, 22)) Smash(Hips, 1);
    if (During(19, 24)) g.Pose(27).Tween(25 - t);  // the slam
    if (During(19, 22)) {
        // The count falls with the ticks left, 4, 3, 2 at ticks 19 to 21, and is held at 2 for
        // tick 22, where it would be 1.
        v.Pose(54).Tween(std::max(2, 23 - t));
        Place(100).VictimOver();
    }
    if (During(19, 20)) v.Bend(Thighs, -70).Bend(Feet, 90);  // his knees jerk up
    if (At(19)) Impact(Blow::OnBack, 5, 2);
    if (At(21)) Chain(Anim::GroundArmBar, 0, 1);
    if (At(22)) v.Bounce(10);
    // He is let go here, while the grappler straightens up until 27; the later ticks must not
    // touch the victim.
    if (At(23)) {
        v.Nearer(1).Stagger(g->pDir * 20).FallBack();
        Release();
    }
    if (During(25, 26)) g.Pose(1).Tween(3);
    if (At(27)) g.Becomes(Anim::Stance);
}

/// 216 Drag: pulls a man who stands higher or lower onto his own footing.
void StandingMove::Drag() {
    const int stands = g->pPlatform;
    const bool onSideApron = Platform::SideAprons.Has(stands);
    v.IgnoreItems();
    if (From(10)) {  // he has arrived
        // His old position is taken from the grappler along with the platform, so that it belongs
        // to the new footing too.
        v->pPlatform = stands;
        v->pOldX = g->pOldX;
        v->pOldY = g->pOldY;
    }
    // While he is between two levels the world is ignored if either man is on a platform; after
    // tick 9 only a side apron still needs it.
    if (UpTo(9) ? stands > 0 || v->pPlatform > 0 : onSideApron) v.IgnoreWorld();
    if (At(4)) {
        v.Sound(sSwing, 0.25);
        g.TurnRound();
    }

    if (UpTo(3)) v->pY = SmoothTransition(v->pY, g->pY, 5);
    else OneLine();
    if (During(1, 3)) {  // grips head and arm
        Poses(206, 207).Tween(2).FaceToFace().Place(0.35 * g->pScale);
        v.Raise(Lift(0.25));
    }
    if (During(4, 6)) {  // swings him round
        // Must be worked out before the next line, which can change his place and facing. With pX
        // 300, hips 10 off and pDir 1 it gives 320: the hips are at 310 before, and at 310 again
        // once he faces the other way.
        const double mirrored = v->pX + 2 * v->pLimbX[Slot::Hips] * v->pDir;  // there his hips stay where they were
        Poses(206, 210).Tween(2).FaceToFace().Place(0.45 * g->pScale);
        if (At(4)) StaySeenAt(*v, mirrored, v->pY);
        v.Raise(Lift(0.25));
    }
    if (During(7, 10)) Poses(209, 208).Tween(3).Place(0.4 * g->pScale);  // heaves him down
    if (During(11, 14)) Poses(8, 54).Tween(3).Place(50);
    if (During(15, 18)) {
        Poses(1, 55).Tween(3);
        v.Slide(-3);
    }
    if (UpTo(14)) {
        if (!onSideApron) VictimOver();
        g.Front(RightArm);
        v.Front(RightArm).Back(LeftArm | LeftLeg);
    }
    if (UpTo(9) && v->pPlatform == Platform::FrontApron) v->pOverrideZ = game.ropes[4].ropeZ + 1;

    if (At(3)) g.StepSound();
    if (At(9) && stands != Platform::Floor && stands != Platform::BackApron && game.arenaCage == 0) ThrowOut(Forward, Anim::DropBackward + game.random.Below(2));
    if (During(9, 12)) Smash(Hips, 0);
    if (At(11)) Impact(Blow::OnBack, 3, 2);
    if (At(14)) v.Bounce(10);
    if (From(19)) {
        g.Becomes(Anim::Stance);
        v.Stagger(0).Becomes(Anim::OnBack);
        Release();
    }
}

/// 217: from the floor he lifts him onto the front apron and rolls him in under the ropes.
void StandingMove::RollIn() {
    const double edge = FrontEdge(game), ropes = game.ropes[4].ropeZ;
    v.IgnoreItems().IgnoreWorld();

    if (At(1)) g->pY = v->pY = edge;
    if (At(13)) v.TurnRound().Snap(Hips, 58);
    if (During(1, 4)) {  // the grip
        Poses(211, 42).Tween(3).FaceToFace().Place(50);
        g->pOverrideZ = v->pY + 1;
        g.Back(LeftArm);
    }
    if (During(5, 8)) {  // up onto the apron
        Poses(215, 212).Tween(3).Place(25);
        // From here on he is eased through depth in three stages: 80 short of the grappler, then
        // 75 past ringY, then 10 short of the front ropes. pOverrideZ is set at each stage to
        // order him against the ropes.
        v->pY = SmoothTransition(v->pY, g->pY - 80, 3);
        v->pOverrideZ = ropes + 3;
    }
    if (During(9, 12)) {  // in under the ropes
        Poses(216, 56).Tween(3);
        v->pY = SmoothTransition(v->pY, game.ringY + 75, 3);
        v->pOverrideZ = ropes + 1;
    }
    if (During(13, 16)) {  // and down inside
        Poses(1, 58).Tween(3);
        v->pY = SmoothTransition(v->pY, FrontRopes(game) - 10, 3);
        v->pOverrideZ = FrontRopes(game);
    }
    if (From(5)) {
        // Nudges him 5 a tick until he is 20 clear of the side ropes. With the left rope at 100, a
        // man at 108 goes to 113, 118 and 123, then stays.
        if (v->pX < game.ropes[1].ropeX + 20) v->pX += 5;
        if (v->pX > game.ropes[2].ropeX - 20) v->pX -= 5;
    }
    if (At(5, 10, 15)) {
        // Drawn in a statement of its own because C++ leaves the order of arguments open, and both
        // values come from the same random source.
        const double loudness = game.random.Real() / 2;
        v.Sound(sStep[3 + game.random.Below(2)], loudness);
    }
    if (At(10)) {
        Pop(game, g->id, Crowd::Mixed, 0);
        game.entScore += g->pPop + v->pPop;
    }
    if (From(17)) {
        g.Becomes(Anim::Stance);
        if (Holding()) {
            v.Stagger(0).Becomes(Anim::OnBack);
            v->pDT = GetDT(game, *v, 100);
        }
        Release();
    }
}
