/*
 * Checks the arithmetic of ratings, show scores, TV charts and simulated results by calling the
 * rules directly on a `Scene`, without running the program. Where matches are rated as they go on,
 * `InitialRatings` comes first and `MonitorEntertainment` then stands for one frame per call. Many
 * expected values sit on both sides of a threshold, so changing a constant in the rules is likely
 * to show here. Tests that try several cases build a new scene for each, so nothing carries over.
 */
#include <gtest/gtest.h>

#include <set>

#include "career/chemistry.h"
#include "career/ratings.h"
#include "career/show_card.h"
#include "career/tv_charts.h"
#include "match/match_rules.h"
#include "match/simulated_result.h"
#include "scene.h"

namespace {

/// A match of strangers without contrast, whose health is full.
struct RatedMatch : Scene {
    explicit RatedMatch(int people = 2, int popularity = 80) : Scene(people) {
        for (PlayerRecord& body : players) {
            // Popularity is held twice, by the body and by its character, and both are set so that
            // they agree.
            body.pPop = popularity;
            characters[body.pChar].charStat[Stat::Popularity] = popularity;
            characters[body.pChar].charHeel = Alignment::Face;
            characters[body.pChar].charRelationship = {};
            body.pRole = Role::Wrestler;
        }
        matchRated = 1;
    }
};

}  // namespace

TEST(Ratings, BeginWithWhatTheCardPromises) {
    // At two workers a point of popularity is worth 20: from 50 to 99 the hype rises by 980.
    // Workers are not simply people: eight in a tag match count as four, just as four do, ten in a
    // countdown as five, and two over the best of three as three.
    const struct { int people, popularity, teams, aim, workers, hype; } cards[] = {
        {2, 50, Teams::Individuals, Aim::FirstFall, 2, 2000}, {2, 99, Teams::Individuals, Aim::FirstFall, 2, 2980},
        {2, 50, Teams::Individuals, Aim::BestOfThree, 3, 2500}, {8, 50, Teams::Tag, Aim::FirstFall, 4, 3750},
        {4, 50, Teams::Tag, Aim::FirstFall, 4, 3750}, {10, 50, Teams::Countdown, Aim::Elimination, 5, 3000}};
    for (const auto& card : cards) {
        RatedMatch game(card.people, card.popularity);
        game.matchTeams = card.teams;
        game.matchType = card.aim;
        InitialRatings(game);
        EXPECT_EQ(game.entWorkers, card.workers) << card.people;
        EXPECT_EQ(game.entHype, card.hype) << card.people;
    }
}

TEST(Ratings, AreBetterWhenTwoHateEachOther) {
    RatedMatch game;
    game.characters[1].charStat[Stat::Popularity] = 80;
    game.characters[2].charStat[Stat::Popularity] = 91;
    InitialRatings(game);
    // Taken with the same popularities as the second rating, so that the enmity is the only
    // difference.
    const int strangers = game.entHype;
    game.characters[2].charRelationship[Relation::Enemy] = 1;
    InitialRatings(game);
    // The mean of 80 and 91 is 85.5, cut to 85, and the hype gains twice that, 170.
    EXPECT_EQ(game.entFeud, 85);
    EXPECT_EQ(game.entHype, strangers + 170);
}

TEST(Ratings, NobodyIsBoredWhileSomebodySpeaks) {
    RatedMatch game;
    game.optControl = Scheme::Buttons;
    game.matchPlayer = 1;
    game.matchActive = 2;
    game.characters[2].charHeel = Alignment::Heel;
    InitialRatings(game);
    MonitorEntertainment(game);
    EXPECT_EQ(game.entBored, 4);
    game.matchPromo = 200;
    MonitorEntertainment(game);
    // Speech clears the boredom that had reached 4; it does not merely stop it from growing.
    EXPECT_EQ(game.entBored, 0);
}

TEST(Ratings, StandOnceTheBellHasRung) {
    RatedMatch game;
    InitialRatings(game);
    game.entScore = 8000;
    game.matchState = -1;
    MonitorEntertainment(game);
    // Read after the first call with the match over. From then on the score may sink, but the
    // total must stay for all 200 frames.
    const int total = game.entTotal;
    for (int frame = 0; frame < 200; ++frame) MonitorEntertainment(game);
    EXPECT_LT(game.entScore, 8000);
    EXPECT_EQ(game.entTotal, total);
}

TEST(Ratings, GiveHalfAStarForEachStep) {
    // The match rating fits one step per 500 points, from 1000 for 2 up to 5000 for 10, where it
    // stays. The show rating waits at 1 until 2250 and then climbs a step per 250, reaching 10 at
    // 4250.
    const struct { int score, match, show; } steps[] = {{999, 1, 1}, {1000, 2, 1}, {2249, 4, 1}, {2250, 4, 2}, {4249, 8, 9}, {4250, 8, 10}, {4999, 9, 10}, {5000, 10, 10}, {6000, 10, 10}};
    for (const auto& step : steps) {
        EXPECT_EQ(GetMatchRating(step.score), step.match) << step.score;
        EXPECT_EQ(GetShowRating(step.score), step.show) << step.score;
    }
}

TEST(Ratings, AMatchIsCloseWhileBothAreAsWellOff) {
    const struct { double share; bool close; } cases[] = {{80, true}, {81, false}};
    for (const auto& one : cases) {
        RatedMatch game;
        const double full = 5000.0 * game.optLength;
        // The other man has half his health, so 80 is a lead of 30 hundredths and still close,
        // while 81 is not.
        game.players[1].pHealth = full * one.share / 100;
        game.players[2].pHealth = full / 2;
        FindClose(game);
        EXPECT_EQ(game.entClose > 0, one.close) << one.share;
    }
}

TEST(ShowCard, CountsTheMainEventTwice) {
    Scene game;
    game.no_segments = 3;
    game.segScore[1] = game.segScore[2] = 3000;
    game.segScore[3] = 4500;
    // The last segment is the main event: (3000 + 3000 + 2 * 4500) / 4 = 3750.
    EXPECT_EQ(GetShowScore(game), 3750);
}

TEST(TVCharts, RankTheFirstOfTwoEqualShowsHigher) {
    Scene game;
    StartTVShows(game);
    // Equal values everywhere but at 8 leave the order to the index: after 8 come 1 and 2.
    for (int show = 1; show <= TVChart::no_shows; ++show) game.showPop[show] = 70;
    game.showPop[8] = 70.5;
    RankTVShows(game);
    EXPECT_EQ(game.chartShow[1], 8);
    EXPECT_EQ(game.chartShow[2], 1);
    EXPECT_EQ(game.chartShow[3], 2);
    // Starts one rival at the upper limit, so any rise that is not held back would be seen within
    // the 50 weeks.
    game.showPop[10] = 99;
    for (int week = 0; week < 50; ++week) UpdateTVListings(game);
    for (int rival = 10; rival <= TVChart::no_shows; ++rival) EXPECT_TRUE(game.showPop[rival] >= 65 && game.showPop[rival] <= 99);
}

TEST(SimulatedResult, IsWonAsTheRulesAllow) {
    const struct { int preset; std::set<int> styles; } rows[] = {
        {Preset::OneOnOne, {WinStyle::Pinfall, WinStyle::Submission}}, {Preset::Submission, {WinStyle::Submission}}, {Preset::ToTheDeath, {WinStyle::KnockOut}},
        {Preset::FirstBlood, {WinStyle::Blood}}, {Preset::EscapeToVictory, {WinStyle::Escape}}, {Preset::FurnitureSmash, {WinStyle::Furniture}}};
    for (const auto& row : rows) {
        std::set<int> seen;
        for (std::uint64_t seed = 1; seed <= 60; ++seed) {
            Scene game(4, seed);
            game.gFist = Clip(game, "Fist");
            GetMatchRules(game, row.preset);
            // Set after `GetMatchRules`, so that four wrestlers take part whatever the preset
            // says.
            game.no_wrestlers = 4;
            for (PlayerRecord& body : game.players) body.pRole = Role::Wrestler;
            SimulateResult(game);
            // A draw has no style of winning and would spoil the set.
            if (game.matchWinner == 0) continue;
            seen.insert(game.matchWinStyle);
            EXPECT_NE(game.comSubText, "Time is up") << row.preset;
        }
        // Equal sets demand two things: no style that the rules forbid, and each permitted one at
        // least once in 60 seeds. One on one must therefore show both pinfall and submission.
        EXPECT_EQ(seen, row.styles) << row.preset;
    }
}

TEST(SimulatedResult, NamesAWinnerAndALoserOfTheOtherSide) {
    int undecided = 0;
    for (int seed = 1; seed <= 400; ++seed) {
        Scene game(6, static_cast<std::uint64_t>(seed));
        // Odd seeds set bodies 1 to 3 against the rest, even ones let each fight for himself;
        // every third seed is an elimination. Together all four combinations occur.
        game.matchTeams = seed % 2 ? Teams::Sides : Teams::Individuals;
        game.matchType = seed % 3 ? Aim::FirstFall : Aim::Elimination;
        for (PlayerRecord& body : game.players) {
            body.pRole = Role::Wrestler;
            if (seed % 2) body.pTeam = body.id <= 3 ? 1 : 2;
        }
        game.gFist = Clip(game, "Fist");
        // Put out before the simulation begins, so he must not be named the winner.
        game.players[3].pEliminated = 1;
        SimulateResult(game);
        EXPECT_LT(game.matchState, 0);
        EXPECT_NE(game.matchWinner, 3);
        if (game.matchWinner == 0) {
            ++undecided;
            EXPECT_EQ(game.matchLoser, 0);
        } else {
            // Different teams also rule out that one man is both winner and loser.
            EXPECT_NE(game.players[game.matchLoser].pTeam, game.players[game.matchWinner].pTeam);
        }
    }
    // Between 16 and 79 draws in 400 are accepted, about 4 to 20 in a hundred; the seeds are
    // fixed, so the count changes only with the code.
    EXPECT_GT(undecided, 15);
    EXPECT_LT(undecided, 80);
}
