/*
 * Checks the people and federations that the game starts with, and those it makes up when its
 * files fail. The WorldTest fixture starts the whole program and runs it until the data is in,
 * while the MendedWorld test takes a bare GameState through the loading steps itself.
 * ExpectStaffedHouses is their common measure: loaded, generated and half-loaded worlds must all
 * pass it. Other tests write the world out and read it back, look for moves that nobody knows, and
 * draw many exhibitions to catch a person cast twice.
 */
#include <map>
#include <set>

#include "characters/appearance.h"
#include "characters/character_file.h"
#include "characters/move_pools.h"
#include "characters/names.h"
#include "characters/universe.h"
#include "characters/world_files.h"
#include "match/exhibition.h"
#include "moves/move_ids.h"
#include "moves/move_names.h"
#include "program.h"

namespace {

/// The people and federations that come with the game, as it loads them.
struct WorldTest : Program {
    // Start runs as this member is initialised, before the constructor body, so Run already has a
    // game to play. The reference points into what Program::running owns: a second Start in a test
    // would destroy that state and leave it dangling.
    GameState& game = Start();
    WorldTest() { Run(26); }
    const CharacterRecord& Find(int id) const { return game.characters[id]; }
};

/// The file as it would be with the first 175 people alone.
std::string HalfOf(const std::string& people) {
    // Each value is closed by a bar, and one more bar follows the count at the head. So 175 * 450
    // = 78750 bars are passed after the first, and the head becomes 175. If a person gets more
    // values, 450 must change too, or the cut falls inside somebody.
    constexpr int half = 175, values = 450;
    std::size_t end = people.find('|');
    for (int value = 0; value < half * values; ++value) end = people.find('|', end + 1);
    return std::to_string(half) + people.substr(people.find('|'), end + 1 - people.find('|'));
}

// Counts teams whose bond is mutual and whose two members are both in the federation. The loop
// meets both partners, so the sum is halved. A gender is tested on the person at hand alone: a
// mixed pair adds 1 for women, and 1 / 2 rounds down to 0.
int CountTeams(const GameState& game, int fed, int gender = -1) {
    int partners = 0;
    for (const CharacterRecord& person : game.characters) {
        const int other = person.charRelationship[Relation::Partner];
        const bool isTeam = other > 0 && game.characters[other].charFed == fed && game.characters[other].charRelationship[Relation::Partner] == person.id;
        partners += person.charFed == fed && isTeam && (gender < 0 || person.charGender == gender);
    }
    return partners / 2;
}

void ExpectStaffedHouses(const GameState& game) {
    for (const FederationRecord& fed : game.feds) {
        std::map<int, int> roles;
        for (int place = 1; place <= fed.fedSize; ++place) roles[game.characters[fed.fedRoster[place]].charRole] += 1;
        EXPECT_GE(roles[Role::Wrestler], 25) << fed.fedName;
        EXPECT_GE(roles[Role::Manager], 2) << fed.fedName;
        EXPECT_GE(roles[Role::Referee], 2) << fed.fedName;
        const CharacterRecord& booker = game.characters[fed.fedBooker];
        EXPECT_TRUE(booker.charFed == fed.id && booker.charRole == Role::Manager) << fed.fedName;
        // Fed::IronWill has titles but no tag titles, so its two tag places must hold 0 while its
        // others are filled. The school and Hollywood must have every place empty.
        const bool hasTitles = fed.id != Fed::School && fed.id != Fed::Hollywood, hasTagTitles = hasTitles && fed.id != Fed::IronWill;
        for (int title = Title::World; title <= Title::Cup; ++title) {
            const int champion = fed.fedChamp[title];
            const bool isTag = title == Title::TagOne || title == Title::TagTwo;
            // A failure here leaves only this helper, and the calling test goes on. It has to
            // stop, because the tag check below uses the champions' ids as indexes and needs them
            // above 0.
            ASSERT_EQ(champion > 0, isTag ? hasTagTitles : hasTitles) << fed.fedName << ", title " << title;
            EXPECT_TRUE(champion == 0 || (game.characters[champion].charFed == fed.id && game.characters[champion].charRole == Role::Wrestler)) << fed.fedName << ", title " << title;
        }
        if (!hasTagTitles) continue;
        EXPECT_GE(CountTeams(game, fed.id), 4) << fed.fedName;
        EXPECT_EQ(game.characters[fed.fedChamp[Title::TagOne]].charRelationship[Relation::Partner], fed.fedChamp[Title::TagTwo]) << fed.fedName;
    }
}

}  // namespace

TEST_F(WorldTest, IsFullWhenTheTitleOpens) {
    // A flag still at 0 beside two at 1 gives 2, so one check shows that 26 frames were enough for
    // all three loads.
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
    // 350 / 4 is whole-number division and gives 87, so 67 to 107 women pass.
    EXPECT_NEAR(women[Gender::Female], 350 / 4, 20);
}

TEST_F(WorldTest, GivesEachHouseWhatAShowNeeds) {
    ExpectStaffedHouses(game);
    for (const FederationRecord& fed : game.feds) {
        std::map<int, int> sides;
        for (const CharacterRecord& person : game.characters)
            if (person.charFed == fed.id && person.charRole == Role::Wrestler) sides[person.charHeel] += 1;
        EXPECT_GE(std::min(sides[Alignment::Face], sides[Alignment::Heel]), 8) << fed.fedName << " has nobody to cheer or to boo";
        // Asked of every federation, even those without tag titles, for which ExpectStaffedHouses
        // counts no teams.
        EXPECT_GE(CountTeams(game, fed.id, Gender::Female), 1) << fed.fedName;
    }
}

TEST_F(WorldTest, KnowsThePeopleWhomStoriesAskFor) {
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

/// What nobody is taught is only seen by who edits people. Chance deals the moves out and may leave some.
TEST_F(WorldTest, HasSomebodyForNearlyEveryMove) {
    std::set<std::string> known{MoveName(Anim::Drag), MoveName(Anim::TestOfStrength)}, unseen;  // both come by themselves
    // Blows are compared by number, other moves by name, so two moves of one name both count as
    // known when either is taught.
    std::set<int> blows;
    for (const CharacterRecord& person : game.characters) {
        for (int slot = 1; slot <= 16; ++slot) known.insert(MoveName(person.charMove[slot]));
        for (int slot = 1; slot <= 4; ++slot) known.insert({MoveName(person.charGroundMove[1][slot]), MoveName(person.charGroundMove[2][slot])});
        // Slot 0 has no crush to read, so 0 goes in instead, and a 0 in a pool is therefore not
        // reported as unseen.
        for (int slot = 0; slot <= 5; ++slot) blows.insert({person.charAttack[slot], slot > 0 ? person.charCrush[slot] : 0});
    }
    const auto look = [&](std::span<const int> pool, bool areBlows) {
        for (const int move : pool)
            if (areBlows ? !blows.contains(move) : !known.contains(MoveName(move))) unseen.insert(MoveName(move));
    };
    look(LibMove(), false);
    for (const int end : {1, 2}) look(LibGroundMove(end), false);
    for (int slot = 0; slot <= 5; ++slot) look(LibAttack(slot), true);
    for (int slot = 1; slot <= 5; ++slot) look(LibCrush(slot), true);
    // The set holds names, so several unseen blows of one name count once towards the 8.
    EXPECT_LE(unseen.size(), 8u) << testing::PrintToString(unseen);
}

TEST_F(WorldTest, SurvivesBeingWrittenAndReadAgain) {
    // Both texts are taken before anything is read, and both are read before either is written
    // again, so a roster reader that changed people would show in the comparison of the people.
    const std::string people = CharactersText(game), rosters = RostersText(game);
    int read = 0;
    ASSERT_EQ(ReadCharacters(game, people, read), "");
    ASSERT_EQ(ReadRosters(game, rosters), "");
    EXPECT_EQ(read, 350);
    EXPECT_EQ(CharactersText(game), people);
    EXPECT_EQ(RostersText(game), rosters);
}

TEST_F(WorldTest, LacksNothingWhenTheGameMakesItUp) {
    GenerateUniverse(game);
    ExpectStaffedHouses(game);
    std::set<std::string> names;
    for (const CharacterRecord& person : game.characters) EXPECT_TRUE(names.insert(person.charName).second) << person.charName << " is there twice";
}

/// The files of the game are damaged, and the player goes on all the same.
TEST(MendedWorld, HasWhatOursHasInEveryHouse) {
    struct Row { bool people, half, rosters; };
    // The first row pairs the game's own rosters with made-up people, and the second hands them to
    // only 175 people. The last has neither file, so GoOnWithGenerated runs twice.
    for (const Row& row : {Row{false, false, true}, {true, true, true}, {true, false, false}, {false, false, false}}) {
        SCOPED_TRACE(testing::Message() << "people " << row.people << ", only half of them " << row.half << ", rosters " << row.rosters);
        const auto game = std::make_unique<GameState>();
        game->optRestore = 0;
        game->loadedFrames = 1;
        InitFederations(*game);
        LoadDefaultChars(*game);
        std::string people = ReadData("Characters.txt").text;
        if (row.half) people = HalfOf(people);
        if (row.people) {
            ASSERT_EQ(LoadedDefaultChars(*game, people), "");
        } else {
            GoOnWithGenerated(*game);
        }
        if (row.rosters) {
            ASSERT_EQ(LoadedDefaultRosters(*game, ReadData("Rosters.txt").text), "");
        } else {
            GoOnWithGenerated(*game);
        }
        ExpectStaffedHouses(*game);
    }
}

TEST_F(WorldTest, LetsNobodyRefereeHisOwnMatch) {
    // With no referees set apart, whoever referees comes from the same people as the wrestlers,
    // which is when one person could be drawn twice. Since chance decides, 300 draws are made.
    for (CharacterRecord& person : game.characters) person.charRole = Role::Wrestler;
    for (int night = 0; night < 300; ++night) {
        GenerateExhibition(game);
        std::set<int> cast;
        for (int slot = 1; slot <= game.no_plays; ++slot) ASSERT_TRUE(cast.insert(game.players[slot].pChar).second) << "night " << night;
    }
}
