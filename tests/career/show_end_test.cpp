/*
 * Ends a booker's show and checks what it does to his house's popularity and to the week's
 * entries, then prepares a contest with another house and checks who is sent. Each night gets a
 * Scene of its own, while the contest is prepared twice in one game.
 */
#include <gtest/gtest.h>

#include "career/show_end.h"
#include "scene.h"
#include "talks.h"

TEST(ShowEnd, MovesThePopularityOfTheHouseTowardWhatTheShowWasWorth) {
    const struct { const char* story; int show, score, before, after; } nights[] = {
        {"a decent taping", Show::Taping, 3000, 70, 71}, {"a decent large show in a small house", Show::PayPerView, 3000, 60, 63},
        {"a bad taping", Show::Taping, 1000, 90, 88}, {"a perfect show never hurts", Show::Taping, 4300, 95, 95},
        {"nobody is better than 99", Show::PayPerView, 6000, 98, 99}, {"guests", Show::InterPromotional, 5000, 60, 60}};
    for (const auto& night : nights) {
        Scene game;
        game.gamMode = Career::Booker;
        game.gamChar = 1;
        game.characters[1].charFed = 2;
        game.gamSchedule[1] = night.show;
        game.feds[2].fedPop = night.before;
        game.gamAttendance = 4000;
        // Both segments score the same, so the show's result is that very score and not their sum.
        game.no_segments = 2;
        game.segScore[1] = game.segScore[2] = night.score;
        EndShow(game);
        EXPECT_EQ(game.feds[2].fedPop, night.after) << night.story;
        EXPECT_EQ(game.gamResult[1], night.score);
        EXPECT_EQ(game.gamDraw[1], 4000);
    }
}

struct GuestNight : Talks {};

TEST_F(GuestNight, SendsNoChampionWhoIsAway) {
    GameState& game = Begin(Career::Booker);
    game.gamSchedule[game.gamDate] = Show::InterPromotional, game.gamOpponent[game.gamDate] = -2;
    const int champion = game.feds[1].fedChamp[Title::Inter] = Colleague();
    // The second round prepares the contest again over the first, so the champion chosen before
    // has to give up his place.
    for (int weeksAway : {0, 2}) {
        game.characters[champion].charVacant = weeksAway;
        PrepareContest(game);
        EXPECT_EQ(game.players[1].pChar == champion || game.players[2].pChar == champion, weeksAway == 0);
    }
}
