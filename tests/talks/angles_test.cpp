/*
 * Plays story angles between numbered people and checks what they do to the match, the calendar or
 * the bank. Most tests go through Hear, which starts a scene, gives the same answer whenever a
 * choice comes up and runs it to its end. The one about wording steps through the frames itself,
 * because it also has to break scenes off. Expected results stand in tables, with a new Scene for
 * each row.
 */
#include <algorithm>
#include <set>

#include "promos/casting.h"
#include "promos/choices.h"
#include "promos/sequels/after_match.h"
#include "promos/speech.h"
#include "scene.h"

namespace {

// These go straight into negVerdict, so no click is needed to answer.
constexpr int yes = 1, no = -1;

/// The first has done something to the second, who says what he thinks of it, and gets this answer.
void Hear(GameState& game, int angle, int first, int second, int answer = yes) {
    constexpr int longEnough = 2000;
    game.gFist = Clip(game, "Fist");  // a match that ends is announced
    PlayScene(game, angle, first, second);
    for (int frame = 0; frame < longEnough && game.matchPromo > 0; ++frame) {
        // The choice may come at any frame and more than once, so the stage is looked at before
        // every step.
        if (game.negStage == TalkStage::Choice) game.negVerdict = answer;
        ManagePromos(game);
    }
    EXPECT_EQ(game.matchPromo, 0) << "it never ends";
}

}  // namespace

TEST(StoryAngles, WhoTurnsOnHisPartnerLeavesHimTheMatchAndTheManagerHisMan) {
    constexpr int changesSides = 327, goesHome = 328, partner = 1, turncoat = 2, client = 3;
    // Who changes sides stands in team 2 and stays in the match; who goes home has team 0 and is
    // eliminated.
    const struct { int angle, side, eliminated; } ways[] = {{changesSides, 2, 0}, {goesHome, 0, 1}};
    for (const auto& way : ways) {
        SCOPED_TRACE(way.angle);
        Scene game(4);
        game.matchTeams = Teams::Tag;
        for (PlayerRecord& body : game.players) body.pTeam = body.id <= 2 ? 1 : 2;
        // The turncoat starts as the legal man, otherwise nobody could see that the match passes
        // to his partner.
        game.teams[1].teamLegal = turncoat, game.teams[2].teamLegal = client;
        // The tie between manager and client is kept on both bodies, so both ends are set here.
        game.players[turncoat].pClient = client, game.players[client].pManager = turncoat;
        Hear(game, way.angle, partner, turncoat);
        EXPECT_EQ(game.teams[1].teamLegal, partner);
        EXPECT_EQ(game.players[client].pManager, 0);
        EXPECT_EQ(game.players[turncoat].pTeam, way.side);
        EXPECT_EQ(game.players[turncoat].pEliminated, way.eliminated);
    }
}

TEST(StoryAngles, WhatHappensOftenIsNotSaidTwiceInARow) {
    constexpr int times = 7, playedOut = 1000, cutOff = 30;
    constexpr struct { int angle; std::size_t wordings; } often[] = {{301, 2}, {309, 2}, {322, 2}, {327, 2}, {328, 2}, {331, 2}, {313, 3}, {347, 3}};
    for (const auto& [angle, wordings] : often) {
        std::vector<std::string> lines;
        // The same game serves all seven times, because what was heard before is remembered in it.
        Scene game(4);
        for (int time = 0; time < times; ++time) {
            PlayScene(game, angle, 1, 2);
            std::string heard;
            // Times 0, 2, 4 and 6 may play out, the others are cut off after 30 frames: a speech
            // that was broken off must not come again next time either.
            for (int frame = 0; frame < (time % 2 == 0 ? playedOut : cutOff) && game.matchPromo > 0; ++frame) {
                ManagePromos(game);
                // The first words are enough to tell one wording from another.
                if (heard.empty()) heard = game.promoLineA;
            }
            lines.push_back(heard);
            // After the first time the list must still be empty, after the second it may hold one
            // entry, and so on.
            EXPECT_LE(game.gamHeard.size(), std::size_t(time)) << angle << ": the answer to a question is no speech of its own";
        }
        EXPECT_EQ(std::adjacent_find(lines.begin(), lines.end()), lines.end()) << angle;
        // With two wordings and no repeat the first three lines run A, B, A, which makes a set of
        // 2; with three wordings all of them must differ.
        EXPECT_EQ(std::set(lines.begin(), lines.begin() + 3).size(), wordings) << angle;
    }
}

TEST(StoryAngles, AChallengeIsKeptNextMonthWhateverWasPlannedThere) {
    constexpr int challenge = 322, today = 10, thatDay = 14, nextWeek = 11, wasPlanned = 5;
    // A yes books opponent 2 for day 14 and adds a taping if no show was there, but keeps a
    // pay-per-view. A no leaves day 14 alone and clears the opponent of day 11 instead.
    const struct { int answer, show, showThen, opponentThen, opponentNextWeek; } talks[] = {
        {yes, Show::None, Show::Taping, 2, wasPlanned}, {yes, Show::PayPerView, Show::PayPerView, 2, wasPlanned}, {no, Show::PayPerView, Show::PayPerView, wasPlanned, 0}};
    for (const auto& talk : talks) {
        Scene game;
        game.gamMode = Career::Wrestler, game.gamChar = 1;
        game.gamDate = today, game.gamNextDate = nextWeek;
        game.gamSchedule[thatDay] = talk.show;
        // Both days begin with opponent 5, so a change to either one shows.
        game.gamOpponent[thatDay] = game.gamOpponent[nextWeek] = wasPlanned;
        Hear(game, challenge, 1, 2, talk.answer);
        EXPECT_EQ(game.gamSchedule[thatDay], talk.showThen);
        EXPECT_EQ(game.gamOpponent[thatDay], talk.opponentThen);
        EXPECT_EQ(game.gamOpponent[nextWeek], talk.opponentNextWeek);
    }
}

TEST(StoryAngles, WhoWalksOutDoesNotMeetThePlayerNextWeek) {
    constexpr int stopsRefereeing = 308, referee = 3, today = 10, nextWeek = 11, matches = 300;
    Scene game(3);
    game.gamMode = Career::Wrestler, game.gamChar = game.players[1].pChar;
    game.gamDate = today, game.gamNextDate = nextWeek;
    game.gamSchedule[nextWeek] = Show::Taping;
    const int quitter = game.players[referee].pChar;
    // With the quitter in the player's own house, belonging elsewhere cannot be what keeps him off
    // the date.
    game.characters[quitter].charFed = game.characters[game.gamChar].charFed;
    game.gamOpponent[nextWeek] = quitter;
    Hear(game, stopsRefereeing, referee, 1);
    EXPECT_EQ(game.gamOpponent[nextWeek], 0);
    game.no_wrestlers = 2;
    game.matchPlayer = game.matchWinner = 1, game.matchLoser = 2;
    // What follows a match may hang on chance, so one quiet match would prove little; the first
    // bad one stops the test and tells its number.
    for (int match = 0; match < matches; ++match) {
        PostMatchAngles(game);
        ASSERT_NE(game.gamOpponent[nextWeek], quitter) << "after match " << match;
    }
}

TEST(StoryAngles, WhoDoesNotFightOnInTheDarkHasLostExceptToHisOwnBooker) {
    constexpr int powerCut = 350, today = 10, player = 1, opponent = 2;
    // Fighting on leaves the match at state 1 with no winner. Giving up ends it at -1 with the
    // opponent as winner, except for a booker, who gets no result and loses the night's show.
    const struct { int career, answer, state, winner, loser, show; } nights[] = {
        {Career::None, yes, 1, 0, 0, Show::Taping}, {Career::None, no, -1, opponent, player, Show::Taping},
        {Career::Wrestler, no, -1, opponent, player, Show::Taping}, {Career::Booker, no, -1, 0, 0, Show::None}};
    for (const auto& night : nights) {
        Scene game(3);
        game.gamMode = night.career, game.gamChar = player;
        game.gamDate = today, game.gamSchedule[today] = Show::Taping;
        Hear(game, powerCut, player, opponent, night.answer);
        EXPECT_EQ(game.matchState, night.state);
        EXPECT_EQ(game.matchWinner, night.winner);
        EXPECT_EQ(game.matchLoser, night.loser);
        EXPECT_EQ(game.gamSchedule[today], night.show);
    }
}

TEST(StoryAngles, WhoForfeitsInTheDarkStillPaysHisBet) {
    constexpr int powerCut = 350, wager = 241, today = 10, stake = 500;
    Scene game;
    game.gamMode = Career::Wrestler, game.gamChar = game.matchPlayer = 1;
    game.gamDate = today, game.gamOpponent[today] = 2;
    game.gamPromo[today] = wager, game.gamPromoVariable[today] = yes;
    // The bank holds twice the stake, so 500 is left after one payment; an unpaid bet would leave
    // 1000 and one paid twice 0.
    game.matchLegit = 1, game.negPayOff = stake, game.gamBank = 2 * stake;
    Hear(game, powerCut, 1, 2, no);
    EXPECT_EQ(game.gamBank, stake);
}
