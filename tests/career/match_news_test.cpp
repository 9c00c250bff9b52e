/*
 * Checks what a finished match leaves behind: results, tiredness, injuries, titles, and the
 * articles that tell of it. CareerMatch sets up a small match in week 5, and its End writes the
 * outcome and calls FindMatchNews, while tests of a single story call AddEvent directly. Both
 * write into the same game state, where articles count from 1 and the charNew values hold what the
 * story makes of a person. Much of the choice is random, so many tests run over a range of seeds.
 */
#include <gtest/gtest.h>

#include <set>

#include "business.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"
#include "news/articles.h"
#include "news/carrying_over.h"
#include "news/match_marks.h"
#include "news/match_news.h"
#include "news/match_stories.h"
#include "news/tales.h"
#include "promos/speech.h"
#include "scene.h"

namespace {

struct CareerMatch : Scene {
    // Slots and characters run in step here, so End(1, 2) speaks of Person A and Person B. The
    // player is character 1 in slot 1.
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
            characters[body.pChar].charName = std::string("Person ") + char('A' + body.id - 1);
        }
    }
    // A winner of 0 stands for a draw and gets no style of winning. A test that calls
    // FindMatchNews without End keeps the match unfinished, which counts as walking out.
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
    EXPECT_EQ(left.gamResult[5], -1);
    // Nobody had set a winner or a loser; FindMatchNews itself gives the match to the one who
    // stayed.
    EXPECT_EQ(left.matchLoser, 1);
    EXPECT_EQ(left.matchWinner, 2);
}

TEST(MatchNews, WhoeverFoughtHasWorkedAndIsTired) {
    CareerMatch game(Career::Wrestler, 3);
    game.players[3].pRole = Role::Referee;
    game.characters[1].charHealth = 100;
    game.characters[1].charStat[Stat::Stamina] = 50;
    // Body health is kept on a scale of 5000 times the match length, so the factor 0.3 must come
    // back as 30 percent below.
    game.players[1].pHealth = 5000.0 * game.optLength * 0.3;
    game.End(1, 2);
    EXPECT_EQ(game.characters[1].charWorked, 1);
    // The referee took part but did not fight, which is marked with -1 instead of 1.
    EXPECT_EQ(game.characters[3].charWorked, -1);
    EXPECT_EQ(game.characters[1].charHealth, 30);
    // Health recovers from the 30 left after the match, so 42 to 55 means a gain of 12 to 25.
    EXPECT_GE(game.characters[1].charNewHealth, 42);
    EXPECT_LE(game.characters[1].charNewHealth, 55);
}

TEST(MatchNews, WhoeverNeverEnteredKeepsHisHealth) {
    CareerMatch game(Career::Wrestler, 3);
    // Goes through every percentage, because a rounding error on the way to body health and back
    // might show at just a few of them.
    for (int health = 0; health <= 100; ++health) {
        game.characters[3].charHealth = health;
        game.players[3].pHealth = PercentOf(5000.0 * game.optLength, health);
        game.players[3].pActive = Active::Waits;
        game.End(1, 2);
        EXPECT_EQ(game.characters[3].charHealth, health);
    }
}

TEST(MatchNews, EachMatchOfAShowIsASentenceOnTheCard) {
    // Only the start of each sentence is compared. With six or more people the losers are not
    // named, and the number eight needs "an" instead of "a".
    const struct { int people, teams, winner, loser; const char* says; } matches[] = {
        {2, Teams::Individuals, 1, 2, "Person A beat Person B in a "}, {2, Teams::Individuals, 0, 0, "Person A and Person B wrestled to a tie"},
        {4, Teams::Sides, 1, 3, "Person A's team defeated Person C's team"}, {6, Teams::Individuals, 4, 2, "Person D won a "},
        {8, Teams::Individuals, 4, 2, "Person D won an 8 "}, {8, Teams::Individuals, 0, 0, "An 8 "}};
    for (const auto& match : matches) {
        CareerMatch game(Career::Booker, match.people);
        game.matchTeams = match.teams;
        game.matchPreset = Preset::OneOnOne;
        // Slots 1 and 2 stand against 3 and 4, so the winner 1 and the loser 3 belong to different
        // sides.
        if (match.teams == Teams::Sides)
            for (PlayerRecord& body : game.players) body.pTeam = body.id <= 2 ? 1 : 2;
        game.entTotal = 3000;
        game.End(match.winner, match.loser);
        EXPECT_EQ(game.gamSegments, 1);
        EXPECT_EQ(game.segDescription[1].substr(0, std::string(match.says).size()), match.says);
        // Matches of more than four people do not count for the best match of the week, however
        // good they were.
        EXPECT_EQ(game.gamBestMatchScore[5], match.people > 4 ? 0 : 3000);
        EXPECT_EQ(game.gamSaved, 0);
    }
}

TEST(MatchNews, TellOfEveryoneWhatMattersMost) {
    // Each entry changes one thing about an otherwise ordinary match, and names the tale that
    // should then come up most readily.
    const struct { const char* story; void (*happens)(CareerMatch&); int tale; } matches[] = {
        {"a new champion", [](CareerMatch& game) { game.matchReward = Reward::World, game.feds[1].fedChamp[Title::World] = 1, game.feds[1].fedOldChamp[Title::World] = 2; }, Tale::WorldTitle},
        {"against another house", [](CareerMatch& game) { game.characters[2].charFed = 2; }, Tale::BeatsHouse},
        {"against somebody famous", [](CareerMatch& game) { game.characters[2].charStat[Stat::Popularity] = 99; }, Tale::Upset},
        {"in a minute", [](CareerMatch& game) { game.matchMins = 0; }, Tale::Squash},
        {"at a major event", [](CareerMatch& game) { game.gamSchedule[5] = Show::PayPerView; }, Tale::MajorNight},
        {"with nothing to say for it", [](CareerMatch&) {}, Tale::Wins}};
    for (const auto& match : matches) {
        int won = 0, lost = 0;
        // Several tales can fit the same match and chance decides among them. So the expected one
        // need not come each time, but must come in more than 15 of 60 seeds.
        for (std::uint64_t seed = 1; seed <= 60; ++seed) {
            CareerMatch game(Career::Wrestler);
            game.random = Random(seed);
            game.matchMins = 4;
            game.feds[1].fedPop = 99;
            for (int person : {1, 2}) game.characters[person].charFed = 1;
            // Runs after the defaults above, so that a story can override them, as the short match
            // does with matchMins.
            match.happens(game);
            game.End(1, 2);
            won += game.characters[1].charEvent == match.tale;
            // The loser's side of a tale has the same number moved up by Tale::asLoser.
            lost += game.characters[2].charEvent == match.tale + Tale::asLoser;
            EXPECT_EQ(game.no_events, 2);
            // Whatever tale was chosen, a winner must not lose popularity and a loser must not
            // gain it.
            EXPECT_GE(Gained(game.characters[1], Stat::Popularity), 0) << match.story;
            EXPECT_LE(Gained(game.characters[2], Stat::Popularity), 0) << match.story;
        }
        EXPECT_GT(won, 15) << match.story;
        EXPECT_GT(lost, 15) << match.story;
    }
}

TEST(MatchNews, WhoeverRunsAwayPaysForIt) {
    CareerMatch game(Career::Wrestler);
    game.characters[1].charFed = game.characters[2].charFed = 1;
    // Called without End, so the match still counts as under way and the player as the one who
    // left.
    FindMatchNews(game);
    EXPECT_EQ(game.articles[1].eEvent, int(Tale::BailsOut));
    EXPECT_LE(game.characters[1].charNewStat[Stat::Popularity], 80);
}

/// Nobody is shaved where somebody leaves, nor who turns on the winner after the bell.
TEST(MatchNews, TellOfLostHairWhereItIsGone) {
    constexpr int partner = 2;
    // A state of 1 is a match still going on, -1 one that is over. Being bald is not enough to be
    // called shaved, as the second row shows: the match must also have been finished.
    const struct { const char* match; int state, hair, editLock; } matches[] = {
        {"was left", 1, 5, EditLock::None}, {"was left by a bald man", 1, 0, EditLock::None}, {"was won by his side", -1, 5, EditLock::None}, {"was lost", -1, 0, EditLock::Costumes}};
    for (const auto& match : matches) {
        CareerMatch game(Career::Wrestler, 4);
        game.matchReward = Reward::Hair;
        game.matchTeams = Teams::Sides;
        for (PlayerRecord& body : game.players) body.pTeam = body.id <= partner ? 1 : 2;
        game.characters[partner].charLimb[CostumeKind::Wrestling][Slot::Hair] = match.hair;
        // Both finished rows end with slot 3 over slot 1, so the partner's hair is what tells them
        // apart.
        if (match.state < 0) game.End(3, 1);
        else FindMatchNews(game);
        EXPECT_EQ(game.characters[partner].charEvent == Tale::LosesHair, match.editLock == EditLock::Costumes) << match.match;
        EXPECT_EQ(game.characters[partner].charEditBlock, match.editLock) << match.match;
    }
}

TEST(MatchNews, ACutNeverHealsABrokenLeg) {
    // Whether the blood leads to an injury is left to chance, so one seed could pass without ever
    // putting the broken leg at risk.
    for (std::uint64_t seed = 1; seed <= 60; ++seed) {
        CareerMatch game(Career::Booker);
        game.random = Random(seed);
        game.players[1].pBlood = 4;
        game.characters[1].charInjured = Injury::Leg;
        game.characters[1].charInjuryTime = 16;
        game.End(2, 1);
        EXPECT_EQ(game.characters[1].charInjured, Injury::Leg);
        // A new injury may make the time longer but must not replace 16 by something shorter.
        EXPECT_GE(game.characters[1].charInjuryTime, 16);
    }
}

TEST(MatchNews, ADeathEmptiesNoHouseAndCallsTheBookerToTheOwner) {
    Business game(Career::Booker, 1);
    game.gamChar = 2;
    game.feds[game.Player().charFed].fedOwner = 3;
    AddEvent(game, 1, Tale::Dies);
    // The dead leave their house for the legends, so the size checked next has gone down to 1.
    EXPECT_EQ(game.characters[1].charFed, Fed::Legends);
    EXPECT_EQ(game.feds[1].fedSize, 1);
    // Character 3 was made owner above, and it is he who calls the booker to his office.
    EXPECT_EQ(game.negChar, 3);
    EXPECT_EQ(game.negTopic, int(BookersTopic::ShowAfterDeath));
    EXPECT_EQ(game.negSetting, int(MeetingPlace::Office));
}

TEST(MatchNews, ADeathInTheLastMatchCallsNobodyOffAShowThatIsOver) {
    Business game(Career::Booker, 1);
    game.gamChar = 2;
    game.feds[game.Player().charFed].fedOwner = 3;
    // With all six segments done there is no show left to stop. The death is still recorded, but
    // no meeting is arranged.
    game.no_segments = game.gamSegments = 6;
    AddEvent(game, 1, Tale::Dies);
    EXPECT_EQ(game.eFatality, 1);
    EXPECT_EQ(game.negTopic, 0);
}

TEST(MatchNews, NoManagerTalksOfTheResultWhenItHasKilledHisClient) {
    for (const int house : {int(Fed::Legends), 1}) {
        int talks = 0;
        for (std::uint64_t seed = 1; seed <= 20; ++seed) {
            CareerMatch game(Career::Wrestler, 3);
            game.random = Random(seed);
            // Of the three people two wrestle and the third manages slot 2, who loses.
            game.no_wrestlers = 2, game.no_managers = 1;
            game.players[3].pRole = Role::Manager, game.players[3].pClient = 2;
            for (int person : {1, 3}) game.characters[person].charFed = 1;
            game.characters[2].charFed = house;
            game.End(1, 2);
            talks += game.characters[3].charEvent == Tale::ClientWins + Tale::asLoser;
        }
        // With a living client the talk has to turn up at least once in 20 seeds; with one among
        // the legends not a single time.
        EXPECT_EQ(talks > 0, house != Fed::Legends);
    }
}

TEST(MatchNews, SparringTeachesAndNeverHarms) {
    CareerMatch game(Career::Wrestler);
    // This is what makes it sparring; the constructor sets up a real match.
    game.matchLegit = 0;
    game.matchMins = 2;
    game.characters[1].charFed = game.characters[2].charFed = 1;
    game.characters[1].charHealth = 90;
    int best = 0;
    for (int lesson = 0; lesson < 20; ++lesson) {
        game.End(1, 2);
        for (int stat = Stat::Strength; stat <= Stat::Toughness; ++stat) {
            EXPECT_GE(Gained(game.characters[1], stat), 0);
            // best keeps the largest gain of all lessons. The check for 1 at the end means that
            // something was learned, and never more than one point at a time.
            best = std::max(best, Gained(game.characters[1], stat));
        }
        // Sparring still tires: an old health of 90 allows at most 65 afterwards, and one of 20
        // allows 0, since the bound stops there.
        EXPECT_LE(game.characters[1].charNewHealth, std::max(game.characters[1].charOldHealth - 25, 0.0));
    }
    EXPECT_EQ(best, 1);
}

/// Whoever it is about: no gap stays open, and the page holds it.
TEST(MatchNews, EveryStoryHasItsWords) {
    for (const Story& story : MatchStories()) {
        // Odd seeds are wrestlers and even ones bookers, and every third person is a woman, so
        // twelve seeds cover each mode with each gender twice or more.
        for (std::uint64_t seed = 1; seed <= 12; ++seed) {
            CareerMatch game(seed % 2 ? Career::Wrestler : Career::Booker, 4);
            game.random = Random(seed);
            CharacterRecord& person = game.characters[1];
            person.charFed = 1;
            // Long names on purpose, for both the person and the house, because they fill the page
            // most and the text has to stay below 230 characters.
            person.charName = "Dame Thespia Vallombrook";
            person.charGender = seed % 3 == 0 ? Gender::Female : Gender::Male;
            // Friend and enemy are both set, so that a story which speaks of them has somebody to
            // name.
            person.charRelationship[Relation::RealFriend] = person.charRelationship[Relation::RealEnemy] = 3;
            game.feds[1].fedName = "Liberty Pro Wrestling";
            game.feds[1].fedSize = 2;
            for (int title : {Title::TagOne, Title::TagTwo}) game.feds[1].fedChamp[title] = game.feds[1].fedOldChamp[title] = title - 1;
            game.players[1].pClient = 2;
            AddEvent(game, 1, story.event);
            const NewsArticle& page = game.articles[1];
            const std::string all = page.eHeadline + page.eSubline + page.eText;
            // Braces mark the gaps in a wording, so one that is left over was not filled. The word
            // "nobody" in the next check would betray a gap filled with no person.
            EXPECT_EQ(all.find_first_of("{}"), std::string::npos) << all;
            EXPECT_EQ(all.find("nobody"), std::string::npos) << all;
            EXPECT_FALSE(page.eText.empty() || page.eSubline.empty() || page.eHeadline.empty()) << story.event;
            EXPECT_LT(page.eText.size(), 230u) << page.eText;
        }
    }
}

/// In a small house nearly everybody has come as far as he can, and a title would pass unseen.
TEST(MatchNews, NameTheChampionAlsoWhenHeCannotBecomeMoreFamous) {
    const struct { int stake, title; const char* belt; } titles[] = {
        {Reward::World, Title::World, "Heavy Champion"}, {Reward::Inter, Title::Inter, "Light Champion"}, {Reward::Tags, Title::TagTwo, "Tag Champion"}};
    for (const auto& title : titles)
        for (const int tale : {Tale::GlassCeiling, Tale::GrowingPains})
            for (const bool isNew : {true, false}) {
                CareerMatch game(Career::Booker);
                FederationRecord& house = game.feds[game.characters[1].charFed = 1];
                house.fedBeltName[Title::World] = "Heavy", house.fedBeltName[Title::Inter] = "Light";
                // The former champion is 2 for a new reign and 1 for a title that was defended;
                // this is the difference the word NEW has to follow.
                house.fedChamp[title.title] = 1, house.fedOldChamp[title.title] = isNew ? 2 : 1;
                game.matchReward = title.stake, game.matchWinner = 1;
                AddEvent(game, 1, tale);
                const std::string& text = game.articles[1].eText;
                EXPECT_NE(text.find(title.belt), std::string::npos) << text;
                EXPECT_EQ(text.find("NEW") != std::string::npos, isNew) << text;
            }
}

/// Each of a team has a page of his own, and the same to tell.
TEST(MatchNews, TellTheSameOfATeamInOtherWords) {
    constexpr int team = 5;
    for (std::uint64_t seed = 1; seed <= 20; ++seed) {
        CareerMatch game(Career::Booker, team);
        game.random = Random(seed);
        game.matchTeams = Teams::Sides;
        std::set<std::string> said, titles;
        for (int slot = 1; slot <= team; ++slot) {
            game.characters[slot].charFed = 1;
            game.characters[slot].charName = "Somebody";
            // All five stories go into the same magazine, one article per slot, which is why slot
            // also serves as the index of the page.
            AddEvent(game, slot, Tale::GlassCeiling);
            said.insert(game.articles[slot].eText);
            titles.insert(game.articles[slot].eSubline);
        }
        EXPECT_EQ(game.articles[1].eSubline, "Hits Glass Ceiling") << "the usual one comes first";
        // A set drops duplicates, so a size equal to the team means that no text was used twice.
        EXPECT_EQ(said.size(), std::size_t(team)) << seed;
        EXPECT_EQ(titles.size(), std::size_t(team)) << seed;
    }
}

/// Also when each magazine has a single page.
TEST(MatchNews, RepeatAWordingOnlyAfterAllOthers) {
    // Must agree with the number of wordings the tale has: if one is added or removed, the checks
    // below fail until this is changed as well.
    constexpr int wordings = 7;
    for (std::uint64_t seed = 1; seed <= 10; ++seed) {
        CareerMatch game(Career::Booker);
        game.random = Random(seed);
        game.characters[1].charFed = 1;
        std::vector<std::string> said;
        for (int magazine = 0; magazine < 3 * wordings; ++magazine) {
            // Starts the next magazine, so that AddEvent writes page 1 again. What was said before
            // must be remembered elsewhere than in the articles.
            game.no_events = 0;
            AddEvent(game, 1, Tale::GlassCeiling);
            said.push_back(game.articles[1].eText);
        }
        EXPECT_EQ(std::set(said.begin(), said.begin() + wordings).size(), std::size_t(wordings));
        // Compares each text with the one seven places earlier, so the second and third rounds
        // have to repeat the order of the first.
        EXPECT_TRUE(std::equal(said.begin() + wordings, said.end(), said.begin())) << seed;
    }
}

TEST(MatchNews, TellOfNobodyInAnEmptyHall) {
    for (std::uint64_t seed = 1; seed <= 40; ++seed) {
        CareerMatch game(Career::Booker);
        game.random = Random(seed);
        // With no crowd, a wording that mentions spectators in any of the four ways below must not
        // be chosen.
        game.arenaCrowd = 0;
        game.characters[1].charFed = 1;
        AddEvent(game, 1, Tale::PoorMatch);
        for (const char* people : {"fans", "crowd", "cheer", "Row "}) EXPECT_EQ(game.articles[1].eText.find(people), std::string::npos) << game.articles[1].eText;
    }
}

TEST(NewsPage, MovesOneValueAfterAnotherToWhatTheStoryMadeOfIt) {
    Scene game;
    CharacterRecord& person = game.characters[1];
    // New and old values start out equal, so that salary and skill, changed below, are what
    // remains to be carried over.
    person.charNewStat = person.charStat;
    person.charNewHealth = person.charHealth = 80;
    person.charNewSalary = 1500, person.charSalary = 1000;
    person.charNewContract = person.charContract = 10;
    person.charNewStat[Stat::Skill] = person.charStat[Stat::Skill] + 4;
    StartCarryingOver(game);
    int frames = 0;
    for (; frames < 500 && !IsCarriedOver(game); ++frames) {
        // The test counts these marks down itself, one step per frame, as CarryOver waits for
        // nobody else to do it here.
        for (int& shown : game.eStatChange.values) shown -= shown > 0;
        CarryOver(game, 1);
        const bool paid = person.charSalary == 1500, learned = person.charStat[Stat::Skill] == person.charNewStat[Stat::Skill];
        // Salary comes before skill, so at no frame may the skill be finished while the pay is
        // not.
        EXPECT_TRUE(paid || !learned);
    }
    // The loop would stop at 500 in any case; staying below 100 shows that it ended because
    // everything was carried over.
    EXPECT_LT(frames, 100);
    EXPECT_EQ(person.charSalary, 1500);
    EXPECT_EQ(person.charStat[Stat::Skill], person.charNewStat[Stat::Skill]);
}

TEST(MatchNews, TellWhoCameOutAndHeStaysAsHeStood) {
    constexpr int comingOut = 291, stance = 3;
    CareerMatch game(Career::Wrestler);
    game.no_refs = 0;
    CharacterRecord& person = game.characters[1];
    person.charHeel = Alignment::Heel;
    person.charFed = 1;
    person.charStance = stance;
    // The promo has to run to its end before the match is finished, since it is what turns the
    // person; the loop below goes on until matchPromo is back at 0.
    TriggerPromo(game, comingOut);
    while (game.matchPromo > 0) ManagePromos(game);
    game.End(2, 1);
    const auto tells = [](const NewsArticle& page) { return page.eEvent == Tale::ComesOut && page.eChar[1] == 1; };
    // Searches all articles, because the result of the match has its own stories and the place of
    // this one is not fixed.
    EXPECT_TRUE(std::ranges::any_of(game.articles, tells));
    EXPECT_EQ(person.charHeel, int(Alignment::Face));
    // Turning from heel to face must leave the way he stands untouched, although both belong to
    // the same person.
    EXPECT_EQ(person.charStance, stance);
}
