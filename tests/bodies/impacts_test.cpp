/*
 * Calls ImpactChecks directly, without a blow being aimed, and checks what being struck does to
 * holds, pins, perches, focus and loyalty. It takes the attacker's number, or 0 when nobody is to
 * blame, and the body that was hit. The effects spread to whoever is linked to the victim, so many
 * checks look at the third man.
 */
#include <gtest/gtest.h>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "moves/impacts.h"
#include "scene.h"

namespace {

struct Hit : testing::Test {
    Scene game{3};
    PlayerRecord &attacker = game.players[1], &victim = game.players[2], &other = game.players[3];
    void Grapple(PlayerRecord& holder, PlayerRecord& held, int move) {
        ChangeAnim(holder, move);
        ChangeAnim(held, Anim::Held);
        // The links are written after both changes of state, so that a change cannot undo them.
        holder.pGrappling = held.id;
        held.pGrappler = holder.id;
    }
    bool AreFree() const { return victim.pGrappling == 0 && victim.pGrappler == 0 && other.pGrappling == 0 && other.pGrappler == 0; }
};

}  // namespace

TEST_F(Hit, FreesWhomTheVictimHolds) {
    // The state the held man drops into depends on the hold. In 310 his pReleaseAnim of 71 is used
    // only if he was stretched; with pStretched at 0 he staggers, although 71 is still set.
    const struct { int hold, stretched, release, then; } holds[] = {
        {Anim::LockUp, 0, 0, Anim::Stagger}, {Anim::ReachLying, 0, 0, 68}, {310, 1, 71, 71}, {310, 0, 71, Anim::Stagger}};
    for (const auto& row : holds) {
        Grapple(victim, other, row.hold);
        other.pStretched = row.stretched;
        other.pReleaseAnim = row.release;
        ImpactChecks(game, attacker.id, victim);
        EXPECT_TRUE(AreFree()) << row.hold;
        EXPECT_EQ(other.pAnim, row.then) << row.hold;
    }
}

TEST_F(Hit, FreesTheVictimFromAHold) {
    Grapple(other, victim, Anim::LockUp);
    ImpactChecks(game, attacker.id, victim);
    EXPECT_TRUE(AreFree());
    EXPECT_EQ(other.pAnim, Anim::Stance);
    EXPECT_LT(other.pAnimTim, 0) << "he needs a moment";
}

TEST_F(Hit, BreaksAPinAndTheCrowdLovesALateRescue) {
    ChangeAnim(victim, Anim::Pinning);
    ChangeAnim(other, Anim::Pinned);
    victim.pPinning = other.id;
    other.pPinner = victim.id;
    // The rescue comes at a count of 2, and the score must rise by at least twice his pPop.
    other.pPinCount = 2;
    const auto score = game.entScore;
    ImpactChecks(game, attacker.id, victim);
    EXPECT_EQ(victim.pPinning + other.pPinner, 0);
    EXPECT_EQ(other.pAnim, 103);
    EXPECT_GE(game.entScore - score, 2 * other.pPop);
}

TEST_F(Hit, ShakesPeopleOffWhatTheyClimb) {
    // At 70 on a post or 30 on the cage he loses his pHP but stays where he is for now. At 5 on
    // the cage he keeps the 1000 and steps down, to the apron from inside and to the floor from
    // outside.
    const struct { int platform, height, hp, then; } perches[] = {
        {Platform::BackLeftPost, 70, 0, Platform::BackLeftPost}, {Platform::CageLeftInside, 30, 0, Platform::CageLeftInside}, {Platform::CageLeftInside, 5, 1000, Platform::LeftApron}, {Platform::CageRightOutside, 5, 1000, Platform::Floor}};
    for (const auto& row : perches) {
        // Place returns the body, so its height can be taken off at once; 300 remains the ground
        // that the check below expects.
        game.Place(2, 500, 300).pY -= row.height;
        victim.pPlatform = row.platform;
        victim.pHP = 1000;
        ImpactChecks(game, 0, victim);
        EXPECT_EQ(victim.pHP, row.hp) << row.platform << " " << row.height;
        EXPECT_EQ(victim.pPlatform, row.then) << row.platform << " " << row.height;
        EXPECT_EQ(victim.pY, row.hp > 0 ? 300 : 300 - row.height) << "only from low on the cage he steps down";
    }
}

TEST_F(Hit, TurnsTheVictimOnHisAttacker) {
    victim.pFoc = other.id;
    ImpactChecks(game, 0, victim);
    EXPECT_EQ(victim.pFoc, other.id) << "nobody is to blame";
    ImpactChecks(game, attacker.id, victim);
    EXPECT_EQ(victim.pFoc, attacker.id);
    EXPECT_EQ(victim.pAttacker, attacker.id);
}

TEST_F(Hit, MayTurnAPartnerAgainstTheMan) {
    // Turning on a man is a matter of chance, so 500 hits show that it does not happen between
    // opponents. The same number must then be enough once they share a team.
    for (int hits = 0; hits < 500; ++hits) ImpactChecks(game, attacker.id, victim);
    EXPECT_EQ(game.promoActor[1], 0) << "an opponent expects it";
    victim.pTeam = attacker.pTeam;
    for (int hits = 0; hits < 500; ++hits) ImpactChecks(game, attacker.id, victim);
    EXPECT_EQ(game.promoActor[1], attacker.id);
    EXPECT_EQ(game.promoActor[2], victim.id);
}
