/*
 * Checks who is allowed to take part and where: tags, the right to be on the canvas, elimination
 * by leaving the ring, newcomers, the lead and the count outside. FindTags, RingBlock, LegalMan
 * and ManageEntrance are asked directly. Elsewhere PlayerCycle runs for one or more frames, and
 * the test reads what it has changed in the men and the match.
 */
#include "match/officials/legal_men.h"

#include <gtest/gtest.h>

#include "bodies/anim.h"
#include "bodies/player_cycle.h"
#include "match/entrances.h"
#include "scene.h"

namespace {

/// Two against two; the legal man of the first side stands by his corner, his partner waits there.
struct TagMatch : testing::Test {
    Scene game{4};
    PlayerRecord &man = game.players[1], &partner = game.players[2];
    TagMatch() {
        game.matchTeams = Teams::Tag;
        for (PlayerRecord& body : game.players) body.pTeam = body.id <= 2 ? 1 : 2;
        game.teams[1].teamLegal = 1;
        game.teams[2].teamLegal = 3;
        const int cornerX = game.ringDimX[Ring::BackLeft], cornerY = game.ringDimY[Ring::BackLeft];
        // The two are 10 apart in x and 15 in depth, which is why the tests reach for the partner
        // with an offset of 0 and -15.
        game.Place(1, cornerX + 40, cornerY);
        game.Place(2, cornerX + 50, cornerY - 15).pPlatform = Platform::BackApron;
    }
};

}  // namespace

TEST_F(TagMatch, ATagNeedsAPartnerWhoWaitsInHisCorner) {
    // He is near enough, but a man who is still getting up can't take a tag.
    partner.pAnim = Anim::Rise;
    EXPECT_EQ(FindTags(game, man, 0, -15), 0);
    partner.pAnim = Anim::Stance;
    // Both move by the same 100, so they stay within reach of each other. Only the distance to the
    // post can refuse the tag.
    partner.pX += 100;
    man.pX += 100;
    EXPECT_EQ(FindTags(game, man, 0, -15), 0) << "too far from the post";
    man.pAgenda = 2;
    // FindTags has three answers: 0 for no tag, -1 for waiting until the partner is in place, and
    // otherwise the partner's number, here 2.
    EXPECT_EQ(FindTags(game, man, 0, -15), -1) << "the computer waits for him";
    partner.pX -= 100;
    man.pX -= 100;
    EXPECT_EQ(FindTags(game, man, 0, -15), 2);
    EXPECT_EQ(man.pAnim, Anim::Tag);
    EXPECT_EQ(partner.pAnim, Anim::TakeTag);
}

TEST_F(TagMatch, OnlyLegalMenBelongOnTheCanvas) {
    EXPECT_EQ(RingBlock(game, man), Block::Free);
    EXPECT_EQ(RingBlock(game, partner), Block::OffTheCanvas);
    // The changes add up from here on. Chaos opens the ring to the partner, and elimination closes
    // it only where leaving the ring eliminates. Before the bell, in state 0, nobody is kept out.
    partner.pChaosTim = 10;
    EXPECT_EQ(RingBlock(game, partner), Block::Free);
    partner.pEliminated = 1;
    EXPECT_EQ(RingBlock(game, partner), Block::Free);
    game.matchCountOuts = CountOuts::Elimination;
    EXPECT_EQ(RingBlock(game, partner), Block::OutOfRing);
    game.matchState = 0;
    EXPECT_EQ(RingBlock(game, partner), Block::Free);
    // teamLegal still names him, but that isn't enough while he has only arrived.
    man.pActive = Active::Arrived;
    EXPECT_FALSE(LegalMan(game, man)) << "he is still on his way";
}

/// A throw drives him beyond the ropes for a moment, until they hold him back.
TEST(BattleRoyal, IsOverForWhoeverStandsOutsideNotForWhoeverIsThrownAtTheRopes) {
    for (const bool landsOutside : {false, true}) {
        Scene game;
        game.Embody();
        game.matchType = Aim::Elimination;
        game.matchCountOuts = CountOuts::Elimination;
        PlayerRecord& man = game.Place(2, landsOutside ? 300 : game.ringDimX[Ring::FrontLeft] + 5, game.ringDimY[Ring::FrontLeft] - 5);
        // Puts him 5 beyond the edge of the apron, as a throw would. The ropes have 15 frames to
        // bring him back, and he must not be eliminated meanwhile.
        if (!landsOutside) man.pX = game.ringDimX[Ring::ApronFrontLeft] - 5;
        for (int frame = 0; frame < 15; ++frame) PlayerCycle(game, CycleFor::Frame);
        EXPECT_EQ(man.pEliminated, landsOutside) << "he stands at " << man.pX;
    }
}

TEST(Newcomer, TakesPartFromWhereHeIsAttackedUnlessTheFloorDecides) {
    // Attacker 0 means that nobody attacks him. An attack draws him into the match on the spot,
    // but not where leaving the ring eliminates, as he would be out at once.
    const struct { int attacker, countOuts; bool takesPart; } cases[] = {{0, CountOuts::Ignored, false}, {2, CountOuts::Ignored, true}, {2, CountOuts::Elimination, false}};
    for (const auto& row : cases) {
        Scene game;
        PlayerRecord& newcomer = game.Place(1, 200, 420);
        newcomer.pActive = Active::Arrived;
        newcomer.pAttacker = row.attacker;
        game.matchCountOuts = row.countOuts;
        for (int frame = 0; frame < 3; ++frame) ManageEntrance(game, newcomer);
        EXPECT_EQ(LegalMan(game, newcomer), row.takesPart) << row.attacker << " " << row.countOuts;
    }
}

TEST(Newcomer, WithoutStrengthFallsIntoTheHallNotOutOfThePicture) {
    // Several seeds, so that the result doesn't hang on a single course of chance.
    for (unsigned seed = 1; seed <= 8; ++seed) {
        Scene game(2, seed);
        game.Embody();
        // He starts 20 to the left of the entrance and has to end up to its right, inside the
        // hall.
        PlayerRecord& newcomer = game.Place(1, game.enterX - 20, game.enterY);
        newcomer.pActive = Active::WalksIn;
        newcomer.pHealth = newcomer.pHP = 0;
        for (int frame = 0; frame < 60; ++frame) PlayerCycle(game, CycleFor::Frame);
        EXPECT_GT(newcomer.pHP, 0) << "he has fallen";
        EXPECT_GT(newcomer.pX, game.enterX);
    }
}

// ---- Who leads ----

TEST(Falls, LeadWhoeverHasMostOfThemAlone) {
    // Leader 0 stands for nobody. With 2, 1 and 2 falls two men share the top, so nobody leads;
    // with 1, 3 and 2 it is man 2. Two falls in a best of three also end the match, which turns
    // its state to -1.
    const struct { int aim, falls[3], leader, state; } cases[] = {
        {Aim::MostFalls, {2, 1, 2}, 0, 1}, {Aim::MostFalls, {1, 3, 2}, 2, 1}, {Aim::MostFalls, {0, 0, 0}, 0, 1},
        {Aim::BestOfThree, {0, 2, 0}, 2, -1}, {Aim::FirstFall, {0, 0, 1}, 0, -1}};
    for (const auto& row : cases) {
        Scene game(3);
        game.Embody();
        game.matchType = row.aim;
        for (PlayerRecord& body : game.players) body.pFalls = row.falls[body.id - 1];
        PlayerCycle(game, CycleFor::Frame);
        EXPECT_EQ(game.matchLeader, row.leader);
        EXPECT_EQ(game.matchState, row.state);
    }
}

TEST(Count, BeatenAtTheLastMomentPleasesThePeople) {
    // A count of 7 earns nothing, and 8 is the first that pays. Where knock-outs are set to 2, 8
    // pays less than without them and 9 pays more.
    const struct { int count, knockOuts, points; } cases[] = {{7, 0, 0}, {8, 0, 160}, {9, 0, 240}, {8, 2, 80}, {9, 2, 320}};
    for (const auto& row : cases) {
        Scene game;
        game.Embody();
        game.matchCountOuts = CountOuts::Slow;
        game.matchKOs = row.knockOuts;
        // He isn't outside, so a single frame ends the count, pays for it and sets it back to 0.
        game.players[1].pOutCount = row.count;
        PlayerCycle(game, CycleFor::Frame);
        EXPECT_EQ(game.entScore, row.points) << "at " << row.count;
        EXPECT_EQ(game.players[1].pOutCount, 0);
    }
}
