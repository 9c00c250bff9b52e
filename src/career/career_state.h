#pragma once
#include "core/table.h"

namespace Show { enum : int { None, Taping, PayPerView, Tournament, InterPromotional, Charity, Memorial, Injured = 10 }; }  // gamSchedule
namespace Career { enum : int { None = 0, Wrestler = 1, Booker = 2 }; }

/// How the crowd likes the match in progress.
struct EntertainmentMeter {
    double entScore = 0, entHardcore = 0;
};

/// The career in progress.
struct CareerState : EntertainmentMeter {
    int gamMode = Career::None;    ///< what is being played
    int gamActive = Career::None;  ///< which career is saved
    int gamChar = 0;               ///< the player's own character
    int gamDate = 1, gamYear = 2012;  ///< the week, 1..48
    ListFrom1<int, 48> gamSchedule;
    ListFrom1<int, 48> gamOpponent;  ///< by week; below 0 minus a rival federation
    ListFrom1<int, 48> gamPromo;     ///< by week: the speech that opens the match
    int gamSaved = 1, gamMeetings = 0;
    int gamCard = 0, gamSegment = 1, gamTutorial = 0, no_segments = 1;
    int gamBank = 0;
    int gamMission = 0, gamAttendance = 0;
    ListFrom1<int, 8> gamArena;  ///< the look of the week's arena
    int gamBlackOut = 0;  ///< 1 once the lights have gone out this week
    int entDisplay = 0;
};
