#pragma once
#include "career/mission_goal.h"

/// What there is to know of a mission but when the boss thinks of it and what he says.
struct Mission {
    int (*aim)(const GameState&, int mission);           ///< gamTarget; 0 where nothing is counted
    bool (*isMet)(const GameState&, int mission);
    MissionGoal (*goal)(const GameState&, int mission);
    std::string (*told)(const GameState&, int mission);  ///< in the news: "win a title"
};

const Mission& FindMission(const GameState&, int mission);  ///< of the player's kind of career
