/*
 * Keeps a fixed set of puddles, each with one sprite made at loading and used again and again.
 * CreatePool takes the next slot in turn and fills it, and PoolCycle lets those in use fade and
 * shrink until they vanish.
 */
#include "arena/effect_styles.h"
#include "arena/effects.h"
#include "arena/ring_geometry.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

constexpr int onCanvas = 190100, onFloor = 100;  // depths: over the floor they lie on, under whoever stands there

// The opacity a puddle starts with, which also limits how long it lasts.
double Thickness(int style) {
    const bool thin = style == EffectStyle::Foam || style == EffectStyle::Water || style == EffectStyle::Yellow;
    return thin ? 0.5 : 0.75;
}

/// No pool climbs the wall behind the ring or behind the hall.
double OnTheFloor(const GameState& game, double x, double line) {
    const bool overRing = game.arenaRing > 0 && Within(x, game.ringDimX[Ring::BackLeft], game.ringDimX[Ring::BackRight]);
    // A greater y is nearer to the front, so the maximum moves a puddle forward from the wall.
    return std::max<double>(line, overRing ? BackApronY(game) : game.enterY + 15);
}

bool LiesInRing(const GameState& game, const PoolRecord& pool) {
    return game.arenaRing > 0 && BetweenFrontPosts(game, pool.poolX) && pool.poolY <= FrontApronY(game);
}

void SizeSprite(PoolRecord& pool) {
    // A direction of -1 mirrors the picture through a negative scale.
    pool.poolSprite->scaleX = pool.poolSizeX * pool.poolDir;
    pool.poolSprite->scaleY = pool.poolSizeY;
}

void EndPool(PoolRecord& pool) {
    pool.poolState = 0;
    pool.poolSprite->visible = false;
}

void Dry(const GameState& game, PoolRecord& pool) {
    // By fading alone, 0.75 lasts some 930 frames and 0.5 some 600. A size of 0.5 is gone after
    // about 450, so a small puddle ends by shrinking.
    constexpr double fades = 0.00075, shrinks = 0.001, gone = 0.05;
    pool.poolSprite->MoveTo(game.camX + pool.poolX, game.camY + pool.poolY);
    pool.poolAlpha -= fades;
    pool.poolSizeX -= shrinks;
    pool.poolSizeY -= shrinks;
    pool.poolSprite->alpha = pool.poolAlpha;
    SizeSprite(pool);
    if (pool.poolAlpha < gone || pool.poolSizeX < gone || pool.poolSizeY < gone) EndPool(pool);
}

}  // namespace

void LoadPools(GameState& game) {
    game.pools.SetCount(game.no_pools);
    for (int cyc = 1; cyc <= game.no_pools; ++cyc) {
        PoolRecord& pool = game.pools.Renew(cyc);
        pool.poolSprite = Clip(game, "PuddleFX");
        pool.poolSprite->visible = false;
        pool.poolLogID = LogEntity(game, &*pool.poolSprite, onFloor - cyc);
        pool.poolDir = game.random.OneIn(2) ? 1 : -1;
    }
}

void CreatePool(GameState& game, int style, double size, double displayX, double displayY) {
    // An empty list must leave here, or the remainder below would divide by zero.
    if (game.pools.Count() == 0 || size <= 0.1 || !IsAllowed(game, style)) return;
    // Runs from 1 to the count and then starts again, so a new puddle replaces the oldest one even
    // if that isn't dry yet.
    game.poolRotor = game.poolRotor % game.pools.Count() + 1;
    PoolRecord& pool = game.pools[game.poolRotor];
    pool.poolState = 1;
    pool.poolAlpha = Thickness(style);
    pool.poolDir = game.random.OneIn(2) ? 1 : -1;
    pool.poolSizeX = size * (0.75 + game.random.Real() / 2);
    // Width and height are drawn apart, each between 75 and 125 percent of the size.
    pool.poolSizeY = size * (0.75 + game.random.Real() / 2);
    pool.poolX = displayX;
    pool.poolY = OnTheFloor(game, displayX, displayY);
    ShowStyle(*pool.poolSprite, style, pool.poolAlpha);
    SizeSprite(pool);
    pool.poolSprite->MoveTo(game.camX + pool.poolX, game.camY + pool.poolY);
    // A slot may change between canvas and floor, so its depth is set anew once its place is
    // known. Subtracting the id gives puddles on the same ground different depths.
    game.unsortedEntities[pool.poolLogID].displayZ = (LiesInRing(game, pool) ? onCanvas : onFloor) - pool.id;
}

void PoolCycle(GameState& game) {
    for (PoolRecord& pool : game.pools)
        if (pool.poolState > 0) Dry(game, pool);
}
