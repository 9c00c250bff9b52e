/*
 * Walks one man against the ropes, aprons, cage walls, posts and hall limits, and checks which
 * state and platform EnforceBlocks gives him. Ringside loads the arena, Start puts him on a
 * platform and settles him with one pass, and Push then moves him step by step and reports the
 * frame at which he stopped walking. Most tests are tables of starting points fed through that
 * pair. Climbers and Posts set his state by hand and run their own loops, since Push gives up as
 * soon as he is not in Walk.
 */
#include <gtest/gtest.h>

#include "arena/arena_building.h"
#include "arena/collision/collision.h"
#include "bodies/anim.h"
#include "scene.h"

namespace {

/// The ring with its ropes, and a man who walks.
struct Ringside : Scene {
    PlayerRecord& man;
    explicit Ringside(int cage = 0) : man(players[1]) {
        // The cage is chosen before LoadArena, so that the arena is loaded with it.
        arenaCage = cage;
        LoadArena(*this);
        Place(2, 900, 560);
        man.pAnim = Anim::Walk;
    }
    void Start(int platform, double x, double y) {
        Place(1, x, y);
        man.pPlatform = platform;
        EnforceBlocks(*this, man);
    }
    /// He goes on toward a place far ahead until his state changes; the number of frames, 0 when it never does.
    int Push(double dx, double dy, int frames = 30) {
        // The caller must leave him in Walk, or the first frame already counts as a change. The
        // target moves along with him, 40 steps ahead: with dx 3 it stays 120 pixels away, so he
        // never arrives and keeps pressing. The step is applied first and EnforceBlocks may then
        // take it back.
        for (int frame = 1; frame <= frames; ++frame) {
            man.pTX = man.pX + 40 * dx;
            // pTY is kept without optOffsetY while pY includes it, so the offset comes off here.
            man.pTY = man.pY + 40 * dy - optOffsetY;
            man.pX += dx;
            man.pY += dy;
            EnforceBlocks(*this, man);
            if (man.pAnim != Anim::Walk) return frame;
            // On the floor his ground follows his feet. On an apron or post pGround is left alone,
            // because his pY is not floor level there.
            if (man.pPlatform == Platform::Floor) man.pGround = man.pY;
        }
        return 0;
    }
};

}  // namespace

TEST(PushingOn, LeadsThroughTheRopesAndOntoTheApronsOnTheFifthFrame) {
    // Platform 0 is the floor, 1 to 4 are the left, right, back and front aprons. The starting
    // points lie close to the obstacle, and dx, dy point at it.
    const struct { const char* story; int platform, x, y, dx, dy, anim; } ways[] = {
        {"out at the back", 0, 700, 210, 0, -3, Anim::LeaveAtBack}, {"out at the front", 0, 700, 350, 0, 3, Anim::LeaveAtFront},
        {"out at the left", 0, 492, 280, -3, 0, Anim::LeaveAtSide}, {"out at the right", 0, 907, 280, 3, 0, Anim::LeaveAtSide},
        {"onto the front apron", 0, 700, 445, 0, -5, Anim::MountFrontApron}, {"onto the left apron", 0, 414, 320, 3, 0, Anim::MountSideApron},
        {"onto the right apron", 0, 985, 320, -3, 0, Anim::MountSideApron},
        {"in from the left apron", 1, 450, 280, 3, 0, Anim::ReturnAtSide}, {"down from the left apron", 1, 450, 280, -3, 0, Anim::DismountSideApron},
        {"in from the right apron", 2, 950, 280, -3, 0, Anim::ReturnAtSide}, {"down from the right apron", 2, 950, 280, 3, 0, Anim::DismountSideApron},
        {"in from the back apron", 3, 700, 195, 0, 3, Anim::ReturnAtBack},
        {"in from the front apron", 4, 700, 365, 0, -3, Anim::ReturnAtFront}, {"down from the front apron", 4, 700, 365, 0, 3, Anim::DismountFrontApron}};
    for (const auto& way : ways) {
        Ringside scene;
        scene.Start(way.platform, way.x, way.y);
        // Five frames of pressing are wanted whether the step is 3 or 5 pixels, so it is the time
        // spent pushing that counts and not the distance.
        EXPECT_EQ(scene.Push(way.dx, way.dy), 5) << way.story;
        EXPECT_EQ(scene.man.pAnim, way.anim) << way.story;
        // The platform is still the old one when the animation begins.
        EXPECT_EQ(scene.man.pPlatform, way.platform) << way.story;
    }
}

TEST(PushingOn, ClimbsTheCageWhereOneStands) {
    // The same starting points as without a cage, but now the wall is expected. From the floor he
    // gets onto its outside, from an apron onto its inside.
    const struct { const char* story; int platform, x, y, dx, dy, wall; } ways[] = {
        {"from the floor in front", 0, 700, 445, 0, -5, Platform::CageFrontOutside}, {"from the floor at the left", 0, 414, 320, 3, 0, Platform::CageLeftOutside},
        {"from the floor at the right", 0, 985, 320, -3, 0, Platform::CageRightOutside}, {"from the left apron", 1, 450, 280, -3, 0, Platform::CageLeftInside},
        {"from the right apron", 2, 950, 280, 3, 0, Platform::CageRightInside}, {"from the back apron", 3, 700, 195, 0, -3, Platform::CageBackInside},
        {"from the front apron", 4, 700, 365, 0, 3, Platform::CageFrontInside}};
    for (const auto& way : ways) {
        Ringside scene(1);
        scene.Start(way.platform, way.x, way.y);
        EXPECT_EQ(scene.Push(way.dx, way.dy), 5) << way.story;
        EXPECT_EQ(scene.man.pAnim, Anim::ClimbCage) << way.story;
        // Unlike with the ropes, the platform changes in the very frame in which the climb begins.
        EXPECT_EQ(scene.man.pPlatform, way.wall) << way.story;
    }
}

TEST(Climbers, LandAtTheFootOfTheCageAndGoOverItsTop) {
    // Walls 11 to 14 lead down to aprons 1 to 4, walls 21, 22 and 24 to the floor. At wall 13 he
    // may climb all 200 frames and still not cross.
    const struct { int wall, below; double foot; bool over; } walls[] = {
        {11, 1, 300, true}, {12, 2, 300, true}, {13, 3, 195, false}, {14, 4, 365, true}, {21, 0, 300, true}, {22, 0, 300, true}, {24, 0, 445, true}};
    for (const auto& wall : walls) {
        Ringside scene(1);
        scene.Start(wall.wall, 700, wall.foot);
        scene.man.pAnim = Anim::ClimbCage;
        scene.man.pAnimTim = 3;
        for (int frame = 0; frame < 200 && scene.man.pAnim == Anim::ClimbCage; ++frame) scene.man.pY -= 1, EnforceBlocks(scene, scene.man);
        EXPECT_EQ(scene.man.pAnim, wall.over ? Anim::CrossCage : Anim::ClimbCage) << wall.wall;
        // The first loop normally ends in CrossCage, so he is put back on the wall at the height
        // he reached. The way down has as many frames as the way up, enough to return from
        // wherever he got to.
        scene.man.pAnim = Anim::ClimbCage;
        scene.man.pAnimTim = 3;
        for (int frame = 0; frame < 200 && scene.man.pAnim == Anim::ClimbCage; ++frame) scene.man.pY += 1, EnforceBlocks(scene, scene.man);
        EXPECT_EQ(scene.man.pAnim, Anim::PutDown) << wall.wall;
        EXPECT_EQ(scene.man.pPlatform, wall.below) << wall.wall;
    }
}

TEST(Corners, AreClimbedByWhoPressesIntoThem) {
    // All four start inside the ropes and press diagonally, which is what tells a post from the
    // ropes on either side of it.
    const struct { int x, y, dx, dy, post; } corners[] = {
        {510, 210, -3, -3, Platform::BackLeftPost}, {890, 210, 3, -3, Platform::BackRightPost}, {475, 350, -3, 3, Platform::FrontLeftPost}, {925, 350, 3, 3, Platform::FrontRightPost}};
    for (const auto& corner : corners) {
        Ringside scene;
        scene.Start(0, corner.x, corner.y);
        EXPECT_EQ(scene.Push(corner.dx, corner.dy), 2) << corner.post;
        EXPECT_EQ(scene.man.pAnim, Anim::MountPlatform);
        EXPECT_EQ(scene.man.pPlatform, corner.post);
    }
    Ringside scene;
    scene.Start(0, 510, 210);
    scene.man.pRunUp = 1;
    EXPECT_EQ(scene.Push(-3, -3), 1) << "a run-up halves it";
}

TEST(Posts, AreLeftTowardWhatOnePushesTo) {
    // dx and dy are directions, platform is where he should get down. From the back left post,
    // straight right leads to the back apron (3), but right and forward leads into the ring (0).
    const struct { int post, dx, dy, platform; } ways[] = {
        {Platform::BackRightPost, 1, 0, 2}, {Platform::BackRightPost, -1, 0, 3}, {Platform::BackRightPost, -1, 1, 0}, {Platform::FrontRightPost, 1, 0, 2},
        {Platform::FrontRightPost, -1, 1, 4}, {Platform::FrontRightPost, -1, -1, 0}, {Platform::FrontLeftPost, -1, 0, 1}, {Platform::FrontLeftPost, 1, 1, 4},
        {Platform::FrontLeftPost, 1, -1, 0}, {Platform::BackLeftPost, -1, 0, 1}, {Platform::BackLeftPost, 1, 0, 3}, {Platform::BackLeftPost, 1, 1, 0}};
    for (const auto& way : ways) {
        Ringside scene;
        // A post's number is four above its corner's index in ringDimX and ringDimY, so post 6
        // stands at corner 2.
        const int corner = way.post - 4;
        const bool back = corner == 1 || corner == 4;
        // He stands 25 pixels to the side of the corner and is raised by the height of the post,
        // 70 at the back and 65 in front.
        scene.Start(way.post, scene.ringDimX[corner] + (corner <= 2 ? 25 : -25), scene.ringDimY[corner] - (back ? 70 : 65));
        scene.man.pAnim = Anim::Perched;
        for (int frame = 0; frame < 20 && scene.man.pAnim == Anim::Perched; ++frame) {
            scene.man.pTX = scene.man.pX + 90 * way.dx;
            scene.man.pTY = scene.man.pY + 120 * way.dy - scene.optOffsetY;
            // On a front post he is 65 above the corner, so 120 further down would end only 55 in
            // front of it. The extra 60 makes that 115, clearly outside the ring.
            if (way.dy > 0 && !back) scene.man.pTY += 60;
            FindPerchDismounts(scene, scene.man);
            EnforceBlocks(scene, scene.man);
        }
        EXPECT_EQ(scene.man.pAnim, Anim::DismountPlatform) << way.post << " to " << way.platform;
        EXPECT_EQ(scene.man.pPlatform, way.platform) << way.post;
    }
}

TEST(Runners, ReboundOffTheRopesAndFallWhereThereAreNone) {
    Ringside scene;
    scene.Start(0, 495, 280);
    scene.man.pRun = 2;
    // One frame is enough at a run of 2, where a walker needs five.
    EXPECT_EQ(scene.Push(-9, 0), 1);
    EXPECT_EQ(scene.man.pAnim, Anim::Rebound);
    EXPECT_GT(scene.man.pHP, 0);

    Ringside bare;
    bare.arenaRopes = Ropes::None;
    bare.Start(0, 495, 280);
    bare.man.pDir = -1;
    bare.man.pRun = 1;
    bare.Push(-9, 0, 1);
    EXPECT_GT(bare.man.pHP, 0) << "a slow run only ends";
    // He goes on from where the slow run left him, and pRun is set anew because that run is over.
    bare.man.pRun = 2;
    bare.Push(-9, 0, 1);
    EXPECT_EQ(bare.man.pHP, 0);
    EXPECT_GT(bare.man.pStagger, bare.man.pX) << "he falls back into the ring";
}

TEST(Floor, KeepsPeopleInTheArenaUntilTheyAreOutOfTheMatch) {
    Ringside scene;
    scene.Start(0, 1159, 500);
    // From 1159 one step would reach 1168, so the limit of 1160 already holds in the first frame.
    scene.Push(9, 0, 3);
    EXPECT_EQ(scene.man.pX, 1160) << "where he is seen whole";
    scene.Place(1, 1190, 500);  // a throw ended there
    scene.Push(9, 0, 3);
    EXPECT_EQ(scene.man.pX, 1190);
    scene.Place(1, 1250, 500);  // thrown out by a move
    scene.Push(1, 0, 3);
    EXPECT_EQ(scene.man.pX, 1250) << "who is beyond a wall is not pulled back, but gets no further";
    scene.man.pEliminated = 1;
    // Even when eliminated he may not vanish while his pGrappling names somebody. Ten frames take
    // him up to 90 pixels further out before that is checked.
    scene.man.pGrappling = 2;
    scene.Push(9, 0, 10);
    EXPECT_NE(scene.man.pActive, Active::Gone) << "whom he holds would be held for ever";
    scene.man.pGrappling = 0;
    scene.Push(9, 0, 1);
    EXPECT_EQ(scene.man.pActive, Active::Gone);
}

TEST(Entrance, LetsThePlayerWalkOutOnTheTenthFrame) {
    for (const int mode : {Career::None, Career::Booker}) {
        Ringside scene;
        scene.gamMode = mode;
        scene.man.pControl = Control::Buttons;
        scene.Start(0, 100, 225);
        scene.Push(0, -3, 9);
        EXPECT_EQ(scene.go, 0);
        // The count of frames lives in the scene and not in Push, so nine frames and one more make
        // ten.
        scene.Push(0, -3, 1);
        EXPECT_EQ(scene.go, mode == Career::None) << "a booker stays until the match is over";
    }
}

TEST(Elimination, ByTheFloorKeepsTheLegalManOnTheApron) {
    for (const int cage : {0, 1})
        for (const int apron : {1, 4}) {
            Ringside scene(cage);
            scene.matchCountOuts = CountOuts::Elimination;
            scene.Start(apron, apron == 1 ? 450 : 700, apron == 1 ? 280 : 365);
            // Push returns 0 when he is still walking after 30 frames. From these same points five
            // frames suffice to get down or climb when no such rule is set.
            EXPECT_EQ(apron == 1 ? scene.Push(-3, 0) : scene.Push(0, 3), 0) << "apron " << apron;
            EXPECT_EQ(scene.man.pPlatform, apron);
        }
}
