/*
 * Watches for limbs that jump between two frames while a man on the ground changes his posture.
 * Begin puts him straight into a state, pose and tick, and Furthest then runs frames and returns
 * the greatest distance a watched limb covered in one of them.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/pose_table.h"
#include "bodies/player_cycle.h"
#include "scene.h"
#include "stage/store.h"

namespace {

/// A man whose limbs are followed from frame to frame.
struct Leaps : testing::Test {
    Scene game{1};
    PlayerRecord& man = game.players[1];

    Leaps() {
        std::string reason;
        EXPECT_TRUE(FramesLoaded(game, ReadData("Frames.txt").text, reason)) << reason;
        game.Embody();
        man.pScale = man.pLimbScale[2] = 100;
    }
    void Begin(int state, int pose, int tick) {
        ChangeAnim(man, state);
        // Set after the change of state, so that he starts in exactly this pose and tick.
        man.pAnimFrame = man.pSell = pose;
        man.pAnimTim = tick;
        man.pDT = 5000;
        man.pTransition = 1;
        RenderFrame(game, man);
    }
    /// The furthest way of his head, hips and knees within one frame.
    double Furthest(int frames) {
        double furthest = 0;
        for (int frame = 0; frame < frames; ++frame) {
            ListFrom1<std::pair<double, double>, 13> before;
            // The places are copied before the frame, because the same pictures are moved by it.
            for (int limb : {1, 3, 5, 7}) before[limb] = {man.pLimb[limb]->x, man.pLimb[limb]->y};
            PlayerCycle(game, CycleFor::Frame);
            // Renewed after each frame, so that he stays down however long the test runs.
            man.pDT = 5000;
            for (int limb : {1, 3, 5, 7}) furthest = std::max(furthest, std::hypot(man.pLimb[limb]->x - before[limb].first, man.pLimb[limb]->y - before[limb].second));
        }
        return furthest;
    }
};

}  // namespace

TEST_F(Leaps, AreNotSeenWhenAPinnedManRollsFree) {
    man.pStagger = 0;  // where an earlier fall had driven him
    Begin(Anim::RollFree, 54, 0);
    EXPECT_LT(Furthest(12), 40);
}

TEST_F(Leaps, AreNotSeenWhenSomebodyRollsOver) {
    constexpr int curledOnBack = 864, curledOnFront = 863, rested = 20;
    for (const auto& [state, pose] : {std::pair<int, int>{Anim::OnBack, curledOnBack}, {Anim::FaceDown, curledOnFront}}) {
        Begin(state, pose, rested);
        man.pStagger = 0;
        int frames = 0;
        // Asks for one frame at a time, so that the loop ends right after the state changes. A man
        // who never rolls leaves it after 2000 frames and fails the next check.
        for (; man.pAnim == state && frames < 2000; ++frames) ASSERT_LT(Furthest(1), 45) << "from pose " << pose;
        ASSERT_NE(man.pAnim, state) << "he never rolls over";
        // Covers the frames just after the roll has begun, when the new state takes over the old
        // pose.
        EXPECT_LT(Furthest(6), 45) << "from pose " << pose;
    }
}

TEST_F(Leaps, AreShortWhenSomebodyTurnsRoundOnAllFours) {
    Begin(Anim::TurnOnAllFours, 79, 0);
    EXPECT_LT(Furthest(8), 65);
}
