/*
 * Loads the default people, federations and poses, both through ticks of the whole program and by
 * handing text straight to the loaders. Records and Rosters build small files with a bar after
 * each value; people are given before rosters, and IsPlacedOnce then checks the outcome. A loader
 * answers with an empty string when it has taken the text and with a message when it has not.
 */
#include <algorithm>
#include <set>

#include "characters/world_files.h"
#include "program.h"
#include "shell/data_files.h"

using LoadingTest = Program;

namespace {

// The name counts as one of the values, so Records(1, 3) gives "1|Wrestler 1|1|1|".
std::string Records(int count, int values) {
    std::string text = std::to_string(count) + "|";
    for (int record = 1; record <= count; ++record) {
        text += "Wrestler " + std::to_string(record) + "|";
        for (int value = 1; value < values; ++value) text += "1|";
    }
    return text;
}

// The size is written as given and not counted from firstMembers, so the caller keeps the two in
// step and ends the members with a bar.
std::string Rosters(const std::string& firstMembers, int size) {
    std::string text = "First|F|70|70|1000|" + std::to_string(size) + "|" + firstMembers + "0|0|0|0|0|0|World|Inter|";
    for (int fed = 2; fed <= 9; ++fed) text += "Fed|F|70|70|1000|0|0|0|0|0|0|0|World|Inter|";
    return text;
}

void IsPlacedOnce(const GameState& game) {
    std::multiset<int> placed;
    // Place 0 of a roster holds no member and is left out. Both sizes are needed: one person
    // listed twice and another lost would still make 350 entries, but only 349 different ones.
    for (int fed = 0; fed <= game.no_feds; ++fed) placed.insert(game.feds[fed].fedRoster.begin() + 1, game.feds[fed].fedRoster.end());
    EXPECT_EQ(placed.size(), 350u);
    EXPECT_EQ(std::set<int>(placed.begin(), placed.end()).size(), 350u);
}

}  // namespace

TEST_F(LoadingTest, ReadsPeopleThenFederationsThenPoses) {
    Start();
    EXPECT_EQ(running->loadedDefaultChars, 0) << "no file arrives during the start";
    // One tick brings one file, so each flag has to turn to 1 while the next is still 0.
    Run(1);
    EXPECT_EQ(running->loadedDefaultChars, 1);
    EXPECT_EQ(running->loadedDefaultRosters, 0);
    Run(1);
    EXPECT_EQ(running->loadedDefaultRosters, 1);
    EXPECT_EQ(running->loadedFrames, 0);
    Run(1);
    EXPECT_EQ(running->loadedFrames, 1);
    IsPlacedOnce(*running);
}

TEST_F(LoadingTest, GivesEverybodyExactlyOneFederation) {
    GameState& game = Start();
    ASSERT_EQ(LoadedDefaultChars(game, Records(3, 450)), "");
    EXPECT_EQ(game.characters[3].charName, "Wrestler 3");
    EXPECT_EQ(game.characters[3].charAge, 18) << "nobody is younger";
    // Of the four entries the second 2 and the 999 are dropped. The people whom no roster names
    // still have to find a place.
    ASSERT_EQ(LoadedDefaultRosters(game, Rosters("2|2|999|3|", 4)), "");
    EXPECT_EQ(game.feds[1].fedRoster, (std::vector<int>{0, 2, 3})) << "neither twice nor a stranger";
    IsPlacedOnce(game);
}

TEST_F(LoadingTest, RefusesFilesThatAreCutOff) {
    GameState& game = Start();
    const std::string people = Records(2, 450), rosters = Rosters("", 0);
    EXPECT_NE(LoadedDefaultChars(game, ""), "");
    EXPECT_NE(LoadedDefaultChars(game, people.substr(0, people.size() - 1)), "");
    EXPECT_NE(LoadedDefaultChars(game, "999999999|"), "");
    EXPECT_NE(LoadedDefaultRosters(game, rosters.substr(0, rosters.size() / 2)), "");
}

TEST_F(LoadingTest, SaysWhichFileIsMissingAndOffersWaysOut) {
    Start();
    RequestFile(*running, "Missing.txt", LoadedDefaultChars);
    Run(40);
    ASSERT_EQ(running->menuBoxes.Count(), 3);
    EXPECT_EQ(running->screen, Screen::Loader);
    EXPECT_NE(running->textFields[running->menuTextCount + 1].textMessage->text.find("Missing.txt"), std::string::npos);
    // Box 1 asks for the file again and ends at the same three boxes; box 3 goes on without it.
    Press(1);
    Run(2);
    EXPECT_EQ(running->menuBoxes.Count(), 3) << "it is still missing";
    Press(3);
    Run(40);
    EXPECT_EQ(running->screen, Screen::Title) << "with people made by chance";
    IsPlacedOnce(*running);
}

TEST_F(LoadingTest, MakesAWorldWhereNoFileBringsPeople) {
    GameState& game = Start();
    EXPECT_EQ(LoadedDefaultChars(game, "0|"), "it holds nobody") << "350 strangers never come without a word";
    // People have to be made before the rosters are read. These rosters name no members, so the
    // loader has to spread everybody by itself.
    GoOnWithGenerated(game);
    ASSERT_EQ(LoadedDefaultRosters(game, Rosters("", 0)), "");
    IsPlacedOnce(game);
    for (const FederationRecord& fed : game.feds) {
        std::set<int> roles;
        for (int place = 1; place <= fed.fedSize; ++place) roles.insert(game.characters[fed.fedRoster[place]].charRole);
        EXPECT_EQ(roles.size(), 3u) << "a house needs wrestlers, managers and referees: " << fed.id;
        // Both sides are truth values, so School and Hollywood must have no champion just as the
        // others must have one.
        EXPECT_EQ(fed.fedChamp[Title::World] > 0, fed.id != Fed::School && fed.id != Fed::Hollywood);
    }
}
