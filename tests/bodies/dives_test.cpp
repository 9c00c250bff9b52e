/*
 * Sends a man off a corner post and runs whole frames until he lands, is refused or is caught. The
 * fixture stands him 70 up at the back left, already in the dive, and each test then arranges the
 * victim below. Since the dive is already under way, the victim has to be in place before the
 * first frame runs. Results are read from health, position, state and focus.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/player_cycle.h"
#include "pose_source.h"
#include "scene.h"

namespace {

/// One stands on a post at the front, the other where the first may want to land.
struct Dive : testing::Test {
    Scene game{3};
    PlayerRecord &flyer = game.players[1], &victim = game.players[2];
    Dive() {
        static const FrameTable poses = LoadPoses();
        static_cast<FrameTable&>(game) = poses;
        game.Embody();
        for (PlayerRecord& body : game.players) {
            // Both tables get the same dive, so it does not matter which of them the flight
            // consults.
            game.characters[body.pChar].charAttack[5] = 1306;
            game.characters[body.pChar].charCrush[5] = 1306;
            body.pSpecial = 0;
        }
        game.Place(3, 60, 560);
        StandOn(Platform::BackLeftPost, game.ringDimX[Ring::BackLeft], game.ringDimY[Ring::BackLeft], 70);
    }
    // Height is expressed by taking it from pY, which then no longer tells the depth; pPlatformZ
    // keeps that. At 70 up, pY is y - 70. He faces the middle of the ring, so to the left of ringX
    // pDir is 1.
    void StandOn(int platform, double x, double y, double height) {
        game.Place(1, x, y).pY -= height;
        flyer.pPlatform = platform;
        flyer.pPlatformZ = y;
        flyer.pDir = x < game.ringX ? 1 : -1;
        flyer.pFoc = victim.id;
        flyer.pControl = Control::Computer;
        ChangeAnim(flyer, Anim::Perched);
        ChangeAnim(flyer, Anim::Dive);
    }
    void Lie(double x, double y) {
        // A pDT of 1000 is far more than the 60 frames a flight is given, so he does not get up in
        // the meantime.
        game.Place(2, x, y).pDT = 1000;
        victim.pStagger = x;
        ChangeAnim(victim, Anim::OnBack);
        ShowPose(victim, 54, 1);
        // Brings his limbs to where he lies before the flyer's first frame.
        RenderFrame(game, victim);
    }
    void Fly(int frames = 60) {
        // Stops at the first state outside the flight. The limit on frames makes a dive that never
        // ends fail a check instead of hanging the test.
        for (int frame = 0; frame < frames && Anim::Flight.Has(flyer.pAnim); ++frame) PlayerCycle(game, CycleFor::Frame);
    }
};

}  // namespace

TEST_F(Dive, LandsOnTheManWhoLiesThere) {
    Lie(flyer.pX + 120, flyer.pGround + 30);
    const double health = victim.pHealth, own = flyer.pHealth;
    Fly();
    // A hit must cost the victim more than 300 and the flyer next to nothing, the reverse of a
    // dive that meets nobody.
    EXPECT_LT(victim.pHealth, health - 300);
    EXPECT_NEAR(flyer.pHealth, own, 20);
    EXPECT_NEAR(flyer.pX, victim.pX, 60);
    EXPECT_EQ(flyer.pY, flyer.pGround);
    EXPECT_EQ(flyer.pAnim, Anim::AllFours);
}

TEST_F(Dive, AtNobodyHurtsHimself) {
    Lie(flyer.pX + 400, flyer.pGround + 100);  // out of his reach
    const double health = victim.pHealth, own = flyer.pHealth;
    Fly();
    EXPECT_EQ(victim.pHealth, health);
    EXPECT_NEAR(flyer.pHealth, own - 240, 10);  // he recovers a little on the way
    EXPECT_EQ(flyer.pY, flyer.pGround);
}

/// Nobody waits up there for ever.
TEST_F(Dive, GoesWhereAFingerHasLeftTheHall) {
    Lie(flyer.pX + 120, flyer.pGround + 30);
    flyer.pControl = Control::Touch;
    flyer.pLandX = flyer.pLandY = 0;
    // Positions of a touch include the camera's offset. This one begins on the flyer and now lies
    // straight above him, 100 beyond the camera's upper edge.
    game.touches[1] = {.cTouchX = game.camX + flyer.pX, .cTouchY = game.camY - 100.0, .cTouchSX = game.camX + flyer.pX, .cTouchSY = game.camY + flyer.pY};
    // More than the usual 60 frames, to leave room for a wait before he goes.
    Fly(200);
    EXPECT_FALSE(Anim::Flight.Has(flyer.pAnim));
}

TEST_F(Dive, IsRefusedThroughTheCageAndDuringASpeech) {
    Lie(flyer.pX + 120, flyer.pGround + 30);
    game.matchPromo = 1;
    for (int frame = 0; frame < 5; ++frame) PlayerCycle(game, CycleFor::Frame);
    EXPECT_EQ(flyer.pAnim, Anim::Perched);
    // A speech only postpones the dive, so he keeps his man in focus, unlike at the cage below.
    EXPECT_EQ(flyer.pFoc, victim.id);
    game.matchPromo = 0;
    game.arenaCage = 1;
    // Puts the victim 60 beyond the corner of the apron, so that the cage stands between the two.
    Lie(game.ringDimX[Ring::ApronBackLeft] - 60, flyer.pGround + 30);
    // The refusal during the speech put him back to Perched, so the dive has to be begun again.
    ChangeAnim(flyer, Anim::Dive);
    for (int frame = 0; frame < 5; ++frame) PlayerCycle(game, CycleFor::Frame);
    EXPECT_EQ(flyer.pAnim, Anim::Perched);
    EXPECT_EQ(flyer.pFoc, 0) << "he would try it again at once";
}

TEST_F(Dive, MayEndInTheArmsOfTheManBelow) {
    int caught = 0;
    double height = 0, farthest = 0;  // px in a frame
    // One dive need not end in a catch, so up to 40 are tried, each from a fresh perch.
    for (int tries = 0; tries < 40 && caught == 0; ++tries) {
        StandOn(Platform::BackLeftPost, game.ringDimX[Ring::BackLeft], game.ringDimY[Ring::BackLeft], 70);
        game.Place(2, flyer.pX + 120, flyer.pGround + 20).pSpecial = 1000;  // he always catches
        victim.pDir = -1;
        ChangeAnim(victim, Anim::Stance);
        for (int frame = 0; frame < 40 && caught == 0; ++frame) {
            // Taken before each frame, so after a catch it still holds the last height in free
            // flight.
            height = flyer.pLimb[Slot::Hips]->y;
            PlayerCycle(game, CycleFor::Frame);
            // Keeps the state the victim is in at the catch; being above zero, it also ends both
            // loops.
            if (flyer.pAnim == Anim::Held) caught = victim.pAnim;
        }
        for (int frame = 0; frame < 5 && caught > 0; ++frame) {
            // The first pass compares the hips after the catch with their height just before it,
            // so a jump in the very frame of the catch counts too. The later passes compare
            // neighbouring frames.
            farthest = std::max(farthest, std::abs(flyer.pLimb[Slot::Hips]->y - height));
            height = flyer.pLimb[Slot::Hips]->y;
            PlayerCycle(game, CycleFor::Frame);
        }
    }
    EXPECT_LT(farthest, 60) << "he is seen to come down into it";
    EXPECT_TRUE(Anim::StandingMove.Has(caught));
    EXPECT_EQ(victim.pGrappling, flyer.id);
}
