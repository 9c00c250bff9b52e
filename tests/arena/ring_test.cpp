/*
 * Checks where the ring's parts let people stand, climb and land, and how those parts move when
 * shaken. The first tests place a body at known coordinates and compare where it counts as
 * standing or where it ends up. The later ones set a target or a swing on the canvas, cage or
 * ropes, then call the matching cycle function once per frame and compare the result after each
 * call.
 */
#include <gtest/gtest.h>

#include "arena/arena_building.h"
#include "arena/platforms.h"
#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "bodies/anim.h"
#include "scene.h"

TEST(RingOutline, HoldsWhoStandsOnItsAprons) {
    Scene scene;
    // Platform and pose count as well as position: at 700, 300 a man on the canvas is inside and
    // one climbing on platform 21 is not, while at 390, 300 on platform 21 he is inside in state
    // 36 with pose 78.
    const struct { const char* story; int platform, x, y, cage, anim, pose; bool inside; } cases[] = {
        {"on the canvas", 0, 700, 300, 0, 0, 1, true}, {"on the corner's line", 0, 440, 300, 0, 0, 1, false}, {"on the front edge", 0, 700, 445, 0, 0, 1, false},
        {"on the apron", 4, 1100, 500, 0, 0, 1, true}, {"climbs in", 11, 450, 300, 1, 35, 1, true}, {"climbs from outside", 21, 700, 300, 1, 35, 1, false},
        {"tops the wall", 21, 390, 300, 1, 36, 78, true}, {"sits on it", 22, 390, 500, 1, 31, 1, true}};
    for (const auto& row : cases) {
        PlayerRecord& body = scene.Place(1, row.x, row.y);
        body.pPlatform = row.platform, body.pAnim = row.anim, body.pAnimFrame = row.pose;
        scene.arenaCage = row.cage;
        EXPECT_EQ(InsideRing(scene, body), row.inside) << row.story;
    }
}

TEST(Landing, IsPossibleOnCanvasAndFloorButNotOnAnApron) {
    Scene scene;
    const struct { int x, y; bool open; } places[] = {{700, 270, true}, {700, 390, false}, {700, 470, true}, {460, 270, false}, {940, 270, false}, {400, 270, true},
                                                      {700, 205, false}, {700, 350, true}, {1000, 270, true}};
    for (const auto& place : places) EXPECT_EQ(OpenSpace(scene, place.x, place.y), place.open) << place.x << ", " << place.y;
    scene.arenaRing = 0;
    // Comes after arenaRing is cleared, so that the arena is laid out without a ring and the
    // places that were closed are open.
    LoadArena(scene);
    for (const auto& place : places) EXPECT_TRUE(OpenSpace(scene, place.x, place.y)) << "without a ring all is floor";
}

TEST(Platforms, TakeAHeldManAlongBesideHisHolder) {
    Scene scene;
    PlayerRecord &holder = scene.Place(1, 700, 300), &held = scene.Place(2, 741, 300);
    holder.pGrappling = 2;
    // The two stand 41 apart and are centred on the post together: 915 - 20.5 = 894.5 for the
    // holder and 915 + 20.5 = 935.5 for the held man.
    MountPlatform(scene, holder, Platform::BackRightPost, {915, 140, 209});
    EXPECT_EQ(holder.pPlatformX, 894.5);
    EXPECT_EQ(held.pPlatformX, 935.5);
    EXPECT_EQ(held.pAnim, Anim::MountPlatform);
}

TEST(Cage, IsCrossedWithTheFloorLineOfTheOtherSide) {
    Scene scene;
    scene.arenaCage = 1;
    PlayerRecord& body = scene.Place(1, 400, 420);
    body.pPlatform = Platform::CageLeftOutside;
    DismountCage(scene, body, Platform::CageLeftInside);
    EXPECT_EQ(body.pGround, 350) << "kept on the apron";
    // The way back starts from the 350 just set and gives 400, not the 420 at which he was placed.
    DismountCage(scene, body, Platform::CageLeftOutside);
    EXPECT_EQ(body.pGround, 400);
    EXPECT_EQ(body.pPlatformY, 320);
}

TEST(Slips, SpareWhoIsInHisSpecialAndNobodyWithoutSkill) {
    Scene scene;
    PlayerRecord& body = scene.players[1];
    body.pStat[Stat::Skill] = 0;
    body.pSpecial = 10;
    RiskSlip(scene, body);
    EXPECT_GT(body.pHP, 0);
    body.pSpecial = 0;
    RiskSlip(scene, body);
    EXPECT_EQ(body.pHP, 0);
}

// ---- What gives way ----

TEST(Canvas, SwingsToRestWithinSixteenFrames) {
    Scene scene;
    // Each swing takes three frames and aims at half the last target on the other side: 2, -1,
    // 0.5, -0.25, 0.125. From 2 to -1 is 3, so the step is 1; from -1 to 0.5 it is 0.5. After
    // these fifteen frames the sixteenth brings it to 0.
    scene.ringShakeTY = 2;
    scene.ringShakeSpeed = 2.0 / 3;
    for (const double place : {0.67, 1.33, 2.0, 1.0, 0.0, -1.0, -0.5, 0.0, 0.5, 0.25, 0.0, -0.25, -0.125, 0.0, 0.125, 0.0}) {
        BounceRing(scene);
        EXPECT_NEAR(scene.ringShakeY, place, 0.01);
    }
    for (int frame = 0; frame < 20; ++frame) BounceRing(scene);
    EXPECT_EQ(scene.ringShakeY, 0);
}

TEST(Cage, ShakesAndComesToRest) {
    // The first number of a row is the target that is set, the others are the position after each
    // frame. The rows are not mirror images: with 5 the cage turns back at 4, with -5 it gets as
    // far as -5.
    const std::vector<int> rows[] = {{5, 1, 2, 3, 4, 4, 3, 2, 1, 0, -1, -2, -3, -2, -1, 0, 1, 1, 0, 0}, {-5, -1, -2, -3, -4, -5, -4, -3, -2, -1, 0, 1, 2, 2, 1, 0, -1, -2, -1, 0, 0}};
    for (const auto& row : rows) {
        Scene scene;
        scene.cages[1].cageShakeTX = row[0];
        for (std::size_t frame = 1; frame < row.size(); ++frame) {
            CageCycle(scene);
            EXPECT_EQ(scene.cages[1].cageShakeX, row[frame]) << "target " << row[0] << ", frame " << frame;
        }
    }
}

TEST(Cage, ShakesOffOnlyWhoClimbsThatSide) {
    Scene scene(4);
    scene.players[1].pPlatform = Platform::CageFrontInside;
    scene.players[2].pPlatform = Platform::CageFrontOutside;
    scene.players[3].pPlatform = Platform::CageLeftInside;
    // Called repeatedly because the target may differ each time. It has to stay within 3 either
    // way, and along X it must not be 0.
    for (int tries = 0; tries < 20; ++tries) {
        ShakeCage(scene, Platform::CageFrontOutside, 5, 5, 1);
        EXPECT_TRUE(scene.cages[4].cageShakeTX != 0 && std::abs(scene.cages[4].cageShakeTX) <= 3 && std::abs(scene.cages[4].cageShakeTY) <= 3);
    }
    // Both faces of the front side share the shake, so the climber inside falls as well as the one
    // outside.
    EXPECT_EQ(scene.players[1].pHP, 0);
    EXPECT_EQ(scene.players[2].pHP, 0);
    EXPECT_GT(scene.players[3].pHP, 0);
}

TEST(Ropes, WobbleForSixteenFramesOneWayOrTheOther) {
    // Indexed by the value of ropeAnim, so row 0 is empty. Each swing lasts 16 calls, and the
    // seventeenth, after the loop, sets ropeAnim back to 0.
    const std::vector<int> swings[] = {{}, {5, 3, 2, 2, 3, 5, 1, 4, 6, 7, 6, 4, 4, 1, 1, 1}, {4, 6, 7, 7, 6, 4, 1, 5, 3, 2, 3, 5, 5, 1, 1, 1}};
    for (const int swing : {1, 2}) {
        Scene scene;
        LoadArena(scene);
        scene.ropes[2].ropeAnim = swing;
        for (const int frame : swings[swing]) {
            RopeCycle(scene);
            EXPECT_EQ(scene.ropes[2].rope->frame, frame);
        }
        RopeCycle(scene);
        EXPECT_EQ(scene.ropes[2].ropeAnim, 0);
    }
}
