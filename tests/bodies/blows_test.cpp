/*
 * Puts posed bodies into a scene and lets blows, grabs, stomps and drops find whom they meet, then
 * checks health, states and links. Impacts depend on where limbs are, so a body is placed, given a
 * state and a pose and rendered before anybody strikes. The fixture leaves the attacker at 600 and
 * the victim at 660, both at depth 320. Most tests call the impact functions directly; the last
 * one runs whole frames instead. Bodies keep their health, links and counters between strikes, so
 * loops have to restore whatever they compare.
 */
#include <gtest/gtest.h>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/falling.h"
#include "bodies/player_cycle.h"
#include "moves/hits.h"
#include "moves/impacts.h"
#include "moves/links.h"
#include "moves/move_ids.h"
#include "pose_source.h"
#include "scene.h"

namespace {

// The stomp has the same number as the first drop in the last test, where it is run through its
// frames with nobody in reach.
constexpr int punch = 1001, shove = 1116, stomp = 1201;

struct Blow : testing::Test {
    Scene game{4};
    // These refer into game, so game must stay declared before them.
    PlayerRecord &attacker = game.players[1], &victim = game.players[2], &other = game.players[3];
    Blow() {
        // LoadPoses runs once for the whole program, and each fixture copies the result.
        static const FrameTable poses = LoadPoses();
        // The cast limits the assignment to the pose tables that Scene inherits; the rest of the
        // scene stays as it was built.
        static_cast<FrameTable&>(game) = poses;
        game.Embody();
        // Everybody first goes to depth 560, 240 away from the fight at 320, so body 3 waits at
        // 300, 560 until a test brings him in.
        for (PlayerRecord& body : game.players) game.Place(body.id, 100 * body.id, 560);
        game.Place(1, 600, 320);
        Meet(victim, 660, Anim::Stance);
    }
    // Sets a body up afresh for one blow, facing left towards the attacker. Setting pStagger to x
    // cancels a push that an earlier blow left behind. Health and grapple links are not touched,
    // so a test that repeats has to reset those itself.
    void Meet(PlayerRecord& body, double x, int anim, int pose = 1) {
        game.Place(body.id, x, 320);
        body.pDir = -1;
        body.pHP = 10000;
        body.pStagger = x;
        ChangeAnim(body, anim);
        ShowPose(body, pose, 1);
        // Everybody is rendered again, not just the body that moved, so that the limbs of all are
        // up to date before the next search for impacts.
        for (PlayerRecord& each : game.players) RenderFrame(game, each);
    }
    /// With a base pain of 100, at chest height. Nobody parries in his great moment.
    void Strike(int anim, double pain = 100, int height = 100) {
        // The state changes first, so that the values set after it are the ones the search for
        // impacts sees. Setting pSting anew makes each call a new swing.
        ChangeAnim(attacker, anim);
        attacker.pAnimTim = 103;
        attacker.pSting = attacker.pSpecial = 1;
        FindImpacts(game, attacker, 1, 80, attacker.pY - height, pain, 0);
    }
    void Stomp(int anim, double x) {
        ChangeAnim(attacker, anim);
        attacker.pSting = 1;
        FindGroundImpacts(game, attacker, x, 100, 0);
    }
    // Measures against 5000 times optLength, not against the health before the blow. Once hurt, a
    // body goes on counting as hurt until a test gives him that much again.
    bool IsHurt(const PlayerRecord& body) const { return body.pHealth < 5000 * game.optLength; }
};

}  // namespace

TEST_F(Blow, MeetsTheFirstInReachAndNobodyBehindHim) {
    // The other stands nearer, at 650 against 660, and still goes unhurt, so distance does not
    // decide who is first.
    Meet(other, 650, Anim::Stance);
    Strike(punch);
    EXPECT_TRUE(IsHurt(victim));
    EXPECT_FALSE(IsHurt(other));
    EXPECT_EQ(victim.pAnim, Anim::Stagger);
    EXPECT_GT(victim.pStagger, victim.pX) << "he is driven away";
    const double health = victim.pHealth;
    // Calls the search directly, because Strike would set pSting again and make this a second
    // swing.
    FindImpacts(game, attacker, 1, 80, attacker.pY - 100, 100, 0);
    EXPECT_EQ(victim.pHealth, health) << "one swing hits once";
}

TEST_F(Blow, OfTwoHandsThatShoveDrivesAndFellsLikeAnyOther) {
    for (const int anim : {punch, shove}) {
        bool fellToHisHands = false;
        // Which way he falls varies from try to try, so falling on his hands needs to happen just
        // once in a hundred.
        for (int tries = 0; tries < 100; ++tries) {
            // Without this reset the pushes of earlier tries could add up, and the 36 below would
            // no longer measure one blow.
            Meet(victim, 660, Anim::Stance);
            Strike(anim);
            EXPECT_NEAR(victim.pStagger - victim.pX, 36, 1) << anim;
            TriggerFall(game, victim);
            fellToHisHands = fellToHisHands || victim.pAnim == Anim::CollapseOnHands;
        }
        EXPECT_TRUE(fellToHisHands) << anim;
    }
}

TEST_F(Blow, ReachesAsFarAsItsLimbAndAsHighAsTheBody) {
    // The limb reaches 80 from x 600, and the end itself is out: 679 is hit, 680 is not. A body
    // slightly behind the attacker, at 596, is still met, but one at 590 is not. In height, 11
    // above the ground is enough and 10 is not, while 260 passes over him.
    const struct { double x; int height; bool hits; } blows[] = {
        {679, 100, true}, {680, 100, false}, {596, 100, true}, {590, 100, false}, {660, 10, false}, {660, 11, true}, {660, 260, false}};
    for (const auto& row : blows) {
        Meet(victim, row.x, Anim::Stance);
        victim.pHealth = 5000 * game.optLength;
        Strike(punch, 100, row.height);
        EXPECT_EQ(IsHurt(victim), row.hits) << row.x << " at " << row.height;
    }
}

TEST_F(Blow, OfAHandThatGrabsCouplesThemWithoutPain) {
    // Meet had given him 10000, so the 100 expected below has to come from the grab.
    victim.pHP = 1;
    Strike(Anim::ReachStanding, 0);
    EXPECT_FALSE(IsHurt(victim));
    EXPECT_EQ(attacker.pGrappling, victim.id);
    EXPECT_EQ(victim.pGrappler, attacker.id);
    EXPECT_EQ(victim.pHP, 100);
    // Meet leaves the links alone, and the first grab would otherwise still join the two when the
    // second begins.
    attacker.pGrappling = victim.pGrappler = 0;
    Meet(victim, 660, Anim::ReachStanding, 33);
    Strike(Anim::ReachStanding, 0);
    EXPECT_EQ(attacker.pAnim, Anim::TestOfStrength) << "he was reaching too";
}

TEST_F(Blow, ThatIsCaughtHurtsNobodyButFreesWhomTheCatcherHeld) {
    bool caught = false;
    // A catch depends on chance, so the blow is repeated until the attacker ends up held, at most
    // 500 times.
    for (int tries = 0; tries < 500 && !caught; ++tries) {
        Meet(victim, 660, Anim::Stance);
        // The tries that are not caught may hurt him, and the check after the loop has to concern
        // the caught blow alone.
        victim.pHealth = 5000 * game.optLength;
        // Starts above zero so that the zero expected at the end shows what the catch did.
        victim.pTaunt = 5;
        attacker.pGrappler = victim.pGrappling = 0;
        ChangeAnim(attacker, punch);
        ShowPose(attacker, 26, 1);
        attacker.pSting = 1;
        // Strike would set pSpecial on the attacker, which rules out a parry, so the blow is set
        // up by hand here.
        attacker.pSpecial = 0;
        victim.pSpecial = 1;
        FindImpacts(game, attacker, 1, 80, attacker.pY - 100, 100, 0);
        caught = attacker.pAnim == Anim::Held;
    }
    ASSERT_TRUE(caught);
    EXPECT_FALSE(IsHurt(victim));
    EXPECT_EQ(victim.pAnim, 209);
    EXPECT_EQ(victim.pTaunt, 0);
}

TEST_F(Blow, OnTheGroundMeetsOnlyWhoIsLow) {
    // The state alone does not decide. The same man on his back in pose 54 is hit with a pDT of
    // 100 and spared with 0. The standing man is spared although his pDT is 100 too.
    const struct { int anim, pose, dt; bool hits; } people[] = {{Anim::Stance, 1, 100, false}, {Anim::OnBack, 54, 100, true}, {Anim::FaceDown, 56, 100, true},
                                                                 {Anim::AllFours, 79, 100, true}, {Anim::OnBack, 54, 0, false}};
    for (const auto& row : people) {
        Meet(victim, 615, row.anim, row.pose);
        victim.pHealth = 5000 * game.optLength;
        victim.pDT = row.dt;
        Stomp(stomp, 610);
        EXPECT_EQ(IsHurt(victim), row.hits) << row.anim << " down for " << row.dt;
        EXPECT_EQ(victim.pDT, row.dt) << "a stomp keeps nobody down";
    }
}

TEST_F(Blow, FreesAPartnerWhomNobodyLeadsAnyMore) {
    // Nothing but pGrappleAssist ties the two together here, and that is enough to keep the other
    // held during the first call. Once the impact has cleared it, the same call lets him stand.
    attacker.pGrappleAssist = other.id;
    ChangeAnim(attacker, 250);
    ChangeAnim(other, Anim::Held);
    FreeIfHeldByNobody(game, other);
    EXPECT_EQ(other.pAnim, Anim::Held) << "he helps with a move";
    ImpactChecks(game, 0, other);
    EXPECT_EQ(attacker.pGrappleAssist, 0) << "struck, he is out of it";
    FreeIfHeldByNobody(game, other);
    EXPECT_EQ(other.pAnim, Anim::Stance);
}

TEST_F(Blow, OfAWholeBodyCostsHimWhoMeetsNobody) {
    // Of the fourteen drops, 1201, 1203 and 1207 must cost nothing; the other eleven must cost
    // their own performer health.
    for (int drop = 1201; drop <= 1214; ++drop) {
        const bool staysOnFeet = drop == 1201 || drop == 1203 || drop == 1207;
        // The victim is put 500 away, so that no drop can end on him.
        Meet(victim, 100, Anim::Stance);
        game.Place(1, 600, 320);
        attacker.pHealth = 5000;
        attacker.pHeat = 500;
        attacker.pSpecial = attacker.pFoc = 0;
        ChangeAnim(attacker, drop);
        // Runs until the state has fallen more than ten below the drop, for 1201 below 1191, so
        // that closely numbered states still count as part of it. The 60 frames bound a drop that
        // never ends.
        for (int frame = 0; frame < 60 && attacker.pAnim >= drop - 10; ++frame) PlayerCycle(game, CycleFor::Frame);
        EXPECT_LT(attacker.pAnim, 200) << drop << " ends";
        // One landing costs about 80: 5000 - 80 = 4920. Paying twice would leave about 4840, well
        // outside the tolerance of 25.
        if (staysOnFeet) EXPECT_GE(attacker.pHealth, 5000) << drop << " costs nothing";
        else EXPECT_NEAR(attacker.pHealth, 4920, 25) << drop << " hurts once";
    }
}
