/*
 * Tests the weekly news: the words of the stories, what they do to people, and the ages that go
 * with them. BusyWeek fills a Business with ties, injuries, titles and matches, so that stories
 * find somebody to be about. The tests then raise events by RaiseNews or AddEvent and look at both
 * the articles and the characters, since an event can change a person without being told.
 */
#include <gtest/gtest.h>

#include <set>

#include "business.h"
#include "career/dates.h"
#include "characters/character_rules.h"
#include "characters/generation.h"
#include "characters/stats.h"
#include "news/articles.h"
#include "news/week/events.h"
#include "news/week/story_list.h"
#include "newsroom.h"

namespace {

/// Everybody has friends and enemies, titles are held, matches were fought and are booked.
struct BusyWeek : Business {
    explicit BusyWeek(int mode, std::uint64_t seed = 1) : Business(mode) {
        // The generator is set again after Business is built, so that what follows depends on this
        // seed.
        random = Random(seed);
        gamYear = 2031, gamStartYear = 2026, gamMission = 2, gamTarget = 80, gamDeadline = 30, gamBank = 1'200'000;
        // The commas keep all three steps inside the loop; a semicolon after Week would leave the
        // other two outside it.
        for (int week = 1; week <= 48; ++week) Week(week, Show::Taping), gamBestMatchScore[week] = 100 * week, gamBestMatchChar[week] = 5;
        for (int week : {gamDate - 1, gamDate + 1}) gamOpponent[week] = 12;
        for (CharacterRecord& person : characters) {
            person.charName = "Dame Thespia Vallombrook";
            person.charGender = person.id % 3 == 0 ? Gender::Female : Gender::Male;
            // Every fourth person is healthy, with no time to wait; the others have injuries 1 to
            // 3 for 2, 4 or 6.
            person.charInjured = person.id % 4, person.charInjuryTime = person.charInjured * 2;
            person.charTraining = Stat::Skill;
            // The result lies between 1 and 350, so no tie is empty. Nobody is tied to himself
            // either: that would need 8 * tie + 1 to be a multiple of 350, and an odd number never
            // is.
            for (int tie = Relation::Manager; tie <= Relation::RealEnemy; ++tie) person.charRelationship[tie] = 1 + (person.id + 8 * tie) % 350;
            ResetOldStats(person);
            ResetNewStats(person);
        }
        for (FederationRecord& house : feds) {
            house.fedName = "Liberty Pro Wrestling";
            house.fedBooker = house.fedRoster[8], house.fedOwner = house.fedRoster[9];
            house.fedPolicy = Policy::HealthCover, house.fedBannedMove = 220;
            for (int title = Title::World; title <= Title::TagTwo; ++title) house.fedChamp[title] = house.fedOldChamp[title] = house.fedRoster[static_cast<std::size_t>(title) + 1];
            for (int belt : {1, 2}) house.fedBeltName[belt] = "Heavyweight";
        }
        eFatality = 9;
    }
};

}  // namespace

/// Whoever it is about: no gap stays open, the page holds it, and nobody is beyond his limits.
TEST(WeeklyNews, EveryStoryHasItsWords) {
    // Several stories may share an event, so the set tries each event once.
    std::set<int> events, told;
    for (const Weekly::Story* story : StoriesOfWeek()) events.insert(story->event);
    for (int event : events) {
        for (std::uint64_t seed = 1; seed <= 16; ++seed) {
            BusyWeek game(seed % 2 ? Career::Wrestler : Career::Booker, seed);
            const int who = RaiseNews(game, event);
            // With this seed nobody fits. That is allowed for single seeds, but each event must be
            // told by at least one of the 16.
            if (who == 0) continue;
            told.insert(event);
            const NewsArticle& page = game.articles[game.no_events];
            // The joints contain blanks, so the search for double blanks also finds a headline
            // that ends in one or a text that begins with one.
            const std::string all = page.eHeadline + " / " + page.eSubline + ": " + page.eText;
            EXPECT_EQ(all.find_first_of("{}"), std::string::npos) << event << ' ' << all;
            EXPECT_EQ(all.find("  "), std::string::npos) << event << ' ' << all;
            EXPECT_FALSE(page.eText.empty() || page.eSubline.empty() || page.eHeadline.empty()) << event << ' ' << all;
            EXPECT_LT(page.eText.size(), 260u) << event << ' ' << all;
            for (const CharacterRecord& person : game.characters)
                for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) {
                    ASSERT_GE(std::min(person.charStat[stat], person.charNewStat[stat]), 50) << event;
                    ASSERT_LE(std::max(person.charStat[stat], person.charNewStat[stat]), 99) << event;
                }
        }
    }
    EXPECT_EQ(told, events) << "some are never told";
}

TEST(WeeklyNews, NobodyFitsNoNews) {
    BusyWeek game(Career::Wrestler);
    // Without a real friend there is nobody to miss, so the event must be refused and leave the
    // mood as it was.
    game.characters[20].charRelationship[Relation::RealFriend] = 0;
    const int mood = game.characters[20].charNewStat[Stat::Happiness];
    EXPECT_EQ(AddEvent(game, 20, Week::MissesFriend), 0);
    EXPECT_EQ(AddEvent(game, 0, Week::GainsViewers), 0) << "a house without a booker";
    EXPECT_EQ(game.no_events, 0);
    EXPECT_EQ(game.characters[20].charNewStat[Stat::Happiness], mood);
}

TEST(WeeklyNews, ALongInjuryIsNotCuredByAShortOne) {
    for (std::uint64_t seed = 1; seed <= 40; ++seed) {
        BusyWeek game(Career::Wrestler, seed);
        CharacterRecord& person = game.characters[20];
        person.charInjured = Injury::Leg, person.charInjuryTime = 16;
        AddEvent(game, 20, Week::InjuredInAccident);
        EXPECT_EQ(person.charInjured, Injury::Leg);
        EXPECT_EQ(person.charInjuryTime, 16);
    }
}

/// Also in year fifty nobody begins at seventy; and nobody grows younger by being copied or kept.
TEST(WeeklyNews, WhoeverTurnsUpIsAsOldAsHeLooks) {
    BusyWeek game(Career::Wrestler);
    game.gamYear = game.gamStartYear + 50;
    GenerateCharacter(game, 20);
    const int age = game.characters[20].charAge;
    EXPECT_EQ(CareerAge(game, 20), age);
    CopyCharacter(game, 20, 0);
    // The copy is made before the years pass, so both records must age alike. The year goes from
    // 2076 to 2079, and somebody generated at 30 is then 33 and still born in 2046.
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
    game.fed = 3;
    AddEvent(game, stranger, Week::InjuredInMatch);
    // The one article is that of person 20; the injury adds none.
    EXPECT_EQ(game.no_events, 1);
    EXPECT_EQ(game.characters[stranger].charHealth, 0);
    EXPECT_GT(game.characters[stranger].charInjured, Injury::None);
}
