/*
 * Saves careers, starts the program again on the same folder and checks what comes back. `Begin`
 * makes a career, `SaveGame` writes it, and `StartAtTitle` loads whatever the folder then holds.
 * The first test expects the values unchanged, the second writes a store full of impossible values
 * and expects usable ones, and the third damages or removes what the career depends on and expects
 * it to be put aside with a notice. Damage must therefore come after the save and before the
 * restart.
 */
#include "career/progress.h"

#include "career/booking/booking.h"
#include "career/schedule.h"
#include "characters/transfers.h"
#include "program.h"

namespace {

constexpr int player = 12;

struct Progress : Program {
    /// A career is under way, in its first week, and saved.
    GameState& Begin(int mode) {
        GameState& game = StartCareer(mode, player);
        // Week 20 lies between the weeks that the first test fills: 19 is past, 21 and 22 are
        // still to come.
        game.gamDate = 20;
        ResetSchedule(game, 1);
        return game;
    }
    bool HasStore(const std::string& name) const { return std::filesystem::exists(folder + "/" + name + ".json"); }
};

}  // namespace

TEST_F(Progress, OutlastsARestart) {
    for (int mode : {Career::Wrestler, Career::Booker}) {
        GameState& game = Begin(mode);
        game.gamOpponent[22] = 30;
        game.gamMatch[22] = Preset::Submission;
        game.gamPromo[22] = 234;
        game.gamPromoPerspective[22] = -1;
        game.gamPromoVariable[22] = 31;
        game.gamResult[19] = mode == Career::Booker ? 4321 : -1;
        // The quotation marks are there on purpose: the stores are JSON, so they must be escaped
        // on writing and restored on reading.
        game.gamBestMatchDescribe[19] = "A \"great\" match";
        game.gamSegments = 2;
        game.segHardcore[2] = 1.5;
        game.showRanked[9] = 17;
        game.gamRights[3] = 5000;
        // Moves the year away from the year of the start, so that a load which mixed up the two
        // would fail the check for `gamYear - 2`.
        game.gamYear += 2;
        // 33.25, like 1.5 above, has an exact binary form, so it can be compared for equality
        // after its way through text.
        game.characters[player].charHealth = 33.25;
        game.gamSchedule[21] = Show::InterPromotional, game.gamOpponent[21] = -4;
        game.characters[player].charInjured = Injury::Arm, game.characters[player].charInjuryTime = 2;
        AdjustSchedule(game);  // whoever is hurt meets no other house
        // The champion is picked from the roster of the house whose title he holds, so the saved
        // world does not contradict itself.
        const int champion = game.feds[2].fedChamp[Title::World] = game.feds[2].fedRoster[9];
        // Copied only after `AdjustSchedule`, so the weeks expected later are the adjusted ones,
        // and the restart cannot touch them.
        const CareerState before = game;
        ASSERT_TRUE(SaveGame(game));

        const GameState& again = StartAtTitle();
        // A loaded career is known but not yet entered: `gamActive` names its kind while `gamMode`
        // stays at none.
        EXPECT_EQ(again.gamMode, Career::None);
        EXPECT_EQ(again.gamActive, mode);
        EXPECT_EQ(again.gamChar, player);
        EXPECT_EQ(again.gamStartYear, before.gamYear - 2);
        for (int date = 1; date <= 48; ++date) {
            EXPECT_EQ(again.gamSchedule[date], before.gamSchedule[date]);
            EXPECT_EQ(again.gamOpponent[date], before.gamOpponent[date]) << date;
            EXPECT_EQ(again.gamMatch[date], before.gamMatch[date]);
            EXPECT_EQ(again.gamPromoPerspective[date], before.gamPromoPerspective[date]);
            EXPECT_EQ(again.gamPromoVariable[date], before.gamPromoVariable[date]);
            EXPECT_EQ(again.gamResult[date], before.gamResult[date]);
            EXPECT_EQ(again.gamBestMatchDescribe[date], before.gamBestMatchDescribe[date]);
        }
        EXPECT_EQ(again.gamRights[3], 5000);
        EXPECT_EQ(again.characters[player].charHealth, 33.25);
        EXPECT_EQ(again.feds[2].fedChamp[Title::World], champion);
        // The segments and the ranking are compared for the booker alone.
        if (mode == Career::Wrestler) continue;
        EXPECT_EQ(again.gamSegments, 2);
        EXPECT_EQ(again.segHardcore[2], 1.5);
        EXPECT_EQ(again.showRanked[9], 17);
    }
}

TEST_F(Progress, NamesNobodyAndNothingThatDoesNotExist) {
    // Writes sound people and houses first; only the progress is then replaced, so whatever is
    // corrected is due to that store.
    ASSERT_TRUE(SaveGame(Begin(Career::Wrestler)));
    std::string weeks = "[0", opponents = "[0";
    // Index 0 is filler, the weeks are 1 to 48. Opponents are 0 for weeks 1 to 3, then alternate:
    // week 4 gets -4, a house, and week 5 gets 12, the player himself.
    for (int date = 1; date <= 48; ++date) weeks += ",999", opponents += date <= 3 ? ",0" : date % 2 ? ",12" : ",-4";
    // Besides values out of range there are lists that are too short, a word among numbers in
    // `showRanked` and a plain number where `gamRights` is a list. Loading must get past all of
    // them and still keep the career.
    WriteStore("Progress", R"({"gamActive": 1, "gamChar": 12, "gamDate": 77, "gamYear": 2031, "gamStartYear": 2040, "eFatality": 40, "gamMission": 13, "gamTicket": -5, "gamSegments": 99,
        "gamPromo": [0, 210, 216, 240], "gamPromoVariable": [0, 300, 50, -1],
        "gamMatch": )" + weeks + R"(], "gamGimmick": )" + weeks + R"(], "gamSchedule": )" + weeks + R"(], "gamBestMatchChar": )" + weeks + R"(], "gamOpponent": )" + opponents +
        R"(], "segChar": [0, 5000, -3], "showRanked": [0, 31, "first"], "gamArena": [0, 900, -7, 5, 5, 99, 99, 0, 99], "gamRights": 7})");
    const GameState& game = StartAtTitle();
    EXPECT_EQ(game.gamActive, Career::Wrestler);
    EXPECT_EQ(game.gamDate, 1);
    // A career cannot have begun after the present year, so 2040 is brought back to 2031.
    EXPECT_EQ(game.gamStartYear, 2031);
    EXPECT_EQ(game.eFatality, 0) << "he is alive";
    EXPECT_EQ(game.gamMission, 0) << "a booker's";
    EXPECT_EQ(game.gamTicket, 12);
    for (int date = 1; date <= 48; ++date) {
        EXPECT_EQ(game.gamOpponent[date], 0) << "neither himself nor a house that has not challenged";
        EXPECT_EQ(game.gamMatch[date], -1);
        EXPECT_EQ(game.gamGimmick[date], 0);
        EXPECT_EQ(game.gamSchedule[date], Show::None);
    }
    // The speech itself is kept each time and only its subject is judged: 300 and 50 fall to 0,
    // while -1 stands.
    for (const auto& [date, speech, about] : {std::tuple{1, 210, 0}, {2, 216, 0}, {3, 240, -1}}) {
        EXPECT_EQ(game.gamPromo[date], speech);
        EXPECT_EQ(game.gamPromoVariable[date], about) << "neither such an injury nor such a house, but an answer";
    }
    EXPECT_EQ(game.segChar[1], 0);
    // 900 comes back as 14, and the 0 in place 7 below as 1.
    EXPECT_EQ(game.gamArena[1], 14);
    EXPECT_EQ(game.gamArena[7], 1);
}

TEST_F(Progress, IsSetAsideWhenItsPeopleAreGone) {
    // The streams are temporaries, closed at the end of their statement, so the damage is on disk
    // before the restart. In the last story the files are whole, but the move has to be saved or
    // the restart would still find him in his house.
    const struct { const char* why; void (*happens)(const std::string& folder, GameState&); } stories[] = {
        {"the people's file is damaged", [](const std::string& folder, GameState&) { std::ofstream(folder + "/Characters.json") << "{ nobody"; }},
        {"people and houses are damaged", [](const std::string& folder, GameState&) { for (const char* name : {"/Characters.json", "/Rosters.json"}) std::ofstream(folder + name) << "{ nobody"; }},
        {"people and houses are lost", [](const std::string& folder, GameState&) { for (const char* name : {"/Characters.json", "/Rosters.json"}) std::filesystem::remove(folder + name); }},
        {"the houses' file is lost", [](const std::string& folder, GameState&) { std::filesystem::remove(folder + "/Rosters.json"); }},
        {"the player has left the business", [](const std::string&, GameState& game) {
             MoveChar(game, player, Fed::Legends);
             SaveGame(game);
         }}};
    for (const auto& story : stories) {
        // Stores put aside in one story would satisfy the checks of the next, so each begins with
        // an empty folder.
        std::filesystem::remove_all(folder);
        GameState& begun = Begin(Career::Wrestler);
        ASSERT_TRUE(SaveGame(begun));
        story.happens(folder, begun);
        const GameState& game = StartAtTitle();
        EXPECT_EQ(game.gamActive, Career::None) << story.why;
        EXPECT_NE(game.notice.find("career"), std::string::npos) << story.why;
        EXPECT_TRUE(HasStore("Progress set aside")) << story.why;
        // Either a store and its kept copy both exist or neither does.
        for (const std::string name : {"Characters", "Rosters"}) EXPECT_EQ(HasStore(name + " set aside"), HasStore(name)) << "the sound part of its world is kept with it: " << story.why;
        // Comes last because it starts the program once more; by then the career must be out of
        // the way for good.
        EXPECT_EQ(StartAtTitle().notice.find("career"), std::string::npos) << "he is told once";
    }
}
