#pragma once
#include <memory>
#include <string>
#include <type_traits>
#include <vector>

#include "core/range.h"
#include "core/table.h"

/// What a week brings; gamSchedule.
namespace Show {
enum : int { None, Taping, PayPerView, Tournament, InterPromotional, Charity, Memorial, Injured = 10 };
constexpr Range Any{Taping, Injured - 1};
}
namespace Career { enum : int { None = 0, Wrestler = 1, Booker = 2 }; }

/// A value for each week of the year, 1..48. Any other week is free and empty: it can be read, and holds nothing.
template <class Value, int nothing = 0>
struct ByWeek {
    Value values[49];

    ByWeek() {
        for (Value& value : values) value = Nothing();
    }
    static Value Nothing() {
        if constexpr (std::is_same_v<Value, int>) return nothing;
        else return {};
    }
    Value& operator[](int week) {
        if (week >= 1 && week <= 48) return values[week];
        return values[0] = Nothing();
    }
    const Value& operator[](int week) const {
        static const Value free = Nothing();  // entry 0 may still hold what was written to no week
        return week >= 1 && week <= 48 ? values[week] : free;
    }
};

/// The career in progress.
struct CareerRecord {
    int gamMode = Career::None;    ///< what is being played
    int gamActive = Career::None;  ///< which career is saved
    int gamChar = 200;             ///< the player's own character
    int gamDate = 1, gamYear = 2012, gamStartYear = 2012;  ///< the week, 1..48
    int gamBank = 10000, gamBankMilestone = 0;  ///< his own money, or his house's; the savings that the news last spoke of
    int gamManagerCut = 10;      ///< percent of what he earns
    int gamCostumeChanges = 0;   ///< what this week's new looks cost
    int gamTicket = 12, gamAttendance = 0;
    int gamBlackOut = 0;  ///< 1 once the lights have gone out this week
    int gamMission = 0, gamTarget = 0, gamDeadline = 0;
    ListFrom1<int, 7> gamRights;  ///< what was paid for each deal, 0 not sold
    int gamSaved = 1, gamMeetings = 0;
    std::vector<int> gamHeard;  ///< each talk as often as it was heard, which decides on its words
    int gamNextDate = 0;         ///< the next show week that is free
    int gamMetBefore = 0;        ///< whom the player has met tonight, while he wrestles once more
    ListFrom1<int, 8> gamArena;  ///< the look of the week's arena
};

/// What is booked in each week, and how it went.
struct Calendar {
    ByWeek<int> gamSchedule;   ///< what kind of show
    ByWeek<int, -1> gamMatch;  ///< the preset, -1 none
    ByWeek<int> gamMatchSize, gamGimmick;
    ByWeek<int> gamOpponent;   ///< below 0 minus a rival federation
    ByWeek<int> gamPromo;      ///< the speech that opens the match
    ByWeek<int> gamPromoPerspective, gamPromoVariable;
    ByWeek<int> gamResult;     ///< 1 won, -1 lost; the booker's is the score of the show
    ByWeek<int> gamDraw, gamCity;
    ByWeek<int> gamBestMatchScore, gamBestMatchChar;
    ByWeek<std::string> gamBestMatchDescribe;
};

/// How the matches of tonight's show went.
struct PlayedSegments {
    int gamSegments = 0;
    ListFrom1<int, 8> segScore, segChar;
    ListFrom1<double, 8> segHardcore;
    ListFrom1<std::string, 8> segDescription;
};

/// The booker's card of tonight's show, and the training card.
struct ShowCard : PlayedSegments {
    int gamCard = 0, gamSegment = 1, gamTutorial = 0;
    int no_segments = 1;  ///< planned
};

/// The week's television: what each federation's show and its rivals draw.
struct TVChart {
    static constexpr int no_shows = 30;
    ListFrom1<std::string, no_shows> showName;
    ListFrom1<double, no_shows> showPop;
    ListFrom1<int, no_shows> showRanked, showOldRank;
    ListFrom1<int, no_shows> chartShow;  ///< by rank
};

/// How the crowd likes the match in progress.
struct EntertainmentMeter {
    int entDisplay = 2;  ///< 0 hidden, 1 stars, 2 stars and score
    int entLevel = 2;
    int entHype = 0, entWorkers = 0, entPotential = 0;
    int entBored = 0, entBoreTim = 0;
    int entClose = 0, entChemistry = 0, entFeud = 0;
    double entScore = 0, entHardcore = 0;
    int entTotal = 0, entEndScore = 0;  ///< for each of those who work; below 0 not locked
};

/// A week's money, line by line: [1] what it is, [0] what is shown so far.
struct FinanceSheet {
    ListFrom1<ListFrom1<int, 1>, 7> gamFinances;
};

/// A drill in the gym.
struct Drill {
    int trainState = 0;  ///< 0 not begun, 1 under way, -1 over
    int trainProgress = 0, trainExpect = 0;
    int trainInput = 0, trainOldInput = 0;
    int trainOldStat = 0, trainChance = 1;
};

struct CareerState : CareerRecord, Calendar, ShowCard, TVChart, EntertainmentMeter, FinanceSheet, Drill {
    std::shared_ptr<const struct WorldBeforeCareer> worldBefore;  ///< while a generated career can still be dropped
};
