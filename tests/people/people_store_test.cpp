/*
 * Saves a generated world into stores and reads it back into a second GameState, to see what
 * survives, what is put right and what a damaged store leaves alone. A round trip saves people and
 * rosters, lets Restart fill the new world from text, and then calls LoadDeviceChars on top of it.
 * That order matters, because a store may hold only some people and fields and the rest has to be
 * there already.
 */
#include <algorithm>
#include <fstream>

#include "characters/character_file.h"
#include "characters/generation.h"
#include "characters/people_store.h"
#include "characters/transfers.h"
#include "core/stores.h"
#include "program.h"

namespace {

/// A world of people whose stores lie in a folder of their own.
struct PeopleStore : Program {
    GameState game;
    PeopleStore() {
        game.stores.KeepIn(folder);
        game.random = Random(3);
        game.no_chars = 1;
        // The count is raised to the person's own number within the call, so it does not run ahead
        // of the people made so far.
        for (CharacterRecord& person : game.characters) GenerateCharacter(game, game.no_chars = person.id);
        game.no_chars = game.characters.Count();
        // Spreads people over federations 1 to 9: person 12 goes to 4, person 9 to 1. Federation 0
        // gets nobody.
        for (CharacterRecord& person : game.characters) JoinRoster(game, person.id, 1 + person.id % 9);
    }
    /// The same world as the files of the game show it, before the store is read.
    void Restart(GameState& next) {
        // The texts are written from game as it is at this call. A failed ASSERT ends only this
        // function and not the test that called it.
        int read = 0;
        next.stores.KeepIn(folder);
        ASSERT_EQ(ReadCharacters(next, CharactersText(game), read), "");
        ASSERT_EQ(ReadRosters(next, RostersText(game)), "");
    }
};

}  // namespace

TEST_F(PeopleStore, GivesBackWhatWasSaved) {
    CharacterRecord& person = game.characters[12];
    person.charName = "Somebody Else";
    person.charHealth = 73.5;
    person.charWorth = 4711;
    game.feds[3].fedChamp[Title::Cup] = 30;
    game.feds[2].fedPolicy = Policy::HealthCover;
    SaveDeviceChars(game, 0);
    SaveDeviceRosters(game);

    GameState next;
    Restart(next);
    LoadDeviceChars(next);
    for (const CharacterRecord& was : game.characters) {
        const CharacterRecord& now = next.characters[was.id];
        ASSERT_EQ(now.charName, was.charName);
        ASSERT_EQ(now.charFed, was.charFed);
        ASSERT_TRUE(std::ranges::equal(now.charMove.values, was.charMove.values)) << was.id;
        // The loaded charOldStat is compared with the saved charStat: after a load the old numbers
        // are those the person had when he was saved.
        ASSERT_TRUE(std::ranges::equal(now.charOldStat.values, was.charStat.values)) << was.id;
    }
    EXPECT_EQ(next.characters[12].charHealth, 73.5);
    EXPECT_EQ(next.characters[12].charWorth, 4711);
    EXPECT_EQ(next.feds[3].fedChamp[Title::Cup], 30) << "a cup outlasts the evening";
    EXPECT_EQ(next.feds[2].fedPolicy, Policy::HealthCover);
}

/// Else he is welcomed, and paid, in each week until he comes.
TEST_F(PeopleStore, KeepsABookersNewSigningOnHisWay) {
    game.characters[12].charArrived = 0;
    game.characters[13].charArrived = 9;
    SaveDeviceChars(game, 0);
    SaveDeviceRosters(game);
    GameState next;
    Restart(next);
    // Set before the load, so that the people are read as within a booker's career.
    next.gamActive = Career::Booker;
    LoadDeviceChars(next);
    EXPECT_EQ(next.characters[12].charArrived, 0);
    EXPECT_EQ(next.characters[13].charArrived, 9);
}

TEST_F(PeopleStore, GivesNoHouseToNobodyAndNoTitleToStrangers) {
    // Both come from place 5 of a roster, so each is a real person and only the federation makes
    // one of them a stranger to federation 2.
    const int member = game.feds[2].fedRoster[5], stranger = game.feds[3].fedRoster[5];
    game.feds[2].fedChamp[Title::World] = stranger;
    game.feds[2].fedChamp[Title::Inter] = member;
    game.feds[Fed::Legends].fedChamp[Title::World] = member;
    // With both posts empty, the load has to find somebody for each.
    game.feds[2].fedOwner = game.feds[2].fedBooker = 0;
    game.characters[member].charRelationship[Relation::Friend] = member;
    SaveDeviceChars(game, 0);
    SaveDeviceRosters(game);
    GameState next;
    Restart(next);
    LoadDeviceChars(next);
    EXPECT_EQ(next.feds[2].fedChamp[Title::World], 0);
    EXPECT_EQ(next.feds[Fed::Legends].fedChamp[Title::World], 0);
    EXPECT_EQ(next.feds[2].fedChamp[Title::Inter], member);
    EXPECT_GT(next.feds[2].fedOwner, 0);
    EXPECT_GT(next.feds[2].fedBooker, 0);
    EXPECT_EQ(next.characters[member].charRelationship[Relation::Friend], 0) << "nobody is his own friend";
}

TEST_F(PeopleStore, LeavesWhoeverItDoesNotKnow) {
    Store store;
    store.Set("charName", std::vector<std::string>{"", "Rex Cobb"});
    // Index 0 belongs to nobody, so these lists speak of persons 1 and 2. Age 7 is raised to 18,
    // while the 0 of person 2 changes nothing. The names end at person 1, so person 2 keeps his.
    store.Set("charAge", std::vector<int>{0, 7, 0});
    store.Set("charAttack", std::vector<std::vector<int>>{{}, {250, 3, 1305}});
    SaveStore(game, "Characters", store);
    // A copy, because the load works on the people in place.
    const CharacterRecord before = game.characters[2];
    LoadDeviceChars(game);
    EXPECT_EQ(game.characters[1].charName, "Rex Cobb");
    // The store brings no slogan; it follows from the last word of the new name.
    EXPECT_EQ(game.characters[1].charSlogan, "Cobb");
    EXPECT_EQ(game.characters[1].charAge, 18) << "nobody is younger";
    EXPECT_EQ(game.characters[1].charAttack[1], 1004);
    EXPECT_EQ(game.characters[2].charAge, before.charAge);
    EXPECT_EQ(game.characters[2].charMove[7], 210) << "only what the store holds is judged by its slots";
    EXPECT_EQ(game.characters[2].charName, before.charName);
}

TEST_F(PeopleStore, ThatIsCutOffCostsNobodyHisWorld) {
    SaveDeviceChars(game, 0);
    const std::string whole = ReadStore("Characters");
    // Cuts at steps of a ninth, beginning with an empty text. The length stays below the full
    // size, so the whole store is never among them.
    for (std::size_t length = 0; length < whole.size(); length += whole.size() / 9) {
        WriteStore("Characters", whole.substr(0, length));
        GameState next;
        Restart(next);
        LoadDeviceChars(next);
        // Person 200 has to come through from the files, and the notice has to say that something
        // went wrong.
        ASSERT_EQ(next.characters[200].charName, game.characters[200].charName) << "cut after " << length;
        ASSERT_FALSE(next.notice.empty()) << "cut after " << length;
    }
}
