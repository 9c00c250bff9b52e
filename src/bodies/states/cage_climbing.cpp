/*
 * Runs a body's time on a cage wall: climbing it, going over the top, and swinging from the top
 * onto a wall. ClimbCage turns the controls or the computer's target into movement; CrossCage lets
 * him struggle at the top until luck takes him over or throws him back; MoveOnCage brings him onto
 * a wall and hands over to ClimbCage. They share pPlatform, which selects the poses, and
 * pPlatformX, pPlatformY and pPlatformZ, the place he is drawn toward. Where escape wins the
 * match, climbing is slower and crossing rarer. CheckCageFall may make him lose his grip.
 */
#include "bodies/states/cage_climbing.h"

#include <cmath>

#include "arena/platforms.h"
#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/legal_men.h"

namespace {

// Poses
constexpr int sitsOnTop = 78, clingsToSide = 691;

/// How a wall is climbed. Side walls are seen from the side, the others from behind or from the front.
struct WallPoses { int first, hang, climb, climbOn, top; };
// Here, top is the first of two poses for hanging there; HangAtTop also shows the one 2 higher,
// such as 697 and 699.
constexpr WallPoses side{688, clingsToSide, 690, 689, 697}, back{215, 681, 683, 682, 697}, front{274, 684, 685, 686, 693}, frontOutside{215, 681, 683, 682, 692};

// Any platform not named here gets the side poses, and so counts as a side wall for IsSide.
const WallPoses& PosesOf(int wall) {
    switch (wall) {
        case Platform::CageBackInside: return back;
        case Platform::CageFrontInside: return front;
        case Platform::CageFrontOutside: return frontOutside;
        default: return side;
    }
}

// Compares addresses, not contents, so it relies on PosesOf returning the shared constants
// themselves.
bool IsSide(int wall) { return &PosesOf(wall) == &side; }

/// The crowd follows who may win by it.
bool IsFollowed(const GameState& game, const PlayerRecord& body) { return game.matchState > 0 && Platform::CageInside.Has(body.pPlatform) && LegalMan(game, body); }
bool EscapeWins(const GameState& game) { return game.matchCountOuts == CountOuts::Victory; }

void Clatter(GameState& game, const PlayerRecord& body) {
    ProduceSound(game, body, sCageStep, game.random.Real() * 0.2);
    ShakeCage(game, body.pPlatform, 5, 5, 0);
}

/// His arms reach over the top, to the other side of the wire.
void ReachOverTop(const GameState& game, PlayerRecord& body) {
    if (body.pPlatform == Platform::CageFrontInside)
        SetLimbs(body.pLimbZ, Limbs::RightArm | Limbs::LeftForearm | Limbs::LeftHand, 5000);
    // The limb shift counts 1000 for each pixel of depth, so this moves the arm by the whole depth
    // of the side apron.
    if (IsSideOutside(body.pPlatform))
        SetLimbs(body.pLimbZ, Limbs::RightArm, Whole(SideApronZ(game, body.pGround) * 1000));
}

// ---- Where his player or the computer wants him ----

struct Push { bool upDown, sideways, up, down; };

// The computer always pushes both ways and steers by its target alone. A finger does so while it
// touches; only a pad also tells up from down.
Push ReadPush(const GameState& game, const PlayerRecord& body) {
    if (body.pControl == Control::Computer) return {true, true, false, false};
    if (body.pControl == Control::Touch) return {game.touches[1].cTouch > 0, game.touches[1].cTouch > 0, false, false};
    const PadRecord& pad = game.pads[body.pGamepad];
    return {pad.padUp > 0 || pad.padDown > 0, pad.padLeft > 0 || pad.padRight > 0, pad.padUp > 0, pad.padDown > 0};
}

/// -1, 0 or 1: the way from one place to another that is more than a pixel off.
int Way(double from, double to) { return to > from + 1 ? 1 : to < from - 1 ? -1 : 0; }

/// On the near wall one hangs before the fight: who doesn't take part in it hurries, and climbs down again where he may not get in.
int ClimbBeforeFight(const GameState& game, const PlayerRecord& body, int climb) {
    // 3 is down at triple speed. Otherwise a wrestler keeps his pace, while for others -1 becomes
    // -3.
    constexpr int hurry = 3;
    if (RingBlock(game, body) >= Block::OutOfRing) return hurry;
    return body.pRole == Role::Wrestler ? climb : hurry * climb;
}

/// The way up the wall (-1) or down (1) when he pushes in depth. Toward the viewer is over the front wall.
int ClimbInDepth(const GameState& game, const PlayerRecord& body, Push push) {
    // pTY lies optOffsetY above the feet line, so the offset is added before it is compared with
    // places on the floor.
    const double target = body.pTY + game.optOffsetY, frontLine = game.ringY + 100;
    if (body.pPlatform == Platform::CageFrontInside) {
        const double line = body.pControl == Control::Touch ? body.pY : frontLine;
        // Inside the front wall the pad's up leads away from the viewer, back down into the ring,
        // and its down leads up the wall. Opposite wishes cancel out to 0.
        return (target < line || push.up) - (target > line || push.down);
    }
    if (body.pPlatform == Platform::CageFrontOutside && body.pControl == Control::Computer)
        return ClimbBeforeFight(game, body, (target > frontLine) - (target < frontLine));
    return IsSide(body.pPlatform) ? 0 : Way(body.pY, target);
}

/// On a side wall, toward the wall is up. Whom the computer means may hang there, too: he is awaited below.
int ClimbSideways(const PlayerRecord& body) {
    // Within 20 px of his target, a computer's man outside a side wall climbs down, since the
    // sideways distance no longer gives him a direction.
    constexpr double atTheWall = 20;
    if (body.pControl == Control::Computer && IsSideOutside(body.pPlatform) && std::abs(body.pTX - body.pX) <= atTheWall) return 1;
    const int way = Way(body.pX, body.pTX);
    // Inside the left wall and outside the right one the wall is to his left, so a way of -1 is
    // already up. On the other two it is to his right and the sign is turned.
    return body.pPlatform == Platform::CageLeftInside || body.pPlatform == Platform::CageRightOutside ? way : -way;
}

/// To escape is to win, so it has to be hard.
double ClimbingSpeed(const GameState& game, const PlayerRecord& body) { return EscapeWins(game) && IsFollowed(game, body) ? 1.0 / 3 : 1; }

bool FollowPush(const GameState& game, PlayerRecord& body) {
    const Push push = ReadPush(game, body);
    const double speed = ClimbingSpeed(game, body);
    const bool onSide = IsSide(body.pPlatform);
    // On a side wall ClimbInDepth gives 0 and the sideways push climbs; on the other walls that
    // push moves him along the wall instead.
    const int climb = (push.upDown ? ClimbInDepth(game, body, push) : 0) + (push.sideways && onSide ? ClimbSideways(body) : 0);
    const int along = push.sideways && !onSide ? Way(body.pX, body.pTX) : 0;
    body.pY += speed * climb;
    // Along the wall he goes twice as fast as up: 2 px against 1, or two thirds against one third
    // where escape is made hard.
    body.pX += 2 * speed * along;
    return climb != 0 || along != 0;
}

// Called only in frames in which he moved, so the cycle of 12 stands still with him. One pose
// shows up to 6 and the other up to 12, with a step sound at each of the two; after that the count
// starts over and the wall shakes.
void MoveHandsAndFeet(GameState& game, PlayerRecord& body) {
    const WallPoses& poses = PosesOf(body.pPlatform);
    body.pSpeaking = 1;
    // Set after ClimbCage has shown the hanging pose, which it replaces for this frame.
    body.pAnimFrame = body.pWalkTim <= 6 ? poses.climb : poses.climbOn;
    if (body.pWalkTim == 6 || body.pWalkTim == 12) ProduceSound(game, body, sCageStep, game.random.Real() * 0.2);
    if (body.pWalkTim > 12) {
        body.pWalkTim = 0;
        ShakeCage(game, body.pPlatform, 5, 5, 0);
    }
    body.pWalkTim += 1;
    if (IsFollowed(game, body)) game.entScore += EscapeWins(game) ? 2 : 1;
}

}  // namespace

void ClimbCage(GameState& game, PlayerRecord& body) {
    const int tick = body.pAnimTim;
    const WallPoses& poses = PosesOf(body.pPlatform);
    if (tick == 0) Clatter(game, body);
    // He rises 6 px over ticks 0 to 5, and from tick 3 on his push adds to that.
    if (tick <= 5) body.pY -= 1;
    if (tick <= 2) {
        ShowPose(body, poses.first, 2);
    } else {
        ShowPose(body, poses.hang, 3);
        if (FollowPush(game, body)) MoveHandsAndFeet(game, body);
    }
    body.pExcusedItems = 1;
}

// ---- At the top ----

namespace {

// A mark in pAnimTim, not a wait: Struggle jumps to it when he makes it over.
constexpr int goesOver = 100;

void Excite(GameState& game, const PlayerRecord& body, int reaction, double loudness, int score) {
    Pop(game, body.id, reaction, loudness);
    game.entScore += score;
}

void ReachTop(GameState& game, PlayerRecord& body) {
    Clatter(game, body);
    if (EscapeWins(game) && IsFollowed(game, body)) Excite(game, body, Crowd::Mixed, 1, body.pPop / 2);
}

// Here pWalkTim times the struggle: the first pose up to 4, the second from 5, and at 9 the cage
// clatters and it starts again.
void HangAtTop(GameState& game, PlayerRecord& body) {
    body.pWalkTim += 1;
    ShowPose(body, PosesOf(body.pPlatform).top + (body.pWalkTim >= 5 ? 2 : 0), 3);
    ReachOverTop(game, body);
    if (body.pWalkTim < 9) return;
    body.pWalkTim = 0;
    Clatter(game, body);
}

void ThrowBack(GameState& game, PlayerRecord& body) {
    constexpr int alreadyHangs = 6;
    PainSound(game, body, 0.5);
    ProduceSound(game, body, sCageSmash, 0.25);
    DismountCage(game, body, body.pPlatform);
    // Set after DismountCage. Beyond 5, MoveOnCage skips the swing from the top, which he never
    // got over.
    body.pAnimTim = alreadyHangs;
    if (!IsFollowed(game, body)) return;
    Excite(game, body, Rnd(game, 2, 8), 0, body.pPop / 2);
    // Where escape wins, the crowd reacts a second time and the score gains another half of his
    // pPop.
    if (EscapeWins(game)) Excite(game, body, Rnd(game, 2, 8), 1, body.pPop / 2);
}

/// True when he is back on the wall.
bool Struggle(GameState& game, PlayerRecord& body) {
    // Somebody who is still making his entrance gets the easy odds.
    const bool hard = EscapeWins(game) && IsFollowed(game, body) && game.matchEnter != body.id;
    // Drawn anew each tick. Normally 2 of 20 numbers take him over and 1 throws him back; when it
    // is hard, 1 of 200 takes him over and 3 throw him back. Before the match luck is 0, so he
    // goes over at the first try.
    const int luck = game.matchState == 0 ? 0 : game.random.Below(hard ? 200 : 20);
    if (luck == 0 || (luck == 1 && !hard)) body.pAnimTim = goesOver;
    if (luck != 2 && !(hard && (luck == 3 || luck == 4))) return false;
    ThrowBack(game, body);
    return true;
}

void SwingOver(GameState& game, PlayerRecord& body) {
    // Raises the target by 85 px to the seat on top. It must happen once per crossing, or the
    // target would climb on.
    body.pPlatformY -= 85;
    Clatter(game, body);
    if (!IsFollowed(game, body)) return;
    Excite(game, body, Crowd::Mixed, 0, body.pPop);
    if (EscapeWins(game)) Excite(game, body, Crowd::Mixed, 1, body.pPop);
}

void PassOverTop(GameState& game, PlayerRecord& body) {
    ShowPose(body, sitsOnTop, 3);
    if (body.pPlatform == Platform::CageFrontInside) body.pPlatformZ = FrontEdge(game);
    if (IsSideOutside(body.pPlatform)) body.pPlatformZ = SideApronZ(game, body.pGround);
    // A third of the remaining way in each of five ticks.
    body.pX += (body.pPlatformX - body.pX) / 3;
}

// Needed every tick, because the choice of depth uses pOverrideZ up each frame.
void HoldOnWall(PlayerRecord& body) {
    body.pOverrideZ = body.pPlatformZ;
    body.pExcusedWorld = body.pExcusedItems = 1;
}

}  // namespace

void CrossCage(GameState& game, PlayerRecord& body) {
    if (body.pAnimTim == 0) ReachTop(game, body);
    if (body.pAnimTim < goesOver) HangAtTop(game, body);
    // The struggle starts at tick 10. After a throw back the rest must not run, as it would go on
    // with a crossing that is over. After a success it does go on, and SwingOver follows in the
    // same call.
    if (body.pAnimTim >= 10 && body.pAnimTim < goesOver && Struggle(game, body)) return;
    if (body.pAnimTim == goesOver) SwingOver(game, body);
    if (body.pAnimTim >= goesOver && body.pAnimTim < goesOver + 5) PassOverTop(game, body);
    body.pY += (body.pPlatformY - body.pY) / body.pTransition;
    HoldOnWall(body);
    if (body.pAnimTim >= goesOver + 5) ChangeAnim(body, Anim::Perched);
}

// ---- Down from the top ----

namespace {

// For two ticks he still sits on top, then he hangs and drops a sixth of the remaining height each
// tick.
void SwingOntoWall(GameState& game, PlayerRecord& body) {
    const int tick = body.pAnimTim;
    if (tick == 0) Clatter(game, body);
    ShowPose(body, tick <= 1 ? sitsOnTop : PosesOf(body.pPlatform).top, 3);
    if (tick >= 2) body.pY += (body.pPlatformY - body.pY) / 6;
    if (tick >= 2 || body.pPlatform == Platform::CageFrontInside) ReachOverTop(game, body);
    if (body.pPlatform == Platform::CageFrontInside) body.pPlatformZ = game.ropes[4].ropeZ + 3;
    if (IsSideOutside(body.pPlatform)) body.pPlatformZ = body.pGround;
}

void SettleOnWall(GameState& game, PlayerRecord& body) {
    const int tick = body.pAnimTim;
    if (tick == 6) ShakeCage(game, body.pPlatform, 5, 5, 0);
    // Coming straight from CrossCage, he takes the hanging pose with 5 instead of 3.
    ShowPose(body, PosesOf(body.pPlatform).hang, body.pOldAnim == Anim::CrossCage ? 5 : 3);
    if (tick <= 8 && body.pAnimFrame == clingsToSide) body.pLimbOffsetA[Slot::RightForearm] = body.pLimbOffsetA[Slot::LeftForearm] = -45;
    body.pY += (body.pPlatformY - body.pY) / body.pTransition;
}

}  // namespace

void MoveOnCage(GameState& game, PlayerRecord& body) {
    constexpr int hangs = 5;
    const int wall = body.pPlatform;
    // He is turned toward the wall: right when inside the right one or outside the left one.
    if (wall == Platform::CageRightInside || wall == Platform::CageLeftOutside) body.pDir = 1;
    if (wall == Platform::CageLeftInside || wall == Platform::CageRightOutside) body.pDir = -1;
    if (body.pAnimTim <= 5) SwingOntoWall(game, body);
    else SettleOnWall(game, body);
    // Half as fast as the height settles in SettleOnWall, which divides by pTransition alone.
    if (body.pAnimTim >= 2) body.pX += (body.pPlatformX - body.pX) / (2 * body.pTransition);
    HoldOnWall(body);
    // With a pTransition of 5 he settles until tick 12.
    if (body.pAnimTim < 7 + body.pTransition) return;
    ChangeAnim(body, Anim::ClimbCage);
    // Past the first grip, so ClimbCage neither clatters again nor shows the pose of grabbing the
    // wall.
    body.pAnimTim = hangs;
    // Easing covers only part of the rest each time and never quite arrives, so the height is set
    // exactly.
    body.pY = body.pPlatformY;
}

// Only somebody climbing more than 10 px above his ground can fall, and not before the match or
// during his own entrance.
void CheckCageFall(GameState& game, PlayerRecord& body) {
    const bool high = Anim::CageClimb.Has(body.pAnim) && body.pY < body.pGround - 10;
    if (!high || game.matchState == 0 || game.matchEnter == body.id) return;
    const bool escapes = game.matchCountOuts == CountOuts::Victory && LegalMan(game, body);
    // The chance is 1 in 1000 at each call, or 1 in 500 for a person at the controls who could win
    // by escaping.
    if (game.random.Below(escapes && body.pControl > 0 ? 500 : 1000) != 0) return;
    PainSound(game, body, 0.5);
    // This only takes his strength; the state is not changed here.
    body.pHP = 0;
    if (escapes && game.matchState > 0) Excite(game, body, Crowd::Mixed, 1, body.pPop);
}
