#include "career/mission_goal.h"

#include <algorithm>
#include <cctype>

#include "career/career.h"
#include "career/missions.h"
#include "career/records.h"
#include "characters/stats.h"
#include "core/game_state.h"
#include "ui/formatting.h"

namespace {

std::string Percent(int value) { return std::to_string(value) + "%"; }
std::string Dollars(int sum) { return "$" + DisplayFigure(sum); }

MissionGoal Percentage(int icon, const std::string& what, int now, int aim) { return {icon, what + " " + Percent(aim), "now " + Percent(now), now / 100.0, aim / 100.0}; }

MissionGoal StatGoal(const GameState& game, const CharacterRecord& person, int stat) {
    std::string name = StatWord(stat);
    name[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(name[0])));
    const bool isOfBody = stat >= Stat::Strength && stat <= Stat::Toughness;
    return Percentage(isOfBody ? MissionGoal::Body : MissionGoal::Fame, name, person.charStat[stat], game.gamTarget);
}

MissionGoal SavingsGoal(const GameState& game) {
    if (game.gamTarget <= 0) return {MissionGoal::Savings, "Get out of debt", {}};
    return {MissionGoal::Savings, "Save " + Dollars(game.gamTarget), "now " + Dollars(game.gamBank), game.gamBank / double(game.gamTarget), 1};
}

/// The bar begins where the roster stood as he asked.
MissionGoal RosterGoal(const GameState& game, int mission, int size) {
    const int growth = game.gamTarget - size;
    const double missing = std::max(mission == BookersMission::MorePeople ? growth : -growth, 0);
    return {MissionGoal::Roster, std::to_string(game.gamTarget) + " wrestlers", "now " + std::to_string(size), 1 - missing / int(MissionStep::People), 1};
}

MissionGoal SigningGoal(const GameState& game, const CharacterRecord& wanted) {
    return {MissionGoal::Signature, "Sign " + wanted.charName, game.feds[wanted.House()].fedShortName};
}

MissionGoal WrestlersGoal(const GameState& game, int mission) {
    switch (mission) {
        case WrestlersMission::Savings: return SavingsGoal(game);
        case WrestlersMission::LeaveSchool: return {MissionGoal::Signature, "Major contract", {}};
        case WrestlersMission::Title: return {MissionGoal::Title, "Win a title", {}};
        case WrestlersMission::Wins: return Percentage(MissionGoal::Fame, "Win rate", MatchRecord(game, 1), game.gamTarget);
        default: return StatGoal(game, game.characters[game.gamChar], mission);
    }
}

MissionGoal BookersGoal(const GameState& game, int mission) {
    const FederationRecord& house = game.feds[PlayersHouse(game)];
    switch (mission) {
        case BookersMission::Savings: return SavingsGoal(game);
        case BookersMission::Ratings: return Percentage(MissionGoal::Fame, "Ratings", house.fedPop, game.gamTarget);
        case BookersMission::Outsider: return SigningGoal(game, game.characters[game.gamTarget]);
        case BookersMission::Woman: return {MissionGoal::Signature, "Sign a woman", {}};
        case BookersMission::MorePeople: case BookersMission::FewerPeople: return RosterGoal(game, mission, house.fedSize);
        default: return StatGoal(game, game.characters[house.fedChamp[Title::World]], mission);
    }
}

}  // namespace

MissionGoal GoalOf(const GameState& game, int mission) { return Books(game) ? BookersGoal(game, mission) : WrestlersGoal(game, mission); }
bool IsAboutChampion(const GameState& game, int mission) { return Books(game) && mission >= Stat::Popularity && mission <= Stat::Happiness; }

std::string DescribeMission(const GameState& game) {
    if (game.gamMission <= 0) return {};
    if (IsMissionMet(game)) return "Goal reached, if it lasts";  // he judges next week
    const MissionGoal goal = GoalOf(game, game.gamMission);
    const std::string champion = IsAboutChampion(game, game.gamMission) ? "Champion: " : "", stands = goal.stands.empty() ? "" : " (" + goal.stands + ")";
    return champion + goal.words + stands + ", " + CountWeeks(std::max(game.gamDeadline - game.gamDate, 0));
}
