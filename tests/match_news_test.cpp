/*
 * Sets up the result of a match by hand, lets FindMatchNews turn it into calendar entries, health,
 * work and sentences on the card, and checks those records. CareerMatch::End writes the result and
 * makes the call; one test calls FindMatchNews without it, to stand for a match that was left
 * early. The last test is about the news page, where CarryOver moves a person's values step by
 * step to what the story made of them.
 */
#include <gtest/gtest.h>

#include "core/helpers.h"
#include "news/carrying_over.h"
#include "news/match_news.h"
#include "scene.h"

namespace {

struct CareerMatch : Scene {
    explicit CareerMatch(int mode, int people = 2) : Scene(people) {
        gamMode = mode;
        gamChar = 1;
        gamDate = 5;
        gamSchedule[5] = Show::Taping;
        matchLegit = 1;
        matchType = Aim::FirstFall;
        matchPlayer = 1;
        for (PlayerRecord& body : players) {
            body.pRole = Role::Wrestler;
            // Names run from Person A for slot 1 onwards, so that the sentences below can be
            // written out in full.
            characters[body.pChar].charName = std::string("Person ") + char('A' + body.id - 1);
        }
    }
    // The state has to be -1 before the news is found, because a match that is still running
    // counts as abandoned. A winner of 0 makes it a draw without a win style.
    void End(int winner, int loser) {
        matchState = -1;
        matchWinner = winner;
        matchLoser = loser;
        matchWinStyle = winner > 0 ? WinStyle::Pinfall : WinStyle::None;
        FindMatchNews(*this);
    }
};

}  // namespace

TEST(MatchNews, TheCalendarRemembersWhoWon) {
    CareerMatch won(Career::Wrestler), lost(Career::Wrestler), left(Career::Wrestler), drawn(Career::Wrestler);
    won.End(1, 2);
    lost.End(2, 1);
    drawn.End(0, 0);
    FindMatchNews(left);  // he walked out while it was under way
    EXPECT_EQ(won.gamResult[5], 1);
    EXPECT_EQ(lost.gamResult[5], -1);
    EXPECT_EQ(drawn.gamResult[5], 0);
    // No winner was set here. The news itself makes the player the loser and his opponent the
    // winner, so walking out is no way round a defeat.
    EXPECT_EQ(left.gamResult[5], -1);
    EXPECT_EQ(left.matchLoser, 1);
    EXPECT_EQ(left.matchWinner, 2);
}

TEST(MatchNews, WhoeverFoughtHasWorkedAndIsTired) {
    CareerMatch game(Career::Wrestler, 3);
    game.players[3].pRole = Role::Referee;
    game.characters[1].charHealth = 100;
    game.characters[1].charStat[Stat::Stamina] = 50;
    // Full health in a match is 5000 times optLength, so this man has 30 percent left.
    game.players[1].pHealth = 5000.0 * game.optLength * 0.3;
    game.End(1, 2);
    EXPECT_EQ(game.characters[1].charWorked, 1);
    EXPECT_EQ(game.characters[3].charWorked, -1);
    // Not the bare 30: he gets part of the way back towards his old 100. A range is checked
    // instead of one exact number.
    EXPECT_GE(game.characters[1].charHealth, 42);
    EXPECT_LE(game.characters[1].charHealth, 55);
}

TEST(MatchNews, WhoeverNeverEnteredKeepsHisHealth) {
    CareerMatch game(Career::Wrestler, 3);
    // Every percentage is tried because the value is scaled up for the match and back again. A
    // share of 37 has to return as 37, and a careless rounding would show at some of the values
    // only.
    for (int health = 0; health <= 100; ++health) {
        game.characters[3].charHealth = health;
        game.players[3].pHealth = PercentOf(5000.0 * game.optLength, health);
        // He was still waiting to come in, so he must not be tired like those who fought.
        game.players[3].pActive = Active::Waits;
        game.End(1, 2);
        EXPECT_EQ(game.characters[3].charHealth, health);
    }
}

TEST(MatchNews, EachMatchOfAShowIsASentenceOnTheCard) {
    // Two people are both named, teams are named after the winner and the loser, and with six
    // individuals only the winner is mentioned.
    const struct { int people, teams, winner, loser; const char* says; } matches[] = {
        {2, Teams::Individuals, 1, 2, "Person A beat Person B in a "}, {2, Teams::Individuals, 0, 0, "Person A and Person B wrestled to a tie"},
        {4, Teams::Sides, 1, 3, "Person A's team defeated Person C's team"}, {6, Teams::Individuals, 4, 2, "Person D won a "}};
    for (const auto& match : matches) {
        CareerMatch game(Career::Booker, match.people);
        game.matchTeams = match.teams;
        game.matchPreset = Preset::OneOnOne;
        if (match.teams == Teams::Sides)
            for (PlayerRecord& body : game.players) body.pTeam = body.id <= 2 ? 1 : 2;
        game.entTotal = 3000;
        game.End(match.winner, match.loser);
        EXPECT_EQ(game.gamSegments, 1);
        // Only the beginning is compared, since the sentence goes on with words that are not fixed
        // here.
        EXPECT_EQ(game.segDescription[1].substr(0, std::string(match.says).size()), match.says);
        // The rating counts as the best of the day for up to four people; the match of six leaves
        // it at 0.
        EXPECT_EQ(game.gamBestMatchScore[5], match.people > 4 ? 0 : 3000);
        EXPECT_EQ(game.gamSaved, 0);
    }
}

TEST(NewsPage, MovesOneValueAfterAnotherToWhatTheStoryMadeOfIt) {
    Scene game;
    CharacterRecord& person = game.characters[1];
    // Old and new values are made equal first, so that only the salary, by 500, and the skill, by
    // 4, have a way to go.
    person.charNewStat = person.charStat;
    person.charNewHealth = person.charHealth = 80;
    person.charNewSalary = 1500, person.charSalary = 1000;
    person.charNewContract = person.charContract = 10;
    person.charNewStat[Stat::Skill] = person.charStat[Stat::Skill] + 4;
    StartCarryingOver(game);
    int frames = 0;
    // The limit ends the loop if the values never arrive; the real demand is the stricter one of
    // 100 frames below.
    for (; frames < 500 && !IsCarriedOver(game); ++frames) {
        // Lets the marks of earlier changes run down by one per frame and stop at 0, which the
        // test has to do itself as no page is running.
        for (int& shown : game.eStatChange.values) shown -= shown > 0;
        CarryOver(game, 1);
        const bool paid = person.charSalary == 1500, learned = person.charStat[Stat::Skill] == person.charNewStat[Stat::Skill];
        // The order is fixed: the skill may not reach its goal while the salary is still on its
        // way.
        EXPECT_TRUE(paid || !learned);
    }
    EXPECT_LT(frames, 100);
    EXPECT_EQ(person.charSalary, 1500);
    EXPECT_EQ(person.charStat[Stat::Skill], person.charNewStat[Stat::Skill]);
}
