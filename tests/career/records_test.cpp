/*
 * Puts questions about a wrestler's past and coming weeks to small hand-made years and compares
 * the answers: streaks, records, speeches already used, free dates and titles at stake. Year fills
 * a whole schedule; a test then writes the few weeks that matter and calls the function under
 * test. Several tests go on changing the same year, so their lines depend on those before them.
 */
#include "career/records.h"

#include <gtest/gtest.h>

#include "career/titles.h"
#include "core/game_state.h"

namespace {

constexpr int lastShow = 9;

/// A wrestler's year up to week 9, of which he won some.
struct Year : GameState {
    Year() {
        gamMode = Career::Wrestler;
        gamChar = 1;
        gamDate = lastShow;
        for (int week = 1; week <= 48; ++week) gamSchedule[week] = Show::Taping;
    }
    // The opponent of a week is 100 plus its number, so an answer shows which week it came from:
    // 106 is week 6.
    explicit Year(std::initializer_list<std::pair<int, int>> results) : Year() {
        for (const auto& [week, result] : results) gamResult[week] = result, gamOpponent[week] = 100 + week;
    }
};

}  // namespace

TEST(Record, AStreakReachesFromTheFirstWinOfTheRunToTheLatest) {
    // Both ends count: weeks 3 to 7 make 7 - 3 + 1 = 5. In the fourth case the loss in week 3 cuts
    // off the win before it, which leaves weeks 5 to 8, or 4.
    EXPECT_EQ(FindStreak(Year{{3, 1}, {7, 1}}), 5) << "weeks without a decision count too";
    EXPECT_EQ(FindStreak(Year{{4, 1}}), 0) << "one win is none";
    EXPECT_EQ(FindStreak(Year{{2, 1}, {3, 1}, {4, -1}}), 0);
    EXPECT_EQ(FindStreak(Year{{2, 1}, {3, -1}, {5, 1}, {8, 1}}), 4);
    EXPECT_EQ(FindStreak(Year{{2, 1}, {lastShow, 1}}), 0) << "today's does not count yet";
}

TEST(Record, TellsHowTheYearWent) {
    Year year{{2, 1}, {4, -1}, {6, 1}};
    for (int week : {1, 3, 5, 7}) year.gamSchedule[week] = Show::None;
    year.gamSchedule[8] = Show::Injured;
    EXPECT_EQ(MatchRecord(year, 0), 3);
    // Two wins in three decided weeks are 66.67 percent, cut to 66.
    EXPECT_EQ(MatchRecord(year, 1), 66);
    EXPECT_EQ(LastResult(year), 1);
    EXPECT_EQ(LastOpponent(year), 106);
    year.gamResult[lastShow] = -1;
    EXPECT_EQ(LastResult(year), -1) << "today counts once it is decided";
    EXPECT_EQ(LastOpponent(year), 106) << "he met nobody who was named";
    // Week 8 has an opponent but no decision, and as the later meeting it outweighs the win in
    // week 2.
    year.gamOpponent[8] = 102;
    EXPECT_EQ(OpponentHistory(year, 102), 0) << "they drew the last time";
    EXPECT_EQ(OpponentHistory(year, 104), -1);
    EXPECT_EQ(OpponentHistory(year, 0), 0);
    // No week lies before the first, so the percentage has nothing to divide by and must come out
    // as 0.
    year.gamDate = 1;
    EXPECT_EQ(MatchRecord(year, 1), 0);
}

TEST(Record, ASpeechIsOldForFourWeeks) {
    Year year;
    for (int held : {4, 5, 8, 9}) {
        year.gamPromo[held] = 231;
        EXPECT_EQ(PromoUsed(year, 231), held >= 5 && held <= 8) << held;
        year.gamPromo[held] = 0;
    }
}

TEST(FreeDate, IsAShowWithNothingBooked) {
    Year year;
    // Weeks 9, 10 and 11 are each ruled out by something else: an opponent, a match, the kind of
    // show.
    year.gamOpponent[9] = 5;
    year.gamMatch[10] = 2;
    year.gamSchedule[11] = Show::Charity;
    EXPECT_EQ(NextFreeDate(year, 9), 12);
    EXPECT_EQ(NextFreeDate(year, 49), 0);
    year.gamOpponent[9] = 0;
    EXPECT_EQ(NextFreeDate(year, 9), 9);
    year.screen = Screen::Meeting;
    year.gamMeetings = 4;
    EXPECT_EQ(NextFreeDate(year, 9), 12) << "today's match is over";
}

TEST(RemoveOpponent, LeavesTodaysMatchOnceTheMeetingsAreOver) {
    for (const auto& [meetings, staysToday] : {std::pair{3, false}, {4, true}}) {
        Year year;
        year.gamMeetings = meetings;
        for (int week : {8, 9, 20}) year.gamOpponent[week] = 7, year.gamMatch[week] = 3;
        RemoveOpponent(year, 7);
        EXPECT_EQ(year.gamOpponent[8], 7);
        EXPECT_EQ(year.gamOpponent[9] == 7, staysToday);
        EXPECT_EQ(year.gamOpponent[20], 0);
        EXPECT_EQ(year.gamMatch[20], -1);
        EXPECT_EQ(year.gamSchedule[20], Show::Taping);
    }
}

TEST(TitleHolders, AreThoseOfHisOwnHouse) {
    Year year;
    for (int member : {0, 1, 2, 3, 4}) year.characters[member].charFed = 2;
    year.feds[2].fedChamp = {{0, 1, 2, 1, 0, 0}};
    year.feds[2].fedBeltName[1] = "World";
    year.feds[2].fedBeltName[2] = "Television";
    EXPECT_EQ(TitleHolder(year, 1), Belt::World) << "the greatest of several";
    EXPECT_EQ(TitleHolder(year, 0), Belt::None) << "a vacant title is nobody's";
    EXPECT_EQ(DescribeTitle(year, 1), "World ");
    EXPECT_EQ(DescribeTitle(year, 2), "Television ");
    EXPECT_EQ(DescribeTitle(year, 3), "");
    // A title is at stake whichever of the two holds it, and the greater one counts when both are
    // champions. The tag title is at stake among four wrestlers but not among six, and against
    // character 50, who is not of the house, nothing is.
    const struct { int character, opponent, teams, wrestlers, title; } matches[] = {
        {3, 1, Teams::Individuals, 3, Belt::World}, {2, 3, Teams::Individuals, 2, Belt::Inter}, {2, 1, Teams::Individuals, 2, Belt::World},
        {3, 4, Teams::Individuals, 2, Belt::None}, {1, 3, Teams::Tag, 4, Belt::Tag}, {1, 3, Teams::Tag, 6, Belt::None}, {1, 50, Teams::Individuals, 2, Belt::None}};
    for (const auto& match : matches) {
        year.matchTeams = match.teams;
        year.no_wrestlers = match.wrestlers;
        EXPECT_EQ(TitleMatch(year, match.character, match.opponent), match.title) << match.character << " meets " << match.opponent;
    }
}
