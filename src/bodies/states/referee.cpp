/*
 * Drives the referee from watching a fall, through counting a pin, to declaring the winner.
 * WatchFall places him and, from tick 8, asks Rule whether to call a rope break, leave, declare or
 * raise the hand. SlapMat holds the hand up, strikes, and goes back to watching until the count
 * reaches three. The two men are kept in pRefVictim and pRefAward across these states, while
 * pCountTim times the hand and pSell keeps the pose he watches in.
 */
#include "bodies/states/referee.h"

#include <cmath>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/declarations.h"
#include "match/officials/legal_men.h"
#include "match/officials/officials.h"
#include "ui/banner.h"

namespace {

// Poses
constexpr int dropsDown = 180, low = 182, palmOnMat = 184, handRaised = 185, handComesDown = 240;
constexpr int watches = 299, asks = 300, callsIt = 482, callStands = 481;

constexpr int handIsDown = 100;  // the tick at which a raised hand begins to fall

// Returns the live record, so what is written through it, such as the pin count, stays with the
// victim.
PlayerRecord& VictimOf(GameState& game, const PlayerRecord& referee) { return game.players[referee.pRefVictim]; }
bool CountsMenDown(const GameState& game) { return game.matchKOs == KnockOuts::TenCount; }

/// Friends of the pinner count fast, friends of the pinned man slowly.
void DrawCountWait(GameState& game, PlayerRecord& referee) {
    const int pinned = referee.pRefVictim, pinner = referee.pRefAward;
    double wait = 5 + Rnd(game, 0, 10);
    // The wait starts between 5 and 15 ticks. A draw of 12 becomes 6 for a friend of the pinner
    // and 24 for a friend of the pinned man; if both apply, it stays 12.
    if (FindCorruption(game, referee, pinned, pinner)) wait /= 2;
    if (FindCorruption(game, referee, pinner, pinned)) wait *= 2;
    referee.pCountTim = Rounded(wait);
}

// ---- How he watches ----

void LookCloser(GameState& game, PlayerRecord& referee) {
    // After the first four ticks a draw below 50 changes the pose only on 0 or 1: 0 goes back to
    // watching, 1 picks one of the two asking poses. Otherwise pSell keeps the last one.
    if (referee.pAnimTim < 4) referee.pSell = watches;
    else if (const int look = game.random.Below(50); look <= 1) referee.pSell = look == 0 ? watches : asks + game.random.Below(2);
    ShowPose(referee, referee.pSell, 5);
}

constexpr int settled = 8;  // ticks after which he rules

bool IsNear(const Picture& limb, const Picture& other, int range) { return std::abs(limb.x - other.x) < range && std::abs(limb.y - other.y) < range; }

/// On another line he is seen before or behind the man.
bool LeansInto(const PlayerRecord& referee, const PlayerRecord& man) {
    constexpr int sameLine = 15, thick = 30;
    // Depth is tested first, because limbs that overlap on the screen do not touch when the men
    // stand on different lines.
    if (std::abs(referee.pGround - man.pGround) > sameLine) return false;
    for (int own : {Slot::Body, Slot::Head})
        for (int limb : {Slot::Hips, Slot::Body, Slot::Head})
            if (IsNear(*referee.pLimb[own], *man.pLimb[limb], thick)) return true;
    return false;
}

/// While he gets down he draws back from their bodies, and aside from their faces. Later he gives way slowly to who rolls into him.
double WayOff(const PlayerRecord& referee, const PlayerRecord& man) {
    constexpr int wide = 40, aside = 4, back = 8, slowly = 2;
    // The old animation is asked as well, since after a stroke he returns to watching with a low
    // tick although he is already on the mat.
    const bool isDown = referee.pAnim == Anim::SlapMat || referee.pOldAnim == Anim::SlapMat, getsDown = !isDown && referee.pAnimTim < settled;
    // Against the way he faces: with pDir 1 he moves by -8 while getting down and by -2 later.
    if (LeansInto(referee, man)) return -referee.pDir * (getsDown ? back : slowly);
    const Picture &own = *referee.pLimb[Slot::Head], &face = *man.pLimb[Slot::Head];
    if (!getsDown || !IsNear(own, face, wide)) return 0;
    return own.x < face.x ? -aside : aside;
}

void KeepOffThem(const GameState& game, PlayerRecord& referee) {
    constexpr int farthest = 148;  // from further away he would rule no more
    const PlayerRecord& victim = game.players[referee.pRefVictim];
    double way = WayOff(referee, victim);
    // The other man is asked only if the victim calls for no move, so the two shifts are never
    // added together.
    if (way == 0 && referee.pRefAward > 0) way = WayOff(referee, game.players[referee.pRefAward]);
    // A step that would bring him to 148 or more from the victim is dropped whole, which keeps him
    // inside the 150 at which IsDoneHere gives up.
    if (std::abs(referee.pX + way - victim.pX) < farthest) referee.pX += way;
}

void KneelBeside(GameState& game, PlayerRecord& referee) {
    const bool isDownAlready = Range(Anim::OnBack, Anim::TurnOnAllFours).Has(referee.pOldAnim) || referee.pOldAnim == Anim::SlapMat;
    // Starting at tick 4 skips the drop and its sounds at tick 1, so he does not fall to his knees
    // again after each stroke.
    if (isDownAlready) referee.pAnimTim = std::max(referee.pAnimTim, 4);
    if (referee.pAnimTim == 1) {
        StepSound(game, referee, game.random.Real() * 0.25);
        ProduceSound(game, referee, sFall, 0.15);
    }
    if (referee.pAnimTim < 4) return ShowPose(referee, dropsDown, 3);
    if (game.random.Below(100) < 2) referee.pSell = low + Rnd(game, 0, 2);
    ShowPose(referee, referee.pSell, 3);
}

// ---- What he does about it ----

/// Held up by a button or a finger; the computer raises it when the wait is over.
bool RaisesHand(const GameState& game, const PlayerRecord& referee) {
    if (referee.pControl == Control::Buttons) return referee.pPin > 0;
    if (referee.pControl == Control::Touch) return game.touches[1].cTouch > 0 && game.cPinch == 0;
    return referee.pCountTim <= 0;
}

int RopeTouched(const GameState& game, const PlayerRecord& referee, const PlayerRecord& victim, int ruling) {
    const bool matters = game.matchRules == Rules::Strict && (ruling == Ruling::Pin || ruling == Ruling::Hold);
    // The men are passed in the same order that halves the count wait, so a referee who favours
    // the attacker sees no rope. 0 means that there is nothing to break.
    if (!matters || FindCorruption(game, referee, victim.id, referee.pRefAward)) return 0;
    return victim.pRopes > 0 ? victim.pRopes : game.players[referee.pRefAward].pRopes;
}

/// The counter of the pin or the hold runs out; a player has longer to let go.
void EndHoldSoon(PlayerRecord& attacker, PlayerRecord& victim, int ruling) {
    // A pin runs on the attacker's counter, a hold on the victim's. Both are moved forward to a
    // fixed value, and 9960 leaves a player 20 ticks more than 9980 leaves the computer.
    int& counter = ruling == Ruling::Pin ? attacker.pAnimTim : victim.pStretchTim;
    counter = attacker.pControl > 0 ? 9960 : 9980;
}

void PointAtRope(PlayerRecord& referee, int rope) {
    constexpr int pointsBehind = -12, pointsAhead = -8;
    // Rope 1 is on the left and rope 2 on the right, so he points behind himself when he faces
    // away from that side. For other ropes he points ahead.
    const bool isBehind = (rope == 1 && referee.pDir > 0) || (rope == 2 && referee.pDir < 0);
    referee.pTaunt = 30;
    referee.pTauntFrame = isBehind ? pointsBehind : pointsAhead;
}

void CallRopeBreak(GameState& game, PlayerRecord& referee, PlayerRecord& victim, int ruling) {
    ProduceSound(game, referee, sRopeBreak, 0.75);
    Pop(game, victim.id, Crowd::Mixed, 1);
    game.entScore += victim.pPop;
    PostMessage(game, "Rope Break!");
    game.comTim = 50;
    if (referee.pRefAward > 0) EndHoldSoon(game.players[referee.pRefAward], victim, ruling);
}

void TurnOn(PlayerRecord& referee, int offender) {
    referee.pFoc = offender;
    referee.pAgenda = Agenda::Pursue;
    referee.pAnger = 30;
}

/// A finished close or spread of two fingers means: enough.
bool LeavesByHand(GameState& game, const PlayerRecord& referee) {
    if (referee.pControl == Control::Buttons) return referee.pGrapple > 0;
    if (referee.pControl != Control::Touch || std::abs(game.cPinch) != 2) return false;
    // Cleared once it is used, so that one gesture counts only once.
    game.cPinch = 0;
    return true;
}

bool IsDoneHere(GameState& game, const PlayerRecord& referee, const PlayerRecord& victim, int ruling) {
    // Under a ten count a knockout is not his to rule here, so he leaves it alone.
    const bool nothingToRule = ruling <= Ruling::None || ruling == Ruling::CountOut || (ruling == Ruling::KnockOut && CountsMenDown(game));
    const bool far = std::abs(referee.pX - victim.pX) > 150 || std::abs(referee.pGround - victim.pGround) > 50;
    return nothingToRule || far || LeavesByHand(game, referee);
}

void StopWatching(PlayerRecord& referee) {
    constexpr int straightensUp = -5;
    // He stands while asking a held man and kneels otherwise, so the two cases need different ways
    // back.
    ChangeAnim(referee, referee.pAnim == Anim::AskHeldMan ? Anim::Stance : Anim::Groggy);
    referee.pAnimTim = straightensUp;
    referee.pSell = referee.pRefVictim = 0;
    WanderOn(referee);
}

/// The break stays called: nobody checks this man again until he is free.
void BreakAtRope(GameState& game, PlayerRecord& referee, PlayerRecord& victim, int ruling, int rope) {
    CallRopeBreak(game, referee, victim, ruling);
    PointAtRope(referee, rope);
    // StopWatching clears pRefVictim but leaves pRefAward, which the next line still needs. TurnOn
    // comes last so that its focus and agenda are the ones that stand.
    StopWatching(referee);
    TurnOn(referee, referee.pRefAward);
}

/// Somebody else may have taken the man over since the referee came.
void CreditWhoHasHim(PlayerRecord& referee, const PlayerRecord& victim) {
    // A grappler goes before a pinner; if there is neither, the earlier award is kept.
    if (const int holder = victim.pGrappler > 0 ? victim.pGrappler : victim.pPinner) referee.pRefAward = holder;
}

// The order of the checks decides: a rope break comes before leaving, and leaving before any
// decision or count. The holder is credited first, because the rope check and the declaration both
// read pRefAward.
void Rule(GameState& game, PlayerRecord& referee, PlayerRecord& victim) {
    const int ruling = RefViable(game, victim);
    CreditWhoHasHim(referee, victim);
    referee.pCountTim -= 1;
    if (const int rope = RopeTouched(game, referee, victim, ruling)) return BreakAtRope(game, referee, victim, ruling, rope);
    if (IsDoneHere(game, referee, victim, ruling)) {
        // Unlike after a rope break, the man is released here, so he can be checked again.
        victim.pChecked = 0;
        return StopWatching(referee);
    }
    // A decided ruling is the plain one plus Ruling::Decided, so subtracting that gives the win
    // style. Waiting for tick 15 lets him be seen looking before he calls it.
    if (Range(Ruling::Pin + Ruling::Decided, Ruling::Blood + Ruling::Decided).Has(ruling) && referee.pAnimTim >= 15) {
        game.matchWinStyle = ruling - Ruling::Decided;
        ChangeAnim(referee, referee.pAnim == Anim::AskHeldMan ? Anim::Declare : Anim::DeclareFromKnees);
        referee.pSell = 0;
    } else if (ruling == Ruling::Pin && RaisesHand(game, referee)) {
        ChangeAnim(referee, Anim::SlapMat);
        DrawCountWait(game, referee);
    }
}

}  // namespace

void WatchFall(GameState& game, PlayerRecord& referee) {
    PlayerRecord& victim = VictimOf(game, referee);
    FaceTarget(referee, victim.pX);
    if (referee.pAnim == Anim::AskHeldMan) LookCloser(game, referee);
    else KneelBeside(game, referee);
    // He moves before he rules, so the distance test in IsDoneHere sees his new place.
    KeepOffThem(game, referee);
    if (referee.pAnimTim >= settled) Rule(game, referee, victim);
}

// ---- One, two, three ----

namespace {

// The pose has to be given here, because KneelBeside skips the drop after a stroke and shows pSell
// at once.
void GoOnWatching(PlayerRecord& referee, int pose) {
    ChangeAnim(referee, Anim::CountAtMat);
    referee.pSell = pose;
}

// The counterpart of RaisesHand: the button or finger must be let go, while the computer waits out
// the time drawn when the hand went up.
bool LowersHand(const GameState& game, const PlayerRecord& referee) {
    if (referee.pControl == Control::Buttons) return referee.pPin == 0;
    if (referee.pControl == Control::Touch) return game.touches[1].cTouch == 0;
    return referee.pCountTim <= 0;
}

void HoldHandUp(GameState& game, PlayerRecord& referee) {
    ShowPose(referee, handRaised, 3);
    KeepOffThem(game, referee);
    referee.pCountTim -= 1;
    if (referee.pAnimTim == 1) ProduceSound(game, referee, sSwing, 0.1);
    // A hand that is still up at tick 16 draws boos, once for each raise.
    if (referee.pAnimTim == 16) {
        Pop(game, 0, Crowd::Boo, 1);
        game.entScore += referee.pPop;
    }
    if (referee.pAnimTim < 5) return;
    // If the pin is broken while the hand is up, he goes back to watching and no stroke is
    // counted.
    if (VictimOf(game, referee).pPinner == 0) GoOnWatching(referee, low);
    else if (LowersHand(game, referee)) referee.pAnimTim = handIsDown;
}

void StrikeCount(GameState& game, PlayerRecord& referee) {
    // The count lives on the victim, so it carries over from one stroke to the next. The cap of 10
    // also bounds the index into sCount.
    int& count = VictimOf(game, referee).pPinCount;
    count = std::min(count + 1, 10);
    StepSound(game, referee, 0.75);
    ProduceSound(game, referee, sLowImpact[1 + game.random.Below(2)], 0.25);
    ProduceSound(game, referee, sCount[count], 1);
    // The cheer grows with the count: 0.7 at one, 1.05 at two, 1.4 at three.
    Pop(game, referee.pRefAward, Crowd::Yay, 0.35 + 0.35 * count);
    game.entScore += referee.pPop;
    CauseChaos(game, 100);
}

/// The arm falls in a frame, faster than bodies move.
void SnapArm(const GameState& game, PlayerRecord& referee, int pose) {
    for (int limb : {Slot::Body, Slot::RightBicep, Slot::RightForearm}) SharpTransition(game, referee, limb, pose);
}

void FinishCount(GameState& game, PlayerRecord& referee) {
    // Below three he watches again with a fresh wait, and Rule must find the pin still there
    // before the hand goes up once more.
    if (VictimOf(game, referee).pPinCount < 3) {
        GoOnWatching(referee, low + Rnd(game, 0, 2));
        return DrawCountWait(game, referee);
    }
    game.matchWinStyle = WinStyle::Pinfall;
    ChangeAnim(referee, Anim::DeclareFromKnees);
    referee.pSell = 0;
}

}  // namespace

void SlapMat(GameState& game, PlayerRecord& referee) {
    // One counter serves both halves: below 100 the hand is up, and HoldHandUp jumps to 100 to let
    // it fall. Tick 101 shows the arm on its way, 102 strikes and counts, and from 107 the stroke
    // is finished.
    if (referee.pAnimTim < handIsDown) return HoldHandUp(game, referee);
    const int tick = referee.pAnimTim - handIsDown;
    ShowPose(referee, tick == 1 ? handComesDown : palmOnMat, 2);
    if (tick == 1 || tick == 2) SnapArm(game, referee, referee.pAnimFrame);
    if (tick == 2) StrikeCount(game, referee);
    if (tick >= 7) FinishCount(game, referee);
}

// ---- The result ----

void DeclareResult(GameState& game, PlayerRecord& referee) {
    const bool kneels = referee.pAnim == Anim::DeclareFromKnees;
    ShowPose(referee, callsIt, 3);
    // The calling pose is a standing one, so for the first ticks the legs are replaced to let him
    // rise out of the kneel.
    if (kneels && referee.pAnimTim < 6) referee.pLowerFrame = onOneKnee;
    // The fall is declared at tick 3 from either position; only the time until he is free differs,
    // 13 ticks from the knees and 7 standing.
    if (referee.pAnimTim == 3) DeclareFall(game, referee.pRefAward, VictimOf(game, referee));
    if (referee.pAnimTim < (kneels ? 13 : 7)) return;
    ChangeAnim(referee, Anim::Stance);
    referee.pTaunt = kneels ? 10 : 15;
    referee.pTauntFrame = callStands;
}
