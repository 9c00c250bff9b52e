/*
 * Stoops for a man on the ground, takes him by the head or the legs, hauls him about and brings
 * him back to his feet or lets him go. Reach searches in front of him, Position draws the two
 * together and picks the end to hold, and both holds call TriggerGroundMoves while he can be
 * steered. In a hold the grappler moves first and Keep then brings the victim after him, so the
 * order of those calls matters. His pWalkTim times his own steps and the swaying of the man he
 * hauls. DragUp ends in Confront, with a tie-up or an embrace.
 */
#include <cmath>

#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "characters/relationships.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/impacts.h"
#include "moves/move_choice.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"
#include "promos/happenings.h"

namespace {

using enum Limbs::Set;
constexpr int grips = 2;

/// Toward where he wants to go: a long step a frame, and a short one in depth.
struct Way { bool moves, back; };
// The step is 2 px along and 1 in depth, and a distance of 1 or less counts as arrived, so he does
// not tremble about the goal: from 1.5 px away a step along leaves him 0.5 past it, and he stops.
// Both flags come from the distances before the step; back means that the goal lies behind the way
// he faces.
Way Haul(const GameState& game, MoveBody& body) {
    const double x = body->pTX - body->pX, y = body->pTY - OwnTY(game, *body);
    if (std::abs(x) > 1) body->pX += std::copysign(2, x);
    if (std::abs(y) > 1) body->pY += std::copysign(1, y);
    return {std::abs(x) > 1 || std::abs(y) > 1, std::abs(x) > 1 && x * body->pDir < 0};
}

/// A round of steps takes 20 ticks.
void StepOn(PlayerRecord& body) {
    constexpr int round = 20;
    // The count runs from 1 to 20 and is never 0 after a call, so Walk sounds two footfalls a
    // round, at 10 and at 20.
    if (body.pWalkTim >= round) body.pWalkTim = 0;
    body.pWalkTim += 1;
}

void Walk(const GameState& game, MoveBody& body) {
    const int step = body->pWalkTim;
    if (Range(5, 10).Has(step)) body.Bend(RightThigh, -25).Bend(RightFoot, 45);
    if (Range(15, 20).Has(step)) body.Bend(LeftThigh, -25).Bend(LeftFoot, 45);
    if (step % 10 == 0 && game.optSound > 0) body.StepSound();
    body->pSpeaking = 1;
}
bool InMiddle(int step) { return Range(6, 14).Has(step); }

}  // namespace

/// 400: he stoops for a man on the ground.
void GroundMove::Reach() {
    const bool buttons = g->pControl == Control::Buttons, touch = g->pControl == Control::Touch;
    if (UpTo(99)) {
        g.Pose(stoops).Tween(3);
        FaceTarget(*g, g->pTX);
        g.Stagger(g->pDir * 10);
        g->pSting = 1;
        // With buttons he stays stooped while pGrapple is set; with other controls he goes on from
        // tick 2.
        if (buttons ? t >= 1 && g->pGrapple == 0 : t >= 2) JumpTo(100);
    }
    if (At(101)) g.Sound(sSwing, 0.25);
    if (During(101, 103)) g.Pose(bentLow).Tween(2);
    if (At(103)) g.StepSound(game.random.Real() / 4);
    if (During(104, 106)) g.Pose(9).Tween(2);
    if (During(107, 110)) g.Pose(1).Tween(4);
    if (From(101) && !buttons && g->pGrappling == 0) FaceTarget(*g, g->pTX);
    if (From(101) && !touch) g->pX += (g->pStagger - g->pX) / 10;
    if (touch && g->pFoc > 0) {
        const PlayerRecord& target = game.players[g->pFoc];
        g->pX += (target.pX - g->pX) / 20;
        if (target.pPlatform <= Platform::FrontApron) g->pY += (target.pY - g->pY) / 10;
    }
    g.Front(RightArm, acrossBodies).Back(LeftLeg, acrossBodies);
    if (g->pAnimFrame != 9) g.Back(LeftArm, acrossBodies);
    if (At(111)) {  // nobody there
        if (touch) g->pGrapple = 0;
        g.Becomes(Anim::Stance);
    }
    // The search is made 30 px in front of him, only while the low pose is held and only as long
    // as pGrappling is 0.
    if (During(101, 103) && g->pGrappling == 0) FindGroundImpacts(game, *g, g->pX + g->pDir * 30, 0, 0);
}

/// 401: he steps beside the man, at the end that is nearer.
void GroundMove::Position() {
    constexpr int beside = 50, tooLong = 20;
    if (victim == 0) return (void)g.Becomes(Anim::Groggy);
    const double side = g->pX < v->pX ? -1 : 1;
    // Worked out anew at each use, because the victim moves too. With the grappler at 0 and the
    // victim at 100 the goal is 50: he goes to 10, the victim to 92, and the gap falls from 50 to
    // 32. At that rate it is under 4 px after six ticks, well before tooLong.
    const auto goal = [&] { return v->pX + side * beside; };
    g.Pose(bentLow).Tween(3).Front(RightArm, acrossBodies).Back(LeftLeg | LeftArm, acrossBodies);
    FaceTarget(*g, v->pX);
    g->pX += (goal() - g->pX) / 5;
    v->pX -= (goal() - g->pX) / 5;
    if (v->pPlatform <= Platform::FrontApron) {
        g->pY += (v->pY - g->pY) / 5;
        v->pY += (g->pY - v->pY) / 5;
    }
    const bool lies = v->pAnim == Anim::FlatOnBack || v->pAnim == Anim::OnBack;
    if (From(2) && lies && std::abs(goal() - g->pX) <= 4 && std::abs(v->pY - g->pY) <= 2) {
        // On the victim's left, side is -1: a man with pDir 1 is then taken by the head, one with
        // pDir -1 by the legs.
        g.StepSound(game.random.Real() / 4).Becomes(v->pDir == -side ? int(Anim::HoldHead) : int(Anim::HoldLegs));
        v.Becomes(Anim::Held);
    } else if (t > tooLong) {
        g.Becomes(Anim::Groggy);
        v.Becomes(Anim::OnBack);
        Release();
    }
}

/// The victim lies before him. Where he cannot go, the other gives way.
void GroundMove::Keep() {
    // Half the victim's scale, but no more than 50 px outside the editor: a scale of 90 gives 45,
    // one of 120 gives 50.
    const double half = v->pScale / 2, range = game.screen == Screen::Editor ? half : std::min(half, 50.0);
    Place(range, 3);
    v->pY += (g->pY - v->pY) / 2;
    if (v->pFrictionX > 0) g.EaseTo(v->pX - g->pDir * range, 3);
    if (v->pFrictionY > 0) VictimLine();
    if (g->pPlatform == Platform::Floor || g->pPlatform > Platform::Items) v->pOverrideZ = g->pZ + 3;
}

/// 402: crouched over him, hands under his jaw. He may be hauled about before the next move is chosen.
void GroundMove::HoldAtHead() {
    if (victim == 0) return (void)g.Becomes(Anim::Stance);
    SameWay().Poses(103, 105);
    if (UpTo(3)) Tween(3, 2);
    // Hauling waits until tick 4; the empty Way stands for no step before that.
    if (const Way way = From(4) ? Haul(game, g) : Way{}; way.moves) {
        Tween(5);
        StepOn(*g);
        Walk(game, g);
        if (InMiddle(g->pWalkTim)) {
            g.Bend(Head, -40);
            v.Bend(RightThigh, -15).Bend(LeftThigh, 40).Bend(RightFoot, 40).Bend(LeftFoot, -70);
        }
        const int lean = way.back ? 1 : -1;
        g.Bend(RightForearm | LeftForearm, 25 * lean);
        v.Bend(Body, -10 * lean).Bend(Head, -15 * lean);
    }
    Keep();
    v.Back(LeftArm, acrossBodies);
    g.Front(RightArm, acrossBodies);
    // Only a larger grappler bends further: scales of 110 and 90 give 10, added to his Body and
    // LeftBicep and taken from his RightBicep.
    if (const double larger = (g->pScale - v->pScale) / 2; larger > 0) {
        g.Bend(Body | LeftBicep, larger).Bend(RightBicep, -larger);
        v.Bend(Body, larger);
    }
    if (From(4)) TriggerGroundMoves(game, *g, *v, 1);
}

/// 403: an ankle under each hand.
void GroundMove::HoldAtLegs() {
    if (victim == 0) return (void)g.Becomes(Anim::Stance);
    FaceToFace().Poses(106, 107);
    if (UpTo(4)) Tween(4, 3);
    if (UpTo(1)) g.Snap(LeftBicep, 106);
    if (UpTo(2)) v.Bend(Feet, 45);
    if (From(6)) HaulByLegs();
    Keep();
    g.Back(LeftBicep | LeftForearm, acrossBodies).Front(RightArm, acrossBodies);
    v.Back(LeftLeg, acrossBodies);
    const double larger = g->pScale - v->pScale;
    if (larger > 0) {
        g.Bend(Body | RightForearm | RightHand, larger).Bend(RightBicep | LeftBicep, -larger);
        v.Bend(Feet, -2 * larger);
    } else {
        // Here larger is 0 or less, so the minus signs make both bends positive or nothing: 80
        // against 100 gives 10 for the right thigh and 20 for the left.
        v.Bend(RightThigh, -larger / 2).Bend(LeftThigh, -larger);
    }
    if (From(4)) TriggerGroundMoves(game, *g, *v, 2);
}

void GroundMove::HaulByLegs() {
    const Way way = Haul(game, g);
    Tween(5);
    // The round is counted even when he stands still, so the held man goes on kicking; only the
    // walk further down needs a real step.
    StepOn(*g);
    const int step = g->pWalkTim;
    const bool middle = InMiddle(step);
    if (step < 10) v.Bend(RightThigh, 5).Bend(RightFoot, -20).Bend(LeftThigh, -10).Bend(LeftFoot, 20);  // he kicks
    if (step > 10) v.Bend(RightThigh, -10).Bend(RightFoot, 20).Bend(LeftThigh, 5).Bend(LeftFoot, -20);
    v.Bend(step > 10 ? RightForearm : LeftForearm, 25);
    if (!way.moves) return;
    Walk(game, g);
    if (way.back) {
        g.Bend(Body, -10).Bend(RightBicep, 10).Bend(LeftBicep, 20).Bend(Head, middle ? -40 : 0);
        v.Bend(Thighs, 5).Bend(Feet, -20).Bend(Head, -15);
    } else {
        g.Bend(Body, 5).Bend(RightForearm, -10).Bend(LeftBicep, -5).Bend(Head, middle ? 10 : -10);
        v.Bend(Thighs, -10).Bend(Feet, 20).Bend(Body, 5).Bend(Head, -5);
    }
}

/// 404: he straightens up. 405: he gets up from a hold.
void GroundMove::LetGoStanding() {
    g.Pose(29).Tween(5).Borrow(Head, 1);
    if (From(3)) g.Becomes(Anim::Stance, -3);
}
void GroundMove::LetGoGettingUp() {
    g.Pose(180).Tween(5);
    if (From(3)) g.Becomes(Anim::Groggy, -3);
}

// ---- 410 by the head, 411 by the feet: back on his feet ----

void GroundMove::DragUp() {
    const double apart = (g->pScale + v->pScale) / 4, larger = g->pScale - v->pScale;
    const bool byHead = Is(Anim::DragUpByHead);
    if (g->pPlatform == Platform::Floor || g->pPlatform > Platform::Items) VictimOver();
    v.Back(LeftArm);
    g.Front(RightArm);

    if (byHead) {
        if (During(0, 7)) {  // bent over him, both hands at his head
            Poses(bentLow, bentLow).Countdown(7).Place(apart);
            if (From(2)) g.Bend(RightForearm | LeftForearm, -65);
            v.Snap(RightLeg, bentLow);
        }
        if (During(1, 9)) g.Bend(Body, -40);  // his face stays above the other's
        if (At(3) || From(8)) FaceToFace();
        if (During(4, 12)) g.Borrow(RightHand | LeftHand, grips);
        if (At(5, 10)) g.StepSound();
    } else {
        FaceToFace();
        if (During(0, 5)) {  // from one knee
            // The tween shortens as the ticks pass, from 7 at tick 0 to 2 at tick 5, so the pose
            // is due at the same moment whichever tick asks for it.
            Poses(36, 37).Tween(7 - t).Place(apart);
            g.LowerPose(10);
            v.LowerPose(10);
            if (At(3)) v.Bend(RightFoot, 50).Snap(RightLeg, 10);  // the foot goes under him, not through the mat
        }
        if (During(0, 3)) {
            g.Bend(Body | Head, 25).Bend(RightBicep, 10).Bend(LeftBicep, -10);
            v.Bend(RightBicep, 40).Bend(LeftBicep, -40).Bend(Body | Head, 50);
        }
        if (During(2, 10)) g.Borrow(RightHand | LeftHand, grips);
        if (At(3, 9)) g.StepSound();
    }
    const int stands = byHead ? 8 : 6, end = byHead ? 14 : 12;
    if (During(stands, end - 1)) Poses(34, 35).Tween(5);
    // By the legs the difference in size is bent away from the first tick, by the head only once
    // they rise at tick 8.
    if (!byHead || From(stands)) {
        g.Bend(Body, larger);
        v.Bend(Body, -larger);
    }
    if (During(end - 4, end - 1)) Botch(Stat::Skill, 1);
    // Skipped if his move has changed on the way, so that the tie-up does not overwrite the new
    // one.
    if (At(end) && g->pAnim == anim) Confront();
}

/// On their feet they tie up; friends embrace.
void GroundMove::Confront() {
    if (!Holding()) return (void)g.Becomes(Anim::Stance);
    // An embrace needs one team or a matchState below 0, no anger left in the grappler, and a
    // friendship found between the two.
    const bool atPeace = g->pTeam == v->pTeam || game.matchState < 0;
    const bool friends = atPeace && g->pAnger <= 0 && FindFriendship(game, g->pChar, v->pChar, 0);
    g.Becomes(friends ? Anim::Hug : Anim::LockUp);
    game.cPinch = game.cZigZag = game.cCircleProgress = 0;
    v->pHP = std::max(v->pHP, 100.0);
    Tell(game, {Event::DragsUp, g->id, victim});
}
