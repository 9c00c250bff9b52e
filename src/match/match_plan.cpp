/*
 * Copies the setup of a match out of the game state and puts it back later.
 */
#include "match/match_plan.h"

#include "core/game_state.h"

MatchPlan PlanOf(const GameState& game) {
    return {game, game, game.no_items, game.itemSelection, game.itemLayout, game.no_weaps, game.weapSelection, game.weapLayout};
}

void FollowPlan(GameState& game, const MatchPlan& plan) {
    // The cast picks one base of the game state, so the assignment replaces that part and leaves
    // the rest alone.
    static_cast<MatchSetup&>(game) = plan.match;
    static_cast<ArenaRecord&>(game) = plan.arena;
    game.no_items = plan.no_items, game.itemSelection = plan.itemSelection, game.itemLayout = plan.itemLayout;
    game.no_weaps = plan.no_weaps, game.weapSelection = plan.weapSelection, game.weapLayout = plan.weapLayout;
}
