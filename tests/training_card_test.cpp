/*
 * Tests the training card, which is card 1 with segments 1 to 12: whom it casts, which lesson and
 * speech it opens with, and which segment comes next. Every test starts on the title screen and
 * sets the game state by hand. Three of them build a segment through Read; the last sets a lesson
 * itself and calls ChooseNextScreen.
 */
#include <set>

#include "match/scene_cast.h"
#include "match/way_out.h"
#include "program.h"
#include "promos/lessons/training_card.h"

namespace {

constexpr int trainer = 34, referee = 55, lastSegment = 12;

struct TrainingCard : Program {
    static void Read(GameState& game, int segment) {
        game.gamCard = 1;
        ResetCast(game);
        ReadCard(game, 1, segment);
    }
};

}  // namespace

/// With few who have work, the referee would soon be drawn to wrestle.
TEST_F(TrainingCard, CastsNobodyTwice) {
    GameState& game = StartAtTitle();
    constexpr int employed = 60;
    // The trainer, 34, and the referee, 55, lie below the limit and keep their work.
    for (CharacterRecord& person : game.characters)
        if (person.id > employed) person.charFed = 0;
    for (int visit = 0; visit < 20 * lastSegment; ++visit) {
        const int segment = 1 + visit % lastSegment;
        Read(game, segment);
        // The cast counts from slot 1. Somebody cast twice enters the set once, which makes it
        // smaller than no_plays.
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
    EXPECT_EQ(game.matchCast[2], trainer);
}

/// The first words wait for whoever comes in; without entrances nobody does.
TEST_F(TrainingCard, EachDrillBeginsWithItsLesson) {
    // Where a lesson has a speech, it is 100 plus the lesson: 7 gives 107.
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
    // Lesson 2 stays in segment 1 and lesson 3 opens segment 2, but lesson 7 leads from segment 3
    // back to 2.
    const struct { int segment, lesson, next; } rows[] = {{1, 2, 1}, {1, 3, 2}, {3, 7, 2}, {2, 8, 3}, {3, 13, 3}, {3, 14, 4}, {4, 16, 5}, {6, 23, 6}, {6, 24, 7}, {7, 0, 8}, {12, 0, 12}};
    for (const auto& row : rows) {
        game.gamCard = 1, game.gamSegment = row.segment, game.gamTutorial = row.lesson;
        ChooseNextScreen(game);
        EXPECT_EQ(game.gamSegment, row.next) << "lesson " << row.lesson;
        EXPECT_EQ(game.screen, Screen::Preview);
    }
}
