#pragma once
#include <vector>

#include "core/range.h"
#include "core/table.h"

namespace Preset {
enum : int {
    Training, Confrontation, OneOnOne, BestOfThree, IronMan, LastLaugh, Submission, LastManStanding, ToTheDeath, FirstBlood, FistFight, ShootFight,
    TripleThreat, Handicap, TagTeam, TagElimination, SimultaneousTag, War, Elimination, BattleRoyal, CountdownBattleRoyal, CountdownElimination,
    EscapeToVictory, FurnitureSmash, SumoContest, NoDisqualification
};
constexpr int last = NoDisqualification;
}
namespace Aim {
enum : int { Aimless, FirstFall, BestOfThree, MostFalls, LastFall, Elimination };
constexpr Range SeveralFalls{BestOfThree, LastFall};
}
namespace Rules { enum : int { Hardcore, InsideRing, Strict }; }
namespace Teams { enum : int { Countdown = -1, Individuals, Sides, Tag }; }
namespace KnockOuts { enum : int { Ignored, NoHealth, TenCount }; }
namespace CountOuts { enum : int { Ignored, Fast, Slow, Elimination, Victory }; }
namespace Reward { enum : int { NonTitle = -1, AcknowledgeTitles, World, Inter, Tags, Trophy, Hair, LoserLeaves, WorldShot, InterShot, TagShot }; }
namespace WinStyle { enum : int { None, Pinfall, Submission, KnockOut, Blood, Escape, Disqualification, Furniture }; }

/// The rules and the booking of the match.
struct MatchSetup {
    int matchPreset = Preset::OneOnOne, matchSize = 0, matchGimmick = 0;
    int no_wrestlers = 2, no_refs = 1;
    int matchType = Aim::FirstFall, matchRules = Rules::Strict, matchTeams = Teams::Individuals;
    int matchPins = 1, matchSubs = 1, matchKOs = KnockOuts::Ignored, matchBlood = 0, matchCountOuts = CountOuts::Slow;
    int matchTimeLim = 0, matchSmashes = 0, matchFists = 0, matchReward = Reward::AcknowledgeTitles, matchInferno = 0;
    int matchLegit = 0, matchRated = 0, matchStartPromo = 0;
    std::vector<int> matchCast = std::vector<int>(21);  ///< by slot, from 1
};

/// Counted anew in every frame by the cast's update; read and cleared at the start of the next.
struct MatchTallies {
    int matchRemaining = 0;  ///< wrestlers not eliminated
    int matchActive = 0;     ///< those of them who have entered
    int matchSurvivor = 0;   ///< the last of them in slot order
};

/// How the match stands and how it ended.
struct MatchOutcome : MatchTallies {
    int matchState = 0;  ///< 0 before the bell, 1 under way, -1 over
    int matchPaused = 0;
    int matchEnter = 0, matchEnterTim = 75;
    int matchClock = 0, matchSecs = 0, matchMins = 0, matchShowMins = 0, matchShowSecs = 0;
    int matchBellTim = 0, matchDeclareTim = 0;
    int matchLeader = 0, matchHi = 0, matchCounter = 0;
    int matchWinner = 0, matchLoser = 0, matchFinalist = 0, matchWinStyle = WinStyle::None, matchScorer = 0;
    int matchBannedMove = 0, matchDamages = 0;
    int exitRest = 0;  ///< frames in which the key that skips does not leave the match
};

/// Which of the people the player drives, and what is shown of it.
struct HumanControl {
    int matchPlayer = 0, matchControlTim = 0;
};

/// One side of the match. In matches without teams every slot is a side of its own.
struct TeamRecord {
    static constexpr const char* kind = "The list of teams";
    int id = 0;
    int teamLegal = 0, teamSize = 0, teamFalls = 0;
};

struct MatchState : MatchSetup, MatchOutcome, HumanControl {
    Table<TeamRecord, 50> teams;
    int no_managers = 0;
    int matchCastSlot = 0;  ///< the slot for which somebody is being chosen
    int matchTrophy = 0, matchTeamTrophy = 0;
};
