/*
 * Lets computer-driven men climb posts, item stacks and cage walls, and checks where they end up.
 * The fixture embodies two men, and most tests follow one pattern: put the man on a platform in a
 * given state, name a target with Want, then let FramesUntil run the player cycle until a
 * condition holds or a limit is reached. Platform, state and height are compared afterwards, pY
 * being where the feet are and pGround the level they should rest on. The last test sends a whole
 * crowd to random targets instead.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "arena/collision/collision.h"
#include "arena/platforms.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "bodies/player_cycle.h"
#include "core/helpers.h"
#include "scene.h"

namespace {

struct Place { double x, y; };

/// One man whom the computer drives: he walks and climbs toward his target by himself.
struct Climber : testing::Test {
    Scene game{2};
    PlayerRecord &man = game.players[1], &other = game.players[2];
    Climber() {
        game.Embody();
        game.matchState = 0;  // nobody is shaken off before the bell
        // The second man is put far to the side, where he is out of the way unless a test moves
        // him.
        game.Place(2, 60, 560);
    }
    void Want(Place place) {
        man.pTX = place.x;
        // Targets are stored without optOffsetY, so it is taken off here and tests can name places
        // in the coordinates of pX and pY.
        man.pTY = place.y - game.optOffsetY;
    }
    template <class Until>
    int FramesUntil(Until until, int limit) {
        // The condition is tested before each frame, so the result is 0 if it holds at once. A
        // result equal to the limit means that it was not met in time, which is why callers
        // compare with less than the limit.
        int frames = 0;
        for (; !until() && frames < limit; ++frames) {
            man.pSpecial = 1000;  // he does not slip
            man.pHeat = 0;
            man.pSatisfied = 0;
            PlayerCycle(game, CycleFor::Frame);
        }
        return frames;
    }
    bool StandsFirm() const { return man.pAnim == Anim::Stance || man.pAnim == Anim::Walk; }
};

// An offset from a post, sideways and in depth, and the platform on which it should bring the man
// down.
struct WayDown { int side, depth, platform; };

}  // namespace

TEST_F(Climber, ReachesEachPostAndComesDownOnEachSide) {
    for (int post = Platform::BackRightPost; post <= Platform::BackLeftPost; ++post) {
        // The four posts are numbered four above the corners of the ring. outX and outY are the
        // signs that point from the middle of the ring outward at this corner; a smaller y lies
        // further back.
        const int corner = post - 4, outX = game.ringDimX[corner] > game.ringX ? 1 : -1, outY = game.ringDimY[corner] > game.ringY ? 1 : -1;
        const Place at{1.0 * game.ringDimX[corner], 1.0 * game.ringDimY[corner]};
        const int sideApron = outX < 0 ? Platform::LeftApron : Platform::RightApron, longApron = outY < 0 ? Platform::BackApron : Platform::FrontApron;
        // One way down to the side apron, one to the long apron, one back into the ring. At the
        // back right corner outX is 1 and outY is -1, which gives the offsets 150|30, -100|-150
        // and -150|60.
        for (const WayDown down : {WayDown{outX * 150, -outY * 30, sideApron}, WayDown{-outX * 100, outY * 150, longApron}, WayDown{-outX * 150, -outY * 60, Platform::Floor}}) {
            SCOPED_TRACE(testing::Message() << "post " << post << " to platform " << down.platform);
            game.Place(1, at.x - outX * 20, at.y - outY * 10);
            man.pPlatform = Platform::Floor;
            ChangeAnim(man, Anim::Stance);
            // A target diagonally beyond the corner leads him over the post.
            Want({at.x + outX * 100, at.y + outY * 100});
            FramesUntil([&] { return man.pAnim == Anim::Perched; }, 100);
            ASSERT_EQ(man.pPlatform, post);
            EXPECT_EQ(man.pY, at.y - (outY < 0 ? 70 : 65)) << "his feet are on the post";
            Want({at.x + down.side, at.y + down.depth});
            // Leaving the post is not enough: he has to stand or walk again, or the height would
            // be read in the middle of the descent.
            FramesUntil([&] { return StandsFirm() && man.pPlatform != post; }, 60);
            EXPECT_EQ(man.pPlatform, down.platform);
            EXPECT_EQ(man.pY, man.pGround) << "he hangs in the air";
        }
    }
}

TEST_F(Climber, KnocksOffWhoSitsOnThePostAlready) {
    // The other man is set on the post by hand, at its height and already perched, so that the
    // climber finds it taken.
    game.Place(2, game.ringDimX[Ring::BackRight] + 25, game.ringDimY[Ring::BackRight] - 70);
    other.pPlatform = Platform::BackRightPost;
    ChangeAnim(other, Anim::Perched);
    other.pAgenda = 5;
    game.Place(1, game.ringDimX[Ring::BackRight] - 20, game.ringDimY[Ring::BackRight] + 10);
    Want({game.ringDimX[Ring::BackRight] + 100.0, game.ringDimY[Ring::BackRight] - 100.0});
    FramesUntil([&] { return man.pAnim == Anim::Perched; }, 100);
    EXPECT_EQ(man.pPlatform, Platform::BackRightPost);
    EXPECT_NE(other.pAnim, Anim::Perched);
}

TEST_F(Climber, GoesOnUpAStackAndTakesTheManHeHoldsAlong) {
    constexpr int crate = 5;
    game.items.SetCount(2);
    for (ItemRecord& item : game.items) {
        item.iType = crate;
        item.iX = 300;
        // The first crate stands at 500 and the second one crate height above it. Both keep 500 as
        // their ground and depth, since they share the same spot on the floor.
        item.iY = 500 - (item.id - 1) * itemKinds[crate].iHeight;
        item.iGround = item.iZ = 500;
    }
    game.items[2].iStacked = 1;
    game.Place(1, 280, 505);
    game.Place(2, 320, 505);
    // The hold is recorded on both sides, and both men need it for the pair to move as one.
    man.pGrappling = other.id;
    other.pGrappler = man.id;
    man.pSpecial = other.pSpecial = 1000;
    // He is sent onto the first crate only. That both end on Items + 2, two crate heights above
    // 500, shows that the climb goes on by itself and takes the held man with it.
    MountPlatform(game, man, Platform::Items + 1, {300, 500 - itemKinds[crate].iHeight, 502});
    const double top = game.items[2].iY - itemKinds[crate].iHeight;
    // Only the animations are run here, for both men in turn, until neither is mounting any more.
    // The limit of 30 frames ends the loop should one of them get stuck.
    for (int frame = 0; frame < 30 && (man.pAnim == Anim::MountPlatform || other.pAnim == Anim::MountPlatform); ++frame)
        for (PlayerRecord* body : {&man, &other}) ManageAnimations(game, *body);
    for (const PlayerRecord* body : {&man, &other}) {
        EXPECT_EQ(body->pPlatform, Platform::Items + 2);
        EXPECT_EQ(body->pY, top);
    }
    EXPECT_EQ(man.pAnim, Anim::LockUp);
    EXPECT_EQ(other.pAnim, Anim::Held);
}

/// Out of the caged ring and back in, over each wall that has a way over.
TEST_F(Climber, CrossesTheCageBothWays) {
    game.arenaCage = 1;
    const Place inside{1.0 * game.ringX, 1.0 * game.ringY};
    for (const Place outside : {Place{game.ringX - 420.0, game.ringY + 60.0}, Place{game.ringX + 420.0, game.ringY + 60.0}, Place{game.ringX + 10.0, game.ringY + 290.0}}) {
        SCOPED_TRACE(testing::Message() << "by " << outside.x << "|" << outside.y);
        game.Place(1, inside.x, inside.y);
        man.pPlatform = Platform::Floor;
        ChangeAnim(man, Anim::Stance);
        // The way back starts wherever the way out has ended, without placing him anew.
        for (const Place target : {outside, inside}) {
            Want(target);
            bool overTheTop = false;
            const auto arrived = [&] {
                // Crossing is a passing state that is over by the time he arrives. FramesUntil
                // asks before each frame, so the flag can catch it on the way.
                overTheTop |= man.pAnim == Anim::CrossCage;
                // Floor is the platform both inside and outside the ring, so only the distance to
                // the target tells the two sides apart.
                return StandsFirm() && man.pPlatform == Platform::Floor && std::abs(man.pX - target.x) < 40 && std::abs(man.pY - target.y) < 30;
            };
            EXPECT_LT(FramesUntil(arrived, 3000), 3000) << "he got to " << man.pX << "|" << man.pY << " on platform " << man.pPlatform << " in state " << man.pAnim;
            EXPECT_EQ(man.pY, man.pGround) << "he hangs in the air";
            EXPECT_TRUE(overTheTop);
        }
    }
}

/// On the near wall he would hang before the fight for as long as he liked.
TEST_F(Climber, ComesDownTheNearWallAtOnceWhenHeOnlyManages) {
    game.matchState = 1;  // until the bell he may go in
    game.arenaCage = 1;
    man.pRole = Role::Manager;
    game.Place(1, game.ringX, 445);
    man.pPlatform = Platform::CageFrontOutside;
    // His spot on the floor is at 445, so he hangs 120 above it. The old height is set as well, so
    // that no movement from elsewhere is left over.
    man.pY = man.pOldY = 325;
    ChangeAnim(man, Anim::ClimbCage);
    Want({1.0 * game.ringX, 1.0 * game.ringY});
    EXPECT_LT(FramesUntil([&] { return man.pPlatform == Platform::Floor; }, 80), 80) << "he hangs at " << man.pY;
}

TEST_F(Climber, GetsOverTheNearWallWhereHeMayGoIn) {
    game.matchState = 1;
    game.arenaCage = 1;
    for (const int role : {Role::Referee, Role::Manager}) {
        man.pRole = role;
        game.Place(1, game.ringX, FrontEdge(game));
        man.pPlatform = Platform::CageFrontOutside;
        ChangeAnim(man, Anim::ClimbCage);
        Want({1.0 * game.ringX, 1.0 * game.ringY});
        FramesUntil([&] { return man.pPlatform == Platform::Floor; }, 600);
        // Both men reach the floor, but on different sides of the wall: the referee inside the
        // ring, the manager outside.
        EXPECT_EQ(InsideRing(game, man), role == Role::Referee);
    }
}

/// Who means somebody on the same wall would climb over it and back for ever.
TEST_F(Climber, AwaitsBelowWhoHangsOnTheCage) {
    game.matchState = 1;
    game.arenaCage = 1;
    for (const int wall : {Platform::CageLeftOutside, Platform::CageRightOutside}) {
        const bool left = wall == Platform::CageLeftOutside;
        game.Place(1, left ? LeftEdgeX(game, game.ringY) : RightEdgeX(game, game.ringY), game.ringY);
        man.pPlatform = wall;
        man.pY -= 30;
        ChangeAnim(man, Anim::ClimbCage);
        // The target lies 10 pixels from the wall on the ring's side, as if he meant somebody
        // hanging on it. He has to climb down instead of over.
        Want({man.pX + (left ? 10 : -10), 1.0 * game.ringY});
        FramesUntil([&] { return man.pPlatform != wall; }, 100);
        EXPECT_EQ(man.pPlatform, Platform::Floor);
    }
}

/// Whoever stands, stands on something, wherever chance has sent him.
/// A pose, a count or a blow up there does not drop him into the wire, nor behind the ropes of a post.
TEST_F(Climber, StaysOnHighWhateverHeDoesThere) {
    // An arbitrary depth that is easy to recognise: finding it in pOverrideZ shows that it was
    // taken from pPlatformZ.
    constexpr double depth = 444;
    game.arenaCage = 1;
    const struct { int platform; double x, y, height; } places[] = {
        {Platform::FrontRightPost, 925, 350, 95}, {Platform::CageLeftInside, 420, 320, 160}, {Platform::CageFrontInside, 700, 365, 150}, {Platform::CageFrontOutside, 700, 445, 230}};
    for (const auto& place : places)
        for (const int state : {int(Anim::SpecialPose), int(Anim::Declare), 1001}) {
            game.Place(1, place.x, place.y);
            man.pPlatform = place.platform;
            man.pPlatformZ = depth;
            man.pY = man.pOldY = place.y - place.height;
            ChangeAnim(man, state);
            EnforceBlocks(game, man);
            EXPECT_EQ(man.pY, place.y - place.height) << "platform " << place.platform << " state " << state;
            EXPECT_EQ(man.pOverrideZ, depth) << "platform " << place.platform;
            // Cleared so that the next round cannot pass on the value left by this one.
            man.pOverrideZ = 0;
        }
}

/// Once the fingers are off, nothing gets him down from the apron.
TEST_F(Climber, StopsWhereNoWayLeadsToWhatAPinchMeant) {
    AddWeapon(game, WeaponType::Fork, 700, 500);
    game.Place(1, 700, FrontApronY(game));
    man.pPlatform = Platform::FrontApron;
    man.pControl = Control::Touch;
    // Picks are numbered by kind, with an offset for each; this one means the first weapon, the
    // fork just added.
    man.pPickUp = PickUp::Weapons + 1;
    // He has to be walking first, or the wait for Stance below could end on the pose he started
    // in.
    EXPECT_GT(FramesUntil([&] { return man.pAnim == Anim::Walk; }, 10), 0);
    EXPECT_LT(FramesUntil([&] { return man.pAnim == Anim::Stance; }, 100), 100);
    EXPECT_EQ(man.pPickUp, PickUp::Nothing);
}

TEST(Wanderers, NeverHangInTheAir) {
    for (const int cage : {0, 1}) {
        // Eight men and a fixed seed, so that a failure comes back at the same frame.
        Scene game(8, 7);
        game.Embody();
        game.arenaCage = cage;
        game.matchState = 0;
        for (int frame = 0; frame < 20000; ++frame) {
            for (PlayerRecord& body : game.players) {
                // Each man gets a new target about every 150 frames, often before he has reached
                // the last one, so that changes of mind in mid-climb are covered too.
                if (game.random.OneIn(150)) {
                    body.pTX = Rnd(game, 50, 1150);
                    body.pTY = Rnd(game, 150, 560);
                }
                body.pSatisfied = 0;
                body.pSpecial = 1000;
                body.pHeat = 0;
                body.pHP = 1000;
            }
            PlayerCycle(game, CycleFor::Frame);
            for (const PlayerRecord& body : game.players) {
                // Platforms numbered from BackRightPost up are exempt from the ground check. On
                // the floor and on lower platforms the feet of whoever stands or walks must be
                // exactly on pGround.
                const bool stands = body.pAnim == Anim::Stance || body.pAnim == Anim::Walk, onHigh = body.pPlatform >= Platform::BackRightPost;
                ASSERT_FALSE(stands && !onHigh && body.pY != body.pGround) << "frame " << frame << ", slot " << body.id << " on platform " << body.pPlatform;
                ASSERT_FALSE(body.pAnim == Anim::Perched && !onHigh) << "frame " << frame << ", slot " << body.id;
                // Targets lie within 50 to 1150 by 150 to 560; the bounds are wider and catch a
                // man who has left the arena.
                ASSERT_TRUE(body.pX > -50 && body.pX < 1250 && body.pGround > 150 && body.pGround < 650) << "frame " << frame << ", slot " << body.id << " is at " << body.pX << "|" << body.pGround;
            }
        }
    }
}
