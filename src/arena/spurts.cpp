/*
 * Shows short bursts of blood, foam and the like from a fixed set of sprites. LoadSpurts has to
 * run first; after that CreateSpurt and SpurtFromLimb start a burst through BeginSpurt, and
 * SpurtCycle advances the running ones until the last frame, where they vanish and may leave a
 * pool. Positions are kept without the camera offset, which is added when the sprite is moved.
 */
#include "arena/effect_styles.h"
#include "arena/effects.h"
#include "arena/ring_geometry.h"
#include "bodies/figure/pose_table.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

namespace {

constexpr int lastFrame = 9;
constexpr int slowly = 1, fast = 2;  // most frames that it advances at once

// Beside the ring and behind its front edge the depth comes from BehindRing, elsewhere the ground
// line serves directly.
double DepthOf(const GameState& game, const SpurtRecord& spurt) {
    const bool besideRing = spurt.spurtX < game.ringDimX[Ring::ApronBackLeft] || spurt.spurtX > game.ringDimX[Ring::ApronBackRight];
    const bool behindFront = spurt.spurtGround <= FrontEdge(game) - 5;
    return game.arenaRing > 0 && besideRing && behindFront ? BehindRing(spurt.spurtGround) : spurt.spurtGround;
}

void LeavePool(GameState& game, const SpurtRecord& spurt) {
    const double spread = spurt.spurtType == EffectStyle::Blood ? 2 : 1, size = spurt.spurtSize * game.random.Real() * spread;
    // The pool lands on the side to which the burst points, up to 25 px away for a size of 0.5.
    const int way = Rnd(game, 0, Whole(50 * spurt.spurtSize)) * spurt.spurtDir;
    CreatePool(game, spurt.spurtType, size, spurt.spurtX + way, spurt.spurtGround);
}

void Spray(GameState& game, SpurtRecord& spurt) {
    Picture& sprite = *spurt.spurtSprite;
    // The cap makes the counter stop exactly on the last frame, which the test below relies on:
    // from 8, a step of 2 still gives 9.
    spurt.spurtTim = std::min(spurt.spurtTim + Rnd(game, 1, spurt.spurtSpeed), lastFrame);
    sprite.frame = spurt.spurtTim;
    if (spurt.spurtTim == lastFrame) {
        spurt.spurtState = 0;
        sprite.visible = false;
        if (game.random.OneIn(2)) LeavePool(game, spurt);
    }
    // A burst on a limb follows it in each cycle, but its ground line and depth stay as they were
    // at the start. The pool above is left before this step, so it uses the position from the
    // cycle before.
    if (const Picture* limb = sprite.hangsOn) {
        spurt.spurtX = limb->x - game.camX;
        spurt.spurtY = limb->y - game.camY;
    }
    sprite.MoveTo(game.camX + spurt.spurtX, game.camY + spurt.spurtY);
}

void Dress(Picture& sprite, const SpurtRecord& spurt) {
    ShowStyle(sprite, spurt.spurtType, spurt.spurtAlpha);
    // The slot may have hung on somebody's limb in its last use. SpurtFromLimb attaches it again
    // after this.
    sprite.hangsOn = nullptr;
    sprite.frame = 1;
    sprite.scaleX = spurt.spurtSize * spurt.spurtDir;
    sprite.scaleY = spurt.spurtSize;
    sprite.turn = spurt.spurtAngle;
}

/// The next in turn begins; nothing when none can be shown.
SpurtRecord* BeginSpurt(GameState& game, int style, double size, int dir, double angle, EffectPlace place) {
    // The count is checked here because the rotation below divides by it.
    if (game.screen != Screen::Match || game.spurts.Count() == 0 || size <= 0.1 || !IsAllowed(game, style)) return nullptr;
    // Slots run from 1, so with five of them 4 leads to 5 and 5 back to 1. A burst that still
    // plays in that slot is cut short.
    game.spurtRotor = game.spurtRotor % game.spurts.Count() + 1;
    SpurtRecord& spurt = game.spurts[game.spurtRotor];
    ProduceSound(game, sBleed, place.x, place.y, game.random.Real() / 4);
    spurt.spurtType = style;
    spurt.spurtState = 1;
    spurt.spurtTim = 0;
    spurt.spurtSpeed = fast;
    spurt.spurtDir = dir != 0 ? dir : game.random.OneIn(2) ? 1 : -1;
    spurt.spurtSize = size;
    spurt.spurtAngle = angle;
    spurt.spurtAlpha = style == EffectStyle::Foam ? 0.5 : 0.75;
    spurt.spurtX = place.x;
    spurt.spurtY = place.y;
    // A z of 0 means that no ground line was given, and y takes its place.
    spurt.spurtGround = place.z > 0 ? place.z : place.y;
    // DepthOf reads spurtX and spurtGround, so both must be set by now.
    spurt.spurtZ = DepthOf(game, spurt);
    Dress(*spurt.spurtSprite, spurt);
    game.unsortedEntities[spurt.spurtLogID].displayZ = Whole(spurt.spurtZ * 1000);
    return &spurt;
}

/// Which way a limb points in the present pose.
int SideOf(const GameState& game, const PlayerRecord& body, int limb) { return PoseOf(game, body.pAnimFrame)[limb].D * body.pDir; }

}  // namespace

void LoadSpurts(GameState& game) {
    // Stands in as the sorting depth until BeginSpurt enters a real one.
    constexpr int farAway = 1000 * 1000;
    game.spurts.SetCount(game.no_spurts);
    for (int cyc = 1; cyc <= game.no_spurts; ++cyc) {
        SpurtRecord& spurt = game.spurts.Renew(cyc);
        spurt.spurtSprite = Clip(game, "SpurtFX");
        spurt.spurtSprite->visible = false;
        spurt.spurtLogID = LogEntity(game, &*spurt.spurtSprite, farAway);
    }
}

void CreateSpurt(GameState& game, int style, double size, int dir, double angle, EffectPlace place) { BeginSpurt(game, style, size, dir, angle, place); }

void SpurtFromLimb(GameState& game, const PlayerRecord& body, int limb, int dir, int style, double size, int slow) {
    if (game.spurts.Count() == 0 || body.id == 0 || limb == 0) return;
    const Picture& from = *body.pLimb[limb];
    // Without a dir the burst flies to a random side at a random tilt. With one it follows the way
    // the limb points, or the opposite for -1, tilted by 10, starting 5 px ahead and running
    // slowly.
    const int side = dir != 0 ? SideOf(game, body, limb) * dir : game.random.OneIn(2) ? 1 : -1;
    const double angle = dir != 0 ? 10 * side : Rnd(game, -45, 45), ahead = dir != 0 ? 5 * side : 0;
    SpurtRecord* spurt = BeginSpurt(game, style, size, side, from.turn + angle, {from.x - game.camX + ahead, from.y - game.camY, body.pGround + 1});
    if (!spurt) return;
    // This must follow BeginSpurt, where Dress clears the link.
    spurt->spurtSprite->hangsOn = &from;
    if (dir != 0 || slow > 0) spurt->spurtSpeed = slowly;
}

void ImpactSpurt(GameState& game, const PlayerRecord& body, int limb) {
    if (game.random.OneIn(2)) {
        // A draw of 0.2 or less gives a size of at most 0.1, and BeginSpurt then shows nothing.
        const double size = game.random.Real() / 2;
        SpurtFromLimb(game, body, limb, 0, Rnd(game, EffectStyle::Foam, EffectStyle::Yellow), size);
    }
    // The chance grows by a quarter with each step of pBlood, so from 4 on blood is certain when
    // gore is allowed.
    if (body.pBlood > 0 && game.optGore > 0 && Rnd(game, 1, 4) <= body.pBlood) SpurtFromLimb(game, body, limb, 0, EffectStyle::Blood, game.random.Real() / 2);
}

void SpurtCycle(GameState& game) {
    for (SpurtRecord& spurt : game.spurts)
        if (spurt.spurtState > 0) Spray(game, spurt);
}
