/*
 * Plays the animations that take a body through or over the ropes, and checks the platform, place,
 * duration and following state of each. A body is placed at an offset from the ring's middle, put
 * into a state with ChangeAnim, and moved on by one ManageAnimations call per tick. A second test
 * follows one body out and in again to check which way it faces.
 */
#include <gtest/gtest.h>

#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "scene.h"

namespace {

struct RopesBeside : Scene {
    RopesBeside() {
        ropes[3].ropeZ = ringY - 70;
        ropes[4].ropeZ = ringY + 170;
    }
};

}  // namespace

/// Each way leads to its platform, takes its time, and ends where the next one can begin.
TEST(Ropes, EachWayEndsOnItsPlatform) {
    // x, y, endX and endY are offsets from ringX and ringY. In the first row, state 20 starts on
    // platform 0 at depth 80 and ends on platform 4 near depth 96 after 11 ticks.
    const struct { const char* way; int state, from; double x, y; int to; double endX, endY; int ticks, next; } ways[] = {
        {"out at the front", 20, 0, 0, 80, 4, 0, 96, 11, 0},     {"in at the front", 21, 4, 0, 95, 0, 0, 79, 11, 0},
        {"out at the back", 22, 0, 0, -60, 3, 0, -76, 11, 0},    {"in at the back", 23, 3, 0, -75, 0, 0, -59, 11, 0},
        {"out at the left", 24, 0, -205, 0, 1, -245, 0, 11, 0},  {"in from the left", 25, 1, -244, 0, 0, -204, 0, 11, 0},
        {"out at the right", 24, 0, 205, 0, 2, 245, 0, 11, 0},   {"in from the right", 25, 2, 244, 0, 0, 204, 0, 11, 0},
        {"onto the front", 26, 0, 0, 175, 4, 0, 95, 17, 0},      {"off the front", 27, 4, 0, 95, 0, 0, 175, 14, 0},
        {"onto the left side", 28, 0, -285, 70, 1, -245, -4, 14, 0}, {"off the left side", 29, 1, -244, 0, 0, -290, 61, 12, Anim::PutDown}};
    for (const auto& way : ways) {
        RopesBeside game;
        PlayerRecord& body = game.Place(1, game.ringX + way.x, game.ringY + way.y);
        body.pPlatform = way.from;
        ChangeAnim(body, way.state);
        int ticks = 0;
        // The limit of 50 ends the loop for a state that never changes; the checks on ticks and
        // pAnim then report it.
        while (body.pAnim == way.state && ticks < 50) {
            ManageAnimations(game, body);
            EXPECT_EQ(body.pExcusedWorld, 1);
            ticks += 1;
        }
        EXPECT_EQ(ticks, way.ticks) << way.way;
        EXPECT_EQ(body.pAnim, way.next) << way.way;
        EXPECT_EQ(body.pPlatform, way.to) << way.way;
        EXPECT_NEAR(body.pX - game.ringX, way.endX, 8) << way.way;
        EXPECT_NEAR(body.pY - game.ringY, way.endY, 16) << way.way;
    }
}

TEST(Ropes, WhoStepsOutAtASideFacesTheRingAgain) {
    RopesBeside game;
    PlayerRecord& body = game.Place(1, game.ringX - 205, game.ringY);
    body.pDir = -1;
    ChangeAnim(body, Anim::LeaveAtSide);
    for (int tick = 0; tick < 11; ++tick) ManageAnimations(game, body);
    EXPECT_EQ(body.pDir, 1);
    // Starts from where the first way left him, so a wrong end there can show up here too.
    ChangeAnim(body, Anim::ReturnAtSide);
    for (int tick = 0; tick < 11; ++tick) ManageAnimations(game, body);
    EXPECT_EQ(body.pDir, -1);
}
