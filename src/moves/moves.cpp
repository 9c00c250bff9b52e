#include "moves/moves.h"

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/reach.h"
#include "moves/standing_moves.h"

namespace {

/// A move that takes over within a frame draws it alone: lifts and bends of both would add up.
void DrawAnew(GameState& game, PlayerRecord& grappler, int victim) {
    Reset<PoseOverrides>(grappler);
    if (victim > 0) Reset<PoseOverrides>(game.players[victim]);
}

template <class Kind>
void Run(GameState& game, PlayerRecord& grappler, std::span<const Script<Kind>> scripts) {
    const int victim = grappler.pGrappling;
    int playing = grappler.pAnim;
    for (const Script<Kind>& script : scripts) {
        if (!script.Serves(grappler.pAnim)) continue;
        if (grappler.pAnim != playing) DrawAnew(game, grappler, victim);
        playing = grappler.pAnim;
        Kind move(game, grappler);
        (move.*script.run)();
    }
}

// ---- The third man: a partner does as the grappler does, a second victim as the first ----

bool IsFree(const PlayerRecord& body) { return Range(0, 199).Has(body.pAnim) && body.pGrappling == 0 && body.pGrappler == 0; }

void Follow(PlayerRecord& follower, PlayerRecord& leader) {
    constexpr double behind = 20, further = 5;
    const int tween = std::max(leader.pTransition, 1);
    follower.pAnimFrame = leader.pAnimFrame;
    follower.pTransition = leader.pTransition;
    follower.pDir = leader.pDir;
    follower.pOffsetY = leader.pOffsetY;
    follower.pX += (leader.pX - leader.pDir * behind - follower.pX) / tween;
    follower.pY += (leader.pY - further - follower.pY) / tween;
    follower.pOverrideZ = (leader.pOverrideZ > 0 ? leader.pOverrideZ : leader.pZ) - 1;
    follower.pStagger = follower.pX;
    follower.pLandX = leader.pLandX;
    follower.pLandY = leader.pLandY;
    if (!IsFree(leader)) return;
    ChangeAnim(follower, leader.pAnim);
    follower.pAnimTim = leader.pAnimTim;
    leader.pGrappleAssist = 0;
}

void BringThirdMan(GameState& game, PlayerRecord& grappler, int victim) {
    constexpr Range doubleSuplexes{218, 220};  // they place the partner themselves
    if (grappler.pGrappleAssist > 0) {
        if (!doubleSuplexes.Has(grappler.pAnim)) Follow(game.players[grappler.pGrappleAssist], grappler);
    } else if (victim > 0 && game.players[victim].pGrappleAssist > 0) {
        Follow(game.players[game.players[victim].pGrappleAssist], game.players[victim]);
    }
}

// ---- The way back ----

/// Back at the lock-up, he who turned the move has the other.
void SwapRoles(PlayerRecord& grappler, PlayerRecord& victim) {
    ChangeAnim(grappler, Anim::Held);
    ChangeAnim(victim, Anim::LockUp);
    FaceTarget(grappler, victim.pX);
    FaceTarget(victim, grappler.pX);
    grappler.pGrappling = victim.pGrappler = 0;
    victim.pGrappling = grappler.id;
    grappler.pGrappler = victim.id;
}

/// A tick back in each frame: the next tick adds one.
void Rewind(GameState& game, PlayerRecord& grappler) {
    constexpr int easing = 3;
    if (!Anim::StandingMove.Has(grappler.pAnim) || grappler.pGrappling == 0) return;
    PlayerRecord& victim = game.players[grappler.pGrappling];
    if (victim.pReverse == 0) return;
    grappler.pTransition = victim.pTransition = easing;
    grappler.pAnimTim -= 2;
    if (grappler.pAnimTim < 0) SwapRoles(grappler, victim);
}

}  // namespace

void StandingMoves(GameState& game, PlayerRecord& grappler) {
    if (grappler.pAnim == Anim::ReachStanding) ReachOut(game, grappler);
    const int victim = grappler.pGrappling;
    Run(game, grappler, StandingScripts());
    BringThirdMan(game, grappler, victim);
    Rewind(game, grappler);
    if (Anim::GroundGrapple.Has(grappler.pAnim)) DrawAnew(game, grappler, victim);  // the hold on the ground plays in this frame too
}

void GroundMoves(GameState& game, PlayerRecord& actor) { Run(game, actor, GroundScripts()); }
