/*
 * Finds a third man when a grapple starts and keeps him in step with his leader until it ends.
 * JoinGrapple looks first for a helper and then for a second victim, stores their ids in the
 * pGrappleAssist of the grappler or the victim, and puts the man found into the Held animation.
 * BringThirdMan then runs each frame and lets Follow copy the leader's pose and place. The link
 * ends when Follow finds the leader free and sets his pGrappleAssist to 0.
 */
#include "moves/double_teams.h"

#include <cmath>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/rendering.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/hits.h"
#include "moves/move_ids.h"

namespace {

constexpr int level = 20;  // in depth

bool AreOfficial(const PlayerRecord& body, const PlayerRecord& other) { return body.pRole == Role::Referee || other.pRole == Role::Referee; }
bool ShareFloor(const PlayerRecord& body, const PlayerRecord& other) { return body.pPlatform == other.pPlatform; }
double Apart(const PlayerRecord& body, const PlayerRecord& other) { return std::abs(body.pX - other.pX); }

/// Who reaches for the same man, from whichever side.
bool Helps(const GameState& game, const PlayerRecord& grappler, const PlayerRecord& victim, const PlayerRecord& body) {
    // Measured against the victim's team only; the helper's team is not compared with the
    // grappler's.
    const bool opponent = body.pTeam != victim.pTeam && body.pRole != Role::Referee && ShareFloor(body, grappler);
    const bool reaches = body.pAnim == Anim::ReachStanding && body.pGrappling == 0;
    // At a distance of 80 he helps if he faces the same way as the grappler, but not from the
    // opposite side, where the limit is 50.
    const bool near = Apart(body, victim) < (body.pDir == grappler.pDir ? 100 : 50);
    return opponent && reaches && near && Facing(body, victim.pX) && InLine(game, body, victim, level);
}

bool StandsBeside(const GameState& game, const PlayerRecord& grappler, const PlayerRecord& victim, const PlayerRecord& body) {
    const bool opponent = body.pTeam != grappler.pTeam && body.pRole != Role::Referee && ShareFloor(body, grappler);
    if (!opponent || body.pActive <= 0 || body.id == victim.id || Apart(body, victim) >= 100 || body.pGrappling != 0 || body.pGrappler != 0) return false;
    const int height = AttackViable(game, body);
    return (height == Reach::Standing || height == Reach::Low) && Facing(grappler, body.pX) && InLine(game, body, victim, level);
}

/// The stronger and taller he is the likelier he takes two; a crowd makes it rarer.
bool TakesTwo(GameState& game, const PlayerRecord& grappler, const PlayerRecord& victim) {
    // With equal scales and strength 75 this is 10 * 1 * 35 / 35 = 10, so a draw from 0 to 10
    // succeeds on 0 and 1, or on 0 to 3 with pSpecial running. Six wrestlers without teams raise
    // 10 to 30.
    int chances = Whole(10 * (victim.pScale / grappler.pScale) * (70 - (grappler.pStat[Stat::Strength] - 40)) / 35);
    if (game.matchTeams <= 1 && game.no_wrestlers > 4) chances = Whole(chances * game.no_wrestlers / 2.0);
    return Rnd(game, 0, chances) <= (grappler.pSpecial > 0 ? 3 : 1);
}

void Join(GameState& game, PlayerRecord& helper, const PlayerRecord& against, const PlayerRecord& cheered) {
    ChangeAnim(helper, Anim::Held);
    helper.pFoc = against.id;
    Pop(game, cheered.id, Crowd::Mixed, 1);
}

bool IsFree(const PlayerRecord& body) { return Range(0, 199).Has(body.pAnim) && body.pGrappling == 0 && body.pGrappler == 0; }

void Follow(PlayerRecord& follower, PlayerRecord& leader) {
    constexpr double behind = 20, further = 5;
    follower.pAnimFrame = leader.pAnimFrame;
    follower.pTransition = leader.pTransition;
    follower.pDir = leader.pDir;
    follower.pOffsetY = leader.pOffsetY;
    // A leader at 300 with pDir 1 has him at 280, with pDir -1 at 320.
    follower.pX = SmoothTransition(follower.pX, leader.pX - leader.pDir * behind, leader.pTransition);
    follower.pY = SmoothTransition(follower.pY, leader.pY - further, leader.pTransition);
    // One less than the depth the leader is drawn at, which is pOverrideZ if set and otherwise pZ.
    follower.pOverrideZ = (leader.pOverrideZ > 0 ? leader.pOverrideZ : leader.pZ) - 1;
    follower.pStagger = follower.pX;
    follower.pLandX = leader.pLandX;
    follower.pLandY = leader.pLandY;
    // Up to here he follows on every frame, including the last one.
    if (!IsFree(leader)) return;
    ChangeAnim(follower, leader.pAnim);
    // Copied after ChangeAnim, so that both go on from the same tick whatever that call leaves in
    // the timer.
    follower.pAnimTim = leader.pAnimTim;
    leader.pGrappleAssist = 0;
}

}  // namespace

int FindAssistance(GameState& game, const PlayerRecord& grappler, const PlayerRecord& victim) {
    if (AreOfficial(grappler, victim) || !ShareFloor(grappler, victim) || grappler.pTeam == victim.pTeam) return 0;
    int found = 0;
    // There is no early exit, so the last match wins: if 3 and 6 both qualify, 6 is returned.
    for (const PlayerRecord& body : game.players)
        if (body.id <= game.no_plays && Helps(game, grappler, victim, body)) found = body.id;
    return found;
}

int FindDoubleVictim(GameState& game, const PlayerRecord& grappler, const PlayerRecord& victim) {
    if (grappler.pGrappleAssist > 0 || AreOfficial(grappler, victim) || !ShareFloor(grappler, victim) || grappler.pTeam == victim.pTeam) return 0;
    int found = 0;
    // TakesTwo stands last, so its random draw is spent only on men who are in position, and each
    // of them gets his own.
    for (const PlayerRecord& body : game.players)
        if (body.id <= game.no_plays && StandsBeside(game, grappler, victim, body) && TakesTwo(game, grappler, victim)) found = body.id;
    return found;
}

void JoinGrapple(GameState& game, PlayerRecord& grappler, PlayerRecord& victim) {
    grappler.pGrappleAssist = FindAssistance(game, grappler, victim);
    // Must come after the line above: FindDoubleVictim returns 0 once the grappler has a helper,
    // which keeps a grapple to one third man.
    victim.pGrappleAssist = FindDoubleVictim(game, grappler, victim);
    if (grappler.pGrappleAssist > 0) Join(game, game.players[grappler.pGrappleAssist], victim, game.players[grappler.pGrappleAssist]);
    if (victim.pGrappleAssist > 0) Join(game, game.players[victim.pGrappleAssist], grappler, grappler);
}

void BringThirdMan(GameState& game, PlayerRecord& grappler, int victim) {
    constexpr Range doubleSuplexes{Anim::Suplex, Anim::SnapSuplex};  // they place the partner themselves
    if (grappler.pGrappleAssist > 0) {
        // During these suplexes Follow is skipped altogether, so the link is not released here
        // either until the grappler's animation changes.
        if (!doubleSuplexes.Has(grappler.pAnim)) Follow(game.players[grappler.pGrappleAssist], grappler);
    } else if (victim > 0 && game.players[victim].pGrappleAssist > 0) {
        Follow(game.players[game.players[victim].pGrappleAssist], game.players[victim]);
    }
}
