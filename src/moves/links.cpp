#include "moves/links.h"

#include <algorithm>
#include <cmath>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/pose_table.h"
#include "core/game_state.h"

namespace {

bool IsHelper(const GameState& game, const PlayerRecord& body) {
    return std::any_of(game.players.begin(), game.players.end(), [&](const PlayerRecord& other) { return other.pGrappleAssist == body.id; });
}

bool HasHolder(const GameState& game, const PlayerRecord& body) { return body.pGrappler > 0 && game.players[body.pGrappler].pGrappling == body.id; }

bool Lies(const GameState& game, const PlayerRecord& body) {
    constexpr double upright = 45;
    return std::abs(PoseOf(game, body.pAnimFrame)[Slot::Hips].A) > upright;
}

}  // namespace

void DropOnGround(const GameState& game, PlayerRecord& body) {
    constexpr int writhesOnBack = 68, writhesFaceDown = 69;
    ChangeAnim(body, PoseOf(game, body.pAnimFrame)[Slot::Hips].A > 0 ? writhesFaceDown : writhesOnBack);
}

void FreeIfHeldByNobody(GameState& game, PlayerRecord& body) {
    if (game.screen != Screen::Match || body.pAnim != Anim::Held || HasHolder(game, body) || IsHelper(game, body)) return;
    body.pGrappler = body.pStretched = 0;
    body.pStagger = body.pX;
    if (Lies(game, body)) DropOnGround(game, body);
    else ChangeAnim(body, Anim::Stance);
}
