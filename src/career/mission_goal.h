#pragma once
#include <string>

struct GameState;

/// What the boss wants, in a few words. Where the player stands and where he has to get are parts of a whole bar; without an aim there is no bar.
struct MissionGoal {
    enum Icon : int { Body = 1, Savings, Title, Signature, Fame, Roster };
    int icon;
    std::string words;
    std::string stands;  ///< "now 78%", or where the man works who is to be signed; nothing when there is nothing to say
    double now = 0, aim = 0;
};
MissionGoal GoalOf(const GameState&, int mission);  ///< it may be asked for only just now

bool IsAboutChampion(const GameState&, int mission);
std::string DescribeMission(const GameState&);  ///< the one that runs: how it stands, and how long it still may take
