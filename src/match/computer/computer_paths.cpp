/*
 * Corrects the walking target that the plan has set, and adds what goes with walking. KeepToFocus
 * and HeadBackToRing replace the target where focus or count demands it, and GoAroundRing leads
 * him past the ring, over its edge or along the apron. After that RollForRun may copy the finished
 * target for a run, so it has to follow them. WaitForTag then stops partners in their corner, and
 * RollForTaunt adds a gesture.
 */
#include <cmath>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/taunts.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/computer/computer_steps.h"
#include "match/match_clock.h"
#include "match/officials/legal_men.h"
#include "moves/hits.h"
#include "promos/speech_places.h"

void KeepToFocus(const GameState& game, PlayerRecord& body) {
    // While FocViable fails, RollForFocus changes nothing either, so he keeps to the same man
    // whatever his plan says. Grapples, promos and the cage have their own movement.
    if (body.pFoc == 0 || FocViable(game, body) || body.pGrappling > 0 || game.matchPromo > 0 || IsOnCage(body)) return;
    const PlayerRecord& focus = game.players[body.pFoc];
    const bool isAbove = focus.pPlatform >= Platform::BackRightPost && OnFloorOrApron(body);
    WalkTo(game, body, focus.pX, isAbove ? focus.pGround : focus.pY);
    body.pFollowX = 40;
}

// ---- Back into the ring ----

namespace {

bool IsCountedOut(const GameState& game, const PlayerRecord& body) {
    const bool counted = game.matchCountOuts == CountOuts::Fast || game.matchCountOuts == CountOuts::Slow;
    // Up to a count of 5 he takes his time.
    return counted && body.pOutCount > 5;
}

/// Where a fall counts only in the ring and nobody is counted out of it, they would fight beside it for ever. A player is still fetched.
bool MustSettleItInside(const GameState& game, const PlayerRecord& body) {
    const bool onlyInside = game.matchRules != Rules::Hardcore && game.matchCountOuts == CountOuts::Ignored;
    return onlyInside && Lateness(game) >= 1 && LegalMan(game, body) && game.players[body.pFoc].pControl == Control::Computer;
}

}  // namespace

void HeadBackToRing(GameState& game, PlayerRecord& body) {
    if (game.matchState <= 0 || !(IsCountedOut(game, body) || MustSettleItInside(game, body))) return;
    const int left = game.ringDimX[Ring::BackLeft], right = game.ringDimX[Ring::BackRight];
    const int back = BackRopes(game), front = FrontRopes(game);
    // A target already within the ring's width and no further forward than the front ropes is
    // kept; otherwise a new place would be drawn in each frame and he would waver. With sides at
    // 300 and 700 and front ropes at 500, a target at 650, 480 stays, and one at 650, 560 is
    // replaced.
    if (body.pTX >= left && body.pTX <= right && TargetFeet(game, body) <= front) return;
    const int x = Rnd(game, left, right);
    WalkTo(game, body, x, Rnd(game, back, front));
    // Else the pursuit would lead him out again in the next frame.
    body.pAgenda = Agenda::Wander;
}

// ---- The ring stands in the way of those who may not enter it ----

namespace {

// The product is negative only if he and his target are on different sides of the middle: from 300
// to 450 with the middle at 400 gives -100 * 50. Exactly on the middle counts as not across.
bool IsAcross(const GameState& game, const PlayerRecord& body) { return (body.pX - game.ringX) * (body.pTX - game.ringX) < 0; }

void GoBeforeRing(const GameState& game, PlayerRecord& body, bool onApron) {
    constexpr int clearOfCorner = 10;
    const int front = FrontEdge(game);
    if (IsAcross(game, body) && TargetFeet(game, body) < front) {
        const bool nearFront = body.pGround > game.ringY;
        const int alongApron = nearFront ? FrontRopes(game) + 15 : BackRopes(game) - 15;
        // He keeps his x target and changes only the depth: on the floor to just before the front
        // edge, on an apron to the strip outside the ropes that is nearer to him.
        WalkTo(game, body, body.pTX, onApron ? alongApron : front + clearOfCorner);
    }
    if (body.pGround < front || TargetFeet(game, body) >= front) return;
    if (body.pX < game.ringX && body.pTX > game.ringDimX[Ring::FrontRight]) body.pTX = game.ringDimX[Ring::ApronFrontRight] + 30;
    else if (body.pX > game.ringX && body.pTX < game.ringDimX[Ring::FrontLeft]) body.pTX = game.ringDimX[Ring::ApronFrontLeft] - 30;
}

/// On the apron he walks to its corner first, and climbs round the post. Where there is none he stays.
void GoAlongApron(const GameState& game, PlayerRecord& body) {
    const double feet = TargetFeet(game, body);
    const bool besideRing = std::abs(body.pTX - game.ringX) > HalfRing(game, feet);
    const bool back = body.pPlatform == Platform::BackApron && feet > FrontRopes(game);
    // Beside the ring the target need only lie behind the front posts to send him round; within
    // its width it must lie behind the back ones.
    const bool front = body.pPlatform == Platform::FrontApron && feet < game.ringDimY[besideRing ? Ring::FrontRight : Ring::BackRight];
    if (!back && !front) return;
    // Without ropes there is no post to climb round.
    if (game.arenaRopes == Ropes::None) return StayPut(game, body);
    const double left = game.ringDimX[back ? Ring::ApronFrontLeft : Ring::ApronBackLeft], right = game.ringDimX[back ? Ring::ApronFrontRight : Ring::ApronBackRight];
    // He must get at least as far as the corner, but a target beyond it stays. With the apron
    // corner at 200, a man at 300 who wants to go to 350 is sent to 200, and one who wants to go
    // to 150 goes there.
    if (body.pX < game.ringX) body.pTX = std::min(body.pTX, left);
    else if (body.pX > game.ringX) body.pTX = std::max(body.pTX, right);
}

/// Beside the front posts nobody gets up: he would press against the ring for ever.
bool PressesAtFrontCorner(const GameState& game, const PlayerRecord& body) {
    const bool atCorner = body.pPlatform == Platform::Floor && body.pY >= FrontEdge(game) && BeforeRing(game, body.pX) && !BetweenFrontPosts(game, body.pX);
    return atCorner && body.pFrictionY > 5 && TargetFeet(game, body) < FrontEdge(game);
}

/// Whoever is after a man in the ring goes before the ropes, else round the corner.
void LeaveFrontCorner(const GameState& game, PlayerRecord& body) {
    constexpr int clear = 20;
    if (body.pAgenda != Agenda::Pursue || !PressesAtFrontCorner(game, body)) return;
    // Judged at the depth of the target, since the ring isn't equally wide everywhere.
    const bool left = body.pX < game.ringX, intoRing = std::abs(body.pTX - game.ringX) <= HalfRing(game, TargetFeet(game, body));
    const int edge = intoRing ? (left ? Ring::FrontLeft : Ring::FrontRight) : (left ? Ring::ApronFrontLeft : Ring::ApronFrontRight);
    // The sign works for all four cases: into the ring he goes 20 inwards from the post, round it
    // 20 outwards from the apron corner. On the left, a post at 250 gives 270 and an apron corner
    // at 200 gives 180; on the right it is mirrored.
    body.pTX = game.ringDimX[edge] + (left == intoRing ? clear : -clear);
    body.pFollowX = clear / 2.0;
}

/// To a man right before the ring or beside it he steps down over the front edge, or from the end of a side apron to the side.
void StepDownToFocus(const GameState& game, PlayerRecord& body) {
    constexpr int aside = 40, closely = 10;
    const double feet = TargetFeet(game, body);
    // Waits until pFrictionY shows that he presses against the edge, so he doesn't turn aside
    // while he still has room to walk.
    if (body.pAgenda != Agenda::Pursue || game.arenaCage > 0 || body.pFrictionY <= 5 || feet <= FrontApronY(game)) return;
    // The front edge plus 1 is the least that takes him over it; a target further forward stays.
    if (body.pPlatform == Platform::FrontApron) WalkTo(game, body, body.pTX, std::max(feet, FrontEdge(game) + 1.0));
    if (!Platform::SideAprons.Has(body.pPlatform)) return;
    body.pTX = body.pX + (body.pPlatform == Platform::LeftApron ? -aside : aside);
    // ReachUpTo has allowed 50 or 40 here, as much as the step aside itself, so he would count as
    // arrived without moving.
    body.pFollowX = closely;
}

}  // namespace

void GoAroundRing(const GameState& game, PlayerRecord& body) {
    // Both come before the test for a blocked way, because they also matter where RingBlock
    // reports a free one.
    LeaveFrontCorner(game, body);
    StepDownToFocus(game, body);
    const bool onApron = Platform::Aprons.Has(body.pPlatform);
    // On an apron he may count as inside the ring and still has to go round, hence the exception.
    if (RingBlock(game, body) == Block::Free || (InsideRing(game, body) && !onApron)) return;
    GoBeforeRing(game, body, onApron);
    GoAlongApron(game, body);
}

// ---- Running, waiting, showing off ----

void RollForRun(GameState& game, PlayerRecord& body) {
    if (IsSpeechOn(game) && body.pActive >= Active::TakesPart) return;
    // Over more than 100 he starts in 2 of 250 frames, else in 2 of 500. If his focus is climbing
    // out to victory this becomes 2 of 50 or 2 of 100.
    int rarity = std::abs(body.pTX - body.pX) > 100 ? 250 : 500;
    const int focusOn = game.players[body.pFoc].pPlatform;
    const bool mustStopHim = Platform::CageInside.Has(focusOn);
    if (game.matchState > 0 && game.matchCountOuts == CountOuts::Victory && mustStopHim) rarity /= 5;
    if (game.random.Below(rarity) > 1 || body.pRun > 1 || body.pAgenda == Agenda::Tag) return;
    body.pRunX = body.pTX;
    body.pRunY = body.pTY;
}

void WaitForTag(GameState& game, PlayerRecord& body) {
    const bool partner = game.matchState > 0 && game.matchTeams == Teams::Tag && body.pRole == Role::Wrestler && game.teams[body.pTeam].teamLegal != body.id;
    if (!partner || body.pEliminated > 0 || TagPosition(game, Whole(body.pX), Whole(body.pY)) != body.pTeam) return;
    if (body.pChaosTim > 0 && game.random.Below(100) <= 1) {
        // FollowAgenda has already run, so the pursuit begins in the next frame. The return keeps
        // StayPut from holding him.
        body.pAgenda = Agenda::Pursue;
        return;
    }
    StayPut(game, body);
    // Takes back what RollForRun may have set just before, but leaves a run alone that is already
    // under way.
    if (body.pRun <= 1) body.pRunX = body.pRunY = 0;
    // The teams in a tag match are 1 and 2, so 3 minus his own is the other one; he watches its
    // legal man.
    if (body.pAnim == Anim::Stance) FaceTarget(body, game.players[game.teams[3 - body.pTeam].teamLegal].pX);
}

void RollForTaunt(GameState& game, PlayerRecord& body) {
    int rarity = 500;
    // Two results in the range trigger it: 2 in 5000 frames during a promo, 2 in 250 for the man
    // whose entrance it is or when matchState is below 0, else 2 in 500.
    if (game.matchPromo > 0) rarity = 5000;
    else if (game.matchState < 0 || (game.matchState == 0 && game.matchEnter == body.id)) rarity = 250;
    if (game.random.Below(rarity) <= 1) TriggerTaunt(game, body);
}
