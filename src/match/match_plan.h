#pragma once
#include "arena/arena_state.h"
#include "match/match_state.h"

/// All that is set up before a match: its rules, its arena and what lies round the ring.
struct MatchPlan {
    MatchSetup match;
    ArenaRecord arena;
    int no_items = 0, itemSelection = 0, itemLayout = 0, no_weaps = 0, weapSelection = 0, weapLayout = 0;
};

MatchPlan PlanOf(const GameState&);
void FollowPlan(GameState&, const MatchPlan&);
