/*
 * Tests the data that the game ships with: names, ages, roles, rosters, costumes and moves. The
 * fixture starts the program and lets it run until the data are loaded, and the tests then mostly
 * read them. Only the last one loads them a second time, from the text that the game writes
 * itself.
 */
#include <map>
#include <set>

#include "characters/appearance.h"
#include "characters/character_file.h"
#include "characters/names.h"
#include "moves/move_names.h"
#include "program.h"

namespace {

/// The people and federations that come with the game, as it loads them.
struct WorldTest : Program {
    // Members are set before the constructor's body runs, so the program has started when Run is
    // called.
    GameState& game = Start();
    WorldTest() { Run(26); }
    const CharacterRecord& Find(int id) const { return game.characters[id]; }
};

}  // namespace

TEST_F(WorldTest, IsFullWhenTheTitleOpens) {
    // Three loads are counted together, so that a missing one shows as a sum below 3.
    EXPECT_EQ(game.loadedDefaultChars + game.loadedDefaultRosters + game.loadedFrames, 3);
    std::set<std::string> names;
    std::map<int, int> roles, women;
    for (const CharacterRecord& person : game.characters) {
        EXPECT_TRUE(names.insert(person.charName).second) << person.charName << " is there twice";
        EXPECT_EQ(person.charName, CleanName(person.charName));
        EXPECT_GE(person.charAge, 18) << person.charName;
        EXPECT_GE(person.charFed, 1) << person.charName;
        roles[person.charRole] += 1;
        women[person.charGender] += 1;
    }
    EXPECT_GE(roles[Role::Manager], 18);
    EXPECT_GE(roles[Role::Referee], 18);
    // 350 / 4 is 87 in whole numbers, so 67 to 107 women pass.
    EXPECT_NEAR(women[Gender::Female], 350 / 4, 20);
}

TEST_F(WorldTest, GivesEachHouseWhatAShowNeeds) {
    for (const FederationRecord& fed : game.feds) {
        // A role that nobody has reads as 0 from the map and fails the checks below.
        std::map<int, int> roles, sides;
        for (int place = 1; place <= fed.fedSize; ++place) {
            const CharacterRecord& person = Find(fed.fedRoster[static_cast<std::size_t>(place)]);
            roles[person.charRole] += 1;
            if (person.charRole == Role::Wrestler) sides[person.charHeel] += 1;
        }
        EXPECT_GE(roles[Role::Wrestler], 25) << fed.fedName;
        EXPECT_GE(roles[Role::Manager], 2) << fed.fedName;
        EXPECT_GE(roles[Role::Referee], 2) << fed.fedName;
        EXPECT_GE(std::min(sides[Alignment::Face], sides[Alignment::Heel]), 8) << fed.fedName << " has nobody to cheer or to boo";
        EXPECT_EQ(Find(fed.fedBooker).charFed, fed.id) << fed.fedName;
        // A title may be vacant, which is 0; otherwise its holder must work for this house.
        for (int champion : fed.fedChamp.values) EXPECT_TRUE(champion == 0 || Find(champion).charFed == fed.id) << fed.fedName;
    }
}

TEST_F(WorldTest, KnowsThePeopleWhomStoriesAskFor) {
    // These people are known by number alone, so moving a record in the data breaks what relies on
    // them. The training card's tests use 34 and 55 too.
    constexpr int gameMaker = 13, trainer = 34, schoolReferee = 55;
    EXPECT_EQ(Find(gameMaker).charFed, Fed::Hollywood);
    EXPECT_EQ(Find(trainer).charFed, Fed::School);
    EXPECT_EQ(Find(trainer).charRole, Role::Wrestler);
    EXPECT_EQ(Find(schoolReferee).charFed, Fed::School);
    EXPECT_EQ(Find(schoolReferee).charRole, Role::Referee);
}

TEST_F(WorldTest, DressesAndTeachesEverybodyWithinTheRules) {
    for (const CharacterRecord& person : game.characters) {
        for (int coz = 1; coz <= 3; ++coz) {
            for (int slot : {int(Slot::Head), int(Slot::Body), int(Slot::Hair)}) EXPECT_TRUE(GenderCompatible(game, person.id, coz, slot)) << person.charName;
            EXPECT_TRUE(HatHair(game, person.id, coz)) << person.charName;
            for (int slot = Slot::RightShoe; slot <= Slot::LeftGlove; ++slot) EXPECT_EQ(person.charLimb[coz][slot], 1) << person.charName << " lacks cloth in slot " << slot;
        }
        for (int move = 1; move <= 16; ++move) EXPECT_NE(MoveName(person.charMove[move]), "") << person.charName << ", move " << move;
    }
}

TEST_F(WorldTest, SurvivesBeingWrittenAndReadAgain) {
    // Both texts are taken before anything is read, because reading overwrites the same game that
    // they are compared with afterwards.
    const std::string people = CharactersText(game), rosters = RostersText(game);
    int read = 0;
    ASSERT_EQ(ReadCharacters(game, people, read), "");
    ASSERT_EQ(ReadRosters(game, rosters), "");
    EXPECT_EQ(read, 350);
    EXPECT_EQ(CharactersText(game), people);
    EXPECT_EQ(RostersText(game), rosters);
}
