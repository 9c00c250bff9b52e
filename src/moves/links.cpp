/*
 * Keeps the ties between bodies true at both ends. A tie is a pair of slot numbers, one in each
 * record, and it counts only while both name each other and the holder is still in a grappling
 * state. FreeIfHeldByNobody tests this for one body, first as holder and then as held, and lets go
 * of what fails; LeaveTeam and Uncouple cut ties without asking.
 */
#include "moves/links.h"

#include <algorithm>
#include <cmath>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/pose_table.h"
#include "core/game_state.h"

namespace {

/// Climbing he may drag the other along.
bool IsInGrapple(const PlayerRecord& body) {
    return body.pAnim == Anim::Held || Anim::Climb.Has(body.pAnim) || Anim::StandingGrapple.Has(body.pAnim) || Anim::GroundGrapple.Has(body.pAnim);
}

bool HasHolder(const GameState& game, const PlayerRecord& body) {
    const PlayerRecord& holder = game.players[body.pGrappler];
    // Slot 0 stands for nobody, and the id test keeps it from passing as a holder.
    return holder.id > 0 && holder.pGrappling == body.id && IsInGrapple(holder);
}

/// He got away, or the holder does something else by now.
bool StillHolds(const GameState& game, const PlayerRecord& holder) { return game.players[holder.pGrappling].pGrappler == holder.id && IsInGrapple(holder); }

void LoseGrip(GameState& game, PlayerRecord& holder) {
    PlayerRecord& held = game.players[holder.pGrappling];
    // Somebody else may have taken hold of him meanwhile, and that newer grip must survive.
    if (held.pGrappler == holder.id) held.pGrappler = 0;
    holder.pGrappling = 0;
}

/// Partners and second victims go with the man who names them, as long as he grapples.
bool HasLeader(const GameState& game, const PlayerRecord& body) {
    return std::any_of(game.players.begin(), game.players.end(), [&](const PlayerRecord& other) { return other.pGrappleAssist == body.id && IsInGrapple(other); });
}

bool Lies(const GameState& game, const PlayerRecord& body) {
    constexpr double upright = 45;
    // Exactly 45 degrees still counts as upright; 46 either way is lying.
    return std::abs(PoseOf(game, body.pAnimFrame)[Slot::Hips].A) > upright;
}

}  // namespace

void DropOnGround(const GameState& game, PlayerRecord& body) {
    // The sign of the hips' angle tells the side: 90 puts him on his front, -90 or 0 on his back.
    ChangeAnim(body, PoseOf(game, body.pAnimFrame)[Slot::Hips].A > 0 ? Anim::FlatOnFront : Anim::FlatOnBack);
}

void LeaveTeam(GameState& game, const PlayerRecord& body) {
    for (PlayerRecord& other : game.players)
        if (other.pGrappleAssist == body.id) other.pGrappleAssist = 0;
}

void Uncouple(GameState& game, PlayerRecord& body) {
    // The far ends go first, because his own fields are the indexes that lead to them; cleared
    // earlier, they would all point at slot 0.
    if (body.pGrappling > 0) game.players[body.pGrappling].pGrappler = 0;
    if (body.pGrappler > 0) game.players[body.pGrappler].pGrappling = 0;
    if (body.pPinning > 0) game.players[body.pPinning].pPinner = 0;
    if (body.pPinner > 0) game.players[body.pPinner].pPinning = 0;
    body.pGrappling = body.pGrappler = body.pPinning = body.pPinner = body.pGrappleAssist = 0;
}

void FreeIfHeldByNobody(GameState& game, PlayerRecord& body) {
    if (game.screen != Screen::Match) return;
    if (body.pGrappling > 0 && !StillHolds(game, body)) LoseGrip(game, body);
    if (body.pAnim != Anim::Held || HasHolder(game, body) || HasLeader(game, body)) return;
    LeaveTeam(game, body);
    // The former holder may have gone on to another man, so his side is cleared only if it still
    // names this body. This must come before pGrappler is zeroed.
    if (game.players[body.pGrappler].pGrappling == body.id) game.players[body.pGrappler].pGrappling = 0;
    body.pGrappler = body.pStretched = 0;
    // A stagger aimed at his own place leaves him no distance to cover.
    body.pStagger = body.pX;
    if (Lies(game, body)) DropOnGround(game, body);
    else ChangeAnim(body, Anim::Stance);
}
