/*
 * Puts the running mission into one line of text from the goal that its row in the table gives:
 * champion prefix, words, standing and time left.
 */
#include "career/mission_goal.h"

#include "career/career.h"
#include "career/missions.h"
#include "career/missions_table.h"
#include "core/game_state.h"
#include "ui/formatting.h"

MissionGoal GoalOf(const GameState& game, int mission) { return FindMission(game, mission).goal(game, mission); }
bool IsAboutChampion(const GameState& game, int mission) { return Books(game) && mission >= Stat::Popularity && mission <= Stat::Happiness; }

std::string DescribeMission(const GameState& game) {
    if (game.gamMission <= 0) return {};
    if (IsMissionMet(game)) return "Goal reached, if it lasts";  // he judges next week
    const MissionGoal goal = GoalOf(game, game.gamMission);
    const std::string champion = IsAboutChampion(game, game.gamMission) ? "Champion: " : "", stands = goal.stands.empty() ? "" : " (" + goal.stands + ")";
    // Zero or less reads as "this week": deadline 12 in week 12 leaves 0, while week 9 leaves 3.
    const int weeks = game.gamDeadline - game.gamDate;
    return champion + goal.words + stands + ", " + (weeks > 0 ? CountWeeks(weeks) : "this week");
}
