/*
 * Lets a crowd wander for 100000 frames and checks that each body stays within the arena and keeps
 * moving. The run is cut into chapters of 5000 frames, and in each one everybody has to get more
 * than 50 away from where he began it. A second game made with the same argument has to match
 * after the first chapter.
 */
#include "walkabout.h"

#include <gtest/gtest.h>

#include <algorithm>

TEST(Walkabout, NobodyLeavesTheWorldOrGetsStuckForGood) {
    constexpr int frames = 100000, chapter = 5000;
    Walkabout game(3), again(3);
    std::vector<double> before = game.Places();
    for (int frame = 0; frame < frames; frame += chapter) {
        std::vector<double> ways(21);
        for (int i = 0; i < chapter / 50; ++i) {
            game.Play(50);
            for (const PlayerRecord& body : game.players) {
                // Places holds three numbers per body, so id 2 has its X at 3 and its Y at 4. The
                // farthest distance counts, so whoever walks off and returns has still moved.
                ways[body.id] = std::max(ways[body.id], std::abs(body.pX - before[3 * body.id - 3]) + std::abs(body.pY - before[3 * body.id - 2]));
                ASSERT_TRUE(body.pX >= 0 && body.pX <= game.arenaWidth && body.pGround >= 190 && body.pGround <= game.arenaHeight)
                    << body.id << " at " << body.pX << " " << body.pGround << " in state " << body.pAnim << " after " << frame + i * 50;
            }
        }
        for (const PlayerRecord& body : game.players)
            ASSERT_GT(ways[body.id], 50) << body.id << " stays at " << body.pX << " " << body.pY << " in state " << body.pAnim << " on " << body.pPlatform << " after " << frame;
        if (frame == 0) {
            again.Play(chapter);
            ASSERT_EQ(again.Places(), game.Places()) << "the same chance makes the same story";
        }
        before = game.Places();
    }
}
