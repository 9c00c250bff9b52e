/*
 * Plays the falls of a man who goes down from standing, and his slump when he fails to rise.
 * Collapse picks one function by pAnim, and that function reads pAnimTim to choose poses, move him
 * and set off sounds and shocks on single ticks. Ropes and things in his way can take over the
 * fall by changing pAnim; the helpers compare it before and after, and the fall then returns at
 * once. Otherwise it ends in a lying, rolling, kneeling or groggy state, often with pStagger as
 * the place to drift to.
 */
#include "bodies/states/collapses.h"

#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "arena/smashes.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/falling.h"
#include "bodies/figure/known_poses.h"
#include "bodies/figure/rendering.h"
#include "bodies/injuries.h"
#include "bodies/selling.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/hits.h"
#include "moves/move_ids.h"

namespace {

constexpr int feet = 0;  // where no limb is named
constexpr int settledFaceDown = 69;                                                  // pose

bool Within(const PlayerRecord& body, int first, int last) { return Range(first, last).Has(body.pAnimTim); }

/// Falls over from standing are heard, and felt by what he stands on.
void HitFloor(GameState& game, PlayerRecord& body, int shake) {
    ProduceSound(game, body, sFall, 0.5);
    ShakePlatform(game, body, 0);
    game.entScore += body.pPop;
    // What he stands on shakes in any case, the ring only when he is inside it.
    if (InsideRing(game, body)) ShakeRing(game, shake);
}

/// By the ropes he may go through them instead.
bool GoesThroughRopes(GameState& game, PlayerRecord& body) {
    const int collapse = body.pAnim;
    // Ropes are looked for only as the fall begins; on later ticks pAnim cannot change here and
    // the answer is false.
    if (body.pAnimTim <= 1) FindFallOuts(game, body);
    return body.pAnim != collapse;
}

/// True when he met something that ended his fall.
bool MeetsThings(GameState& game, PlayerRecord& body, int limb, int landing) {
    // A changed pAnim is the only sign of a hit. Callers must return on true, or their own
    // ChangeAnim would overwrite the state that was just set.
    const int collapse = body.pAnim;
    FindSmashes(game, body, limb, landing);
    return body.pAnim != collapse;
}

// pStagger is a goal, not a jump: the settling falls close a tenth of the gap each tick. A
// negative pxAhead lies behind him, so -50 at x 300, facing right with pDir 1, aims at 250.
void EndAt(PlayerRecord& body, int state, int pxAhead) {
    ChangeAnim(body, state);
    body.pStagger = body.pX + pxAhead * body.pDir;
}

void LieFaceDown(PlayerRecord& body, int pxAhead) {
    // The change of state comes first, so that the tick and pose set below belong to FaceDown.
    EndAt(body, Anim::FaceDown, pxAhead);
    body.pAnimTim = 2;  // his pose is chosen
    body.pSell = settledFaceDown;
    body.pLeftSell = body.pRightSell = 0;
}

// ---- To his knees ----

void DropToKnees(GameState& game, PlayerRecord& body) {
    // The time left shrinks with the tick, 4 at tick 1 and 1 at tick 4, so the pose is due at the
    // same moment throughout.
    ShowPose(body, onOneKnee, 5 - body.pAnimTim);
    body.pUpperFrame = reelsFromHead;
    body.pLimbOffsetA[Slot::Body] = body.pSellA;
    // The head makes up for the lean of the body: with pSellA at 30 the body gets 30 and the head
    // -20, always 10 together.
    body.pLimbOffsetA[Slot::Head] = 10 - body.pSellA;
    if (body.pAnimTim == 1) HitFloor(game, body, 1);
    if (body.pAnimTim == 2) BounceUp(body, 5);
    body.pX += body.pDir;
    if (GoesThroughRopes(game, body) || body.pAnimTim < 4) return;
    ChangeAnim(body, Anim::Groggy);
    GetSellSet(game, body);
}

// ---- Backward ----

void FallBackward(GameState& game, PlayerRecord& body) {
    ShowPoses(body, {{0, 83, 3}, {3, 86, 3}, {6, 54, 3}, {9, 55, 3}});
    body.pX -= 3 * body.pDir;
    if (GoesThroughRopes(game, body)) return;
    // Things are met before the floor: if something catches him at tick 4, the fall returns and
    // HitFloor stays silent. Only that tick counts as landing on his back.
    if (Within(body, 3, 7) && MeetsThings(game, body, Slot::Hips, body.pAnimTim == 4 ? Landing::OnBack : Landing::None)) return;
    if (body.pAnimTim == 4) HitFloor(game, body, 2);
    if (body.pAnimTim == 6) {
        BounceUp(body, 5);
        // One time in four he rolls on; otherwise he stays in this fall until tick 12.
        if (game.random.OneIn(4)) return EndAt(body, Anim::BackFall, -50);
    }
    if (body.pAnimTim >= 12) EndAt(body, Anim::OnBack, -10);
}

// ---- Forward ----

/// Hurled by his legs, he does not land on his face but crashes on it.
void CrashOnFace(GameState& game, PlayerRecord& body) {
    ProduceSound(game, body, sHardFall, 1);
    PainSound(game, body, 1);
    ProduceSound(game, body, sLowImpact[5], 0.5);
    body.pHealth -= 400;
    body.pHP = 0;
    body.pDT = GetDT(game, body, 100 * Rnd(game, 1, 4));
    body.pHeat -= 50;
    // This stands in for the bounce that FallForward leaves out at tick 6 when he is hurled.
    BounceUp(body, 5);
}

void FallForward(GameState& game, PlayerRecord& body) {
    // The state before this one tells how he was thrown, and it changes the landing, the bounce
    // and the way the fall ends.
    const bool hurled = body.pOldAnim == Anim::Slingshot;
    const int tick = body.pAnimTim;
    ShowPoses(body, {{0, 90, 3}, {3, 87, 3}, {6, 79, 10 - tick}, {10, 89, 15 - tick}});
    if (hurled && Within(body, 3, 5)) body.pOffsetY -= 15;
    body.pX += 5 * body.pDir;
    // Hurled, he lands on his front at every tick of this window; otherwise only at tick 5.
    if (Within(body, 3, 7) && MeetsThings(game, body, Slot::Hips, hurled || tick == 5 ? Landing::OnFront : Landing::None)) return;
    if (tick == 6) {
        HitFloor(game, body, 2);
        RiskHeadDamage(game, body.id, 0);
        if (!hurled) BounceUp(body, 5);
    }
    if (tick == 9) {
        if (hurled) CrashOnFace(game, body);
        // The hurled man rolls from 2 up, so the plain FaceDown exit is closed to him. A 2 sends
        // him into a forward roll, and anything higher leaves him to lie down at tick 15.
        const int roll = hurled ? Rnd(game, 2, 4) : Rnd(game, 0, 3);
        if (roll <= 1) return EndAt(body, Anim::FaceDown, 50);
        if (roll == 2) return EndAt(body, Anim::ForwardRoll, 50);
    }
    if (tick >= 15) LieFaceDown(body, 25);
}

// ---- Sideways to hands and knees ----

void FallOnHands(GameState& game, PlayerRecord& body) {
    constexpr int sinksAside = 82;
    ShowPose(body, sinksAside, 6 - body.pAnimTim);
    // The sign of pSellA picks the side: body and left arm turn with it, the right arm against it,
    // and the head tips to -60 or 50.
    body.pLimbOffsetA[Slot::Body] = body.pLimbOffsetA[Slot::LeftBicep] = body.pSellA;
    body.pLimbOffsetA[Slot::RightBicep] = -body.pSellA;
    body.pLimbOffsetA[Slot::Head] = body.pSellA < 0 ? -60 : 50;
    body.pX += body.pDir;
    // The ropes come before the floor here, so a man who goes through them makes no thud.
    if (GoesThroughRopes(game, body)) return;
    if (body.pAnimTim == 1) HitFloor(game, body, 1);
    if (body.pAnimTim == 2 && MeetsThings(game, body, feet, Landing::None)) return;
    if (body.pAnimTim == 3) BounceUp(body, 5);
    if (body.pAnimTim >= 5) ChangeAnim(body, Anim::AllFours);
}

// ---- Swept off his feet ----

void Slide(PlayerRecord& body, int way) {
    // Speed fades before it is used: a pFlight of 20 moves him 19 px, then 18.05. The way is -1
    // for backward and 1 for forward, both relative to where he faces.
    body.pFlight *= 0.95;
    body.pX += way * body.pFlight * body.pDir;
}

void CrashFromFlight(GameState& game, PlayerRecord& body) {
    ProduceSound(game, body, sHardFall, 1);
    ShakePlatform(game, body, 0);
    // Adds to what he already has, so being swept off his feet keeps him down longer.
    body.pDT += Rnd(game, 100, 500);
}

void FlyBackward(GameState& game, PlayerRecord& body) {
    constexpr int lands = 10;
    ShowPoses(body, {{0, 1137, 5}, {6, 86, 4}, {11, 54, 3}, {14, 55, 3}});
    Slide(body, -1);
    // Asked on every tick of the flight, but only up to tick 6 does a hit count as landing on his
    // back.
    if (MeetsThings(game, body, Slot::Hips, body.pAnimTim <= 6 ? Landing::OnBack : Landing::None)) return;
    if (body.pAnimTim == lands) {
        CrashFromFlight(game, body);
        if (game.random.OneIn(4)) return EndAt(body, Anim::BackFall, -100);
    }
    if (body.pAnimTim == lands + 1) BounceUp(body, 5);
    if (body.pAnimTim >= 17) EndAt(body, Anim::OnBack, -20);
}

void FlyForward(GameState& game, PlayerRecord& body) {
    constexpr int lands = 13;
    const int tick = body.pAnimTim;
    // The last two times count down to ticks 14 and 19, where the next pose or the end is due.
    ShowPoses(body, {{0, 1138, 5}, {6, 87, 4}, {10, 79, 14 - tick}, {14, 89, 19 - tick}});
    Slide(body, 1);
    if (MeetsThings(game, body, Slot::Hips, tick <= 10 ? Landing::OnFront : Landing::None)) return;
    if (tick == lands) {
        CrashFromFlight(game, body);
        RiskHeadDamage(game, body.id, 0);
        BounceUp(body, 5);
        // A roll returns here at tick 13; without it he slides on and lies face down from tick 19.
        if (game.random.OneIn(4)) return EndAt(body, Anim::ForwardRoll, 100);
    }
    if (tick >= 19) LieFaceDown(body, 50);
}

// ---- He tried to rise ----

void SlumpOnBack(GameState& game, PlayerRecord& body) {
    constexpr int turnsOver = 56, liesFlat = 54;
    ShowPose(body, turnsOver, 6 - body.pAnimTim);
    if (body.pAnimTim == 1) ProduceSound(game, body, sFall, 0.15);
    if (body.pAnimTim == 2) BounceUp(body, 5);
    if (body.pAnimTim < 5) return;
    // The frame is set outright, and RollOnto gets the same pose once the state has changed.
    body.pAnimFrame = liesFlat;
    EndAt(body, Anim::OnBack, 0);
    RollOnto(game, body, liesFlat);
}

void SinkOnHands(GameState& game, PlayerRecord& body) {
    constexpr int onAllFours = 79;
    ShowPose(body, onAllFours, 7 - body.pAnimTim);
    if (body.pAnimTim == 1) ProduceSound(game, body, sFall, 0.15);
    if (body.pAnimTim == 4) BounceUp(body, 5);
    if (body.pAnimTim >= 6) ChangeAnim(body, Anim::AllFours);
}

}  // namespace

/// None of these leads into a higher one of them.
void Collapse(GameState& game, PlayerRecord& body) {
    // States without a case are left untouched.
    switch (body.pAnim) {
        case Anim::Crumple: return DropToKnees(game, body);
        case Anim::CollapseBack: return FallBackward(game, body);
        case Anim::CollapseForward: return FallForward(game, body);
        case Anim::CollapseOnHands: return FallOnHands(game, body);
        case Anim::FlyBack: return FlyBackward(game, body);
        case Anim::FlyForward: return FlyForward(game, body);
        case Anim::SlumpOnBack: return SlumpOnBack(game, body);
        case Anim::SinkOnHands: return SinkOnHands(game, body);
        default: return;
    }
}
