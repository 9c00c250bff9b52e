#include "bodies/figure/rendering.h"
#include "core/game_state.h"

namespace {
/// What is registered lies below everything that is not: texts, menus, meters.
constexpr double belowTheRest = 1e9;
}  // namespace

void ResetDepth(GameState& game) { game.unsortedEntities.clear(); }

int LogEntity(GameState& game, Picture* sprite, int displayZ) {
    game.unsortedEntities.push_back({sprite, displayZ});
    return static_cast<int>(game.unsortedEntities.size()) - 1;
}

void DepthSorting(GameState& game) {
    for (const Entity& entity : game.unsortedEntities)
        if (entity.sprite) entity.sprite->depth = entity.displayZ - belowTheRest;
}
