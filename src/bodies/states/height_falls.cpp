/*
 * Takes a man through two kinds of fall: through the air from a height, and between the ropes onto
 * an apron. FallFromHeight sets speed and landing line once in TakeOff, lets FlightPhysics move
 * him on each tick, and settles him by the row of figures that belongs to his state. The landing
 * depends on pPlatform, so that is read before TakeOff resets it to the floor, and pLandX must be
 * set beforehand. FallOutOfRing has no flight: pPlatform already names the apron, and the slide
 * functions push him onto it tick by tick.
 */
#include "bodies/states/height_falls.h"

#include <cmath>
#include <string>

#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "arena/smashes.h"
#include "arena/stings.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/falling.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "match/officials/legal_men.h"
#include "moves/flights/flight.h"

namespace {

// Depth grows toward the front, so inside the front ropes means a smaller y and outside the front
// edge a larger one. The random share keeps landings from falling on one line.
double JustInside(GameState& game) { return FrontRopes(game) - game.random.Below(50); }
double JustOutside(GameState& game) { return FrontEdge(game) + game.random.Below(50); }
double JustBeforeBackRopes(GameState& game) { return BackRopes(game) + game.random.Below(50); }

void CryInAgony(GameState& game, const PlayerRecord& body, double volume) {
    const bool woman = game.characters[body.pChar].charGender == Gender::Female;
    ProduceSound(game, body, (woman ? sFemAgony : sAgony)[1], volume);
}

/// Who falls out of a ring that he must not leave gives the crowd more.
void ThrillCrowd(GameState& game, const PlayerRecord& body, int bonus) {
    game.entScore += body.pPop;
    const bool mustStayIn = game.matchState > 0 && game.matchCountOuts == CountOuts::Elimination && LegalMan(game, body);
    // The bonus is shared out by the number of wrestlers: a pPop of 60 with bonus 8 and 6 men adds
    // 80. The test above keeps the division from meeting zero.
    if (mustStayIn && game.no_wrestlers > 0) game.entScore += body.pPop * bonus / game.no_wrestlers;
}

// ---- Where he lands ----

void FindFloorLine(const GameState& game, PlayerRecord& body) {
    // pGround is the depth line he falls along. On the low platforms it is where he stands; on the
    // cage front it becomes the ropes or the edge, by the side he hangs on.
    if (body.pPlatform <= Platform::FrontApron) body.pGround = body.pY;
    if (!Platform::IsCageFront(body.pPlatform) || body.pY >= game.ringY + 50) return;
    body.pGround = body.pPlatform == Platform::CageFrontInside ? FrontRopes(game) : FrontEdge(game);
}

/// From the ring he lands in the ring or on the floor before it, never on the ropes.
double ClearOfRopes(GameState& game, double landing) {
    // With the front ropes at 500, a landing at 520 is drawn back inside them and one at 540 is
    // moved out past the front edge.
    const double beyondFront = landing - FrontRopes(game);
    if (landing < BackRopes(game)) return JustBeforeBackRopes(game);
    if (beyondFront > 0 && beyondFront < 30) return JustInside(game);
    return beyondFront > 30 ? JustOutside(game) : landing;
}

double LandingNearby(GameState& game, const PlayerRecord& body) {
    // Up to 50 px before or behind his line.
    const double landing = body.pGround + Whole(game.random.Real() * 100 - 50);
    if (BetweenFrontPosts(game, body.pX)) {
        // Between the front posts his own line decides: from behind the ropes ClearOfRopes sorts
        // him in or out, from before them he never lands short of the front edge.
        if (body.pGround <= FrontRopes(game)) return ClearOfRopes(game, landing);
        return landing < FrontEdge(game) ? JustOutside(game) : landing;
    }
    const bool overRing = OverRing(game, body.pLandX) && body.pGround < FrontEdge(game);
    return overRing ? ClearOfRopes(game, landing) : landing;
}

double LandingByPlatform(GameState& game, const PlayerRecord& body) {
    // Each platform named here replaces any landing chosen earlier; only the default keeps pLandY
    // as it was.
    switch (body.pPlatform) {
        case Platform::LeftApron:
        case Platform::RightApron: return body.pY + game.random.Below(100);
        case Platform::FrontApron: return JustOutside(game);
        case Platform::BackRightPost:
        case Platform::BackLeftPost: return JustBeforeBackRopes(game);
        case Platform::FrontRightPost:
        // From a front post he drops into the ring or out of it with equal chance.
        case Platform::FrontLeftPost: return game.random.OneIn(2) ? JustInside(game) : JustOutside(game);
        case Platform::CageFrontInside:
        case Platform::CageFrontOutside: return body.pGround < FrontEdge(game) ? JustInside(game) : JustOutside(game);
        default: return body.pLandY;
    }
}

/// The cage keeps him on his side of its front.
void KeepBehindCage(GameState& game, PlayerRecord& body) {
    // Ground line and landing are moved together, so that both lie on the same side of the cage.
    // The second test does the same for a man outside it.
    if (game.arenaCage > 0 && InsideRing(game, body) && (body.pLandY > FrontRopes(game) || body.pGround > FrontRopes(game))) {
        body.pGround = FrontRopes(game);
        body.pLandY = JustInside(game);
    }
    if (body.pPlatform == Platform::CageFrontOutside && (body.pLandY < FrontEdge(game) || body.pGround < FrontEdge(game))) {
        body.pGround = FrontEdge(game);
        body.pLandY = JustOutside(game);
    }
}

void ChooseLanding(GameState& game, PlayerRecord& body) {
    constexpr int clearOfBackWall = 15;
    // Comes first, because the landing functions below read pGround.
    FindFloorLine(game, body);
    // A pLandY of 0 means that nobody has chosen a landing yet. The side aprons are left out,
    // since LandingByPlatform sets theirs from pY.
    if (body.pLandY == 0 && !Platform::SideAprons.Has(body.pPlatform)) body.pLandY = LandingNearby(game, body);
    body.pLandY = LandingByPlatform(game, body);
    // On the floor before the ring the line he falls along is the line he lands on.
    if (body.pLandY > FrontEdge(game)) body.pGround = body.pLandY;
    const bool besideRing = body.pLandX < game.ringDimX[Ring::ApronBackLeft] || body.pLandX > game.ringDimX[Ring::ApronBackRight];
    // Beside the ring the back wall is the limit, so he lands at least 15 px before enterY.
    if (besideRing) body.pLandY = std::max<double>(body.pLandY, game.enterY + clearOfBackWall);
    // Stays last, so that no later step can carry him through the cage.
    KeepBehindCage(game, body);
}

// ---- How he takes off ----

/// Over the side ropes he needs speed.
void ClearSideRopes(const GameState& game, PlayerRecord& body) {
    constexpr int fastEnough = 10;
    if (body.pGround >= FrontEdge(game) || body.pLandY >= FrontEdge(game)) return;
    const bool out = InsideRing(game, body) && !BetweenFrontPosts(game, body.pLandX);
    const bool in = !OverRing(game, body.pX) && BetweenFrontPosts(game, body.pLandX);
    // Raises the speed but keeps its direction: 6 becomes 10 and -6 becomes -10. It applies only
    // when he crosses a side of the ring, out or in, behind the front edge.
    if ((out || in) && std::abs(body.pFlight) < fastEnough) body.pFlight = body.pFlight < 0 ? -fastEnough : fastEnough;
}

/// From the floor before the ring he is thrown high onto the canvas.
void ClimbIntoRing(const GameState& game, PlayerRecord& body) {
    if (body.pGround < FrontEdge(game) || body.pLandY >= FrontEdge(game) || !OverRing(game, body.pLandX)) return;
    // pGravity is still negative here, which is upward, so -20 becomes -30. Half the speed
    // sideways makes up for the longer time in the air.
    body.pGravity *= 1.5;
    body.pFlight /= 2;
}

void TakeOff(GameState& game, PlayerRecord& body) {
    CryInAgony(game, body, game.random.Real());
    ProduceSound(game, body, sSwing, 0.5);
    Pop(game, body.id, Crowd::Mixed, 0.5);
    ThrillCrowd(game, body, 8);

    body.pFlight = 5 + game.random.Below(10);
    // The speed is drawn as a positive number and then turned toward pLandX.
    if (body.pLandX < body.pX) body.pFlight = -body.pFlight;
    body.pGravity = -(10 + game.random.Below(10));
    body.pSpinner = 0;
    // Needs the old pPlatform, which is reset below; the two steps after it need the landing, the
    // speed and the lift.
    ChooseLanding(game, body);
    ClearSideRopes(game, body);
    ClimbIntoRing(game, body);
    body.pPlatform = Platform::Floor;
    ResetStings(game, body);
    Trace(game, "LandX: " + std::to_string(Whole(body.pLandX)) + ", LandY: " + std::to_string(Whole(body.pLandY)));
}

// ---- Flight and landing ----

struct FallFigure {
    // Ticks aloft count from the take-off, while the landed pose and settles count from 1000.
    PoseStep aloft[3], landed;
    int lands, settles;  ///< Landing, and the tick on which he settles
};
// The row is found by the distance from Anim::HeightFall.first, so the rows must keep the order of
// the states. Where two poses aloft are enough, the second is repeated to fill the three places.
constexpr FallFigure figures[] = {
    {{{1, 83, 3}, {6, 86, 3}, {11, 221, 4}}, {1000, 54, 3}, Landing::OnBack, 1004},
    {{{1, 217, 4}, {5, 227, 4}, {9, 226, 4}}, {1000, 224, 2}, Landing::OnFront, 1003},
    {{{1, 222, 3}, {6, 223, 4}, {6, 223, 4}}, {1000, 224, 2}, Landing::OnFront, 1003},
    {{{1, 226, 4}, {5, 227, 4}, {9, 228, 4}}, {1000, 54, 3}, Landing::OnBack, 1004},
};

void Settle(GameState& game, PlayerRecord& body, int lands) {
    // He drifts on by five ticks of his flight: at x 400 with a speed of 12 he heads for 460.
    body.pStagger = body.pX + body.pFlight * 5;
    if (lands == Landing::OnBack) SellBackFall(game, body);
    else SellFrontFall(game, body);
}

// ---- Through the ropes ----

void SlideOntoSideApron(const GameState& game, PlayerRecord& body) {
    const int side = body.pPlatform == Platform::LeftApron ? -1 : 1;
    const double edge = side < 0 ? LeftFootingX(game, body.pY) : RightFootingX(game, body.pY);
    // Multiplying by side lets one test serve both sides: beyond the middle of the ring he moves
    // outward 5 px a tick until he reaches the edge.
    if (side * body.pX < side * edge && side * body.pX > side * game.ringX) body.pX += 5 * side;
    if (body.pAnimTim >= 7) body.pOverrideZ = SideApronZ(game, body.pY);
}

void SlideOntoBackApron(const GameState& game, PlayerRecord& body) {
    if (body.pY > BackRopes(game)) body.pY -= 3;
    // Up to tick 6 he is drawn just before the back rope and then just behind it, which makes him
    // pass through.
    body.pOverrideZ = game.ropes[3].ropeZ + (body.pAnimTim <= 6 ? 1 : -1);
    body.pX -= body.pDir;
}

void SlideOntoFrontApron(const GameState& game, PlayerRecord& body) {
    if (body.pY < FrontApronY(game)) body.pY += 3;
    // The mirror of the back apron: first at the depth of the front ropes, from tick 4 on just
    // before the rope.
    body.pOverrideZ = body.pAnimTim <= 3 ? FrontRopes(game) : game.ropes[4].ropeZ + 1;
    body.pX -= body.pDir;
}

void SlideOntoApron(const GameState& game, PlayerRecord& body) {
    body.pExcusedWorld = 1;
    if (Platform::SideAprons.Has(body.pPlatform)) return SlideOntoSideApron(game, body);
    if (body.pPlatform == Platform::BackApron) SlideOntoBackApron(game, body);
    if (body.pPlatform == Platform::FrontApron) SlideOntoFrontApron(game, body);
}

void GoThroughRopes(GameState& game, PlayerRecord& body) {
    CryInAgony(game, body, game.random.Real() / 2);
    ProduceSound(game, body, sSwing, 0.5);
    if (game.arenaRopes != Ropes::None) RopeSound(game, body, 0.1);
    // The number of a side apron serves as the number of its rope.
    if (Platform::SideAprons.Has(body.pPlatform)) WobbleRope(game, body.pPlatform, 1);
    ResetStings(game, body);
}

void HitApron(GameState& game, PlayerRecord& body) {
    ProduceSound(game, body, sHardFall, 0.5);
    PainSound(game, body, 0.5);
    ThrillCrowd(game, body, 4);
    ShakeRing(game, 2);
}

}  // namespace

void FallFromHeight(GameState& game, PlayerRecord& body) {
    const int fall = body.pAnim;
    const FallFigure& figure = figures[fall - Anim::HeightFall.first];
    // A count of 0 is raised to 1, so that TakeOff is not skipped on the first call. It must run
    // before FlightPhysics, which works with the speeds it sets.
    body.pAnimTim = std::max(body.pAnimTim, 1);
    if (body.pAnimTim == 1) TakeOff(game, body);
    FlightPhysics(game, body);
    ShowPoses(body, {figure.aloft[0], figure.aloft[1], figure.aloft[2], figure.landed});
    // Things can catch him only on the way down and before the landing tick.
    if (body.pGravity > 0 && body.pAnimTim < tickOfLanding) FindSmashes(game, body, Slot::Hips, figure.lands);
    const bool caught = body.pAnim != fall;  // by a table
    // If something caught him, his state has already changed, and settling would overwrite it.
    if (!caught && body.pAnimTim >= figure.settles) Settle(game, body, figure.lands);
}

void FallOutOfRing(GameState& game, PlayerRecord& body) {
    body.pAnimTim = std::max(body.pAnimTim, 1);
    const int tick = body.pAnimTim;
    if (tick == 1) GoThroughRopes(game, body);
    ShowPoses(body, {{1, 217, 3}, {5, 218, 3}, {10, 182, 3}, {15, 10, 4}});
    SlideOntoApron(game, body);
    if (Range(6, 14).Has(tick)) FindSmashes(game, body, Slot::Hips, Landing::None);
    if (tick == 10) HitApron(game, body);
    if (tick == 15) BounceUp(body, 8);
    if (tick <= 20) return;
    ChangeAnim(body, Anim::Stance);
    // Set after ChangeAnim, so that Stance begins at this tick.
    body.pAnimTim = catchesBreath;
}
