/*
 * Puts one man on the mat in a scene of two and runs ManageAnimations on him alone, counting
 * frames until his animation changes. LieDown sets the state and the down time, then FramesUntil
 * drives him until a condition holds. Within a test each wait goes on from where the last one left
 * him, so the order of the steps matters.
 */
#include <gtest/gtest.h>

#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "scene.h"

namespace {

constexpr int leftRope = 1, frontRope = 4;

struct Lying : testing::Test {
    Scene game{2};
    PlayerRecord& body = game.players[1];

    void LieDown(int state, int downTime) {
        ChangeAnim(body, state);
        body.pStagger = body.pX;
        body.pDT = downTime;
        body.pSatisfied = 1000;  // he does not want to be elsewhere
        body.pSell = 0;
    }
    // Asks before the first frame, so 0 means it was true already. A result equal to the limit is
    // how the tests say "it did not happen".
    template <class Until>
    int FramesUntil(Until until, int limit = 400) {
        int frames = 0;
        for (; !until() && frames < limit; ++frames) ManageAnimations(game, body);
        return frames;
    }
    bool Lies() const { return Anim::Lying.Has(body.pAnim); }
};

}  // namespace

TEST_F(Lying, APlayerStaysDownUntilHeAsksToRise) {
    body.pControl = Control::Buttons;
    LieDown(Anim::FaceDown, 100);
    EXPECT_EQ(FramesUntil([&] { return !Lies(); }), 400);
    game.pads[body.pGamepad].padLeft = 1;
    EXPECT_LT(FramesUntil([&] { return !Lies(); }), 12);
    body.pDT = 0;
    const auto kneels = [&] { return body.pAnim == Anim::Rise; };
    EXPECT_EQ(FramesUntil(kneels, 60), 60) << "a direction only makes him crawl";
    // The stick is still held left from above, so only the grab is new here.
    body.pGrapple = 1;
    EXPECT_LT(FramesUntil(kneels, 10), 10);
}

TEST_F(Lying, NobodyRisesBeforeHisTime) {
    LieDown(Anim::FaceDown, 300);
    EXPECT_EQ(FramesUntil([&] { return !Lies(); }), 400);
    body.pDT = 149;
    EXPECT_LT(FramesUntil([&] { return body.pAnim == Anim::AllFours; }), 25);
    EXPECT_EQ(FramesUntil([&] { return body.pAnim == Anim::Rise; }, 20), 20) << "and waits there for his strength";
}

TEST_F(Lying, ASideRopePullsUpAnybody) {
    for (int state : {Anim::OnBack, Anim::FaceDown}) {
        // 2000 is far more than the 90 frames played here, so it is the rope and not the clock
        // that gets him up. The side rope also has to eat up that time, down to less than 50.
        LieDown(state, 2000);
        body.pRopes = frontRope;
        EXPECT_EQ(FramesUntil([&] { return !Lies(); }, 30), 30);
        body.pRopes = leftRope;
        EXPECT_LT(FramesUntil([&] { return body.pAnim == Anim::Groggy; }), 60);
        EXPECT_LT(body.pDT, 50);
    }
}

TEST_F(Lying, WhoIsHeldFaceDownIsTurnedOnHisBack) {
    LieDown(Anim::FaceDown, 300);
    // Kept before the frame, because the turn flips his direction.
    const int dir = body.pDir;
    body.pGrappler = 2;
    ManageAnimations(game, body);
    EXPECT_EQ(body.pAnim, Anim::OnBack);
    EXPECT_EQ(body.pDir, -dir);
    EXPECT_EQ(FramesUntil([&] { return body.pAnim != Anim::OnBack; }), 400);
}

TEST_F(Lying, OnlyTheAgileJumpToTheirFeet) {
    const struct { double agility; int least, most; } people[] = {{60, 0, 0}, {99, 80, 220}};
    for (const auto& row : people) {
        int jumps = 0;
        for (int rise = 0; rise < 1000; ++rise) {
            body.pStat[Stat::Agility] = row.agility;
            LieDown(Anim::OnBack, 0);
            // Whatever he does first after lying on his back decides the try. With agility 99, 80
            // to 220 of 1000 tries must be jumps.
            FramesUntil([&] { return body.pAnim != Anim::OnBack; });
            jumps += body.pAnim == Anim::KipUp;
        }
        EXPECT_GE(jumps, row.least) << row.agility;
        EXPECT_LE(jumps, row.most) << row.agility;
    }
}
