#pragma once

struct GameState;

/// What the boss wants within some weeks; gamMission. 1 to 8 is a stat of that number: a wrestler's own, or that of a booker's world champion.
namespace WrestlersMission { enum : int { Savings = 9, LeaveSchool, Title, Wins, last = Wins }; }
namespace BookersMission { enum : int { Savings = 9, Ratings, Outsider, Woman, MorePeople, FewerPeople, last = FewerPeople }; }

/// How far from here his aim lies: percent of a stat or of victories, or people more or fewer.
namespace MissionStep { enum : int { Percent = 5, People = 3 }; }

int AimOf(const GameState&, int mission);  ///< gamTarget, once he has set the deadline
bool IsMissionMet(const GameState&);  ///< the one that runs
void CallOffMission(GameState&, int character);  ///< if the owner wanted him, and nobody can have him any more
