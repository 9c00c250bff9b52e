/*
 * Raises the events of a week in a crowded world and checks both the page that is printed and what
 * stays behind in people, houses and schedule. AddEvent raises one given event and answers whom it
 * is about, or 0 if nobody fits; FindNewsOfMember looks for whatever suits one member. Pages are
 * counted by no_events from 1, and tests set it back to 0 to see new pages alone. An event can
 * take hold without getting a page, so the two are checked apart. Much is left to chance, which is
 * why many tests go through a range of seeds.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <set>

#include "business.h"
#include "career/dates.h"
#include "career/missions.h"
#include "characters/character_rules.h"
#include "characters/generation.h"
#include "characters/stats.h"
#include "news/articles.h"
#include "news/week/events.h"
#include "news/tales.h"
#include "news/week/member_news.h"
#include "news/week/telling.h"
#include "newsroom.h"
#include "promos/speech_ids.h"

namespace {

/// Everybody has friends and enemies, titles are held, matches were fought and are booked.
struct BusyWeek : Business {
    explicit BusyWeek(int mode, std::uint64_t seed = 1) : Business(mode) {
        random = Random(seed);
        gamYear = 2031, gamStartYear = 2026, gamMission = 2, gamTarget = 80, gamDeadline = 30, gamBank = 1'200'000;
        for (int week = 1; week <= 48; ++week) {
            Week(week, Show::Taping), gamResult[week] = gamBestMatchScore[week] = 100 * week;
            gamBestMatchChar[week] = 5, gamBestMatchDescribe[week] = "Dame Thespia Vallombrook's team defeated Baron Hollow's team";
        }
        // Last week's and next week's opponent is a real person, which events about a past or a
        // coming match need.
        for (int week : {gamDate - 1, gamDate + 1}) gamOpponent[week] = 12;
        for (CharacterRecord& person : characters) {
            person.charName = "Dame Thespia Vallombrook";
            person.charGender = person.id % 3 == 0 ? Gender::Female : Gender::Male;
            // Every fourth person is healthy and the rest are hurt for two, four or six weeks:
            // number 20 is well, number 21 has injury 1 for two weeks.
            person.charInjured = person.id % 4, person.charInjuryTime = person.charInjured * 2;
            person.charTraining = Stat::Skill;
            // The result lies between 1 and 350, so no tie is empty, and the step of 8 gives each
            // kind of tie another person. For person 20 and tie 2 it is 1 + 36 = 37.
            for (int tie = Relation::Manager; tie <= Relation::RealEnemy; ++tie) person.charRelationship[tie] = 1 + (person.id + 8 * tie) % 350;
            ResetOldStats(person);
            ResetNewStats(person);
        }
        for (FederationRecord& house : feds) {
            house.fedName = "Liberty Pro Wrestling", house.fedCity[0] = "Parts Unknown";
            // The champions below come from earlier places in the roster, so nobody holds both an
            // office and a title.
            house.fedBooker = house.fedRoster[8], house.fedOwner = house.fedRoster[9];
            house.fedPolicy = Policy::HealthCover, house.fedBannedMove = 220;
            for (int title = Title::World; title <= Title::TagTwo; ++title) house.fedChamp[title] = house.fedOldChamp[title] = house.fedRoster[title + 1];
            for (int belt : {1, 2}) house.fedBeltName[belt] = "Heavyweight";
        }
        eFatality = 9;
    }
};

}  // namespace

/// Whoever it is about: no gap stays open, the page holds it, and nobody is beyond his limits.
TEST(WeeklyNews, EveryStoryHasItsWords) {
    const std::vector<int> events = EventsOfWeek();
    std::set<int> told;
    for (int event : events) {
        // Odd seeds play a wrestler's career and even ones a booker's, so each event gets eight
        // tries in either.
        for (std::uint64_t seed = 1; seed <= 16; ++seed) {
            BusyWeek game(seed % 2 ? Career::Wrestler : Career::Booker, seed);
            const int who = RaiseNews(game, event);
            // An event that finds nobody is skipped for this seed, but one that finds nobody in
            // all sixteen is absent from the set and fails the comparison at the end.
            if (who == 0) continue;
            told.insert(event);
            const NewsArticle& page = game.articles[game.no_events];
            const std::string all = page.eHeadline + " / " + page.eSubline + ": " + page.eText;
            // A brace left in the text is a gap that was not filled, and two spaces in a row
            // betray one that was filled with nothing.
            EXPECT_EQ(all.find_first_of("{}"), std::string::npos) << event << ' ' << all;
            EXPECT_EQ(all.find("  "), std::string::npos) << event << ' ' << all;
            EXPECT_FALSE(page.eText.empty() || page.eSubline.empty() || page.eHeadline.empty()) << event << ' ' << all;
            EXPECT_LT(page.eText.size(), 260u) << event << ' ' << all;
            // Everybody is checked and not just the person on the page, since an event may also
            // touch others. Current and new values both have to stay between 50 and 99.
            for (const CharacterRecord& person : game.characters)
                for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) {
                    ASSERT_GE(std::min(person.charStat[stat], person.charNewStat[stat]), 50) << event;
                    ASSERT_LE(std::max(person.charStat[stat], person.charNewStat[stat]), 99) << event;
                }
        }
    }
    // A set is sorted and free of duplicates, so this also requires EventsOfWeek to list its
    // events in rising order and once each.
    EXPECT_EQ(std::vector(told.begin(), told.end()), events) << "some are never told";
}

TEST(WeeklyNews, NobodyFitsNoNews) {
    BusyWeek game(Career::Wrestler);
    game.characters[20].charRelationship[Relation::RealFriend] = 0;
    const int mood = game.characters[20].charNewStat[Stat::Happiness];
    EXPECT_EQ(AddEvent(game, 20, Week::MissesFriend), 0);
    EXPECT_EQ(AddEvent(game, 0, Week::GainsViewers), 0) << "a house without a booker";
    // A refused event must leave no trace: neither a page nor a changed mood.
    EXPECT_EQ(game.no_events, 0);
    EXPECT_EQ(game.characters[20].charNewStat[Stat::Happiness], mood);
}

TEST(WeeklyNews, ALongInjuryIsNotCuredByAShortOne) {
    for (std::uint64_t seed = 1; seed <= 40; ++seed) {
        BusyWeek game(Career::Wrestler, seed);
        CharacterRecord& person = game.characters[20];
        person.charInjured = Injury::Leg, person.charInjuryTime = 16;
        AddEvent(game, 20, Week::InjuredInAccident);
        // Kind and length are checked together, since a new injury with the old number of weeks
        // would be just as wrong.
        EXPECT_EQ(person.charInjured, Injury::Leg);
        EXPECT_EQ(person.charInjuryTime, 16);
    }
}

TEST(WeeklyNews, OfHisInjuryThePlayerTellsHimself) {
    Business game;
    game.Week(game.gamDate, Show::Taping, 30);
    // Another speech is already planned for tonight, and its perspective of -1 makes a leftover
    // visible. The recovery has to replace the speech, the perspective and the variable together.
    game.gamPromo[game.gamDate] = SpeechId::SetupAllAlong, game.gamPromoPerspective[game.gamDate] = -1;
    game.Player().charOldInjured = Injury::Arm;
    AddEvent(game, game.gamChar, Week::Recovers);
    EXPECT_EQ(game.gamPromo[game.gamDate], SpeechId::ReturnFromInjury);
    EXPECT_EQ(game.gamPromoPerspective[game.gamDate], 0);
    EXPECT_EQ(game.gamPromoVariable[game.gamDate], Injury::Arm);
}

/// Also in year fifty nobody begins at seventy; and nobody grows younger by being copied or kept.
TEST(WeeklyNews, WhoeverTurnsUpIsAsOldAsHeLooks) {
    BusyWeek game(Career::Wrestler);
    // The start year is 2026, so he is made in 2076 and looked at again in 2079. Somebody made at
    // 25 must then be 28, with 2051 as his year of birth, and so must his copy in place 0.
    game.gamYear = game.gamStartYear + 50;
    GenerateCharacter(game, 20);
    const int age = game.characters[20].charAge;
    EXPECT_EQ(CareerAge(game, 20), age);
    CopyCharacter(game, 20, 0);
    game.gamYear += 3;
    EXPECT_EQ(CareerAge(game, 20), age + 3);
    EXPECT_EQ(CareerAge(game, 0), age + 3);
    EXPECT_EQ(BirthYear(game, 20), game.gamYear - age - 3);
}

/// What happens elsewhere is not told, and holds all the same.
TEST(WeeklyNews, SmallInjuriesElsewhereGoUnnoticed) {
    BusyWeek game(Career::Wrestler);
    const int stranger = game.feds[3].fedRoster[4];
    AddEvent(game, 20, Week::Improves);
    // The event is now raised in another house, so the page about number 20 stays the only one
    // while the injury still takes hold.
    game.fed = 3;
    AddEvent(game, stranger, Week::InjuredInMatch);
    EXPECT_EQ(game.no_events, 1);
    EXPECT_EQ(game.characters[stranger].charHealth, 0);
    EXPECT_GT(game.characters[stranger].charInjured, Injury::None);
}

/// Whoever has died held everything there is; somebody new takes his place in the world, and nothing else of his.
TEST(WeeklyNews, ANewcomerInheritsNothing) {
    constexpr int house = 4, rival = 6;
    for (int mode : {Career::Wrestler, Career::Booker}) {
        BusyWeek game(mode);
        const int gone = game.feds[house].fedRoster[5], other = game.feds[house].fedRoster[6];
        game.characters[gone].charPeaked = 30, game.characters[gone].charEditBlock = EditLock::Costumes, game.characters[gone].gamNegotiated = 3;
        // Both wait among the legends as possible newcomers. One of them is then made an owner,
        // which leaves the other as the one who must be picked.
        for (int person : {gone, other}) MoveChar(game, person, Fed::Legends);
        game.characters[other].charRelationship = game.characters[gone].charRelationship = {};
        game.feds[rival].fedOwner = other;  // needed, so that it has to be the first
        // From here on everything that can point to a person points to the one who is gone:
        // friendships, titles, the booker's office, opponents, best matches and the mission's
        // target. A reference left standing would pass on to the newcomer, who takes over the same
        // number.
        for (CharacterRecord& person : game.characters) person.charRelationship[Relation::RealFriend] = gone;
        for (int title = Title::World; title <= Title::Cup; ++title) game.feds[house].fedChamp[title] = game.feds[house].fedOldChamp[title] = gone;
        game.feds[house].fedBooker = gone;
        for (int week = 1; week <= 48; ++week) game.gamOpponent[week] = game.gamBestMatchChar[week] = gone;
        game.gamMission = BookersMission::Outsider, game.gamTarget = gone;

        game.fed = house;
        ASSERT_EQ(AddEvent(game, 0, Week::Discovered), gone);
        const CharacterRecord& person = game.characters[gone];
        EXPECT_EQ(person.charFed, house);
        EXPECT_EQ(CareerAge(game, gone), person.charAge);
        EXPECT_EQ(person.charPeaked + person.charInjured + person.charEditBlock + person.gamNegotiated, 0);
        EXPECT_TRUE(std::ranges::all_of(person.charRelationship.values, [](int tie) { return tie == 0; }));
        EXPECT_GT(person.charNewContract, 0);
        for (const CharacterRecord& somebody : game.characters) EXPECT_NE(somebody.charRelationship[Relation::RealFriend], gone);
        for (int title = Title::World; title <= Title::Cup; ++title) EXPECT_EQ(game.feds[house].fedChamp[title] + game.feds[house].fedOldChamp[title], 0);
        EXPECT_EQ(game.feds[house].fedBooker, 0);
        for (int week = 1; week <= 48; ++week) EXPECT_EQ(game.gamOpponent[week] + game.gamBestMatchChar[week], 0);
        // The number of this mission means an outsider in a booker's career alone. A wrestler has
        // aims of his own, so there it must be left as it is.
        EXPECT_EQ(game.gamMission, mode == Career::Booker ? 0 : BookersMission::Outsider);
    }
}

TEST(WeeklyNews, NewcomersLeaveThoseWhoAreNeeded) {
    for (std::uint64_t seed = 1; seed <= 300; ++seed) {
        BusyWeek game(seed % 2 ? Career::Wrestler : Career::Booker, seed);
        // These three are put into the school, one of the places newcomers come from, and must be
        // passed over all the same.
        for (int needed : {13, 34, 55}) MoveChar(game, needed, Fed::School);
        // Both the offices and the people are noted before the event, because a discovery rewrites
        // the person it picks, his house included.
        const int before[] = {game.eFatality, game.Player().charRelationship[Relation::Manager], game.feds[Fed::School].fedBooker, game.feds[Fed::Hollywood].fedOwner, 13, 34, 55};
        game.fed = 3;
        const std::vector<CharacterRecord> people(game.characters.begin(), game.characters.end());
        const int newcomer = AddEvent(game, 0, Week::Discovered);
        EXPECT_EQ(std::ranges::count(before, newcomer), 0) << newcomer;
        ASSERT_GT(newcomer, 0);
        // The copied list starts with person 1, so person n stands at n - 1. The assertion above
        // keeps a 0 from reaching in front of the list.
        const int home = people[newcomer - 1].charFed;
        EXPECT_TRUE(home == Fed::School || home == Fed::Hollywood) << home;
    }
}

/// A renewal is worth a page at home, now and then; it holds everywhere.
TEST(WeeklyNews, WhoeverRenewsStaysAlsoWhenNobodyReadsOfIt) {
    BusyWeek game(Career::Wrestler);
    AddEvent(game, 20, Week::FeelsGreat);
    for (int person : {game.feds[3].fedRoster[4], game.feds[5].fedRoster[4]}) {
        game.characters[person].charContract = 0;
        AddEvent(game, person, Week::Renews);
        EXPECT_GT(game.characters[person].charContract, 0);
        EXPECT_EQ(game.articles[2].eText, "") << "its words are still new to everybody";
    }
    EXPECT_EQ(game.no_events, 1);
}

/// A career may begin while somebody is away.
TEST(WeeklyNews, NobodyArrivesWhileHeIsAway) {
    for (int weeksAway : {0, 2}) {
        BusyWeek game(Career::Booker);
        const int member = game.feds[game.fed].fedRoster[4];
        // In the first round he is at home and the arrival has to be told, which shows that its
        // absence in the second is due to his being away.
        game.characters[member].charArrived = 1;
        game.characters[member].charVacant = weeksAway;
        game.no_events = 0;
        FindNewsOfMember(game, game.fed, member);
        bool arrives = false;
        for (int page = 1; page <= game.no_events; ++page) arrives |= game.articles[page].eEvent == Week::Arrives;
        EXPECT_EQ(arrives, weeksAway == 0);
    }
}

/// What a member's own week says of him must fit how and where he is.
TEST(WeeklyNews, NobodyIsBackAtWorkHurtOrBusyWhereHeHasJustLeft) {
    constexpr int elsewhere = 3;
    // Answers whether any of 150 seeds brings a page from the given range. Each expectation of
    // true below backs the false one after it: the same events do occur once the obstacle is gone.
    const auto tells = [](int career, int injury, int home, Range events) {
        for (std::uint64_t seed = 1; seed <= 150; ++seed) {
            BusyWeek game(career, seed);
            CharacterRecord& person = game.characters[game.feds[game.fed].fedRoster[4]];
            // He stays in the roster of the house being asked about even when his own entry names
            // another, which is the state of somebody who has just left.
            person.charOldVacant = 1, person.charArrived = 9, person.charInjured = injury, person.charFed = home;
            FindNewsOfMember(game, game.fed, person.id);
            for (int page = 1; page <= game.no_events; ++page)
                if (events.Has(game.articles[page].eEvent)) return true;
        }
        return false;
    };
    // A range includes both its ends, so one with equal ends holds a single event.
    constexpr Range returns{Week::Returns, Week::Returns}, company{Week::HiresManager, Week::TurnedByTie + int(Relation::Friend)}, trouble{Week::Benched, Week::FeudGoesCold};
    EXPECT_TRUE(tells(Career::Booker, Injury::None, 1, returns));
    EXPECT_FALSE(tells(Career::Booker, Injury::Leg, 1, returns));
    EXPECT_TRUE(tells(Career::Wrestler, Injury::None, 1, company));
    EXPECT_FALSE(tells(Career::Wrestler, Injury::None, elsewhere, company));
    EXPECT_TRUE(tells(Career::Booker, Injury::None, 1, trouble));
    EXPECT_FALSE(tells(Career::Booker, Injury::None, elsewhere, trouble));
}

TEST(WeeklyNews, NobodyWinsATitleInHisSickbed) {
    for (std::uint64_t seed = 1; seed <= 20; ++seed) {
        BusyWeek game(Career::Wrestler, seed);
        for (int event : {Week::LosesWorldTitle, Week::LosesInterTitle}) AddEvent(game, 0, event);
        // Three people in four are hurt in this world, so a choice that ignored injuries would
        // soon show within twenty seeds.
        for (int title : {Title::World, Title::Inter}) EXPECT_EQ(game.characters[game.feds[game.fed].fedChamp[title]].charInjured, int(Injury::None));
    }
}

/// Two people on a page: what happens to the second is not undone by a page of his own.
TEST(WeeklyNews, AFightLeavesItsMarkOnBoth) {
    BusyWeek game(Career::Booker);
    CharacterRecord &one = game.characters[20], &two = game.characters[21];
    // This tie decides whom he fights. One of them starts healthy and the other with a longer
    // injury, which the fight must not shorten or replace.
    one.charRelationship[Relation::RealEnemy] = two.id;
    one.charInjured = Injury::None, one.charInjuryTime = 0;
    two.charInjured = Injury::Leg, two.charInjuryTime = 9;
    const int mood = two.charStat[Stat::Happiness];
    AddEvent(game, one.id, Week::FightsBackstage);
    EXPECT_GT(one.charInjured, Injury::None);
    EXPECT_EQ(one.charInjuryTime, 1);
    EXPECT_EQ(one.charNewHealth, 0);
    EXPECT_EQ(two.charInjured, Injury::Leg);
    EXPECT_EQ(two.charInjuryTime, 9);
    EXPECT_EQ(two.charHealth, 0);
    // For the second person the current and the new value both drop by one, so a later page of his
    // own keeps the loss whichever it starts from.
    EXPECT_EQ(two.charStat[Stat::Happiness], mood - 1);
    EXPECT_EQ(two.charNewStat[Stat::Happiness], mood - 1);
}

/// Also in a house so small that hardly anybody is left to win.
TEST(WeeklyNews, NobodyBeatsHimselfAndThePlayerWinsNothingUnseen) {
    for (std::uint64_t seed = 1; seed <= 40; ++seed) {
        BusyWeek game(Career::Wrestler, seed);
        FederationRecord& house = game.feds[game.fed];
        // Place 0 of a roster is not used, so five places hold four members, and fedSize has to
        // agree. The player is one who must not win.
        house.fedRoster.resize(5);
        house.fedSize = 4;
        for (int event : {Week::LosesWorldTitle, Week::LosesInterTitle, Week::LoseTagTitles}) AddEvent(game, 0, event);
        for (int title = Title::World; title <= Title::TagTwo; ++title) {
            EXPECT_NE(house.fedChamp[title], game.gamChar);
            EXPECT_GT(house.fedChamp[title], 0);
        }
        // The second tag champion is not compared with his predecessor, just with his new partner
        // below.
        for (int title : {Title::World, Title::Inter, Title::TagOne}) EXPECT_NE(house.fedChamp[title], house.fedOldChamp[title]);
        EXPECT_NE(house.fedChamp[Title::TagOne], house.fedChamp[Title::TagTwo]);
    }
}

TEST(WeeklyNews, TwoNewChampionsHaveTwoHeadlines) {
    BusyWeek game(Career::Wrestler);
    for (int event : {Week::LosesWorldTitle, Week::LosesInterTitle}) AddEvent(game, 0, event);
    // Both events tell of a new champion, so the second page has to take other words than the
    // first.
    EXPECT_EQ(game.articles[1].eSubline, "Wins Title");
    EXPECT_EQ(game.articles[2].eSubline, "Goes Home In Gold");
}

/// Who was challenged by a whole house met nobody whom he could have hurt, and who could stay at home.
TEST(WeeklyNews, AHouseIsNoOpponentOfFlesh) {
    BusyWeek game(Career::Wrestler);
    // A negative opponent stands for a whole house instead of a person. Such a week must not be
    // read as a match with somebody, and next week's show stays in place.
    for (int week : {game.gamDate - 1, game.gamDate + 1}) game.gamOpponent[week] = -3;
    for (int event : {Week::MatchCancelled, Week::EndedCareer, Week::KilledOpponent}) EXPECT_EQ(AddEvent(game, game.gamChar, event), 0) << event;
    EXPECT_EQ(game.gamSchedule[game.gamDate + 1], Show::Taping);
    EXPECT_EQ(game.no_events, 0);
}

/// Friends and enemies stay in people's hearts. In the magazine nobody quarrels with the dead, and the police don't question them.
TEST(WeeklyNews, TheDeadAreLeftInPeace) {
    BusyWeek game(Career::Wrestler);
    CharacterRecord& person = game.characters[20];
    constexpr int dead = 300;
    BuryChar(game, dead);
    int pages = 0;
    // The pages of a week are added in the step of the loop, before the next round sets the
    // counter back. The loop ends early should he leave the house.
    for (int week = 0; week < 3000 && person.charFed == game.fed; ++week, pages += game.no_events) {
        // Ties and contract are written anew each week, because the news itself may change them
        // and the dead would drop out of the test.
        for (int tie : {Relation::Friend, Relation::Enemy, Relation::RealFriend, Relation::RealEnemy}) person.charRelationship[tie] = dead;
        person.charContract = person.charNewContract = 20;
        game.no_events = 0;
        FindNewsOfMember(game, game.fed, person.id);
        for (int page = 1; page <= game.no_events; ++page) ASSERT_NE(game.articles[page].eChar[2], dead) << game.articles[page].eText;
    }
    // Without this the test would also pass if hardly anything had been told.
    EXPECT_GT(pages, 30);
}

/// Neither of an aim that is reached, nor about a match that an injury has ended already.
TEST(WeeklyNews, ThePlayerHearsNothingThatIsOver) {
    for (bool isOver : {true, false}) {
        std::set<int> told;
        for (std::uint64_t seed = 1; seed <= 200; ++seed) {
            BusyWeek game(Career::Wrestler, seed);
            // With 1,200,000 in the bank a target of 1 is reached and one of two billion is not.
            game.gamMission = WrestlersMission::Savings, game.gamTarget = isOver ? 1 : 2'000'000'000;
            if (isOver) game.gamSchedule[game.gamDate + 1] = Show::Injured;
            game.no_events = 0;
            FindNewsOfMember(game, game.fed, game.gamChar);
            for (int page = 1; page <= game.no_events; ++page) told.insert(game.articles[page].eEvent);
        }
        // While nothing is over each of the three events must turn up in some seed; once it is
        // over, in none of the 200.
        for (int event : {Week::OnMission, Week::MatchCancelled, Week::OpponentBacksOut}) EXPECT_EQ(told.contains(event), !isOver) << event;
    }
}

/// Somebody who is hurt may have to wrestle. His next opponent has not hurt him.
TEST(WeeklyNews, OnlyLastNightsWoundsAreBlamedOnTheOpponent) {
    for (bool wasHurt : {true, false}) {
        int blamed = 0;
        for (std::uint64_t seed = 1; seed <= 200; ++seed) {
            BusyWeek game(Career::Wrestler, seed);
            // He is hurt in both rounds, and what differs is last night's story: wounded there, or
            // already wrestling with the wound. The injury alone must not be enough to blame the
            // opponent.
            game.characters[game.gamChar].charInjured = Injury::Ribs;
            constexpr int opponent = 12, stranger = 200;
            AddEvent(game, opponent, Tale::NothingNew);
            AddEvent(game, game.gamChar, wasHurt ? Tale::Injured : Tale::WorksInjured);
            game.no_events = 0;
            for (int signs = 0; signs < 3; ++signs) AddEvent(game, stranger, Week::Renews);  // which the magazine leaves out
            FindNewsOfMember(game, game.fed, game.gamChar);
            for (int page = 1; page <= game.no_events; ++page) blamed += game.articles[page].eEvent == Week::EndedCareer;
        }
        EXPECT_EQ(blamed > 0, wasHurt);
    }
}

/// Also for those who have a page of their own: it counts toward what a bad year has left of them.
TEST(WeeklyNews, ABadYearSparesNobody) {
    BusyWeek game(Career::Wrestler);
    CharacterRecord& person = game.characters[20];
    person.charStat[Stat::Popularity] = person.charNewStat[Stat::Popularity] = 70;
    // His own page comes first and the bad year after it. Both values have to fall from 70 to 69;
    // were the new one spared, it would later undo the loss.
    AddEvent(game, person.id, Week::ChampionDraws);
    AddEvent(game, game.gamChar, Week::BadYear);
    EXPECT_EQ(person.charStat[Stat::Popularity], 69);
    EXPECT_EQ(person.charNewStat[Stat::Popularity], 69);
}
