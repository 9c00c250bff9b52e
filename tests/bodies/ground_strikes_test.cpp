/*
 * Follows the rhythm of punches from the mount: one comes unasked, the next waits for the button,
 * and without a command the hold turns into a choke. The steps share one mount and its clock, so
 * their order is part of the test.
 */
#include <gtest/gtest.h>

#include "bodies/anim.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "scene.h"

namespace {

/// A player sits on a man's belly. Neither chance nor anybody else decides.
struct Mount {
    Scene game{2, 5};
    PlayerRecord &player = game.players[1], &victim = game.players[2];

    Mount() {
        game.Embody();
        ExecuteMove(game, player, victim, Anim::MountedPunches, 0);
        player.pControl = Control::Buttons;
        player.pSpecial = victim.pSpecial = 1000;
        player.pStat[Stat::Skill] = 1000000;
    }
    /// How many frames until he is hurt, at most so many.
    int UntilBlow(int most) {
        // Counts from 1 and returns 0 if he was not hurt in time. The next call goes on from the
        // tick this one reached.
        const double health = victim.pHealth;
        for (int frame = 1; frame <= most; ++frame) {
            GroundMoves(game, player);
            // GroundMoves is called without the rest of a frame, so the clock is moved on by hand.
            player.pAnimTim += 1;
            if (victim.pHealth < health) return frame;
        }
        return 0;
    }
};

}  // namespace

TEST(MountedPunches, BeginByThemselvesThenFollowTheButton) {
    Mount mount;
    EXPECT_EQ(mount.UntilBlow(30), 14) << "the first needs no command";
    mount.player.pAttack = 1;
    EXPECT_EQ(mount.UntilBlow(40), 0) << "the fist stays raised while he holds the button";
    mount.player.pAttack = 0;
    EXPECT_EQ(mount.UntilBlow(5), 3) << "and falls when he lets go";
    EXPECT_EQ(mount.player.pAnim, Anim::MountedPunches);
    mount.UntilBlow(10);
    EXPECT_EQ(mount.player.pAnim, Anim::ChokeHold) << "who stops punching chokes";
}
