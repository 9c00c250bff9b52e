/*
 * Measures how close a choking hand stays to the neck when the two differ in size. Each
 * measurement builds its own scene, starts the move from a lock-up, runs some frames and returns
 * the distance between two limb pictures.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/player_cycle.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "pose_source.h"
#include "scene.h"

namespace {

constexpr int rightHand = 10, head = 3;

/// How far the grappler's near hand is from the victim's neck, so many frames into a move.
double FromHandToNeck(int move, int frames, double grapplerSize, double victimSize, int facing) {
    Scene game;
    // The poses and the grips are both in place before the bodies are made and the move begins.
    static_cast<FrameTable&>(game) = LoadPoses();
    LoadGrips(game, ReadData("Grips.txt").text);
    game.Embody();
    // The two stand 50 apart around the middle. Facing 1 puts the grappler on the left looking
    // right, and -1 mirrors the whole scene.
    PlayerRecord &grappler = game.Place(1, game.ringX - 25 * facing, 300), &victim = game.Place(2, game.ringX + 25 * facing, 300);
    grappler.pDir = facing;
    victim.pDir = -facing;
    grappler.pScale = grapplerSize;
    victim.pScale = victimSize;
    ChangeAnim(grappler, Anim::LockUp);
    ExecuteMove(game, grappler, victim, move, 0);
    for (int frame = 0; frame < frames; ++frame) {
        // Set again before every frame, so that it cannot run out during the move.
        grappler.pSpecial = victim.pSpecial = 1000;  // nobody spoils or counters it
        PlayerCycle(game, CycleFor::Frame);
    }
    const Picture &hand = *grappler.pLimb[rightHand], &neck = *victim.pLimb[head];
    return std::hypot(hand.x - neck.x, hand.y - neck.y);
}

}  // namespace

TEST(Grips, HoldWhateverTheSizesOfTheTwo) {
    constexpr double near = 22;
    for (int facing : {1, -1})
        for (double grappler : {85, 100, 115})
            for (double victim : {85, 100, 115}) {
                // Leaves six of the nine pairs: three of equal size and three with the larger man
                // gripping. With two facings and two moments that makes 24 measurements.
                if (grappler < victim) continue;  // a small man does not reach that high
                EXPECT_LT(FromHandToNeck(Anim::ChokeSlam, 12, grappler, victim, facing), near) << grappler << " chokes " << victim << " facing " << facing;
                EXPECT_LT(FromHandToNeck(Anim::ChokeSlam, 8, grappler, victim, facing), near) << grappler << " grips " << victim << " facing " << facing;
            }
}
