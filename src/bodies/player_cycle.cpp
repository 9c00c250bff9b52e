/*
 * Steps the cast in three passes: movement and rules, then drawing, then holds. In the first, a
 * body takes its commands, runs its state, and is corrected for blocks, bounce and ground before
 * its depth is chosen. Competitors are also added to the match totals and ruled on, which can end
 * the match. A pass finishes for the whole cast before the next begins, so nobody is drawn while
 * others have yet to move.
 */
#include "bodies/player_cycle.h"

#include "arena/collision/collision.h"
#include "arena/items.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "bodies/commands/command_translation.h"
#include "bodies/condition.h"
#include "bodies/figure/faces.h"
#include "bodies/figure/grips.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/entrances.h"
#include "match/labels.h"
#include "match/match_end.h"
#include "match/officials/automatic_referee.h"
#include "match/officials/officials.h"
#include "moves/links.h"
#include "ui/controls/player_input.h"

namespace {

bool Competes(const GameState& game, const PlayerRecord& body) { return game.matchState > 0 && body.pRole == Role::Wrestler && body.pEliminated == 0; }

// The totals only grow here. matchSurvivor is overwritten by each competitor in turn, so it names
// the sole survivor only if one man was counted.
void Tally(GameState& game, const PlayerRecord& body) {
    game.matchRemaining += 1;
    game.matchSurvivor = body.id;
    if (body.pActive > 0) game.matchActive += 1;
    if (game.matchTeams > 0) game.teams[body.pTeam].teamSize += 1;
}

// ---- What is ruled on without a referee's body ----

bool IsDownForCount(int ruling) { return ruling % Ruling::Decided == Ruling::KnockOut; }
// The remainder drops the added Decided, so a ruling is of the same kind before and after it is
// decided.
bool IsOutForCount(int ruling) { return ruling % Ruling::Decided == Ruling::CountOut; }

/// The crowd likes a man who beats the count at the last moment.
void BeatCount(GameState& game, PlayerRecord& body) {
    const bool alsoKnockOuts = game.matchKOs == KnockOuts::TenCount;
    const int count = body.pOutCount;
    if (count == 9 || (count == 8 && !alsoKnockOuts)) Pop(game, body.id, Crowd::Mixed, 1);
    else if (count == 8) Pop(game, body.id, Crowd::Mixed, 0);
    // With ten-count knockouts a count of 8 earns his pPop once and 9 four times; otherwise 8
    // earns it twice and 9 three times.
    if (count >= 8) game.entScore += body.pPop * (alsoKnockOuts ? (count == 8 ? 1 : 4) : count - 6);
    body.pOutCount = 0;
}

// Under ten-count knockouts pOutCount serves men who are down as well as men outside, so being
// back in the ring doesn't clear it while he is ruled down. BeatCount has to come before the last
// line, which would wipe the count without a reward.
void ClearCounts(GameState& game, PlayerRecord& body) {
    const int ruling = RefViable(game, body);
    const bool timed = game.matchCountOuts == CountOuts::Fast || game.matchCountOuts == CountOuts::Slow;
    const bool back = timed && body.pOutCount > 0 && body.pOutCount < 10 && InsideRing(game, body);
    if (ruling == 0) body.pChecked = 0;
    if (back && (game.matchKOs != KnockOuts::TenCount || !IsDownForCount(ruling))) BeatCount(game, body);
    if (game.matchKOs == KnockOuts::TenCount && !IsDownForCount(ruling) && !IsOutForCount(ruling)) body.pOutCount = 0;
}

int FallsOf(const GameState& game, const PlayerRecord& body) { return game.matchTeams > 0 ? game.teams[body.pTeam].teamFalls : body.pFalls; }

/// Who alone has the most falls leads.
void CompareFalls(GameState& game, const PlayerRecord& body) {
    // Only a strictly higher number takes the lead. If A leads 1 to 0 and B draws level, matchHi
    // stays 1 and matchLeader becomes 0; the next to reach 2 leads. Team mates share their falls
    // and so are no rivals.
    const int falls = FallsOf(game, body);
    if (falls > game.matchHi) {
        game.matchLeader = body.id;
        game.matchHi = falls;
    }
    if (game.matchLeader > 0) {
        const PlayerRecord& leader = game.players[game.matchLeader];
        const bool rival = game.matchTeams > 0 ? leader.pTeam != body.pTeam : leader.id != body.id;
        if (rival && FallsOf(game, leader) == falls) game.matchLeader = 0;
    }
    if (game.matchType == Aim::BestOfThree && falls >= 2) EndMatch(game, body.id);
}

void Rule(GameState& game, PlayerRecord& body) {
    ClearCounts(game, body);
    AutoRef(game, body);
    if (game.matchType == Aim::FirstFall && body.pFalls > 0) EndMatch(game, body.id);
    if (game.matchType == Aim::BestOfThree || game.matchType == Aim::MostFalls) CompareFalls(game, body);
}

// ---- What the ring does to a body ----

bool StaysUp(const PlayerRecord& body) {
    return body.pPlatform >= Platform::BackRightPost || Range(Anim::MountPlatform, Anim::DismountPlatform).Has(body.pAnim) || Anim::HeightFall.Has(body.pAnim) || Anim::Flight.Has(body.pAnim);
}

/// What he stood on has given way: he drops to the floor under him.
void Drop(GameState& game, PlayerRecord& body) {
    // While he is up, pGround is left alone and remains the level below him; otherwise it follows
    // his feet, unless he is sinking.
    if (StaysUp(body)) {
        body.pSink = 0;
    } else if (body.pSink > 0) {
        // A sixth of the way each frame, but at least 8 px: from 60 px above he drops 10, then 8.
        // The last step may overshoot, so he is set on pGround afterwards.
        body.pY += std::max(Whole((body.pGround - body.pY) / 6), 8);
        if (body.pY < body.pGround) return;
        ProduceSound(game, body, sHardFall, 1);
        body.pY = Whole(body.pGround);
        body.pSink = 0;
        BounceUp(body, 10);
    } else {
        body.pGround = body.pY;
    }
}

bool FliesOverRing(const GameState& game, const PlayerRecord& body) {
    const bool aloft = (Anim::Flight.Has(body.pAnim) && body.pAnim != Anim::Dive) || Anim::HeightFall.Has(body.pAnim);
    return aloft && BeforeRing(game, body.pX);
}

// The two side climbs go by their tick instead of his place: MountSideApron sets the apron's depth
// itself from tick 2 on.
bool IsBehindRing(const GameState& game, const PlayerRecord& body) {
    if (body.pAnim == Anim::MountSideApron) return body.pAnimTim <= 1;
    if (body.pAnim == Anim::DismountSideApron) return body.pAnimTim >= 9;
    return !InsideRing(game, body);
}

// pOverrideZ holds for one frame and is used up here, so a state that needs it must set it again
// each tick. pZ keeps the plain depth; only pFilterZ is moved behind the ring.
void ChooseDepth(const GameState& game, PlayerRecord& body) {
    body.pZ = body.pOverrideZ > 0 ? body.pOverrideZ : body.pGround;
    body.pOverrideZ = 0;
    body.pFilterZ = body.pZ;
    if (game.arenaRing == 0 || body.pZ > FrontEdge(game) - 5) return;
    if (IsBehindRing(game, body) && !FliesOverRing(game, body)) body.pFilterZ = BehindRing(body.pZ);
}

void Move(GameState& game, PlayerRecord& body, bool setup) {
    ManageEntrance(game, body);
    // Counted before the return below, so competitors who still wait outside are in the totals
    // too.
    if (Competes(game, body)) Tally(game, body);
    if (body.pActive <= 0 && !setup) return;
    CountDown(body.pChaosTim);
    if (Competes(game, body)) Rule(game, body);
    if (body.pActive > 0) {
        GetInput(game, body);
        TranslateInput(game, body);
    }
    FreeIfHeldByNobody(game, body);
    ManageAnimations(game, body);  // a state that a command began takes its first tick here
    EnforceBlocks(game, body);
    BounceOn(body);
    Drop(game, body);
    // Comes after the animations, which set pOverrideZ, and after Drop, which may change pGround.
    ChooseDepth(game, body);
    MonitorStatus(game, body);
}

// ---- Drawing ----

void PlaceShadow(GameState& game, PlayerRecord& body) {
    if (!body.pShadow) return;
    // The height comes from pGround, not pY, so the shadow stays below while he is in the air.
    body.pShadow->MoveTo(game.camX + body.pSeenX, game.camY + body.pGround - 0.14 * body.pScale);
    // The id keeps shadows of one layer apart: body 7 gets 107 at the back, or 190007 from a depth
    // of 190 on.
    game.unsortedEntities[body.pShadowID].displayZ = (body.pFilterZ < 190 ? 100 : 190000) + body.id;
}

void Draw(GameState& game, PlayerRecord& body) {
    RenderFrame(game, body);
    FacialExpressions(game, body);
    PlaceShadow(game, body);
    if (game.optLabels > 0) DisplayLabels(game, body);
    if ((body.pAnim == Anim::Ride || body.pOldAnim == Anim::Ride) && body.pSeat > 0) BindSeat(game, body, body.pSeat);
}

}  // namespace

void PlayerCycle(GameState& game, int initiate) {
    const bool setup = initiate != CycleFor::Frame;
    for (PlayerRecord& body : game.players) Move(game, body, setup);
    for (PlayerRecord& body : game.players)
        if (body.pActive > 0 || setup) Draw(game, body);
    for (PlayerRecord& body : game.players)
        if (body.pActive > 0 || setup) KeepHold(game, body);
}
