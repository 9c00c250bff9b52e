#include "moves/moves.h"

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/double_teams.h"
#include "moves/links.h"
#include "moves/reach.h"
#include "moves/standing_moves.h"

namespace {

/// A move that takes over within a frame draws it alone: lifts and bends of both would add up.
void DrawAnew(GameState& game, PlayerRecord& grappler, int victim) {
    for (PlayerRecord* body : {&grappler, &game.players[victim]}) {
        if (body->id == 0) continue;
        Reset<PoseOverrides>(*body);
        body->pOverrideZ = 0;
    }
}

/// In a state that no move serves nobody can be held.
void LetGo(GameState& game, PlayerRecord& grappler) {
    Uncouple(game, grappler);
    ChangeAnim(grappler, Anim::Stance);
}

template <class Kind>
void Run(GameState& game, PlayerRecord& grappler, std::span<const Script<Kind>> scripts) {
    const int victim = grappler.pGrappling;
    int playing = grappler.pAnim;
    bool served = playing < Anim::LockUp;  // his reach may have ended, or somebody has caught his arm
    for (const Script<Kind>& script : scripts) {
        if (!script.Serves(grappler.pAnim)) continue;
        if (grappler.pAnim != playing) DrawAnew(game, grappler, victim);
        playing = grappler.pAnim;
        Kind move(game, grappler);
        (move.*script.run)();
        served = true;
    }
    if (!served) LetGo(game, grappler);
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

void GroundMoves(GameState& game, PlayerRecord& actor) {
    const int victim = actor.pGrappling;
    Run(game, actor, GroundScripts());
    BringThirdMan(game, actor, victim);  // a hold may have taken him down with them
}
