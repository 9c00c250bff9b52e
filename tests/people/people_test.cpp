/*
 * Checks the rules for people by direct calls, without ticks: how they are made, dressed, cheered,
 * paid, moved and befriended, and how their moves and files are read. Tests that need a full house
 * use a World, in which everybody is generated and has a federation. Tests that need exact numbers
 * begin with a plain GameState and set just the fields that matter. The seed of a World is fixed,
 * so its people are the same in each run.
 */
#include <gtest/gtest.h>

#include <map>

#include "career/titles.h"
#include "characters/appearance.h"
#include "characters/character_file.h"
#include "characters/generation.h"
#include "characters/move_layout.h"
#include "characters/move_pools.h"
#include "characters/names.h"
#include "characters/relationships.h"
#include "characters/stats.h"
#include "characters/transfers.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/move_names.h"

namespace {

/// A small world of generated people in federations 1 to 9.
struct World : GameState {
    World() {
        random = Random(7);
        no_chars = 1;
        for (CharacterRecord& person : characters) {
            GenerateCharacter(*this, person.id);
            no_chars = person.id;
        }
        // A second pass, so that everybody exists before the first one joins. Person 8 goes to
        // federation 9, person 9 to federation 1.
        for (CharacterRecord& person : characters) JoinRoster(*this, person.id, 1 + person.id % 9);
    }
};

// Built at the first call and kept for the rest of the run. Whoever changes it changes it for the
// tests that follow, so a test that moves people about makes a World of its own.
World& SharedWorld() {
    static World world;
    return world;
}

}  // namespace

TEST(Generation, EveryNewcomerObeysTheRules) {
    World& world = SharedWorld();
    std::map<std::string, int> seen;
    for (int i = 0; i < 10000; ++i) {
        // Goes round all 350 people, so each is made anew 28 or 29 times in a world that is
        // already full.
        GenerateCharacter(world, 1 + i % 350);
        const CharacterRecord& person = world.characters[1 + i % 350];
        const bool woman = person.charGender == Gender::Female;
        ASSERT_GE(person.charAge, 18);
        ASSERT_LE(person.charName.size(), std::size_t{longestName});
        ASSERT_TRUE(GenderCompatible(world, person.id, 1, Slot::Head)) << "head " << person.charLimb[1][Slot::Head];
        ASSERT_TRUE(HatHair(world, person.id, 1));
        ASSERT_TRUE(!woman || person.charLimb[1][Slot::Beard] == 0);
        ASSERT_EQ(person.charMove[7], 210);
        ASSERT_EQ(person.charGroundMove[1][1], 410);
        ASSERT_EQ(person.charGroundMove[2][1], 411);
        // Slot 7 always holds 210, so the special move must be a different one.
        ASSERT_NE(person.charMove[MoveSlot::Special], 210);
        for (int stat = 1; stat <= 8; ++stat) ASSERT_TRUE(person.charStat[stat] >= 50 && person.charStat[stat] <= 99);
        // Head, hair, hat and beard are the same in all three costumes, which is why the checks
        // above need to look at costume 1 only.
        for (int slot : {Slot::Head, Slot::Hair, Slot::Hat, Slot::Beard})
            for (int coz : {2, 3}) ASSERT_EQ(person.charLimb[coz][slot], person.charLimb[1][slot]);
        // A truth value adds 0 or 1, so each entry ends as the number of people it fits.
        seen["women"] += woman;
        seen["heels"] += person.charHeel;
        seen["docile"] += person.charEyes == Demeanour::Docile;
        seen["over 45"] += person.charAge > 45;
        seen["props"] += person.charProp > 0;
        seen["dark arenas"] += person.charLight == 0;
        seen["plain walks"] += person.charWalk == 1;
        seen["rolling walks"] += person.charWalk == 3;
        seen["as drawn"] += person.charR[1][Slot::Head] == 1;
    }
    const std::pair<const char*, double> chances[] = {
        {"women", 1 / 20.0}, {"heels", 1 / 2.0}, {"docile", 1 / 4.0}, {"over 45", 14.5 / 44 / 2}, {"props", 1 / 20.0},
        {"dark arenas", 1 / 24.0}, {"plain walks", 11 / 14.0}, {"rolling walks", 1 / 7.0}, {"as drawn", 1 / 2.0}};
    // Over 10000 draws a chance of one half strays by about 0.005, so 0.015 allows three times
    // that. A chance changed in the generator has to be changed in the table too.
    for (const auto& [what, chance] : chances) EXPECT_NEAR(seen[what] / 10000.0, chance, 0.015) << what;
}

TEST(Generation, DressesTheFirstPeopleOfAnEmptyWorld) {
    GameState game;
    // The count stays 0 for all 2000 draws, so the generator has to manage without counting on
    // anybody made before.
    game.no_chars = 0;
    std::map<int, int> torsos;
    for (int i = 0; i < 2000; ++i) {
        const CharacterRecord& person = game.characters[1 + i % 350];
        GenerateCharacter(game, person.id);
        for (int coz = 1; coz <= 3; ++coz) ASSERT_TRUE(GenderCompatible(game, person.id, coz, Slot::Body)) << person.charLimb[coz][Slot::Body];
        for (int slot = 1; slot <= 16; ++slot) ASSERT_FALSE(MoveName(person.charMove[slot]).empty()) << slot;
        ASSERT_TRUE(FindInArray(LibRunMove(), person.charMove[MoveSlot::Run]));
        // Counts how often each torso of costume 1 comes up; the size of the map is then the
        // number of different ones.
        ++torsos[person.charLimb[1][Slot::Body]];
    }
    EXPECT_GT(torsos.size(), 15u) << "they do not all wear the same";
}

/// The first so many people wrestle.
struct MatchNight : World {
    explicit MatchNight(int wrestlers) {
        screen = Screen::Match;
        // The count is set before the loop, so that the loop meets just the wrestlers. Body 1 then
        // stands for person 1, and so on.
        players.SetCount(wrestlers);
        no_plays = no_wrestlers = wrestlers;
        for (PlayerRecord& body : players) body.pChar = body.id;
    }
};

TEST(Signs, NobodyPutsASecondMarkOnASlogan) {
    MatchNight world(2);
    for (int i = 0; i < 3000; ++i) {
        // The second argument runs through 1, 2 and 3 in turn, one more than there are wrestlers.
        const std::string sign = GenerateSign(world, 1 + i % 3);
        ASSERT_FALSE(sign.empty());
        ASSERT_EQ(sign.find("!!"), std::string::npos) << sign;
    }
}

TEST(Signs, CallNobodyByHisArticle) {
    MatchNight world(1);
    world.characters[1].charName = "The Understudy";
    int cheers = 0;
    for (int i = 0; i < 3000; ++i) {
        const std::string sign = GenerateSign(world, 2);
        ASSERT_NE(sign, "Go The");
        cheers += sign == "Go Understudy";
    }
    // Without this the test would also pass if no sign ever cheered him by name.
    EXPECT_GT(cheers, 0);
}

TEST(Appearance, SkinFollowsTheHeadOverAllCostumes) {
    GameState game;
    CharacterRecord& person = game.characters[1];
    for (int coz = 1; coz <= 3; ++coz)
        for (int limb = 1; limb <= 13; ++limb) person.charLimb[coz][limb] = 1, person.charR[coz][limb] = person.charG[coz][limb] = person.charB[coz][limb] = 1;
    person.charLimb[1][Slot::Head] = 4;  // of a darker type
    person.charG[1][Slot::Head] = 0.9;
    person.charB[1][Slot::Head] = 0.8;
    person.charLimb[2][Slot::Body] = 65;  // armour
    person.charLimb[3][Slot::Hat] = 34;
    ConsistentSkin(game, 1, 1);
    // The darker head brings a factor of 0.7 on top of its own tint. Red is 1 * 0.7 = 0.7 and
    // green 0.9 * 0.7 = 0.63, also in costumes 2 and 3. Armour is not skin and stays at 1. Hat 34
    // follows the skin but a shade darker: 0.8 * 0.7 * 0.9 = 0.504.
    EXPECT_DOUBLE_EQ(person.charR[2][Slot::RightHand], 0.7);
    EXPECT_DOUBLE_EQ(person.charG[3][Slot::Hips], 0.63);
    EXPECT_DOUBLE_EQ(person.charR[2][Slot::Body], 1);
    EXPECT_NEAR(person.charB[3][Slot::Hat], 0.504, 1e-9);
}

TEST(Appearance, AStrippedPersonKeepsItsBuildAndItsDecency) {
    struct Case { int gender, torso, after, arm; };
    // Torso 40 shows that the gender decides: a man is left with torso 1 and arm 1, a woman with
    // torso 6 and arm 15. A man's torso 3 stays as it is.
    for (const Case& c : {Case{Gender::Male, 54, 4, 1}, {Gender::Male, 40, 1, 1}, {Gender::Male, 3, 3, 1}, {Gender::Female, 40, 6, 15}}) {
        GameState game;
        CharacterRecord& person = game.characters[1];
        person.charGender = c.gender;
        person.charLimb[1][Slot::Body] = c.torso;
        StripCostume(game, 1, 1);
        EXPECT_EQ(person.charLimb[1][Slot::Body], c.after);
        EXPECT_EQ(person.charLimb[1][Slot::RightBicep], c.arm);
        EXPECT_EQ(person.charLimb[1][Slot::Hips], 3);
    }
}

TEST(Stats, ShownNumbersReachTheirTarget) {
    struct Case { int now, target, transition, min, next; };
    // The step is the gap divided by the transition: 1000 / 5 gives 200, and 100 / 20 leads from
    // 100 to 95. From 3 to 0 that would be less than 1, so the least step of 1 is taken. A gap of
    // 14 with a least step of 10 is closed at once instead of stopping at 10.
    for (const Case& c : {Case{0, 14, 5, 10, 14}, {0, 1000, 5, 10, 200}, {100, 0, 20, 1, 95}, {3, 0, 20, 1, 2}, {50, 50, 10, 1, 50}})
        EXPECT_EQ(PursueInt(c.now, c.target, c.transition, c.min), c.next) << c.now << " to " << c.target;
}

TEST(Contracts, AreWorthWhatTheRulesSay) {
    GameState game;
    CharacterRecord& person = game.characters[1];
    // Writes the stats and the federation into the person and leaves them there, so the lines
    // further down build on the last call: all stats are 50 until the popularity is set.
    const auto worth = [&](int stat, int fed) {
        for (int s = 1; s <= 8; ++s) person.charStat[s] = stat;
        person.charFed = fed;
        return CalculateWorth(game, 1);
    };
    EXPECT_EQ(worth(50, 1), 230);  // an average of 55
    person.charInjured = Injury::Arm;
    EXPECT_EQ(worth(50, Fed::School), 100);
    person.charInjured = Injury::None;
    // 24 is the length that leaves the sum alone. Twice as long adds a quarter, and a length of 4
    // takes 278 off.
    EXPECT_EQ(ContractFilter(1000, 24), 1000);
    EXPECT_EQ(ContractFilter(1000, 48), 1250);
    EXPECT_EQ(ContractFilter(1000, 4), 722);
    game.feds[1].fedPop = 60;
    person.charStat[Stat::Popularity] = 59;
    // The federation's popularity of 60 is the bar. One point below it the same clauses leave 300
    // of 1000; at exactly 60 they leave 650.
    EXPECT_EQ(ClauseFilter(game, 1, 1000, 1, 1, 1, 1), 300);
    person.charStat[Stat::Popularity] = 60;
    EXPECT_EQ(ClauseFilter(game, 1, 1000, 1, 1, 1, 1), 650);
}

TEST(Transfers, KeepEverybodyInExactlyOneRoster) {
    World world;
    world.feds[3].fedChamp[Title::World] = world.feds[3].fedRoster[2];
    // Both are noted before the move, because the roster closes up behind him: whoever stood at
    // place 3 is then at place 2.
    const int champion = world.feds[3].fedRoster[2], next = world.feds[3].fedRoster[3];
    // Person 20 belongs to federation 3 as well, by 1 + 20 % 9, so the move parts the two and has
    // to end the tie.
    world.characters[20].charRelationship[Relation::Manager] = champion;
    EXPECT_TRUE(MoveChar(world, champion, 5));
    EXPECT_EQ(world.feds[3].fedRoster[2], next);
    EXPECT_EQ(world.feds[5].fedRoster.back(), champion);
    EXPECT_EQ(world.feds[3].fedChamp[Title::World], 0);
    EXPECT_EQ(world.characters[20].charRelationship[Relation::Manager], 0);
    // A move to the house he is already in is refused, and so is one of person 0.
    EXPECT_FALSE(MoveChar(world, champion, 5));
    EXPECT_FALSE(MoveChar(world, 0, 5));
    for (int i = 0; i < 5000; ++i) MoveChar(world, Rnd(world, 1, 350), Rnd(world, 0, 9));
    std::map<int, int> homes;
    for (int fed = 0; fed <= 9; ++fed)
        for (int place = 1; place <= world.feds[fed].fedSize; ++place) {
            const int member = world.feds[fed].fedRoster[place];
            // Somebody listed in two rosters would fail here for one of them, since charFed holds
            // a single number.
            EXPECT_EQ(world.characters[member].charFed, fed);
            ++homes[member];
        }
    // The keys are different people, so 350 of them means that nobody was lost on the way.
    EXPECT_EQ(homes.size(), 350u);
}

TEST(Relationships, AFeudBeforeTheAudienceEndsATeam) {
    GameState game;
    BecomeFriends(game, 1, 2, 0);
    EXPECT_FALSE(FindFriendship(game, 1, 2, 0)) << "nothing changes outside a career";
    // From here on ties can change; the call above was made without a career and had to leave no
    // trace.
    game.gamMode = Career::Booker;
    FormTeam(game, 1, 2);
    // Asked the other way round than the team was formed, since a tie has to hold from both sides.
    EXPECT_TRUE(FindFriendship(game, 2, 1, 0));
    BecomeEnemies(game, 1, 2, 1);
    EXPECT_EQ(game.characters[1].charRelationship[Relation::Partner], 2) << "backstage they may hate each other";
    BecomeEnemies(game, 1, 2, 0);
    EXPECT_EQ(game.characters[1].charRelationship[Relation::Partner], 0);
    EXPECT_TRUE(FindRivalry(game, 2, 1, 0));
    // Nobody can be his own partner, so the slot stays 0.
    FormTeam(game, 3, 3);
    EXPECT_EQ(game.characters[3].charRelationship[Relation::Partner], 0);
}

TEST(Moves, OldLayoutsBecomeRealMoves) {
    CharacterRecord person;
    // Each slot holds its own number, so the result tells where a move came from: slot 1 ends with
    // pool place 2, and slot 5 with pool place 16.
    for (int slot = 1; slot <= 16; ++slot) person.charMove[slot] = slot;  // places in the pool
    person.charMove[7] = 0;                                                // the mark of the older order
    person.charAttack[0] = 3;
    person.charCrush[2] = 99;
    ASSERT_TRUE(HasOlderSlots(person));
    RemapMoves(person, true);
    EXPECT_EQ(person.charMove[1], LibMove()[2]);
    EXPECT_EQ(person.charMove[5], LibMove()[16]);
    EXPECT_EQ(person.charAttack[0], 1004);
    EXPECT_EQ(person.charCrush[2], 1201);
    // The mark is gone after the change, so a person is not taken for an older one a second time.
    EXPECT_FALSE(HasOlderSlots(person));
}

TEST(CharacterFile, ReadsWhatItWrote) {
    World& world = SharedWorld();
    const std::string people = CharactersText(world), rosters = RostersText(world);
    GameState copy;
    int read = 0;
    ASSERT_EQ(ReadCharacters(copy, people, read), "");
    EXPECT_EQ(read, 350);
    // The people are read before the rosters, which refer to them by number.
    ASSERT_EQ(ReadRosters(copy, rosters), "");
    for (const CharacterRecord& person : world.characters) {
        EXPECT_EQ(copy.characters[person.id].charName, person.charName);
        EXPECT_EQ(copy.characters[person.id].charLimb.values[1].values[2], person.charLimb[1][2]);
        EXPECT_EQ(copy.characters[person.id].charFed, person.charFed);
    }
    // Both broken texts are read into a world that is already full, and come last because nothing
    // looks at it afterwards.
    EXPECT_NE(ReadCharacters(copy, people.substr(0, people.size() / 2), read), "");
    EXPECT_NE(ReadCharacters(copy, "a lot of nonsense", read), "");
}

TEST(CharacterFile, BringsTheMovesOfAnOlderOneIntoTheirSlots) {
    GameState old, copy;
    int read = 0;
    // The shared world is copied by way of its text, so that the older layout given to person 1
    // does not reach the other tests.
    ASSERT_EQ(ReadCharacters(old, CharactersText(SharedWorld()), read), "");
    auto& moves = old.characters[1].charMove;
    // Only person 1 gets the older layout with its 0 as the mark. Person 2 in the same file keeps
    // his moves, so the layout has to be judged for each person and not for the file.
    for (int slot = 1; slot <= 16; ++slot) moves[slot] = slot == MoveSlot::Whip ? 0 : slot;  // places in the pool
    ASSERT_EQ(ReadCharacters(copy, CharactersText(old), read), "");
    EXPECT_EQ(copy.characters[1].charMove[1], LibMove()[2]);
    EXPECT_EQ(copy.characters[2].charMove[1], old.characters[2].charMove[1]) << "who has today's moves keeps them where they are";
}
