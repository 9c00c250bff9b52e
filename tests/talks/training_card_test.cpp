/*
 * Checks the training card in two ways: by reading segments to see whom they cast and which lesson
 * they begin with, and by playing drills through the input queue. Read only fills the cast,
 * whereas Enter brings the running program into the match and sets the lesson. FollowArrows then
 * walks the player with short uses of Hold, and the drill counts as learnt when a speech starts,
 * that is when matchPromo leaves 0. The casting and the drills depend on chance, so they are
 * repeated over many visits or seeds.
 */
#include <set>

#include "match/scene_cast.h"
#include "match/way_out.h"
#include "program.h"
#include "promos/lessons/lesson_sign.h"
#include "promos/lessons/lesson_way.h"
#include "promos/lessons/training_card.h"

namespace {

constexpr int trainer = 34, referee = 55, lastSegment = 12;

struct TrainingCard : Program {
    static void Read(GameState& game, int segment) {
        game.gamCard = 1;
        ResetCast(game);
        ReadCard(game, 1, segment);
    }
    /// In the ring with the trainer, who has just told him what to do.
    void Enter(int segment, int lesson) {
        GameState& game = *running;
        game.gamCard = 1, game.gamSegment = segment;
        game.screen = Screen::Preview;
        LeaveScreen(game);
        Run(20);
        game.inputQueue.Push({.kind = InputKind::PointerDown, .x = game.players[1].pX, .y = game.players[1].pY - 60});
        game.inputQueue.Push({.kind = InputKind::PointerUp, .x = game.players[1].pX, .y = game.players[1].pY - 60});
        // Runs until matchState is above 0, for 300 frames at most. Speeches are cleared after
        // each frame, so that none is left open when the drill begins.
        for (int frame = 0; frame < 300 && game.matchState <= 0; ++frame) Run(1), game.matchPromo = game.matchStartPromo = 0;
        // Set last, because reading a card chooses a lesson of its own and would replace one that
        // was set earlier.
        game.gamTutorial = lesson;
    }
    // The extra frame after the release lets it be taken in, so that the next Hold of the same key
    // counts as a new press.
    void Hold(std::initializer_list<int> keys, int frames) {
        for (int key : keys) running->inputQueue.Push({.kind = InputKind::KeyDown, .key = key});
        Run(frames);
        for (int key : keys) running->inputQueue.Push({.kind = InputKind::KeyUp, .key = key});
        Run(1);
    }
    /// Where the arrows lead, a few steps at a time.
    void FollowArrows() {
        // Off by 10 across and -20 in depth he goes Right and Up together; off by 10 and 4, only
        // Right. A step takes 3 frames and one for the release, so he gives up after 240 frames if
        // he doesn't arrive.
        constexpr int steps = 3, inLine = 6;
        for (int way = 0; way < 60 && running->matchPromo == 0; ++way) {
            // Asked again before each step, since both he and the goal may have moved. No spot
            // means there is nowhere to go.
            const std::optional<ArenaSpot> aim = WhereArrowsLead(*running);
            if (!aim) return;
            const double x = aim->x - running->players[1].pX, y = aim->ground - running->players[1].pGround;
            if (std::abs(x) > inLine && std::abs(y) > inLine) Hold({x > 0 ? Key::Right : Key::Left, y > 0 ? Key::Down : Key::Up}, steps);
            else Hold({std::abs(x) > inLine ? (x > 0 ? Key::Right : Key::Left) : y > 0 ? Key::Down : Key::Up}, steps);
        }
    }
};

}  // namespace

/// With few who have work, the referee would soon be drawn to wrestle.
TEST_F(TrainingCard, CastsNobodyTwice) {
    GameState& game = StartAtTitle();
    // Trainer 34 and referee 55 are among the 60 who keep their work, so both could also be drawn
    // as ordinary wrestlers.
    constexpr int employed = 60;
    for (CharacterRecord& person : game.characters)
        if (person.id > employed) person.charFed = 0;
    // 240 visits, which is each of the 12 segments 20 times.
    for (int visit = 0; visit < 20 * lastSegment; ++visit) {
        const int segment = 1 + visit % lastSegment;
        Read(game, segment);
        // The cast begins at slot 1. A set drops duplicates, so its size equals no_plays only if
        // all differ: four people with one drawn twice would leave three.
        const std::set<int> people(game.matchCast.begin() + 1, game.matchCast.begin() + 1 + game.no_plays);
        EXPECT_EQ(static_cast<int>(people.size()), game.no_plays) << segment;
        EXPECT_FALSE(people.contains(0)) << segment;
        EXPECT_TRUE(game.no_refs == 0 || FindInCast(game, referee) > game.no_wrestlers) << segment;
        EXPECT_TRUE(segment > 7 || game.matchCast[2] == trainer) << segment;
    }
}

TEST_F(TrainingCard, SomebodyIsMissingWhereNobodyIsLeft) {
    GameState& game = StartAtTitle();
    for (CharacterRecord& person : game.characters) person.charFed = 0;
    Read(game, 1);
    EXPECT_EQ(game.matchCast[1], 0);
    // He lost his charFed as well, so his place doesn't depend on having work.
    EXPECT_EQ(game.matchCast[2], trainer);
}

/// The first words wait for whoever comes in; without entrances nobody does.
TEST_F(TrainingCard, EachDrillBeginsWithItsLesson) {
    // Where a lesson has its speech at once, the speech is 100 + lesson, such as 107 for lesson 7.
    // Segment 7 has a speech without a lesson, and 8 has neither.
    const struct { int segment, entrances, lesson, speech; } rows[] = {{1, 1, 1, 0}, {1, 0, 1, 101}, {3, 1, 7, 107}, {6, 1, 19, 119}, {7, 1, 0, 190}, {8, 1, 0, 0}};
    GameState& game = StartAtTitle();
    for (const auto& row : rows) {
        game.optEntrances = row.entrances;
        Read(game, row.segment);
        EXPECT_EQ(game.gamTutorial, row.lesson) << row.segment;
        EXPECT_EQ(game.matchStartPromo, row.speech) << row.segment;
    }
}

/// Whoever leaves goes on with the lesson that he has reached.
TEST_F(TrainingCard, GoesOnWhereTheLessonsStand) {
    GameState& game = StartAtTitle();
    // The lesson outranks the segment: lesson 7 sends him from segment 3 back to 2, and lesson 8
    // from 2 on to 3. Without a lesson the next segment follows, except that 12 stays where it is.
    const struct { int segment, lesson, next; } rows[] = {{1, 2, 1}, {1, 3, 2}, {3, 7, 2}, {2, 8, 3}, {3, 13, 3}, {3, 14, 4}, {4, 16, 5}, {6, 23, 6}, {6, 24, 7}, {7, 0, 8}, {12, 0, 12}};
    for (const auto& row : rows) {
        game.gamCard = 1, game.gamSegment = row.segment, game.gamTutorial = row.lesson;
        ChooseNextScreen(game);
        EXPECT_EQ(game.gamSegment, row.next) << "lesson " << row.lesson;
        EXPECT_EQ(game.screen, Screen::Preview);
    }
}

/// By the arrows and the keys that he was told, in some minutes at most.
TEST_F(TrainingCard, WhoeverDoesWhatHeIsToldGoesOn) {
    struct Press { int key, wait; };
    const struct { int segment, lesson; std::vector<Press> presses; } rows[] = {
        {2, 4, {{'A', 15}}}, {2, 6, {{'A', 25}}}, {2, 7, {{'A', 50}}}, {3, 10, {{'S', 16}, {'A', 60}}}, {5, 18, {{Key::Space, 100}}}};
    constexpr int mostFrames = 5000;
    for (std::uint64_t seed = 1; seed <= 5; ++seed)
        for (const auto& row : rows) {
            GameState& game = StartAtTitle();
            game.random = Random(seed);
            Enter(row.segment, row.lesson);
            const int begun = game.gotim;
            while (game.matchPromo == 0 && game.gotim - begun < mostFrames) {
                FollowArrows();
                for (const Press& press : row.presses)
                    if (game.matchPromo == 0) Hold({press.key}, 2), Run(press.wait);
            }
            // If the frames run out, matchPromo is still 0 and the row fails here.
            EXPECT_GT(game.matchPromo, 100) << "lesson " << row.lesson << ", seed " << seed;
        }
}
