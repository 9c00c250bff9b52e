/*
 * Turns short pose texts into figures and checks where their limbs end up. PosesFrom builds a
 * Poser from a string for one test, while GamePoses reads the game's own folder for the tests of
 * the real poses. Locate finds a point of a limb, and CheckPair and CheckFilm return lists of
 * faults, so an empty list is a pass. One test goes the whole way round, from texts to a saved
 * table and back.
 */
#include "poser.h"

#include <gtest/gtest.h>

#include <fstream>
#include <set>
#include <sstream>

#include "contact.h"
#include "joints.h"
#include "table_file.h"

namespace {

// The file name given here comes back in the messages of PoseError, where a test looks for it.
Poser PosesFrom(const std::string& text) {
    PoseTexts texts;
    std::istringstream stream(text);
    ReadPoseText(texts, "test.txt", stream);
    return Poser(std::move(texts));
}

// Y grows downward, so the larger of the two is the lower end of the sole, whichever way the foot
// is tilted. 0 is the floor.
double SoleOf(const Sketch& sketch, int shin) {
    const Figure figure = sketch.Placed();
    return std::max(Locate(figure, {shin, -6, 49}).y, Locate(figure, {shin, 14, 49}).y);
}

const Poser& GamePoses() {
    // Built at the first call and then shared, so the folder is read once for all tests that use
    // it.
    static const Poser poser(ReadPoseFolder(POSES_FOLDER));
    return poser;
}

}  // namespace

TEST(Poser, PlantedFeetStandOnTheFloorHoweverDeepTheKneesBend) {
    const Poser poser = PosesFrom("1 crouch | trunk 10 30 10 | Rf -24 | Lf 20 0 | down 16");
    EXPECT_NEAR(SoleOf(*poser.Find(1), 5), 0, 1);
    EXPECT_NEAR(SoleOf(*poser.Find(1), 7), 0, 1);
}

TEST(Poser, WhoTurnsAwayShowsHisHeelsAndWhoTurnsBackHisLaces) {
    // Pose 2 is made like pose 1 and then given a view of its own, which must win over the one it
    // took over.
    const Poser poser = PosesFrom("1 climbs | behind\n2 turns back | like 1 | view 1\n3 face down | view 3 2");
    constexpr int front = 1, back = 2, rightShin = 5;
    EXPECT_EQ(poser.Find(1)->drawing[rightShin], back);
    EXPECT_EQ(poser.Find(2)->drawing[rightShin], front);
    EXPECT_EQ(poser.Find(3)->drawing[rightShin], back);
}

TEST(Poser, HandsReachThePartnerWhereTheMovePlacesHim) {
    const Poser poser = PosesFrom("1 held | Rf -9 | Lf 10 | down 1\n2 holds | with 1 at 40 face | trunk 0 10 0 | Rf -9 | Lf 10 | down 1 | Ra @ V.chest");
    // The partner is set up here by hand, 40 away and facing back, as the text of pose 2 says. The
    // hand meets the chest only if the Poser placed him in the same way.
    const Spot hand = Locate(poser.Find(2)->Placed(), {10, 0, 6}), chest = Locate(poser.Find(1)->Placed({.x = 40, .up = 0, .facing = -1, .addedAngle = {}}), {2, 14, -30}, -1);
    EXPECT_NEAR(hand.x, chest.x, 2);
    EXPECT_NEAR(hand.y, chest.y, 2);
}

TEST(Poser, PartnersOfAPairFindEachOtherUnderAllThatTheMoveDoes) {
    const Poser poser = PosesFrom("pair lift | 1 2 face 30 up 40 under | G up 5 body+15 | V hips-20\n1 lifts | trunk 0 10 0 | Rf -9 | Lf 10 | down 1 | Ra @ V.waist\n"
                                  "2 is lifted | air 0 | Ra @ G.Lshoulder");
    const Pair& pair = poser.Pairs().front();
    // The message is built only on failure; front() on the empty list of a pass would be an error.
    EXPECT_TRUE(CheckPair(poser, pair).empty()) << CheckPair(poser, pair).front();
}

TEST(Poser, NamesAFaceThatIsHidden) {
    const Poser poser = PosesFrom("pair too close | 1 1 same 2 over\n1 stands | Rf -9 | Lf 10 | down 1");
    // An ASSERT, because the next line takes the first fault and needs one to be there.
    ASSERT_EQ(CheckPair(poser, poser.Pairs().front()).size(), 1u);
    EXPECT_NE(CheckPair(poser, poser.Pairs().front()).front().find("face of 1 hidden"), std::string::npos);
}

TEST(Poser, NamesFileAndLineOfWhatItCannotRead) {
    // Each text has one mistake, such as a word for a number, a pose number used twice, or a pose
    // that is like itself or like one that does not exist.
    for (const char* text : {"5 bow | trunk 0 ten 0", "5 bow | trnk 0 10 0", "5 a |\n5 b |", "5 bow | like 6", "5 bow | like 5", "5 holds | Ra @ V.nape", "5 bow | hands claw", "pair hug | 5 face 10", "pair hug | 5 6 face 10 | V front Rx", "5 hangs | hang seat V.neck"})
        try {
            PosesFrom(text);
            ADD_FAILURE() << "accepted: " << text;
        } catch (const PoseError& fault) {
            EXPECT_NE(std::string(fault.what()).find("test.txt:"), std::string::npos) << fault.what();
        }
}

TEST(Poser, TakesOverWhatTheEditorSaved) {
    const auto folder = std::filesystem::path(testing::TempDir()) / "ringcraft_poser_test";
    // Leftovers of a run that broke off would otherwise be read as poses.
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    // The stream is a temporary, closed at the end of this statement, so the text is on disk
    // before the folder is read.
    std::ofstream(folder / "some.txt") << "12 waits | down 0\n1 stand | Ra 10 20 | down 0\n13 like him | like 1 | head 10\n";

    std::string saved = FramesText(Poser(ReadPoseFolder(folder)));
    // Field 0 is the number of frames; then each frame has 13 limbs of 7 values. Frame 1, limb 2
    // begins at 1 + 14 * 7 = 99, and + 3 is its angle.
    const auto fields = [](int frame, int limb) { return 1 + (frame * 13 + limb - 1) * 7; };
    const auto change = [&](int field, const std::string& value) {
        std::size_t start = 0;
        // Skips one bar for each field. The place is searched anew for every change, since a new
        // value may be longer or shorter than the old one.
        for (int i = 0; i < field; ++i) start = saved.find('|', start) + 1;
        saved.replace(start, saved.find('|', start) - start, value);
    };
    change(fields(1, 2) + 3, "33.25");   // the body of a pose that has a text
    change(fields(700, 3) + 3, "-12");   // the head of one that has none
    std::ofstream(folder / "saved") << saved;

    EXPECT_GE(AdoptFrames(folder / "saved", folder), 2);
    EXPECT_EQ(FramesText(Poser(ReadPoseFolder(folder))), saved) << "the pose made from a changed one must not change with it";
    std::filesystem::remove_all(folder);
}

TEST(Poses, EveryLimbHasARankOfItsOwn) {
    for (const auto& [frame, sketch] : GamePoses().Poses()) {
        // A set drops duplicates, so 13 entries mean that no two limbs share a rank.
        std::set<double> ranks;
        const Pose pose = sketch.ToPose();
        for (int limb = 1; limb <= 13; ++limb) ranks.insert(pose[limb].Z);
        EXPECT_EQ(ranks.size(), 13u) << frame;
        EXPECT_EQ(*ranks.begin(), 1) << frame;
        EXPECT_EQ(*ranks.rbegin(), 13) << frame;
    }
}

TEST(Poses, NobodySinksIntoTheFloorOrJumpsWhileHeMoves) {
    // Every fault becomes a failure of its own, so one run lists them all.
    for (const Film& film : GamePoses().Films())
        for (const std::string& fault : CheckFilm(GamePoses(), film)) ADD_FAILURE() << fault;
}
