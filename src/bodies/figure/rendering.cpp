/*
 * Draws a person for one frame: where he is seen, how he breathes, which rope he touches, and then
 * limb after limb. The values that limbs have reached are kept in the body and eased towards the
 * pose; pictures are worked out from them, each from its parent's, so parents must come first.
 * What is seen may trail the rules: pSeenX, pSeenY and pSeenDir follow pX, pY and pDir with a lag
 * that shrinks frame by frame. Many inputs are wishes for a single frame, such as pUpperFrame,
 * pLimbZ or pStandOff, and are cleared once used.
 */
#include "bodies/figure/rendering.h"

#include <cmath>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/pose_table.h"
#include "bodies/figure/skeleton_table.h"
#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "editors/edit_page.h"

namespace {

constexpr int backOfHead = 1, openEyes = 2, shutEyes = 3;

/// What is the same for all limbs of a body in this frame.
struct Figure {
    int transition, imitateZ, facing, bagginess;
    double size, breath, ropeReach;
};

// ---- Where he is seen ----

/// The computer's people may want something else from one frame to the next. A blow that is on its way goes where it goes.
bool MayThinkBetter(const GameState& game, const PlayerRecord& body) {
    constexpr int onItsWay = 100;  // tick
    // A blow or a reach counts as aiming until tick 100; after that he turns at once.
    const bool aims = (Anim::Blow.Has(body.pAnim) || body.pAnim == Anim::ReachStanding || body.pAnim == Anim::ReachLying) && body.pAnimTim < onItsWay;
    return game.screen == Screen::Match && body.pControl == Control::Computer && (aims || StandsOrWalks(body));
}

/// He turns once he means it, and stands until then.
void Turn(const GameState& game, PlayerRecord& body) {
    constexpr double stride = 30;
    const int facing = body.pDir < 0 ? -1 : 1;
    // True only in the first frame of a change, as pOldDir follows below. Seen facing 1 with pDir
    // now -1, he holds still for this frame; if pDir is still -1 in the next he turns, and if it
    // went back nobody saw it. A move of 30 px or more is not held back.
    const bool wavers = body.pSeenDir == -facing && body.pOldDir != facing && MayThinkBetter(game, body) && std::abs(body.pSeenX - body.pX) < stride;
    // This lag cancels his step: seen at 400 with pX 395 it is 5, and FindSight puts him at 400
    // again.
    if (wavers) body.pLagX = body.pSeenX - body.pX;
    else body.pSeenDir = facing;
    body.pOldDir = facing;
}

void FindSight(const GameState& game, PlayerRecord& body) {
    constexpr int stepsAside = 3;  // frames
    // Before the sums below, since it may set pLagX.
    Turn(game, body);
    body.pSeenX = body.pX + body.pLagX;
    body.pSeenY = body.pY + body.pLagY;
    body.pSeenOff = SmoothTransition(body.pSeenOff, body.pStandOff, stepsAside);
}

/// Whom a rule has set elsewhere at once comes over from where he was seen.
void CatchUp(PlayerRecord& body) {
    constexpr double slowest = 10, fastest = 25;
    for (double* lag : {&body.pLagX, &body.pLagY}) {
        // Half the way, but at least 10 and at most 25 px. A lag of 120 goes to 95, one of 30 to
        // 15, then 5, then 0; the clamp below keeps it from overshooting.
        const double step = std::clamp(std::abs(*lag) / 2, slowest, fastest);
        *lag -= std::clamp(*lag, -step, step);
    }
}

// ---- Breath ----

double BreathTarget(const GameState& game, PlayerRecord& body) {
    if (game.screen == Screen::News || game.screen == Screen::Finances) return 0;  // a picture in a magazine holds still
    body.pBreatheTim += 1;
    // The first half of a cycle breathes out, the second in. At pBreatheSpeed 40 the target
    // changes after tick 20.
    return body.pBreatheTim > body.pBreatheSpeed / 2.0 ? 0.5 : 0;
}

void Breathe(GameState& game, PlayerRecord& body) {
    const double target = BreathTarget(game, body);
    if (body.pBreatheTim > body.pBreatheSpeed) {
        // The speed is a length in ticks, so a larger one is slower: somebody out of breath calms
        // down cycle by cycle until 30.
        if (body.pBreatheSpeed < 30) body.pBreatheSpeed += game.random.Below(2);
        body.pBreatheTim = 0;
    }
    // Sized so that half a cycle covers the way to 0.5: at 40 a step is 0.025, and 20 of them make
    // 0.5. pBreatheSpeed must be above 0.
    const double step = 1.0 / body.pBreatheSpeed;
    if (body.pBreathe < target) body.pBreathe += step;
    if (body.pBreathe > target) body.pBreathe -= step;
}

// ---- Ropes ----

/// Half the width between the side ropes at his floor line; 0 where no rope can be touched.
int RopeReach(const GameState& game, const PlayerRecord& body) {
    if (game.arenaRopes == 0 || !InsideRing(game, body)) return 0;
    return HalfRing(game, body.pGround);
}

int RopeByPlace(const GameState& game, const PlayerRecord& body) {
    // Platforms 1 to 4 carry the number of their rope; higher ones are no rope. Standing within 5
    // px of the back or front ropes overrules that.
    int rope = body.pPlatform <= 4 ? body.pPlatform : 0;
    if (body.pGround <= BackRopes(game) + 5) rope = 3;
    if (body.pGround >= FrontRopes(game) - 5) rope = 4;
    return rope;
}

void TouchRope(const GameState& game, PlayerRecord& body, int limb, double reach) {
    const bool foot = limb == Slot::RightFoot || limb == Slot::LeftFoot;
    if (reach <= 0 || !(foot || limb == Slot::Head || limb == Slot::RightHand || limb == Slot::LeftHand)) return;
    const double x = body.pLimb[limb]->x - game.camX, margin = foot ? 15 : 0;
    // A foot counts 15 px earlier than a hand. With the middle at 400 and a reach of 180, a hand
    // touches the left rope below 220 and a foot below 235. This overrules what RopeByPlace found.
    if (x < game.ringX - reach + margin) body.pRopes = 1;
    if (x > game.ringX + reach - margin) body.pRopes = 2;
}

// ---- Limbs ----

/// An angle turns the short way round.
double NearestTurn(double target, double current) {
    // From 350 to a target of 10 the answer is 370, so the limb turns 20 on and not 340 back. It
    // corrects by a single turn, which is why Ease first brings the angle under 360.
    if (current < target - 180) return target - 360;
    if (current >= target + 180) return target + 360;
    return target;
}

void Ease(const GameState& game, PlayerRecord& body, int limb, int frame, int transition) {
    if (transition <= 1) {
        SharpTransition(game, body, limb, frame);
    } else {
        const LimbPose& pose = PoseOf(game, frame)[limb];
        double& angle = body.pLimbA[limb];
        if (angle >= 360) angle -= 360;
        if (angle <= -360) angle += 360;
        angle = SmoothTransition(angle, NearestTurn(pose.A + body.pLimbOffsetA[limb], angle), transition);
        body.pLimbX[limb] = SmoothTransition(body.pLimbX[limb], pose.X, transition);
        body.pLimbY[limb] = SmoothTransition(body.pLimbY[limb], pose.Y + (limb == Slot::Hips ? body.pOffsetY : 0), transition);
        body.pLimbS[limb] = SmoothTransition(body.pLimbS[limb], pose.S, transition);
    }
    // Both are wishes for one frame. RenderLimb has read the frame before this.
    body.pLimbFrame[limb] = 0;
    body.pLimbOffsetA[limb] = 0;
}

void Place(const GameState& game, PlayerRecord& body, int limb, const Pose& pose, const Figure& figure) {
    Picture& picture = *body.pLimb[limb];
    const int parent = limbTable[limb].limbParent;
    if (parent == 0) {
        picture.x = game.camX + body.pSeenX + body.pSeenOff;
        // Y grows downwards, so a bounce is taken off.
        picture.y = game.camY + body.pSeenY - body.pBounce + figure.breath;
        picture.turn = body.pA * figure.facing;
    } else {
        const Picture& holder = *body.pLimb[parent];
        // Where a limb is fixed depends on the drawing its parent shows, not only on the limb.
        const Bind bind = BindOn(limb, pose[parent].F);
        const double mirrored = pose[parent].D < 0 ? -1 : 1;
        const double angle = bind.limbBindAngle * figure.facing * mirrored + holder.turn;
        // A foreshortened parent draws its children in: a distance of 40 at size 1.2, without
        // breath and with the parent at 50, gives 24.
        const double distance = (bind.limbBindDistance + figure.breath * limbTable[limb].limbBreathe) * figure.size * body.pLimbS[parent] / 100;
        // A torso at 120 puts the arms 1.1 times as far out, half of its extra breadth.
        const double breadth = limb == Slot::RightBicep || limb == Slot::LeftBicep ? (100 + body.pLimbScale[Slot::Body]) / 200 : 1;  // broad men carry their arms wider
        picture.x = holder.x + AdvanceX(angle, distance) * breadth;
        picture.y = holder.y + AdvanceY(angle, distance);
        picture.turn = holder.turn;
    }
    picture.x += body.pLimbX[limb] * figure.facing;
    picture.y += body.pLimbY[limb] * figure.size;
    // Mirroring a drawing turns its angle over too, or the limb would lean the wrong way.
    picture.turn += body.pLimbA[limb] * figure.facing * (pose[limb].D < 0 ? -1 : 1);
}

void Size(PlayerRecord& body, int limb, const LimbPose& pose, const Figure& figure) {
    Picture& picture = *body.pLimb[limb];
    const double size = body.pLimbS[limb] / 100, mirrored = pose.D > 0 ? 1 : -1;
    const double width = limb == Slot::Head ? figure.size : body.pLimbWidth[limb];
    // Facing and mirroring are signs that cancel out: a mirrored drawing on somebody facing left
    // looks right again.
    picture.scaleX = width * size * figure.facing * mirrored;
    if (limb != Slot::Head) picture.scaleY = figure.size * size;  // the head keeps the height it was given
}

/// How far a value has come from one end to the other, 0 to 1.
double Share(double value, double from, double to) { return std::clamp((value - from) / (to - from), 0.0, 1.0); }

/// Near the floor a sole lies flat, however the leg leans. In the air, or at a leg that lies, the foot stays as drawn.
void BendAnkle(const GameState& game, const PlayerRecord& body, Picture& leg, const Figure& figure) {
    constexpr double ankle = 33, breadth = 10, most = 45;
    // Brought to within half a turn of upright, with the sign of a mirrored picture taken out, so
    // one rule serves both sides.
    const double lean = NearestTurn(std::fmod(leg.turn, 360), 0) * (leg.scaleX < 0 ? -1 : 1);
    // Height over his floor line of the point 33 px along the leg, in px of an unscaled figure, so
    // the limits below hold for any size.
    const double height = (game.camY + body.pSeenY - body.pBounce - leg.y) / figure.size + AdvanceY(lean, ankle);
    // The foot bends against the lean, by 45 at most. The bend is full up to height 24 and gone at
    // 45, full up to a lean of 60 and gone at 85. A lean of 30 at height 30 keeps 15/21 of it,
    // about 21 degrees back.
    leg.joint = {ankle, breadth, -std::clamp(lean, -most, most) * Share(height, 45, 24) * Share(std::abs(lean), 85, 60)};
}

// ---- What the pictures show ----

int Drawing(const GameState& game, const PlayerRecord& body, int limb, int drawing) {
    const bool weaponHand = limb == Slot::RightHand || (limb == Slot::LeftHand && game.screen == Screen::Training);
    // A worn thing, such as a belt, leaves the hand as the pose has it.
    if (weaponHand && body.pHolding > 0 && game.weapons[body.pHolding].weapWear == 0) {
        if (drawing == 1 || drawing == 8) return 6;
        if (drawing == 2) return 7;
    }
    // Only the open eyes have a shut drawing to go with them; a head seen from behind does not
    // blink.
    if (limb == Slot::Head && drawing == openEyes && body.pBlinkTim > 0) return shutEyes;
    return drawing;
}

void TurnHead(const GameState& game, PlayerRecord& body, int frame) {
    const bool behind = frame == backOfHead;
    // Hair, beard and hat change only when the head goes from front to back or the other way. At
    // the first drawing the old frame is -1, so they are set once in any case.
    if (body.pLimbOldFrame[Slot::Head] > 0 && (body.pLimbOldFrame[Slot::Head] == backOfHead) == behind) return;
    const auto& worn = game.characters[body.pChar].charLimb[body.pCostume];
    Picture& head = *body.pLimb[Slot::Head];
    // The views from behind lie 200 frames further on for hair and 100 for hats: hair 12 becomes
    // 212. A 0 means none is worn.
    if (worn[Slot::Hair] > 0) head.Child("Hair").frame = worn[Slot::Hair] + (behind ? 200 : 0);
    if (worn[Slot::Beard] > 0) head.Child("Beard").frame = behind ? 100 : worn[Slot::Beard];
    if (worn[Slot::Hat] > 0) head.Child("Hat").frame = worn[Slot::Hat] + (behind ? 100 : 0);
}

/// The parts of a picture turn with it; only its slogan is the wearer's own.
void Show(const GameState& game, PlayerRecord& body, int limb, int frame) {
    if (frame == body.pLimbOldFrame[limb]) return;
    Picture& picture = *body.pLimb[limb];
    picture.frame = frame;
    if (limb == Slot::Head) TurnHead(game, body, frame);
    for (const char* part : {"Pattern", "Shirt", "Shorts"})
        if (picture.HasPart(part)) picture.Child(part).SetText("Slogan", game.characters[body.pChar].charSlogan);
    // Set last, because TurnHead compares the new frame with the old one.
    body.pLimbOldFrame[limb] = frame;
}

// ---- Depth ----

int DepthShift(const GameState& game, const PlayerRecord& body, int limb, const Pose& pose, const Figure& figure) {
    // A hundred is more than the ranks differ by, yet small against the 1000 between floor lines:
    // rank 12 falls to -88, behind rank 1, and still belongs to its own body.
    constexpr int behindTheCloth = -100, wrappedTorso = 92;
    int shift = 0;
    if (limb == Slot::Hips && figure.bagginess == 2) shift += behindTheCloth;
    if (figure.bagginess > 0) {
        // An arm is the far one if it ranks behind both the left thigh and the torso. The near arm
        // stays in front of the cloth.
        const bool farArm = limb >= Slot::RightBicep && pose[limb].Z < pose[Slot::LeftThigh].Z && pose[limb].Z < pose[Slot::Body].Z;
        if ((limb >= Slot::RightThigh && limb <= Slot::LeftFoot) || farArm) shift += behindTheCloth;
    }
    const bool seenFromBehind = pose[Slot::Body].F == 3 && game.characters[body.pChar].charLimb[body.pCostume][Slot::Body] == wrappedTorso;
    if (seenFromBehind && limb != Slot::Body && limb != Slot::Head) shift += behindTheCloth;
    return shift;
}

void RenderLimb(GameState& game, PlayerRecord& body, int limb, Figure& figure) {
    // Read before Ease, which clears the limb's own frame.
    const int frame = GetFrame(body, limb);
    const Pose& pose = PoseOf(game, frame);
    Ease(game, body, limb, frame, figure.transition);
    // Needs the eased values, and gives the place that the rope and the ankle are judged by. Size
    // comes before BendAnkle, which reads the sign of scaleX.
    Place(game, body, limb, pose, figure);
    TouchRope(game, body, limb, figure.ropeReach);
    Size(body, limb, pose[limb], figure);
    if (limb == Slot::RightFoot || limb == Slot::LeftFoot) BendAnkle(game, body, *body.pLimb[limb], figure);
    Show(game, body, limb, Drawing(game, body, limb, pose[limb].F));
    // Imitating borrows just the order of the limbs; the shape stays that of his own pose.
    const double rank = figure.imitateZ > 0 ? PoseOf(game, figure.imitateZ)[limb].Z : pose[limb].Z;
    const int shift = body.pLimbZ[limb] + DepthShift(game, body, limb, pose, figure);
    game.unsortedEntities[body.pLimbID[limb]].displayZ = Whole(body.pFilterZ * 1000 + shift + rank);
    body.pLimbZ[limb] = 0;
}

/// The editors show what changes while it changes.
void RefreshInEditor(GameState& game, PlayerRecord& body, int limb) {
    if (game.screen == Screen::Editor) {
        ApplyCostume(game, body, limb, body.pChar, body.pCostume);
        // A list of choices counts as the page it was opened from, so the tint stays while it is
        // open.
        const int page = game.screenPage == EditPage::PickList ? game.listReturnPage : game.screenPage;
        if (body.id == 2 && page >= EditPage::MainMoves) body.pLimb[limb]->Tint(0, 1, 0);
    }
    if (game.screen == Screen::Editor || game.screen == Screen::PoseEditor) {
        // A limb set to 0 is back in about 20 frames. The steps may end a little above 1, hence
        // the limit below.
        if (body.pLimbAlpha[limb] < 1) body.pLimbAlpha[limb] += 0.05;
        body.pLimb[limb]->alpha = std::min(body.pLimbAlpha[limb], 1.0);
    }
}

}  // namespace

void RenderFrame(GameState& game, PlayerRecord& body) {
    Breathe(game, body);
    FindSight(game, body);
    const int reach = RopeReach(game, body);
    // Before the limbs, because TouchRope may replace it with a side rope.
    body.pRopes = game.arenaRopes != 0 && InsideRing(game, body) ? RopeByPlace(game, body) : 0;
    // Takes pSeenDir and not pDir, so the limbs agree with the turn that FindSight allowed.
    Figure figure{body.pTransition, body.pImitateZ, body.pSeenDir, FindBagginess(game, body), body.pScale / 100, body.pBreathe, double(reach)};
    for (int limb = 1; limb <= limbs; ++limb) {
        RefreshInEditor(game, body, limb);
        figure.size = body.pScale / 100;
        RenderLimb(game, body, limb, figure);
    }
    // Whoever wants other halves or another order must ask again for the next frame. The offsets
    // below go back to their usual values in the same way.
    body.pUpperFrame = body.pLowerFrame = body.pImitateZ = 0;
    body.pOffsetY = -85;
    body.pStandOff = 0;
    // After the drawing, so the full lag was seen once before it begins to shrink.
    CatchUp(body);
}

double SmoothTransition(double current, double target, int transition) {
    // Takes a share of what is left: from 0 to 100 with 4 it goes to 25, then 43.75. A transition
    // below 1 counts as 1 and arrives at once.
    const double next = current + (target - current) / std::max(transition, 1);
    // Shares alone would only creep up on the target, so the last px is jumped.
    return std::abs(target - next) < 1 ? target : next;
}

void SharpTransition(const GameState& game, PlayerRecord& body, int limb, int frame) {
    const LimbPose& pose = PoseOf(game, frame)[limb];
    // Uses the limb's offset but does not clear it; that is left to Ease.
    body.pLimbA[limb] = pose.A + body.pLimbOffsetA[limb];
    body.pLimbX[limb] = pose.X;
    body.pLimbY[limb] = pose.Y + (limb == Slot::Hips ? body.pOffsetY : 0);
    body.pLimbS[limb] = pose.S;
}

void SwingRound(PlayerRecord& body, Limbs::Set limbs) {
    Limbs::Each(limbs, [&](int limb) {
        // Place multiplies angle and X by the facing, so turning both signs together with pDir
        // leaves the limb where it was: 30 times 1 is the same as -30 times -1.
        body.pLimbA[limb] = -body.pLimbA[limb];
        body.pLimbX[limb] = -body.pLimbX[limb];
    });
    body.pDir = -body.pDir;
}

/// The hips take the pose at once. All else stays where it was on the screen and comes round from there, but for the near arm:
/// it would swing down through the mat. It points at the viewer for a moment, looks short, and stretches out into the pose.
void RollOnto(const GameState& game, PlayerRecord& body, int pose) {
    using namespace Limbs;
    constexpr double pointsAtViewer = 40;
    // Hips and near arm are left out because the next line overwrites them with the pose.
    SwingRound(body, Body | Head | RightLeg | LeftLeg | LeftArm);
    Each(Hips | RightArm, [&](int limb) { SharpTransition(game, body, limb, pose); });
    // After SharpTransition, which would put the pose's own length back. At 40 the joints further
    // down the arm move in to two fifths of their distance, and Ease stretches them out again if
    // the transition is above 1.
    for (int limb : {Slot::RightBicep, Slot::RightForearm}) body.pLimbS[limb] = pointsAtViewer;
}
