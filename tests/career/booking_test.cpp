/*
 * Checks how a career's dates are filled with opponents, matches and gimmicks, and how a match
 * gets its cast. Each test builds a Business, arranges people, titles and relationships, and calls
 * a booking function. Choices left to chance are drawn thousands of times: Shares gives the
 * frequencies to compare with the expected odds, and plain loops assert what may not happen even
 * once. A date is read from its show, opponent, match, gimmick and promo together, so the tests
 * set these before they book.
 */
#include "career/booking/booking.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

#include "business.h"
#include "core/helpers.h"
#include "match/gimmick_ids.h"
#include "match/match_rules.h"
#include "match/scene_cast.h"
#include "match/setup/preview_steps.h"
#include "promos/rematches.h"
#include "promos/speech_ids.h"

namespace {

// Returns how often each result came up, as a part of 1. A result that never came has no entry:
// contains tells so, while at would throw.
template <class Draw>
std::map<int, double> Shares(int draws, Draw draw) {
    std::map<int, double> shares;
    for (int i = 0; i < draws; ++i) shares[draw()] += 1.0 / draws;
    return shares;
}

}  // namespace

TEST(BookDate, LeavesWhatIsBooked) {
    Business game;
    // Neither kind of date has a match, so there is no opponent and the match stays at -1.
    for (int show : {int(Show::None), int(Show::Injured)}) {
        game.Week(12, show);
        BookDate(game, 12);
        EXPECT_EQ(game.gamOpponent[12], 0);
        EXPECT_EQ(game.gamMatch[12], -1);
    }
    game.Week(12, Show::Taping);
    // Only the opponent is open on this date. The booking has to find someone other than person 1,
    // the player, and leave the match alone.
    game.gamMatch[12] = Preset::Submission;
    BookDate(game, 12);
    EXPECT_GT(game.gamOpponent[12], 1);
    EXPECT_EQ(game.gamMatch[12], Preset::Submission);
    EXPECT_EQ(game.gamGimmick[12], Gimmick::None);
    // The other way round: the opponent is given and the match is open.
    game.Week(13, Show::Taping, 30);
    BookDate(game, 13);
    EXPECT_EQ(game.gamOpponent[13], 30);
    EXPECT_GE(game.gamMatch[13], Preset::Confrontation);
}

/// He may have died in a brawl before the show, or walked out of it.
TEST(BookDate, ReplacesWhoCannotCome) {
    constexpr int dead = 30, away = 31, usual = 32, weeksAway = 2;
    // The man who is away for two weeks is replaced tonight but may keep a date two weeks ahead,
    // when he is back.
    const struct { int opponent, weeksAhead; bool comes; } nights[] = {{dead, 0, false}, {away, 0, false}, {away, 2, true}, {usual, 0, true}};
    Business game;
    game.characters[dead].charFed = Fed::Legends;
    game.characters[away].charVacant = weeksAway;
    for (const auto& night : nights) {
        SCOPED_TRACE(testing::Message() << night.opponent << " in " << night.weeksAhead << " weeks");
        const int date = game.gamDate + night.weeksAhead;
        game.Week(date, Show::Taping, night.opponent);
        // A promo written for the planned opponent. It has to go when he is replaced and stay when
        // he comes.
        game.gamPromo[date] = SpeechId::BlameForLoss;
        BookDate(game, date);
        EXPECT_GT(game.gamOpponent[date], 0);
        EXPECT_EQ(game.gamOpponent[date] == night.opponent, night.comes);
        EXPECT_EQ(game.gamPromo[date], night.comes ? int(SpeechId::BlameForLoss) : 0);
    }
}

/// Else a stranger blames the player for a defeat that they never shared, or speaks of a title that he hasn't won.
TEST(BookOpponent, TakesAlongWhatOnlyHeCouldSay) {
    constexpr int date = 12, planned = 30, other = 31;
    // Whether a speech belongs to the opponent can depend on who gives it: SetupAllAlong is his at
    // perspective -1 but not at 1, FaceCelebration at -1 but not at 0.
    const struct { int speech, perspective; bool isHis; } speeches[] = {
        {SpeechId::BlameForLoss, 0, true}, {SpeechId::InterferenceBoast, 0, true}, {SpeechId::Avenger, 0, true},           {SpeechId::FaceCelebration, -1, true},
        {SpeechId::SetupAllAlong, -1, true}, {SpeechId::SetupAllAlong, 1, false},  {SpeechId::ProductPlacement, 0, false}, {SpeechId::FaceCelebration, 0, false}};
    Business game;
    for (const auto& row : speeches) {
        SCOPED_TRACE(testing::Message() << row.speech << " by " << row.perspective);
        game.Week(date, Show::Taping, planned);
        game.gamPromo[date] = row.speech, game.gamPromoPerspective[date] = row.perspective;
        // Booking the planned man again must not touch the speech. Only the second call, with
        // another man, may drop it.
        RiskMatch(game, game.gamChar, planned, date, 0);
        EXPECT_EQ(game.gamPromo[date], row.speech);
        RiskMatch(game, game.gamChar, other, date, 0);
        EXPECT_EQ(game.gamOpponent[date], other);
        EXPECT_EQ(game.gamPromo[date], row.isHis ? 0 : row.speech);
        EXPECT_EQ(game.gamPromoPerspective[date], row.isHis ? 0 : row.perspective);
    }
}

TEST(MatchBooking, HousesHaveTheirTasteAndTheirTraditions) {
    Business game;
    for (int date : {1, 5, 41, 45}) game.Week(date, Show::PayPerView, 30);
    game.fed = 2;
    // A tradition is no matter of odds, so each of the 500 draws has to give the same match.
    for (int i = 0; i < 500; ++i) {
        ASSERT_EQ(AssignMatch(game, 1), Preset::CountdownBattleRoyal);
        ASSERT_EQ(AssignMatch(game, 41), Preset::TagElimination);
    }
    // Person 30 is the opponent booked for date 1, where the tradition would otherwise put him
    // into the battle royal.
    game.feds[1].fedChamp[Title::World] = 30;
    EXPECT_EQ(AssignMatch(game, 1), Preset::OneOnOne) << "no champion stands in a crowd";

    game.fed = 1;
    // Date 0 has no tradition. About 0.082 of the matches should be tag matches and 0.689 one on
    // one.
    const auto usual = Shares(20000, [&] { return AssignMatch(game, 0); });
    EXPECT_NEAR(usual.at(Preset::TagTeam), 1 / 14.0 + 1 / 96.0, 0.01);
    EXPECT_NEAR(usual.at(Preset::OneOnOne), 1 - 1 / 4.0 - 1 / 14.0 + 1 / 96.0, 0.015);
    game.fed = Fed::School;
    const auto learning = Shares(20000, [&] { return AssignMatch(game, 0); });
    EXPECT_FALSE(learning.contains(Preset::EscapeToVictory));
    // The odds of something special are half as high here: 1/8 for 1/4 and 1/28 for 1/14, which
    // leaves about 0.839 for one on one.
    EXPECT_NEAR(learning.at(Preset::OneOnOne), 1 - 1 / 8.0 - 1 / 28.0, 0.015);
}

TEST(GimmickBooking, OffersNothingThatCannotBe) {
    Business game;
    game.Week(10, Show::Taping, 30);
    // Without hair on the opponent there is nothing to wager, and with the lighting switched off
    // there can be no blackout or disco.
    game.characters[30].charLimb[CostumeKind::Wrestling][Slot::Hair] = 0;
    game.optLighting = 0;
    std::set<int> seen;
    // Draws match and gimmick together, so that the rules for pairs below meet all kinds of
    // combinations.
    for (int i = 0; i < 20000; ++i) {
        const int match = Rnd(game, Preset::Confrontation, Preset::last), gimmick = AssignGimmick(game, 10, match);
        seen.insert(gimmick);
        ASSERT_TRUE(match != Preset::EscapeToVictory || gimmick == Gimmick::SteelCage);
        ASSERT_TRUE(match != Preset::SumoContest || gimmick == Gimmick::RopelessRing);
        ASSERT_FALSE((match == Preset::OneOnOne || match == Preset::War) && (gimmick == Gimmick::TagTeam || gimmick == Gimmick::Team));
        ASSERT_FALSE(match == Preset::BattleRoyal && (gimmick == Gimmick::SteelCage || gimmick == Gimmick::LockedCell));
    }
    // Impossible in this setting, whatever the match. Some of them become possible below, once
    // there is an enemy with hair who holds a title.
    for (int never : {Gimmick::HairVsHair, Gimmick::LoserLeaves, Gimmick::GuestReferee, Gimmick::MysteryGuest, Gimmick::GuestManager, Gimmick::NonTitle, Gimmick::Blackout, Gimmick::Disco})
        EXPECT_FALSE(seen.contains(never)) << never;
    for (int now : {Gimmick::Hardcore, Gimmick::SteelCage, Gimmick::FullTheme, Gimmick::Team, Gimmick::Inferno}) EXPECT_TRUE(seen.contains(now)) << now;

    // Now the opponent has hair, is the player's enemy and is the world champion, which opens the
    // gimmicks of a feud and the match without the title.
    game.characters[30].charLimb[CostumeKind::Wrestling][Slot::Hair] = 1;
    game.Player().charRelationship[Relation::Enemy] = 30;
    game.feds[1].fedChamp[Title::World] = 30;
    const auto feud = Shares(40000, [&] { return AssignGimmick(game, 10, Preset::OneOnOne); });
    // An eighth of the bookings spread over 30 gimmicks gives about 0.0042 for each. The cage
    // comes up this way too, on top of its own 1/12, which makes about 0.0875.
    EXPECT_NEAR(feud.at(Gimmick::HairVsHair), 1 / 8.0 / 30, 0.002);
    EXPECT_NEAR(feud.at(Gimmick::LoserLeaves), 1 / 8.0 / 30, 0.002);
    EXPECT_NEAR(feud.at(Gimmick::SteelCage), 1 / 12.0 + 1 / 8.0 / 30, 0.01);
    EXPECT_GT(feud.at(Gimmick::NonTitle), 0.1);
    game.fed = Fed::School;
    // At the school even the match that otherwise demands a cage goes without one.
    for (int i = 0; i < 2000; ++i) ASSERT_NE(AssignGimmick(game, 10, Preset::EscapeToVictory), Gimmick::SteelCage);
}

TEST(OpponentBooking, BringsTogetherWhoBelongsTogether) {
    Business game;
    game.Week(10, Show::Taping);
    // Each of these changes concerns one person, so that his share can be read off alone: 31 the
    // enemy, 7 the partner, 9 hurt, 11 away and 13 the champion.
    game.Player().charRelationship[Relation::Enemy] = 31;
    game.Player().charRelationship[Relation::Partner] = 7;
    game.characters[9].charInjured = Injury::Arm;
    game.characters[11].charVacant = 2;
    game.feds[1].fedChamp[Title::World] = 13;
    game.Player().charStat[Stat::Popularity] = 60;
    const auto seen = Shares(20000, [&] { return AssignOpponent(game, 1, 10, BookingTask::MainOpponent); });
    // Nobody, the player himself, his partner, the injured and the absent man, and 16 and 32, who
    // are referees in Business.
    for (int never : {0, 1, 7, 9, 11, 16, 32}) EXPECT_FALSE(seen.contains(never)) << never;
    for (const auto& [opponent, share] : seen) EXPECT_EQ(game.characters[opponent].charFed, 1);
    EXPECT_GT(seen.at(31), 0.15) << "enemies find each other";
    // Persons 1 and 5 are on the same side and 3 is on the other, by charHeel, so 3 should come
    // about four times as often as 5.
    EXPECT_NEAR(seen.at(3) / seen.at(5), 4, 1.2) << "a good man seldom fights another good man";
    // Person 13 is on the same side as 5, so only his title makes the difference between the two.
    EXPECT_NEAR(seen.at(13) / seen.at(5), 0.25, 0.15) << "the champion has better things to do than to meet an unknown man who wins nothing";
    game.feds[1].fedChamp[Title::Inter] = 1;
    for (int i = 0; i < 2000; ++i) ASSERT_NE(AssignOpponent(game, 1, 10, BookingTask::MainOpponent), 13) << "one champion does not challenge another";
}

TEST(OpponentBooking, ChampionsMeetTheChampionsOfTheGuests) {
    Business game;
    // The negative opponent names a house instead of a person: guests from house 3.
    game.Week(10, Show::InterPromotional, -3);
    // Person 1 holds a title alone and another as one of a team, so both kinds of guest champions
    // could suit him.
    game.feds[1].fedChamp = {{0, 0, 1, 2, 1, 0}};
    const int guest = game.feds[3].fedRoster[5], team = game.feds[3].fedRoster[6];
    game.feds[3].fedChamp = {{0, 0, guest, team, 0, 0}};
    EXPECT_EQ(AssignOpponent(game, 1, 10, BookingTask::MainOpponent), guest);
    // With no champion of that title among the guests, the one from the team is next.
    game.feds[3].fedChamp[Title::Inter] = 0;
    EXPECT_EQ(AssignOpponent(game, 1, 10, BookingTask::MainOpponent), team);
    // Person 4 holds nothing and gets any guest, who still has to come from house 3.
    EXPECT_EQ(game.characters[AssignOpponent(game, 4, 10, BookingTask::MainOpponent)].charFed, 3);
}

TEST(PartnerBooking, PartnersComeFirstAndChampionsTogether) {
    Business game;
    game.Player().charRelationship[Relation::Partner] = 6;
    EXPECT_EQ(AssignPartner(game, 1, BookingTask::OutsideMatches), 6);
    // The title that the two hold together outranks the partner from the relationship, who is
    // still set.
    game.feds[1].fedChamp[Title::TagOne] = 12;
    game.feds[1].fedChamp[Title::TagTwo] = 1;
    EXPECT_EQ(AssignPartner(game, 1, BookingTask::OutsideMatches), 12);
    // Person 20 has no partner and no title. He must not be given the player, whose partners are
    // settled, nor either of those two, nor himself.
    for (int i = 0; i < 2000; ++i) {
        const int partner = AssignPartner(game, 20, BookingTask::OutsideMatches);
        ASSERT_FALSE(partner == 1 || partner == 6 || partner == 12 || partner == 20) << partner;
        ASSERT_EQ(game.characters[partner].charFed, 1);
    }
}

TEST(BookedCast, HasEverybodyOnceHoweverSmallTheHouse) {
    for (int mode : {Career::None, Career::Wrestler, Career::Booker})
        for (int ownPeople : {1, 3, 40})
            for (int preset = Preset::Confrontation; preset <= Preset::last; ++preset) {
                Business game(mode, ownPeople);
                game.Week(10, preset % 7 == 0 ? Show::Charity : Show::Taping);
                // Person 2 is away and among the few in a small house, so a careless search would
                // soon come upon him.
                game.characters[2].charVacant = 3;
                // The rules come first, as they settle how many take part and whether there are
                // teams; the gimmick may then add referees.
                GetMatchRules(game, preset);
                AddGimmick(game, preset % 3 == 0 ? Gimmick::MultipleReferee : Gimmick::None);
                const int star = 1, opponent = AssignOpponent(game, star, 10, BookingTask::MainOpponent);
                CastMatch(game, star, opponent);
                std::set<int> cast;
                for (int slot = 1; slot <= game.no_plays; ++slot) {
                    const int character = game.players[slot].pChar;
                    // The insertion fails for somebody who is in the cast already, so this finds
                    // both empty places and doubles.
                    ASSERT_TRUE(character > 0 && cast.insert(character).second) << character << " in match " << preset << " of " << ownPeople;
                    // Absence counts only within a career; without one, a person who is away may
                    // be cast.
                    ASSERT_TRUE(mode == Career::None || game.characters[character].charVacant == 0);
                    ASSERT_GT(game.characters[character].charFed, Fed::Legends);
                }
                ASSERT_TRUE(cast.contains(star) && cast.contains(opponent));
                ASSERT_EQ(game.players[game.matchPlayer].pChar, star);
                const int opposite = FindCharacter(game, opponent);
                // In a match with teams the two must be on different sides.
                ASSERT_TRUE(game.matchTeams <= 0 || game.players[opposite].pTeam != game.players[game.matchPlayer].pTeam);
                // With a negative matchTeams the two need the first two places instead.
                ASSERT_TRUE(game.matchTeams >= 0 || std::max(game.matchPlayer, opposite) <= 2) << "they begin";
            }
}

/// A booker whose people have left fills his card with guests.
TEST(BookedCast, ThoseWhoLeftTheBusinessAreNotCalledBack) {
    // One draw could miss the mistake by luck, so the same small house is cast with 20 different
    // seeds.
    for (std::uint64_t seed = 1; seed <= 20; ++seed) {
        Business game(Career::Booker, 3);
        game.random = Random(seed);
        // Leaves the booker's own three and every fourth person in the business; everybody else
        // has gone to the legends and may not fill a place.
        for (CharacterRecord& person : game.characters)
            if (person.id > 3 && person.id % 4 != 0) person.charFed = Fed::Legends;
        GetMatchRules(game, Preset::BattleRoyal);
        // Starts from an empty cast, so each place is filled by FillCast.
        game.matchCast.clear();
        FillCast(game);
        for (int slot = 1; slot <= game.no_plays; ++slot) ASSERT_GT(game.characters[game.matchCast[slot]].charFed, Fed::Legends);
    }
}

TEST(BookedCast, AnOldFriendOrAChampionMayRule) {
    Business game;
    game.Week(10, Show::Taping);
    game.feds[1].fedChamp[Title::World] = 5;
    game.Player().charRelationship[Relation::Enemy] = 6;
    const auto seen = Shares(20000, [&] {
        GetMatchRules(game, Preset::OneOnOne);
        CastMatch(game, 1, 2);
        // The two opponents take places 1 and 2, so the referee is in place 3.
        return game.players[3].pChar;
    });
    // The champion should turn up about once in 118 matches and the player's enemy about once in
    // 40.
    EXPECT_NEAR(seen.at(5), 1 / 118.0, 0.004);
    EXPECT_NEAR(seen.at(6), 1 / 40.0, 0.006);
    // These two are the referees among the 40 people of the house, since every sixteenth person is
    // one.
    EXPECT_GT(seen.at(16) + seen.at(32), 0.8) << "most often it is a referee";
}
